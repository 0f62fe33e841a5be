namespace Tamsel;

/// <summary>A tube of a colour sort. Its place is its mouth. The rules put it from place to place at once, and its picture swings after.</summary>
public sealed class TestTube : DragAndDropUnit
{
    /// <summary>Four, bottom first. Those above the volume mean nothing.</summary>
    public List<int> ColorIndexes = [TubeData.Empty, TubeData.Empty, TubeData.Empty, TubeData.Empty];

    /// <summary>The number of filled layers.</summary>
    public int liquidVolume;
    public TubeLiquid liquid = null!;

    /// <summary>Holds all that is seen of it.</summary>
    public SceneObject tube = null!;
    public SceneObject cork = null!;

    /// <summary>Shown while the dragged tube could be poured into this one.</summary>
    public SceneObject highLight = null!;

    /// <summary>Finds the tube below this one. It lies where the finger has taken hold.</summary>
    public BoxCollider hitCol = null!;

    /// <summary>What stays on the shelf.</summary>
    public SceneObject? shadow;

    private const float PouringAngle = 125;

    /// <summary>How far a pouring tube reaches to its side.</summary>
    private const float PouringReach = 3.6f;
    private const int DraggingOrder = 20;

    /// <summary>The share of its lag that the picture keeps from one frame to the next.</summary>
    private const float Inertia = 0.72f;

    /// <summary>By how many degrees the picture trails for each unit that it is carried sideways.</summary>
    private const float Trailing = 9;

    private ColorSortGameController controller = null!;
    private TestTube? target;
    private bool isRaised;
    private float angle;
    private float angleLag;

    public TubeData Data => new() { colors = [.. ColorIndexes.Select((color, layer) => layer < liquidVolume ? color : TubeData.Empty)] };

    /// <summary>Fills it. Without data it takes no part.</summary>
    public void InitData(TubeData? data)
    {
        if (data is null)
        {
            Object.Active = false;
            shadow?.Active = false;
            return;
        }

        (ColorIndexes, liquidVolume) = ([.. data.colors], data.Volume());
    }

    public void InitTube(ColorSortGameController controller)
    {
        this.controller = controller;
        UpdateLiquid();
    }

    public void UpdateLiquid()
    {
        for (int layer = 0; layer < TubeData.NumColor; layer++)
        {
            liquid.SetLayer(layer, controller.GetColor(ColorIndexes[layer]), controller.GetSign(ColorIndexes[layer]));
        }

        liquid.SetVolume(liquidVolume);
        cork.Active = IsComplete();
    }

    public int TopColor() => Data.TopColor();

    public bool IsComplete() => Data.IsOneColor();

    public bool EnablePouring(TestTube op) => !controller.IsCheckTopColor || Data.Matches(op.Data);

    public void SetHighlight(bool on) => highLight.Active = on;

    /// <summary>A tube in the hand passes in front of the others.</summary>
    public void SetSortingOrder(bool isDragging)
    {
        int rise = isDragging == isRaised ? 0 : isDragging ? DraggingOrder : -DraggingOrder;
        tube.GetAllBelow<Renderer>(hiddenToo: true).ForEach(picture => picture.Order += rise);
        isRaised = isDragging;
    }

    /// <summary>Puts it back on its stand. It stays in front until its picture has arrived too.</summary>
    public void ResetPosition()
    {
        SetHighlight(false);
        SwingTo(defaultPos, 0);
        liquid.Slosh();
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        SetSortingOrder(isDragging: true);
        (target, defaultPos, hitCol.Transform.Position) = (null, Transform.LocalPosition, point);
        liquid.Slosh();
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        float before = Transform.Position.X;
        base.UpdateDrag(point, offset);
        angleLag = Math.Clamp(angleLag + ((before - Transform.Position.X) * Trailing), -25, 25);
        TestTube? hit = controller.GetHitTube(this);
        if (hit != target)
        {
            target?.SetHighlight(false);
            hit?.SetHighlight(EnablePouring(hit));
            target = hit;
        }

        return false;
    }

    public override void EndDrag()
    {
        controller.ResetHighlight();
        TestTube? hit = level.IsPausing ? null : controller.GetHitTube(this); // a dialog takes the tube out of the hand: that is no move
        if (hit is not null && EnablePouring(hit))
        {
            IsDragging = false;
            StartRoutine(CoPouring(hit));
            return;
        }

        ResetPosition();
        base.EndDrag();
        if (hit is not null)
        {
            hit.PlayAnim("Refuse");
            controller.NGPut(this, hit);
        }
    }

    protected override void FrameStep()
    {
        Transform picture = tube.Transform;
        if (angleLag != 0 || picture.LocalPosition != Vector3.Zero)
        {
            bool hasArrived = MathF.Abs(angleLag) < 0.1f && picture.LocalPosition.Length() < 0.005f;
            (angleLag, picture.LocalPosition) = hasArrived ? (0, Vector3.Zero) : (angleLag * Inertia, picture.LocalPosition * Inertia);
            picture.LocalAngles = new Vector3(0, 0, angleLag);
        }

        if (isRaised && !IsDragging && angle == 0 && picture.LocalPosition.Length() < 0.2f)
        {
            SetSortingOrder(isDragging: false);
        }
    }

    private IEnumerator CoPouring(TestTube op)
    {
        (TubeData left, TubeData filled) = (Data, op.Data);
        int count = left.PourInto(filled);
        if (count < 1)
        {
            PlaySound("Cancel");
            op.PlayAnim("Refuse");
            ResetPosition();
            yield break;
        }

        PlaySound("Water");
        level.SetInputState(false);
        cork.Active = false;
        Vector3 mouth = op.Transform.Position + Vector3.UnitY;
        bool hasRoom = level.IsInScreen(mouth - new Vector3(PouringReach, 0, 0));
        SwingTo(Transform.LocalPosition + ((mouth - Transform.Position) / Transform.Scale), hasRoom ? -PouringAngle : PouringAngle);
        op.ColorIndexes = [.. filled.colors];
        op.UpdateLiquid();
        float duration = count * controller.PoringTime;
        for (float elapsed = 0; elapsed < duration && InputManager.Instance.State != InputManager.TouchState.Down;) // who reaches for the next tube need not wait
        {
            elapsed += World.FrameTime;
            float poured = count * MathF.Min(elapsed / duration, 1);
            liquid.SetVolume(liquidVolume - poured);
            op.liquid.SetVolume(op.liquidVolume + poured, inflow: Math.Clamp(MathF.Min(elapsed - 0.05f, duration - elapsed) * 14, 0, 1));
            yield return null;
        }

        foreach ((TestTube changed, TubeData data) in new[] { (this, left), (op, filled) })
        {
            changed.InitData(data);
            changed.UpdateLiquid();
        }

        op.liquid.Slosh();
        ResetPosition();
        controller.EndPour(op);
    }

    /// <summary>Moves and turns it at once, and leaves its picture where that is seen.</summary>
    private void SwingTo(Vector3 localPosition, float newAngle)
    {
        Vector3 seen = tube.Transform.Position;
        (angleLag, angle) = (angleLag + angle - newAngle, newAngle);
        (Transform.LocalPosition, Transform.LocalAngles) = (localPosition, new Vector3(0, 0, angle));
        (tube.Transform.Position, tube.Transform.LocalAngles) = (seen, new Vector3(0, 0, angleLag));
    }
}
