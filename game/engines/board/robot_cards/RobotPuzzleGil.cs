/*
 * Carries out the cards on the board as turns, steps, shots and falls. The cell and the direction
 * are the state that counts, and the transform and the three looks follow them. Init must come
 * first, since it stores the controller and the start that Reset returns to. The controller yields
 * on the routines here, so stopping its own routines can cut one off halfway, and Reset then
 * clears up what was left.
 */
namespace Tamsel;

/// <summary>Whoever carries out the cards. He has three looks, each with the states "Walk" and "Fire" and a <see cref="NoiseDead"/>. The
/// template RobotWalker has him wired.</summary>
public sealed class RobotPuzzleGil : SceneComponent
{
    public Cell Pos;

    /// <summary>Drawn facing right.</summary>
    public SceneObject side = null!;
    public SceneObject front = null!;
    public SceneObject back = null!;
    public Common.Dir dir = Common.Dir.Right;
    public SimpleAnimationController animSide = null!;
    public SimpleAnimationController animFront = null!;
    public SimpleAnimationController animBack = null!;
    public SceneObject shadow = null!;

    private RobotPuzzleController controller = null!;
    private Cell startPos;
    private Common.Dir startDir;
    /// <summary>
    /// The flame now burning, kept in a field so that Reset can remove it when CoFire was cut
    /// short.
    /// </summary>
    private SceneObject? fire;

    private static Level Level => GameController.Instance.level;

    private SimpleAnimationController Look => dir switch
    {
        Common.Dir.Top => animBack,
        Common.Dir.Bottom => animFront,
        _ => animSide,
    };

    public void Init(RobotPuzzleController controller)
    {
        (this.controller, startPos, startDir) = (controller, Pos, dir);
        Transform.LocalPosition = controller.GridToPoint(Pos);
    }

    /// <summary>A quarter turn to his own right or left.</summary>
    public void Turn(Common.Dir d) => SetDir(d switch
    {
        _ when dir == Common.Dir.None => dir,
        Common.Dir.Right => (Common.Dir)(((int)dir + 1) % 4),
        Common.Dir.Left => (Common.Dir)(((int)dir + 3) % 4),
        _ => dir,
    });

    public Cell NextPos() => Pos + Common.DirToVec(dir);

    public void SetDir(Common.Dir d)
    {
        dir = d;
        // None is stored but leaves the looks as they were.
        if (d != Common.Dir.None)
        {
            (side.Active, front.Active, back.Active) = (d is Common.Dir.Right or Common.Dir.Left, d == Common.Dir.Bottom, d == Common.Dir.Top);
            side.Transform.LocalAngles = new Vector3(0, d == Common.Dir.Left ? 180 : 0, 0);
        }
    }

    public void Dead(float time)
    {
        Look.Get<NoiseDead>()!.Dead(time, 0, isSetInactive: false);
        shadow.Active = false;
    }

    /// <summary>Puts him back as he began, also out of the middle of a step or a breath.</summary>
    public void Reset()
    {
        // All three are restored, since he may have fallen in a look other than that of the start
        // and would still be shrunk when he next turned that way.
        foreach (SceneObject look in new[] { side, front, back })
        {
            look.Transform.LocalScale = Vector3.One;
            look.Get<NoiseDead>()!.ResetAll();
        }

        PutOutFire();
        (Pos, Transform.LocalPosition) = (startPos, controller.GridToPoint(startPos));
        // Goes before the animation, because Look is chosen by the direction.
        SetDir(startDir);
        Look.PlayAnim("Default", null);
        shadow.Active = true;
    }

    /// <summary>
    /// The target may be his own cell, as at the shut door; he then walks on the spot for the full
    /// time.
    /// </summary>
    public IEnumerator CoMove(Cell target, float time)
    {
        (Vector3 from, Vector3 to) = (Transform.LocalPosition, controller.GridToPoint(target));
        Look.PlayAnim("Walk", null);
        yield return GameController.Instance.CoTimeAction(time, t => Transform.LocalPosition = Vector3.Lerp(from, to, MathF.Min(t, 1)));
        // Set only after the walk, so until then NextPos still counts from the old cell.
        Pos = target;
        Look.PlayAnim("Default", null);
        yield return null;
    }

    public IEnumerator CoFall()
    {
        Dead(1);
        Level.PlaySEInList("Fall");
        // At a share of 0.25 the scale is 0.75; the floor of 0 keeps a late last frame from
        // turning it negative.
        yield return GameController.Instance.CoTimeAction(1, t => Look.Transform.LocalScale = Vector3.One * MathF.Max(1 - t, 0));
    }

    /// <summary>
    /// Without an enemy the flame still burns on the next cell, and the card takes the same 1.75
    /// seconds.
    /// </summary>
    public IEnumerator CoFire(RobotPuzzleObject? enemy)
    {
        Look.PlayAnim("Fire", null);
        yield return 0.75f;
        // Cloned beside him, not below him, because its place is given in the same board
        // coordinates as his.
        fire = controller.fireTemplate.Clone(Object.Parent);
        fire.Transform.LocalPosition = controller.GridToPoint(NextPos());
        fire.Active = true;
        Level.PlaySEInList("Fire");
        yield return 0.25f;
        if (enemy is not null)
        {
            enemy.Dead();
            Level.Announce("Burnt");
        }

        yield return 0.75f;
        PutOutFire();
        Look.PlayAnim("Default", null);
    }

    private void PutOutFire()
    {
        fire?.Destroy();
        fire = null;
    }
}
