using Platform.Input;

namespace Tamsel;

/// <summary>A level in which each finger can drag a unit of its own. Dragged units are neither raised nor sorted afterwards.</summary>
public class MultiTouchLevel : Level
{
    public List<MultiTouchNode> multiTouchNodes { get; } = [];

    public bool IsMultiTouchNode(int fingerId) => GetMultiTouchNode(fingerId) is not null;

    public bool IsMultiTouchNode(Unit unit)
    {
        foreach (MultiTouchNode node in multiTouchNodes)
        {
            if (node.unit == unit)
            {
                return true;
            }
        }

        return false;
    }

    public MultiTouchNode? GetMultiTouchNode(int fingerId)
    {
        foreach (MultiTouchNode node in multiTouchNodes)
        {
            if (node.fingerId == fingerId)
            {
                return node;
            }
        }

        return null;
    }

    public Vector3 WorldTouchPos(Vector3 touchPos) => InputManager.Instance.ToWorldPoint(touchPos);

    /// <summary>Everything under a point of the screen; null if there is nothing.</summary>
    public List<SceneObject>? TouchObject2DAll(Vector3 pos)
    {
        List<SceneObject>? things = null;
        foreach (Collider collider in World.CollidersFromFront(WorldTouchPos(pos)))
        {
            (things ??= []).Add(collider.Object);
        }

        return things;
    }

    public void StartDrag(MultiTouchNode node, Vector3 touchPosition)
    {
        Vector3 point = WorldTouchPos(touchPosition);
        node.offset = (node.unit.Transform.Position - point) with { Z = 0 };
        node.unit.StartDrag(point, node.offset);
    }

    public void UpdateDrag(MultiTouchNode node, Vector3 touchPosition)
    {
        if (node.unit.UpdateDrag(WorldTouchPos(touchPosition), node.offset))
        {
            EndDrag(node);
        }
    }

    public void EndDrag(MultiTouchNode node)
    {
        if (multiTouchNodes.Remove(node))
        {
            node.unit.EndDrag();
        }
    }

    /// <summary>Ends the drags of all fingers.</summary>
    public override void EndDrag()
    {
        base.EndDrag();
        while (multiTouchNodes.Count > 0)
        {
            EndDrag(multiTouchNodes[0]);
        }
    }

    /// <summary>A lock drops all dragged units without their EndDrag; only a new touch drags them again.</summary>
    public override void SetInputState(bool isEnable)
    {
        base.SetInputState(isEnable);
        if (!isEnable)
        {
            multiTouchNodes.Clear();
        }
    }

    protected override void FrameStep()
    {
        IReadOnlyList<Touch> touches = World.Device.Touches;
        for (int i = 0; i < touches.Count && !disableInput; i++)
        {
            Vector3 position = new(touches[i].Position, 0);
            if (touches[i].Phase == TouchPhase.Began)
            {
                Begin(touches[i].Id, position);
            }
            else if (GetMultiTouchNode(touches[i].Id) is { } node)
            {
                if (touches[i].IsOver)
                {
                    EndDrag(node);
                }
                else
                {
                    UpdateDrag(node, position);
                }
            }
        }
    }

    private void Begin(int fingerId, Vector3 position)
    {
        if (TouchTargetUnit(TouchObject2DAll(position)) is not { } unit || InputManager.Instance.IsPointerOverUIObject(position))
        {
            return;
        }

        // Another finger keeps what it holds, but what only rests under the mouse's second finger goes over to the pointer.
        if (multiTouchNodes.Find(node => node.unit == unit) is { } holder)
        {
            if (!World.Device.Mouse.LiftHelper(holder.fingerId))
            {
                return;
            }

            multiTouchNodes.Remove(holder);
        }

        if (unit.interaction == Unit.Interaction.Touch)
        {
            unit.Detect();
        }
        else
        {
            MultiTouchNode node = new(fingerId, unit);
            multiTouchNodes.Add(node);
            StartDrag(node, position);
        }
    }
}
