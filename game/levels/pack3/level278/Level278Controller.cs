/*
 * Complete starts one routine that plays the whole ending: music and input stop, the door opens,
 * the dragon's colour blends, the breath appears, and the lying group replaces the standing
 * friends. Each yield holds back the steps below it, so the order of the lines is the order on
 * screen.
 */
namespace Tamsel;

/// <summary>The door of the dragon king's bedroom. It opens, he yawns, and everybody lies down.</summary>
public sealed class Level278Controller : DoorPuzzleController
{
    /// <summary>The dragon in the dark of the doorway.</summary>
    public SpriteRenderer dragonInner = null!;
    public Color startColor;
    public Color endColor;
    public SceneObject breath = null!;
    public SceneObject lazyEffect = null!;

    /// <summary>The friends while they still stand.</summary>
    public List<SceneObject> unitIdels = [];
    public List<SceneObject> sweats = [];
    public SceneObject unitLazy = null!;

    public override void Complete(float doorTime) => StartRoutine(CoComplete2(doorTime));

    private IEnumerator CoComplete2(float doorTime)
    {
        StopMusicAndInput();
        yield return 0.5f;
        yield return CoBackToRoom();

        OpenDoor();
        yield return doorTime;

        level.PlaySEInList("Shine");
        // t is capped at 1, so a long last frame cannot push the blend past endColor; at 0.5 the
        // colour is halfway.
        yield return GameController.Instance.CoTimeAction(1, t => dragonInner.Color = Color.Lerp(startColor, endColor, MathF.Min(t, 1)));

        breath.Active = true;
        level.PlaySEInList("Breath");
        level.Announce("Yawn");
        yield return 0.5f;

        lazyEffect.Active = true;
        sweats.ForEach(sweat => sweat.Active = true);
        yield return 1.5f;

        SoundManager.Instance.PlaySE("Stupid2");
        sweats.ForEach(sweat => sweat.Active = false);
        // No yield may come between these two lines, or a frame would show neither group.
        unitIdels.ForEach(unit => unit.Active = false);
        unitLazy.Active = true;
        yield return 1f;

        level.CompleteWithDarkSound();
    }
}
