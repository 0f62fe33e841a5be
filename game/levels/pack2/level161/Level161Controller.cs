/*
 * Runs the last battle and its ending. Torches report to Fire, which collects their ids: the full
 * set in order starts the white fire and so leads to SetupLichDown, while a full set in another
 * order is put out again. Complete plays the last blow, then the closing scenes one after the
 * other, and ends the level. Both long routines lock the input first, and only the white fire
 * gives it back.
 */
using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The last battle with the lich. The gate gives the fire arrow, four torches lit in the order of their ids bring him down, and then
/// the gate gives the sword that ends it.</summary>
public sealed class Level161Controller : SceneComponent
{
    private const int TriumphTrack = 14;
    private const int EndingMessage = 3011;
    private const float ScreenSize = 12.8f;
    private const float CloseUpTime = 0.3f;
    private const float FadeTime = 1;
    private const float PanTime = 4.8f;
    private const float SceneTime = 3;
    private const float FarewellY = 20.73f;
    private const float FarewellSize = 20.39f;

    public Level161Simon simon = null!;
    public Level161Abel abel = null!;
    public Level161Lich lich = null!;
    public FinalGate gate = null!;
    public SceneObject lichDown = null!;
    public List<Level161Torch> torches = [];
    public Sound fireOutSound = null!;
    public Level161WhiteFire whiteFireTemplate = null!;
    public Sound whiteFireHitSound = null!;
    public Sound whiteFireStartSound = null!;

    /// <summary>The last blow, on the battlefield.</summary>
    public Timeline director = null!;
    public Level161AbelArrow abelArrow = null!;
    public Level161MasterSword masterSword = null!;
    public FadeCanvas fade = null!;
    public Level161CompleteScene1 completeScene1 = null!;
    public SceneObject completeScene2 = null!;
    public Level161CompleteScene3 completeScene3 = null!;

    /// <summary>The battlefield, and the last picture that takes its place.</summary>
    public SceneObject world = null!;
    public SceneObject completeImage = null!;

    private readonly List<int> firedIds = [];

    public bool IsLichDown { get; private set; }

    private Level Level => abel.level;

    /// <summary>
    /// The ids are compared with 1, 2, 3 and so on, up to as many as are lit: 1, 2 is in order, 1,
    /// 3 is not, and an empty list is.
    /// </summary>
    private bool IsInOrder => firedIds.SequenceEqual(Enumerable.Range(1, firedIds.Count));

    /// <summary>By how much a screen that is taller than the design widens the view.</summary>
    private float Fit => World.Camera.Get<OrthoCameraAspectFitter>()?.OrthoScale ?? 1;

    public void Fire(Level161Torch torch)
    {
        // A torch that reports again is not added twice, so the length of the list can be compared
        // with the number of torches.
        if (!firedIds.Contains(torch.id))
        {
            firedIds.Add(torch.id);
        }

        if (CheckFireComplete())
        {
            StartRoutine(CoWhiteFireAttack());
        }
        else if (firedIds.Count == torches.Count)
        {
            // A wrong order is put out only when the set is full: with four torches, 2, 1, 3, 4
            // gets here on the last one. Until then a torch out of order just changes the
            // announcement.
            Level.Announce("WrongOrder");
            GameController.Instance.DelayedAction(ResetFire, 0.5f);
        }
        else
        {
            Level.Announce(IsInOrder ? "Lit" : "Awake");
        }
    }

    public bool CheckFireComplete() => IsInOrder && firedIds.Count == torches.Count;

    public void ResetFire()
    {
        // With nothing lit the call does nothing, so the sound is not heard without a fire going
        // out.
        if (firedIds.Count > 0)
        {
            firedIds.Clear();
            torches.ForEach(torch => torch.ResetFire());
            SoundManager.Instance.PlaySE(fireOutSound);
        }
    }

