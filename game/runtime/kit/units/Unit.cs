namespace Tamsel;

/// <summary>An object of a level that can be touched, dragged or acted on. Its <see cref="ActionTrigger"/> says what a touch or drop starts, and its
/// <see cref="UnitAction"/>s are what triggers and scripts can start on it.</summary>
public class Unit : SceneComponent
{
    /// <summary>Whether a finger taps it, drags it or passes through it.</summary>
    public Interaction interaction;

    /// <summary>Whether it keeps its drawing order: it is neither raised while dragged nor sorted after a drag.</summary>
    public bool FixedOrder;

    /// <summary>Whether touches go through it to what lies behind.</summary>
    public bool IsInactive;

    private const float FadeTime = 0.5f;

    private List<Color>? ownColors;

    public enum Interaction
    {
        None,
        Touch,
        Drag,
    }

    public Level level { get; private set; } = null!;

    /// <summary>Its local position at the start, to which it returns after a refused drop.</summary>
    public Vector3 defaultPos { get; set; }

    public Sprite? defaultSprite { get; set; }

    /// <summary>The box of its collider in world units, relative to its position.</summary>
    public Box rect { get; private set; }

    /// <summary>The picture on its own object; null for a figure.</summary>
    public SpriteRenderer? sprite { get => field ??= Get<SpriteRenderer>(); set; }

    /// <summary>Its own picture, or else all parts of its figure.</summary>
    protected List<SpriteRenderer> pictures => field ??= sprite is not null
        ? [sprite] : Object.GetAllBelow<SpriteRenderer>(hiddenToo: true).FindAll(part => part.Figure is not null);

    public BoxCollider? col { get => field ??= Get<BoxCollider>(); set; }

    /// <summary>Whether it needs a collider. If the scene gives it none, it gets a box as large as it is drawn.</summary>
    protected virtual bool IsTouchable => interaction != Interaction.None;

    /// <summary>Whether it is a figure, or can be touched and has one as a child. A unit that only holds the cast of a story is neither.</summary>
    private bool IsFigure => pictures.Exists(part => IsTouchable || part.Figure == Object);

    public ActionTrigger? actionTrigger => field ??= Get<ActionTrigger>();

    public List<UnitAction> myActions => field ??= [.. Object.Components.OfType<UnitAction>()];

    /// <summary>Called by the level before any unit's StartStep, also on hidden units. Overrides call the base first.</summary>
    public virtual void Init(Level level)
    {
        this.level = level;
        defaultPos = Transform.LocalPosition;
    }

    /// <summary>Called on a tap, and by draggable units on a drop. Returns whether its trigger accepted that.</summary>
    public virtual bool Detect() => actionTrigger?.CheckTrigger() ?? false;

    /// <param name="point">Where the finger is in the world.</param>
    /// <param name="offset">The offset from the finger to the unit.</param>
    public virtual void StartDrag(Vector3 point, Vector3 offset)
    {
    }

