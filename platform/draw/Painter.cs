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
    private readonly List<Renderer> renderers = [];
    private readonly List<Renderer> onScreen = [];
    private readonly List<Renderer> seen = [];
    private readonly List<SpriteMask> masks = [];
    private readonly List<Camera> cameras = [];
    private SKSurface? sheet;

    /// <summary>The first thing that dissolves must not wait for its holes.</summary>
    static Painter() => Task.Run(() => Holes.At(0));

    /// <summary>What is below an object, from back to front: the order in which it is drawn, picked and renumbered.</summary>
    public static List<Renderer> FromBack(SceneObject top, bool hiddenToo = false)
    {
        List<Renderer> found = top.GetAllBelow<Renderer>(hiddenToo);
        Sort(found);
        return found;
    }

    /// <summary>Gives everything of one kind below an object the orders from a number on, and leaves it as it is seen.
    /// A figure takes one number with all that hangs on it, so that two with the same are not woven together. Returns the next number.</summary>
    public static int Renumber<T>(SceneObject top, int order, bool hiddenToo = true)
        where T : Renderer
    {
        (SceneObject? figure, int figureOrder) = (null, 0);
        HashSet<T> taken = [.. top.GetAllBelow<T>(hiddenToo)];
        foreach (T thing in FromBack(top, hiddenToo: true).OfType<T>())
        {
            bool isOfFigure = figure is not null && thing.Order == figureOrder && IsWithin(thing.Object, figure);
            if (!isOfFigure && !taken.Contains(thing))
            {
                continue; // but the hidden faces of a figure go along, or they would be shown behind its head
            }

            (figure, figureOrder) = (isOfFigure ? figure : thing.Figure, thing.Order);
            thing.Order = isOfFigure ? order - 1 : order++;
        }

        return order;
    }

    /// <summary>The place in the world that some pictures fill together, or nothing if there are none.</summary>
    public static Box? BoundsOf(IReadOnlyCollection<SpriteRenderer> pictures)
    {
        Box bounds = Box.Nowhere;
        foreach (SpriteRenderer picture in pictures)
        {
            bounds |= (picture.Sprite?.Bounds ?? SpriteRenderer.Square).In(picture.Transform.Flat);
        }

        return pictures.Count > 0 ? bounds : null;
    }

    public void Draw(World world, SKCanvas canvas)
    {
        world.IsSeen = true;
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

    /// <summary>A number that stands for all that was drawn since it was last taken: the same picture has the same one. Drawn on an
    /// <see cref="SKNoDrawCanvas"/>, a world tells in a moment whether it has changed.</summary>
    public int TakeFingerprint() => brush.TakeFingerprint();

    public void Dispose()
    {
        sheet?.Dispose();
        brush.Dispose();
        keepInside.Dispose();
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

    private static bool IsWithin(SceneObject? thing, SceneObject top) => thing is not null && (thing == top || IsWithin(thing.Parent, top));

    private static int Compare(Renderer a, Renderer b)
    {
        int difference = a.Layer - b.Layer;
        difference = difference != 0 ? difference : a.Order.CompareTo(b.Order);
        difference = difference != 0 ? difference : b.Whole.Transform.Matrix.M43.CompareTo(a.Whole.Transform.Matrix.M43);
        difference = difference != 0 ? difference : a.Whole.Place - b.Whole.Place;
        difference = difference != 0 ? difference : a.Rank - b.Rank;
        return difference != 0 ? difference : a.Index - b.Index;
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
            found = group.Members;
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
        Shader? effect = camera.HasEffect ? camera.Effect ?? camera.World.Content.Shader("Past") : null;
        brush.Note((screen, camera.View, camera.Background, effect, effect?.Time is null ? 0 : camera.World.Time));
        if (effect is not null && canvas is not SKNoDrawCanvas)
        {
            DrawThroughEffect(camera, effect, canvas);
        }
        else
        {
            DrawView(camera, canvas);
        }

        canvas.Restore();
    }

    /// <summary>Draws on a sheet of its own first. What lies on the graphics card must be gone before the window is.</summary>
    private void DrawThroughEffect(Camera camera, Shader effect, SKCanvas canvas)
    {
        SKRectI area = canvas.DeviceClipBounds;
        if (sheet?.Canvas.DeviceClipBounds.Size != area.Size || sheet.Context != canvas.Context)
        {
            sheet?.Dispose();
            SKImageInfo size = new(area.Width, area.Height);
            sheet = canvas.Context is { } card ? SKSurface.Create(card, true, size) : SKSurface.Create(size);
        }

        if (sheet is not null)
        {
            SKMatrix place = canvas.TotalMatrix.PostConcat(SKMatrix.CreateTranslation(-area.Left, -area.Top));
            sheet.Canvas.SetMatrix(in place);
            sheet.Canvas.Clear();
            DrawView(camera, sheet.Canvas);
            using SKImage picture = sheet.Snapshot();
            brush.Begin(canvas, Matrix3x2.Identity, camera.World.Content.PixelDensity);
            brush.Cover(picture, area, effect, camera.World.Time);
        }
    }

    private void DrawView(Camera camera, SKCanvas canvas)
    {
        canvas.DrawColor(camera.Background.ToSkia(), SKBlendMode.SrcOver);
        brush.Begin(canvas, camera.ToCanvas, camera.World.Content.PixelDensity);
        seen.Clear();
        foreach (Renderer renderer in renderers)
        {
            if (camera.Sees(renderer.Object))
            {
                seen.Add(renderer);
            }
        }

        DrawAll(seen, canvas);
    }

    private void DrawAll(List<Renderer> things, SKCanvas canvas)
    {
        Sort(things);
        int next = 0;
        while (next < things.Count)
        {
            next = things[next].Mask == MaskMode.None ? DrawNext(things, next, things.Count, canvas) : DrawMasked(things, next, canvas);
        }
    }

    /// <summary>Draws a thing. A figure that dissolves or stands in water is drawn as a whole first. Returns who comes next.</summary>
    private int DrawNext(List<Renderer> things, int next, int end, SKCanvas canvas)
    {
        if (things[next] is not MaterialRenderer first || first is { Depth: <= 0, Loss: 0 })
        {
            Draw(things[next], canvas);
            return next + 1;
        }

        (int start, float depth, float loss) = (next, first.Depth, first.Loss);
        Box area = Box.Nowhere;
        for (; next < end && things[next] is MaterialRenderer part && part.Whole == first.Whole && (part.Depth, part.Loss) == (depth, loss); next++)
        {
            area |= part.Reach;
        }

        if (loss == 1)
        {
            return next;
        }

        BeginLayer(area, canvas);
        for (int i = start; i < next; i++)
        {
            Draw(things[i], canvas);
        }

        if (depth > 0)
        {
            DrawWater(first);
        }

        if (loss > 0 && first["_Softly"] > 0)
        {
            canvas.DrawColor(SKColors.Black.WithAlpha((byte)(255 * (1 - loss))), SKBlendMode.DstIn);
        }
        else if (loss > 0)
        {
            brush.Dissolve(first.Whole.Transform.Flat.Translation, first["_Seed"], loss);
        }

        canvas.Restore();
        canvas.Restore();
        return next;
    }

    private void DrawWater(MaterialRenderer first)
    {
        Box figure = first.Frame;
        float sway = 0.3f * MathF.Sin(first.World.Time);
        float surface = float.Lerp(figure.Min.Y, figure.Max.Y, (first.Depth * 1.08f) - 0.04f); // the ripples are gone at both ends
        brush.Mode = SKBlendMode.SrcATop;
        brush.Draw(first.World.Content.Water, Matrix3x2.CreateTranslation(figure.Center.X + sway, surface), Color.White);
        brush.Mode = SKBlendMode.SrcOver;
    }

    private void Draw(Renderer thing, SKCanvas canvas)
    {
        thing.Draw(brush);
        if (thing is Backdrop backdrop)
        {
            Matrix3x2 view = brush.View;
            foreach (Matrix3x2 copy in backdrop.FindCopies())
            {
                brush.View = copy * view;
                canvas.Save();
                backdrop.Cut(brush);
                DrawAll(backdrop.Members, canvas);
                canvas.Restore();
            }

            brush.View = view;
        }
        else if (thing is Group group)
        {
            DrawAll(group.Members, canvas);
            group.EndDraw(brush);
        }
    }

    /// <summary>Draws neighbours with the same masks on a layer of their own, as small as can be. Returns who comes next.</summary>
    private int DrawMasked(List<Renderer> things, int next, SKCanvas canvas)
    {
        Renderer first = things[next];
        Box area = Box.Nowhere;
        int end = next;
        for (; end < things.Count && HaveSameMasks(first, things[end]); end++)
        {
            area |= things[end].Reach;
        }

        Box holes = Box.Nowhere;
        foreach (SpriteMask mask in masks)
        {
            holes |= mask.Covers(first) ? mask.Area : Box.Nowhere;
        }

        bool isInside = first.Mask == MaskMode.Inside;
        brush.Note(isInside);
        bool isCut = !(area & holes).IsEmpty;
        if (isCut)
        {
            BeginLayer(isInside ? area & holes : area, canvas);
        }

        while (next < end && (isCut || !isInside))
        {
            next = DrawNext(things, next, end, canvas);
        }

        if (isCut)
        {
            ApplyMasks(first, isInside, canvas);
            canvas.Restore();
            canvas.Restore();
        }

        return end;
    }

    private void BeginLayer(Box area, SKCanvas canvas)
    {
        canvas.Save();
        brush.MoveTo(Matrix3x2.Identity);
        canvas.ClipRect(Brush.ToSkia(area.Grow(0.05f)));
        canvas.SaveLayer();
    }

    private bool HaveSameMasks(Renderer a, Renderer b)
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

    private void ApplyMasks(Renderer masked, bool isInside, SKCanvas canvas)
    {
        if (isInside)
        {
            canvas.SaveLayer(keepInside);
        }

        brush.Mode = isInside ? SKBlendMode.SrcOver : SKBlendMode.DstOut;
        foreach (SpriteMask mask in masks)
        {
            if (mask.Covers(masked))
            {
                mask.Draw(brush);
            }
        }

        brush.Mode = SKBlendMode.SrcOver;
        if (isInside)
        {
            canvas.Restore();
        }
    }
}
