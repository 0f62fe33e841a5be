namespace Tamsel;

/// <summary>Charlotte as Dalua's audience. A tap shows or hides what she thinks.</summary>
public class Level52Princess : Unit
{
    public SceneObject balloon = null!;

    private bool isShowBalloon
    {
        get => balloon.Active;
        set => balloon.Active = value;
    }

    public override bool Detect()
    {
        isShowBalloon = !isShowBalloon;
        if (isShowBalloon)
        {
            PlaySound("Help");
        }

        return true;
    }

    public void Hide()
    {
        isShowBalloon = false;
        Object.Parent!.Active = false;
    }

    public void Show() => Object.Parent!.Active = true;
}
