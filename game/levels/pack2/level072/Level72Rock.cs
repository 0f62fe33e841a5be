/*
 * Falls once the controller finds the world upside down, and looks for Dalua after each step of
 * the way. Whichever of the two leaves the screen reports to the controller, which decides the
 * level.
 */
namespace Tamsel;

/// <summary>The rock that slides along below, and takes Dalua with it if it falls past him.</summary>
public sealed class Level72Rock : SlidingUnit
{
    public Level72Controller controller = null!;
    public Level72Dalua dalua = null!;

    public bool IsFalling { get; private set; }

    public bool IsFallEnd { get; private set; }

    public void StartFall()
    {
        // The controller calls this in every frame while the world is upside down, so only the
        // first call may start the fall.
        if (!IsFalling)
        {
            IsFalling = true;
            GameController.Instance.SortSprites(Object, SortingLayer.Overlay, 10);
            GameController.Instance.VibrationPop();
            PlaySound("FallUp");
            Get<ClipPlayer>()!.Play("Fall");
            StartRoutine(CoFalling());
        }
    }

    private IEnumerator CoFalling()
    {
        foreach (float speed in controller.Fall(Transform, speed: 1, spinGain: -20, height: 3))
        {
            // He is struck once, and the rock flies on.
            if (!dalua.IsFalling && IsIntersects(dalua.col))
            {
                GameController.Instance.VibrationNope();
                PlaySound("Hit2");
                dalua.StartFall(speed);
            }

            yield return null;
        }

        (IsFallEnd, Object.Active) = (true, false);
        controller.CheckComplete();
    }
}
