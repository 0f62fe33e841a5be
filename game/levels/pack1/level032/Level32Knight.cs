namespace Tamsel;

/// <summary>Abel wins every fight, and it gets him nowhere: an earlier loser gets up again, and the key goes to another goblin.</summary>
public sealed class Level32Knight : DragAndDropUnit
{
    /// <summary>How far above its holder's feet the balloon with the key is.</summary>
    private const float BalloonHeight = 3.55f;

    public List<Level32Goblin> goblins = [];
    public SceneObject balloon = null!;
    public SceneObject starTresure = null!;

    private bool isCompleteAction;

    /// <summary>The index of the goblin who has the key.</summary>
    public int KeyIndex { get; private set; } = 3;

    public override void Init(Level level)
    {
        base.Init(level);
        SetKey(KeyIndex);
        balloon.Active = false;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (goblins.Find(goblin => !goblin.IsDead && IsIntersects(goblin.col)) is { } foe)
        {
            SetPosition(foe.fightingPos.Position);
            Transform.LocalAngles = foe.fightingPos.LocalAngles;
            StartRoutine(CoFightWin(foe));
        }
        else
        {
            Detect();
            BackToDefaultPosition();
            PlaySound("Reset");
        }
    }

    protected override void FrameStep()
    {
        if (level.IsComplete && !isCompleteAction)
        {
            isCompleteAction = true;
            goblins.ForEach(goblin => goblin.Dead());
            balloon.Active = false;
            PlaySound("Lose");
        }
    }

    private void SetKey(int index)
    {
        KeyIndex = index;
        goblins.ForEach(goblin => goblin.HasKey = goblin == goblins[index]);
        balloon.Transform.Position = goblins[index].Transform.Position + new Vector3(0, BalloonHeight, 0);
    }

    /// <summary>Quick fights can leave nobody standing. Then the one who is getting up takes the key.</summary>
    private void SetKeyRandom()
    {
        List<int> living = [.. Enumerable.Range(0, goblins.Count).Where(index => !goblins[index].IsDead)];
        Util.Shuffle(living);
        SetKey(living.Count > 0 ? living[0] : goblins.FindIndex(goblin => goblin.IsReviving));
        goblins[KeyIndex].Fidget();
    }

    private void Revive() => goblins.Find(goblin => goblin.IsDead)?.Show();

    private IEnumerator CoFightWin(Level32Goblin foe)
    {
        SetInputState(false);
        balloon.Active &= !foe.HasKey;
        SimpleAnimationController anim = Get<SimpleAnimationController>()!;
        anim.PlayAnim("Attack", anim.PlayDefault);
        yield return 0.25f;

        PlaySound("Hit");
        GameController.Instance.VibrationNope();
        Revive();
        foe.Dead();
        if (foe.HasKey)
        {
            SetKeyRandom();
        }

        yield return 0.5f;

        if (level.IsStarMode)
        {
            starTresure.Transform.Position = foe.Transform.Position;
            starTresure.Active = true;
            PlaySound("PickItem");
        }

        SetInputState(true);
    }
}
