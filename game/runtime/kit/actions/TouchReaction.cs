namespace Tamsel;

/// <summary>Makes a thing answer a touch: it sounds, plays a state once, and goes back to what it played before. It needs no
/// <see cref="Unit"/> beside it; without one, the thing keeps its drawing order. Beside a unit that is dragged, it answers the drop,
/// and a thing that goes home goes home.</summary>
public sealed class TouchReaction : ActionTrigger
{
    /// <summary>A state of the thing's own clip player. Left out, there are only the sound and the actions.</summary>
    public string state = "";

    /// <summary>The states that a touch may interrupt, besides "Default" and the one the thing began with. Any other state carries the
    /// plot, and a touch does nothing while it is shown.</summary>
    public List<string> during = [];

    public override bool CheckTrigger() => base.CheckTrigger() && Get<DragAndDropUnit>() is not { IsBackToPosition: true };

    public override bool Detect()
    {
        if (state != "" && Get<ClipPlayer>() is { } player && !(player.Playing == state && player.Progress < 1))
        {
            if (CarriesPlot(player))
            {
                return false;
            }

            StartRoutine(CoReact(player));
        }

        return base.Detect();
    }

    /// <summary>The level calls it before it collects its units.</summary>
    internal void MakeTouchable()
    {
        if (Get<Unit>() is not { } unit)
        {
            unit = Object.Add<Unit>();
            unit.FixedOrder = true;
        }

        if (unit.interaction == Unit.Interaction.None)
        {
            unit.interaction = Unit.Interaction.Touch;
        }
    }

    private bool CarriesPlot(ClipPlayer player) =>
        player.Playing is { } playing && playing != "Default" && playing != player.State && playing != state && !during.Contains(playing);

    private IEnumerator CoReact(ClipPlayer player)
    {
        string? before = player.Playing;
        player.Play(state);
        while (player.ProgressOf(state) < 1)
        {
            yield return null;
        }

        if (player.Playing == state && before is not null && before != state)
        {
            player.Play(before);
        }
    }
}
