using Platform.Input;
using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The dial of the lich's gate. A finger that circles it winds it from picture to picture; the battle answers when it is let go on one.</summary>
public sealed class FinalGate : SceneComponent
{
    private const float detectStep = 0.01f;
    private const int ArrowImage = 1;
    private const int SwordImage = 2;
    private const float RewindTime = 0.5f;

    public TouchScrollController touchScrollController = null!;
    public Level161Lich lich = null!;
    public Level161MasterSword masterSword = null!;

    /// <summary>The pictures in their order, and the third one without its sword.</summary>
    public List<Sprite> textures = [];
    public Sprite noSwordImage = null!;

    /// <summary>A mist over the picture, and its alpha on a clean picture and halfway between two.</summary>
    public SpriteRenderer overlaySprite = null!;
    public Vector2 alphaRange;
    public MeshRenderer mr = null!;

    /// <summary>The rim, which turns with the finger.</summary>
    public Transform rim = null!;
    public Sound detectSound = null!;
    public Level161FireArrow fireArrow = null!;

    /// <summary>The gate takes no finger while Abel is in the air, so that no lunge crosses what his strike starts.</summary>
    public Level161AbelArrow abelArrow = null!;

    /// <summary>Half the strength from one picture to the next, and the strength for each degree.</summary>
    public float strengthStep;
    public float strengthFactor = 100;

    /// <summary>Let go within this <see cref="step"/> of a picture, the dial clicks into it.</summary>
    public float snapStep;

    private BoxCollider col = null!;
    private Shader? mat;
    private Vector2 strengthRange;
    private float strength;
    private float lastAngle;
    private bool isDragging;
    private bool isDisableInput;
    private bool isRewinding;

    public int currentIndex { get; private set; }

    /// <summary>0 on a clean picture, 1 halfway between two.</summary>
    public float step { get; private set; }

    public bool isOnImage => step <= detectStep;

    public void SetStrength(float s)
    {
        float span = strengthRange.Y - strengthRange.X;
        s += s < strengthRange.X ? span : s >= strengthRange.Y ? -span : 0;
        strength = Math.Clamp(s, strengthRange.X, strengthRange.Y);
        int index = (int)((strength + strengthStep) / (2 * strengthStep)) % textures.Count;
        if (index != currentIndex)
        {
            currentIndex = index;
            mr.Sprite = textures[index];
            mr.SetPicture("_Tex2", textures[(index + 1) % textures.Count]);
            SoundManager.Instance.PlaySE("Switch2");
        }

        float d = ((strength + strengthStep) % (2 * strengthStep)) - strengthStep;
        mr["_Strength"] = d;
        mr["_Step"] = step = MathF.Abs(d) / strengthStep;
        overlaySprite.Color = overlaySprite.Color with { A = float.Lerp(alphaRange.X, alphaRange.Y, step) };
        overlaySprite.Enabled = overlaySprite.Color.A > 0;
        (mr.Enabled, mr.Material) = (overlaySprite.Color.A < 1, isOnImage ? null : mat); // the shader is dear, so it runs only while it is seen
        rim.LocalAngles = new Vector3(0, 0, strength / strengthFactor);
    }

    public void DisableInput(bool disable) => (isDragging, isDisableInput) = (false, disable);

    public void Rewind()
    {
        if (isOnImage)
        {
            StartRoutine(CoRewind(strengthRange.X, RewindTime));
        }
    }

    public void StartLichAttack()
    {
        bool isStanding = lich.state == Level161Lich.State.Nom;
        if (isStanding)
        {
            GameController.Instance.SoundAndVibration(detectSound, Vibration.Mode.Peek);
            lich.AttackPlayer();
        }

        if (isOnImage && currentIndex == SwordImage)
        {
            mr.Sprite = noSwordImage;
            masterSword.Appear(isHide: isStanding);
        }
    }

    /// <summary>The direction of the finger from the middle of the gate, in degrees from 0 to 360.</summary>
    public float GetAngle()
    {
        Vector3 way = InputManager.Instance.WorldTouchPosition - Transform.Position;
        return (float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 360) % 360;
    }

    protected override void CreateStep()
    {
        (col, mat) = (Get<BoxCollider>()!, mr.Material);
        strengthRange = new Vector2(-strengthStep, (strengthStep * textures.Count * 2) - strengthStep);
        SetStrength(-strengthStep);
    }

    protected override void FrameStep()
    {
        if (isDisableInput || isRewinding)
        {
            return;
        }

        Level level = GameController.Instance.level;
        if (isDragging && (level.disableInput || InputManager.Instance.State == InputManager.TouchState.Up))
        {
            isDragging = false;
            touchScrollController.DisableScroll(false);
            if (!level.disableInput)
            {
                LetGo();
            }
        }
        else if (!level.disableInput && !level.IsDragging && !abelArrow.Object.Active && GameController.Instance.IsTouchDown(col))
        {
            touchScrollController.DisableScroll(true);
            (lastAngle, isDragging) = (GetAngle(), true);
        }

        if (isDragging)
        {
            float angle = GetAngle();
            SetStrength(strength + (MathF.IEEERemainder(angle - lastAngle, 360) * strengthFactor));
            lastAngle = angle;
        }
    }

    private void LetGo()
    {
        if (step <= snapStep)
        {
            SetStrength(2 * currentIndex * strengthStep);
        }

        if (!isOnImage)
        {
            return;
        }

        if (currentIndex == ArrowImage && fireArrow.state == Level161FireArrow.State.Off)
        {
            fireArrow.Shoot(Transform.Position);
        }

        StartLichAttack();
    }

    private IEnumerator CoRewind(float targetStr, float time)
    {
        isRewinding = true;
        mr.Sprite = textures[currentIndex];
        float from = strength;
        yield return GameController.Instance.CoTimeAction(time, t => SetStrength(t < 1 ? float.Lerp(from, targetStr, t) : targetStr));
        isRewinding = false;
    }
}
