using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The tower that fills with water: the flood, the falls from the window, the panning view and the ending.</summary>
public sealed class Level129Controller : SceneComponent
{
    public Transform water = null!;

    /// <summary>A point on the surface of the water.</summary>
    public Transform waterHeight = null!;

    /// <summary>Each has a box collider, and becomes thinner with its object.</summary>
    public List<SceneObject> waterFalls = [];

    /// <summary>Hides the falls, and shrinks to its foot when they begin.</summary>
    public SceneObject waterMask = null!;

    public Level129Player player = null!;
    public Level129Window window = null!;
    public CameraScrollController cameraScrollController = null!;
    public Transform scrollTarget = null!;
    public float scrollMaxY;

    /// <summary>The units that the view moves when a finger crosses the height of the screen.</summary>
    public float moveRatio = 15;

    /// <summary>Where the camera goes when the top is reached.</summary>
    public Transform exit = null!;

    public Level129CompleteScene completeScene = null!;

    /// <summary>The tower, which gives way to the closing scene.</summary>
    public SceneObject container = null!;

    public FadeCanvas fade = null!;

    /// <summary>Units a second, until the falls add to it.</summary>
    public float waterSpeed = 0.3f;

    /// <summary>The seconds in which the held window stops the falls, and in which they come back.</summary>
    public float waterfallReduceTime = 5;
    public float waterfallFullTime = 1;

    private const float WaterfallSpeed = 0.2f;

    private AudioSource audioSource = null!;
    private float waterfallAmount = 1;
    private bool isScrolling;
    private bool _disableScroll;

    public List<BoxCollider> waterFallCols { get; private set; } = [];

    public bool IsWaterStarted { get; private set; }

    /// <summary>Whether anything falls.</summary>
    public bool IsWaterActive { get; private set; }

    /// <summary>Whether the window is held shut.</summary>
    public bool IsReduceWaterfall { get; set; }

    private static Level Level => GameController.Instance.level;

    public void DisableScroll(bool disable) => (_disableScroll, isScrolling) = (disable, false);

    public void StartWater()
    {
        if (IsWaterStarted)
        {
            return;
        }

        IsWaterStarted = IsWaterActive = true;
        waterFalls.ForEach(fall => fall.Active = true);
        StartRoutine(CoUnveilFalls());
        waterfallAmount = 1;
        waterSpeed += WaterfallSpeed;
        SoundManager.Instance.PlaySE("SmallBomb");
        Level.Announce("Burst");
        audioSource.Play();
    }

    public void StopWater()
    {
        IsWaterStarted = IsWaterActive = false;
        waterFalls.ForEach(fall => fall.Active = false);
        audioSource.Volume = 0;
    }

    public void Failed()
    {
        (IsReduceWaterfall, waterSpeed) = (false, 0);
        Level.Announce("Soaked");
        cameraScrollController.ScrollTo(player.Transform.Position, 0.5f, null);
        Level.FailAndReloadLevel();
    }

    public void Complete()
    {
        (IsWaterStarted, waterSpeed, audioSource.Volume) = (false, 0, 0);
        Level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved2");
        SoundManager.Instance.StopBGM();
        StartRoutine(CoComplete());
    }

    protected override void StartStep()
    {
        waterFallCols = waterFalls.ConvertAll(fall => fall.Get<BoxCollider>()!);
        audioSource = Get<AudioSource>()!;
        cameraScrollController.SetTarget(scrollTarget);
    }

    protected override void FrameStep()
    {
        if (Level.IsFinished || Level.disableInput)
        {
            isScrolling = false;
            return;
        }

        Pan(scrollMinY: waterHeight.Position.Y);
        water.Position += Vector3.UnitY * waterSpeed * World.FrameTime;
        if (IsWaterStarted && waterHeight.Position.Y >= window.Transform.Position.Y)
        {
            StopWater();
        }

        if (IsWaterStarted)
        {
            UpdateWaterfallAmount();
        }
    }

    private void Pan(float scrollMinY)
    {
        InputManager input = InputManager.Instance;
        isScrolling = !_disableScroll && input.IsTouching && (isScrolling || input.State == InputManager.TouchState.Down);
        if (isScrolling)
        {
            Vector3 place = scrollTarget.Position - new Vector3(input.ViewportMove() * moveRatio, 0);
            cameraScrollController.Move(scrollTarget, place with { Y = MathF.Min(MathF.Max(place.Y, scrollMinY), scrollMaxY) });
        }
    }

    private void UpdateWaterfallAmount()
    {
        float change = World.FrameTime / (IsReduceWaterfall ? -waterfallReduceTime : waterfallFullTime);
        audioSource.Volume = waterfallAmount = Math.Clamp(waterfallAmount + change, 0, 1);
        foreach (SceneObject fall in waterFalls)
        {
            fall.Transform.LocalScale = new Vector3(waterfallAmount, 1, 1);
        }

        if (IsWaterActive && waterfallAmount == 0)
        {
            SoundManager.Instance.PlaySE("Solved2");
        }

        IsWaterActive = waterfallAmount > 0;
    }

    private IEnumerator CoUnveilFalls()
    {
        Vector3 scale = waterMask.Transform.LocalScale;
        waterMask.Active = true;
        yield return GameController.Instance.CoTimeAction(0.5f, t => waterMask.Transform.LocalScale = scale with { Y = scale.Y * MathF.Max(1 - t, 0) });
        waterMask.Active = false;
    }

    private IEnumerator CoComplete()
    {
        Level.Announce("Top");
        cameraScrollController.ScrollTo(exit.Position, 1, null);
        yield return 1.2f;

        player.Object.Active = false;
        yield return fade.CoFadeOut(1);

        container.Active = false;
        SceneObject closing = completeScene.Object.Clone(Object);
        closing.Active = true;
        yield return fade.CoFadeIn(1);

        closing.Get<Level129CompleteScene>()!.StartComplete();
    }
}
