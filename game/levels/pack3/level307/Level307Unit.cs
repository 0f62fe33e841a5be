namespace Tamsel;

/// <summary>A friend who leaves through the jammed gate, or the brick that jams it.</summary>
public class Level307Unit : DragAndDropOrderUnit
{
    public Level307Gate gate = null!;

    /// <summary>Whether this is the fallen brick.</summary>
    public bool IsRubble;

    public bool IsEscaped { get; private set; }

    protected override bool IsRoaming => true;

    public override void EndDrag()
    {
        if (!level.IsPausing && IsIntersects(gate.escapeCol))
        {
            EnterGateway();
        }
        else if (!level.IsPausing && IsBackToPosition && !IsRubble && Transform.Position.Y > gate.escapeCol.Bounds.Max.Y)
        {
            level.Announce("Slipped"); // he cannot fly
        }

        if (IsEscaped)
        {
            (IsInactive, IsDragging) = (true, false);
        }
        else
        {
            base.EndDrag();
        }
    }

    public void Dead(float time)
    {
        if (!IsEscaped)
        {
            Get<NoiseDead>()?.Dead(time, 0, isSetInactive: false);
        }
    }

    private void EnterGateway()
    {
        if (IsRubble && gate.IsOpen)
        {
            // A brick that only touches the gateway is drawn into it, so that the gate has something to rest on.
            Bounds way = gate.escapeCol.Bounds;
            Transform.Position = Transform.Position with { X = Math.Clamp(Transform.Position.X, way.Min.X, way.Max.X) };
            gate.SetRubble(this);
            GameController.Instance.SortSprites(Object, defaultOrder);
            PlaySound("Switch3");
            IsEscaped = true;
        }
        else if (!IsRubble && gate.IsRubble)
        {
            Dead(0.5f);
            PlaySound("Solved");
            IsEscaped = true;
            gate.CheckComplete();
        }
        else
        {
            level.Announce(IsRubble ? "Shut" : "Bump");
        }
    }
}
