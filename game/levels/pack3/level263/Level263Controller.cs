namespace Tamsel;

/// <summary>Charlotte's prison and Lucifer's copy of it differ only on the inside. When all is found, the copy rolls up and shows him at work.</summary>
public sealed class Level263Controller : FindTheDifferenceController
{
    /// <summary>The copy of Charlotte during the search, and the one that folds in the end.</summary>
    public SceneObject princessLast = null!;
    public SceneObject princess = null!;

    /// <summary>The local position to which <see cref="world"/> rolls.</summary>
    public Vector3 finalPos = new(0, 8, 0);
    public Transform world = null!;

    public override void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        yield return 0.5f;
        (princessLast.Active, princess.Active) = (false, true);
        level.PlaySEInList("Lucifer");
        level.Announce("Solved");
        Vector3 from = world.LocalPosition;
        yield return GameController.Instance.CoTimeAction(1, t => world.LocalPosition = Vector3.Lerp(from, finalPos, MathF.Min(t, 1)));
        level.CompleteWithDarkSound();
    }
}
