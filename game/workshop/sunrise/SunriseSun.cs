namespace Tamsel;

/// <summary>The sun on the map. It shines for a moment where it belongs, and then the map closes.</summary>
public sealed class SunriseSun : MapDragUnit
{
    public ClipPlayer anim = null!;

    protected override IEnumerator CoComplete()
    {
        InputManager.Instance.EnableAllInput(false); // or the map is closed, and this routine ends with it
        World.TimeScale = 1;
        anim.Play("Shine");
        yield return 1.2f;
        InputManager.Instance.EnableAllInput(true);
        Object.GetAbove<StageMapBody>()!.HideMap();
        ((Sunrise)GameController.Instance.level).Dawn();
    }
}
