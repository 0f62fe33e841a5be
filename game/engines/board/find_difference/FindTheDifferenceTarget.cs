namespace Tamsel;

/// <summary>A difference. It is tapped by its own collider, or by that of a child which lies on the other picture.</summary>
public sealed class FindTheDifferenceTarget : SceneComponent
{
    /// <summary>Shown once it is found.</summary>
    public SceneObject icon = null!;

    public bool IsFound { get; private set; }

    public FindTheDifferenceController controller { get; set; } = null!;

    public void SetFind()
    {
        if (!IsFound)
        {
            IsFound = icon.Active = true;
            SoundManager.Instance.PlaySE("Solved");
            controller.Find(this);
        }
    }
}
