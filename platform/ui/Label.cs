using System.Numerics;
using Platform.Draw;

namespace Platform.UI;

/// <summary>A text. It breaks into lines in its rectangle; without one it stands on its place.</summary>
public sealed class Label : Renderer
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

    protected override void CreateStep()
    {
        if (Message != "")
        {
            Text = World.FindMessage(Message, Object);
        }
    }

    protected internal override void Draw(Brush brush)
    {
        if (Text == "")
        {
            return;
        }

        Box box = Transform.Area.Box;
        Matrix3x2 place = Transform.Flat;
        if (place.GetDeterminant() < 0)
        {
            place = Matrix3x2.CreateScale(-1, 1, box.Center) * place; // letters are not mirrored with what they stand on
        }

        Writing writing = new(Text, World.Language, Font, FontSize, BestFit, LineSpacing, Align, box.Size);
        if (layout is null || writing != written)
        {
            (written, layout) = (writing, new TextLayout(writing, World.Content.Fonts));
        }

        brush.Draw(layout, Matrix3x2.CreateTranslation(box.Min.X, box.Max.Y) * place, Color * Tint, Outline * Tint);
    }
}
