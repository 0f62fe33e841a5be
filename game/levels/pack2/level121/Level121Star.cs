namespace Tamsel;

/// <summary>The star behind a sun. Once the sun is gone it hangs in a patch of night, and a touch finds it.</summary>
public sealed class Level121Star : Star
{
    public Star star = null!;
    public SceneObject sun = null!;
    public SceneObject sky = null!;

    private bool isStarShowing;

    public void ShowStar()
    {
        sun.Active = false;
        sky.Active = true;
        star.Object.Active = true;
        isStarShowing = true;
    }

    protected override void FrameStep()
    {
        if (isStarShowing && level.IsTouchObject(star.col!))
        {
            isStarShowing = false;
            star.StartAction(0, null);
        }
    }
}
