using Quorvik.UI;

namespace Tamsel;

/// <summary>The night lasts until the sun is put into the sky of the stage map.</summary>
public sealed class Sunrise : Level
{
    public SimpleAnimationController morning = null!;

    /// <summary>An exercise has no stage of its own, so it borrows this level's.</summary>
    private const int Host = 5;

    /// <summary>A level needs none of this: its header opens the map, and the map takes in its Level132Map.scene by itself.</summary>
    public void OpenMap()
    {
        User.Instance.InitData();
        User.Instance.currentLevel = Host;
        Pause();
        StageMap map = Popup.Create<StageMap>("StageMap");
        map.Show(Resume);
        MapPlace.PutUp("SunriseMap", Host, map.Object.GetBelow<Landscape>()!.ground);
    }

    public void Dawn() => morning.PlayAnim("Dawn", Complete);
}
