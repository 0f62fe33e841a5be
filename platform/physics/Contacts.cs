/*
 * Remembers which pairs of colliders touch and turns the changes into enter, stay and exit calls
 * on the components of both sides. Hits are gathered first; Update then compares the colliders,
 * adds hits that this search did not find, and treats pairs not seen again as parted. Everything
 * is written down as meetings before the first component is called, so the search is over when
 * game code runs. A hit counts for the next Update, which empties the list.
 */
using System.Numerics;
using Platform.Scene;

namespace Platform.Physics;

/// <summary>Finds out after each step what touches what, and tells both sides. At least one of them must have a body.</summary>
internal sealed class Contacts
{
    /// <summary>The solver lets things come to rest that near to each other.</summary>
    private const float Skin = 0.01f;

    /// <summary>
    /// The number is the step in which the pair last touched; an older one means that it has
    /// parted.
    /// </summary>
    private readonly Dictionary<Pair, int> touching = [];
    private readonly List<(Collider A, Collider B)> bounces = [];
    private readonly List<Meeting> meetings = [];
    private (Vector2 Min, Vector2 Max)[] reaches = [];
    private int step;

    public bool IsNone => touching.Count == 0;

    public void Update(List<Collider> colliders)
    {
        step++;
        meetings.Clear();
        Find(colliders);
        foreach ((Collider a, Collider b) in bounces)
        {
            // A hit may name the two in the other order than the search did. Taking the key that
            // is already there keeps one contact from counting as two.
            Pair pair = touching.ContainsKey(new Pair(b, a, false)) ? new(b, a, false) : new(a, b, false);
            if (touching.GetValueOrDefault(pair) != step)
            {
                // By now they may be far apart again, so no gap is too wide. If they stay apart,
                // the next step reports the exit.
                Compare(pair.A, pair.B, float.PositiveInfinity);
            }
        }

        bounces.Clear();
        foreach ((Pair pair, int last) in touching)
        {
            if (last != step)
            {
                // A dictionary may lose entries while it is walked through, but adding one here
                // would break the loop.
                touching.Remove(pair);
                meetings.Add(new Meeting(pair, Phase.Exit, default, 0));
            }
        }

        // from here on the game may change whatever it likes
        foreach (Meeting meeting in meetings)
        {
            Tell(meeting);
        }
    }

    /// <summary>What is fast may have hit something and left it within one step, so the solver tells of every hit.</summary>
    public void Hit(Collider a, Collider b) => bounces.Add((a, b));

    private void Find(List<Collider> colliders)
    {
        if (reaches.Length < colliders.Count)
        {
            reaches = new (Vector2, Vector2)[2 * colliders.Count];
        }

        for (int i = 0; i < colliders.Count; i++)
        {
            (Vector2 min, Vector2 max) = colliders[i].Reach;
            // Only the upper side grows, which is enough for either order: if one ends at 1 and
            // the other begins at 1.008, the stored 1.01 still meets it.
            max += new Vector2(Skin);
            reaches[i] = (min, max);
            for (int j = 0; j < i; j++)
            {
                // Different owners are required, which leaves out parts of the same body and also
                // two colliders without any, as both owners are null.
                if (reaches[j].Min.X <= max.X && min.X <= reaches[j].Max.X && reaches[j].Min.Y <= max.Y && min.Y <= reaches[j].Max.Y
                    && colliders[i].Owner != colliders[j].Owner && !colliders[i].GoesThrough(colliders[j])
                    && colliders[i].Owner is not { Simulated: false } && colliders[j].Owner is not { Simulated: false })
                {
                    Compare(colliders[j], colliders[i], Skin);
                }
            }
        }
    }

    private void Compare(Collider a, Collider b, float reach)
    {
        foreach (Hull piece in a.Hulls)
        {
            foreach (Hull other in b.Hulls)
            {
                if (piece.Gap(other, out Vector2 direction) <= reach)
                {
                    Pair pair = new(a, b, a.Trigger || b.Trigger);
                    // This must be looked up before the step is written below, or each first touch
                    // would seem to be a stay.
                    Phase phase = touching.ContainsKey(pair) ? Phase.Stay : Phase.Enter;
                    touching[pair] = step;
                    // Only the speed along the line between them counts: (3, 4) against a resting
                    // floor straight below gives 4.
                    Vector2 speed = (a.Limb.Twin?.Speed ?? default) - (b.Limb.Twin?.Speed ?? default);
                    Vector3 point = new(piece.Between(other, direction), 0);
                    meetings.Add(new Meeting(pair, phase, point, MathF.Abs(Vector2.Dot(speed, direction))));
                    // One meeting for each pair is enough, however many pieces touch.
                    return;
                }
            }
        }
    }

    /// <summary>Who has been hidden by an earlier meeting misses the others.</summary>
    private void Tell(Meeting meeting)
    {
        (Collider a, Collider b, _) = meeting.Pair;
        if (meeting.Phase == Phase.Exit || (a.IsThere && b.IsThere))
        {
            Tell(a, b, meeting);
            Tell(b, a, meeting);
        }
        else
        {
            // Forgotten without an exit, so touching again later counts as an enter.
            touching.Remove(meeting.Pair);
        }
    }

    /// <summary>The object with the collider hears of it, and so does the one with the body.</summary>
    private static void Tell(Collider who, Collider other, Meeting meeting)
    {
        Tell(who.Object, other, meeting);
        // Without this check, a collider on the body's own object would be told twice.
        if (who.Owner is { } body && body.Object != who.Object)
        {
            Tell(body.Object, other, meeting);
        }
    }

    private static void Tell(SceneObject thing, Collider other, Meeting meeting)
    {
        // The count is read anew each round, since a called component may change the list.
        for (int i = 0; i < thing.ComponentList.Count; i++)
        {
            if (thing.ComponentList[i] is not { IsRunning: true } component)
            {
                continue;
            }

            try
            {
                Tell(component, other, meeting);
            }
            catch (Exception error) when (thing.World?.Failed is { } failed)
            {
                failed(error);
            }
        }
    }

    private static void Tell(SceneComponent component, Collider other, Meeting meeting)
    {
        Contact contact = new(other, meeting.Point, meeting.Speed);
        switch (meeting.Phase, meeting.Pair.IsTrigger)
        {
            case (Phase.Enter, true): component.TriggerEnterStep(other); break;
            case (Phase.Stay, true): component.TriggerStayStep(other); break;
            case (Phase.Exit, true): component.TriggerExitStep(other); break;
            case (Phase.Enter, false): component.CollisionEnterStep(contact); break;
            case (Phase.Stay, false): component.CollisionStayStep(contact); break;
            case (Phase.Exit, false): component.CollisionExitStep(other); break;
        }
    }

    private enum Phase
    {
        Enter,
        Stay,
        Exit,
    }

    private readonly record struct Pair(Collider A, Collider B, bool IsTrigger);

    private readonly record struct Meeting(Pair Pair, Phase Phase, Vector3 Point, float Speed);
}
