/*
 * Lets a cannon be dragged between columns, shows its attack as a number and a barrel size, and
 * animates its shots. While it is held, the slot under it is looked up and lit if the controller
 * allows the move; on release the controller's TryDrop decides, and a refusal sends the cannon
 * back to the slot of its unchanged line. PutOnSlot and Remove both end a running drag first.
 * Every change of attack goes through SetAttack, which keeps number and barrel in step.
 * InitDefenseGame must run before the rest, since slots are found through the controller.
 */
using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>A cannon of the lane defence. Its clips may answer "Appear", "Taken", "Put", "Gulp", "Fire" and "GulpAndFire".</summary>
public class DefenseGamePlayer : DragAndDropUnit
{
    public DefenseGamePlayerData.Type type;

    /// <summary>Shows the attack.</summary>
    public Label text = null!;
    public SceneObject bulletTemplate = null!;

    /// <summary>The puff at its muzzle, an effect that hides by itself.</summary>
    public SceneObject particleTemplate = null!;
    public Sound putSound = null!;
    public SceneObject shootPos = null!;
    public SpriteHighlight highlight = null!;

    /// <summary>Grows with the attack.</summary>
    public SceneObject? barrel;

    /// <summary>
    /// Cloned from the template at the first flight, then reused and hidden between flights; Remove
    /// destroys it.
    /// </summary>
    private SceneObject? shot;
    /// <summary>
    /// Gathered once, at the first SetOrder, so renderers added below the cannon later keep their
    /// own order.
    /// </summary>
    private List<Renderer>? parts;

    public int attack { get; private set; }

    /// <summary>Its column, or the slot in which it waits.</summary>
    public int line { get; private set; }

    public int id { get; private set; }

    protected DefenseGameController controller { get; private set; } = null!;

    public void InitDefenseGame(DefenseGameController controller, DefenseGamePlayerData data)
    {
        Init(GameController.Instance.level);
        (this.controller, line, id) = (controller, data.pos, data.id);
        SetAttack(data.attack);
        PutOnSlot();
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        Lift();
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        ShowAim(SlotBelow() is { } slot && controller.Allows(new DefenseGameMove(line, slot.line)) ? slot : null);
        return false;
    }

    /// <summary>
    /// TryDrop is reached only with no pause and a slot touched. When it accepts, nothing more
    /// happens here, so placing the cannon is left to the controller's side.
    /// </summary>
    public override void EndDrag()
    {
        // A dialog takes the cannon out of the hand: that is no move.
        if (level.IsPausing || SlotBelow() is not { } slot || !controller.TryDrop(this, slot))
        {
            SoundManager.Instance.PlaySE("Reset");
            PutOnSlot();
        }
    }

    /// <summary>
    /// Only adds the attack, so 2 and 3 give 5; the other cannon is left as it is, for the caller
    /// to take away.
    /// </summary>
    public void Merge(DefenseGamePlayer other)
    {
        SetAttack(attack + other.attack);
        PlayAnimIfAny("Gulp");
        GameController.Instance.SoundAndVibration("LevelUp", Vibration.Mode.Nope);
    }

    public void PowerUp(int n)
    {
        SetAttack(attack + n);
        PlayAnimIfAny("Gulp");
        SoundManager.Instance.PlaySE("LevelUp");
    }

    /// <summary>
    /// Stops at 0 and does not remove the cannon.
    /// </summary>
    public void PowerDown(int n) => SetAttack(Math.Max(attack - n, 0));

    /// <summary>Goes up in smoke.</summary>
    public void Dead()
    {
        // The smoke hangs under the cannon's parent, so it outlives the cannon destroyed below.
        SceneObject smoke = particleTemplate.Clone(Object.Parent);
        (smoke.Transform.Position, smoke.Transform.LocalScale, smoke.Active) = (Transform.Position, new Vector3(1.2f), true);
        Remove();
    }

