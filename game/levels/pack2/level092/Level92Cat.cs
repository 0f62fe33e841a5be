namespace Tamsel;

/// <summary>The cat. She sits behind the front of the pot, and is in front of everything while she is carried.</summary>
public sealed class Level92Cat : DragAndDropUnit
{
    /// <summary>What is seen of her only while she sits in the pot.</summary>
    public SceneObject inPot = null!;
    public SceneObject carried = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        PlaySound("Miaow");
        ShowCarried(true);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        ShowCarried(Transform.LocalPosition != defaultPos);
    }

    private void ShowCarried(bool isCarried) => (inPot.Active, carried.Active) = (!isCarried, isCarried);
}
