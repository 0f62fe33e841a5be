namespace Tamsel;

/// <summary>A switch behind a portrait. Once pressed, it stays on.</summary>
public sealed class Level243Switch : Unit
{
    public Level243Controller contrller = null!;
    public SceneObject imageOff = null!;
    public SceneObject imageOn = null!;
    public bool IsOn;

    /// <summary>Its place in the right order, from 0.</summary>
    public int id;

    public void SetSwitch(bool on) => (IsOn, imageOn.Active, imageOff.Active) = (on, on, !on);

    public override bool Detect()
    {
        if (!IsOn)
        {
            SetSwitch(true);
            contrller.SwitchOn(this);
            PlaySound("SwitchOn");
        }

        return base.Detect();
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        SetSwitch(false);
    }
}
