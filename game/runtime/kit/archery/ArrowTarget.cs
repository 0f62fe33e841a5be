namespace Tamsel;

/// <summary>Something that arrows hit. Levels override <see cref="OnArrowHit"/> to react.</summary>
public class ArrowTarget : SceneComponent
{
    /// <summary>How many hits it takes to kill it. With 0 it never dies.</summary>
    public int hp = 1;
    public SimpleAnimationController? simpleAnimationController;

    /// <summary>The state in which it dies.</summary>
    public string animKey = "Dead";

    /// <summary>The arrow that sticks in it after a hit, and for how many seconds; with 0 it stays.</summary>
    public SceneObject? arrowObject;
    public float arrowTime = 0.5f;

    /// <summary>The objects that are hidden when it dies.</summary>
    public List<SceneObject> hideObjects = [];

    /// <summary>Whether it can be hit where the player does not see it.</summary>
    public bool allowOutofScreen;
    public string soundName = "Arrow";

    public bool IsDead { get; set; }

    /// <summary>The position of the last arrow that touched it.</summary>
    public Vector3 hitPoint { get; private set; }

    protected Collider col { get => field ??= Object.GetBelow<Collider>()!; set; }

    protected override string? Mistake =>
        Object.GetBelow<Collider>(hiddenToo: true) is null ? $"arrows fly through {Object}: it has no collider, such as <BoxCollider/>" : null;

    private bool IsOnScreen => GameController.Instance.level.IsInScreen(Bounds.Around(Transform.Position, col.Bounds.Extents * Transform.Scale));

    protected override void TriggerEnterStep(Collider other)
    {
        if (IsDead || other.Object.Tag != "Arrow" || !(allowOutofScreen || IsOnScreen))
        {
            return;
        }

        hitPoint = other.Transform.Position;
        if (other.Get<Arrow>() is { IsHit: false } arrow)
        {
            arrow.IsHit = true;
            Take(arrow);
        }
    }

    /// <summary>Called after each hit, including the one that kills it.</summary>
    protected virtual void OnArrowHit()
    {
    }

    private void Take(Arrow arrow)
    {
        SoundManager.Instance.PlaySE(soundName);
        GameController.Instance.VibrationPop();
        arrow.Object.Destroy();
        IsDead = hp == 1;
        hp = Math.Max(hp - 1, 0);
        if (arrowObject is not null)
        {
            arrowObject.Active = true;
            if (arrowTime > 0)
            {
                StartRoutine(CoHideArrow());
            }
        }

        if (IsDead)
        {
            simpleAnimationController?.PlayAnimSimple(animKey, isHandleInputState: false);
            hideObjects.ForEach(thing => thing.Active = false);
        }

        OnArrowHit();
    }

    private IEnumerator CoHideArrow()
    {
        yield return arrowTime;
        arrowObject!.Active = false;
    }
}
