namespace Tamsel;

/// <summary>A floor of a <see cref="JumpPuzzle"/>. A tap turns its arrow a quarter to the right.</summary>
public sealed class JumpPuzzleFloor : Unit
{
    public Cell pos;

    /// <summary>How many cells it throws the hero.</summary>
    public int power = 1;

    /// <summary>Points right when it is not turned.</summary>
    public SceneObject arrow = null!;

    private const int Directions = 4;
    private const float SinkDepth = 0.25f;
    private const float SinkTime = 0.1f;

    public JumpPuzzleFloor() => interaction = Interaction.Touch;

    /// <summary>0 up, 1 right, 2 down, 3 left.</summary>
    public int dir { get; private set; }

    /// <summary>Whether the hero has used it up.</summary>
    public bool IsDead { get; private set; }

    public void SetDir(int dir)
    {
        this.dir = dir;
        arrow.Transform.LocalAngles = new Vector3(0, 0, dir switch { 0 => 90, 2 => -90, 3 => 180, _ => 0 });
    }

    public override bool Detect()
    {
        SetDir((dir + 1) % Directions);
        return base.Detect();
    }

    public void OnStep()
    {
        IsDead = true;
        StartRoutine(CoOnStep());
    }

    private IEnumerator CoOnStep()
    {
        Vector3 start = Transform.Position;
        yield return GameController.Instance.CoTimeAction(SinkTime, t =>
            Transform.Position = start - new Vector3(0, MathF.Min(t, 1) * SinkDepth, 0));
        Object.Active = false;
    }
}
