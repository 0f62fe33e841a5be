using Platform.Input;
using Platform.Sounds;
using Quorvik.Module;
using Tamsel.Data;

namespace Tamsel;

/// <summary>The root of a level. It routes each touch to the front <see cref="Unit"/> below it, locks the input during cut-scenes and pauses, and
/// ends the level. Levels with rules of their own derive from it.</summary>
public partial class Level : SceneComponent, IPlayable
{
    public bool isCustomBgColor;
    public Color customBgColor;

    /// <summary>By how many units the ribbon of the win hangs lower than usual, where the last joke plays at the top.</summary>
    public float ribbonDrop;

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

    /// <summary>All units below the level at its start, hidden ones too.</summary>
    public List<Unit> units { get; set; } = [];

    public Unit? draggingUnit { get; private set; }

    /// <summary>Whether the input is locked.</summary>
    public bool disableInput { get; protected set; }

    /// <summary>Half the width and height that the camera sees.</summary>
    public Vector2 screenSize { get; private set; }

    public bool IsPausing { get; private set; }

    /// <summary>A progress number that the level's own scripts set and read.</summary>
    public int Flag { get; private set; }

    /// <summary>Whether the level is played in star mode, in which its hidden star can be found.</summary>
    public bool IsStarMode { get; private set; }

    public bool IsDragging => draggingUnit != null;

    /// <summary>The saved progress, or null in a scene that is no stage of the game, such as an exercise.</summary>
    private User? SavedProgress => data.stage > 0 ? User.Instance : null;

    /// <summary>Whether a <see cref="PopupUnit"/> is open: the input is locked, but a tap closes it.</summary>
    internal bool IsTapAwaited { get; set; }

    bool IPlayable.TakesInput => (!disableInput || IsTapAwaited) && outcome == Outcome.Open;

    void IPlayable.HideStar() => isStarWanted = true;

    /// <summary>Called when the screen has faded in. In one early stage it opens the explanation of the header's gauge.</summary>
    public virtual void OnFadeInComplete()
    {
        if (data.stage == Config.HeaderHintPopupLevel && !Common.GetFlag(Common.PLAYERPREF_HEADERHINT))
        {
            Header?.OnPressHeader();
        }
    }

    /// <summary>Called when the player closes the hint with that id.</summary>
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

    /// <summary>Stops time, input and the level's own sounds while a dialog is open. A drag in progress ends as if the finger were lifted.</summary>
    public void Pause()
    {
        if (!IsPausing)
        {
            IsPausing = true;
            (lastInputState, lastTimeScale) = (!disableInput, World.TimeScale);
            World.TimeScale = 0;
            EndDrag();
            Object.GetAllBelow<AudioSource>().ForEach(source => source.Pause());
            bool afterwards = lastInputState; // the drop may have started a cut-scene, which locks the input
            SetInputState(false);
            lastInputState = afterwards;
        }
    }

    /// <summary>Ends the pause: time runs again, and the input is as it was before or as it was set meanwhile.</summary>
    public void Resume()
    {
        IsPausing = false;
        World.TimeScale = lastTimeScale;
        Object.GetAllBelow<AudioSource>().ForEach(source => source.Resume());
        SetInputState(lastInputState);
    }

    /// <summary>Starts dragging a unit and draws it in front of all others. It plays its state "Taken", if it has one.</summary>
    public void StartDrag(Unit unit)
    {
        draggingUnit = unit;
        unit.SetSortingOrder(Common.DRAGGING_SPRITE_ORDER);
        Vector3 place = unit.Transform.Position;
        draggingOffset = (place - TouchPosition()) with { Z = 0 };
        unit.StartDrag(TouchPosition() with { Z = place.Z }, draggingOffset);
        unit.PlayAnimIfAny("Taken");
    }

    /// <summary>Moves the dragged unit with the finger, and ends the drag if the unit asks for that.</summary>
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

    /// <summary>Whether the player may step back from a close-up now. It drops what he holds, which may solve the puzzle. The back key asks too,
    /// and is not locked with the input.</summary>
    public bool MayStepBack()
    {
        EndDrag();
        return !disableInput;
    }

    /// <summary>Stops dragging that unit without calling its EndDrag.</summary>
    public void CancelDrag(Unit u) => draggingUnit = draggingUnit == u ? null : draggingUnit;

    /// <summary>Moves a unit under the finger and starts dragging it.</summary>
    public void ForceStartDrag(Unit unit)
    {
        unit.Transform.LocalPosition = TouchPosition() with { Z = unit.Transform.LocalPosition.Z };
        StartDrag(unit);
    }

    /// <summary>The point of the world under the finger.</summary>
    public Vector3 TouchPosition() => InputManager.Instance.WorldTouchPosition;

    /// <summary>Whether a finger comes down on the collider in this frame while the input is unlocked. Buttons over it do not block this.</summary>
    public bool IsTouchObject(Collider col) => !disableInput && !IsFinished
        && InputManager.Instance.State == InputManager.TouchState.Down && col.Bounds.Contains(TouchPosition());

    public void UpdateScreenSize() => screenSize = new Vector2(ScreenBounds().Max.X, ScreenBounds().Max.Y);

    public Bounds ScreenBounds() => GameController.Instance.ScreenBounds();

    public bool IsInScreen(Vector3 point) => ScreenBounds().Contains(point);

    public bool IsInScreen(Bounds bounds) => ScreenBounds().Overlaps(bounds);

    /// <summary>Whether the camera sees the point from its present position; <see cref="IsInScreen(Vector3)"/> assumes a camera at the
    /// origin.</summary>
    public bool IsInScreenUpdate(Vector3 point) => CameraBounds().Contains(point);

