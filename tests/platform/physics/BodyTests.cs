/*
 * Runs small scenes written as XML text through the physics and compares where things end up with
 * what the laws of falling, sliding and swinging give. A test opens its scene, lets time pass with
 * Play or World.Frame, and then reads transforms, the state of bodies or the Log of a Feeler. Time
 * moves only when a frame is asked for, so the order of changes and frames is a part of each case.
 * The tolerances leave room for the error of going in steps.
 */
using System.Numerics;
using Platform.Physics;
using Platform.Scene;
using Xunit;

namespace Tests;

public sealed class BodyTests
{
    /// <summary>
    /// The box is 1 high and its middle is at -0.5, so its top is at 0 and a crate of size 1 rests
    /// on it at a height of 0.5.
    /// </summary>
    private const string Floor = """<object name="Floor" at="0 -0.5"><BoxCollider size="40 1"/></object>""";

    /// <summary>Code carries Mover from the left through what stands at 0, and on to the right; then it hides it.</summary>
    [Theory]
    [InlineData("<Body type='Kinematic'/>", "<BoxCollider size='1 1' trigger='true'/>", "in Other, out Other")]
    [InlineData("<Body type='Kinematic'/>", "<BoxCollider size='1 1'/>", "hit Other at -0.5 0 with 6, left Other")]
    [InlineData("<Body type='Kinematic'/>", "<BoxCollider size='1 1'/><Body type='Kinematic'/>", "hit Other at -0.5 0 with 6, left Other")]
    [InlineData("<Body gravity='0'/>", "<CircleCollider radius='1' trigger='true'/><Body type='Static'/>", "in Other, out Other")]
    [InlineData("", "<BoxCollider size='1 1' trigger='true'/><Body gravity='0'/>", "in Other, out Other")]
    [InlineData("", "<BoxCollider size='1 1' trigger='true'/>", "")]
    [InlineData("<Body type='Kinematic' simulated='false'/>", "<BoxCollider size='1 1' trigger='true'/>", "")]
    [InlineData("<Body type='Kinematic'/>", "<BoxCollider size='1 1' trigger='true' enabled='false'/>", "")]
    [InlineData("<Body type='Kinematic'/>", "<object name='Inner'><BoxCollider size='1 1' trigger='true'/></object>", "in Inner, out Inner")]
    public void Both_sides_hear_of_a_contact_once(string mover, string other, string expected)
    {
        using Files files = new(("Scene.scene", $"""
            <object>
              <object name="Mover" at="-3 0"><BoxCollider size="1 1"/><Feeler/>{mover}</object>
              <object name="Other"><Feeler/>{other}</object>
            </object>
            """));
        SceneObject scene = files.Open("Scene");
        SceneObject thing = scene.FindBelow("Mover")!;
        for (int i = 0; i < 60; i++)
        {
            // A step of 0.1 in each of 60 frames takes Mover from -3 to 3. That is 6 units a
            // second, which is the speed that the log gives for a hit, though no velocity was ever
            // set.
            files.World.Frame();
            thing.Transform.Position += new Vector3(0.1f, 0, 0);
        }

        // The whole log is compared, so an event that is doubled, missing or out of order fails
        // the case, and an empty text means that nothing was heard.
        Assert.Equal(expected, string.Join(", ", thing.Get<Feeler>()!.Log));
    }

    /// <summary>A crate is dropped on another one, whose collider is a part of it.</summary>
    [Theory]
    [InlineData("", "", 1.5, true)]
    [InlineData("passes='Unit UnitB'", "", 0.5, false)]
    [InlineData("", "passes='UnitB'", 0.5, false)]
    [InlineData("passes='UnitB'", "passes='Unit'", 1.5, true)]
    public void A_body_goes_through_the_layers_that_it_passes(string upper, string lower, double height, bool isHit)
    {
        using Files files = new(("Scene.scene", $"""
            <object>{Floor}
              <object name="Upper" at="0 3" physics="UnitB"><BoxCollider size="1 1"/><Body {upper}/></object>
              <object name="Lower" at="0 0.5" physics="Unit"><Body {lower}/><Feeler/><object name="Part"><BoxCollider size="1 1"/></object></object>
            </object>
            """));
        SceneObject scene = files.Open("Scene");
        Play(files.World, 2);
        // Upper rests at 1.5 on top of Lower, or at 0.5 on the floor when it goes through. It is
        // enough that one of the two passes the layer of the other; in the last row each names
        // only its own layer, so they still meet.
        Assert.Equal(height, scene.FindBelow("Upper")!.Transform.Position.Y, 0.05);
        // The Feeler sits beside the body of Lower while the collider is on Part, so a hit on a
        // part has to be reported to the object that holds the body.
        Assert.Equal(isHit, scene.GetBelow<Feeler>()!.Log.Exists(line => line.StartsWith("hit Upper")));
    }

