namespace Tamsel;

/// <summary>A tap on the desk shows its jigsaw in place of the room.</summary>
public sealed class Level183Desk : Unit
{
    public Level183ZigsawPuzzle puzzle = null!;
    public SceneObject world = null!;

    public override bool Detect()
    {
        PlaySound("OpenDoor");
        (puzzle.Object.Active, world.Active) = (true, false);
        return base.Detect();
    }

    /// <summary>Leads back to the room. The pieces stay where they lie.</summary>
    public void OnPressClose()
    {
        if (level.MayStepBack())
        {
            PlaySound("Close");
            (puzzle.Object.Active, world.Active) = (false, true);
        }
    }
}
