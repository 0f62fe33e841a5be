namespace Tamsel;

/// <summary>Decides who looks out of which tree, and when. After each mad monkey that is hit the level announces "Left" and the number
/// that remains; "Left0" is the ending.</summary>
public sealed class Level100Controller : SceneComponent
{
    /// <summary>The seconds by which a monkey stays out longer for each mad one beyond the last.</summary>
    private const float ExtraShowTime = 0.4f;

    /// <summary>How many mad monkeys must still be hit.</summary>
    public int numMadMonkey = 4;

    /// <summary>The ranges, in seconds, of the pause between two monkeys and of the time that one stays out.</summary>
    public Vector2 interval = new(1, 3);
    public Vector2 showTime = new(1, 3);
    public Sprite monkeySprite = null!;
    public Sprite madMonkeySprite = null!;
    public Label textCount = null!;

    /// <summary>The trees whose turn is still to come.</summary>
    private readonly List<int> indexes = [];
    private List<Level100TreeMonkey> monkeys = [];
    private float nextTime;
    private float time;

    /// <summary>The appearances until it is the friend's turn.</summary>
    private int CountToShowMonkey { get; set; } = 3;

    private static Level level => GameController.Instance.level;

    public void RemoveMadMonkey()
    {
        numMadMonkey--;
        textCount.Text = $"{numMadMonkey}";
        if (numMadMonkey > 0)
        {
            level.Announce($"Left{numMadMonkey}");
            return;
        }

        RetireAll();
        level.CompleteAfter("Left0");
    }

    /// <summary>Once the level is decided, an arrow that still flies finds nobody.</summary>
    public void RetireAll() => monkeys.ForEach(monkey => monkey.Retire());

    protected override void StartStep()
    {
        monkeys = Object.GetAllBelow<Level100TreeMonkey>();
        ResetIndex();
        ResetTime();
        textCount.Text = $"{numMadMonkey}";
    }

    protected override void FrameStep()
    {
        if (level.disableInput || numMadMonkey <= 0)
        {
            return;
        }

        time += World.FrameTime;
        if (time >= nextTime)
        {
            time -= nextTime;
            ResetTime();
            ShowNext();
        }
    }

    private void ShowNext()
    {
        bool isMonkey = --CountToShowMonkey <= 0;
        if (isMonkey)
        {
            ResetMonkeyList();
        }

        Level100TreeMonkey tree = DrawTree();
        float seconds = Util.RandF(showTime) + ((numMadMonkey - 1) * ExtraShowTime);
        nextTime += seconds / 2;
        tree.StartShowing(isMonkey, isMonkey ? monkeySprite : madMonkeySprite, seconds);
        if (isMonkey && level.IsStarMode)
        {
            List<Level100TreeMonkey> others = monkeys.FindAll(other => other != tree);
            Util.Shuffle(others);
            Level100TreeMonkey carrier = others.Find(other => !other.IsShowing) ?? others[^1];
            carrier.StartShowing(isMonkey: false, madMonkeySprite, seconds);
            carrier.SetStar();
        }
    }

    /// <summary>The next free tree, or the last one drawn if none is free.</summary>
    private Level100TreeMonkey DrawTree()
    {
        for (int draws = 1; ; draws++)
        {
            if (indexes.Count == 0)
            {
                ResetIndex();
            }

            Level100TreeMonkey tree = monkeys[indexes[0]];
            indexes.RemoveAt(0);
            if (!tree.IsShowing || draws == monkeys.Count)
            {
                return tree;
            }
        }
    }

    private void ResetIndex()
    {
        indexes.AddRange(Enumerable.Range(0, monkeys.Count));
        Util.Shuffle(indexes);
    }

    private void ResetMonkeyList() => CountToShowMonkey = Math.Max(Util.Rand(1, 3), numMadMonkey + 1);

    private void ResetTime() => nextTime = Util.RandF(interval);
}
