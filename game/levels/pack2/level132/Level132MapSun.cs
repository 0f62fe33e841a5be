using Quorvik.Module;

namespace Tamsel;

/// <summary>The sun that sleeps on the stage map. Put in its place, it is fetched by the winged horse.</summary>
public sealed class Level132MapSun : MapDragUnit
{
    private const float HaulTime = 4;

    protected override void StartStep()
    {
        base.StartStep();
        if (isActive)
        {
            ResourceManager.Prepare(Common.STAGEMAP_PEGASUS_PATH);
        }
    }

    protected override IEnumerator CoComplete()
    {
        GameController.Instance.level.SetInputState(false);
        InputManager.Instance.EnableAllInput(false); // or the map could be closed, and the win would be lost with it
        SoundManager.Instance.PlaySE("Solved2");
        SoundManager.Instance.StopBGM();
        World.TimeScale = 1;
        SceneObject pegasus = ResourceManager.Load(Common.STAGEMAP_PEGASUS_PATH).Clone(Object.Parent);
        pegasus.Transform.Area.AnchoredPosition = Area.AnchoredPosition;
        Get<ClipPlayer>()!.Play("Fetched");
        yield return HaulTime;
        pegasus.Destroy();
        InputManager.Instance.EnableAllInput(true);
        ((Level132)GameController.Instance.level).SetComplete();
        Object.GetAbove<StageMapBody>()!.HideMap();
    }
}
