namespace Tamsel;

/// <summary>Hides the joins of the room: each thing directly below it is drawn on that side of a join where it is nearest to Abel.
/// A thing that has the state "Trodden" plays it when he steps on it.</summary>
public sealed class Level148Cellar : SceneComponent
{
    public Level148Controller controller = null!;

    /// <summary>How near he must come to step on a thing, in units.</summary>
    public float reach = 2.4f;

    private List<(Transform Place, Vector3 Home, ClipPlayer? Anim)> things = [];
    private Transform? lastTrodden;

    protected override void StartStep()
    {
        things = [.. Object.Children.Select(thing => (thing.Transform, thing.Transform.Position, thing.Get<ClipPlayer>()))];
        lastTrodden = things.Find(thing => thing.Anim is not null && Vector3.Distance(thing.Home, controller.abel.Transform.Position) < reach).Place;
    }

    protected override void FrameStep()
    {
        if (controller.isReached)
        {
            return; // he is pulled up, and the room stays below him
        }

        Vector3 abel = controller.abel.Transform.Position;
        Transform? trodden = null;
        foreach ((Transform place, Vector3 home, ClipPlayer? anim) in things)
        {
            Vector2 way = controller.TargetVec(abel, home);
            place.Position = abel + new Vector3(way, 0);
            if (anim is not null && way.Length() < reach)
            {
                trodden = place;
                if (place != lastTrodden)
                {
                    anim.PlayIfAny("Trodden");
                }
            }
        }

        lastTrodden = trodden;
    }
}
