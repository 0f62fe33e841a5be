using Platform.Input;
using Platform.Sounds;
using Quorvik.Module;
using Tamsel.Data;

namespace Tamsel;

/// <summary>Controls a level: hands each touch to the thing in front, keeps the player from touching anything while a scene plays,
/// and says how it ends. Levels with rules of their own derive from it. It sits at the top of the level, whose things are
/// the <see cref="Unit"/>s below it.</summary>
public partial class Level : SceneComponent, IPlayable
{
    public bool isCustomBgColor;
    public Color customBgColor;

    private Vector3 draggingOffset;
    private bool lastInputState;
    private float lastTimeScale = 1;
    private bool isStarWanted;

    /// <summary>The row of the level table that belongs to the scene, by the number in its name. A scene without one has an empty row.</summary>
    public LevelData data
    {
        get => field ??= LevelMaster.Instance?.db.GetLevelData(Object.Name) ?? new LevelData { bgmIndex = -1 };
        set;
    }

    /// <summary>Everything in the level that can be played with, hidden things too.</summary>
    public List<Unit> units { get; set; } = [];

    public Unit? draggingUnit { get; private set; }

    /// <summary>Whether touches do nothing at the moment.</summary>
    public bool disableInput { get; protected set; }

    /// <summary>Half the width and height that the camera sees.</summary>
    public Vector2 screenSize { get; private set; }

    public bool IsPausing { get; private set; }

    /// <summary>How far the player is, if the level counts that.</summary>
    public int Flag { get; private set; }

    /// <summary>Whether the level hides its star.</summary>
    public bool IsStarMode { get; private set; }

    public bool IsDragging => draggingUnit != null;

    /// <summary>Remembers what the player does here, if it is a stage of the game.</summary>
    private User? Chronicler => data.stage > 0 ? User.Instance : null;

    /// <summary>Whether the player looks at something that a tap puts away.</summary>
    internal bool IsTapAwaited { get; set; }

    bool IPlayable.TakesInput => (!disableInput || IsTapAwaited) && outcome == Outcome.Open;

    void IPlayable.HideStar() => isStarWanted = true;

    /// <summary>The player sees the level from now on. One stage explains the pins of the header.</summary>
    public virtual void OnFadeInComplete()
    {
        if (data.stage == Config.HeaderHintPopupLevel && !Common.GetFlag(Common.PLAYERPREF_HEADERHINT))
        {
            Header?.OnPressHeader();
        }
    }

    /// <summary>The player has read that hint.</summary>
    public virtual void OnHintUsed(int id)
    {
    }

    public virtual void SetFlag(int flag) => Flag = flag;

    /// <summary>Unlocks or locks the input. A lock drops the dragged unit where it is, without its EndDrag. During a pause the change
    /// takes effect with <see cref="Resume"/>; once the level is won it is ignored.</summary>
    public virtual void SetInputState(bool isEnable)
    {
        if (!IsComplete)
        {
            lastInputState = IsPausing ? isEnable : lastInputState;
            disableInput = !isEnable || IsPausing;
            draggingUnit = isEnable ? draggingUnit : null;
        }
    }

    /// <summary>Stops time and input while a dialog is open. A drag in progress ends as if the finger were lifted.</summary>
    public void Pause()
    {
        if (!IsPausing)
        {
            IsPausing = true;
            (lastInputState, lastTimeScale) = (!disableInput, World.TimeScale);
            World.TimeScale = 0;
            EndDrag();
            bool afterwards = lastInputState; // the drop may have started a cut-scene, which locks the input
            SetInputState(false);
            lastInputState = afterwards;
        }
    }

    /// <summary>Goes on as it was before.</summary>
    public void Resume()
    {
        IsPausing = false;
        World.TimeScale = lastTimeScale;
        SetInputState(lastInputState);
    }

    /// <summary>The finger takes a thing, which then lies over all others. It answers with its state "Taken", if it has one.</summary>
    public void StartDrag(Unit unit)
    {
        draggingUnit = unit;
        unit.SetSortingOrder(Common.DRAGGING_SPRITE_ORDER);
        Vector3 place = unit.Transform.Position;
        draggingOffset = (place - TouchPosition()) with { Z = 0 };
        unit.StartDrag(TouchPosition() with { Z = place.Z }, draggingOffset);
        unit.PlayAnimIfAny("Taken");
    }

