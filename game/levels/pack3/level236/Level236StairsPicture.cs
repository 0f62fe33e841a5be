/*
 * Each drag step runs the base slide first, then passes the picture's new local position to one of
 * two controller methods, chosen by IsFireRat.
 */
namespace Tamsel;

/// <summary>A picture that slides off the door, or off the cracked wall.</summary>
public sealed class Level236StairsPicture : SlidingUnit
{
    public Level236Controller controller = null!;
    public bool IsFireRat;

    private bool isSound;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        isSound = false;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Vector3 before = Transform.LocalPosition;
        bool isOver = base.UpdateDrag(point, offset);
        if (IsFireRat)
        {
            controller.UpdateFireRatPictures(Transform.LocalPosition);
            return isOver;
        }

        // Compared with the position before the base step, so holding the picture still makes no
        // noise and one drag sounds once at most.
        if (!isSound && Transform.LocalPosition != before)
        {
            isSound = true;
            level.PlaySEInList("Slide");
        }

        controller.UpdateStairPictureDrag(Transform.LocalPosition);
        return isOver;
    }
}
