namespace Tamsel;

/// <summary>A fighter with a number. Dropped on a fellow, he joins that one's group and their numbers add up; dropped on an enemy, he wins only
/// with the higher number. The scene may answer with the states "Merged", "TooWeak" and "Solved".</summary>
public sealed class Level90Unit : DragAndDropUnit
{
    /// <summary>The distance between the members of a group.</summary>
    private const float margin = 2;

    /// <summary>How far hats and swords stick out of a group.</summary>
    private const float Overhang = 0.8f;
    private const int DraggedOrder = 100;
    private const int RestingOrder = 20;

    public int lv;

    /// <summary>Whom he can fight and whom he can join. An enemy leaves both empty.</summary>
    public List<Level90Unit> enemies = [];
    public List<Level90Unit> fellows = [];
    public Label textLv = null!;

    /// <summary>His figure, which is what moves into a group.</summary>
    public SimpleAnimationController anim = null!;

    /// <summary>Shown when his group has taken in somebody with whom the strongest enemy can no longer be beaten.</summary>
    public SceneObject? retrySign;

    /// <summary>The members of his group, himself first.</summary>
    private List<Level90Unit> mergedUnits = [];

    /// <summary>Whether he has joined another group or lost a fight.</summary>
    public bool IsDead { get; private set; }

    public override void Init(Level level)
    {
        base.Init(level);
        mergedUnits = [this];
        ShowLv();
    }

    public int GetLv() => mergedUnits.Sum(member => member.lv);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        level.SortSprites(Object, DraggedOrder);
    }

    public override void EndDrag()
    {
        IsDragging = false;
        level.SortSprites(Object, RestingOrder);
        if (fellows.Find(IsDroppedOn) is { } fellow)
        {
            fellow.Merge(this);
        }
        else if (enemies.Find(IsDroppedOn) is { } enemy)
        {
            StartRoutine(CoFight(enemy));
        }
        else
        {
            base.EndDrag();
        }
    }

    /// <summary>Takes the whole group of the other into his own.</summary>
    public void Merge(Level90Unit op)
    {
        mergedUnits.AddRange(op.mergedUnits);
        int count = mergedUnits.Count;
        for (int i = 0; i < count; i++)
        {
            SceneObject figure = mergedUnits[i].anim.Object;
            figure.Parent = Object;
            figure.Transform.LocalPosition = new Vector3(margin * (i - ((count - 1) / 2f)), 0, 0);
        }

        col!.Size = new Vector2(margin * count, col.Area.Size.Y);
        float room = level.screenSize.X - (margin * count / 2) - Overhang;
        SetPosition(Transform.Position with { X = Math.Clamp(Transform.Position.X, -room, room) });
        ShowLv();
        op.Merged();
        PlaySound("Solved");
        if (CanStillWin())
        {
            level.Announce("Merged");
            return;
        }

        PlayAll("Sleep");
        retrySign?.Active = true;
        level.Announce("TooWeak");
    }

    public void Merged()
    {
        textLv.Object.Active = false;
        IsInactive = true;
        IsDead = true;
    }

    /// <summary>Groups never part, so the best that is left is to join all those that add something.</summary>
    private bool CanStillWin()
    {
        int best = fellows.Append(this).Where(group => !group.IsDead).Sum(group => Math.Max(group.GetLv(), 0));
        return enemies.TrueForAll(enemy => enemy.IsDead || enemy.GetLv() < best);
    }

    private bool IsDroppedOn(Level90Unit other) => !level.IsPausing && !other.IsDead && IsIntersects(other.col!);

    private void ShowLv() => textLv.Text = GetLv().ToString(System.Globalization.CultureInfo.InvariantCulture);

    private void PlayAll(string state) => mergedUnits.ForEach(member => member.anim.PlayAnimSimple(state));

    private IEnumerator CoFight(Level90Unit enemy)
    {
        SetInputState(false);
        Vector3 place = enemy.Transform.Position;
        PlayAll("Fight");
        enemy.PlayAll("Fight");
        yield return GameController.Instance.CoTimeAction(0.3f, k => StandApart(float.Lerp(2, 0.6f, MathF.Min(k, 1))));

        PlaySound("Hit");
        yield return null;
        StandApart(2);

        bool isLost = GetLv() <= enemy.GetLv();
        bool isEnemyLost = enemy.GetLv() <= GetLv();
        List<SpriteRenderer> fading = [.. isLost ? Pictures(this) : [], .. isEnemyLost ? Pictures(enemy) : []];
        yield return GameController.Instance.CoTimeAction(0.5f, k => fading.ForEach(picture => picture.Color = new Color(1, 1, 1, 1 - MathF.Min(k, 1))));

        enemy.EndFight(isEnemyLost);
        EndFight(isLost);
        if (isLost)
        {
            level.FailAndReloadLevel();
        }
        else if (enemies.TrueForAll(other => other.IsDead))
        {
            PlayAll("Joy");
            level.CompleteAfter("Solved");
        }
        else
        {
            SetInputState(true);
        }

        void StandApart(float distance)
        {
            Transform.Position = place + new Vector3(distance, 0, 0);
            enemy.Transform.Position = place - new Vector3(distance, 0, 0);
        }

        static List<SpriteRenderer> Pictures(Level90Unit side) => side.Object.GetAllBelow<SpriteRenderer>(hiddenToo: true);
    }

    private void EndFight(bool isLost)
    {
        IsDead = isLost;
        PlayAll("Default");
        BackToDefaultPosition();
        Object.Active = !isLost;
    }
}
