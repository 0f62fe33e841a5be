using System.Numerics;
using Platform.Draw;
using Platform.UI;

namespace Tests;

/// <summary>Puts green copies of everything at its left and right, behind it.</summary>
public sealed class Halo : MeshEffect
{
    public int Count { get; private set; }

    public override void ModifyMesh(List<Vertex> mesh)
    {
        Count = mesh.Count;
        Vertex Copy(Vertex vertex, float x) => vertex with { Position = vertex.Position + new Vector2(x, 0), Color = new Color(0, 1, 0) };
        mesh.InsertRange(0, [.. mesh.Select(vertex => Copy(vertex, -40)), .. mesh.Select(vertex => Copy(vertex, 40))]);
    }
}
