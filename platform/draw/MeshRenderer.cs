using System.Numerics;
using SkiaSharp;

namespace Platform.Draw;

/// <summary>A picture on triangles that can be pulled out of shape. Without triangles it lies there as it is.</summary>
public sealed class MeshRenderer : MaterialRenderer
{
    public Sprite? Sprite;
    public Color Color = Color.White;

    /// <summary>The corners, and for each triangle the numbers of its three.</summary>
    public List<Vector2> Vertices = [];
    public List<int> Triangles = [];

    /// <summary>What each corner shows: a point of the picture, in units from its pivot. If nothing is said, the one that lies there.</summary>
    public List<Vector2> Texels = [];

    private SKPoint[] corners = [];
    private SKPoint[] texels = [];
    private ushort[] triangles = [];

    protected internal override (Sprite? Sprite, float Size) Preview => (Sprite, Brush.SizeOf(Transform.Flat));

    protected internal override Box Reach
    {
        get
        {
            Box reach = Triangles.Count == 0 ? Sprite?.Frame ?? SpriteRenderer.Square : Box.Nowhere;
            foreach (Vector2 corner in Vertices)
            {
                reach |= new Box(corner, corner);
            }

            return reach.In(Transform.Flat);
        }
    }

    protected internal override void Draw(Brush brush)
    {
        if (Triangles.Count == 0)
        {
            brush.Draw(Sprite, Transform.Flat, Color * Tint, this);
            return;
        }

        Array.Resize(ref corners, Vertices.Count);
        Array.Resize(ref texels, Vertices.Count);
        Array.Resize(ref triangles, Triangles.Count);
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 texel = (Texels.Count > i ? Texels[i] : Vertices[i]) * Sprite.PixelsPerUnit;
            (corners[i], texels[i]) = (new SKPoint(Vertices[i].X, Vertices[i].Y), new SKPoint(texel.X, -texel.Y));
        }

        for (int i = 0; i < triangles.Length; i++)
        {
            triangles[i] = (ushort)Triangles[i];
        }

        using SKVertices surface = SKVertices.CreateCopy(SKVertexMode.Triangles, corners, texels, null, triangles);
        brush.DrawSurface(surface, null, Transform.Flat, Color * Tint, Sprite is null ? null : brush.ShaderOf(Sprite), this);
    }
}
