/*
 * Fills the workshop scene with music, a counter at zero and the name of the current language,
 * then lets its buttons act on these parts. The door, ghost, counter and label are fields that
 * must be set before use. Music and language go through the shared managers, while the coins are
 * only a number on display and leave the player's gems alone.
 */
using Quorvik.UI;

namespace Tamsel;

/// <summary>The room in which new features are tried: what its buttons do.</summary>
public sealed class Workshop : SceneComponent
{
    private const int Music = 8;

    public ClipPlayer? door;
    public NoiseDead? ghost;
    public AnimationNumber? coins;
    public Label? languageName;

    /// <summary>The door opens at the first touch. The second one leads to the exercises.</summary>
    public void Enter()
    {
        if (door!.Playing == "Open")
        {
            GameManager.Instance.SwitchScene("Practice");
        }
        else
        {
            door.Play("Open");
        }
    }

    public void Greet() =>
        MessagePopup.Create(World.FindMessage("message", Object), World.FindMessage("name", Object), null).Show(null);

    public void Earn() => coins!.SetNumber(coins.value + 25, anim: true);

    public void SwitchMusic() => SoundManager.Instance!.SetBGMMute(!SoundManager.Instance.IsBGMMute());

    public void SpeakNextLanguage()
    {
        MessageManager messages = MessageManager.Instance!;
        // The remainder wraps the last language to the first, which needs values that run from 1
        // without gaps: of 3 languages, 1 gives 2 and 3 gives 1.
        var next = (MessageManager.Language)(((int)messages.language % Enum.GetValues<MessageManager.Language>().Length) + 1);
        messages.SetLanguage(next);
        messages.SaveLanguageSettings(next);
        messages.SetMessage(languageName!, NameOf(next));
    }

    public void Vanish() => StartRoutine(CoVanish());

    protected override void StartStep()
    {
        SoundManager.Instance!.PlayBGM(Music);
        coins!.SetNumber(0, anim: false);
        MessageManager.Instance!.SetMessage(languageName!, NameOf(MessageManager.Instance.language));
    }

    private static int NameOf(MessageManager.Language language) => 40000 + (int)language;

    private IEnumerator CoVanish()
    {
        ghost!.Dead(1, 0, false);
        // The routine pauses between the two calls, so the ghost stays gone for a while before it
        // appears again.
        yield return 2.5;
        ghost.Appear(1, 0);
    }
}
