/*
 * Plays the moves of the maze on the screen, from beats that are already worked out. CoMove makes
 * each beat's result the State, lets Act start its sounds and motions, and waits where Act returns
 * a routine; then the stage fails or SetTurn begins the next turn. CoBounds plays a step that is
 * refused, and ShowDeadEnd a position without a way on. IsActive is false while a move or a bump
 * runs.
 */
using Corvane;
using Beat = Corvane.OneStrokeMazeBeat.Kind;
using Type = Corvane.OneStrokeMazeCommon.Type;

namespace Tamsel;

/// <content>How a move is acted out. The hint's moves are the same, but silent.</content>
public sealed partial class BonusOneStrokeMaze
{
    /// <summary>The seconds of a blow, of opening a chest, of going through a goal, and of each half of a warp.</summary>
    private const float ActTime = 0.5f;

    /// <summary>The seconds of one step.</summary>
    public float moveSpeed = 0.1f;
    public SceneObject rubble = null!;
    public SceneObject sparkle = null!;
    public SceneObject hitFlash = null!;
    public SceneObject smoke = null!;

    /// <summary>
    /// Needs at least one beat, since the last one decides the delay and the sound at the end.
    /// </summary>
    private IEnumerator CoMove(List<OneStrokeMazeBeat> beats, OneStrokeMazeHistory end)
    {
        IsActive = false;
        Highlight(0);
        OneStrokeMazePlayer walker = CurrentPlayer;
        walker.Look(end[walker.id].IsDirRight);
        foreach (OneStrokeMazeBeat beat in beats)
        {
            // Kept because some beats are told by the difference: where he came from, who has just
            // died, what has just opened.
            OneStrokeMazeHistory before = State;
            // Set before Act, whose cases read State as it is after the beat: the exit of a warp,
            // the new key, an enemy's remaining strength.
            State = beat.After;
            if (Act(walker, beat, before) is { } acting)
            {
                yield return acting;
            }

            // Comes after the wait, so items change when the motion is over; Crumble updates them
            // earlier where that would be too late.
            UpdateItems();
        }

        State = end;
        if (end.IsFailed)
        {
            // A fall is not waited for in Act, so the longer delay leaves it the 0.5 seconds that
            // it takes.
            yield return Failed(beats[^1].What == Beat.Trapped ? 0.2f : 0.5f);
            yield break;
        }

        // A blow, a door or a chest at the end has had its own sound, so no step is heard.
        if (beats[^1].What is not (Beat.Attack or Beat.OpenDoor or Beat.OpenTreasure))
        {
            Sound("Step");
        }

        // Moves of the hint do not enter the history.
        SetTurn(isMakeHistory: !histories.IsSolveMode);
    }

    private IEnumerator Failed(float delay)
    {
        // Input is shut off before the delay, so that nothing can be pressed while the stage waits
        // to reload.
        level.SetInputState(false);
        yield return delay;
        level.FailAndReloadLevel();
    }

    /// <summary>Returns what must be waited for, if anything.</summary>
    private IEnumerator? Act(OneStrokeMazePlayer walker, OneStrokeMazeBeat beat, OneStrokeMazeHistory before)
    {
        // For a warp this is the entrance; the exit is found in State.
        Cell pos = beat.Pos;
        switch (beat.What)
        {
            case Beat.Walk:
                return CoWalk(walker, before, pos);
            case Beat.Attack:
                return CoAttack(walker, (OneStrokeMazeEnemy)GetItem(pos));
            case Beat.OpenTreasure:
                return CoOpenTreasure(walker, (OneStrokeMazeTreasure)GetItem(pos));
            case Beat.Goal:
                return CoGoal(walker);
            case Beat.Warp:
                return CoWarp(walker, pos);
            case Beat.OpenDoor:
                Sound("Unlock");
                walker.SetKey(false, 0);
                Burst(sparkle, pos);
                break;
            case Beat.Gem:
                Sound("GetGem");
                Burst(sparkle, pos);
                walker.Act("Pleased");
                // If this gem opened something, the bits that differ between the two sets are the
                // cells that changed, and the first of them sparkles: 0101 and 0111 differ in
                // 0010.
                if (State.Open != before.Open)
                {
                    Sound("DoorClose");
                    Burst(sparkle, CellSet.First(State.Open ^ before.Open));
                }

                break;
            case Beat.Sword:
                Sound("GetSword");
                walker.SetSword(true);
                walker.Act("Pleased");
                break;
            case Beat.Key:
                Sound("Solved");
                walker.SetKey(true, State.Walker.KeyId);
                walker.Act("Pleased");
                break;
            case Beat.Switch:
                Sound("Switch3");
                break;
            case Beat.OneWay:
                Sound("OneWay");
                break;
            case Beat.Fall:
                Sound("Fall");
                walker.Fall(ActTime);
                break;
            // What traps him need not be an enemy; without one, only he reacts.
            case Beat.Trapped:
                (GetItem(pos) as OneStrokeMazeEnemy)?.Act("Gloat");
                Hurt(walker);
                break;
        }

        return null;
    }

