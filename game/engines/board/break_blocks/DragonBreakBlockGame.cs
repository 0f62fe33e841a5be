namespace Tamsel;

/// <summary>The <see cref="BreakBlockGame"/> whose cast is exchanged for a second one when it is solved.</summary>
public sealed class DragonBreakBlockGame : BreakBlockGame
{
    public SceneObject defaultCharas = null!;
    public SceneObject completeCharas = null!;

    public override void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        yield return 0.2f;
        (defaultCharas.Active, completeCharas.Active) = (false, true);
        yield return 0.5f;
        level.CompleteAfter("Solved");
    }
}
