namespace Tamsel;

/// <summary>Fireworks over the castle. The picture opens from a small hole, as if through the lens of a camera.</summary>
public sealed class Level330CompleteFinal : SceneComponent
{
    public FireworksEffect fireworks = null!;

    /// <summary>What covers the picture at first, and the hole in it.</summary>
    public SceneObject wipe = null!;
    public Transform wipeMask = null!;
    public Transform castle = null!;

    /// <summary>The size of the castle at the beginning and in the end.</summary>
    public Vector2 castleScale;

    /// <summary>The seconds in which the castle grows.</summary>
    public float castleScaleTime = 3;

    public IEnumerator CoShow()
    {
        fireworks.Play();
        Grow(castle, castleScale, castleScaleTime);
        Grow(wipeMask, new Vector2(0.1f, 80), 2);
        yield return 2f;
        wipe.Active = false;
        GameController.Instance.level.PlaySEInList("Cheer");
    }

    private static void Grow(Transform thing, Vector2 scale, float time) => GameController.Instance.TimeAction(time, t =>
        thing.LocalScale = new Vector3(float.Lerp(scale.X, scale.Y, MathF.Min(t, 1))));
}
