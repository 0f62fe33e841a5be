/*
 * Drives the input manager with simulated fingers and a back key, and checks what it reports frame
 * by frame. The device only collects presses, moves and releases; the manager's answers are read
 * after the world has run a frame. Most tests use the manager that the constructor adds to an
 * empty world, while the one about controls opens a scene with its own.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Physics;
using Platform.Scene;
using Quorvik.Engine;
using Xunit;

namespace Tests;

public sealed class InputManagerTests : IDisposable
{
    private readonly Files files = new();
    private readonly InputManager input;

    public InputManagerTests() => input = files.World.Add(new SceneObject("Framework")).Add<InputManager>();

    private World World => files.World;

    public void Dispose() => files.Dispose();

    /// <summary>Each frame tells what the fingers do: "1+" touches down, "1" moves, "1-" is lifted. Positions are 10 x the number of
    /// the finger and the frame.</summary>
    [Theory]
    [InlineData("1+, 1, , 1-, ", "Down, Move, Move, Up, None")]
    [InlineData("1+, 2+, 3+, 2-, 1-", "Down, Move two, Move two, Move, Up")]
    [InlineData("1+, 2+, 1-, 2, 3+", "Down, Move two, Up, None, Down two")]
    [InlineData("1+, 1- 2+, ", "Down, Down, Move")]
    [InlineData("2+ 1+, 2-, 1, 1-", "Down two, Up, None, None")]
    public void The_first_finger_plays_and_a_second_one_helps(string play, string expected)
    {
        List<string> seen = [];
        // Empty entries are kept here, since each stands for a frame in which no finger does
        // anything. The finger that lands first leads, whatever its number. When it is lifted, the
        // other does not take over: "1-, 2" gives Up, None, and only a new touch gives Down again.
        foreach (string frame in play.Split(','))
        {
            foreach (string move in frame.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                int finger = move[0] - '0';
                Vector2 place = new(10 * finger, 10 * seen.Count);
                (move[1..] switch { "+" => World.Device.Press, "-" => World.Device.Release, _ => (Action<int, Vector2>)World.Device.Move })(finger, place);
            }

            World.Frame();
            seen.Add(input.State + (input.IsMultiTouch ? " two" : ""));
        }

        Assert.Equal(expected, string.Join(", ", seen));
    }

    [Fact]
    public void Movements_and_pinches_are_measured_from_frame_to_frame()
    {
        World.ScreenSize = new Vector2(100, 200);
        World.Device.Press(1, new Vector2(50, 100));
        World.Frame();
        Assert.Equal((Vector3.Zero, Vector2.Zero, new Vector2(0.5f, 0.5f)), (input.TouchMove(), input.ViewportMove(), input.ViewportPosition()));

        World.Device.Move(1, new Vector2(40, 100));
        World.Device.Press(2, new Vector2(60, 100));
        World.Frame();
        // The 10 pixels to the left count as 10 / 200, a share of the screen's height, even though
        // they go sideways.
        Assert.Equal(new Vector2(-0.05f, 0), input.ViewportMove());
        // The distance grows from 10 to 20 pixels, and 10 / 100 of the width is 0.1. In the next
        // frame it grows from 20 to 50, hence 0.3.
        Assert.Equal(0.1f, input.PinchLen(), 1e-6f); // only the first finger has moved so far

        World.Device.Move(2, new Vector2(90, 100));
        World.Frame();
        Assert.Equal((0.3f, 50), (input.PinchLen(), input.MultiTouchLen));

        World.Device.Release(2, new Vector2(90, 100));
        World.Frame();
        // The remaining finger is still the leading one, so it goes on moving, and the pinch drops
        // to zero without a jump.
        Assert.Equal((0, InputManager.TouchState.Move), (input.PinchLen(), input.State));
    }

    [Theory]
    [InlineData(false, true, true)]
    [InlineData(true, true, false)]
    [InlineData(false, false, false)]
    public void The_back_key_counts_only_without_fingers_and_while_input_is_on(bool isTouching, bool isOn, bool expected)
    {
        if (isTouching)
        {
            World.Device.Press(1, Vector2.One);
        }

        input.IsEnableInput = isOn;
        World.Device.ReleaseBack();
        World.Frame();
        Assert.Equal(expected, input.IsBackKeyTouch);
        // The key is reported for one frame only, so a second frame without a new press must clear
        // it.
        World.Frame();
        Assert.False(input.IsBackKeyTouch);
    }

    [Fact]
    public void The_finger_finds_things_while_it_is_down()
    {
        foreach (string name in new[] { "Back", "Front", "Aside" })
        {
            SceneObject thing = World.Add(new SceneObject(name));
            thing.Add<SpriteRenderer>();
            thing.Add<BoxCollider>().Size = Vector2.One;
            thing.Transform.Position = new Vector3(name == "Aside" ? 5 : 0, 0, 0);
        }

        World.Device.Press(1, World.ScreenSize / 2);
        World.Frame();
        // Things in the same place are listed with the later one first, and the single search
        // gives that one too. The ray hit names Back, so the two searches can't be exchanged.
        Assert.Equal("Front Back", string.Join(' ', input.TouchObject2DAll()!));
        Assert.Equal(("Front", "Back"), (input.TouchObject2D()!.Name, input.GetRayHit(null)!.Value.Collider.Object.Name));
        // A given position is searched instead of the finger's.
        Assert.Equal("Aside", input.TouchObject2D(new Vector3(World.Camera.WorldToScreen(new Vector3(5, 0, 0)), 0))!.Name);

        World.Device.Move(1, Vector2.Zero);
        World.Frame();
        // Nothing found is null, not an empty list.
        Assert.Equal((null, null), (input.TouchObject2D(), input.TouchObject2DAll()));
        // The finger is lifted right over Front and Back, so the null comes from the lifting and
        // not from the place.
        World.Device.Release(1, World.ScreenSize / 2);
        World.Frame();
        Assert.Equal((null, null), (input.TouchObject2D(), input.TouchObject2DAll()));
    }

    [Fact]
    public void Touches_over_a_control_are_told_from_those_in_the_scene()
    {
        using Files files = new(("Screen.scene", """<object><InputManager/><object><Canvas/><object size="100 100"><Image/></object></object></object>"""));
        InputManager input = files.Open("Screen").Get<InputManager>()!;
        // The image reaches 50 to each side of 360 640, so 740 is outside it.
        Assert.True(input.IsPointerOverUIObject(new Vector3(360, 640, 0)));
        Assert.False(input.IsPointerOverUIObject(new Vector3(360, 740, 0)));
        // While all input is off, each place counts as covered, even one in the open scene.
        input.EnableAllInput(false);
        Assert.True(input.IsPointerOverUIObject(new Vector3(360, 740, 0)));
    }

    [Fact]
    public void Whoever_takes_a_step_knows_the_fingers_of_this_frame()
    {
        Logger early = World.Add(new SceneObject("Level")).Add<Logger>();
        SceneObject late = input.Object;
        // The manager now sits deeper in the tree and after the logger. The logger must still see
        // the touch in the very frame it begins, so the fingers have to be read before the steps
        // are taken.
        late.Parent = new SceneObject("Last", early.Object);
        InputManager.TouchState seen = default;
        early.OnFrame = () => seen = input.State;
        World.Device.Press(1, Vector2.One);
        World.Frame();
        Assert.Equal(InputManager.TouchState.Down, seen);
    }
}
