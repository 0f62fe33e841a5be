/*
 * Checks bow, arrows and targets in small scenes written as markup, each held by a Stage for one
 * test. Stage.Play takes a script of fingers: "1 down 0 0, 1 to -2 0, 1 up" pulls the bow two
 * units to the left and lets go. Some tests shoot that way and read the clip, the aim and the
 * arrows in the world. Others clone the arrow and call Arrow.Shoot, which leaves the bow out of
 * it. The scene text in Archer is shared, and its {0} has to be replaced before a Stage reads it.
 */
using System.Globalization;
using System.Numerics;
using Platform.Motion;
using Platform.Physics;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class ArcheryTests
{
    /// <summary>
    /// The {0} takes further attributes of the BowController, or nothing. The Arrow is a hidden
    /// template for copies, and without gravity they fly straight, so their speed can be compared
    /// exactly.
    /// </summary>
    private const string Archer = """
        <object name="Archer"><SpriteRenderer/><BowController interaction="Drag" view="#Aim" arrowTransform="#Aim" maskTarnsform="#Power" archerAnim="#Archer" arrowTemplate="#Arrow" {0}/>
          <SimpleAnimationController/><ClipPlayer><clip name="Default"/><clip name="ShootIdle"/><clip name="Shoot"/></ClipPlayer>
          <object name="Aim" hidden="true"><object name="Power"/></object>
        </object>
        <object name="Arrow" tag="Arrow" hidden="true"><SpriteRenderer/><BoxCollider size="0.5 0.1" trigger="true"/><Body gravity="0"/><Arrow/></object>
        """;

    /// <summary>He stands in the middle. Told is where the arrow appears and how fast it flies.</summary>
    [Theory]
    [InlineData("", "-2 0", "5 0 at 5 0")]
    [InlineData("", "0 -9", "0 5 at 0 10")]
    [InlineData("", "-0.3 0", "")]
    [InlineData("minPower='0.7'", "-0.3 0", "5 0 at 0.75 0")]
    [InlineData("", "0 0", "")]
    [InlineData("isRestrictAngle='true' restrictAngleRanges='180 360'", "-4 0", "5 0 at 10 0")]
    [InlineData("isRestrictAngle='true' restrictAngleRanges='180 360'", "4 0", "")]
    [InlineData("isRestrictAngle='true' restrictAngleRanges='180 360'", "0 4", "")]
    [InlineData("restrictAngleRanges='180 360'", "0 4", "0 -5 at 0 -10")]
    [InlineData("isSetStartDistance='true' startDistance='1' arrowPower='20'", "-4 0", "1 0 at 20 0")]
    [InlineData("startDistance='1'", "-4 0", "5 0 at 10 0")]
    public void An_arrow_flies_against_the_pull(string bow, string pull, string expected)
    {
        using Stage stage = new(Archer.Replace("{0}", bow));
        int shots = 0;
        BowController archer = stage.Get<BowController>();
        archer.SetShootCallback(() => shots++);
        stage.Play($"1 down 0 0, 1 to {pull}");
        // The pull alone must already change the clip, before anything is shot.
        Assert.Equal("ShootIdle", stage.Get<ClipPlayer>().Playing);
        Assert.True(archer.IsDragging);
        // With time stopped the new arrow does not move on while the finger is lifted, so its
        // position is still the place where it appeared.
        World.Current.TimeScale = 0;
        stage.Play("1 up");
        Assert.Equal((expected == "" ? "Default" : "Shoot", false), (stage.Get<ClipPlayer>().Playing, stage["Aim"].Active));
        // A pull of 4 units is full power, which is speed 10 unless arrowPower says otherwise: 2
        // units give 5, and 9 units still give 10. A pull of 0.3 gives 0.75, too weak by default
        // but enough for a minPower of 0.7. The arrow appears 5 units along its flight, or at
        // startDistance if isSetStartDistance is set too. The angle range is measured on the pull,
        // not on the flight. No arrow gives an empty text, and Replace takes the sign off a
        // rounded -0.
        Assert.Equal(expected, string.Join(" and ", stage.World.FindAll<Arrow>().Select(arrow => string.Create(CultureInfo.InvariantCulture,
            $"{arrow.Transform.Position.X:0.##} {arrow.Transform.Position.Y:0.##} at {arrow.Get<Body>()!.Velocity.X:0.##} {arrow.Get<Body>()!.Velocity.Y:0.##}")).Select(text => text.Replace("-0 ", "0 "))));
        Assert.Equal(expected == "" ? 0 : 1, shots);
    }

    [Theory]
    [InlineData("pause, 1 up, resume")]
    [InlineData("2 down 3 3, 1 up, 2 up")]
    public void A_pause_or_a_second_finger_shoots_no_arrow(string interruption)
    {
        using Stage stage = new(Archer.Replace("{0}", ""));
        // In the first case the finger is lifted during the pause, in the second while another
        // finger is down. Neither the resume nor the lifting of the second finger may shoot later.
        stage.Play($"1 down 0 0, 1 to -2 0, {interruption}");
        Assert.Empty(stage.World.FindAll<Arrow>());
        Assert.Equal("Default", stage.Get<ClipPlayer>().Playing);
    }

    [Fact]
    public void The_aim_shows_direction_and_power_until_the_bow_is_taken_away()
    {
        using Stage stage = new(Archer.Replace("{0}", ""));
        BowController archer = stage.Get<BowController>();
        stage.Play("1 down 0 0, 1 to 0 -1");
        // A pull of one unit downwards aims up, at 90 degrees. One unit of four is a power of
        // 0.25, and the same number is the length of the power bar.
        Assert.Equal((90, 0.25f, 0.25f), (stage["Aim"].Transform.LocalAngles.Z, stage["Power"].Transform.LocalScale.X, archer.CurrentPower()));
        archer.DisableShoot = true;
        // No frame passes between setting DisableShoot and this line, so the aim must vanish and
        // the power drop within the setter.
        Assert.Equal((false, 0), (stage["Aim"].Active, archer.CurrentPower()));
        // Neither the pull that was under way nor a fresh one may shoot.
        stage.Play("1 to 0 -4, 1 up, 1 down 0 0, 1 to 0 -4, 1 up");
        Assert.Equal("Default", stage.Get<ClipPlayer>().Playing);
        Assert.Empty(stage.World.FindAll<Arrow>());
    }

    [Fact]
    public void The_aim_points_where_the_arrow_will_fly_even_if_he_is_turned_round()
    {
        using Stage stage = new($"<object faces='left'>{Archer.Replace("{0}", "")}</object>");
        stage.Play("1 down 0 0, 1 to -3 -3");
        // The parent faces left, so the local angle alone would not tell where the aim points.
        // Turning the X axis by the world rotation does: a pull to -3 -3 must give 0.707 0.707, up
        // and to the right.
        Vector3 aim = Vector3.Transform(Vector3.UnitX, stage["Aim"].Transform.Rotation);
        Assert.Equal((0.707f, 0.707f), (MathF.Round(aim.X, 3), MathF.Round(aim.Y, 3)));
    }

    [Fact]
    public void He_takes_the_bow_down_when_the_level_takes_no_touch()
    {
        using Stage stage = new(Archer.Replace("{0}", ""));
        // The finger is lifted while the level is locked, so the bow never gets an ordinary
        // release, and unlocking must not make up for it.
        stage.Play("1 down 0 0, 1 to 0 -4, lock, 1 up, unlock");
        Assert.Equal(("Default", false), (stage.Get<ClipPlayer>().Playing, stage["Aim"].Active));
        Assert.Empty(stage.World.FindAll<Arrow>());
    }

    /// <summary>Each arrow flies 2 units to the target, which is one unit wide. Told is what the player sees after each of them.</summary>
    [Theory]
    [InlineData("", "0 0", "dead")]
    [InlineData("hp='3'", "0 0", "hit 2, hit 1, dead")]
    [InlineData("hp='0'", "0 0", "hit 0, hit 0")]
    [InlineData("hp='3' arrowTime='0'", "0 0", "stuck 2, stuck 1, dead stuck")]
    [InlineData("", "0 14", "missed")]
    [InlineData("", "0 13.2", "dead")]
    [InlineData("allowOutofScreen='true'", "0 14", "dead")]
    public void Targets_count_their_hits(string target, string place, string expected)
    {
        using Stage stage = new($"""
            <object name="Target" at="{place}"><SpriteRenderer/><BoxCollider/><ArrowTarget {target} hideObjects="#Eye" arrowObject="#Stuck"/>
              <object name="Eye"/><object name="Stuck" hidden="true"/>
            </object>
            """ + Archer.Replace("{0}", "").Replace("<Arrow/>", "<Arrow screenRect='99 99'/>"));
        // The wide screenRect keeps arrows alive beyond the edge, so that a miss at height 14 is
        // up to the target and its allowOutofScreen.
        List<string> seen = [];
        // One arrow for each entry: "hit 2, hit 1, dead" shoots three at the same target, and its
        // hp falls by one each time. A target with hp 0 is hit again and again without dying.
        foreach (string _ in expected.Split(','))
        {
            ArrowTarget hit = stage.Get<ArrowTarget>();
            SceneObject arrow = stage["Arrow"].Clone();
            arrow.Transform.Position = stage["Target"].Transform.Position - new System.Numerics.Vector3(2, 0, 0);
            arrow.Get<Arrow>()!.Shoot(new(10, 0));
            stage.Run(15);
            // The variable still holds the clone, so this can turn true only through SceneObject's
            // own equality, which counts a destroyed object as null. The pattern "is null" would
            // miss it.
            bool isHit = arrow == null;
            // Looked at early because the stuck arrow may be gone after the next 45 frames. Seen
            // now and gone later is told as "hit", still there as "stuck"; with arrowTime 0 it
            // stays.
            bool isStuck = stage["Stuck"].Active;
            stage.Run(45);
            seen.Add($"{(!isHit ? "missed" : hit.IsDead ? "dead" : stage["Stuck"].Active ? "stuck" : isStuck ? "hit" : "nothing")}{(hit.IsDead || !isHit ? "" : $" {hit.hp}")}{(hit.IsDead && stage["Stuck"].Active ? " stuck" : "")}");
            // The eye is listed in hideObjects, which must go with the death and not with an
            // earlier hit.
            Assert.Equal(!hit.IsDead, stage["Eye"].Active);
        }

        Assert.Equal(expected, string.Join(", ", seen));
    }

    [Fact]
    public void An_arrow_hits_one_thing_only_and_a_dead_one_lets_it_through()
    {
        using Stage stage = new("""
            <object name="A" at="3 0"><SpriteRenderer/><BoxCollider/><ArrowTarget/></object>
            <object name="B" at="3 0"><SpriteRenderer/><BoxCollider/><ArrowTarget/></object>
            """ + Archer.Replace("{0}", "isSetStartDistance='true' startDistance='1'"));
        // Both targets stand in the same place at 3 0. The start distance of 1 matters, since by
        // default the arrow would appear at 5 and be past them already.
        List<ArrowTarget> targets = stage.World.FindAll<ArrowTarget>();
        stage.Play("1 down 0 0, 1 to -4 0, 1 up, wait 20");
        Assert.Single(targets, target => target.IsDead);
        // The second arrow meets the dead target in the same place and has to go through it to
        // kill the other.
        stage.Play("1 down 0 0, 1 to -4 0, 1 up, wait 20");
        Assert.All(targets, target => Assert.True(target.IsDead));
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void An_arrow_finds_the_star_when_it_may(bool isStarWanted, bool isBreakable, bool expected)
    {
        using Stage stage = new("""
            <object name="Apple" at="3 0"><SpriteRenderer/><BoxCollider enabled="false"/><StarArrowTarget star="#Star" hp="0"/></object>
            <object name="Star" hidden="true"><Star/><SpriteRenderer/></object>
            """ + Archer.Replace("{0}", "isSetStartDistance='true' startDistance='1'"), isStarWanted: isStarWanted);
        // The apple's collider is disabled in the markup, and nothing else in this test could make
        // it hittable. The star shows only if the stage wants one as well.
        stage.Get<StarArrowTarget>().SetBreakable(isBreakable);
        stage.Play("1 down 0 0, 1 to -4 0, 1 up, wait 20");
        Assert.Equal(expected, stage["Star"].Active);
    }

    [Fact]
    public void Arrows_go_after_a_while_or_behind_the_edge()
    {
        using Stage stage = new(Archer.Replace("{0}", ""));
        void Shoot(string kind, float speed)
        {
            SceneObject arrow = stage["Arrow"].Clone();
            // The name tells the two clones apart once one of them is gone.
            arrow.Name = kind;
            arrow.Get<Arrow>()!.Shoot(new(speed, 0));
        }

        Shoot("Slow", 1);
        Shoot("Fast", 10);
        stage.Run(50);
        // The counts add up over the runs. After 50 frames both fly, and after 60 the fast one is
        // behind the edge. The slow one is still there after 295 and gone after 305, by its age,
        // as it has come only a tenth of the fast one's way in the same time.
        Assert.Equal(2, stage.World.FindAll<Arrow>().Count);
        stage.Run(10);
        Assert.Equal("Slow", Assert.Single(stage.World.FindAll<Arrow>()).Object.Name);
        stage.Run(235);
        Assert.Single(stage.World.FindAll<Arrow>());
        stage.Run(10);
        Assert.Empty(stage.World.FindAll<Arrow>());
    }
}