    /// <summary>Moves what is dragged with the finger. It may let itself go.</summary>
    public void UpdateDrag()
    {
        if (draggingUnit!.UpdateDrag(TouchPosition() with { Z = draggingUnit.Transform.Position.Z }, draggingOffset))
        {
            EndDrag();
        }
    }

    public virtual void EndDrag()
    {
        if (draggingUnit != null)
        {
            draggingUnit.EndDrag();
            draggingUnit = null;
            SortUnits();
        }
    }

    /// <summary>The finger loses that thing without putting it down.</summary>
    public void CancelDrag(Unit u) => draggingUnit = draggingUnit == u ? null : draggingUnit;

    /// <summary>Puts a thing under the finger, which drags it from then on.</summary>
    public void ForceStartDrag(Unit unit)
    {
        unit.Transform.LocalPosition = TouchPosition() with { Z = unit.Transform.LocalPosition.Z };
        StartDrag(unit);
    }

    /// <summary>The point of the world under the finger.</summary>
    public Vector3 TouchPosition() => InputManager.Instance.WorldTouchPosition;

    /// <summary>Whether the finger touches it in this frame. Controls in front of it do not count.</summary>
    public bool IsTouchObject(Collider col) => !disableInput && !IsFinished
        && InputManager.Instance.State == InputManager.TouchState.Down && col.Bounds.Contains(TouchPosition());

    public void UpdateScreenSize() => screenSize = new Vector2(ScreenBounds().Max.X, ScreenBounds().Max.Y);

    public Bounds ScreenBounds() => GameController.Instance.ScreenBounds();

    public bool IsInScreen(Vector3 point) => ScreenBounds().Contains(point);

    public bool IsInScreen(Bounds bounds) => ScreenBounds().Overlaps(bounds);

    /// <summary>The same where the camera is now.</summary>
    public bool IsInScreenUpdate(Vector3 point) => CameraBounds().Contains(point);

    public bool IsInScreenUpdate(Bounds bounds) => CameraBounds().Overlaps(bounds);

    /// <summary>The nearest place at which the whole thing is on the screen.</summary>
    public Vector3 AdjustPosition(Unit unit, Vector3 pos)
    {
        (Vector2 offset, Vector2 half) = (unit.rect.Center, unit.rect.Size / 2);
        return new Vector3(Adjust(pos.X, screenSize.X, offset.X, half.X), Adjust(pos.Y, screenSize.Y, offset.Y, half.Y), pos.Z);
    }

    /// <summary>Puts the camera back to where it belongs.</summary>
    public void ResetCamera()
    {
        Transform camera = World.Camera.Transform;
        camera.Position = new Vector3(0, 0, camera.Position.Z);
        World.Camera.Get<OrthoCameraAspectFitter>()?.AspectFit();
    }

    /// <summary>Higher things are drawn behind lower ones.</summary>
    public virtual void SortUnits()
    {
        int order = 0;
        foreach (Unit unit in units.Where(unit => unit != null && !unit.FixedOrder).OrderByDescending(unit => unit.Transform.Position.Y))
        {
            order += unit.SetSortingOrder(order);
        }
    }

    /// <summary>Which of two things under the finger is touched: below 0 the first one. Those with a picture or a figure come first,
    /// and of these the one in front.</summary>
    public virtual int SortBySpriteOrder(SceneObject a, SceneObject b) => (FrontPicture(a), FrontPicture(b)) switch
    {
        (null, null) => 0,
        (null, _) => 1,
        (_, null) => -1,
        ({ } first, { } second) when first.Layer != second.Layer => second.Layer.CompareTo(first.Layer),
        ({ } first, { } second) => second.Order.CompareTo(first.Order),
    };

    /// <summary>Which of some things a finger touches that lies over all of them.</summary>
    public Unit? TouchTargetUnit(List<SceneObject>? gos) => gos?.Order(Comparer<SceneObject>.Create(SortBySpriteOrder))
        .Select(thing => thing.Get<Unit>()).FirstOrDefault(unit => unit is { IsInactive: false, interaction: not Unit.Interaction.None });

