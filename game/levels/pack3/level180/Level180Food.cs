namespace Tamsel;

/// <summary>Something to eat, for Bocco or for the cook.</summary>
public sealed class Level180Food : DragAndDropUnit
{
    public float draggingScale = 0.35f;

    /// <summary>Whether it is meant for <see cref="nisroch"/> instead of Bocco.</summary>
    public bool IsTargetNisroch;
    public Level178Nisroch? nisroch;

    /// <summary>Whether it keeps its picture and is there from the start.</summary>
    public bool IsOnDish;

    private Level180Controller controller = null!;
    private Vector3 defaultScale;

    /// <summary>Whether it is eaten, or was never served.</summary>
    public bool IsDead { get; private set; }

    private SpriteRenderer sr => sprite!;

    public void InitGame(Level180Controller controller) => this.controller = controller;

    public void SetSprite(int index) => sr.Sprite = controller.foodSprites[index];

    public void Dead() => (IsDead, Object.Active) = (true, false);

    public void Appear()
    {
        if (IsDead)
        {
            (IsDead, Object.Active) = (false, true);
            StartRoutine(CoAppear());
        }
    }

    public override void Init(Level level)
    {
        base.Init(level);
        col ??= Object.Add<BoxCollider>();
        (col.Trigger, col.Size) = (true, new Vector2(1.5f, 1.2f) / Transform.LocalScale.X);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        sr.Layer = SortingLayer.Overlay;
        (defaultScale, Transform.LocalScale) = (Transform.LocalScale, new Vector3(draggingScale));
    }

    public override void EndDrag()
    {
        IsDragging = false;
        sr.Layer = SortingLayer.Bg;
        Transform.LocalScale = defaultScale;
        if (level.IsPausing || !IsIntersects(IsTargetNisroch ? nisroch!.mouthCol : controller.bocco.col))
        {
            base.EndDrag();
            return;
        }

        BackToDefaultPosition();
        if (IsTargetNisroch ? nisroch!.Eat(false) : controller.bocco.Eat())
        {
            Dead();
        }
    }

    private IEnumerator CoAppear()
    {
        // A food that was never served starts only now, and must do so in its place.
        sr.Enabled = false;
        yield return null;
        sr.Enabled = true;
        float time = Util.RandF(0.1f, 0.3f);
        Vector3 above = defaultPos + new Vector3(0, time * Transform.LocalScale.X * 10, 0);
        yield return GameController.Instance.CoTimeAction(time, t => Transform.LocalPosition = Vector3.Lerp(above, defaultPos, float.Min(t, 1)));
    }
}
