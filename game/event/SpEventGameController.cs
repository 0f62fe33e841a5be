namespace Tamsel;

/// <summary>The controller of an event's scene, which has neither the level table nor the story's header.</summary>
public class SpEventGameController : GameController
{
    /// <summary>An event begins a level anew through its <see cref="SpEventUIManager"/>.</summary>
    public override void ReloadLevel()
    {
    }

    protected override void StartStep() => level = World.Find<Level>()!;
}
