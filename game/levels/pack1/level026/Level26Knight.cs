namespace Tamsel;

/// <summary>Abel behind his shield. He follows the finger no faster than he can run, so that he pushes the pumpkin and never throws it.</summary>
public sealed class Level26Knight : PhysicalUnit
{
    /// <summary>Units a second.</summary>
    public float speed = 8;

    public override Vector3 AdjustPosition(Vector3 pos)
    {
        (Vector3 here, float stride) = (Transform.Position, speed * World.FrameTime);
        return here with { X = Math.Clamp(base.AdjustPosition(pos).X, here.X - stride, here.X + stride) };
    }

    public override void EndDrag() => PlayAnim("Default");

    /// <summary>His body would keep the speed of the last stride.</summary>
    protected override void FrameStep()
    {
        if (level.draggingUnit != this)
        {
            rb.Velocity = default;
        }
    }
}
