using Quorvik.Module;

namespace Tamsel;

/// <summary>Leads from the workshop to its exercises.</summary>
public sealed class Practice : SceneComponent
{
    public void Enter(string scene) => GameManager.Instance.SwitchScene(scene);

    protected override void StartStep() => Get<AndroidBackKeyHandler>()!.BackKeyAction = () => Enter("Workshop");
}