    /// <summary>Gives the pictures of a thing that can be seen the orders from a number on, and leaves them in their order.</summary>
    public void SortSprites(SceneObject target, int index) => Painter.Renumber<SpriteRenderer>(target, index, hiddenToo: false);

    /// <summary>The same for several things, the highest first.</summary>
    public void SortSprites(List<SceneObject> targets, int startIndex)
    {
        foreach (SceneObject target in targets.OrderByDescending(target => target.Transform.Position.Y))
        {
            startIndex = Painter.Renumber<SpriteRenderer>(target, startIndex, hiddenToo: false);
        }
    }

    public void SetSpriteSortingLayer(SceneObject go, SortingLayer layerName) =>
        go.GetAllBelow<SpriteRenderer>().ForEach(sprite => sprite.Layer = layerName);

    /// <summary>A level that its author opens alone brings along what the game would have around it, but for the header.</summary>
    protected override void CreateStep()
    {
        if (GameController.Instance is null)
        {
            World.Add(World.Content.Load("Rehearsal"));
            GameController.Instance!.level = this;
        }
    }

    protected override void StartStep()
    {
        SoundManager.Instance.Scene = Object;
        User user = User.Instance;
        IsStarMode = isStarWanted || (data.IsStar && user.IsStarModeUnlocked(data)
            && (!user.IsSetStarFoundLevelToNormal || !user.IsStarAquired(data.stage)));
        if (IsStarMode)
        {
            Chronicler?.StartStarLevel(data);
        }
        else
        {
            Chronicler?.StartLevel(data);
        }

        hidesCollectible = !IsCollectibleOwned;
        if (isCustomBgColor)
        {
            World.Camera.Background = customBgColor;
        }

        if (!GameController.Instance.isDebugEdit)
        {
            Header?.InitLevel(data, isSetLevelInfo: true);
        }

        UpdateScreenSize();
        Object.GetAllBelow<TouchReaction>(hiddenToo: true).ForEach(reaction => reaction.MakeTouchable());
        units = Object.GetAllBelow<Unit>(hiddenToo: true);
        units.ForEach(unit => unit.Init(this));
        SoundManager.Instance.PlayBGM(data.bgmIndex);
        if (!GameController.Instance.isDebugEdit)
        {
            AskForReview();
        }
    }

    /// <summary>Brings the finger to the things.</summary>
    protected override void FrameStep()
    {
        if (disableInput)
        {
            return;
        }

        InputManager input = InputManager.Instance;
        if (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject())
        {
            Touch();
        }
        else if (input.State == InputManager.TouchState.Up)
        {
            EndDrag();
        }

        if (draggingUnit != null)
        {
            UpdateDrag();
        }
    }

    /// <summary>The object's own picture, or else the front one of those below it, such as the parts of its figure.</summary>
    private static SpriteRenderer? FrontPicture(SceneObject thing) => thing.Get<SpriteRenderer>()
        ?? thing.GetAllBelow<SpriteRenderer>().MaxBy(part => (part.Layer, part.Order));

    private static float Adjust(float pos, float screen, float offset, float half)
    {
        pos = pos + offset + half > screen ? screen - half - offset : pos;
        return pos + offset - half < -screen ? half - screen - offset : pos;
    }

    /// <summary>The first thing that wants to be touched gets the touch, and those behind it nothing.</summary>
    private void Touch()
    {
        Unit? unit = TouchTargetUnit(InputManager.Instance.TouchObject2DAll());
        if (unit?.interaction == Unit.Interaction.Touch)
        {
            unit.Detect();
        }
        else if (unit is not null)
        {
            StartDrag(unit);
        }
    }

    /// <summary>Two stages ask for it, each once.</summary>
    private void AskForReview()
    {
        int id = Config.IsShowReviewPopup(data.stage);
        if (id > 0 && !Config.IsReviewShowen(id))
        {
            Config.ShowReview(id);
            ReviewManager.Instance?.RequestReview();
        }
    }

    private Bounds CameraBounds()
    {
        Vector3 eye = World.Camera.Transform.Position with { Z = 0 };
        Bounds screen = ScreenBounds();
        return new Bounds(screen.Min + eye, screen.Max + eye);
    }
}
