using Quorvik.Module;

namespace Tamsel;

/// <summary>The last battle, on the roof of the home castle. Charlotte makes light, and her friends each use it in their own way. The light closes
/// Lucifer's eye, a star completes a spell in the sky, and the spell leaves him open to the last blow.</summary>
public sealed class Level329Controller : SceneComponent
{
    public FinalLucifer lucifer = null!;
    public Level329LineDrawer lineDrawer = null!;
    public Level329Abel abel = null!;
    public Level329Patrick patrick = null!;
    public Level329Gordon gordon = null!;
    public TouchScrollController touchScrollController = null!;
    public PinchZoomController pinchZoomController = null!;
    public ShakeController castleShake = null!;

    /// <summary>Where Lucifer's own meteors land. Only the first is used.</summary>
    public List<Transform> castleAttackPoints = [];

    /// <summary>It lies where Abel's blow is to flash.</summary>
    public HitEffect hitEffectTemplate = null!;

    /// <summary>Where the camera looks during the last blow. The level also begins with that view.</summary>
    public Vector3 finalCameraPos = new(0, 2, 0);
    public float finalCameraSize = 18;

    /// <summary>The battle, and the last picture that takes its place after a cut-scene.</summary>
    public SceneObject world = null!;
    public SceneObject completeFinal = null!;

    /// <summary>The template of the cut-scene.</summary>
    public SceneObject completeScene = null!;
    public FadeCanvas fade = null!;
    public SceneObject deadArrowParticleTemplate = null!;

    private const int TriumphTrack = 14;
    private const int Headline = 60204;

    /// <summary>Whether a finished orb waits to be handed over.</summary>
    public bool IsOrb { get; set; }

    /// <summary>Whether the spell has been cast.</summary>
    public bool IsFinal { get; private set; }

    /// <summary>Those who can take the orb. Of two that it touches, the first takes it.</summary>
    public List<Level329Character> characters { get; private set; } = [];

    private Level Level => abel.level;

    public void ShowHitEffect() =>
        hitEffectTemplate.Object.Clone().Get<HitEffect>()!.Show(hitEffectTemplate.Transform.Position, 0, 0.5f, 0);

    public void ShowOrbTarget() => characters.FindAll(character => !character.HasOrb).ForEach(character => character.ShowOrbTarget(true));

    public void HideOrbTarget() => characters.ForEach(character => character.ShowOrbTarget(false));

    public void DisableScroll(bool isDisable) => touchScrollController.DisableScroll(isDisable);

    public void SetFinalMode()
    {
        IsFinal = true;
        StartRoutine(CoFinalMode());
    }

    public void FinalAttack() => StartRoutine(CoFinalAttack());

    protected override void StartStep()
    {
        characters = [abel, patrick, gordon];
        World.Camera.Size = finalCameraSize;
    }

    private IEnumerator CoFinalMode()
    {
        SoundManager.Instance.StopBGM();
        characters.ForEach(character => character.RemoveOrb());
        Level.PlaySEInList("FinalAttack");
        Level.Announce("Spell");
        lucifer.Damage();
        yield return 1f;
        Level.PlaySEInList("LuciferVoiceLose");
        SoundManager.Instance.PlayBGM(TriumphTrack);
    }

    private IEnumerator CoFinalAttack()
    {
        Level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        DisableScroll(true);
        touchScrollController.cameraScrollController.RemoveTarget();
        StartRoutine(CoScrollToFinalPos(1));
        yield return 0.5f;
        abel.StartRoutine(abel.CoFinalAttack());
        yield return 1.4f;
        lineDrawer.ClearLine();
        Level.Announce("Daybreak");
        lucifer.Dead();
        yield return 0.5f;
        Level.PlaySEInList("LuciferVoiceLose");
        yield return 2.5f;
        yield return CoComplete();
    }

    private IEnumerator CoScrollToFinalPos(float time)
    {
        Camera camera = World.Camera;
        (Vector3 from, float size) = (camera.Transform.Position, camera.Size);
        return GameController.Instance.CoTimeAction(time, t =>
        {
            camera.Transform.Position = Vector3.Lerp(from, finalCameraPos with { Z = from.Z }, MathF.Min(t, 1));
            camera.Size = float.Lerp(size, finalCameraSize, MathF.Min(t, 1));
        });
    }

    private IEnumerator CoComplete()
    {
        yield return fade.CoFadeOut(1);
        world.Active = false;
        SceneObject scene = completeScene.Clone(Object);
        fade.FadeIn(2);
        SoundManager.Instance.PlayBGM(TriumphTrack);
        yield return GameController.Instance.CoPlayDirector(scene.Get<Timeline>()!, null);
        yield return fade.CoFadeOut(1);
        scene.Destroy();
        completeFinal.Active = true;
        Camera camera = World.Camera;
        camera.Transform.Position = new Vector3(0, 0, camera.Transform.Position.Z);
        camera.Size = camera.Get<OrthoCameraAspectFitter>()?.DefaultOrthoGraphicSize ?? Camera.UsualSize;
        yield return fade.CoFadeIn(1);
        Level.CompleteFinal(Headline);
    }
}
