using System.Globalization;
using Platform.Sounds;

namespace Tamsel;

/// <summary>A number run: waves of items come at a runner, who takes the one in his lane. He loses when his power is 0.
/// <para>A scene holds <c>use="LaneCourse"</c> at the origin with its lanes and <see cref="nodes"/>, and <c>use="LaneRunner"</c> with a
/// <see cref="MathGamePlayer"/>; the comments of both templates list the parts to dress. Level 157 shows all of it.</para>
/// <para>The level is ended by the <see cref="boss"/>, or without one by <see cref="MathGamePlayer.Complete"/>. Through <see cref="PuzzleShow"/>
/// the scene may answer "Gain", "Loss", "SpeedUp", "Battle", "Dead" and "Goal".</para></summary>
public sealed class MathGameController : SceneComponent
{
    /// <summary>Where the lanes lie across the course, in rising order: their y, or their x if it scrolls vertically.</summary>
    public List<float> linePosY = [];

    /// <summary>The whole course. A wave has at most one item for each lane, and deals them by chance; a wave without items is a rest.</summary>
    public List<MathGameNode> nodes = [];

    /// <summary>Units a second. The sign is the direction in which the waves move.</summary>
    public float scrollSpeed = 1;

    /// <summary>The distance between two waves.</summary>
    public float lineIntervalX = 20;

    /// <summary>Where along the course waves and the goal appear.</summary>
    public float lineGenerateX = -15.24f;

    /// <summary>Where along the course a wave meets the runner.</summary>
    public float lineDetectX = 1;
    public MathGamePlayer player = null!;
    public MathGameLine mathGameLineTemplate = null!;

    /// <summary>The effect on a runner who takes an item.</summary>
    public SceneObject particlePlus = null!;
    public Level113LaborGroup? bg;
    public MathGameBoss? boss;

    /// <summary>What comes after the last wave; without it the run has no end. Its <c>tx</c> must lie beyond <see cref="goalTargetX"/>. On a
    /// vertical course it is written with <c>enabled="false"</c>, and another component moves it.</summary>
    public Level113LaborGroup? goalObject;
    public float goalTargetX;
    public Sound powerUpSound = null!;
    public Sound battleSound = null!;
    public Sound moveSound = null!;
    public Sound speedUpSound = null!;
    public Sound? powerDownSound;

    /// <summary>The wave after which the course gets faster by <see cref="speedUpVal"/>; 0 for none.</summary>
    public int speedUpTurn;
    public float speedUpVal = 2;
    public bool IsVerticalScroll;

    /// <summary>The power that finds the star.</summary>
    public int StarNum = 50;
    public Star? star;
    public Label? TextStarNum;

    private int currentId;
    private float currentX;
    private int lastId;
    private bool isGoaled;
    private bool isStarInit;

    /// <summary>Whether the course has stopped: at the goal, for the star or because the runner is dead.</summary>
    public bool IsFinished
    {
        get;
        set
        {
            field = value;
            SetSpeed(scrollSpeed);
        }
    }

    /// <summary>The last wave that has met the runner.</summary>
    public int FinishedId { get; private set; } = -1;

    /// <summary>The axis of the course.</summary>
    internal Vector3 Along => IsVerticalScroll ? Vector3.UnitY : Vector3.UnitX;

    /// <summary>The axis on which the lanes lie side by side.</summary>
    internal Vector3 Across => IsVerticalScroll ? Vector3.UnitX : Vector3.UnitY;

    protected override string? Mistake =>
        nodes.CountBy(node => node.id).Any(wave => wave.Value > linePosY.Count) ? "a wave has more items than there are lanes" : null;

    /// <summary>The scenery keeps pace with the waves, and stands still when they do.</summary>
    public void SetSpeed(float speed)
    {
        scrollSpeed = speed;
        float pace = IsFinished ? 0 : MathF.Abs(speed);
        bg?.speed = pace;
        goalObject?.speed = pace;
    }

    /// <summary>Makes the course faster, whichever way it runs.</summary>
    public void SpeedUp(float gain) => SetSpeed(scrollSpeed + (scrollSpeed < 0 ? -gain : gain));

    /// <summary>Called when a wave has met the runner.</summary>
    public void GetItem(MathGameLine line)
    {
        FinishedId = line.Id;
        if (speedUpTurn > 0 && speedUpTurn == line.Id)
        {
            SpeedUp(speedUpVal);
        }
    }

    public void GetStar()
    {
        star?.StartAction(0, null);
        IsFinished = true;
    }

    /// <summary>Whether a thing that moves with the course has got as far as the mark.</summary>
    internal bool HasReached(Transform thing, float mark) =>
        scrollSpeed != 0 && (Vector3.Dot(thing.Position, Along) - mark) * scrollSpeed >= 0;

    protected override void StartStep()
    {
        lastId = nodes.Count > 0 ? nodes.Max(node => node.id) : 0;
        player.Init(this);
        SetSpeed(scrollSpeed);
    }

    protected override void FrameStep()
    {
        if (!isStarInit && GameController.Instance.level.IsStarMode)
        {
            TextStarNum?.Text = StarNum.ToString(CultureInfo.InvariantCulture);
        }

        isStarInit = true;
        if (IsFinished)
        {
            return;
        }

        if (!isGoaled)
        {
            currentX += MathF.Abs(scrollSpeed) * World.FrameTime;
            if (currentX >= lineIntervalX * currentId)
            {
                SendNext();
            }
        }
        else if (goalObject is not null && HasReached(goalObject.Transform, goalTargetX))
        {
            Arrive();
        }
    }

    private void SendNext()
    {
        if (currentId > lastId)
        {
            isGoaled = true;
            if (goalObject is not null)
            {
                Send(goalObject.Object);
            }

            return;
        }

        if (nodes.FindAll(node => node.id == currentId) is { Count: > 0 } wave)
        {
            SceneObject line = mathGameLineTemplate.Object.Clone(Object);
            Send(line);
            line.Get<MathGameLine>()!.Init(wave, this);
        }

        currentId++;
    }

    private void Send(SceneObject thing) => (thing.Transform.Position, thing.Active) = (Along * lineGenerateX, true);

    private void Arrive()
    {
        SetSpeed(0);
        GameController.Instance.level.Announce("Goal");
        if (boss is not null)
        {
            boss.Appear();
        }
        else
        {
            player.Complete();
        }

        IsFinished = true;
    }
}
