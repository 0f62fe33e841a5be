namespace Tamsel;

/// <summary>What the princess calls from her window.</summary>
public sealed class Level2Balloon : SceneComponent
{
    private const int Message = 89;

    public Label text = null!;

    protected override void StartStep() => MessageManager.Instance.SetMessage(text, Message);
}
