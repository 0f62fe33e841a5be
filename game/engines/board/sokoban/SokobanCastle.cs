using Type = Tamsel.SokobanObstacle.Type;

namespace Tamsel;

/// <summary>A <see cref="Sokoban"/> with a door that opens while all its switches are pressed, by the hero or by what he pushes. It is won when
/// he stands on <see cref="goalPos"/> and the door is open. A sword that he has picked up beats one enemy.
/// <para>Every target of the board is a <see cref="SokobanSwitch"/> and names its lamp, and the <see cref="SokobanDoor"/> lists the lamps it
/// waits for. What must end on a switch is a cup. Enemies face left and have a <see cref="NoiseDead"/>, as the hero has; his states are
/// "Default" and "Attack". The level's sounds are Wall, PickItem, Attack, Switch, Door, Push and Success. Besides the answers to a plain board,
/// the scene may answer Armed, Refused (by an enemy) and Fought. Level 321 is an example.</para></summary>
public sealed class SokobanCastle : Sokoban
{
    public SokobanDoor door = null!;
    public Cell goalPos;

    private const float HeroDissolveTime = 1;
    private const float EnemyDissolveTime = 0.5f;

    public void UpdateSwitch(Cell pos, bool isOn)
    {
        if (GetTarget(pos) is not SokobanSwitch plate)
        {
            return;
        }

        plate.switchTarget.SetOn(isOn);
        if (isOn)
        {
            level.PlaySEInList("Switch");
        }

        door.UpdateView();
        if (door.IsOpen)
        {
            level.PlaySEInList("Door");
        }
    }

    protected override void StartStep()
    {
        base.StartStep();
        ShowLamps();
    }

    protected override void MovePlayer(Cell v)
    {
        player.Face(v);
        Cell next = player.Pos + v;
        SokobanObstacle? o = GetObstacle(next);
        if (!IsInBoard(next) || o?.type == Type.Wall)
        {
            if (o is not null)
            {
                level.PlaySEInList("Wall");
            }

            Announce("Blocked");
        }
        else if (o?.type == Type.Enemy)
        {
            Meet(o);
        }
        else if (o is null or { type: Type.Sword } || CanPush(o, v))
        {
            Step(o, v);
        }
        else
        {
            Announce("Blocked");
        }
    }

    protected override IEnumerator CoObstacleMove(SokobanObstacle o, float time)
    {
        level.PlaySEInList("Push");
        yield return this.CoSlide(o.Transform, o.Pos, time);
        o.SetPos(o.Pos, this, true);
        UpdateSwitch(o.Pos, true);
        ShowMood(o);
    }

    protected override IEnumerator CoPlayerMove(float time)
    {
        level.SetInputState(false);
        level.PlaySound("Landing2");
        player.Get<ClipPlayer>()?.PlayIfAny("Step");
        yield return this.CoSlide(player.Transform, player.Pos, time);
        player.SetPos(player.Pos, this, true);
        UpdateSwitch(player.Pos, true);
        if (CheckComplete())
        {
            Complete();
        }
        else
        {
            ReturnInput();
        }
    }

    protected override void SetBoardWithHistory(SokobanHistory h)
    {
        base.SetBoardWithHistory(h);
        ShowLamps();
        door.UpdateView();
    }

    protected override bool CheckComplete() => player.Pos == goalPos && door.IsOpen;

    protected override void Complete() => StartRoutine(CoComplete());

    /// <summary>On the goal, it would be in the hero's way.</summary>
    protected override bool IsForCup(SokobanTarget target) => target.Pos != goalPos;

    private void Step(SokobanObstacle? o, Cell v)
    {
        Cell next = player.Pos + v;
        if (o?.type == Type.Sword)
        {
            level.PlaySEInList("PickItem");
            player.SetSword(true);
            o.SetDead(true);
        }
        else if (o is not null)
        {
            UpdateSwitch(next, false);
            o.SetPos(next + v, this, false);
            StartRoutine(CoObstacleMove(o, moveTime));
        }

        CancelTouch();
        UpdateSwitch(player.Pos, false);
        player.SetPos(next, this, false);
        StartRoutine(CoPlayerMove(moveTime));
        SaveHistory();
        Announce(o is null ? "Step" : o.type == Type.Sword ? "Armed" : GetTarget(o.Pos) is not null ? "Parked" : "Pushed");
    }

    private void Meet(SokobanObstacle enemy)
    {
        if (player.HasSword)
        {
            CancelTouch();
            StartRoutine(CoFight(enemy));
            return;
        }

        if (enemy.Pos.X != player.Pos.X)
        {
            enemy.Transform.LocalAngles = new Vector3(0, player.Pos.X < enemy.Pos.X ? 0 : 180, 0);
        }

        level.PlaySEInList("Wall");
        Announce("Refused");
    }

    private IEnumerator CoFight(SokobanObstacle enemy)
    {
        level.SetInputState(false);
        Announce("Fought"); // first, since it ends what the hero still does for an earlier answer
        level.PlaySEInList("Attack");
        player.HasSword = false;
        player.anim!.PlayAnim("Attack", () =>
        {
            player.SetSword(player.HasSword); // an undo may have given it back meanwhile
            player.anim.PlayDefault();
        });
        NoiseDead dissolve = enemy.Get<NoiseDead>()!;
        dissolve.Dead(EnemyDissolveTime, 0, isSetInactive: true);
        yield return EnemyDissolveTime;
        dissolve.Reset();
        enemy.SetDead(true);
        SaveHistory();
        ReturnInput();
    }

    private IEnumerator CoComplete()
    {
        while (door.IsOpening) // the last switch may lie on the goal
        {
            yield return null;
        }

        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        player.Get<NoiseDead>()!.Dead(HeroDissolveTime, 0, isSetInactive: false);
        yield return HeroDissolveTime;
        level.CompleteAfter("Solved");
    }

    /// <summary>A door that is opening gives the input back by itself.</summary>
    private void ReturnInput()
    {
        if (!door.IsOpening)
        {
            level.SetInputState(true);
        }
    }

    private void ShowLamps()
    {
        foreach (SokobanSwitch plate in targets.OfType<SokobanSwitch>())
        {
            plate.switchTarget.SetOn(player.Pos == plate.Pos || GetObstacle(plate.Pos) is not null);
        }
    }
}
