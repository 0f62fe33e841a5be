namespace Tamsel;

/// <summary>A river crossing. The player drags heroes and monsters onto a raft and sends it over, until all heroes are on the far bank and all
/// monsters on the near one. Heroes who are outnumbered on a bank are attacked, which fails the level.
/// <para>A scene begins with <c>use="RiverCrossing"</c> and adds: the characters, each an <see cref="RCPUnit"/> with its place at its feet, and
/// their list <see cref="units"/>; the places and sizes of the parts <c>NearArea</c> and <c>FarArea</c>, in which feet may stand; the heights of
/// <c>NearBerth</c> and <c>FarBerth</c>; the pictures of <c>Raft</c>, which starts at the near berth, and of <c>Go</c>, which points up.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Overloaded", "Crowded" when no seat is free, "Misplaced" for a drop in the water or across it,
/// "Tapped" for a character on the raft's bank who was not moved, "Sailing", "Stowaway" when all heroes are over but a monster too, "Ambush"
/// and "Solved". Level 42 is an example.</para></summary>
public sealed class RCPController : SceneComponent
{
    public RCPRaft raft = null!;
    public List<RCPUnit> units = [];
    public RCPButton button = null!;

    /// <summary>Where characters may stand on the near bank, and on the far one.</summary>
    public BoxCollider area1Col = null!;
    public BoxCollider area2Col = null!;

    /// <summary>The seconds that a crossing takes.</summary>
    public float TimeToMove = 2;

    private const float AttackTime = 1;

    private bool AreHeroesOver => units.TrueForAll(unit => !unit.IsPlayer || unit.IsOtherSide);

    private Level level => raft.level;

    // Rules: sides and numbers only.

    public bool CheckComplete() => units.TrueForAll(unit => unit.IsOtherSide == unit.IsPlayer);

    /// <summary>Passengers count on the bank to which they are going.</summary>
    private bool IsOutnumbered(bool isOtherSide)
    {
        int heroes = units.Count(unit => unit.IsOtherSide == isOtherSide && unit.IsPlayer);
        return heroes > 0 && heroes < units.Count(unit => unit.IsOtherSide == isOtherSide && !unit.IsPlayer);
    }

    // View: the crossing and its ends.

    public void StartMove()
    {
        button.Hide();
        level.SetInputState(false);
        GameController.Instance.VibrationNope();
        raft.units.ForEach(unit => unit.IsOtherSide = !unit.IsOtherSide);
        level.Announce("Sailing");
        StartRoutine(CoMove());
    }

    /// <summary>Lets the monsters of a bank attack if they outnumber its heroes, and returns whether they do.</summary>
    public bool CheckMiss(bool isOtherSide)
    {
        if (!IsOutnumbered(isOtherSide))
        {
            return false;
        }

        foreach (RCPUnit unit in units.Where(unit => unit.IsOtherSide == isOtherSide))
        {
            if (unit.IsPlayer)
            {
                unit.Lose();
            }
            else
            {
                unit.Attack();
            }
        }

        GameController.Instance.VibrationNope();
        SoundManager.Instance.PlaySE("Monster1");
        return true;
    }

    private IEnumerator CoMove()
    {
        bool isHalfway = false;
        for (float t = 0; t <= TimeToMove;)
        {
            t += World.FrameTime;
            raft.UpdateMove(t / TimeToMove);
            if (!isHalfway && t >= TimeToMove / 2)
            {
                isHalfway = true;
                level.SortUnits();
                if (CheckMiss(raft.IsOtherSide))
                {
                    StartRoutine(CoLose());
                    yield break;
                }
            }

            yield return null;
        }

        raft.UpdateMove(1);
        raft.IsOtherSide = !raft.IsOtherSide;
        level.SortUnits();
        Arrive();
    }

    private void Arrive()
    {
        if (CheckMiss(raft.IsOtherSide))
        {
            StartRoutine(CoLose());
        }
        else if (CheckComplete())
        {
            level.CompleteAfter("Solved");
        }
        else
        {
            button.UpdateView();
            level.SetInputState(true);
            if (AreHeroesOver)
            {
                level.Announce("Stowaway");
            }
        }
    }

    private IEnumerator CoLose()
    {
        level.Announce("Ambush");
        yield return AttackTime;
        level.FailAndReloadLevel();
    }
}
