/*
 * Uses a drag only as press and release: its start swaps both figures for the pointing picture,
 * its end swaps them back, and the movement in between changes nothing.
 */
namespace Tamsel;

/// <summary>Abel and Charlotte. Whoever drags them is shown where the gear is missing.</summary>
public sealed class Level328Chara : DragAndDropUnit
{
    public SceneObject abel = null!;
    public SceneObject charlotte = null!;
    public SceneObject charaPointing = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        ShowPointingImage(true);
        level.PlaySEInList("Pointing");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => false;

    public override void EndDrag() => ShowPointingImage(false);

    private void ShowPointingImage(bool isPointing) =>
        (charaPointing.Active, abel.Active, charlotte.Active) = (isPointing, !isPointing, !isPointing);
}
