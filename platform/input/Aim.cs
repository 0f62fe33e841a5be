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

    /// <summary>Of those that are not hidden, the one that lies least deep.</summary>
    private static SceneObject? FindShown(IEnumerable<SceneObject> things, string[] steps)
    {
        while (things.Where(thing => thing.Active).ToArray() is { Length: > 0 } shown)
        {
            SceneObject? found = shown.Where(thing => thing.Name == steps[0])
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