    /// <summary>
    /// Friction of 0.4 takes 0.4 * 9.81 = 3.9 from the speed each second, so a crate at speed 4
    /// stops after about a second and 16 / 7.85 = 2.04 units. Without friction it goes on at 4 for
    /// two seconds, which makes 8.
    /// </summary>
    [Theory]
    [InlineData(0.4f, 2)]
    [InlineData(0, 8)]
    public void A_crate_slides_as_far_as_the_floor_lets_it(float friction, double way)
    {
        using Files files = new(("Scene.scene", $"<object>{Floor}<object name='Crate' at='0 0.5'><BoxCollider size='1 1'/><Body/></object></object>"));
        SceneObject scene = files.Open("Scene");
        Play(files.World, 1);
        // Friction is changed after the crate has lain on the floor for a second, so the new value
        // must also count for a contact that exists already.
        scene.GetBelow<Collider>()!.Friction = friction;
        Body crate = scene.GetBelow<Body>()!;
        crate.Velocity = new Vector2(4, 0);
        Play(files.World, 2);
        Assert.Equal(way, crate.Transform.Position.X, 0.2);
    }

    [Fact]
    public void Code_may_place_a_body_that_a_target_pulls()
    {
        using Files files = new(("Scene.scene", "<object><BoxCollider size='1 1'/><Body/><TargetJoint/></object>"));
        SceneObject crate = files.Open("Scene");
        crate.Get<TargetJoint>()!.Target = new Vector3(2, 0, 0);
        Play(files.World, 0.1f);
        // The place set by code must reach the simulation and not be overwritten by it, and the
        // joint must go on pulling from there: 5 units back to its target in two seconds.
        crate.Transform.Position = new Vector3(-3, 0, 0);
        Play(files.World, 2);
        Assert.Equal(2, crate.Transform.Position.X, 0.1);
    }

    [Fact]
    public void Nothing_comes_to_rest_on_what_merely_answers_a_touch()
    {
        using Stage stage = new($"""
            {Floor}
            <object name="Hen" at="0 3"><Unit interaction="Touch"/></object>
            <object name="Crate" at="0 5"><Unit interaction="Touch"/><Body/></object>
            """);
        // The fall of 4.5 units takes just under a second, so after 120 frames the crate lies on
        // the floor. Had the hen held it, it would have stayed above 3.
        stage.Run(120);
        Assert.Equal(0.5, stage["Crate"].Transform.Position.Y, 0.05);
    }

