namespace Tamsel;

/// <summary>A goblin who may have the key, and then cannot help talking about it. Beaten, he stays down until a later fight.</summary>
public sealed class Level32Goblin : SceneComponent
{
    private const float ReviveSeconds = 1;

    public Unit goblin = null!;
    public SceneObject shadow = null!;

    /// <summary>Where Abel stands to fight him.</summary>
    public Transform fightingPos = null!;
    public SceneObject balloon = null!;

    /// <summary>Whether he is beaten, or has not wholly come back yet.</summary>
    public bool IsDead { get; private set; }

    public bool IsReviving { get; private set; }

    public bool HasKey { get; set; }

    public BoxCollider col => goblin.col!;

    private SimpleAnimationController Anim => goblin.Get<SimpleAnimationController>()!;

    public void Dead()
    {
        if (!IsDead)
        {
            Anim.PlayAnimSimple("Lose", isHandleInputState: false);
            shadow.Active = false;
            IsDead = true;
        }
    }

    /// <summary>Feels looked at: he has just been given the key.</summary>
    public void Fidget()
    {
        if (!IsDead)
        {
            Anim.PlayAnimSimple("Blab", isHandleInputState: false);
        }
    }

    public void Show()
    {
        if (!IsReviving)
        {
            StartRoutine(CoShow());
        }
    }

    protected override void StartStep() => SetOpacity(1);

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        if (goblin.level.disableInput || input.State != InputManager.TouchState.Down || input.TouchObject2D() != goblin.Object)
        {
            return;
        }

        balloon.Active ^= HasKey;
        goblin.PlaySound(HasKey ? "Select" : "Denied");
        if (HasKey && balloon.Active)
        {
            Fidget();
        }
        else if (!IsDead)
        {
            Anim.PlayAnimSimple(HasKey ? "Default" : "NotMe", isHandleInputState: false);
        }
    }

    private IEnumerator CoShow()
    {
        IsReviving = true;
        shadow.Active = true;
        Anim.PlayDefault();
        yield return GameController.Instance.CoTimeAction(ReviveSeconds, SetOpacity);

        SetOpacity(1);
        IsDead = IsReviving = false;
    }

    private void SetOpacity(float value) =>
        goblin.Object.GetAllBelow<SpriteRenderer>(hiddenToo: true).ForEach(picture => picture["_MixOpacity"] = value);
}
