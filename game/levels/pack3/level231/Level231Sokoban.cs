/*
 * Plays the ending of the table puzzle as one timed routine, started by Complete. The cups light
 * up, the table slides off, the spider woman appears while the girl fades to her costume, and the
 * level then ends darkly. Input is switched off at the start and not given back here.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The tea table. When it is laid it slides away, and shows what the nice girl has kept under it.</summary>
public sealed class Level231Sokoban : Sokoban
{
    public NoiseDead girlDead = null!;
    public SpriteRenderer girlSprite = null!;
    public Sprite girlSurprise = null!;

    /// <summary>Her empty costume.</summary>
    public NoiseDead girlDown = null!;

    public NoiseDead arachneDead = null!;

    /// <summary>Where the table slides to.</summary>
    public Vector2 lastScrollPos;

    public Sound appearSound = null!;

    private const int Headline = 3021;

    protected override void Complete() => StartRoutine(CoComplete());

    /// <summary>
    /// Switches the object on first, so that things which are inactive until the ending can be
    /// shown too.
    /// </summary>
    private static void Appear(NoiseDead thing, float time)
    {
        thing.Object.Active = true;
        thing.Appear(time, 0);
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        level.PlaySound("Solved2");
        foreach (SokobanObstacle cup in obstacles.Where(o => o.type == SokobanObstacle.Type.Cup))
        {
            cup.cupFlash?.Active = true;
            cup.SetPos(cup.Pos, this, true);
        }

        level.Announce("Laid");
        yield return 0.5f;

        girlSprite.Sprite = girlSurprise;
        Vector3 start = Transform.LocalPosition;
        // Moves from the fixed start, not from the current position, so the slide is even. The cap
        // at 1 keeps the table from passing lastScrollPos should t overshoot.
        yield return GameController.Instance.CoTimeAction(1.5f, t =>
            Transform.LocalPosition = Vector3.Lerp(start, new Vector3(lastScrollPos, 0), MathF.Min(t, 1)));
        level.PlaySound("Shock");
        yield return 0.5f;

        SoundManager.Instance.PlaySE(appearSound);
        Appear(arachneDead, 2);
        girlDead.Dead(1, 0, isSetInactive: true);
        Appear(girlDown, 1);
        yield return 1f;

        foreach (SokobanObstacle box in obstacles.Where(o => o.type == SokobanObstacle.Type.Box))
        {
            box.Object.GetBelow<SimpleAnimationController>()?.PlayAnim("Down", null);
        }

        // With the second waited above, this fills the 2 seconds that arachneDead takes to appear.
        yield return 1f;
        level.EndAfter("Pour", () => level.CompleteDark(Headline));
    }
}
