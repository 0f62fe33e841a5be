using System.Numerics;
using Platform.Draw;

namespace Platform.UI;

/// <summary>A text. It breaks into lines in its rectangle; without one it stands on its place.</summary>
public sealed class Label : Graphic
{
    public string Text = "";

    /// <summary>The message to show, by its number or name, in the language of the player.</summary>
    public string Message = "";

    /// <summary>The font, as far as it has all the letters.</summary>
    public Font? Font;
    public float FontSize = 30;

    /// <summary>The smallest and the largest size, of which the largest is taken that fits. Without a smallest one the size is fixed.</summary>
    public Vector2 BestFit;
    public float LineSpacing = 1;
    public Anchor Align = Anchor.Center;
    public Color Color = new(0.165f, 0.106f, 0.239f);

    /// <summary>The colour of an edge around the letters.</summary>
    public Color Outline;

    private Writing written;
    private TextLayout? layout;
    private (Color Letters, Color Edge, Sprite Picture)? print;

    protected internal override Box Reach => Ink.In(Place);

    /// <summary>What is written on, from the upper left corner of the rectangle.</summary>
    internal Box Ink => Lay().Ink;

    /// <summary>The upper left corner of the text. Letters are not mirrored with what they stand on.</summary>
    private Matrix3x2 Place
    {
        get
        {
            Box box = Transform.Area.Box;
            Matrix3x2 place = Transform.Flat;
            float side = place.GetDeterminant() < 0 ? -1 : 1;
            return Matrix3x2.CreateTranslation(box.Min.X - box.Center.X, box.Max.Y) * Matrix3x2.CreateScale(side, 1)
                * Matrix3x2.CreateTranslation(box.Center.X, 0) * place;
        }
    }

    protected override void CreateStep()
    {
        if (Message != "")
        {
            Text = World.FindMessage(Message, Object);
        }
    }

    private protected override void DrawPlain(Brush brush)
    {
        TextLayout text = Lay();
        if (IsPlain)
        {
            print = null;
            brush.Draw(text, Place, Color * Tint, Outline * Tint);
            return;
        }

        brush.Draw(Print(text, Color, Outline), Matrix3x2.CreateScale(Canvas.PixelsPerUnit) * Place, Tint, this);
    }

    private protected override Sprite? AddMesh(List<Vertex> mesh)
    {
        TextLayout text = Lay();
        Box box = Transform.Area.Box;
        foreach ((Box letter, bool hasColor) in text.Letters)
        {
            Box texels = new(letter.Min / Canvas.PixelsPerUnit, letter.Max / Canvas.PixelsPerUnit);
            Box place = letter.In(Matrix3x2.CreateTranslation(box.Min.X, box.Max.Y));
            AddQuad(mesh, place, texels, hasColor ? Color.White with { A = Color.A } : Color);
        }

        return Print(text, Color.White, default);
    }

    private Sprite Print(TextLayout text, Color color, Color edge)
    {
        if (print is not { } old || old.Letters != color || old.Edge != edge)
        {
            print = (color, edge, text.Print(color, edge));
        }

        return print.Value.Picture;
    }

    private TextLayout Lay()
    {
        Writing writing = new(Text, World.Language, Font, FontSize, BestFit, LineSpacing, Align, Transform.Area.Box.Size);
        if (layout is null || writing != written)
        {
            (written, layout, print) = (writing, Typesetter.Set(writing, World.Content.Fonts), null);
        }

        return layout;
    }
}
