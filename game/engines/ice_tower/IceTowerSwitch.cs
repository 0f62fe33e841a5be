/*
 * Each frame it turns the checker's count into on or off, and passes only a change to SwitchOn,
 * which sets the picture and the table's pull together.
 */
namespace Tamsel;

/// <summary>A floor switch that pulls a table down while anything weighs on it. It announces "Pressed".</summary>
public sealed class IceTowerSwitch : SceneComponent
{
    public SpriteRenderer sr = null!;
    public Sprite spriteOn = null!;
    public Sprite spriteOff = null!;
    public WeightObjectChecker weightObjectChecker = null!;
    public PulleyTable pulleyTable = null!;

    private const int ForceWeight = 12;

    public bool isSwitchOn { get; private set; }

    /// <summary>
    /// It does not compare with the present state, so a repeated true would pull, sound and
    /// announce again; FrameStep does the comparing.
    /// </summary>
    public void SwitchOn(bool on)
    {
        isSwitchOn = on;
        sr.Sprite = on ? spriteOn : spriteOff;
        if (on)
        {
            pulleyTable.StartForceWeight(ForceWeight);
            SoundManager.Instance.PlaySE("Switch3");
            GameController.Instance.level.Announce("Pressed");
        }
        else
        {
            pulleyTable.StopForceWeight();
        }
    }

    protected override void FrameStep()
    {
        bool on = weightObjectChecker.CheckObject() > 0;
        if (on != isSwitchOn)
        {
            SwitchOn(on);
        }
    }
}
