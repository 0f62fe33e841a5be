using Quorvik.Module;

namespace Tamsel;

/// <summary>The bow that Patrick is waiting for. In star mode the gorilla takes it too.</summary>
public sealed class Level99Bow : DragAndDropUnit
{
    /// <summary>Patrick with empty hands.</summary>
    public BoxCollider targetCol = null!;

    /// <summary>Patrick with the bow, and what lets him shoot.</summary>
    public SceneObject archerMonkey = null!;
    public SceneObject bowController = null!;
    public BoxCollider gorillaCol = null!;
    public Level99Gorilla gorilla = null!;

    public override void EndDrag()
    {
        if (IsIntersects(targetCol))
        {
            GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Pop);
            targetCol.Object.Active = false;
            archerMonkey.Active = true;
            bowController.Active = true;
            Object.Active = false;
        }
        else if (level.IsStarMode && IsIntersects(gorillaCol))
        {
            gorilla.StartShoot();
            Object.Active = false;
        }
        else
        {
            base.EndDrag();
        }
    }
}
