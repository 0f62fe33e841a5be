namespace Tamsel;

/// <summary>Gil's breath, which burns the mat if it begins on it.</summary>
public sealed class Level271GilFire : GilFire
{
    public Level271Controller controller = null!;

    private bool isChecked;

    protected override void FrameStep()
    {
        if (!isChecked)
        {
            isChecked = true;
            controller.FirePanelOpen(this);
        }

        base.FrameStep();
    }
}
