/*
 * Plays the end of the level as two cut-scenes, each a routine that locks input at its start.
 * Complete runs the first, which moves the world, opens the door and hands this controller to the
 * units through StartFinalAction before giving input back. ExitDoor then takes the report of a
 * unit that has left and, once all of them are out, starts the second, which throws units 1 and 2
 * back out, shuts the door and completes the level.
 */
namespace Tamsel;

/// <summary>The door opens and lets all five in. Two of them come straight out again.</summary>
public sealed class Level309Controller : SceneComponent
{
    public SimpleAnimationController doorAnim = null!;
    public BoxCollider doorCol = null!;
    public NoiseDead doorSymbol = null!;
    public SceneObject particleDarkness = null!;

    /// <summary>Covers the plates once they have done their work.</summary>
    public SpriteRenderer floorCover = null!;
    public List<FloorSymbolGameUnit> units = [];

    /// <summary>Where Patrick and Gordon land.</summary>
    public List<Transform> finalPoses = [];
    public Transform world = null!;
    public Vector3 finalWorldPos;
    public float finalWorldScale = 1;

    /// <summary>Holds Kai and Gil.</summary>
    public SceneObject finalCharacters = null!;
    public Transform kai = null!;
    public Transform gil = null!;

    private static GameController Game => GameController.Instance;

    private static Level level => Game.level;

    public void Complete() => StartRoutine(CoComplete());

    /// <summary>
    /// Throws when no unit has the id, so CoComplete2 needs both 1 and 2 in the list.
    /// </summary>
    public FloorSymbolGameUnit GetUnit(int id) => units.First(unit => unit.id == id);

    /// <summary>
    /// The unit's IsExit must already be true at the call, since the check reads it from the whole
    /// list; otherwise the last report would not start the final scene.
    /// </summary>
    public void ExitDoor(FloorSymbolGameUnit unit)
    {
        unit.PlaySound("Solved");
        if (units.TrueForAll(friend => friend.IsExit))
        {
            StartRoutine(CoComplete2());
        }
    }

    public void SetFinalScale(float time)
    {
        Vector3 from = world.LocalScale;
        Game.TimeAction(time, t => world.LocalScale = Vector3.Lerp(from, new Vector3(finalWorldScale), Math.Min(t, 1)));
    }

    private static SimpleAnimationController AnimOf(Unit unit) => unit.Object.GetBelow<SimpleAnimationController>()!;

    private static void FlyIn(Transform flyer, float fromX)
    {
        // The place set in the scene is the goal. The flyer is put beside it at once, so that it
        // is not seen there before its flight: -10 starts it on the left, 10 on the right.
        Vector3 to = flyer.LocalPosition;
        Vector3 from = flyer.LocalPosition = to + new Vector3(fromX, 0, 0);
        Game.TimeAction(1, t => flyer.LocalPosition = Vector3.Lerp(from, to, Math.Min(t, 1)));
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Matched");
        // Runs alongside the steps below. Their first two waits add up to the same 2, so the cover
        // comes in about when the world is at rest.
        StartRoutine(Game.CoMove(world, finalWorldPos, 2));
        // The symbol is kept active, as CoComplete2 brings it back with Appear.
        doorSymbol.Dead(1, 0, isSetInactive: false);
        yield return 1f;
        particleDarkness.Active = false;
        doorAnim.PlayAnimSimple("Open");
        level.PlaySEInList("DoorOpen");
        yield return 1f;
        floorCover.Object.Active = true;
        Color color = floorCover.Color;
        yield return Game.CoTimeAction(1, t => floorCover.Color = color with { A = Math.Min(t, 1) });
        units.ForEach(unit => unit.StartFinalAction(this));
        level.Announce("Eager");
        level.SetInputState(true);
    }

    private IEnumerator CoComplete2()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        yield return 1f;
        (FloorSymbolGameUnit patrick, FloorSymbolGameUnit gordon) = (GetUnit(1), GetUnit(2));
        patrick.Transform.LocalAngles = new Vector3(0, 180, 0);
        ThrowOut(patrick, finalPoses[0]);
        ThrowOut(gordon, finalPoses[1]);
        // The waits from here on add up to 4, so this scaling over 5 is still going on when the
        // level completes.
        SetFinalScale(5);
        level.PlaySEInList("Hit");
        yield return 1f;

        foreach (FloorSymbolGameUnit unit in (FloorSymbolGameUnit[])[patrick, gordon])
        {
            AnimOf(unit).PlayDefault();
            unit.sweat.Active = true;
        }

        level.PlaySEInList("DoorClose");
        doorAnim.PlayAnimSimple("Close", isHandleInputState: false);
        level.PlaySEInList("Darkness");
        doorSymbol.Appear(1, 0);
        particleDarkness.Active = true;
        level.Announce("Hats");
        yield return 1f;
        level.PlaySEInList("Laugh");
        yield return 1f;

        finalCharacters.Active = true;
        FlyIn(kai, -10);
        FlyIn(gil, 10);
        level.PlaySEInList("Wing");
        yield return 1f;
        level.CompleteWithDarkSound();
    }

    private void ThrowOut(Unit unit, Transform to)
    {
        unit.Object.Active = true;
        unit.Transform.Position = doorCol.Transform.Position;
        AnimOf(unit).PlayAnimSimple("Down", isHandleInputState: false);
        StartRoutine(Game.CoMove(unit.Transform, to.Position, 0.5f));
    }
}
