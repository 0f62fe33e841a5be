/*
 * A tap sends the crow a short way from Gil and back to where it was, while Escape sends it off
 * for good and then deactivates it.
 */
namespace Tamsel;

/// <summary>One of the crows that carry Gil. A tap drives it off, but only for a moment.</summary>
public sealed class Level270Crow : Unit
{
    public SceneObject Gil = null!;
    public float getAwayLen = 3;
    public Transform escapePos = null!;

    /// <summary>Looks left when it is not turned.</summary>
    public SceneObject body = null!;

    private bool isGettingAway;

    public override bool Detect()
    {
        // A second tap during the flight is ignored, because CoGettingAway takes the current place
        // as home and the crow would settle in the wrong spot.
        if (!isGettingAway)
        {
            StartRoutine(CoGettingAway());
        }

        return base.Detect();
    }

    public void Escape()
    {
        // Without this, a flight begun by a tap would go on and pull the crow back home during its
        // escape.
        StopAllRoutines();
        StartRoutine(CoEscape());
    }

    private IEnumerator CoGettingAway()
    {
        isGettingAway = true;
        level.PlaySEInList("BirdVoice");
        level.PlaySEInList("Bird");
        level.Announce("Sag");
        Vector3 home = Transform.Position;
        Vector3 away = home - Gil.Transform.Position;
        // A crow exactly on Gil has no direction, and normalizing a zero vector gives NaN, so it
        // stays at home.
        yield return GameController.Instance.CoMove(Transform, away.Length() > 1e-5f ? home + (Vector3.Normalize(away) * getAwayLen) : home, 0.2f);
        yield return GameController.Instance.CoMove(Transform, home, 0.5f);
        Transform.Position = home;
        isGettingAway = false;
    }

    private IEnumerator CoEscape()
    {
        Transform.LocalAngles = Vector3.Zero;
        body.Transform.LocalAngles = new Vector3(0, escapePos.Position.X < Transform.Position.X ? 0 : 180, 0);
        yield return GameController.Instance.CoMove(Transform, escapePos.Position, 3);
        Object.Active = false;
    }
}
