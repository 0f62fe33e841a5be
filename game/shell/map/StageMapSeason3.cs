namespace Tamsel;

/// <summary>The map of season 3.</summary>
public sealed class StageMapSeason3 : StageMapBody
{
    /// <summary>The way back is also at the foot of the map, where the player arrives and may find everything locked.</summary>
    public Label textReturnLabel = null!;

    public override void Init(StageMap stageMap)
    {
        base.Init(stageMap);
        SetLabels("3", "1&2");
        textReturnLabel.Text = textSeasonButtonLabel!.Text;
        offsetY = 150;
        SetFree(User.Instance.IsSeason3Complete);
    }

    public void OnPressSceneButton() => SwitchMap(2);
}
