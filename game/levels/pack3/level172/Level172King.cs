/*
 * Answers a tap with a balloon that closes after a wait of 1, with input off meanwhile so that
 * another tap cannot start a second talk over the first.
 */
namespace Tamsel;

/// <summary>Asked about Charlotte, he gives away more than he means to.</summary>
public sealed class Level172King : Unit
{
    public SceneObject balloon = null!;
    public SimpleAnimationController? anim;

    public override bool Detect()
    {
        StartRoutine(CoTalk());
        return base.Detect();
    }

    private IEnumerator CoTalk()
    {
        level.SetInputState(false);
        balloon.Active = true;
        // Without an anim the balloon and the sound still answer.
        anim?.PlayAnim("Talk", anim.PlayDefault);
        PlaySound("Popup");
        yield return 1f;
        balloon.Active = false;
        level.SetInputState(true);
    }
}