    [Fact]
    public void The_game_may_change_everything_in_a_contact()
    {
        using Files files = new(("Scene.scene", $"""
            <object>{Floor}
              <object name="Bomb" at="1 3"><CircleCollider radius="0.5"/><Body/><Feeler/></object>
              <object name="Crate" at="1 1"><BoxCollider size="1 1"/><Body/><Feeler/></object>
              <object name="Stone" at="1 0.25"><BoxCollider size="0.5 0.5"/><Body/></object>
            </object>
            """));
        SceneObject scene = files.Open("Scene");
        SceneObject bomb = scene.FindBelow("Bomb")!;
        SceneObject crate = scene.FindBelow("Crate")!;
        SceneObject stone = scene.FindBelow("Stone")!;
        // This runs while the contact is being reported, and it destroys the other side, changes
        // the type and shape of a body that is still to be hit, and adds objects and colliders.
        // The physics must bear all of it in the middle of its work.
        bomb.Get<Feeler>()!.OnTouch = other =>
        {
            crate.Destroy();
            stone.Get<Body>()!.Type = BodyType.Kinematic;
            stone.Get<BoxCollider>()!.Size = new Vector2(2, 0.5f);
            stone.Clone().Transform.Position = new Vector3(5, 4, 0);
            new SceneObject("Spark", bomb).Add<CircleCollider>().Radius = 0.1f;
            // The handler takes itself away, so that the later hit on Stone is only logged and
            // does not run these changes again.
            bomb.Get<Feeler>()!.OnTouch = null;
        };
        Play(files.World, 2);
        // The bomb falls 1 unit to the crate, which gives a speed of √(2 * 9.81) = 4.4, and 2
        // units in all to the stone, which gives 6.3. The 6 shows that a crate destroyed in the
        // contact does not brake it; from a standstill it would be 4 again.
        Assert.Equal("hit Crate at 1 1.5 with 4, left Crate, hit Stone at 1 0.5 with 6", string.Join(", ", bomb.Get<Feeler>()!.Log));
        // The stone is still 0.5 high after its change and, being kinematic, stays in place, so
        // the bomb with its radius of 0.5 rests at 1.
        Assert.Equal(1, bomb.Transform.Position.Y, 0.01f);
    }

    [Fact]
    public void A_stack_comes_to_rest_sleeps_and_falls_when_its_foot_is_taken()
    {
        // The crates start with gaps of 0.1 between them and are shifted sideways by 0, 0.05 or
        // 0.1 in turn, so the stack has to settle and is not quite straight.
        string crates = string.Concat(Enumerable.Range(0, 10).Select(i =>
            $"<object name='Crate{i}' at='{i % 3 * 0.05} {0.6 + (i * 1.1)}'><BoxCollider size='1 1'/><Body/></object>"));
        using Files files = new(("Scene.scene", $"<object>{Floor}{crates}</object>"));
        SceneObject scene = files.Open("Scene");
        List<Body> bodies = files.World.FindAll<Body>();
        Play(files.World, 3);
        Assert.DoesNotContain(bodies, body => body.IsAwake);
        // The index stands for the place in the stack, so this needs FindAll to give the bodies in
        // the order of the scene.
        Assert.All(bodies, (body, i) => Assert.Equal(0.5f + i, body.Transform.Position.Y, 0.02f));

        scene.FindBelow("Crate0")!.Active = false;
        Play(files.World, 0.1f);
        // The whole stack was asleep, so taking the lowest crate must wake it up to the top. A
        // tenth of a second of free fall is 0.05 units, from 9.5 to about 9.45.
        Assert.True(bodies[9].IsAwake && bodies[9].Transform.Position.Y < 9.47f);
        // The floor has no body and is moved by code alone. Its top is now at -20, and the crates
        // must fall after it instead of landing where it was.
        scene.FindBelow("Floor")!.Transform.Position -= new Vector3(0, 20, 0);
        Play(files.World, 3);
        Assert.True(bodies[1].Transform.Position.Y < -10);
    }

    [Fact]
    public void A_collapse_is_the_same_each_time_and_leaves_no_garbage()
    {
        // The columns are 0.9 apart while the crates are 1 wide and turned by 7 degrees more each,
        // so they push one another aside and the pile falls apart. The division i / 5 is one of
        // whole numbers and gives the row.
        string crates = string.Concat(Enumerable.Range(0, 30).Select(i =>
            $"<object at='{i % 5 * 0.9} {0.6 + (i / 5 * 1.3)}' turn='{i * 7}'><BoxCollider size='1 1'/><Body/></object>"));
        List<Vector3> Collapse()
        {
            using Files files = new(("Scene.scene", $"<object>{Floor}{crates}</object>"));
            files.Open("Scene");
            Play(files.World, 1);
            // The first second is not measured, since lists and buffers may still grow then. After
            // it, 60 frames may take 200 bytes each on this thread.
            long before = GC.GetAllocatedBytesForCurrentThread();
            Play(files.World, 1);
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 60 * 200);
            // A pile that had gone to sleep would meet the limit without any work, so something
            // must still be moving when the measured second ends.
            Assert.Contains(files.World.FindAll<Body>(), body => body.IsAwake);
            return files.World.FindAll<Body>().ConvertAll(body => body.Transform.Position);
        }

