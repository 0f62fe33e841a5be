namespace Tamsel;

/// <summary>The lid while it is carried, and on the pot. Anywhere else it lies down again as the <see cref="Capbase"/>.</summary>
public sealed class Level14BottleCap : DragAndDropUnit
{
    public Unit Capbase = null!;
    public Level14MagicPot pot = null!;
    public SceneObject shadow = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        ShowBase(false);
        pot.SetCap(false);
    }

    public override void EndDrag()
    {
        IsDragging = false;
        bool isOn = Detect();
        pot.SetCap(isOn);
        ShowBase(!isOn);
        Object.Active = isOn;
        if (!isOn)
        {
            PlaySound("Reset");
        }
    }

    private void ShowBase(bool on) => Capbase.Object.Active = shadow.Active = on;
}
