namespace Tamsel;

/// <summary>Seats whoever has been dropped here, unless somebody is there already. The door opens when the four right seats are taken.</summary>
public sealed class UnitActionLevel7 : UnitAction
{
    private static readonly Cell[] Goal = [new(0, 2), new(1, 0), new(2, 3), new(3, 1)];

    /// <summary>The column and the row of this seat.</summary>
    public Cell pos;
    public Unit door = null!;

    private List<Level7Unit>? lv7Units;

    public override void Execute(Unit unit, Unit? invoker)
    {
        if (invoker is not Level7Unit guest)
        {
            return;
        }

        lv7Units ??= World.FindAll<Level7Unit>();
        if (lv7Units.Exists(other => other != guest && other.pos == pos))
        {
            guest.pos = Level7Unit.Nowhere;
            guest.BackToDefaultPosition();
            SoundManager.Instance.PlaySE("Denied");
            return;
        }

        guest.pos = pos;
        guest.Transform.Position = unit.Transform.Position;
        SoundManager.Instance.PlaySE("Switch2");
        if (Array.TrueForAll(Goal, seat => lv7Units.Exists(other => other.pos == seat)))
        {
            SoundManager.Instance.PlaySE("Solved2");
            door.StartAction(0, unit);
        }
    }
}
