namespace Tamsel;

/// <summary>A portrait on a rail. Its switch can be pressed only while it is pushed aside.</summary>
public sealed class Level243Picture : SlidingUnit
{
    /// <summary>The distance from its start at which it counts as pushed aside.</summary>
    public float detectXY;
    public Level243Switch targetSwitch = null!;
    public bool IsOpen;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isEnded = base.UpdateDrag(point, offset);
        bool isAside = MathF.Abs((Transform.LocalPosition - defaultPos)[(int)dir]) >= detectXY;
        if (isAside && !IsOpen)
        {
            Open();
        }
        else if (!isAside && IsOpen)
        {
            Close();
        }

        return isEnded;
    }

    public void Open()
    {
        (IsOpen, targetSwitch.IsInactive) = (true, false);
        PlaySound("Switch3");
    }

    public void Close() => (IsOpen, targetSwitch.IsInactive) = (false, true);
}
