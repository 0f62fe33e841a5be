using System.Numerics;
using Platform.Draw;
using Platform.Resources;
using Platform.Scene;

namespace Platform.Input;

/// <summary>Where a player's eye finds what a play-through names.</summary>
internal static class Aim
{
    /// <summary>The thing of that name that lies least deep, or nothing if it is hidden.</summary>
    public static SceneObject? Find(World world, string path)
    {
        string[] steps = path.Split('/');
        IEnumerable<SceneObject> level = world.Roots;
        while (level.Any())
        {
            SceneObject[] present = [.. level.Where(thing => thing.Active)];
            if (present.Where(thing => thing.Name == steps[0]).Select(thing => Descend(thing, steps)).FirstOrDefault(thing => thing?.ActiveInScene == true) is { } found)
            {
                return found;
            }

            level = present.SelectMany(thing => thing.Children);
        }

        return null;
    }

    private static SceneObject? Descend(SceneObject thing, string[] steps) =>
        steps.Skip(1).Aggregate((SceneObject?)thing, (found, step) => found?.FindBelow(step));

    public static string? ObstacleTo(World world, Spot spot) => At(world, spot) switch
    {
        null => $"{spot} is not there",
        { } pixel when !IsOnScreen(world, pixel) => $"{spot} is outside the screen",
        _ => null,
    };

    public static bool IsOnScreen(World world, Vector2 pixel) =>
        pixel.X >= 0 && pixel.Y >= 0 && pixel.X <= world.ScreenSize.X && pixel.Y <= world.ScreenSize.Y;

    /// <summary>The pixel where a finger touches it, or nothing if it is not there.</summary>
    public static Vector2? At(World world, Spot spot)
    {
        Vector3 offset = new(spot.Offset, 0);
        if (spot.Thing is null)
        {
            return world.Camera.WorldToScreen(offset);
        }

        if (Find(world, spot.Thing) is not { } thing)
        {
            return null;
        }

        Vector3 center = spot.Cell is { } cell && thing.Get<Board>() is { } board ? thing.Transform.ToWorld(board.PlaceOf(cell)) : CenterOf(thing);
        return world.Camera.WorldToScreen(center + offset);
    }

    /// <summary>The middle of its own picture, or of all that is drawn in it.</summary>
    private static Vector3 CenterOf(SceneObject thing) =>
        Painter.BoundsOf(thing.Get<SpriteRenderer>() is { } own ? [own] : thing.GetAllBelow<SpriteRenderer>()) is { } box
            ? new Vector3(box.Center, 0)
            : thing.Transform.Position;
}
