/*
 * The first unit to fall calls StartCheckComplete, which runs one check however many follow. After
 * a short delay the check watches the friends: one who is still shown and falling reloads the
 * level, otherwise the closing picture plays. Friends who mount are hidden by SetGilFly or
 * SetUnitOnFlyingGil and so drop out of the watch.
 */
namespace Tamsel;

/// <summary>Tilting slides the sleeping dragon king off his mattresses. Whoever is not flying by then falls before him.</summary>
public sealed class Level291Controller : SceneComponent
{
    public Level291DragAndDropUnit FlyingGil = null!;
    public Level291DragAndDropUnit Gil = null!;
    public Level291DragAndDropUnit Abel = null!;
    public Level291DragAndDropUnit Patrick = null!;
    public Transform gilFinalPos = null!;
    public SceneObject mist = null!;
    public SceneObject sweat = null!;

    /// <summary>All that the last picture sees from farther away.</summary>
    public SceneObject world = null!;
    public Vector3 finalWorldScale;
    public Vector3 finalWorldPos;

    private const float TakeOffHeight = 3;
    private const float WatchTime = 0.5f;

    private Level291Unit GilUnit = null!;
    private Level291Unit AbelUnit = null!;
    private Level291Unit PatrickUnit = null!;
    private bool isCheckComplete;

    private static Level level => GameController.Instance.level;

    /// <summary>
    /// Swaps the walking Gil for the flying one, 3 units above him, and seats the rider, whose
    /// walking figure is hidden.
    /// </summary>
    public void SetGilFly(Level291DragAndDropUnit rider)
    {
        (Gil.Object.Active, FlyingGil.Object.Active) = (false, true);
        FlyingGil.Transform.Position = Gil.Transform.Position + (Vector3.UnitY * TakeOffHeight);
        FlyingGil.SetUnitOnFlyingGil(rider.type);
        level.PlaySEInList("Wing");
        GameController.Instance.VibrationNope();
    }

    /// <summary>
    /// Hidden friends are skipped, and the king is not asked, since his fall is the goal.
    /// </summary>
    public bool IsFallingUnit() => (Gil.IsActive && GilUnit.IsFalling) || (Abel.IsActive && AbelUnit.IsFalling) || (Patrick.IsActive && PatrickUnit.IsFalling);

    public void StartCheckComplete()
    {
        if (!isCheckComplete)
        {
            isCheckComplete = true;
            StartRoutine(CoCheckComplete());
        }
    }

    protected override void StartStep() => (GilUnit, AbelUnit, PatrickUnit) = (Gil.Get<Level291Unit>()!, Abel.Get<Level291Unit>()!, Patrick.Get<Level291Unit>()!);

    private IEnumerator CoCheckComplete()
    {
        yield return 0.5f;
        // Checks in each frame for half a second, so a friend who slips off shortly after the
        // first faller still loses the level.
        for (float time = 0; time < WatchTime; time += World.FrameTime)
        {
            if (IsFallingUnit())
            {
                level.FailAndReloadLevel();
                yield break;
            }

            yield return null;
        }

        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        mist.Active = true;
        // This routine leaves input on until here, so a friend can still be put on Gil during the
        // watch.
        level.SetInputState(false);
        level.PlaySEInList("Wing");
        if (Gil.IsActive)
        {
            // He is needed in the air for the last picture.
            SetGilFly(Abel);
        }

        (Vector3 gil, Vector3 place, Vector3 size) = (FlyingGil.Transform.LocalPosition, world.Transform.Position, world.Transform.LocalScale);
        yield return GameController.Instance.CoTimeAction(2, t =>
        {
            // Caps the progress so that a last step past 1, such as 1.03, cannot carry the picture
            // beyond its end.
            t = MathF.Min(t, 1);
            FlyingGil.Transform.LocalPosition = Vector3.Lerp(gil, gilFinalPos.LocalPosition, t);
            world.Transform.Position = Vector3.Lerp(place, finalWorldPos, t);
            world.Transform.LocalScale = Vector3.Lerp(size, finalWorldScale, t);
        });
        sweat.Active = true;
        level.CompleteWithDarkSound();
    }
}