    public bool IsInScreenUpdate(Bounds bounds) => CameraBounds().Overlaps(bounds);

    /// <summary>The position nearest to <paramref name="pos"/> at which the unit's collider is wholly on the screen.</summary>
    public Vector3 AdjustPosition(Unit unit, Vector3 pos)
    {
        (Vector2 offset, Vector2 half) = (unit.rect.Center, unit.rect.Size / 2);
        return new Vector3(Adjust(pos.X, screenSize.X, offset.X, half.X), Adjust(pos.Y, screenSize.Y, offset.Y, half.Y), pos.Z);
    }

    /// <summary>Moves the camera back to the origin and fits its size to the screen.</summary>
    public void ResetCamera()
    {
        Transform camera = World.Camera.Transform;
        camera.Position = new Vector3(0, 0, camera.Position.Z);
        World.Camera.Get<OrthoCameraAspectFitter>()?.AspectFit();
    }

    /// <summary>Renumbers the drawing orders of all units without FixedOrder, so that higher ones are drawn behind lower ones.</summary>
    public virtual void SortUnits()
    {
        int order = 0;
        foreach (Unit unit in units.Where(unit => unit != null && !unit.FixedOrder).OrderByDescending(unit => unit.Transform.Position.Y))
        {
            order += unit.SetSortingOrder(order);
        }
    }

    /// <summary>Compares two objects under the finger; below 0, the first gets the touch. The picture in front wins, and an object without any comes
    /// last.</summary>
    public virtual int SortBySpriteOrder(SceneObject a, SceneObject b) => (FrontPicture(a), FrontPicture(b)) switch
    {
        (null, null) => 0,
        (null, _) => 1,
        (_, null) => -1,
        ({ } first, { } second) when first.Layer != second.Layer => second.Layer.CompareTo(first.Layer),
        ({ } first, { } second) => second.Order.CompareTo(first.Order),
    };

    /// <summary>The unit that gets the touch among the objects under a finger: the front one that is interactive and not inactive.</summary>
    public Unit? TouchTargetUnit(List<SceneObject>? gos) => gos?
        .Where(thing => thing.Get<Unit>() is { IsInactive: false, interaction: not Unit.Interaction.None })
        .Order(Comparer<SceneObject>.Create(SortBySpriteOrder)).FirstOrDefault()?.Get<Unit>();

    /// <summary>Renumbers the shown pictures of an object from <paramref name="index"/> on, keeping their order among themselves.</summary>
    public void SortSprites(SceneObject target, int index) => Painter.Renumber<SpriteRenderer>(target, index, hiddenToo: false);

    /// <summary>Renumbers the shown pictures of several objects, so that higher objects are drawn behind lower ones.</summary>
    public void SortSprites(List<SceneObject> targets, int startIndex)
    {
        foreach (SceneObject target in targets.OrderByDescending(target => target.Transform.Position.Y))
        {
            startIndex = Painter.Renumber<SpriteRenderer>(target, startIndex, hiddenToo: false);
        }
    }

    public void SetSpriteSortingLayer(SceneObject go, SortingLayer layerName) =>
        go.GetAllBelow<SpriteRenderer>().ForEach(sprite => sprite.Layer = layerName);

    /// <summary>Gives a finger that comes down in this frame to the unit below it. A scene that ends because of that finger calls it too.</summary>
    internal void TakeTouch()
    {
        InputManager input = InputManager.Instance;
        if (input.State == InputManager.TouchState.Down && !disableInput && !input.IsPointerOverUIObject())
        {
            Touch();
        }
    }

    /// <summary>A level that is loaded without the game around it adds the managers it needs. It has no header then.</summary>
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
        SavedProgress?.IsStarLevelSettingChanged = false;
        if (IsStarMode)
        {
            SavedProgress?.StartStarLevel(data);
        }
        else
        {
            SavedProgress?.StartLevel(data);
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

        InitUnits();
        SoundManager.Instance.PlayBGM(data.bgmIndex);
        if (!GameController.Instance.isDebugEdit)
        {
            AskForReview();
        }
    }

    protected void InitUnits()
    {
        UpdateScreenSize();
        Object.GetAllBelow<TouchReaction>(hiddenToo: true).ForEach(reaction => reaction.MakeTouchable());
        units = Object.GetAllBelow<Unit>(hiddenToo: true);
        units.ForEach(unit => unit.Init(this));
    }

    /// <summary>Routes the finger: a touch-down taps a unit or starts a drag, and lifting the finger ends the drag.</summary>
    protected override void FrameStep()
    {
        if (disableInput)
        {
            return;
        }

        // A finger that comes down has been lifted before, be it within the same frame.
        InputManager input = InputManager.Instance;
        if (input.State is InputManager.TouchState.Up or InputManager.TouchState.Down)
        {
            EndDrag();
        }

        TakeTouch();
        if (draggingUnit != null)
        {
            UpdateDrag();
        }
    }

    /// <summary>The object's own picture, or else the front one of those below it, such as the parts of its figure.</summary>
    protected static SpriteRenderer? FrontPicture(SceneObject thing) => thing.Get<SpriteRenderer>()
        ?? thing.GetAllBelow<SpriteRenderer>().MaxBy(part => (part.Layer, part.Order));

    private static float Adjust(float pos, float screen, float offset, float half)
    {
        pos = pos + offset + half > screen ? screen - half - offset : pos;
        return pos + offset - half < -screen ? half - screen - offset : pos;
    }

    /// <summary>Only the front unit under the finger gets the touch.</summary>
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

    /// <summary>Asks the player to review the game, once in each of the two stages that the configuration names.</summary>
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
