namespace Quorvik.UI;

/// <summary>A soft edge around a text or a picture: copies of it in a circle behind it.</summary>
public sealed class CircleOutlineEx : MeshEffect
{
    public Color m_EffectColor = new(0, 0, 0, 0.5f);

    /// <summary>The radius of the circle.</summary>
    public Vector2 m_EffectDistance = Vector2.One;

    /// <summary>Moves all copies, such as for a shadow.</summary>
    public Vector2 m_EffectOffset;

    /// <summary>How many copies there are.</summary>
    public int m_nEffectNumber = 4;

    /// <summary>Whether the edge pales with the letters.</summary>
    public bool m_UseGraphicAlpha = true;

    public override void ModifyMesh(List<Vertex> mesh)
    {
        int count = mesh.Count;
        for (int i = 0; i < m_nEffectNumber; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / m_nEffectNumber);
            Vector2 shift = (new Vector2(cos, sin) * m_EffectDistance) + m_EffectOffset;
            for (int k = i * count; k < (i + 1) * count; k++)
            {
                Vertex letter = mesh[k];
                mesh.Add(letter);
                float alpha = m_EffectColor.A * (m_UseGraphicAlpha ? letter.Color.A : 1);
                mesh[k] = letter with { Position = letter.Position + shift, Color = m_EffectColor with { A = alpha } };
            }
        }
    }
}
