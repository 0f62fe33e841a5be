using Quorvik.Module;

namespace Tamsel;

/// <summary>A rock whose first victim decides the level when it lands. The level announces "FriendHit" or "GuardsHit".</summary>
public sealed class Level104Rock : SceneComponent
{
    /// <summary>The friend, with the state "Escape".</summary>
    public SceneObject monkey = null!;
    public List<SceneObject> madMonkeys = [];
    public SceneObject ground = null!;
    public Star star = null!;
    public SceneObject starPot = null!;

    /// <summary>Whether it has met its first victim, whether that was a mad monkey, and whether it has landed or found the star.</summary>
    private bool isChecked;
    private bool isComplete;
    private bool isFinished;

    private static Level level => GameController.Instance.level;

    public void Release() => Get<Body>()!.Type = BodyType.Dynamic;

    protected override void TriggerEnterStep(Collider other)
    {
        if (isChecked || isFinished)
        {
            return;
        }

        if (other.Object == monkey)
        {
            isChecked = true;
            monkey.Active = false;
            GameController.Instance.VibrationPop();
            level.Announce("FriendHit");
        }
        else if (madMonkeys.Contains(other.Object))
        {
            isChecked = isComplete = true;
            madMonkeys.ForEach(mad => mad.Get<MadMonkey>()!.Dead());
            GameController.Instance.SoundAndVibration("SmallBomb", Vibration.Mode.Nope);
            level.SetInputState(false);
            level.Announce("GuardsHit");
        }
        else if (other.Object == starPot && level.IsStarMode)
        {
            isFinished = true;
            GameController.Instance.SoundAndVibration("Hit3", Vibration.Mode.Nope);
            starPot.Get<NoiseDead>()!.Dead(0.5f, 0, isSetInactive: false);
            star.StartAction(0, null);
        }
    }

    protected override void CollisionEnterStep(Contact contact)
    {
        if (isFinished)
        {
            return;
        }

        SoundManager.Instance.PlaySE("Landing2");
        if (contact.Other.Object != ground)
        {
            return;
        }

        isFinished = true;
        Get<Body>()!.Simulated = false; // it sticks in the sand
        if (isComplete)
        {
            SoundManager.Instance.PlaySE("Solved");
            monkey.Get<SimpleAnimationController>()!.PlayAnim("Escape", level.Complete);
        }
        else
        {
            level.FailAndReloadLevel();
        }
    }
}
