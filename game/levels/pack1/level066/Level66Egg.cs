/*
 * Counts the pieces of cloud on the egg and hatches it once it has stayed warm long enough.
 * SetCloud, RemoveCloud and a change of IsSunSpotted all lead to UpdateGlow, which refreshes the
 * colours and the animation and starts CoComplete when the egg becomes warm. FrameStep only eases
 * the thermometer towards the current warmth.
 */
namespace Tamsel;

/// <summary>An egg that hatches after two seconds in the sun under five pieces of cloud.</summary>
public sealed class Level66Egg : SceneComponent
{
    private const int MaxCloudCount = 5;
    private const float timeToBorn = 2;

    /// <summary>The sun warms as much as so many pieces.</summary>
    private const int SunWarmth = 3;

    /// <summary>Its glow.</summary>
    public Particles particle = null!;
    public BoxCollider col = null!;

    /// <summary>Plays "Born".</summary>
    public SimpleAnimationController breakAnim = null!;
    public SceneObject sunspot = null!;

    /// <summary>The column of its thermometer, which has its full height when the egg is warm enough.</summary>
    public Transform mercury = null!;

    private readonly List<Level66CutCloud> clouds = [];
    private bool isCounting;

    public bool IsSunSpotted
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                UpdateGlow();
            }
        }
    }

    private bool IsWarm => IsSunSpotted && clouds.Count >= MaxCloudCount;

    public void SetCloud(Level66CutCloud piece)
    {
        if (!clouds.Contains(piece))
        {
            clouds.Add(piece);
            SoundManager.Instance.PlaySE("Tuck");
            UpdateGlow();
        }
    }

    public void RemoveCloud(Level66CutCloud piece)
    {
        // Pieces dropped elsewhere also arrive here, so only one that was on the egg is handled.
        // It is cooled by hand because UpdateGlow reaches only pieces still in the list.
        if (clouds.Remove(piece))
        {
            piece.SetWarmth(0);
            UpdateGlow();
        }
    }

    protected override void FrameStep()
    {
        // Two pieces in the sun give (2 + 3) / 8 = 0.625, as do five without it; pieces beyond the
        // fifth add nothing.
        float warmth = (Math.Min(clouds.Count, MaxCloudCount) + (IsSunSpotted ? SunWarmth : 0)) / (float)(MaxCloudCount + SunWarmth);
        mercury.LocalScale = Vector3.Lerp(mercury.LocalScale, new Vector3(1, warmth, 1), 0.1f);
    }

    private void UpdateGlow()
    {
        particle.Rate = clouds.Count + 1;
        particle.Object.Active = IsSunSpotted;
        // Without sun the pieces stay cold however many there are; with it, three of them give
        // 0.6.
        clouds.ForEach(piece => piece.SetWarmth(IsSunSpotted ? MathF.Min(clouds.Count / (float)MaxCloudCount, 1) : 0));
        string state = IsWarm ? "Warm" : IsSunSpotted ? "WantsCloud" : clouds.Count >= MaxCloudCount ? "WantsSun" : "Default";
        if (Get<ClipPlayer>() is { } player && player.Playing != state)
        {
            player.Play(state);
        }

        // The flag keeps a sixth piece from starting a second countdown beside the running one.
        if (IsWarm && !isCounting)
        {
            StartRoutine(CoComplete());
        }
    }

    private IEnumerator CoComplete()
    {
        isCounting = true;
        // Losing the sun or a needed piece ends the loop early, and the next countdown starts from
        // zero.
        for (float t = 0; t < timeToBorn && IsWarm; t += World.FrameTime)
        {
            yield return null;
        }

        isCounting = false;
        if (!IsWarm)
        {
            yield break;
        }

        GameController game = GameController.Instance;
        game.level.SetInputState(false);
        // This also fades the pieces that lie away from the egg.
        World.FindAll<Level66CutCloud>().ForEach(piece => piece.Vanish());
        particle.Object.Active = false;
        sunspot.Active = false;
        game.VibrationNope();
        breakAnim.Object.Active = true;
        breakAnim.PlayAnim("Born", game.level.Complete);
        Object.Active = false;
    }
}
