namespace Tamsel;

/// <summary>Gil's breath, which burns the mat if it begins on it, and goes out when he flies home.</summary>
public sealed class Level271GilFire : GilFire
{
    public Level271Controller controller = null!;
    public Gil gil = null!;

    private bool isChecked;

    protected override void FrameStep()
    {
        if (!isChecked)
        {
            isChecked = true;
            controller.FirePanelOpen(this);
        }

        if (gil.IsDragging)
        {
            base.FrameStep();
        }
        else
        {
            Dead();
        }
    }
}