        // Each call opens a world of its own, and the positions are compared without tolerance, so
        // the smallest difference between the two runs fails.
        Assert.Equal(Collapse(), Collapse());
    }

    /// <summary>The lantern weighs as much as fifty links.</summary>
    [Fact]
    public void A_chain_holds_a_heavy_lantern_until_a_link_is_opened()
    {
        // The links are 0.4 apart and each hinge sits at -0.2, halfway to the link before. Link0
        // has a hinge without a partner, which nails the chain to its place.
        string links = string.Concat(Enumerable.Range(1, 9).Select(i =>
            $"<object name='Link{i}' at='{i * 0.4} 0'><CapsuleCollider size='0.5 0.1'/><Body/><HingeJoint at='-0.2 0' to='#Link{i - 1}'/></object>"));
        using Files files = new(("Scene.scene", $"""
            <object at="0 8"><object name="Link0"><Body/><HingeJoint/></object>{links}
              <object name="Lantern" at="4 0"><CircleCollider radius="0.3"/><Body mass="50"/><HingeJoint at="-0.2 0" to="#Link9"/></object></object>
            """));
        SceneObject scene = files.Open("Scene");
        Transform lantern = scene.FindBelow("Lantern")!.Transform;
        float longest = 0;
        float lowest = 0;
        for (int i = 0; i < 300; i++)
        {
            files.World.Frame();
            // Positions are local to the root, where the nail is at zero, so the length is the
            // distance of the lantern from the nail. It is taken in each frame, as a stretch may
            // last only a moment.
            longest = MathF.Max(longest, lantern.LocalPosition.Length());
            lowest = MathF.Min(lowest, lantern.LocalPosition.Y);
        }

        // The straight chain is 4 long from the start, so it may stretch by 5 percent at most. The
        // lowest point near -4 shows that the lantern really swung down through the bottom.
        Assert.InRange(longest, 4, 4.2f);
        Assert.InRange(lowest, -4.2f, -3.8f);
        // This hinge joins Link5 to Link4. All from Link5 on falls with the lantern, while Link4
        // stays within reach of the nail, 4 * 0.4 = 1.6 away.
        scene.FindBelow("Link5")!.Get<HingeJoint>()!.Enabled = false;
        Play(files.World, 2);
        Assert.True(lantern.LocalPosition.Y < -10);
        Assert.True(scene.FindBelow("Link4")!.Transform.LocalPosition.Length() < 2);
    }

    /// <summary>A board on a nail at its left end falls until it hangs, or until its hinge stops it.</summary>
    [Theory]
    [InlineData("", 270)]
    [InlineData("limit='30'", 330)]
    public void A_hinge_bends_as_far_as_it_may(string limit, float angle)
    {
        using Files files = new(("Board.scene", $"<object><BoxCollider size='2 0.2'/><Body damping='2'/><HingeJoint at='-1 0' {limit}/></object>"));
        SceneObject board = files.Open("Board");
        Play(files.World, 10);
        // The board turns clockwise from 0, and angles are read from 0 to 360: hanging straight
        // down is -90, or 270, and a limit of 30 stops it at 330. The damping lets the swinging
        // die out within the ten seconds.
        Assert.Equal(angle, board.Transform.LocalAngles.Z, 1f);
    }

    /// <summary>Everything falls 5 units in a second, or a sixth of a turn is kept, however the object is put into the scene.</summary>
    [Theory]
    [InlineData("<object name='Thing'>")]
    [InlineData("<object name='Thing' faces='left' turn='30' scale='2'>")]
    [InlineData("<object turn='90' faces='left' scale='0.5'><object name='Thing'>", "</object>")]
    [InlineData("<object name='Thing'><ClipPlayer><clip name='Default'><key at='0' move='0 3' turn='20'/></clip></ClipPlayer>")]
    public void A_body_moves_as_it_is_seen(string start, string end = "")
    {
        using Files files = new(("Scene.scene", $"<object>{start}<BoxCollider size='1 1'/><Body/></object>{end}</object>"));
        SceneObject thing = files.Open("Scene").FindBelow("Thing")!;
        thing.Get<Body>()!.Spin = 60;
        // One frame goes by before the start is noted, because in the last row the clip first puts
        // the thing at its key, 3 up and turned by 20.
        files.World.Frame();
        (Vector3 seen, Vector3 up) = (thing.Transform.ToWorld(default), thing.Transform.ToWorld(Vector3.UnitY));
        Play(files.World, 1);
        Vector3 now = thing.Transform.ToWorld(default);
        Assert.Equal(0, Vector3.Distance(now, seen - new Vector3(0, 5, 0)), 0.2f);
        // Spin is in degrees a second and counts in the world, so the same turn of 60 degrees is
        // expected when the object faces left or hangs under a turned parent.
        Vector3 expected = Vector3.Transform(up - seen, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 3));
        // Dividing by the length makes the error independent of the scale; 0.06 allows for about 3
        // degrees.
        Assert.Equal(0, Vector3.Distance(expected, thing.Transform.ToWorld(Vector3.UnitY) - now) / expected.Length(), 0.06f);
        Assert.Equal(0, now.Z);
    }

    [Fact]
    public void A_body_is_frozen_in_its_fall_and_goes_on_when_it_is_freed()
    {
        using Files files = new(("Scene.scene", "<object><Body/><BoxCollider/></object>"));
        Body body = files.Open("Scene").Get<Body>()!;
        Play(files.World, 1);
        (float height, Vector2 speed) = (body.Transform.Position.Y, body.Velocity);
        // Freezing takes the velocity away, so the speed noted before is needed to let the body go
        // on later.
        body.Freeze = BodyFreeze.Everything;
        Play(files.World, 1);
        Assert.Equal((height, Vector2.Zero), (body.Transform.Position.Y, body.Velocity));
        files.World.TimeScale = 0;
        // The push comes while the body is frozen and time stands still. The height expected at
        // the end has no share for it, so it must not be saved up and come out when the body is
        // freed.
        body.AddForce(new Vector2(0, 1000));
        files.World.Frame();
        files.World.TimeScale = 0.5f;
        (body.Freeze, body.Velocity) = (BodyFreeze.Nothing, speed);
        Play(files.World, 1);
        // At half speed one second of frames is only t = 0.5, so the way is speed * 0.5 - 9.81 *
        // 0.5² / 2, which is the 9.81 / 8.
        Assert.Equal(height + (speed.Y / 2) - (9.81f / 8), body.Transform.Position.Y, 0.1f);
    }

    [Fact]
    public void Who_was_inside_a_trigger_leaves_it_also_when_the_last_body_is_hidden()
    {
        using Files files = new(("Scene.scene", """
            <object><object name="Zone"><BoxCollider trigger="true"/><Feeler/></object><object name="Hero"><BoxCollider/><Body gravity="0"/></object></object>
            """));
        SceneObject scene = files.Open("Scene");
        files.World.Frame();
        // Hero has the only body of the scene. Without any body left the physics must still notice
        // that the contact is over and tell the zone.
        scene.FindBelow("Hero")!.Active = false;
        Play(files.World, 0.1f);
        Assert.Equal(["in Hero", "out Hero"], scene.GetBelow<Feeler>()!.Log);
    }

    /// <summary>The rider was there before his horse. As long as he is free it does not take him along.</summary>
    [Fact]
    public void A_body_on_a_body_keeps_its_own_way()
    {
        using Files files = new(("Scene.scene", """
            <object><object name="Rider" at="0 3"><Body gravity="0"/></object><object name="Horse"><Body/></object></object>
            """));
        SceneObject scene = files.Open("Scene");
        SceneObject rider = scene.FindBelow("Rider")!;
        files.World.Frame();
        rider.Parent = scene.FindBelow("Horse");
        Play(files.World, 1);
        // The horse has fallen about 4.9 units by now, and its free rider without gravity must not
        // have moved, though he is its child.
        Assert.Equal(3, rider.Transform.Position.Y, 0.01f);
        rider.Get<Body>()!.Type = BodyType.Kinematic;
        Play(files.World, 1);
        // A kinematic body follows its parent. In its second second the horse falls from 0.5 *
        // 9.81 to 2 * 9.81, so it carries the rider down by 1.5 * 9.81 from 3.
        Assert.Equal(3 - (9.81f * 1.5f), rider.Transform.Position.Y, 0.5f);
    }

    [Fact]
    public void What_is_carried_pushes_and_takes_along_what_it_touches()
    {
        using Files files = new(("Scene.scene", """
            <object>
              <object name="Lift"><ClipPlayer><clip name="Default"><key at="0"/><key at="1" move="0 4"/><key at="3" move="2 4"/></clip></ClipPlayer>
                <object name="Plank"><BoxCollider size="3 0.2"/></object></object>
              <object name="Rider" at="0 0.6"><BoxCollider size="1 1"/><Body/></object>
            </object>
            """));
        Transform rider = files.Open("Scene").FindBelow("Rider")!.Transform;
        Play(files.World, 4);
        // The clip ends at 3 seconds with the plank at (2, 4), and one more second lets the rider
        // settle. His middle is 0.1 + 0.5 above that of the plank, which has to lift him and drag
        // him along without a body of its own.
        Assert.Equal(0, Vector3.Distance(new Vector3(2, 4.6f, 0), rider.Position), 0.5f);
    }

    /// <summary>Many things grow out of nothing, or are squashed flat.</summary>
    [Theory]
    [InlineData("<BoxCollider size='2 2'/>")]
    [InlineData("<CircleCollider radius='1'/>")]
    [InlineData("<CapsuleCollider size='1 2'/>")]
    [InlineData("<PolygonCollider points='-1 -1, 1 -1, 0 0, 0 1'/>")]
    [InlineData("<LineCollider points='-1 -1, 1 -1, 1 1' width='0.2'/>")]
    public void A_thing_may_be_squashed_to_nothing(string collider)
    {
        using Files files = new(("Scene.scene", $"""
            <object>{Floor}
              <object name="Heavy" at="0 3">{collider}<Body/></object><object name="Fixed" at="0.5 1">{collider}</object>
            </object>
            """));
        SceneObject scene = files.Open("Scene");
        for (int i = 0; i < 120; i++)
        {
            // The width shrinks from 1 at frame 0 to 0 at frame 40, stays there until frame 80 and
            // grows again, while the height is 0 in every third frame. So each side is flat alone,
            // and both are at once.
            Vector3 size = new(Math.Max(0, Math.Abs(60 - i) - 20) / 40f, i % 3 == 0 ? 0 : 1, 1);
            scene.FindBelow("Heavy")!.Transform.LocalScale = scene.FindBelow("Fixed")!.Transform.LocalScale = size;
            files.World.Frame();
            // One coordinate that is infinite or not a number spoils the squared length, so this
            // single check covers all three.
            Assert.True(float.IsFinite(scene.FindBelow("Heavy")!.Transform.Position.LengthSquared()));
        }

        scene.FindBelow("Heavy")!.Transform.LocalScale = Vector3.One;
        Play(files.World, 3);
        // Back at full size the thing must lie on the floor or on Fixed: below 0 it would have
        // sunk through, above 4 it would have been flung away.
        Assert.InRange(scene.FindBelow("Heavy")!.Transform.Position.Y, 0, 4);
    }

    [Fact]
    public void A_finger_takes_a_crate_and_throws_it()
    {
        using Files files = new(("Scene.scene", $"""
            <object><Grabber/>{Floor}<object name="Crate" at="0 0.5"><BoxCollider size="1 1"/><Body/></object></object>
            """));
        World world = files.World;
        Transform crate = files.Open("Scene").FindBelow("Crate")!.Transform;
        Vector2 Pixel(float x, float y) => world.Camera.WorldToScreen(new Vector3(x, y, 0));
        Play(world, 1);
        world.Device.Press(0, Pixel(0.3f, 0.5f));
        // The touch is held still for some frames, so that the crate is taken before the finger
        // starts to move.
        Play(world, 0.1f);
        for (int i = 0; i <= 20; i++)
        {
            world.Device.Move(0, Pixel(0.3f - (i * 0.2f), 0.5f + (i * 0.2f)));
            world.Frame();
        }

        world.Device.Release(0, Pixel(-3.7f, 4.5f));
        Play(world, 0.2f);
        // The finger went 0.2 a frame, 12 units a second, to the left and up, and let go at (-3.7,
        // 4.5). A crate that was merely dropped there would not get past -4.5.
        Assert.True(crate.Position is { X: < -4.5f, Y: > 4.5f }, $"{crate.Position}");
    }

    /// <summary>The finger goes around at one speed and towards the middle and back at another.</summary>
    [Theory]
    [InlineData(0, 0, 0, 0.25)]
    [InlineData(1, 0, 0.3, 0.25)]
    [InlineData(40, 9, 0, 2.25)]
    [InlineData(40, 9, 7, 2.25)]
    [InlineData(60, 31, 50, 2.25)]
    [InlineData(60, 173, 0, 2.25)]
    [InlineData(9, 180, 0, 0.25)]
    public void Whatever_is_scribbled_falls_and_comes_to_rest(int steps, float turn, float swing, float highest)
    {
        using Files files = new(("Line.scene", "<object><LineRenderer world='false' width='0 0.4, 1 0.4'/><LineCollider/><Body damping='1'/></object>"),
            ("Scene.scene", $"<object><Pencil line='Line'/>{Floor}</object>"));
        files.Open("Scene");
        Vector2 Pixel(int i)
        {
            (float sin, float cos) = MathF.SinCos(i * turn * MathF.PI / 180);
            // The turn is in degrees but the swing in radians. The finger is 2 * cos(i * swing)
            // from the middle at (0, 3), so a swing of 0 keeps it on a circle, and 40 steps of 9
            // degrees close it.
            return files.World.Camera.WorldToScreen(new Vector3(0, 3, 0) + (new Vector3(cos, sin, 0) * 2 * MathF.Cos(i * swing)));
        }

        files.World.Device.Press(0, Pixel(0));
        for (int i = 1; i <= steps; i++)
        {
            // The frame comes before the move, so each point, the first one included, is seen for
            // a frame before the next replaces it; the frame after the loop does this for the
            // last.
            files.World.Frame();
            files.World.Device.Move(0, Pixel(i));
        }

        files.World.Frame();
        files.World.Device.Release(0, Pixel(steps));
        Play(files.World, 8);
        // The line comes into the scene only by being drawn, so its body cannot be looked up
        // earlier.
        Body line = files.World.Find<Body>()!;
        Bounds bounds = line.Get<LineCollider>()!.Bounds;
        Assert.False(line.IsAwake);
        // The line is 0.4 thick, so a dot or a flat bar lies with its middle at 0.2, and a circle
        // of radius 2 at 2.2. A middle under 0.1 would mean that it sank into the floor.
        Assert.InRange(bounds.Center.Y, 0.1f, highest);
    }

    /// <summary>
    /// Each mistake must be reported when the scene is opened, not when it is played. In the second
    /// row the sides from (0, 0) to (1, 1) and from (0, 1) to (1, 0) cross at (0.5, 0.5).
    /// </summary>
    [Theory]
    [InlineData("<PolygonCollider points='0 0, 1 1'/>", "a polygon needs at least three corners that do not lie on a line")]
    [InlineData("<PolygonCollider points='0 0, 1 1, 0 1, 1 0'/>", "this polygon crosses itself")]
    [InlineData("<HingeJoint/>", "a HingeJoint holds a Body, but Scene has none")]
    [InlineData("<Body mass='0'/>", "a body needs a mass above 0")]
    public void Authors_hear_of_impossible_things(string component, string expected)
    {
        using Files files = new(("Scene.scene", $"<object>\n{component}</object>"));
        Assert.Equal($"Scene.scene:2: {expected}", Assert.Throws<FormatException>(() => files.Open("Scene")).Message);
    }

    private static void Play(World world, float seconds)
    {
        // A part of a frame is played as a whole one, and zero seconds play none.
        for (int i = 0; i < seconds * World.FramesPerSecond; i++)
        {
            world.Frame();
        }
    }
}
