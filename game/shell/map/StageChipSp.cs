namespace Tamsel;

/// <summary>The name of a chapter on the map.</summary>
public sealed class StageChipSp : SceneComponent
{
    public Label label = null!;
    public int id;

    protected override void StartStep() => MessageManager.Instance.SetMessage(label, Common.GetChapterId(id));
}
