using System.Numerics;
using Platform.Scene;
using Platform.UI;
using SkiaSharp;

namespace Platform.Draw;

/// <summary>Draws a world on any canvas, with or without a window.</summary>
public sealed class Painter : IDisposable
{
    private readonly Brush brush = new();
    private readonly SKPaint keepInside = new() { BlendMode = SKBlendMode.DstIn };
    private readonly SKPaint cutOut = new() { BlendMode = SKBlendMode.DstOut };
    private readonly List<Renderer> renderers = [];
    private readonly List<Renderer> onScreen = [];
    private readonly List<SpriteMask> masks = [];
    private readonly List<Camera> cameras = [];

    /// <summary>What is below an object, from back to front: the order in which it is drawn, picked and renumbered.</summary>
    public static List<Renderer> FromBack(SceneObject top, bool hiddenToo = false)
    {
        List<Renderer> found = top.GetAllBelow<Renderer>(hiddenToo);
        Sort(found);
        return found;
    }

    /// <summary>The place in the world that some pictures fill together, or nothing if there are none.</summary>
    public static Box? BoundsOf(IReadOnlyCollection<SpriteRenderer> pictures)
    {
        (Vector2 min, Vector2 max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (SpriteRenderer picture in pictures)
        {
            Box own = picture.Sprite?.Bounds ?? new Box(new Vector2(-0.5f), new Vector2(0.5f));
            foreach (Vector2 corner in (ReadOnlySpan<Vector2>)[own.Min, new(own.Min.X, own.Max.Y), own.Max, new(own.Max.X, own.Min.Y)])
            {
                Vector2 point = Vector2.Transform(corner, picture.Transform.Flat);
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            }
        }

        return pictures.Count > 0 ? new Box(min, max) : null;
    }

    public void Draw(World world, SKCanvas canvas)
    {
        cameras.Clear();
        masks.Clear();
        renderers.Clear();
        onScreen.Clear();
        foreach (SceneObject root in world.Roots)
        {
            root.CollectBelow(cameras, hiddenToo: false);
            root.CollectBelow(masks, hiddenToo: false);
            Gather(root, Color.White, renderers);
        }

        if (cameras.Count == 0)
        {
            cameras.Add(world.Camera);
        }

        foreach (Camera camera in cameras)
        {
            if (camera.Enabled)
            {
                Draw(camera, canvas);
            }
        }

        brush.Begin(canvas, new Matrix3x2(1, 0, 0, -1, 0, world.ScreenSize.Y), world.Content.PixelDensity);
        canvas.Save();
        DrawAll(onScreen, canvas);
        canvas.Restore();
    }

    public void Dispose()
    {
        brush.Dispose();
        keepInside.Dispose();
        cutOut.Dispose();
    }

    /// <summary>The parts of a figure share the place of the first of them, so that no other figure comes between.</summary>
    internal static void Sort(List<Renderer> renderers)
    {
        for (int i = renderers.Count - 1; i >= 0; i--)
        {
            renderers[i].Index = i;
            renderers[i].Whole.Place = i;
        }

        renderers.Sort(Compare);
    }

    private static int Compare(Renderer a, Renderer b)
    {
        int difference = a.Layer - b.Layer;
        difference = difference != 0 ? difference : a.Order.CompareTo(b.Order);
        difference = difference != 0 ? difference : b.Whole.Transform.Matrix.M43.CompareTo(a.Whole.Transform.Matrix.M43);
        difference = difference != 0 ? difference : a.Whole.Place - b.Whole.Place;
        difference = difference != 0 ? difference : a.Rank - b.Rank;
        return difference != 0 ? difference : a.Index - b.Index;
    }

    private static bool HaveSameMasks(Renderer a, Renderer b, List<SpriteMask> masks)
    {
        foreach (SpriteMask mask in masks)
        {
            if (mask.Covers(a) != mask.Covers(b))
            {
                return false;
            }
        }

        return a.Mask == b.Mask;
    }

    private void Gather(SceneObject thing, Color tint, List<Renderer> found)
    {
        Group? group = thing.Get<Group>();
        if (!thing.Active || group is { Enabled: false })
        {
            return;
        }

        tint *= new Color(thing.Transform.Pose.Color);
        if (group is not null)
        {
            Canvas? screen = group as Canvas;
            screen?.Fit();
            (screen is { IsOnScreen: true } ? onScreen : found).Add(group);
            found = group.Content;
            found.Clear();
        }

        foreach (SceneComponent component in thing.ComponentList)
        {
            if (component is Renderer { Enabled: true } renderer && renderer != group)
            {
                renderer.Tint = tint;
                found.Add(renderer);
            }
        }

        foreach (SceneObject child in thing.ChildList)
        {
            Gather(child, tint, found);
        }
    }

    private void Draw(Camera camera, SKCanvas canvas)
    {
        Vector2 screen = camera.World.ScreenSize;
        canvas.Save();
        canvas.ClipRect(SKRect.Create(
            camera.View.X * screen.X, camera.View.Y * screen.Y, camera.View.Z * screen.X, camera.View.W * screen.Y));
        canvas.DrawColor(camera.Background.ToSkia(), SKBlendMode.SrcOver);
        brush.Begin(canvas, camera.ToCanvas, camera.World.Content.PixelDensity);
        DrawAll(renderers, canvas);
        canvas.Restore();
    }

    private void DrawAll(List<Renderer> things, SKCanvas canvas)
    {
        Sort(things);
        int next = 0;
        while (next < things.Count)
        {
            Renderer first = things[next];
            if (first.Mask == MaskMode.None)
            {
                Draw(first, canvas);
                next++;
                continue;
            }

            canvas.SaveLayer();
            while (next < things.Count && HaveSameMasks(first, things[next], masks))
            {
                Draw(things[next++], canvas);
            }

            ApplyMasks(first, canvas);
            canvas.Restore();
        }
    }

    private void Draw(Renderer thing, SKCanvas canvas)
    {
        thing.Draw(brush);
        if (thing is Group group)
        {
            DrawAll(group.Content, canvas);
            group.EndDraw(brush);
        }
    }

    private void ApplyMasks(Renderer masked, SKCanvas canvas)
    {
        canvas.SaveLayer(masked.Mask == MaskMode.Inside ? keepInside : cutOut);
        foreach (SpriteMask mask in masks)
        {
            if (mask is { Enabled: true, Sprite: not null } && mask.Covers(masked))
            {
                brush.Draw(mask.Sprite, mask.Transform.Flat, Color.White);
            }
        }

        canvas.Restore();
    }
}
