using Quorvik.Module;

namespace Tamsel;

/// <summary>The way out of an exercise, and back to its beginning. Where the game's own header hangs, it is not needed.</summary>
public sealed class Exercise : SceneComponent
{
    /// <summary>Tells that it is solved.</summary>
    public SceneObject done = null!;

    public void Leave() => GameManager.Instance.SwitchScene("Practice");

    public void Repeat() => GameController.Instance.ReloadLevel();

    protected override void StartStep()
    {
        Object.Parent = null; // like the header, it is no part of the level
        Object.Active = UIManager.Instance is null;
        Get<AndroidBackKeyHandler>()!.BackKeyAction = Leave;
    }

    protected override void FrameStep() => done.Active = GameController.Instance.level.IsComplete;
}
