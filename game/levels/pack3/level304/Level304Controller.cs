/*
 * Plays the ending of the orb puzzle as one timed sequence, which the drawing board starts through
 * Complete once its pairs are linked. CoComplete locks input, spreads the orbs, and swaps the dark
 * scene for the lit one behind a white flash. Then the orbs circle while the characters fly to
 * their target, and the level is completed. Input is not given back here, and the steps rely on
 * their order and their waits.
 */
namespace Tamsel;

/// <summary>The wired orbs light the castle, and the friends fly off.</summary>
public sealed class Level304Controller : SceneComponent
{
    public SceneObject characterContainer = null!;
    public List<NoiseDead> characters = [];
    public Transform characterTarget = null!;

    /// <summary>The gloom about the dark castle.</summary>
    public SceneObject castleParticle = null!;
    public SceneObject outsideOrbContainer = null!;
    public Transform insideOrbContainer = null!;
    public List<Level304Orb> insideOrbs = [];
    public Level304DrawingBoard drawingBoard = null!;

    /// <summary>The pictures that lose their dark tint.</summary>
    public List<SpriteRenderer> darkCastle = [];

    /// <summary>The dark ground and the lit one.</summary>
    public List<SceneObject> castleGrounds = [];
    public List<SceneObject> flowers = [];
    public SpriteRenderer flashScreen = null!;

    private static GameController Game => GameController.Instance;

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        Level level = Game.level;
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        outsideOrbContainer.Active = false;
        drawingBoard.ClearDrawing();
        foreach (Level304Orb orb in insideOrbs)
        {
            orb.ShowOrb();
            orb.finalParticle.Active = true;
        }

        level.PlaySEInList("OrbRotate");
        yield return Game.CoTimeAction(2.5f, SpreadOrbs);
        flashScreen.Object.Active = true;
        yield return Game.CoTimeAction(0.25f, Flash);

        // The screen is at full white here, which hides the change of pictures until the second
        // flash fades.
        castleParticle.Active = false;
        darkCastle.ForEach(picture => picture.Color = Color.White);
        flowers.ForEach(bed => bed.GetAllBelow<SpriteRenderer>().ForEach(picture => picture.Color = new Color(0.5f, 0.5f, 0.5f)));
        (castleGrounds[0].Active, castleGrounds[1].Active) = (false, true);
        level.PlaySEInList("Unlock");
        level.Announce("Lit");
        yield return 0.2f;
        // Not yielded on, because this loop has no end of its own and would hold up the ending.
        StartRoutine(CoRotateOrb(12));
        yield return Game.CoTimeAction(0.25f, t => Flash(1 - t));
        flashScreen.Object.Active = false;
        yield return 1f;

        characterContainer.Active = true;
        characters.ForEach(FlyAway);
        level.PlaySEInList("Wing");
        // As long as the flight and the shrinking in FlyAway, which last 5 seconds; change them
        // together, or the level ends in mid-flight.
        yield return 5f;
        level.Complete();
    }

    private IEnumerator CoRotateOrb(float rotateTime)
    {
        while (true)
        {
            // A full turn takes rotateTime seconds: at 12 it is 360 / 12 = 30 degrees a second,
            // whatever the frame rate.
            insideOrbContainer.LocalAngles += new Vector3(0, 0, 360 / rotateTime * World.FrameTime);
            yield return null;
        }
    }

    private void SpreadOrbs(float t)
    {
        foreach (Level304Orb orb in insideOrbs)
        {
            orb.Transform.LocalPosition += orb.Transform.LocalPosition.Direction() * World.FrameTime;
            orb.Transform.LocalScale = new Vector3(float.Lerp(1, 0.5f, Math.Min(t, 1)));
        }
    }

    private void Flash(float alpha) => flashScreen.Color = new Color(1, 1, 1, Math.Clamp(alpha, 0, 1));

    private void FlyAway(NoiseDead character)
    {
        // Kept from before the flight: blending from the current scale would shrink him further
        // with each frame.
        Vector3 scale = character.Transform.LocalScale;
        character.Dead(2, 3, isSetInactive: false);
        StartRoutine(Game.CoMove(character.Transform, characterTarget.Position, 5));
        Game.TimeAction(5, t => character.Transform.LocalScale = Vector3.Lerp(scale, scale / 2, Math.Min(t, 1)));
    }
}
