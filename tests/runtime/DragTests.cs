/*
 * Drags things through small scenes with one finger and checks where they end up and what they set
 * off. Open writes the scene with the managers and a one-line level table into a Files, then lets
 * it start. Touch, Move and Release turn a place in the scene into a pixel and run one frame each,
 * so a test must call Open first and then keep that order. The files field holds the world of the
 * current test, and Dispose closes it.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Physics;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Each thing here is one unit wide and high, and the finger takes it in its middle.</summary>
public sealed class DragTests : IDisposable
{
    /// <summary>What a level needs around it.</summary>
    internal const string Rehearsal =
        "<object><GameController isDebugEdit='true'/><InputManager/><SoundManager/><BackendManager/><AnalyticsManager/><LevelMaster/><User/></object>";

    /// <summary>
    /// Null until Open is called, so World must not be used before. Dispose allows for a test that
    /// fails earlier.
    /// </summary>
    private Files? files;

    private World World => files!.World;

    public void Dispose() => files?.Dispose();

    /// <summary>A comma is a frame, a bar lifts the finger and takes the thing again.</summary>
    [Theory]
    [InlineData("DragAndDropUnit", "3 2", "3 2")]
    [InlineData("DragAndDropUnit IsBackToPosition='true'", "3 2", "0 0")]
    [InlineData("DragAndDropUnit IsBackToPosition='true'", "0 -4", "0 -4 lit")]
    [InlineData("DragAndDropUnit IsBackToPosition='true' isDefaultInactive='true'", "3 2", "0 0 hidden")]
    [InlineData("DragAndDropUnit isDefaultInactive='true'", "0 -4", "0 -4 lit hidden")]
    [InlineData("DragAndDropUnit draggingOffset='0 1'", "3 2", "3 3")]
    [InlineData("DragAndDropUnit draggingOffset='0 1'", "20 20", "6.7 12.3")]
    [InlineData("DragAndDropUnit restrictionArea='#Yard'", "-20 5", "-1.5 0.5")]
    [InlineData("DragAndDropUnit restrictionArea='#Slot'", "-20 5", "0.4 0.4")]
    [InlineData("ObstacleDragUnit obstacles='#Wall'", "4.5 0", "3.8 0 lit")]
    [InlineData("ObstacleDragUnit obstacles='#Wall'", "4.5 9, 4.5 0", "4.5 1.2 lit")]
    [InlineData("ObstacleDragUnit obstacles='#Wall'", "4.5 9, 6 9, 6 0, 4 0", "5.2 0 lit")]
    [InlineData("ObstacleDragUnit obstacles='#Fence'", "0 5", "0 3.8 lit")]
    [InlineData("ObstacleDragUnit obstacles='#Fence'", "1.5 0, 1.5 5", "2.2 5 lit")]
    [InlineData("ObstacleDragUnit obstacles='#Fence'", "-1.5 0, -1.5 5, -1.5 7", "-1.5 7 lit")]
    [InlineData("TouchUpButton", "0.4 0.4", "0 0 lit")]
    [InlineData("TouchUpButton", "0.6 0, 0 0", "0 0 lit")]
    [InlineData("TouchUpButton", "0.6 0", "0 0")]
    [InlineData("SlidingUnit", "10 0, 9 3", "1.5 0 lit")]
    [InlineData("SlidingUnit dir='Vertical' minDistance='-1' dragRatio='1'", "4 -5", "0 -1 lit")]
    [InlineData("SlidingUnit dragStartLength='1'", "0.9 5", "0 0 lit")]
    [InlineData("SlidingUnit dragStartLength='1'", "1 0, 2 0", "0.5 0 lit")]
    [InlineData("SlidingUnit dragStartLength='1'", "1 0 | 0.4 0", "0 0 lit")]
    [InlineData("SlidingUnit dragStartLength='1' IsStartLengthOnce='true'", "1 0 | 0.4 0", "0.2 0 lit")]
    [InlineData("SlidingUnit dragStartLength='1' IsStartLengthOnce='true' dir='Vertical'", "0 1 | 0 0.4", "0 0 lit")]
    public void Things_follow_the_finger_in_their_own_way(string unit, string way, string expected)
    {
        // The drag and drop units light the lamp only when let go over the basket at 0 -4; the
        // other units get a plain trigger.
        string trigger = unit.StartsWith("DragAndDrop") ? "ActionTriggerOverlap targetUnit='#Basket'" : "ActionTrigger";
        // The yard reaches from -2 to 2 and from -3 to 1. Half a unit is kept for the thing
        // itself, so a finger at -20 5 leaves it at -1.5 0.5. The slot is smaller than the thing,
        // its limits cross at 0.4 and -0.4, and the lower limit wins. Wall and fence stop the
        // middle of the thing 0.2 before their edge: the wall begins at 4, hence 3.8. With slip 1
        // the fence lets it round an end that is near, from 1.5 to 2.2, but holds it in the
        // middle.
        SceneObject level = Open($"""
            <object><Level/>
              <object name="Thing"><SpriteRenderer/><{unit} interaction="Drag"/><{trigger} actions="#Lamp"/></object>
              <object name="Lamp" hidden="true"><Unit/></object>
              <object name="Basket" at="0 -4"><Unit/><BoxCollider/></object>
              <object name="Yard" at="0 -1"><BoxCollider size="4 4"/></object>
              <object name="Slot"><BoxCollider size="0.2 0.2"/></object>
              <object name="Wall" at="4.5 0"><BoxCollider size="1 2"/><DragObstacle/></object>
              <object name="Fence" at="0 5"><BoxCollider size="4 2"/><DragObstacle slip="1"/></object>
            </object>
            """);
        SceneObject thing = level.FindBelow("Thing")!;
        foreach (string drag in way.Split('|'))
        {
            // Taken where it lies now, so after a bar the second drag starts from wherever the
            // first one left it. For a SlidingUnit, which goes half as far as the finger by
            // default, a second drag to 0.4 gives 0.2 if the start length counts once, and nothing
            // if it is asked for again.
            Touch(thing.Transform.Position);
            foreach (string point in drag.Split(','))
            {
                // A point after a comma or a bar begins with a blank, which would otherwise become
                // an empty number and fail to parse.
                float[] numbers = [.. point.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(float.Parse)];
                Move(new Vector3(numbers[0], numbers[1], 0));
            }

            Release();
        }

        Vector3 place = thing.Transform.Position;
        bool isLit = level.FindBelow("Lamp")!.Active;
        Assert.Equal(expected, $"{Round(place.X)} {Round(place.Y)}{(isLit ? " lit" : "")}{(thing.Active ? "" : " hidden")}");
    }

    /// <summary>A copy on the finger stands for the thing, until the guard has looked at it or nobody wants it.</summary>
    [Theory]
    [InlineData(3, "GuardTake Copy", "Guard Original")]
    [InlineData(-3, "Guard Original", "Guard Original")]
    public void A_copy_is_dragged_in_place_of_the_thing(float x, string expected, string later)
    {
        SceneObject level = Open("""
            <object><Level/>
              <object name="Original"><SpriteRenderer/></object>
              <object name="Copy"><SpriteRenderer/><DragInstanceUnit interaction="Drag" original="#Original" targetAnimController="#Guard" targetCollider="#Guard" animKey="Take"/></object>
              <object name="Guard" at="3 0"><SpriteRenderer/><BoxCollider/><SimpleAnimationController/><ClipPlayer><clip name="Take"><key at="0.5"/></clip></ClipPlayer></object>
            </object>
            """);
        SceneObject guard = level.FindBelow("Guard")!;
        // The word Copy says no more than that the original is hidden; the copy itself may be gone
        // too, as it is right after the release. A clip that has not been started must not read as
        // below 1, or the first look would already say Take.
        string Look() => $"Guard{(guard.Get<Platform.Motion.ClipPlayer>()!.ProgressOf("Take") < 1 ? "Take" : "")}{(level.FindBelow("Original")!.Active ? " Original" : " Copy")}";
        Touch(default);
        Assert.Equal("Guard Copy", Look());
        // At 3 the copy lies on the guard, who then plays his clip. At -3 it is let go over
        // nothing, and the original is back at once.
        Move(new Vector3(x, 0, 0));
        Release();
        Assert.False(level.FindBelow("Copy")!.Active);
        Assert.Equal(expected, Look());
        // Long enough for the clip of half a second to end, after which the original must show
        // again.
        World.Run(40);
        Assert.Equal(later, Look());
    }

    [Fact]
    public void Heavy_things_push_others_and_can_be_thrown()
    {
        SceneObject level = Open("""
            <object><Level/>
              <object name="Thing"><SpriteRenderer/><BoxCollider/><Body gravity="0"/><PhysicalUnit interaction="Drag"/></object>
              <object name="Other" at="2 0"><SpriteRenderer/><BoxCollider/><Body gravity="0"/></object>
            </object>
            """);
        PhysicalUnit thing = level.GetBelow<PhysicalUnit>()!;
        Touch(default);
        // Ten frames of 0.3 units bring the finger to 3, right through the other thing at 2.
        for (int i = 1; i <= 10; i++)
        {
            Move(new Vector3(i * 0.3f, 0, 0));
        }

        Assert.InRange(thing.velocity.X, 0.5f, 2.7f);
        // The other has to be pushed at least 1.5 units on from its start, ahead of the thing that
        // follows the finger.
        Assert.InRange(level.FindBelow("Other")!.Transform.Position.X, 3.5f, 10);
        Release();
        Assert.InRange(thing.Transform.Position.X, 2.5f, 3.5f);
    }

    [Fact]
    public void What_is_dragged_comes_to_the_front_and_out_of_the_water()
    {
        SceneObject level = Open("""
            <object><Level/>
              <object name="Thing"><DragAndDropOrderUnit interaction="Drag" defaultOrder="7"/><object name="A"><SpriteRenderer/></object><object name="B"><SpriteRenderer/></object></object>
              <object name="Cork" at="5 0"><SpriteRenderer/><FloatingUnit interaction="Drag" faderValue="0.6"/></object>
            </object>
            """);
        List<SpriteRenderer> pictures = level.GetAllBelow<SpriteRenderer>();
        Touch(default);
        // The pictures come in the order of the scene: A, B, then the cork. While held, A and B
        // are lifted to 100 and 101, so B stays in front of A; let go, they count up from
        // defaultOrder, 7 and 8.
        Assert.Equal((100, 101), (pictures[0].Order, pictures[1].Order));
        Release();
        Assert.Equal((7, 8, 0.6f), (pictures[0].Order, pictures[1].Order, pictures[2]["_Fader"]));
        Touch(new Vector3(5, 0, 0));
        // The fader is 0 while the cork is held and returns to its faderValue when it is let go.
        Assert.Equal(0, pictures[2]["_Fader"]);
        Release();
        Assert.Equal(0.6f, pictures[2]["_Fader"]);
    }

    /// <summary>
    /// Adding 0.0 turns a negative zero into a plain one, which would otherwise be printed as -0
    /// and spoil the comparison of texts.
    /// </summary>
    private static double Round(float number) => Math.Round(number, 2) + 0.0;

    private SceneObject Open(string scene)
    {
        files = new Files(("Rehearsal.scene", Rehearsal), ("Levels.tsv", "level\tstage\n1\t1\n"), ("Stage.scene", scene));
        SceneObject level = files.Open("Stage");
        // Gives the objects two frames to start before a finger comes.
        World.Run(2);
        return level;
    }

    private void Touch(Vector3 point)
    {
        World.Device.Press(1, World.Camera.WorldToScreen(point));
        World.Frame();
    }

    private void Move(Vector3 point)
    {
        World.Device.Move(1, World.Camera.WorldToScreen(point));
        World.Frame();
    }

    private void Release()
    {
        // Lifts the finger where the pointer was last, so that letting go adds no movement of its
        // own.
        World.Device.Release(1, World.Device.Pointer);
        World.Frame();
    }
}
