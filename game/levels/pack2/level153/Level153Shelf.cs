using Quorvik.Module;

namespace Tamsel;

/// <summary>One of two bookcases on wheels. It rolls when the world is tilted, unless a finger holds it.</summary>
public sealed class Level153Shelf : DragAndDropUnit
{
    private const float speedRatio = 0.01f;
    private const float maxAcc = 10;
    private const float MinTilt = 0.4f;
    private const float PullLength = 1.5f;

    public GyroController gyro = null!;
    public Vector2 moveRangeX;
    public Level153Shelf other = null!;

    /// <summary>Half its width.</summary>
    public float SizeX;

    /// <summary>Whether it is the right one.</summary>
    public bool IsR;

    private bool isTouching;
    private float acc = 1;
    private int lastDir;
    private bool isPulled;
    private bool isHeldToo;

    /// <summary>Whether it is locked for good.</summary>
    public bool IsFixed { get; set; }

    /// <summary>Whether it waits for an open book to be closed.</summary>
    public bool IsDisactive { get; set; }

    private bool IsHeld => isTouching || isHeldToo;

    private float X => Transform.Position.X;

    private bool IsAtItsEnd => IsR ? X >= moveRangeX.Y : X <= moveRangeX.X;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        (isTouching, isPulled) = (true, false);
        ShowWhatRolls();
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (!isPulled && !IsFixed && MathF.Abs(point.X + offset.X - X) > PullLength)
        {
            isPulled = true;
            level.Announce("Stuck");
        }

        return false;
    }

    public override void EndDrag()
    {
        isTouching = false;
        PlayAnim("Default");
    }

    protected override void FrameStep()
    {
        HoldWithAnyFinger();
        if (IsDisactive || IsHeld || IsFixed)
        {
            return;
        }

        float tilt = gyro.Acceleration.X;
        int dir = MathF.Abs(tilt) >= MinTilt ? MathF.Sign(tilt) : 0;
        if (dir != 0)
        {
            Roll((tilt - (MinTilt * dir)) * speedRatio * acc, isSettingOff: dir != lastDir);
        }

        acc = dir != 0 && dir == lastDir ? MathF.Min(acc * 1.02f, maxAcc) : MathF.Max(acc * 0.98f, 1);
        lastDir = dir;
    }

    /// <summary>The level follows one finger only, but each of them can hold a shelf.</summary>
    private void HoldWithAnyFinger()
    {
        bool wasHeldToo = isHeldToo;
        isHeldToo = !isTouching && !IsDisactive && InputManager.Instance.IsMultiTouch && InputManager.Instance.FingerOn(col!) is not null;
        if (isHeldToo != wasHeldToo)
        {
            PlayAnim(IsHeld ? "Taken" : "Default");
            if (isHeldToo)
            {
                ShowWhatRolls();
            }
        }
    }

    /// <summary>While one is held, the other one is free to roll. With both held, nothing is.</summary>
    private void ShowWhatRolls()
    {
        if (IsFixed)
        {
            return;
        }

        if (other.IsHeld)
        {
            level.Announce("Stuck");
        }
        else
        {
            other.PlayAnim("Rock");
        }
    }

    private void Roll(float way, bool isSettingOff)
    {
        float x = Math.Clamp(X + way, moveRangeX.X, moveRangeX.Y);
        x = IsR ? MathF.Max(x, other.X + (2 * SizeX)) : MathF.Min(x, other.X - (2 * SizeX));
        Transform.Position = Transform.Position with { X = x };
        if (IsAtItsEnd && other.IsAtItsEnd)
        {
            IsFixed = other.IsFixed = true;
            GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Nope);
            level.Announce("Parted");
        }
        else if (isSettingOff)
        {
            PlayAnim("Roll");
        }
    }
}
