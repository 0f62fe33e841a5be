/*
 * Turns drags, taps and drawn lines into Gordon's part in the fight. A drop on Dalua while he
 * holds the book runs Attack, whose clip ends by waking mageDown; a tap there calls StandUp, which
 * leaves the book on the floor and turns the snap point on. After that the line drawer calls Fire
 * or Light, and both go through Cast, which keeps the point off until the clip is over. HasBook
 * decides which idle clip he plays and whether a drop can attack.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>Gordon. His own attack on Dalua ends in a thunderbolt, which knocks him down and charges his staff: from then on lines can end on him.</summary>
public sealed class Level71Mage : Level71Unit
{
    private const int LastBlowMusic = 5;

    public Level71Dalua dalua = null!;
    public Level71MagicBook magicBook = null!;
    public Sound magicChargeSound = null!;
    public Level71MageDown mageDown = null!;
    public Level71MagicBookPopup magicBookPopup = null!;

    /// <summary>The book in his hand.</summary>
    public BoxCollider bookCol = null!;

    /// <summary>Where the book lies after his fall.</summary>
    public Transform magicBookTransform = null!;
    public SimpleAnimationController anim = null!;

    /// <summary>The glow that shows that a line can end on him.</summary>
    public SceneObject magicEffect = null!;
    public LineSnapPoint snapPoint = null!;
    public Level71Fireball fireballTemplate = null!;
    public Transform fireballPos = null!;
    public SceneObject lightMagic = null!;
    public Sound fireSound = null!;
    public Sound lightSound = null!;

    private bool isBookTouched;

    /// <summary>
    /// The initial true goes straight to the field and not through the setter, which would meet a
    /// bookCol that is still null.
    /// </summary>
    public bool HasBook { get; private set => field = bookCol.Object.Active = value; } = true;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        isBookTouched = HasBook && bookCol.Bounds.Contains(point);
    }

    public override void EndDrag()
    {
        if (HasBook && IsIntersects(dalua.bodyCol) && !dalua.IsLightend)
        {
            Settle();
            Attack();
            return;
        }

        base.EndDrag();
        // The length adds up along the path: 0.03 out and 0.03 back make 0.06, which is a drag and
        // leaves the book shut.
        if (isBookTouched && draggingLength <= TapLength && !level.IsPausing)
        {
            magicBookPopup.Open(0);
        }
    }

    public void SetSnapPoint(bool on) => snapPoint.IsActive = magicEffect.Active = on;

    public void PlayDefaultAnim() => anim.PlayAnimSimple(HasBook ? "Default" : "NoBookIdle", isHandleInputState: false);

    public void ShowMagicBook() => magicBook.Show(magicBookTransform);

    public void StandUp()
    {
        PlaySound("Popup");
        ShowMagicBook();
        IsInactive = HasBook = false;
        ShowSweat(2);
        SetSnapPoint(true);
    }

    public void SetBook()
    {
        PlaySound("Popup");
        mageDown.SetBook();
        HasBook = true;
    }

    public void Fire()
    {
        SoundManager.Instance.PlaySE(fireSound);
        Cast(() => SetSnapPoint(true));
        GameController.Instance.ShowParticle(fireballTemplate.Object, fireballPos.Position);
    }

    /// <summary>The light shines along the floor, so it blinds Dalua only there.</summary>
    public void Light()
    {
        if (!dalua.IsLightend)
        {
            lightMagic.Active = true;
            SoundManager.Instance.PlaySE(lightSound);
            if (!dalua.IsFloating)
            {
                dalua.Lightend();
                StopBGM();
            }
        }

        Cast(() =>
        {
            // Asked only when the clip ends: with Dalua blinded the light stays on and the snap
            // point off, otherwise both are put back for another try.
            if (dalua.IsLightend)
            {
                SoundManager.Instance.PlayBGM(LastBlowMusic);
            }
            else
            {
                lightMagic.Active = false;
                SetSnapPoint(true);
            }
        });
    }

    private void Cast(Action afterwards)
    {
        SetSnapPoint(false);
        // Combined delegates run in order, so the idle clip starts before the caller's step.
        anim.PlayAnim("Fire", PlayDefaultAnim + afterwards, isHandleInputState: true);
    }

    private void Attack()
    {
        BackToDefaultPosition();
        FaceMiddle();
        SetSnapPoint(false);
        anim.PlayAnim("Magic", () => mageDown.IsInactive = false, isHandleInputState: true);
        SoundManager.Instance.PlaySE(magicChargeSound);
        GameController.Instance.VibrationNope();
        dalua.Guard(0.25f);
        // While this is set, mageDown remembers a tap that comes before the input is free.
        IsInactive = true;
    }
}
