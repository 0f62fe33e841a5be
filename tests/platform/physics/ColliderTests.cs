/*
 * Checks colliders in small scenes written as text: how far their bounds reach, which points lie
 * inside them, and what a ray or a touch meets. Each test opens its scene through Files, asks a
 * collider or the World that holds the scene, and compares the answer with names and numbers that
 * can be worked out by hand. Art supplies the pictures from which colliders without a size take
 * theirs.
 */
using System.Numerics;
using Platform.Physics;
using Platform.Scene;
using Xunit;

namespace Tests;

public sealed class ColliderTests
{
    /// <summary>
    /// One unit of a scene is 100 units of this drawing, and y is turned over, since SVG counts
    /// downwards. Plate has its pivot in the middle of its lower edge, so it reaches from -2 0 to 2
    /// 2. Shadow is wider than Body and would show in the bounds of Man if it were counted.
    /// </summary>
    private const string Art = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="-400 -400 800 800">
          <g id="Plate" data-pivot="0 100"><rect x="-200" y="-100" width="400" height="200" fill="#FF0000"/></g>
          <g id="Man" data-pivot="0 0">
            <g id="Shadow"><rect x="-300" y="-20" width="600" height="40" fill="#0000FF"/></g>
            <g id="Body" data-pivot="0 0"><rect x="-100" y="-300" width="200" height="300" fill="#FFFF00"/></g>
          </g>
        </svg>
        """;

    /// <summary>Left, bottom, right and top.</summary>
    [Theory]
    [InlineData("<object sprite='A/Plate'><BoxCollider/></object>", "-2 0 2 2")]
    [InlineData("<object sprite='A/Plate'><BoxCollider size='1 1'/></object>", "-0.5 0.5 0.5 1.5")]
    [InlineData("<object sprite='A/Plate'><BoxCollider offset='0 0'/></object>", "-2 -1 2 1")]
    [InlineData("<object sprite='A/Plate' at='3 0' turn='90' scale='0.5'><BoxCollider/></object>", "2 -1 3 1")]
    [InlineData("<object figure='A/Man'><BoxCollider/></object>", "-1 0 1 3")]
    [InlineData("<object><object sprite='A/Plate' at='1 0'/><CircleCollider/></object>", "-0.5 -0.5 2.5 2.5")]
    [InlineData("<object faces='left'><object at='1 0'><BoxCollider size='1 2' offset='1 0'/></object></object>", "-2.5 -1 -1.5 1")]
    [InlineData("<object turn='45'><BoxCollider size='2 2'/></object>", "-1.4142 -1.4142 1.4142 1.4142")]
    [InlineData("<object turn='45'><CircleCollider radius='1'/></object>", "-1 -1 1 1")]
    [InlineData("<object turn='90' scale='2'><CapsuleCollider size='1 3'/></object>", "-3 -1 3 1")]
    [InlineData("<object at='1 1'><PolygonCollider points='0 0, 2 0, 0 3'/></object>", "1 1 3 4")]
    public void Bounds_lie_around_what_is_seen(string thing, string expected)
    {
        using Files files = new(("A.svg", Art), ("Scene.scene", $"<object>{thing}</object>"));
        // In the fourth case the plate of 4 by 2 is halved, which brings its middle from 0 1 to 0
        // 0.5; the turn to the left takes that to -0.5 0 and makes the plate 1 wide and 2 high.
        // Around 3 0 this gives 2 -1 3 1.
        Bounds bounds = files.Open("Scene").GetBelow<Collider>()!.Bounds;
        float[] sides = Array.ConvertAll(expected.Split(' '), float.Parse);
        // All four sides are compared as one vector, within 0.001 because the roots of 2 above are
        // rounded.
        Assert.Equal(0, Vector4.Distance(new(bounds.Min.X, bounds.Min.Y, bounds.Max.X, bounds.Max.Y), new(sides)), 0.001f);
        Assert.Equal((0, 0), (bounds.Min.Z, bounds.Max.Z));
    }

    /// <summary>The stone is 2 units wide and stands at 0.</summary>
    [Theory]
    [InlineData("at='2 2'", true)]
    [InlineData("at='2.01 0'", false)]
    [InlineData("at='0 0 0.1'", false)]
    [InlineData("at='0 0' hidden='true'", false)]
    [InlineData("at='0 0'", false, "enabled='false'")]
    public void Bounds_touch_with_their_sides_and_in_depth(string place, bool expected, string how = "")
    {
        using Files files = new(("Scene.scene", $"""
            <object><object name="Stone"><BoxCollider size="2 2"/></object><object name="Other" {place}><BoxCollider size="2 2" {how}/></object></object>
            """));
        SceneObject scene = files.Open("Scene");
        Bounds stone = scene.FindBelow("Stone")!.Get<Collider>()!.Bounds;
        // The stone ends at 1 1, so the other one at 2 2 shares only that corner and still
        // overlaps, while 2.01 leaves a gap. A hidden or disabled collider can be asked for its
        // bounds, but they overlap nothing.
        Assert.Equal(expected, stone.Overlaps(scene.FindBelow("Other")!.Get<Collider>()!.Bounds));
    }

    [Fact]
    public void A_collider_follows_code_clips_and_parents_at_once()
    {
        using Files files = new(("Scene.scene", """
            <object>
              <object name="Hand"><ClipPlayer><clip name="Default"><key at="0" move="0 5"/></clip></ClipPlayer>
                <object name="Ball" at="1 0"><CircleCollider radius="1"/></object></object>
            </object>
            """));
        CircleCollider ball = files.Open("Scene").GetBelow<CircleCollider>()!;
        // The frame lets the clip put Hand at 0 5, which carries Ball to 1 5.
        files.World.Frame();
        Assert.Equal(new Vector3(1, 5, 0), ball.Bounds.Center);
        // No frame runs after these two changes, so bounds remembered from the last one would
        // fail: the middle is now 2 5 and the radius 2.
        ball.Object.Parent!.Transform.Position += Vector3.UnitX;
        ball.Radius = 2;
        Assert.Equal(new Bounds(new Vector3(0, 3, 0), new Vector3(4, 7, 0)), ball.Bounds);
    }

    /// <summary>
    /// Each outside point lies within the bounds, so testing those alone would fail. The turned
    /// square ends where |x| + |y| is 1.414, and 0.8 + 0.8 is beyond that. The capsule is round
    /// above y = 1, and 0.9 1.9 is 1.27 away from 0 1, more than its radius of 1.
    /// </summary>
    [Theory]
    [InlineData("<object turn='45'><BoxCollider size='2 2'/></object>", "0 1.4", "0.8 0.8")]
    [InlineData("<object><CircleCollider radius='1'/></object>", "0 1", "0.8 0.8")]
    [InlineData("<object><CapsuleCollider size='2 4'/></object>", "0.9 1", "0.9 1.9")]
    [InlineData("<object><PolygonCollider points='-2 0, 2 0, 2 2, 1 2, 1 1, -1 1, -1 2, -2 2'/></object>", "-1.5 1.5", "0 1.5")]
    public void A_point_is_tested_against_the_very_shape(string thing, string inside, string outside)
    {
        using Files files = new(("Scene.scene", $"<object>{thing}</object>"));
        Collider collider = files.Open("Scene").GetBelow<Collider>()!;
        Assert.Equal((true, false), (collider.Contains(Point(inside)), collider.Contains(Point(outside))));
    }

    /// <summary>A fly hangs in the air above two floors, the lower one with a point; there is a trigger around the upper one.</summary>
    [Theory]
    [InlineData("0 9", "0 -1", 20, "", "Zone 3, Upper 4, Lower 8")]
    [InlineData("0 9", "0 -1", 20, "Floor", "Upper 4, Lower 8")]
    [InlineData("0 9", "0 -1", 7.9, "Floor", "Upper 4")]
    [InlineData("0 9", "0 1", 20, "", "")]
    [InlineData("0 4.5", "0 -1", 20, "Floor Default", "Upper 0, Zone 0, Lower 3.5")]
    [InlineData("0 4.5", "0 0", 20, "", "Upper 0, Zone 0")]
    [InlineData("-9 4.5", "2 0", 20, "Floor", "Upper 7")]
    [InlineData("1.9 9", "0 -1", 20, "Floor", "Upper 4, Wide 9.9")]
    public void A_ray_meets_everything_on_its_way(string from, string direction, float length, string layers, string expected)
    {
        using Files files = new(("Scene.scene", """
            <object>
              <object name="Lower" physics="Floor" turn="45"><BoxCollider size="1.41421356 1.41421356"/></object>
              <object name="Wide" physics="Floor" at="2 -1.6"><BoxCollider size="1 1.4"/></object>
              <object name="Upper" physics="Floor" at="0 4.5"><BoxCollider size="4 1"/></object>
              <object name="Zone" at="0 4.5"><BoxCollider size="4 3" trigger="true"/></object>
              <object name="Off" at="0 7"><BoxCollider enabled="false" size="9 1"/></object>
            </object>
            """));
        files.Open("Scene");
        Vector3 way = Point(direction);
        // No layers means all of them, and Zone, which names none, answers to Default. A start
        // inside a box counts as distance 0, even without a direction. The length of the direction
        // does not matter: 2 0 from -9 meets the side at -2 after 7, not 3.5.
        RayHit[] hits = files.World.RayAll(Point(from), new Vector2(way.X, way.Y), length, layers.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        // Lower stands on a corner with its point at y = 1, hence 8 from y = 9. At x = 1.9 the ray
        // passes it by and meets the top of Wide at -0.9.
        Assert.Equal(expected, string.Join(", ", hits.Select(hit => $"{hit.Collider.Object} {hit.Distance:0.##}")));
    }

    /// <summary>
    /// The higher order puts Front before Back. Badge is scaled by Front as well as by itself and
    /// covers y from 1 to 1.6. Zone has no picture and comes last.
    /// </summary>
    [Theory]
    [InlineData("0 0", "Front Back Zone")]
    [InlineData("1.5 0", "Back Zone")]
    [InlineData("0 1.3", "Badge Zone")]
    [InlineData("0 5", "")]
    public void The_picture_in_front_is_touched(string point, string expected)
    {
        using Files files = new(("A.svg", Art), ("Scene.scene", """
            <object>
              <object name="Front" sprite="A/Plate" at="0 -1" scale="0.5 1" order="5"><BoxCollider/>
                <object name="Badge" sprite="A/Plate" at="0 2" scale="0.3"><BoxCollider/></object></object>
              <object name="Back" sprite="A/Plate" at="0 -1"><BoxCollider/></object>
              <object name="Zone"><BoxCollider size="9 4"/></object>
            </object>
            """));
        files.Open("Scene");
        Assert.Equal(expected, string.Join(' ', files.World.CollidersFromFront(Point(point)).ToArray().Select(collider => collider.Object)));
        // Where nothing is touched, both sides are empty strings: Split gives one, and so does a
        // null printed.
        Assert.Equal(expected.Split(' ')[0], $"{files.World.FrontColliderAt(Point(point))?.Object}");
    }

    [Fact]
    public void A_ray_into_the_depth_meets_the_nearest_box()
    {
        using Files files = new(("Scene.scene", """
            <object><object name="Far" at="0 0 5"><BoxCollider size="2 2"/></object><object name="Near"><CircleCollider radius="1"/></object></object>
            """));
        files.Open("Scene");
        string Met(Vector3 from, Vector3 direction) => string.Join(", ", files.World.DeepRayAll(from, direction, 2000)
            .ToArray().Select(hit => $"{hit.Collider.Object} {hit.Distance}"));
        // Near is written after Far, yet comes first because hits are sorted by distance.
        Assert.Equal("Near 10, Far 15", Met(new Vector3(0.5f, 0.5f, -10), Vector3.UnitZ));
        Assert.Equal("", Met(new Vector3(1.5f, 0, -10), Vector3.UnitZ));
        // Flat as it is, the circle is also met from its side, at x = -1.
        Assert.Equal("Near 4", Met(new Vector3(-5, 0, 0), Vector3.UnitX));
    }

    [Fact]
    public void Questions_leave_no_garbage()
    {
        using Files files = new(("A.svg", Art), ("Scene.scene", """
            <object><object sprite="A/Plate" physics="Floor"><BoxCollider/></object><object sprite="A/Plate" turn="30"><CapsuleCollider/></object></object>
            """));
        // Found outside Ask, so that the search is not measured.
        Collider plate = files.Open("Scene").GetBelow<Collider>()!;
        Assert.Equal(0, Garbage.Of(Ask, times: 300));

        void Ask()
        {
            files.World.Frame();
            // The bounds overlap themselves, so && goes on to Contains and both are measured.
            _ = plate.Bounds.Overlaps(plate.Bounds) && plate.Contains(default);
            _ = files.World.CollidersAt(default);
            _ = files.World.RayAll(new Vector3(0, 5, 0), -Vector2.UnitY, 10, "Floor", "Default");
        }
    }

    /// <summary>
    /// Anything but two numbers gives the origin.
    /// </summary>
    private static Vector3 Point(string numbers) => numbers.Split(' ') is [var x, var y] ? new Vector3(float.Parse(x), float.Parse(y), 0) : default;
}
