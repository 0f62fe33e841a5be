/*
 * Ends the level when the cook is beaten: input goes off, the dead figure replaces the hurt one,
 * the music stops, and the timeline's callback completes the level.
 */
namespace Tamsel;

/// <summary>Plays the cook's defeat.</summary>
public sealed class Level178Controller : SceneComponent
{
    private const int Headline = 3014;

    public Timeline director = null!;
    public SceneObject nisrochHurt = null!;
    public SceneObject nisrochDead = null!;

    public void Complete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        (nisrochHurt.Active, nisrochDead.Active) = (false, true);
        SoundManager.Instance.StopBGM();
        GameController.Instance.PlayDirector(director, () => level.CompleteSpecial(Headline));
    }
}
