/*
 * Keeps the tint of the castle in step with the sky and decides when the level is solved.
 * Level302Sky calls SetNightColor when day and night change; windows feed sunlight to their
 * princesses, and each one that dissolves calls CheckComplete. Once no false princess is left, a
 * coroutine stops the sun and the windows and brings on Lucifer.
 */
namespace Tamsel;

/// <summary>Tints the castle by the time of day, and lets Lucifer come for the one princess whom the sun has left.</summary>
public sealed class Level302Controller : SceneComponent
{
    public List<Level302Princess> princesses = [];

    /// <summary>The pictures that take <see cref="nightColor"/> at night, and those that take <see cref="nightColor2"/>.</summary>
    public List<SpriteRenderer> bgObjects = [];
    public List<SpriteRenderer> bgObjects2 = [];
    public Color nightColor;
    public Color nightColor2;
    public Level302Sky sky = null!;
    public List<Level302Window> windows = [];
    public SpriteRenderer flash = null!;
    public SceneObject lucifer = null!;

    private const int Headline = 60200;

    public bool IsComplete => princesses.TrueForAll(princess => princess.IsRealPrincess || princess.IsDissolved);

    public void SetNightColor(bool isNight)
    {
        bgObjects.ForEach(picture => picture.Color = isNight ? nightColor : Color.White);
        bgObjects2.ForEach(picture => picture.Color = isNight ? nightColor2 : Color.White);
    }

    /// <summary>
    /// A princess marks herself dissolved before she calls this, and plays her own sound only if it
    /// returns false. Each dissolves once, so the ending starts once, with the last.
    /// </summary>
    public bool CheckComplete()
    {
        if (IsComplete)
        {
            StartRoutine(CoComplete());
        }

        return IsComplete;
    }

    /// <summary>
    /// The sky reports only changes, so the tint for the start has to be set here.
    /// </summary>
    protected override void StartStep() => SetNightColor(true);

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Found");
        sky.sun.Active = false;
        // A finished window no longer updates, so it cannot switch its light back on.
        windows.ForEach(window => window.Finish());
        yield return 0.5f;
        level.PlaySEInList("Darkness");
        flash.Object.Active = true;
        // The flash's own colour is its dark state, so it is read before CoFlash overwrites it.
        Color dark = flash.Color;
        Color clear = dark with { A = 0 };
        yield return CoFlash(clear, dark, 0.2f);
        // Tint and sky change while the flash is at its darkest. ForceNight only turns the sky, so
        // the tint needs its own call.
        SetNightColor(true);
        sky.ForceNight();
        sky.IsInactive = true;
        yield return 0.4f;
        yield return CoFlash(dark, clear, 0.2f);
        yield return 0.4f;
        yield return CoFlash(clear, dark, 0.2f);
        lucifer.Active = true;
        yield return 0.4f;
        yield return CoFlash(dark, clear, 0.5f);
        flash.Object.Active = false;
        yield return GameController.Instance.CoPlayDirector(Get<Timeline>()!, null);
        level.CompleteDark(Headline);
    }

    private IEnumerator CoFlash(Color from, Color to, float time) =>
        GameController.Instance.CoTimeAction(time, t => flash.Color = Color.Lerp(from, to, MathF.Min(t, 1)));
}
