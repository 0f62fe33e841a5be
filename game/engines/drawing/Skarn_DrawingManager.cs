using Tamsel;

namespace Tracewell;

/// <summary>Turns what the first finger draws into solid bodies. The template ChalkDrawing has it wired, with its tip and the pattern of a
/// stroke. With <see cref="PhysicsGameTorch"/>es below it, strokes begin only at these.</summary>
public sealed class Skarn_DrawingManager : SceneComponent
{
    /// <summary>How far the tip goes from point to point.</summary>
    public float minPointsDistance = 0.01f;
    public bool freezeWhileDrawing = true;

    /// <summary>Whether the tip is solid while it draws.</summary>
    public bool enablePointerCollider = true;

    /// <summary>The length of all strokes together; 0 is no limit.</summary>
    public float maxTotalLength;

    /// <summary>The hidden pattern of a stroke.</summary>
    public Skarn_Drawing drawingTemplate = null!;
    public SceneObject drawingContainer = null!;

    /// <summary>The physics layers that a stroke is drawn through.</summary>
    public List<string> noStopDrawingLayers = [];
    public bool IsSetLifetimeByLength = true;

    /// <summary>Seconds of life for each unit of a stroke's length.</summary>
    public float lifeTimePerLength = 1;
    public Vector2 lifeTimeRange = new(0, 10);

    /// <summary>Shows what is left of the current stroke's length. A torch brings its own.</summary>
    public Gauge? drawGauge;

    private const int FewestPoints = 3;

    private Vector3 lastPointerPosition;
    private bool _firstClick = true;
    private List<PhysicsGameTorch> torches = [];

    /// <summary>Whether the finger has gone down on Gordon, who holds the chalk. The stroke begins where it leaves him.</summary>
    private bool isOnMage;

    public static Skarn_DrawingManager Instance => GameController.Instance.World.Find<Skarn_DrawingManager>()!;

    public Skarn_EventManager eventManager { get; } = new();

    /// <summary>All strokes, the oldest first.</summary>
    public List<Skarn_Drawing> drawingList { get; } = [];

    public List<Skarn_FreezableElement> freezableElementList { get; } = [];

    public Skarn_Drawing? currentDrawing { get; private set; }

    /// <summary>The length of all strokes that have ended, dropped ones too.</summary>
    public float totalLength { get; private set; }

    /// <summary>Called when a stroke gets its second point.</summary>
    public Action? DrawingStartAction { get; set; }

    /// <summary>Called when a stroke has become a body.</summary>
    public Action? DrawingFinishAction { get; set; }

    /// <summary>Whether it ignores the finger and sends no events. A stroke that is being drawn is left as it is.</summary>
    public bool IsInactive
    {
        get;
        set => (field, currentDrawing) = (value, value ? null : currentDrawing);
    }

    public bool IsDrawAnywhere => torches.Count == 0;

    private Skarn_Pointer pointer => field ??= Object.GetBelow<Skarn_Pointer>()!;

    public void OnPointerDown()
    {
        if (IsInactive || InputManager.Instance.IsPointerOverUIObject() || (maxTotalLength != 0 && totalLength >= maxTotalLength))
        {
            return;
        }

        pointer.BringPointerToTouchPoint();
        PhysicsGameTorch? currentTorch = GetTorch(pointer.Position);
        if (currentTorch is not null)
        {
            currentTorch.drawing?.Destroy();
            drawGauge = currentTorch.gauge;
        }
        else if (!IsDrawAnywhere)
        {
            return;
        }

        isOnMage = World.Find<PhysicsGameMage>()?.bodyNormal.Get<Collider>()?.Bounds.Contains(pointer.Position with { Z = 0 }) == true;
        if (isOnMage || World.FindAll<DrawingGameCol>().Exists(place => place.col.Contains(pointer.Position with { Z = 0 })))
        {
            return;
        }

        pointer.circleCollider.Trigger = !enablePointerCollider;
        if (freezeWhileDrawing)
        {
            freezableElementList.ForEach(element => element.Freeze());
        }

        currentDrawing = Skarn_Drawing.StartDrawing(pointer.Position);
        currentTorch?.drawing = currentDrawing;
        float size = currentDrawing.lineRenderer.EndWidth + 0.1f;
        pointer.Transform.LocalScale = new Vector3(size, size, 1);
        lastPointerPosition = pointer.Position;
    }

