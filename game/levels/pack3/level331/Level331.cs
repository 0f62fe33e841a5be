/*
 * Keeps the six friend slots of the fight and turns them into the pictures behind Abel. Coming
 * back from the map through BackFromMap readies Abel once no slot is empty. His strike then drives
 * the rest: ShowCharacters, HideCharacters and at last ShowCompleteScene, which swaps the battle
 * for the closing picture.
 */
namespace Tamsel;

/// <summary>Lucifer in person. Abel cannot beat him alone: his six friends are called together on the stage map.</summary>
public sealed class Level331 : Level, IGathering
{
    public Level331Abel abel = null!;
    public Level331Princess charlotte = null!;

    /// <summary>The friends who stand behind Abel, in the order of their tales.</summary>
    public List<SceneObject> characterImages = [];
    public FadeCanvas fade = null!;
    public SceneObject world = null!;
    public SceneObject completeImage = null!;

    private const int Headline = 60201;
    private const float FadeTime = 1.5f;

    public List<int> slotCharacterIds { get; private set; } = [];

    public bool IsAllCharacterSupport => slotCharacterIds.TrueForAll(id => id > 0);

    /// <summary>
    /// Ids count from 1 and 0 is an empty slot, so id 3 picks characterImages[2]. The query runs
    /// anew on each loop and follows the current slots.
    /// </summary>
    private IEnumerable<SceneObject> Supporters => slotCharacterIds.Where(id => id > 0).Select(id => characterImages[id - 1]);

    public void BackFromMap()
    {
        if (IsAllCharacterSupport)
        {
            charlotte.IsInactive = true;
            abel.SetBrave();
            this.Announce("Brave");
        }

        SetInputState(true);
    }

    public void ShowCharacters()
    {
        foreach (SceneObject friend in Supporters)
        {
            friend.Active = true;
            friend.Get<NoiseDead>()!.Appear(2, 0);
        }
    }

    public void HideCharacters()
    {
        foreach (SceneObject friend in Supporters)
        {
            friend.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: false);
        }
    }

    public void ShowCompleteScene() => StartRoutine(CoComplete());

    protected override void StartStep()
    {
        base.StartStep();
        // Six zeros keep IsAllCharacterSupport false at the start; for an empty list TrueForAll
        // would return true.
        slotCharacterIds = [0, 0, 0, 0, 0, 0];
    }

    /// <summary>
    /// The swap happens between the two fades, while the picture is dark.
    /// </summary>
    private IEnumerator CoComplete()
    {
        yield return fade.CoFadeOut(FadeTime);
        (world.Active, completeImage.Active) = (false, true);
        yield return fade.CoFadeIn(FadeTime);
        CompleteSpecial(Headline);
    }
}
