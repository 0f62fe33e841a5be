/*
 * The cloud records whether it is being touched and reports each touch to the controller, which
 * calls Thunder when the mage is held as well. Thunder then decides by the state of the tree and
 * the place of the cloud whether the strike breaks the tree, drops it or only draws a remark. The
 * bolt is shown in each case, unless the strike comes too soon or the level is over.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The thunder cloud. It is dragged along the sky and strikes straight down.</summary>
public sealed class Level57Cloud : MultiTouchDraggingUnit
{
    public SceneObject thunderTemplate = null!;
    public SceneObject electricEffect = null!;
    public Sound thunderSound = null!;

    /// <summary>The parts of the sky above the standing tree and above the gorge.</summary>
    public BoxCollider treeArea = null!;
    public BoxCollider bridgeArea = null!;
    public Level57Controller controller = null!;

    /// <summary>The least time between two strikes, in seconds.</summary>
    public float thunderInterval = 0.25f;

    /// <summary>
    /// Negative infinity makes the time since the last strike infinite, so the first one is never
    /// held back.
    /// </summary>
    private float lastTunderTime = float.NegativeInfinity;

    public bool IsTouching { get; private set; }

    public override void TouchStartAny()
    {
        base.TouchStartAny();
        // Must be set before the call below, because the controller reads it to see whether both
        // are held.
        IsTouching = true;
        controller.TouchMageOrCloud();
    }

    public override void TouchUpAll()
    {
        base.TouchUpAll();
        IsTouching = false;
    }

    public void Thunder()
    {
        // With an interval of 0.25, a strike at 10.0 blocks one at 10.1 but not one at 10.3.
        if (controller.IsFinished || World.Time - lastTunderTime < thunderInterval)
        {
            return;
        }

        lastTunderTime = World.Time;
        Vector3 place = Transform.Position;
        bool isOverGorge = bridgeArea.Bounds.Contains(place);
        // Drawn before the tree changes state, so the bolt that breaks or drops it still shows its
        // explosion. Over the gorge without a lying tree there is nothing to hit.
        ShowBolt(hitsNothing: isOverGorge && controller.State != Level57Controller.Lying);
        if (controller.State == Level57Controller.Standing && treeArea.Bounds.Contains(place))
        {
            controller.BreakTree();
        }
        else if (controller.State == Level57Controller.Lying && isOverGorge)
        {
            controller.FallTree();
        }
        else if (controller.State == Level57Controller.Standing && !isOverGorge)
        {
            // Right of the middle of the gorge the remark is about the mage, left of it about the
            // queue.
            level.Announce(place.X > bridgeArea.Bounds.Center.X ? "HitsMage" : "HitsQueue");
        }
    }

    private void ShowBolt(bool hitsNothing)
    {
        GameController game = GameController.Instance;
        SceneObject bolt = game.ShowParticle(thunderTemplate, Transform.Position with { Y = thunderTemplate.Transform.Position.Y });
        bolt.Get<FxThunder>()!.Explosion.Active = !hitsNothing;
        game.ShowParticle(electricEffect, Transform.Position);
        SoundManager.Instance.PlaySE(thunderSound);
        PlayAnim("Strike");
    }
}
