/*
 * A tap moves the sphinx from waiting to asking: Detect locks her, makes her laugh and has the
 * sequence fade to the board. When the player backs out of the board, the sequence calls AwaitTap,
 * which unlocks her for another tap.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The sphinx, whose tap begins her questions.</summary>
public sealed class Level117Sphinx : Unit
{
    public Level117Sequence sequence = null!;
    public Sound laughSound = null!;
    public SceneObject faceLaugh = null!;
    public SceneObject faceSurprise = null!;
    public SceneObject face = null!;

    public bool isStarted { get; private set; }

    public override bool Detect()
    {
        if (!isStarted)
        {
            // isStarted is what stops a second ShowQuiz, since the meal also sets and clears
            // IsInactive.
            isStarted = IsInactive = true;
            Laugh();
            sequence.ShowQuiz();
        }

        return true;
    }

    public void AwaitTap() => isStarted = IsInactive = false;

    public SimpleAnimationController Anim() => Get<SimpleAnimationController>()!;

    public void Laugh()
    {
        SoundManager.Instance.PlaySE(laughSound);
        (face.Active, faceLaugh.Active) = (false, true);
        Anim().PlayAnimSimple("Chuckle", isHandleInputState: false);
    }

    public void Surprise() => (face.Active, faceLaugh.Active, faceSurprise.Active) = (false, false, true);

    public void Dead() => Anim().PlayAnimSimple("Surprise", isHandleInputState: false);
}
