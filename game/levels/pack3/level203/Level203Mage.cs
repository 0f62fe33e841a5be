using Quorvik.Module;

namespace Tamsel;

/// <summary>Gordon. He holds one blue fire at a time, throws it at the next touch, and can be put on the crystal for good.</summary>
public sealed class Level203Mage : DragAndDropOrderUnit
{
    public Fireball fireballBlueTemplate = null!;
    public Transform firePos = null!;
    public SimpleAnimationController anim = null!;

    /// <summary>He does not throw at a point nearer to his hand than this.</summary>
    public float minFireDistance = 2;

    /// <summary>The flame in his hand.</summary>
    public SceneObject fireBlue = null!;
    public BoxCollider crystalCol = null!;
    public Transform crystalPos = null!;
    public SceneObject mouth = null!;
    public SceneObject sweat = null!;
    public BoxCollider witchBookCol = null!;

    /// <summary>Turns round with him, so that the two still face each other.</summary>
    public Transform opponent = null!;

    public bool IsFire { get; private set; }

    public bool IsOnCrystal { get; private set; }

    public void SetFire()
    {
        if (!IsFire)
        {
            IsFire = fireBlue.Active = true;
            level.PlaySEInList("Fire2");
        }
    }

    public void Fire()
    {
        (Vector3 hand, Vector3 touch) = (firePos.Position, level.TouchPosition());
        (Vector2 from, Vector2 to) = (new(hand.X, hand.Y), new(touch.X, touch.Y));
        if (!IsFire || Vector2.Distance(from, to) < minFireDistance)
        {
            return;
        }

        IsFire = fireBlue.Active = mouth.Active = false;
        anim.PlayAnim("Magic", () =>
        {
            anim.PlayDefault();
            mouth.Active = !IsOnCrystal;
        });
        fireballBlueTemplate.Object.Clone().Get<Fireball>()!.Fire(from, to, speed: 10, duration: 3);
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (!IsOnCrystal && IsIntersects(crystalCol) && !level.IsPausing)
        {
            SetOnCrystal();
        }
        else
        {
            base.EndDrag();
        }
    }

    public void SetOnCrystal()
    {
        GameController.Instance.SoundAndVibration("Solved", Vibration.Mode.Pop);
        mouth.Active = sweat.Active = false;
        Transform.Position = crystalPos.Position;
        Transform.LocalAngles = opponent.LocalAngles = new Vector3(0, 180, 0);
        GameController.Instance.SortSpritesAndParticles(Object, 1, isParticleBack: false);
        (IsOnCrystal, interaction) = (true, Interaction.None);
    }

    public void PlayMagicAnim()
    {
        mouth.Active = false;
        anim.PlayAnim("Magic", null);
    }

    protected override void FrameStep()
    {
        if (IsFire && !level.disableInput && InputManager.Instance is { State: InputManager.TouchState.Down } input && !input.IsPointerOverUIObject()
            && !level.IsTouchObject(col!) && !level.IsTouchObject(witchBookCol))
        {
            Fire();
        }
    }
}
