namespace Tamsel;

/// <summary>The map of the first two seasons. When their stars may be found, a way leads on above the clouds.</summary>
public sealed class StageMapSeason12 : StageMapBody
{
    public SceneObject seasonButton = null!;

    /// <summary>How much higher the white clouds are.</summary>
    private const float ClearSky = 600;

    public override void Init(StageMap stageMap)
    {
        base.Init(stageMap);
        SetLabels("2", "3");
        bool isFree = User.Instance.IsSeason2StarUnlocked();
        SetFree(isFree);
        seasonButton.Active = isFree;
        map.Transform.Area.SizeDelta += isFree ? new Vector2(0, ClearSky) : Vector2.Zero;
    }

    public void OnPressSceneButton()
    {
        if (User.Instance.IsSeason2Complete)
        {
            SwitchMap(3);
        }
    }
}
