/*
 * Changes the face whenever the rub count passes its highest so far, and restores the default if a
 * drag ends short of rubCount.
 */
namespace Tamsel;

/// <summary>Somebody who looks grim until he is tickled.</summary>
public sealed class Ticklish : RubbingUnit
{
    private int felt;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        if (currentRubCount > felt)
        {
            felt = currentRubCount;
            // With a rubCount of 5, 2 still surprises and 3 brings the laugh.
            PlayAnim(2 * felt < rubCount ? "Surprise" : "Laugh");
        }

        return isOver;
    }

    public override void EndDrag()
    {
        if (currentRubCount < rubCount)
        {
            PlayAnim("Default");
        }

        base.EndDrag();
    }
}