    private IEnumerator CoWalk(OneStrokeMazePlayer walker, OneStrokeMazeHistory before, Cell to)
    {
        // Taken from the state before the beat, because State already has him on the new cell.
        Cell from = before.Walker.Pos;
        if (rules[from].type == Type.Switch)
        {
            Sound("Switch2");
        }

        // His step can cost others their lives: those who are dead now and were not before are
        // hurt as he sets off.
        players.FindAll(other => State[other.id].IsDead && !before[other.id].IsDead).ForEach(Hurt);
        // The cell gives way as he leaves it, not when he arrives.
        Crumble(from);
        walker.StartMove();
        (Vector3 start, Vector3 end) = (GridToPoint(from), GridToPoint(to));
        yield return GameController.Instance.CoTimeAction(moveSpeed, t => walker.Transform.LocalPosition = Vector3.Lerp(start, end, Math.Min(t, 1)));
        if (to.Y != from.Y)
        {
            Stand(walker, to);
        }
    }

    private IEnumerator CoAttack(OneStrokeMazePlayer walker, OneStrokeMazeEnemy enemy)
    {
        // In the same column there is no left or right, so the enemy keeps its direction.
        if (State.Walker.Pos.X != enemy.Pos.X)
        {
            enemy.Look(isRight: State.Walker.Pos.X > enemy.Pos.X);
        }

        walker.Attack();
        enemy.Damaged(rules.NodeOf(State, enemy.Pos, Type.Enemy).val);
        Sound("Attack");
        // The lunge takes 0.15 seconds and the way back the rest of ActTime, so a blow lasts 0.5
        // in all.
        yield return CoLunge(walker, enemy.Pos, 0.9f, 0.15f);
        Burst(hitFlash, enemy.Pos);
        yield return CoReturn(walker, ActTime - 0.15f);
        walker.EndAttack();
        if (enemy.IsDead)
        {
            Burst(smoke, enemy.Pos);
        }
    }

    private IEnumerator CoOpenTreasure(OneStrokeMazePlayer walker, OneStrokeMazeTreasure chest)
    {
        Sound("OpenDoor");
        chest.Open(ActTime);
        // Opening the chest uses up the key that he carries.
        walker.SetKey(false, 0);
        yield return ActTime;
        Burst(sparkle, chest.Pos);
    }

    private IEnumerator CoGoal(OneStrokeMazePlayer walker)
    {
        Sound("Solved");
        walker.StartGoal(ActTime);
        yield return ActTime;
        walker.Goal();
    }

    private IEnumerator CoWarp(OneStrokeMazePlayer walker, Cell entrance)
    {
        Crumble(entrance);
        Sound("Warp");
        walker.shadow.Active = false;
        walker.Act("WarpOut");
        // Used only to make him vanish: he must stay active, because he appears again below.
        yield return walker.dead.CoDead(ActTime, 0, isSetInactive: false);
        // Moves him to the exit while he cannot be seen.
        Stand(walker, State.Walker.Pos);
        Sound("Warp");
        walker.Act("WarpIn");
        yield return walker.dead.CoAppear(ActTime, 0);
        walker.shadow.Active = true;
    }