    public void OnPointer()
    {
        Vector3 tip = pointer.Position;
        if (currentDrawing is not { } stroke || Vector3.Distance(lastPointerPosition, tip) < minPointsDistance)
        {
            return;
        }

        if ((maxTotalLength > 0 && CutAt(maxTotalLength - totalLength, stroke, tip)) || (stroke.maxLength > 0 && CutAt(stroke.maxLength, stroke, tip)))
        {
            return;
        }

        stroke.AddPoint(tip);
        lastPointerPosition = tip;
        if (currentDrawing?.pointsCount == 2)
        {
            ShowDrawGauge(true);
            DrawingStartAction?.Invoke();
        }

        UpdateGauge();
    }

    public void OnPointerUp() => EndStroke(isKept: currentDrawing?.pointsCount >= FewestPoints);

    public PhysicsGameTorch? GetTorch(Vector3 point) => torches.Find(torch => torch.col.Bounds.Contains(point with { Z = 0 }));

    public void ShowDrawGauge(bool on) => drawGauge?.Object.Active = on;

    public void UpdateGauge()
    {
        if (currentDrawing is { maxLength: > 0 } stroke)
        {
            drawGauge?.UpdateValue(stroke.maxLength - stroke.length, stroke.maxLength);
        }
    }

    public void AddDrawing(Skarn_Drawing drawing)
    {
        if (!drawingList.Contains(drawing))
        {
            drawingList.Add(drawing);
        }
    }

    public void RemoveDrawing(Skarn_Drawing drawing) => RemoveDrawing(drawingList.IndexOf(drawing));

    public void RemoveDrawing(int index)
    {
        if (index >= 0 && index < drawingList.Count)
        {
            drawingList[index].Object.Destroy();
            drawingList.RemoveAt(index);
        }
    }

    public void RemoveDrawingAll() => drawingList.ForEach(drawing => drawing.Object.Destroy());

    protected override void StartStep()
    {
        Transform.Position = Vector3.Zero;
        torches = Object.GetAllBelow<PhysicsGameTorch>();
    }

    protected override void FrameStep()
    {
        if (IsInactive)
        {
            return;
        }

        eventManager.TriggerEvent(SkarnEvent.OnUpdate);
        InputManager input = InputManager.Instance;
        isOnMage &= input.IsTouching;
        if (GameController.Instance.level.disableInput)
        {
            if (currentDrawing is not null)
            {
                EndStroke(isKept: false); // a dialog must not spend the player's only line
            }

            return;
        }

        if (currentDrawing is null && (input.State == InputManager.TouchState.Down || isOnMage))
        {
            OnPointerDown();
            eventManager.TriggerEvent(SkarnEvent.OnPointerDown);
        }

        if (input.IsTouching)
        {
            OnPointer();
            eventManager.TriggerEvent(SkarnEvent.OnPointer);
        }
        else if (input.State == InputManager.TouchState.Up)
        {
            OnPointerUp();
            eventManager.TriggerEvent(SkarnEvent.OnPointerUp);
        }
    }

    /// <summary>Ends the stroke at the first tenth of the way to the tip at which it is so long. Returns whether there is one.</summary>
    private bool CutAt(float limit, Skarn_Drawing stroke, Vector3 tip)
    {
        Vector3 way = tip - lastPointerPosition;
        for (float t = 0; t <= 1; t += Skarn_Drawing.SampleStep)
        {
            if ((way.Length() * t) + stroke.length >= limit)
            {
                stroke.AddPoint(lastPointerPosition + (way * t));
                OnPointerUp();
                return true;
            }
        }

        return false;
    }

    private void EndStroke(bool isKept)
    {
        if (currentDrawing is { } stroke)
        {
            ShowDrawGauge(false);
            if (isKept)
            {
                if (IsSetLifetimeByLength)
                {
                    stroke.SetLifeTime(Math.Clamp(stroke.length * lifeTimePerLength, lifeTimeRange.X, lifeTimeRange.Y));
                }

                stroke.FinishDrawing();
                DrawingFinishAction?.Invoke();
            }
            else
            {
                RemoveDrawing(stroke);
            }

            if (freezeWhileDrawing || _firstClick)
            {
                freezableElementList.ForEach(element => element.Unfreeze());
            }

            totalLength += stroke.length;
            currentDrawing = null;
        }

        pointer.circleCollider.Trigger = true;
        _firstClick = false;
    }
}
