/*
 * Draws a control in one of two ways. Without an enabled MeshEffect the subclass draws itself in
 * DrawPlain. With one, DrawMesh has the subclass fill the list in AddMesh, lets the effects change
 * it, and hands the triangles to the brush with the sprite that AddMesh returned as their texture.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Scene;
using SkiaSharp;

namespace Platform.UI;

/// <summary>What is seen of a control.</summary>
public abstract class Graphic : MaterialRenderer
{
    private readonly List<Vertex> mesh = [];

    protected internal override void Draw(Brush brush)
    {
        if (Get<MeshEffect>() is { Enabled: true })
        {
            DrawMesh(brush);
        }
        else
        {
            DrawPlain(brush);
        }
    }

    private protected abstract void DrawPlain(Brush brush);

    /// <summary>Adds all triangles, and tells from which picture they are cut.</summary>
    private protected abstract Sprite? AddMesh(List<Vertex> mesh);

    /// <param name="mesh">Gets two more triangles.</param>
    /// <param name="place">The rectangle that they fill.</param>
    /// <param name="texels">The part of the picture that they show.</param>
    /// <param name="color">The tint.</param>
    private protected static void AddQuad(List<Vertex> mesh, Box place, Box texels, Color color)
    {
        Vertex At(float x, float y) => new(place.Min + (place.Size * new Vector2(x, y)), color, texels.Min + (texels.Size * new Vector2(x, y)));
        // The corner (0, 0) is Min and (1, 1) is Max, and both triangles share that diagonal. Its
        // ends are added twice, so an effect can move either triangle alone.
        mesh.AddRange([At(0, 0), At(0, 1), At(1, 1), At(1, 1), At(1, 0), At(0, 0)]);
    }

    private void DrawMesh(Brush brush)
    {
        mesh.Clear();
        Sprite? picture = AddMesh(mesh);
        // Effects run in the order of the component list, each on what the one before left.
        foreach (SceneComponent component in Object.ComponentList)
        {
            if (component is MeshEffect { Enabled: true } effect)
            {
                effect.ModifyMesh(mesh);
            }
        }

        using SKVertices triangles = SKVertices.CreateCopy(
            SKVertexMode.Triangles,
            [.. mesh.Select(vertex => new SKPoint(vertex.Position.X, vertex.Position.Y))],
            [.. mesh.Select(vertex => new SKPoint(vertex.Texel.X * Sprite.PixelsPerUnit, -vertex.Texel.Y * Sprite.PixelsPerUnit))],
            [.. mesh.Select(vertex => (SKColor)vertex.Color.ToSkia())]);
        float size = Brush.SizeOf(Transform.Flat) * Canvas.PixelsPerUnit;
        // Tint goes in here for all triangles, so AddMesh must leave it out of the vertex colours,
        // or it would count twice.
        brush.DrawSurface(triangles, null, Transform.Flat, Tint, picture is null ? null : brush.ShaderOf(picture, size), null);
    }
}
