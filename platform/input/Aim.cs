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
    /// <summary>The thing of that name that lies least deep, or nothing if it is hidden.</summary>
    public static SceneObject? Find(World world, string path)
    {
        string[] steps = path.Split('/');
        IEnumerable<SceneObject> level = world.Roots;
        while (level.Any())
        {
            SceneObject[] present = [.. level.Where(thing => thing.Active)];
            SceneObject? found = present.Where(thing => thing.Name == steps[0]).Select(thing => thing.Follow(steps))
                .FirstOrDefault(thing => thing is { ActiveInScene: true });
            if (found is not null)
            {
                return found;
            }

            level = present.SelectMany(thing => thing.Children);
        }

        return null;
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
            return world.Find<IPlayable>() is { TakesInput: false } ? "the level takes no touch" : null;
        }

        SceneObject? thing = spot.Thing is null ? null : Find(world, spot.Thing);
        bool isCovered = thing is not null && !IsIn(thing, control) && !IsIn(control, thing);
        bool isPale = !world.EventSystem.Enabled || control.GetAbove<Button>() is { IsInteractable: false };
        return isCovered ? $"{spot} lies behind {control}" : isPale ? $"{spot} cannot be pressed" : null;
    }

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

        Vector3 center = spot.Cell is { } cell
            ? thing.Transform.ToWorld((thing.Get<Board>() ?? throw new FormatException($"there is no board on {thing}")).PlaceOf(cell))
            : CenterOf(thing);
        return IsOverScene(thing)
            ? new Vector2(center.X, center.Y) + (spot.Offset * Canvas.PixelsPerUnit * world.ScreenSize.Y / Canvas.Height)
            : world.Camera.WorldToScreen(center + offset);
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
