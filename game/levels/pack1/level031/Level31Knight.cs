namespace Tamsel;

/// <summary>Abel goes in at one door and comes out of its twin, and beats each goblin that he is put on.</summary>
public sealed class Level31Knight : DragAndDropUnit
{
    /// <summary>The slot at the right wall, out of which he comes facing left.</summary>
    private const int MirroredSlot = 1;

    /// <summary>Moved by less, he was only tapped, and does not go back through the door before which he stands.</summary>
    private const float LeastStep = 0.2f;

    public List<Level31Door> doors = [];

    /// <summary>The room of each slot.</summary>
    public List<BoxCollider> restrictions = [];
    public Unit GoblinA = null!;
    public Unit GoblinB = null!;
    public SceneObject GoblinShield = null!;
    public Transform fightingPosA = null!;
    public Transform fightingPosB = null!;
    public Star star = null!;

    /// <summary>Abel as he comes out beside the star.</summary>
    public SceneObject starKnight = null!;
    public Transform starPos = null!;

    private bool isGoblinADead;
    private bool isGoblinBDead;

    /// <summary>A fight has taken him away from his place before the door.</summary>
    private bool isAtFight;

    public override void EndDrag()
    {
        IsDragging = false;
        bool isMoved = isAtFight || Vector3.Distance(Transform.LocalPosition, defaultPos) >= LeastStep;
        isAtFight = false;
        if (isMoved && doors.Find(door => !door.IsInStarSlot && IsIntersects(door.col!)) is { } entrance)
        {
            ComeOutOf(entrance.other);
        }
        else if (!isGoblinADead && IsIntersects(GoblinA.col!))
        {
            isGoblinADead = true;
            StartRoutine(CoFight(GoblinA, fightingPosA));
        }
        else if (!isGoblinBDead && IsIntersects(GoblinB.col!))
        {
            isGoblinBDead = true;
            StartRoutine(CoFight(GoblinB, fightingPosB));
        }
        else
        {
            string answer = doors.Exists(door => door.IsInStarSlot && IsIntersects(door.col!)) ? "Stove" : "NoWay";
            BackToDefaultPosition();
            PlaySound("Reset");
            level.Announce(answer);
        }
    }

    private void ComeOutOf(Level31Door exit)
    {
        SetPosition(exit.Transform.Position);
        PlaySound("Select2");
        doors.ForEach(door => door.PlayAnim("Pass"));
        if (exit.IsInStarSlot)
        {
            StartRoutine(CoCompleteStar());
            return;
        }

        restrictionArea = restrictions[exit.positionId];
        Transform.LocalAngles = new Vector3(0, exit.positionId == MirroredSlot ? 180 : 0, 0);
    }

    private IEnumerator CoFight(Unit goblin, Transform place)
    {
        Transform.Position = place.Position;
        isAtFight = true;
        SimpleAnimationController anim = Get<SimpleAnimationController>()!;
        SetInputState(false);
        bool isLast = isGoblinADead && isGoblinBDead;
        anim.PlayAnim("Attack", anim.PlayDefault, isHandleInputState: !isLast);
        yield return 0.25f;

        PlaySound("Hit");
        GameController.Instance.VibrationNope();
        goblin.Get<SimpleAnimationController>()!.PlayAnimSimple("Lose");
        GoblinShield.Active &= goblin != GoblinB;
        if (isLast)
        {
            StartRoutine(CoComplete());
        }
    }

    private IEnumerator CoComplete()
    {
        yield return 0.5f;

        level.CompleteAfter("Won");
    }

    private IEnumerator CoCompleteStar()
    {
        SetInputState(false);
        Transform.Position = new Vector3(-100, -100, 0);
        starKnight.Active = true;
        star.Transform.Position = starPos.Position;
        yield return 1f;

        star.StartAction(0, null);
    }
}
