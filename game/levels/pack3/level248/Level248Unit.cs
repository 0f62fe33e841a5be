namespace Tamsel;

/// <summary>Somebody who has a plate of his own. He has the states "Placed" for that one and "Misplaced" for any other.</summary>
public sealed class Level248Unit : DragAndDropOrderUnit
{
    public Level248Switch targetSwitch = null!;

    /// <summary>The picture of the ghost faces left.</summary>
    public bool IsGhost;

    private Vector3 liftedFrom;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        liftedFrom = Transform.Position;
        base.StartDrag(point, offset);
        if (targetSwitch.IsOn)
        {
            targetSwitch.SetOn(false);
        }
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (level.IsPausing)
        {
            Transform.Position = liftedFrom;
        }

        if (StandsOn(targetSwitch))
        {
            Transform.Position = targetSwitch.Transform.Position;
            targetSwitch.SetOn(true);
            PlayAnim("Placed");
            if (IsGhost)
            {
                level.PlaySEInList("Laugh");
            }
        }
        else if (!level.IsPausing && targetSwitch.controller.switches.Exists(StandsOn))
        {
            PlayAnim("Misplaced");
        }
        else
        {
            PlayAnim("Default");
            if (!IsGhost)
            {
                PlaySound("Landing2");
            }
        }

        UpdateDir();
    }

    private bool StandsOn(Level248Switch plate) => plate.col!.Bounds.Contains(Transform.Position);

    /// <summary>Everybody looks towards the middle of the hall.</summary>
    private void UpdateDir() => Transform.LocalScale = Transform.LocalScale with
    {
        X = MathF.CopySign(Transform.LocalScale.X, Transform.Position.X >= 0 != IsGhost ? -1 : 1),
    };
}
