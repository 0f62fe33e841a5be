namespace Tamsel;

/// <summary>One of the two heroes of a <see cref="MirrorMaze"/>. His figure is a child that faces right. He may have the states "Step" and
/// "Bump".</summary>
public sealed class MirrorMazePlayer : MirrorMazeObject
{
    /// <summary>Multiplies each swipe: 1 1 follows it, -1 1 mirrors left and right.</summary>
    public Cell moveDir = new(1, 1);

    public MirrorMazePlayer() => type = Type.Player;

    /// <summary>The cell that he came from.</summary>
    public Cell lastPos { get; private set; }

    public override void UpdatePos(Cell pos, MirrorMaze maze, bool isUpdatePosition)
    {
        lastPos = pos == Pos ? lastPos : Pos;
        base.UpdatePos(pos, maze, isUpdatePosition);
    }

    public void Dead(float time)
    {
        Get<NoiseDead>()?.Dead(time, 0, isSetInactive: false);
        IsActive = false;
    }

    /// <summary>He turns to the side that he wanted to go to, also when he could not.</summary>
    public void ShowStep(Cell step, bool isTaken)
    {
        if (step.X != 0)
        {
            Transform.LocalAngles = new Vector3(0, step.X < 0 ? 180 : 0, 0);
        }

        Get<ClipPlayer>()?.PlayIfAny(isTaken ? "Step" : "Bump");
    }
}
