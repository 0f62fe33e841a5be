namespace Tamsel;

/// <summary>Leads the fire of a torch to the mage, who makes a block of it.</summary>
public sealed class Level123LineDrawer : LineDrawer
{
    public List<Level123Torch> Torches = [];
    public LineSnapPoint snapMage = null!;
    public Level123Unit mage = null!;

    /// <summary>The lowest height at which a block must be cast to lead to the door.</summary>
    public float lastStepY;

    /// <summary>Asks for a new start when the torches have run out below that height.</summary>
    public SceneObject spentSign = null!;

    /// <summary>The sparks where a fire runs into another one.</summary>
    public SceneObject clash = null!;

    private bool isHighEnough;

    public override void Init(Level level)
    {
        base.Init(level);
        snapPoints = [snapMage, .. Torches.Select(torch => torch.snapPoint)];
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);

        // a finger on the mage carries him, also next to a torch
        if (currentSnapPoints.Contains(snapMage) || mage.Covers(point))
        {
            points.Clear();
            currentSnapPoints.Clear();
        }
    }

    /// <summary>Fire reaches the mage wherever it touches him.</summary>
    public override bool CheckSnap(ref Vector3 point)
    {
        if (points.Count == 1 && mage.Covers(point))
        {
            point = snapMage.Transform.Position;
        }

        return base.CheckSnap(ref point);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (currentSnapPoints is [var first, var second] && second == snapMage && !level.IsPausing)
        {
            Cast(first);
        }
        else if (currentSnapPoints.Count > 0)
        {
            if (currentSnapPoints is [_, var other, ..] && other != snapMage)
            {
                GameController.Instance.ShowParticle(clash, other.Transform.Position);
            }

            level.Announce("Fizzle");
        }

        ClearLine();
    }

    public Level123Torch? GetTorch(LineSnapPoint point) => Torches.Find(torch => torch.snapPoint.id == point.id);

    /// <summary>No fire is wasted on a place where a block stands already.</summary>
    private void Cast(LineSnapPoint fire)
    {
        Vector3 place = mage.BlockPlace();
        if (mage.IsTaken(place))
        {
            GameController.Instance.ShowParticle(clash, place);
            level.Announce("Taken");
            return;
        }

        mage.ExecMagic();
        GetTorch(fire)?.Dead();
        isHighEnough |= mage.Transform.Position.Y >= lastStepY;
        spentSign.Active = !isHighEnough && !Torches.Exists(torch => torch.snapPoint.IsActive);
        level.Announce("Cast");
    }
}
