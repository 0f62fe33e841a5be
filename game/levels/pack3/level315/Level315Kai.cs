/*
 * Moves Kai by finger and settles what he does where he is let go. FrameStep reads the touch and
 * starts, updates or ends the drag, while FixedStep does the moving and keeps him inside
 * restrictionArea. EndDrag looks for an item first and then for a gate, and may start a routine
 * for a passage, a fight, the key or the goal. These routines set IsInactive, which makes
 * FrameStep ignore the finger, and those after which play goes on clear it again. The number of
 * hearts is power, which items raise and fights lower.
 */
namespace Tamsel;

/// <summary>Kai on his round. A finger drags him within a room; where he is let go, he picks something up, fights or goes through a gate.
/// He announces (<see cref="PuzzleShow"/>) "Locked", "Wasted" and "Solved".</summary>
public sealed class Level315Kai : SceneComponent
{
    public TouchScrollController scrollController = null!;
    public Level315Controller controller = null!;

    /// <summary>His picture, drawn looking left.</summary>
    public Transform body = null!;
    public NoiseDead dead = null!;
    public int power;
    public SceneObject heartCanvas = null!;
    public List<SceneObject> hearts = [];
    public HitEffect hitEffectTemplate = null!;
    public SceneObject recoverEffectTemplate = null!;

    /// <summary>The hearts that he has no room for.</summary>
    public Particles spillTemplate = null!;

    /// <summary>The room that he is in.</summary>
    public BoxCollider? restrictionArea;

    /// <summary>Where a finger gets hold of him.</summary>
    public BoxCollider touchCol = null!;

    private const int MaxLife = 5;

    /// <summary>The longest way that he moves in one step of the physics.</summary>
    private const float maxMoveLen = 1;
    /// <summary>
    /// A drag must have carried him this far from its start before he turns, so small movements do
    /// not flip him.
    /// </summary>
    private const float TurnDistance = 0.1f;
    private const float ScrollTime = 0.5f;
    private const float ViewAbove = 5;

    private Level315Gate? selectedGate;
    /// <summary>
    /// The finger's place at the last physics step. FrameStep keeps currentTouchPoint up to date,
    /// and FixedStep uses the difference, so he keeps his offset from the finger.
    /// </summary>
    private Vector2 lastTouchPoint;
    private Vector2 currentTouchPoint;
    private float dragStartX;
    private Collider col = null!;
    /// <summary>
    /// The edges of his collider relative to his position, which AdjustPosition needs to keep the
    /// whole of him in the room.
    /// </summary>
    private Box rect;

    public bool IsInactive { get; private set; }

    public bool isDragging { get; private set; }

    private static Level Level => GameController.Instance.level;

    private static Vector2 touchPosition => new(InputManager.Instance.WorldTouchPosition.X, InputManager.Instance.WorldTouchPosition.Y);

    public void UpdateLife(int life)
    {
        for (int i = 0; i < hearts.Count; i++)
        {
            hearts[i].Active = i < life;
        }
    }

    protected override void CreateStep()
    {
        // StartStep measures this collider, so it has to be found before that.
        col = Get<CapsuleCollider>()!;
        UpdateLife(power);
    }

    protected override void StartStep() => rect = new Box(Flat(col.Bounds.Min - Transform.Position), Flat(col.Bounds.Max - Transform.Position));

    protected override void FrameStep()
    {
        if (IsInactive || Level.disableInput)
        {
            CancelDrag();
            return;
        }

        InputManager input = InputManager.Instance;
        if (input.State == InputManager.TouchState.Up && isDragging)
        {
            EndDrag();
        }
        else if (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject() && touchCol.Bounds.Contains(new Vector3(touchPosition, 0)))
        {
            StartDrag(touchPosition);
        }

        if (isDragging)
        {
            UpdateDrag(touchPosition);
        }
    }

