namespace Tamsel;

/// <summary>The map of season 3.</summary>
public sealed class StageMapSeason3 : StageMapBody
{
    public override void Init(StageMap stageMap)
    {
        base.Init(stageMap);
        SetLabels("3", "1&2");
        offsetY = 150;
        SetFree(User.Instance.IsSeason3Complete);
    }

    public void OnPressSceneButton() => SwitchMap(2);
}
