namespace Tamsel;

/// <summary>Gil's breath, which burns the mat if it begins on it, and goes out when he leaves it.</summary>
public sealed class Level271GilFire : GilFire
{
    public Level271Controller controller = null!;
    public Gil gil = null!;

    // How far his mouth may move from the flame.
    private const float Reach = 1.5f;

    private bool isChecked;

    protected override void FrameStep()
    {
        if (!isChecked)
        {
            isChecked = true;
            controller.FirePanelOpen(this);
        }

        if (gil.IsDragging && Vector3.Distance(gil.firePos.Position with { Z = 0 }, Transform.Position) < Reach)
        {
            base.FrameStep();
        }
        else
        {
            Dead();
        }
    }
}
