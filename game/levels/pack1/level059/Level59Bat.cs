using Platform.Sounds;

namespace Tamsel;

/// <summary>A bat that flies up and down until it is frozen.</summary>
public sealed class Level59Bat : Unit
{
    /// <summary>The lowest and the highest y of its flight.</summary>
    public Vector2 moveRangeY;

    /// <summary>Seconds for one way.</summary>
    public float moveTime;

    /// <summary>1 upwards, -1 downwards.</summary>
    public int moveDir = -1;
    public SceneObject icedTemplate = null!;
    public Sound freezeSound = null!;

    private static readonly Vector3 Away = new(-100, -100, 0);

    private float time;

    public bool IsMoving { get; private set; } = true;

    public bool IsDead { get; private set; }

    /// <summary>The first of the bats that is not frozen and touches the box.</summary>
    public static Level59Bat? FirstAt(List<Level59Bat> bats, Collider box)
    {
        foreach (Level59Bat bat in bats)
        {
            if (!bat.IsDead && bat.IsIntersects(box))
            {
                return bat;
            }
        }

        return null;
    }

    public void Freeze()
    {
        (IsDead, IsMoving) = (true, false);
        SoundManager.Instance.PlaySE(freezeSound);
        GameController.Instance.ShowParticle(icedTemplate, Transform.Position).Get<Unit>()!.Init(level);
        Transform.Position = Away;
        Object.Active = false;
    }

    protected override void StartStep()
    {
        base.StartStep();
        Place();
    }

    protected override void FrameStep()
    {
        if (level.IsFinished || !IsMoving)
        {
            return;
        }

        time += World.FrameTime;
        Place();
        if (time >= moveTime)
        {
            time -= moveTime;
            moveDir = moveDir <= 0 ? 1 : -1;
        }
    }

    private void Place()
    {
        float share = float.Min(time / moveTime, 1);
        Transform.Position = Transform.Position with { Y = float.Lerp(moveRangeY.X, moveRangeY.Y, moveDir <= 0 ? 1 - share : share) };
    }
}