    public void SetupLichDown()
    {
        lichDown.Active = IsLichDown = true;
        lich.Down();
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlayBGM(TriumphTrack);
    }

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoWhiteFireAttack()
    {
        // The input stays locked for about 4 seconds, 0.5 + 2 + 1.5, until the lich is down and
        // Abel's fire is gone.
        Level.SetInputState(false);
        Level.Announce("WhiteFire");
        yield return 0.5f;
        SoundManager.Instance.PlaySE(whiteFireStartSound);
        foreach (Level161Torch torch in torches)
        {
            // This puts out the torch alone. The loop leaves firedIds as it is, so
            // CheckFireComplete still holds afterwards.
            torch.ResetFire();
            whiteFireTemplate.Object.Clone().Get<Level161WhiteFire>()!.Fire(torch.lockOnPos.Position);
        }

        yield return 2f;
        GameController.Instance.SoundAndVibration(whiteFireHitSound, Vibration.Mode.Peek);
        yield return 1.5f;
        SetupLichDown();
        abel.RemoveFire();
        Level.SetInputState(true);
    }

    private IEnumerator CoComplete()
    {
        Level.SetInputState(false);
        Get<TouchScrollController>()!.DisableScroll(true);
        Get<PinchZoomController>()!.IsActive = false;
        // The size is read once, so that each frame blends from the same start. The zoom and the
        // scroll run side by side, and the wait of the same length covers both.
        float size = World.Camera.Size;
        GameController.Instance.TimeAction(CloseUpTime, t => World.Camera.Size = float.Lerp(size, ScreenSize * Fit, MathF.Min(t, 1)));
        Get<CameraScrollController>()!.ScrollTo(gate.Transform.Position, CloseUpTime, null);
        yield return CloseUpTime;

        abelArrow.Object.Active = false;
        masterSword.Hide();
        SoundManager.Instance.StopBGM();
        yield return GameController.Instance.CoPlayDirector(director, null);
        director.Stop();
        yield return fade.CoFadeOut(FadeTime);

        // The battlefield goes only after the fade-out, so the change to the first scene is not
        // seen.
        world.Active = false;
        SceneObject scene = Open(completeScene1.Object, 0, ScreenSize);
        SoundManager.Instance.PlayBGM(TriumphTrack);
        scene.Get<Level161CompleteScene1>()!.SceneStart(PanTime);
        // The scene is up for 1 + 3 + 1 seconds with its fades, so the pan of 4.8 seconds, started
        // just before, runs on almost until the picture is gone.
        yield return CoShow(scene, SceneTime);
        yield return CoShow(Open(completeScene2, 0, ScreenSize), SceneTime);
        scene = Open(completeScene3.Object, FarewellY, FarewellSize);
        yield return CoShow(scene, scene.Get<Level161CompleteScene3>()!.CoPlay());

        completeImage.Active = true;
        Look(0, ScreenSize);
        yield return null;
        yield return fade.CoFadeIn(FadeTime);
        Level.CompleteFinal(EndingMessage);
    }

    /// <summary>Shows a closing scene between two fades, for some seconds or as long as a routine runs.</summary>
    private IEnumerator CoShow(SceneObject scene, object wait)
    {
        yield return fade.CoFadeIn(FadeTime);
        yield return wait;
        yield return fade.CoFadeOut(FadeTime);
        // What is destroyed is the clone from Open, and the template stays.
        scene.Destroy();
    }

    private SceneObject Open(SceneObject template, float cameraY, float cameraSize)
    {
        // The clone hangs below this object, which holds the CameraScrollController that the first
        // scene looks for above itself.
        SceneObject scene = template.Clone(Object);
        scene.Active = true;
        Look(cameraY, cameraSize);
        return scene;
    }

    private void Look(float y, float size)
    {
        Get<CameraScrollController>()!.SetPos(new Vector3(0, y, 0));
        // With a Fit of 1.25, a size of 12.8 becomes 16.
        World.Camera.Size = size * Fit;
    }
}
