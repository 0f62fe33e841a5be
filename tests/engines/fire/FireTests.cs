/*
 * Checks how fire spreads: a flame that lights torches, a fireball that seeks its targets, and an
 * arrow that can be set alight. The first two tests build small scenes of their own, while the
 * last loads the arrow from the game's content. Outcomes are gathered as names in a fixed order
 * and compared as text.
 */
using System.Numerics;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class FireTests
{
    /// <summary>The flame burns for a second in the middle. Told is what is alight after so many frames.</summary>
    [Theory]
    [InlineData(5, 9, "", 55, "Flame")]
    [InlineData(5, 9, "", 65, "")]
    [InlineData(0, 9, "", 5, "A")]
    [InlineData(0, 0, "", 5, "A")] // one flame lights one torch
    [InlineData(0, 9, "A", 5, "Flame A")]
    [InlineData(0, 0, "A", 5, "A B")]
    public void A_flame_is_used_up_by_the_first_unlit_torch(int a, int b, string lit, int frames, string expected)
    {
        using Stage stage = new($"""
            <object name="Flame" hidden="true"><Fire/><Body type="Kinematic"/><CircleCollider radius="1" trigger="true"/></object>
            <object name="A" at="{a} 0"><FireTarget fire="#Light"/><BoxCollider size="1 1" trigger="true"/><object name="Light" hidden="true"/></object>
            <object name="B" use="#A" at="{b} 0"/>
            """);
        if (lit != "")
        {
            // The torch is lit before the flame appears, so the flame meets it already burning and
            // must pass it by.
            stage[lit].Get<FireTarget>()!.OnFire();
        }

        // The flame's second starts here. At 60 frames a second, 55 and 65 frames lie on either
        // side of its end.
        stage["Flame"].Active = true;
        stage.Run(frames);
        // A torch counts only if its flag is set and its light is active as well. Flames come
        // before torches in the text.
        IEnumerable<SceneComponent> alight = [.. stage.World.FindAll<Fire>(), .. stage.World.FindAll<FireTarget>().Where(torch => torch.IsFired && torch.fire.Active)];
        Assert.Equal(expected, string.Join(' ', alight.Select(thing => thing.Object.Name)));
    }

    /// <summary>It flies at 6 units a second. A and B overlap from x 3 on, and B is listed first. Told is what has happened after two seconds.</summary>
    [Theory]
    [InlineData(0, 1, 0, 3, "", "A")]
    [InlineData(9, 8, 0, 3, "", "B")]
    [InlineData(0, 1, 0, 3, "hide", "B")]
    [InlineData(0, 1, 0, 3, "destroy", "B")]
    [InlineData(0, 1, 0, 0.2f, "", "")] // burnt out on the way
    [InlineData(0, 0, 30, -1, "", "flying 0 12 at 90")]
    [InlineData(0, 0, 0, 3, "", "flying 0 0 at 0")]
    [InlineData(2.5f, 2.5f, 0, 3, "", "A")]
    public void A_fireball_hits_the_first_target_that_it_is_in(float startX, float x, float y, float duration, string withA, string expected)
    {
        using Stage stage = new("""
            <object name="Ball" hidden="true"><Fireball/></object>
            <object name="A" at="3 0"><BoxCollider size="2 2"/></object>
            <object name="B" at="3.5 0"><BoxCollider size="1 2"/></object>
            """);
        // Both witnesses write to this one list, so a ball that hit twice would show up as two
        // names.
        List<string> events = [];
        foreach (string name in new[] { "B", "A" })
        {
            FireWitness witness = stage[name].Add<FireWitness>();
            (witness.col, witness.Events) = (stage[name].Get<Platform.Physics.BoxCollider>()!, events);
            // The targets go into the hidden template before it is cloned, and the clone is what
            // flies. B comes first, which decides the case from x 9: both boxes end at x 4, so the
            // ball enters them together and B is hit.
            stage.Get<Fireball>().targets.Add(witness);
        }

        // The second vector is a point to fly towards, not a direction: from 9 to 8 the ball flies
        // left. If both points are the same it stays where it is. In 0.2 seconds it covers 1.2
        // units and does not reach A, which begins at x 2.
        stage["Ball"].Clone().Get<Fireball>()!.Fire(new Vector2(startX, 0), new Vector2(x, y), 6, duration);
        // A goes only after the shot, so the ball in flight has to cope with a target that is
        // hidden or destroyed.
        stage["A"].Active = withA != "hide";
        if (withA == "destroy")
        {
            stage["A"].Destroy();
        }

        stage.Run(120);
        events.AddRange(stage.World.FindAll<Fireball>().Select(ball => ball.Transform).Select(at => $"flying {at.Position.X:0} {at.Position.Y:0} at {at.Angles.Z:0}"));
        Assert.Equal(expected, string.Join(", ", events));
    }

    [Fact]
    public void A_fire_arrow_burns_only_after_it_is_lit()
    {
        World world = RealGame.Backstage();
        FireArrow arrow = world.Content.Load("FireArrow").Get<FireArrow>()!;
        world.Add(arrow.Object);
        arrow.Shoot(Vector2.UnitX);
        // Shooting alone must not light the arrow.
        Assert.Equal((false, false), (arrow.IsFired, arrow.fire.ActiveInScene));
        arrow.OnFire();
        world.Run(2);
        Assert.Equal((true, true), (arrow.IsFired, arrow.fire.ActiveInScene));
    }

    /// <summary>
    /// A target that records its object's name when it is hit. It needs its collider and the shared
    /// list set before the ball flies.
    /// </summary>
    private sealed class FireWitness : FireballTarget
    {
        public List<string> Events { get; set; } = [];

        public override void Hit(Fireball fireball) => Events.Add(Object.Name);
    }
}
