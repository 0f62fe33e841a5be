namespace Tamsel;

/// <summary>Dalua in the middle of his act. He performs on his throne until somebody tries to leave, and from then on in the gate.</summary>
public sealed class Level52Dalua : Unit
{
    private const float TalkSeconds = 1;

    public Transform movePos = null!;
    public SlidingUnit throne = null!;
    public SceneObject balloon = null!;

    /// <summary>The seat of the throne, which is a floor once he has left it.</summary>
    public BoxCollider topFloorCol = null!;

    private SimpleAnimationController anim = null!;
    private bool isTalking;

    /// <summary>Whether he has spoken.</summary>
    public bool IsShownBalloon { get; private set; }

    /// <summary>Whether he stands in the gate.</summary>
    public bool IsMoved { get; private set; }

    public override void Init(Level level)
    {
        base.Init(level);
        anim = Get<SimpleAnimationController>()!;
    }

    public override bool Detect()
    {
        if (IsMoved || isTalking)
        {
            return false;
        }

        Talk();
        return true;
    }

    public void Talk()
    {
        StartRoutine(CoTalk());
        IsShownBalloon = true;
    }

    public void Angry() => anim.PlayAnim("Angry", anim.PlayDefault);

    public void MoveToEntrance()
    {
        balloon.Active = false;
        (Transform.Position, Transform.Angles) = (movePos.Position, movePos.Angles);
        topFloorCol.Enabled = true;
        throne.IsInactive = false;
        IsMoved = true;
        level.Announce("Vacant");
    }

    private IEnumerator CoTalk()
    {
        SetInputState(false);
        isTalking = true;
        anim.PlayAnim("Talk", anim.PlayDefault);
        balloon.Active = true;
        PlaySound("Popup");
        yield return TalkSeconds;

        anim.PlayAnim("Default", null);
        balloon.Active = false;
        isTalking = false;
        SetInputState(true);
    }
}
