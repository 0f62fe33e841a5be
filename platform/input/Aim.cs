using System.Numerics;
using Platform.Draw;
using Platform.Physics;
using Platform.Resources;
using Platform.Scene;
using Platform.UI;

namespace Platform.Input;

/// <summary>Where a player's eye finds what a play-through names.</summary>
internal static class Aim
{
    /// <summary>The thing of that name, or nothing if it is hidden. It is looked for in the open dialogs, then in the level, and in what
    /// the game has around the level only if the level has no such thing at all.</summary>
    public static SceneObject? Find(World world, string path)
    {
        string[] steps = path.Split('/');
        IEnumerable<SceneObject> dialogs = world.FindAll<IDialog>().Select(dialog => dialog.Object).Reverse();
        SceneObject? level = (world.Find<IPlayable>() as SceneComponent)?.Object;
        int first = Math.Max(0, world.Roots.FindIndex(root => IsIn(level, root)));
        return dialogs.Select(dialog => FindShown([dialog], steps)).FirstOrDefault(thing => thing is not null)
            ?? FindShown(world.Roots[first..], steps)
            ?? (level?.FindBelow(steps[0]) is null ? FindShown(world.Roots[..first], steps) : null);
    }

    /// <summary>What keeps a finger from touching it now, or nothing.</summary>
    public static string? ObstacleTo(World world, Spot spot)
    {
        if (At(world, spot) is not { } pixel)
        {
            return $"{spot} is not there";
        }

        if (!IsOnScreen(world, pixel))
        {
            return $"{spot} is outside the screen";
        }

        SceneObject? control = world.EventSystem.Pick(pixel);
        if (control is null)
        {
            return ObstacleToScene(world);
        }

        SceneObject? thing = spot.Thing is null ? null : Find(world, spot.Thing);
        bool isCovered = thing is not null && !IsIn(thing, control) && !IsIn(control, thing);
        bool isPale = !world.EventSystem.Enabled
            || (control.GetAbove<Button>() is { IsInteractable: false } button && button.Get<IDragHandler>() is not SceneComponent { Enabled: true });
        return isCovered ? $"{spot} lies behind {control}" : isPale ? $"{spot} cannot be pressed" : null;
    }

    public static string? ObstacleToScene(World world) => world.Find<IPlayable>() is { TakesInput: false } ? "the level takes no touch" : null;

    /// <summary>The pixels of a unit of the screen, whatever the camera sees.</summary>
    public static float PixelsPerUnit(World world) => Canvas.PixelsPerUnit * world.ScreenSize.Y / Canvas.Height;

    public static bool IsOnScreen(World world, Vector2 pixel) =>
        pixel.X >= 0 && pixel.Y >= 0 && pixel.X <= world.ScreenSize.X && pixel.Y <= world.ScreenSize.Y;

    /// <summary>The pixel where a finger touches it, or nothing if it is not there.</summary>
    public static Vector2? At(World world, Spot spot)
    {
        Vector3 offset = new(spot.Offset, 0);
        if (spot.Thing is null)
        {
            return spot.IsOfScreen ? (world.ScreenSize / 2) + (spot.Offset * PixelsPerUnit(world)) : world.Camera.WorldToScreen(offset);
        }

        if (Find(world, spot.Thing) is not { } thing)
        {
            return null;
        }

        Vector3 center = spot.Cell is { } cell
            ? thing.Transform.ToWorld((thing.Get<Board>() ?? throw new FormatException($"there is no board on {thing}")).PlaceOf(cell))
            : CenterOf(thing);
        return PixelOf(world, thing, center, spot.Offset);
    }

    /// <summary>Where it stands in the world, or nothing if it is not there. Unlike the middle of a picture, that does not flutter.</summary>
    public static Vector2? PlaceOf(World world, Spot spot, out SceneObject? thing)
    {
        thing = spot.Thing is null ? null : Find(world, spot.Thing);
        return thing is not null && spot.Cell is null && !IsOverScene(thing)
            ? thing.Transform.ToWorld(Vector3.Zero).AsVector2()
            : At(world, spot) is { } pixel ? world.Camera.ScreenToWorld(pixel).AsVector2() : null;
    }

    /// <summary>The point of the screen with the fewest things under it from which a finger can go that way, both in units.</summary>
    public static Vector2 FreeStart(World world, Vector2 way)
    {
        Vector2 Pixel(Vector2 point) => At(world, Spot.OfScreen(point))!.Value;
        return Enumerable.Range(-6, 13).SelectMany(x => Enumerable.Range(-12, 25).Select(y => new Vector2(x, y)))
            .Where(point => IsOnScreen(world, Pixel(point + way)) && world.EventSystem.Pick(Pixel(point)) is null)
            .OrderBy(point => world.CollidersAt(world.Camera.ScreenToWorld(Pixel(point))).Length).ThenBy(point => (point + (way / 2)).Length())
            .FirstOrDefault(-way / 2);
    }

    /// <summary>A pixel on each collider and button of the level that a finger can reach, each found only when its turn comes.</summary>
    public static IEnumerable<(SceneObject Thing, Vector2 Pixel)> Touchables(World world, SceneObject[] spared)
    {
        SceneObject? level = (world.Find<IPlayable>() as SceneComponent)?.Object;
        return (level?.GetAllBelow<SceneComponent>() ?? []).Where(part => part is Collider or Button).Select(part => part.Object).Distinct()
            .Where(thing => thing != null && thing.ActiveInScene && !spared.Any(other => IsIn(thing, other)))
            .Select(thing => (thing, Pixel: PixelOf(world, thing, CenterOf(thing), Vector2.Zero)))
            .Where(each => IsOnScreen(world, each.Pixel) && (world.EventSystem.Pick(each.Pixel) is not { } control || IsIn(control, level!)));
    }

    private static Vector2 PixelOf(World world, SceneObject thing, Vector3 center, Vector2 offset) => IsOverScene(thing)
        ? center.AsVector2() + (offset * PixelsPerUnit(world))
        : world.Camera.WorldToScreen(center + new Vector3(offset, 0));

    /// <summary>Of those that are not hidden, the one that lies least deep.</summary>
    private static SceneObject? FindShown(IEnumerable<SceneObject> things, string[] steps)
    {
        while (things.Where(thing => thing.Active).ToArray() is { Length: > 0 } shown)
        {
            SceneObject? found = shown.Where(thing => FieldValue.IsMeant(thing, steps[0]))
                .Select(thing => steps.Length == 1 ? thing : FindShown(thing.Children, steps[1..])).FirstOrDefault(thing => thing is not null);
            if (found is not null)
            {
                return found;
            }

            things = shown.SelectMany(thing => thing.Children);
        }

        return null;
    }

    private static bool IsIn(SceneObject? thing, SceneObject other) => thing is not null && (thing == other || IsIn(thing.Parent, other));

    /// <summary>Whether it lies on a canvas whose places are pixels of the screen.</summary>
    public static bool IsOverScene(SceneObject? thing) => thing is not null && (thing.Get<Canvas>() is { IsOnScreen: true } || IsOverScene(thing.Parent));

    /// <summary>The middle of what can be touched, or else of what is seen.</summary>
    private static Vector3 CenterOf(SceneObject thing)
    {
        if (thing.Transform.HasArea)
        {
            return thing.Transform.ToWorld(new Vector3(thing.Transform.Area.Box.Center, 0));
        }

        return thing.Get<Collider>()?.Bounds.Center
            ?? (Painter.BoundsOf(thing.GetAllBelow<SpriteRenderer>()) is { } box ? new Vector3(box.Center, 0) : thing.Transform.Position);
    }
}
