namespace Tamsel;

/// <summary>Pepe as a fighter. He attacks the monster he is dropped on, and has the states "Hurt" and "Unhurt" for its blows.</summary>
public sealed class Lv225Pepe : DragAndDropUnit
{
    public SceneObject pepeIdle = null!;
    public SceneObject pepeAttack = null!;

    /// <summary>What he wears in each pose, in the order of <see cref="Lv225Item.Type"/>.</summary>
    public List<SceneObject> idleEquips = [];
    public List<SceneObject> attackEquips = [];

    /// <summary>What he strikes with until he has the sword.</summary>
    public SceneObject fist = null!;
    public Gauge gauge = null!;
    public NoiseDead dead = null!;
    public int hp;
    public int hpmax;
    public int attack;
    public int defense;

    private Lv225Controller controller = null!;

    /// <summary>The first entry tells whether he holds the sword.</summary>
    public bool[] IsEquips { get; } = new bool[3];

    public void InitGame(Lv225Controller controller)
    {
        this.controller = controller;
        SetHp(hp);
        defaultPos = Transform.LocalPosition;
    }

    public void StartTurn()
    {
        BackToDefaultPosition();
        IsInactive = false;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        PlayAnim("Default");
        Lv225Enemy nearest = controller.enemies.MinBy(enemy => Vector3.Distance(enemy.Transform.Position, col!.Bounds.Center))!;
        if (level.IsPausing)
        {
            BackToDefaultPosition();
        }
        else if (IsIntersects(nearest.col))
        {
            controller.StartBattle(nearest);
        }
        else
        {
            base.EndDrag();
            level.Announce("NoFight");
        }
    }

    public void SetAttack(bool on) => (pepeAttack.Active, pepeIdle.Active) = (on, !on);

    public void Damage(int n)
    {
        SetHp(hp - n);
        PlayAnim(n > 0 ? "Hurt" : "Unhurt");
    }

    public void SetItem(Lv225Item item)
    {
        if (item.type == Lv225Item.Type.Heart)
        {
            SetHp(hp + item.val);
            return;
        }

        idleEquips[(int)item.type].Active = attackEquips[(int)item.type].Active = true;
        if (item.type == Lv225Item.Type.Sword)
        {
            (fist.Active, IsEquips[0]) = (false, true);
            attack += item.val;
        }
        else
        {
            defense += item.val;
        }
    }

    private void SetHp(int value)
    {
        hp = Math.Clamp(value, 0, hpmax);
        gauge.UpdateValue(hp, hpmax);
    }
}
