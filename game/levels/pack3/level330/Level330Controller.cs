namespace Tamsel;

/// <summary>The group portrait, which shows everybody once more before the last act.</summary>
public sealed class Level330Controller : Level136Controller
{
    /// <summary>What the closing scene takes the place of.</summary>
    public SceneObject world = null!;

    /// <summary>The fireworks after the closing scene.</summary>
    public Level330CompleteFinal completeFinal = null!;

    private const int Headline = 60205;

    public override void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        yield return CoLeaveBoard();
        world.Active = false;
        director.Object.Active = true;
        yield return null;
        fade.FadeIn(1);
        yield return GameController.Instance.CoPlayDirector(director, null);
        director.Object.Active = false;
        completeFinal.Object.Active = true;
        yield return completeFinal.CoShow();
        level.CompleteSpecial(Headline);
    }
}