    protected override void FixedStep()
    {
        if (!isDragging)
        {
            return;
        }

        Vector2 step = currentTouchPoint - lastTouchPoint;
        // A longer way is cut, not caught up later: if the finger jumps by 3, he moves 1 and the
        // other 2 are dropped, as lastTouchPoint still goes to the finger.
        step = step.Length() > maxMoveLen ? Vector2.Normalize(step) * maxMoveLen : step;
        Transform.Position = AdjustPosition(Transform.Position + new Vector3(step, 0));
        lastTouchPoint = currentTouchPoint;
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    private void StartDrag(Vector2 point)
    {
        lastTouchPoint = currentTouchPoint = point;
        dragStartX = Transform.Position.X;
        isDragging = true;
        scrollController.DisableScroll(true);
        Select(GetGateOnPosition());
    }

    private void UpdateDrag(Vector2 point)
    {
        currentTouchPoint = point;
        float way = Transform.Position.X - dragStartX;
        if (MathF.Abs(way) >= TurnDistance)
        {
            SetDir(way >= 0 ? 1 : -1);
        }

        Select(GetGateOnPosition());
    }

    /// <summary>A dialog or a cut-scene takes him out of the hand: he stays where he is, and nothing happens there.</summary>
    private void CancelDrag()
    {
        if (isDragging)
        {
            isDragging = false;
            Select(null);
            scrollController.DisableScroll(false);
        }
    }

    private void EndDrag()
    {
        isDragging = false;
        Select(null);
        // Only the nearest item left is tested, and it comes before any gate, so an item lying in
        // front of a door is taken first.
        if (controller.items.Where(item => !item.IsAquired).MinBy(item => DistanceTo(item.Transform)) is { } item && IsIntersects(item.col))
        {
            scrollController.DisableScroll(false);
            GetItem(item);
            return;
        }

        switch (GetGateOnPosition())
        {
            case null:
                scrollController.DisableScroll(false);
                // GetGateOnPosition gives null for a locked goal too, so the goal is tested again
                // here to tell the player about it.
                if (IsIntersects(controller.GoalDoor.col))
                {
                    Level.Announce("Locked");
                }

                break;
            // The goal must come before the last case, because it has no other end to go to. The
            // last case needs other to be set.
            case { IsGoal: true }:
                StartRoutine(CoComplete());
                break;
            case { enemy: { IsDead: false } enemy }:
                StartRoutine(CoBattle(enemy));
                break;
            case { } gate:
                StartRoutine(CoScroll(gate.other!));
                break;
        }
    }

    private void Select(Level315Gate? gate)
    {
        // Called on every frame of a drag, so it acts only on a change. Null just hides the last
        // selector.
        if (gate != selectedGate)
        {
            selectedGate?.Select(false);
            selectedGate = gate;
            selectedGate?.Select(true);
        }
    }

    private void SetDir(int dir) => body.LocalAngles = new Vector3(0, dir == 1 ? 180 : 0, 0);

    /// <summary>
    /// Squared, which is enough to find the nearest. It is measured from his picture, not from his
    /// own position.
    /// </summary>
    private float DistanceTo(Transform thing) => Vector3.DistanceSquared(body.Position, thing.Position);

    private bool IsIntersects(Collider other) => col.Bounds.Overlaps(other.Bounds);

    /// <summary>The nearest gate, if he is in front of it and it is not the locked goal.</summary>
    private Level315Gate? GetGateOnPosition() => controller.gates.MinBy(gate => DistanceTo(gate.Transform)) is { } gate
        && IsIntersects(gate.col) && (!gate.IsGoal || gate.IsUnlocked) ? gate : null;

    /// <summary>The nearest position inside his room. In a room that is too small, he keeps to its lower left corner.</summary>
    private Vector3 AdjustPosition(Vector3 pos)
    {
        if (restrictionArea?.Bounds is { } room)
        {
            // With the room's right edge at 10 and his own at 0.5, he stops at 9.5. The lower
            // limit is applied last and so wins if the two cross.
            pos.X = MathF.Max(MathF.Min(pos.X, room.Max.X - rect.Max.X), room.Min.X - rect.Min.X);
            pos.Y = MathF.Max(MathF.Min(pos.Y, room.Max.Y - rect.Max.Y), room.Min.Y - rect.Min.Y);
        }

        return pos;
    }

    private void GetItem(Level315Item item)
    {
        if (item.type == Level315Item.Type.Key)
        {
            StartRoutine(CoUnlockDoor(item));
            return;
        }

        // With 4 hearts, an item that adds 2 offers 6: one heart spills and he ends with 5.
        int offered = item.type == Level315Item.Type.Plus ? power + item.val : power * item.val;
        if (offered > MaxLife)
        {
            Particles spill = spillTemplate.Object.Clone(Object).Get<Particles>()!;
            spill.Burst = offered - MaxLife;
            spill.Object.Active = true;
        }

        // Tests the hearts he had before the item, so one that just fills him up is not called
        // wasted.
        if (power == MaxLife)
        {
            Level.Announce("Wasted");
        }

        power = Math.Min(offered, MaxLife);
        UpdateLife(power);
        item.GetItem();
        Level.PlaySEInList("PowerUp");
        SceneObject effect = recoverEffectTemplate.Clone(Object);
        effect.Active = true;
        effect.Transform.LocalPosition = body.LocalPosition;
    }

    private IEnumerator CoScroll(Level315Gate gate)
    {
        // Keeps FrameStep from acting on the finger while he is away from both rooms.
        IsInactive = true;
        Level.PlaySEInList("Gate");
        Transform.Position = Transform.Position with { Y = 100 }; // out of sight
        ScrollTo(gate);
        yield return ScrollTime;
        Transform.Position = gate.Transform.Position - new Vector3(0, 0.2f, 0);
        restrictionArea = gate.MovableArea;
        // Must come before the StartDrag below, or the next FrameStep would cancel that drag.
        IsInactive = false;
        if (gate.enemy is { IsDead: false } guard)
        {
            guard.Startle(true);
        }

        // A finger put down during the passage has had its Down state ignored, so the drag is
        // taken up here.
        if (InputManager.Instance.IsTouching && touchCol.Bounds.Contains(new Vector3(touchPosition, 0)))
        {
            StartDrag(touchPosition); // the finger was there before him
        }
    }

    private IEnumerator CoBattle(Level315Enemy enemy)
    {
        IsInactive = true;
        enemy.Startle(false);
        Transform.Position = enemy.playerPos.Position;
        body.Rotation = enemy.playerPos.Rotation;
        Vector3 kai = Transform.Position;
        Vector3 foe = enemy.Transform.Position;
        Vector3 centre = (kai + foe) / 2;
        // Points from the middle to Kai's side. With Kai at 2 and the enemy at 6, the middle is 4
        // and side is -1: they draw back to 0 and 8, then rush in to 3 and 5.
        Vector3 side = new(kai.X > centre.X ? 1 : -1, 0, 0);
        Level.PlaySEInList("Bird");
        Level.PlaySEInList("BirdVoice");
        yield return CoFly(enemy, kai + (2 * side) + Vector3.UnitY, foe - (2 * side) + Vector3.UnitY, 0.3f);
        yield return 0.1f;
        yield return CoFly(enemy, centre + side, centre - side, 0.2f);

        HitEffect flash = hitEffectTemplate.Object.Clone(Object.Parent).Get<HitEffect>()!;
        flash.Show(centre with { Y = body.Position.Y }, 0, 1, 100);
        Level.PlaySEInList("Battle");
        yield return 0.2f;

        // A tie is lost. With 4 against 3 he keeps 1, so a victor has at least one heart; with 4
        // against 4 both show none and the level reloads.
        if (enemy.power < power)
        {
            power -= enemy.power;
            UpdateLife(power);
            enemy.Dead();
            IsInactive = false;
            scrollController.DisableScroll(false);
            yield break;
        }

        enemy.power -= power;
        enemy.UpdateLife(enemy.power);
        UpdateLife(0);
        Level.PlaySEInList("Lose");
        dead.Dead(1, 0, isSetInactive: false);
        yield return 1f;
        heartCanvas.Active = false;
        Level.FailAndReloadLevel();
    }

    private IEnumerator CoFly(Level315Enemy enemy, Vector3 kaiEnd, Vector3 enemyEnd, float time)
    {
        // The enemy's flight runs on its own while the caller waits for Kai's. Both take the same
        // time, so they end together.
        StartRoutine(GameController.Instance.CoMove(enemy.Transform, enemyEnd, time));
        return GameController.Instance.CoMove(Transform, kaiEnd, time);
    }

    private IEnumerator CoUnlockDoor(Level315Item key)
    {
        IsInactive = true;
        key.GetItem();
        SoundManager.Instance.PlaySE("Solved");
        ScrollTo(controller.GoalDoor);
        yield return ScrollTime;
        // Done while the goal is in view. From now on GetGateOnPosition can return it, and the
        // view then goes back to Kai before he can be moved again.
        controller.GoalDoor.UnlockDoor();
        SoundManager.Instance.PlaySE("OpenDoor");
        yield return 1f;
        scrollController.ScrollTo(Transform.Position, ScrollTime);
        yield return ScrollTime;
        IsInactive = false;
    }

    private IEnumerator CoComplete()
    {
        // Not cleared again, as the level ends here.
        IsInactive = true;
        Level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        ScrollTo(controller.GoalDoor);
        yield return ScrollTime;
        heartCanvas.Active = false;
        dead.Dead(1, 0, isSetInactive: false);
        yield return 1f;
        Level.EndAfter("Solved", Level.CompleteWithUIVictory);
    }

    /// <summary>Moves the view so that a gate lies in its lower half.</summary>
    private void ScrollTo(Level315Gate gate) => scrollController.ScrollTo(gate.Transform.Position + new Vector3(0, ViewAbove, 0), ScrollTime);
}