    /// <summary>Called each frame of a drag. Returning true ends the drag.</summary>
    public virtual bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.LocalPosition = point + offset;
        return false;
    }

    public virtual void EndDrag()
    {
    }

    /// <summary>Shows the unit and runs all its actions with that id.</summary>
    /// <param name="id">The id of the actions.</param>
    /// <param name="invoker">The unit whose trigger has started them, or null for a script.</param>
    public virtual void StartAction(int id, Unit? invoker)
    {
        Object.Active = true;
        foreach (UnitAction action in myActions)
        {
            if (action.id == id)
            {
                action.Execute(this, invoker);
            }
        }
    }

    /// <summary>Fades out within half a second, and takes no more touches from now on.</summary>
    public virtual void DeadAndHide()
    {
        IsInactive = true;
        StartRoutine(CoDeadAndHide());
    }

    /// <summary>Moves it to a position in the world and makes that its <see cref="defaultPos"/>.</summary>
    public void SetPosition(Vector3 pos)
    {
        Transform.Position = pos;
        defaultPos = Transform.LocalPosition;
    }

    public void BackToDefaultPosition() => Transform.LocalPosition = defaultPos;

    public void ResetSprite()
    {
        if (sprite is not null && defaultSprite is not null)
        {
            sprite.Sprite = defaultSprite;
        }
    }

    /// <summary>Gives its picture a drawing order, and the next one to the canvases on it. A figure takes along all that it wears and holds.
    /// Returns how many orders that took.</summary>
    public int SetSortingOrder(int order)
    {
        if (FixedOrder)
        {
            return 0;
        }

        if (sprite is null)
        {
            return IsFigure ? Painter.Renumber<Renderer>(Object, order) - order : 0;
        }

        sprite.Order = order;
        List<Canvas> canvases = Object.GetAllBelow<Canvas>();
        foreach (Canvas canvas in canvases)
        {
            canvas.Order = order + 1;
        }

        return 1 + canvases.Count;
    }

    /// <summary>Tints its pictures. With a time above 0, they get their own colours back after so many seconds.</summary>
    public void SetSpriteColor(Color color, float time)
    {
        ownColors ??= pictures.ConvertAll(picture => picture.Color);
        foreach (SpriteRenderer picture in pictures)
        {
            picture.Color = color;
        }

        if (time > 0)
        {
            StartRoutine(CoSpriteColor(time));
        }
    }

    public void PlayAnim(string key) => PlayAnim(key, null);

    /// <summary>Plays a state that not every thing needs to have.</summary>
    public void PlayAnimIfAny(string key)
    {
        if (Get<ClipPlayer>()?.Has(key) == true)
        {
            PlayAnim(key);
        }
    }

    /// <param name="key">The state of its clip player.</param>
    /// <param name="callback">Called once, when it has been played.</param>
    public void PlayAnim(string key, Action? callback)
    {
        ClipPlayer? anim = Get<ClipPlayer>();
        if (anim is null)
        {
            ClipPlayer.Miss(Object, key);
        }

        GameController.Instance.PlayAnimation(anim, key);
        if (callback is not null)
        {
            StartRoutine(CoPlayAnim(anim, key, callback));
        }
    }

    /// <summary>Draws it under water up to a share of its height, from 0 to 1.</summary>
    protected void SetFader(float value)
    {
        foreach (SpriteRenderer picture in pictures)
        {
            picture["_Fader"] = value;
        }
    }

    /// <summary>The position nearest to <paramref name="pos"/> at which the unit is inside the area. In an area that is too small, it keeps to the
    /// lower left corner.</summary>
    protected Vector3 AdjustPosition(Vector3 pos, Collider? area)
    {
        if (area?.Bounds is { } bounds)
        {
            pos.X = MathF.Max(MathF.Min(pos.X, bounds.Max.X - rect.Max.X), bounds.Min.X - rect.Min.X);
            pos.Y = MathF.Max(MathF.Min(pos.Y, bounds.Max.Y - rect.Max.Y), bounds.Min.Y - rect.Min.Y);
        }

        return pos;
    }

    /// <summary>Whether its collider's box overlaps the other's; touching edges count.</summary>
    public bool IsIntersects(Collider other) => col is not null && col.Bounds.Overlaps(other.Bounds);

    public void LevelComplete() => level.Complete();

    /// <summary>Moves it under the finger and starts dragging it.</summary>
    public void ForceStartDrag() => level.ForceStartDrag(this);

    public void SetInputState(bool isEnable) => level.SetInputState(isEnable);

    public void SetFlag(int flag) => level.SetFlag(flag);

    public void PlaySound(string name) => SoundManager.Instance.PlaySE(name);

    /// <summary>Plays a sound of the level.</summary>
    public void PlaySEInLevel(string key) => GameController.Instance.RunningLevel?.PlaySEInList(key);

    public void StopBGM() => SoundManager.Instance.StopBGM();

    /// <summary>Overrides call the base first.</summary>
    protected override void StartStep()
    {
        defaultPos = Transform.LocalPosition;
        defaultSprite = sprite?.Sprite;
        if (IsTouchable)
        {
            if (col is null)
            {
                col = Object.Add<BoxCollider>();
                col.Trigger = Get<Body>() is null; // nothing comes to rest on what merely answers a touch
            }

            Matrix4x4 shape = Matrix4x4.CreateScale(Transform.Scale) * Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            rect = col.Area.In(new Matrix3x2(shape.M11, shape.M12, shape.M21, shape.M22, 0, 0));
        }
    }

    private static IEnumerator CoPlayAnim(ClipPlayer? anim, string key, Action callback)
    {
        while (anim is not null && anim.ProgressOf(key) < 1)
        {
            yield return null;
        }

        callback();
    }

    private IEnumerator CoSpriteColor(float time)
    {
        yield return time;
        for (int i = 0; i < pictures.Count; i++)
        {
            pictures[i].Color = ownColors![i];
        }
    }

    private IEnumerator CoDeadAndHide()
    {
        List<SpriteRenderer> pictures = Object.GetAllBelow<SpriteRenderer>();
        for (float t = 0; t < FadeTime; t += World.FrameTime)
        {
            pictures.ForEach(picture => picture.Color = new Color(1, 1, 1, 1 - (t / FadeTime)));
            yield return null;
        }

        pictures.ForEach(picture => picture.Enabled = false);
    }
}
