namespace Tamsel;

/// <summary>The King with the carpet beater. A swing at nothing amuses the ghosts who wait.</summary>
public sealed class Level254King : GhostGameKing
{
    internal int Hits { get; set; }

    protected override IEnumerator CoAttack(bool isUp)
    {
        int before = Hits;
        yield return base.CoAttack(isUp);
        if (Hits == before && GameController.Instance.level is { disableInput: false } level)
        {
            level.Announce("Missed");
        }
    }
}