    /// <summary>
    /// The speed is used as the flight's duration, so a larger value means a slower shot. The
    /// target point is read once; the shot does not follow an enemy that moves.
    /// </summary>
    public virtual void Shoot(DefenseGameEnemy enemy, float cannonSpeed) => ShootAt(enemy.Transform.Position, cannonSpeed);

    /// <summary>Its own shot comes back from a point.</summary>
    internal IEnumerator CoRebound(Vector3 from, float time)
    {
        // An unfinished outward flight would otherwise move the same shot object at the same time.
        StopAllRoutines();
        yield return CoShoot(from, shootPos.Transform.Position, time);
    }

    /// <summary>Draws it over all others.</summary>
    internal void Lift() => SetOrder(Common.DRAGGING_SPRITE_ORDER);

    internal void MoveTo(int column)
    {
        line = column;
        PutOnSlot();
        PlayAnimIfAny("Put");
        SoundManager.Instance.PlaySE(putSound);
    }

    internal void PutOnSlot()
    {
        LetGo();
        SetOrder(0);
        SetPosition(controller.SlotOf(line).Transform.Position);
    }

    internal void Remove()
    {
        LetGo();
        shot?.Destroy();
        Object.Destroy();
    }

    protected void ShootAt(Vector3 target, float time)
    {
        // Without a clip player the comparison with null is false, which chooses "Fire".
        PlayAnimIfAny(Get<ClipPlayer>()?.ProgressOf("Gulp") < 1 ? "GulpAndFire" : "Fire");
        particleTemplate.Active = true;
        StartRoutine(CoShoot(shootPos.Transform.Position, target, time));
    }

    /// <summary>A shot that flies from one point to another, and changes its size as if seen from the cannons.</summary>
    private IEnumerator CoShoot(Vector3 from, Vector3 to, float time)
    {
        // Upward the size falls from 1 to 0.5, being 0.75 halfway; downward it grows back. Capping
        // the progress at 1 keeps the shot from passing its end point.
        shot ??= bulletTemplate.Clone();
        shot.Active = true;
        (float first, float last) = to.Y > from.Y ? (1f, 0.5f) : (0.5f, 1f);
        yield return GameController.Instance.CoTimeAction(time, t =>
        {
            t = MathF.Min(t, 1);
            (shot.Transform.Position, shot.Transform.LocalScale) = (Vector3.Lerp(from, to, t), new Vector3(float.Lerp(first, last, t)));
        });
        shot.Active = false;
    }

    private void LetGo()
    {
        // The check makes this harmless for a cannon that is not held, as in the first placing.
        if (IsDragging)
        {
            IsDragging = false;
            level.CancelDrag(this);
            ShowAim(null);
        }
    }

    private void SetOrder(int order) => (parts ??= Object.GetAllBelow<Renderer>(hiddenToo: true)).ForEach(part => part.Order = order);

    private void SetAttack(int value)
    {
        attack = value;
        UpdateText();
    }

    private void UpdateText()
    {
        text.Text = $"{attack}";
        // Attack 1 gives 0.86, and from 6 on it stays at 1.16.
        barrel?.Transform.LocalScale = new Vector3(0.8f + (0.06f * Math.Min(attack, 6)));
    }

    /// <summary>The nearest of the columns' slots that it touches.</summary>
    private DefenseGameGrid? SlotBelow()
    {
        (DefenseGameGrid? nearest, float least) = (null, float.MaxValue);
        foreach (DefenseGameGrid slot in controller.playerGrids)
        {
            // Of two equally near slots the earlier in the list wins; null comes back if none is
            // touched.
            float distance = Vector3.DistanceSquared(slot.Transform.Position, Transform.Position);
            (nearest, least) = distance < least && IsIntersects(slot.col) ? (slot, distance) : (nearest, least);
        }

        return nearest;
    }

    private void ShowAim(DefenseGameGrid? aimed)
    {
        foreach (DefenseGameGrid slot in controller.playerGrids)
        {
            // Null matches no slot, so it darkens them all.
            slot.aim?.Active = slot == aimed;
        }
    }
}
