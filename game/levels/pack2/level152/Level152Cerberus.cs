using Quorvik.Module;

namespace Tamsel;

/// <summary>The dog at the door. Each head sleeps while the hand of its clock points into the night.</summary>
public sealed class Level152Cerberus : SceneComponent
{
    public List<Cerberus> cerberus = [];
    public SimpleAnimationController anim = null!;

    private bool isAngry;

    public bool IsSleepAll => cerberus.TrueForAll(head => head.IsSleeping);

    /// <summary>Wakes all heads for good.</summary>
    public void Angry()
    {
        isAngry = true;
        cerberus.ForEach(head => head.IsSleeping = false);
        anim.PlayAnimSimple("Angry", isHandleInputState: false);
        GameController.Instance.SoundAndVibration("Monster1", Vibration.Mode.Nope);
    }

    protected override void FrameStep()
    {
        foreach (Cerberus head in cerberus)
        {
            head.IsSleeping = !isAngry && head.clock.IsSleepTime;
        }
    }
}
