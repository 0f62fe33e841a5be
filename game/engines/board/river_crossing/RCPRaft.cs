namespace Tamsel;

/// <summary>The raft of an <see cref="RCPController"/>. Its collider is where feet may be let go to board it; passengers line up on its deck.</summary>
public sealed class RCPRaft : Unit
{
    /// <summary>The largest weight that it carries.</summary>
    public int Capacity = 2;

    /// <summary>The most passengers that it takes, however light they are.</summary>
    public int seats = int.MaxValue;

    /// <summary>Shows the load and the capacity.</summary>
    public Label text = null!;

    public RCPController controller = null!;

    /// <summary>Its places at the near and at the far bank. Only their heights count.</summary>
    public List<Transform> poses = [];

    /// <summary>The width that the passengers share, in units.</summary>
    public float deckWidth = 5;

    /// <summary>Who is aboard.</summary>
    public List<RCPUnit> units { get; } = [];

    /// <summary>Whether it lies at the far bank. During a crossing it counts on the bank it has left.</summary>
    public bool IsOtherSide { get; set; }

    public int weight => units.Sum(unit => unit.Weight);

    public bool IsFull => units.Count >= seats;

    public bool IsUnit(RCPUnit u) => units.Contains(u);

    /// <summary>Takes somebody aboard, unless he is too heavy or finds no seat.</summary>
    public bool PutUnit(RCPUnit u)
    {
        if (!IsUnit(u))
        {
            if (IsFull || Capacity < weight + u.Weight)
            {
                return false;
            }

            units.Add(u);
            PlaySound("PickItem");
            GameController.Instance.VibrationPop();
        }

        LineUp();
        UpdateText();
        return true;
    }

    public void RemoveUnit(RCPUnit u)
    {
        if (units.Remove(u))
        {
            PlaySound("Reset");
        }

        UpdateText();
    }

    public void UpdateText()
    {
        text.Text = $"{weight}/{Capacity}";
        controller.button.UpdateView();
    }

    /// <summary>Puts raft and passengers at a share of the way to the other bank.</summary>
    public void UpdateMove(float t)
    {
        (float from, float to) = (poses[IsOtherSide ? 1 : 0].Position.Y, poses[IsOtherSide ? 0 : 1].Position.Y);
        Vector3 step = Vector3.UnitY * (float.Lerp(from, to, Math.Clamp(t, 0, 1)) - Transform.Position.Y);
        Transform.Position += step;
        units.ForEach(unit => unit.Transform.Position += step);
    }

    protected override void StartStep()
    {
        base.StartStep();
        UpdateText();
    }

    private void LineUp()
    {
        foreach ((int seat, RCPUnit unit) in units.OrderBy(unit => unit.Transform.Position.X).Index())
        {
            unit.Transform.Position = Transform.Position + (Vector3.UnitX * deckWidth * (((seat + 0.5f) / units.Count) - 0.5f));
        }
    }
}
