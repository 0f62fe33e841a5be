namespace Tamsel;

/// <summary>The basket. With the third apple it is served to the dragons, and the level is won.</summary>
public sealed class Level65Basket : SceneComponent
{
    private const int ApplesToWin = 3;
    private const float ServeTime = 0.4f;

    /// <summary>Its opening.</summary>
    public BoxCollider col = null!;

    /// <summary>The apples that are seen in it.</summary>
    public List<SceneObject> apples = [];

    /// <summary>Plays "Caught" for an apple and "Baked" for the last one.</summary>
    public SimpleAnimationController story = null!;

    /// <summary>Where it stands when the dragon breathes on it.</summary>
    public Vector3 servingPlace;

    private int num;

    public void CatchApple()
    {
        GameController game = GameController.Instance;
        game.SoundAndVibration("Solved", Quorvik.Module.Vibration.Mode.Nope);
        apples[num++].Active = true;
        if (num < ApplesToWin)
        {
            story.PlayAnimSimple("Caught", isHandleInputState: false);
            return;
        }

        game.level.SetInputState(false);
        Vector3 from = Transform.Position;
        StartRoutine(game.CoTimeAction(ServeTime, t => Transform.Position = Vector3.Lerp(from, servingPlace, MathF.Min(t, 1))));
        story.PlayAnim("Baked", game.level.Complete);
    }

    protected override void StartStep() => apples.ForEach(apple => apple.Active = false);
}
