namespace Tamsel;

/// <summary>Walks a <see cref="FireRat"/> to and fro between two markers, and turns it back before running water.</summary>
public sealed class FireRatPatrol : PatrolCharacter
{
    public Transform rightTarget = null!;
    public Transform leftTarget = null!;

    /// <summary>1 is right, -1 left.</summary>
    public int moveDir = 1;

    /// <summary>Keep each further than <see cref="waterCheckDistance"/> from the markers, or the rat has no room to walk between them.</summary>
    public List<MineWaterOutlet> outlets = [];
    public float moveSpeed = 1;
    public float waterCheckDistance = 2;
    public float waterDeadDistance = 0.5f;

    public override void Reset()
    {
    }

    public void ChangeDir()
    {
        moveDir = -moveDir;
        FaceWay();
    }

    public void Dead() => Get<FireRat>()!.Dead();

    protected override void CreateStep() => FaceWay();

    protected override void FrameStep()
    {
        if (IsPausing || World.FrameTime == 0)
        {
            return;
        }

        float x = Transform.Position.X + (moveSpeed * World.FrameTime * moveDir);
        foreach (MineWaterOutlet outlet in outlets)
        {
            float ahead = (outlet.Transform.Position.X - x) * moveDir;
            if (outlet.Wets(ahead, waterDeadDistance))
            {
                Dead();
                return;
            }

            if (ahead > 0 && outlet.Wets(ahead, waterCheckDistance))
            {
                ChangeDir();
                return;
            }
        }

        if (moveDir == 1 && x >= rightTarget.Position.X)
        {
            ChangeDir();
            return;
        }

        if (moveDir == -1 && x <= leftTarget.Position.X)
        {
            ChangeDir();
        }

        Transform.Position = Transform.Position with { X = x };
    }

    /// <summary>Unturned, it faces left.</summary>
    private void FaceWay() => Transform.LocalAngles = new Vector3(0, moveDir == 1 ? 180 : 0, 0);
}