    /// <summary>He bumps into what is no target. If that is shut, what would open it stirs.</summary>
    private IEnumerator CoBounds(Cell pos)
    {
        IsActive = false;
        (OneStrokeMazePlayer walker, OneStrokeMazeHistory state) = (CurrentPlayer, State);
        // Even a refused step turns him, so his new direction is kept in State.
        state.SetPlayerLook(pos);
        State = state;
        walker.Look(state.Walker.IsDirRight);
        // With no target left anywhere he shows that he is stuck, not just that this way is
        // barred.
        walker.Act(rules.Targets(state) == 0 ? "Stuck" : "Bump");
        Sound("Bound");
        NudgeWhatBars(CellSet.Of(pos));
        yield return CoLunge(walker, pos, 0.25f, 0.1f);
        // The lunge only goes outwards, so he has to be put back on his cell.
        Stand(walker, state.Walker.Pos);
        yield return null;
        // No turn follows a bump, so input is given back here.
        IsActive = true;
    }

    private IEnumerator CoLunge(OneStrokeMazePlayer walker, Cell towards, float length, float time)
    {
        Cell way = towards - State.Walker.Pos;
        Vector3 start = GridToPoint(State.Walker.Pos);
        // The motion is a share of the way between the cells: towards a neighbour on the right, a
        // length of 0.9 moves him 0.9 along X.
        return GameController.Instance.CoTimeAction(time, t => walker.Transform.LocalPosition = start + (new Vector3(way.X, way.Y, 0) * length * Math.Min(t, 1)));
    }

    private IEnumerator CoReturn(OneStrokeMazePlayer walker, float time)
    {
        (Vector3 start, Vector3 home) = (walker.Transform.LocalPosition, GridToPoint(State.Walker.Pos));
        // The cube makes him start slowly: after half the time he has gone only an eighth of the
        // way.
        return GameController.Instance.CoTimeAction(time, t => walker.Transform.LocalPosition = Vector3.Lerp(start, home, Math.Min(t * t * t, 1)));
    }

    /// <summary>To be boxed in does not lose the stage, but it must be seen. A hand points at a friend who can still move, or else at Undo.</summary>
    private void ShowDeadEnd()
    {
        CurrentPlayer.Act("Stuck");
        NudgeWhatBars(CellSet.Around(State.Walker.Footprint));
        // Each friend is tried as the selected player in a changed copy, so State itself stays as
        // it is.
        if (players.Find(other => other != CurrentPlayer && rules.Targets(State with { SelectingPlayerId = other.id }) != 0) is { } friend)
        {
            friend.Act("Wave");
            (friendPointer.Transform.Position, friendPointer.Active) = (friend.Transform.Position, true);
        }
        else
        {
            level.menuButtons.undoPointer.Active = true;
        }
    }

    private void NudgeWhatBars(ulong barred)
    {
        // One bit stands for each cell; open cells bar nothing and drop out.
        ulong stirred = barred & ~State.Open;
        // The set is fixed when the loop starts, so keys and the like that are added below stir
        // too, but are not searched for what bars them.
        foreach (CellData shut in CellSet.All(stirred & ~State.Gone).Select(pos => rules[pos]))
        {
            stirred |= shut.type switch
            {
                Type.Goal => rules.Owed(State, shut.typeId),
                Type.GoalLocked or Type.Treasure => rules.All(Type.Key, shut.typeId),
                _ => 0,
            };
        }

        items.FindAll(item => item is { IsDead: false, IsSetOrder: true } && stirred.Has(item.Pos)).ForEach(item => item.Nudge());
    }

    private void Crumble(Cell pos)
    {
        // What the new State has removed disappears now, before the motion, and not only at the
        // end of the beat.
        UpdateItems();
        if (!rules.Fixed.Has(pos))
        {
            GetCell(pos).Dead(isEffect: true);
            Burst(rubble, pos);
        }
    }

    private void Hurt(OneStrokeMazePlayer walker)
    {
        Sound("Trapped");
        // Looks up the position by id, because the one who is hurt need not be the one who walks.
        Burst(hitFlash, State[walker.id].Pos);
        walker.Dead();
    }

    private void Burst(SceneObject effect, Cell pos) => GameController.Instance.ShowParticle(effect, Transform.ToWorld(GridToPoint(pos)));

    private void Sound(string sound)
    {
        if (!histories.IsSolveMode)
        {
            level.PlaySEInList(sound);
        }
    }
}
