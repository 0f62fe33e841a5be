namespace Tamsel;

/// <summary>A sign of strokes that taps switch on and off, and a drag switches on; with exactly the right ones on, its door puzzle is solved. The strokes are the
/// <see cref="SignGameParts"/> below it. A second, static sign in the room then shows the solution. The scene may answer "Switched", "Missed"
/// and "Decoy" (see <see cref="PuzzleShow"/>).</summary>
public sealed class SignGameAnswer : SceneComponent
{
    /// <summary>How far from the middle of a stroke a touch was meant for the sign.</summary>
    private const float MissDistance = 2;

    /// <summary>How near its middle a drag must pass to switch a stroke on: near their ends they lie too close to each other.</summary>
    private const float PassDistance = 0.7f;

    public Color offColor = Color.White;
    public Color onColor = Color.White;

    /// <summary>A static sign needs none.</summary>
    public DoorPuzzle? doorPuzzle;

    /// <summary>Whether it only shows something and takes no taps.</summary>
    public bool IsStatic;

    /// <summary>The sign in the room.</summary>
    public SignGameAnswer? answerInWorld;

    /// <summary>The strokes of the likeliest wrong pattern, if the scene has an answer to it.</summary>
    public List<SignGameParts> decoy = [];

    /// <summary>The stroke that the present touch has switched last.</summary>
    private SignGameParts? last;

    public List<SignGameParts> parts => field ??= Object.GetAllBelow<SignGameParts>(hiddenToo: true);

    public void ShowAnswer() => parts.ForEach(part => part.UpdateView(part.IsAnswer, this));

    protected override void CreateStep() => parts.ForEach(part => part.UpdateView(part.IsOn, this));

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        InputManager.TouchState state = InputManager.Instance.State;
        if (IsStatic || level.disableInput || state == InputManager.TouchState.None)
        {
            return;
        }

        Vector3 finger = level.TouchPosition() with { Z = 0 };
        bool isDown = state == InputManager.TouchState.Down;
        last = isDown ? null : last;
        if (state == InputManager.TouchState.Up)
        {
            if (last is null && IsNearStroke(finger))
            {
                level.Announce("Missed");
            }
        }
        else if ((isDown ? FindStroke(finger) : FindPassed(finger)) is { } stroke && stroke != last && (isDown || !stroke.IsOn))
        {
            last = stroke;
            stroke.Toggle(this);
            level.Announce(decoy.Count > 0 && parts.TrueForAll(part => part.IsOn == decoy.Contains(part)) ? "Decoy" : "Switched");
            CheckComplete();
        }
    }

    private SignGameParts? FindStroke(Vector3 point) => parts.Find(part => part.col.Contains(point));

    /// <summary>A finger that rests on a stroke also counts as a drag, and the middle of another one may be just as near.</summary>
    private SignGameParts? FindPassed(Vector3 point) =>
        last?.col.Contains(point) == true ? null : parts.Find(part => Vector3.Distance(part.Transform.Position, point) < PassDistance);

    private bool IsNearStroke(Vector3 point) => parts.Exists(part => Vector3.Distance(part.Transform.Position, point) < MissDistance);

    private void CheckComplete()
    {
        if (parts.TrueForAll(part => part.IsOn == part.IsAnswer))
        {
            SoundManager.Instance.PlaySE("Solved2");
            answerInWorld?.ShowAnswer();
            doorPuzzle!.Complete(1);
        }
    }
}
