using Quorvik.Module;

namespace Tamsel;

/// <summary>The raft that a <see cref="Joypad"/> steers over the sea. A touch on it opens the treasure map, and the dive button decides.</summary>
public sealed class Level135Raft : SceneComponent
{
    public CameraScrollController cameraScrollController = null!;
    public SceneObject map = null!;
    public CircleCollider goal = null!;

    /// <summary>What is seen of the diver, and his pictures: going down, back with rubbish, back with the find.</summary>
    public SpriteRenderer chara = null!;
    public Sprite spriteWater = null!;
    public Sprite spriteMiss = null!;
    public Sprite spriteSuccess = null!;

    /// <summary>The other places where it bubbles, and what he brings up from each of them.</summary>
    public List<CircleCollider> decoys = [];
    public List<Sprite> decoyFinds = [];

    /// <summary>The map that he leaves on the raft when he dives.</summary>
    public SceneObject mapPiece = null!;

    /// <summary>How far the raft can get from the middle of the sea, along each axis.</summary>
    public float border = 17;
    public Joypad joypad = null!;

    /// <summary>The knob of the painted stick, which leans as the joypad does.</summary>
    public Transform knob = null!;
    public CircleCollider starGoal = null!;
    public Star starTemplate = null!;

    private const float speedRatio = 40;
    private const float KnobPixels = 250;

    private Body rb = null!;
    private CircleCollider col = null!;
    private bool isTouching;

    private static Level Level => GameController.Instance.level;

    public bool CheckGoal() => goal.Contains(col.Bounds.Center);

    public void OnPressButton()
    {
        if (!Level.disableInput)
        {
            Level.SetInputState(false);
            isTouching = false;
            StartRoutine(CheckGoal() ? CoSuccess() : Level.IsStarMode && starGoal.Contains(col.Bounds.Center) ? CoStarFound() : CoMiss());
        }
    }

    public void CloseMap()
    {
        SoundManager.Instance.PlaySE("Cancel");
        map.Active = false;
    }

    protected override void StartStep()
    {
        (rb, col) = (Get<Body>()!, Get<CircleCollider>()!);
        cameraScrollController.SetTarget(Transform);
    }

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        if (Level.disableInput || input.State == InputManager.TouchState.Up)
        {
            isTouching = false;
        }
        else if (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject())
        {
            isTouching = !col.Bounds.Contains(Level.TouchPosition());
            if (!isTouching)
            {
                SoundManager.Instance.PlaySE("Popup");
                map.Active = true;
                Level.Announce("MapRead");
            }
        }

        knob.Area.AnchoredPosition = isTouching ? joypad.V * KnobPixels : Vector2.Zero;
    }

    /// <summary>It is driven by its speed and not by its place, so that it slides along a shore and does not cross it.</summary>
    protected override void FixedStep()
    {
        Vector2 place = new(Transform.Position.X, Transform.Position.Y);
        Vector2 target = Vector2.Clamp(place + (joypad.V * speedRatio), new Vector2(-border), new Vector2(border));
        rb.Velocity = isTouching ? target - place : Vector2.Zero;
    }

    private void Dive()
    {
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Water");
        (chara.Sprite, mapPiece.Active) = (spriteWater, true);
        Level.Announce("Dive");
    }

    private IEnumerator CoMiss()
    {
        Dive();
        yield return 1.2f;
        int decoy = decoys.FindIndex(spot => spot.Contains(col.Bounds.Center));
        chara.Sprite = decoy < 0 ? spriteMiss : decoyFinds[decoy];
        Level.FailAfter("Miss");
    }

    private IEnumerator CoFind()
    {
        Dive();
        yield return 2f;
        SoundManager.Instance.PlaySE("Solved2");
        chara.Sprite = spriteSuccess;
    }

    private IEnumerator CoSuccess()
    {
        yield return CoFind();
        Level.CompleteAfter("Found");
    }

    private IEnumerator CoStarFound()
    {
        yield return CoFind();
        Level.Announce("Back");
        yield return 0.2f;
        Star star = starTemplate.Object.Clone(Level.Object).Get<Star>()!;
        (star.Transform.Position, star.Object.Active) = (Transform.Position, true);
        star.Init(Level);
        star.StartAction(0, null);
    }
}
