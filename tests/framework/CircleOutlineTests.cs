/*
 * Checks the mesh effect that outlines letters by putting shifted, darker copies of their vertices
 * in front of them in the list, where they are drawn first.
 */
using System.Numerics;
using Platform.Draw;
using Platform.UI;
using Quorvik.UI;
using Xunit;

namespace Tests;

public sealed class CircleOutlineTests
{
    [Fact]
    public void Copies_lie_in_a_circle_behind_the_letters()
    {
        List<Vertex> letters = [.. Enumerable.Range(0, 36).Select(i => new Vertex(new Vector2(i, 0), new Color(1, 1, 1, 0.5f), default))];
        List<Vertex> mesh = [.. letters];
        // With no copies asked for, the mesh must stay as it was.
        new CircleOutlineEx { m_nEffectNumber = 0 }.ModifyMesh(mesh);
        Assert.Equal(letters, mesh);

        new CircleOutlineEx { m_EffectDistance = new Vector2(2, 3), m_EffectOffset = new Vector2(0, 10) }.ModifyMesh(mesh);
        Assert.Equal(180, mesh.Count);
        Assert.Equal(letters, mesh[^36..]);
        // The first letter vertex is at 0 0, so its copies show the bare shift: the offset 0 10
        // plus 2 across or 3 up and down. Adding zero turns -0 into 0, which would print
        // differently.
        Assert.Equal(["<2, 10>", "<0, 13>", "<-2, 10>", "<0, 7>"], mesh.Take(144).Where((_, i) => i % 36 == 0)
            .Select(vertex => $"{new Vector2(MathF.Round(vertex.Position.X), MathF.Round(vertex.Position.Y)) + Vector2.Zero}"));
        Assert.All(mesh.Take(144), vertex => Assert.Equal(new Color(0, 0, 0, 0.25f), vertex.Color));
    }
}
