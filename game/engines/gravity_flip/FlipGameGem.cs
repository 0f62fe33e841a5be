using Quorvik.Module;

namespace Tamsel;

/// <summary>A gem that a hero on its side of the room picks up for a <see cref="FlipGameGemTarget"/>.</summary>
public sealed class FlipGameGem : SceneComponent
{
    /// <summary>Whether it can be picked up; in a closed jar it cannot.</summary>
    public bool IsActive = true;

    /// <summary>Whether it is on the ceiling.</summary>
    public bool IsFlip;

    private FlipGameGemTarget gemTarget = null!;

    public bool IsGet { get; private set; }

    public void Init(FlipGameGemTarget gemTarget) => this.gemTarget = gemTarget;

    protected override void TriggerEnterStep(Collider other)
    {
        if (!IsActive && FlipGameUnit.On(IsFlip, other) is not null)
        {
            GameController.Instance.level.Announce("Shut");
        }
    }

    /// <summary>It waits while another gem is shown.</summary>
    protected override void TriggerStayStep(Collider other)
    {
        if (IsActive && !IsGet && !GameController.Instance.level.disableInput && FlipGameUnit.On(IsFlip, other) is { } unit)
        {
            unit.player?.ForceReleaseDrag();
            GameController.Instance.SoundAndVibration("PickItem", Vibration.Mode.Pop);
            IsGet = true;
            gemTarget.GetGem(unit);
            Object.Active = false;
        }
    }
}
