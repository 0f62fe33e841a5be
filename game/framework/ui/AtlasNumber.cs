using System.Globalization;

namespace Quorvik.UI;

/// <summary>A number made of pictures, one for each digit.</summary>
public sealed class AtlasNumber : SceneComponent
{
    /// <summary>The sheet of the digits. Its pictures are called like it, with "_0" to "_9" at the end.</summary>
    public string atlasFileName = "Digits";
    public Align align;

    /// <summary>The gap between the digits.</summary>
    public float padding;

    /// <summary>The digits it has made so far; a copy goes on with its own.</summary>
    public List<Image> numbers = [];

    private Sprite[]? sheet;
    private Color color = Color.White;

    /// <summary>Which point of the number lies on its place.</summary>
    public enum Align
    {
        Center,
        Left,
        Right,
    }

    public void SetNumber(int number)
    {
        sheet ??= [.. Enumerable.Range(0, 10).Select(digit => ResourceManager.LoadSprite(atlasFileName, $"{atlasFileName}_{digit}")!)];
        string digits = number.ToString(CultureInfo.InvariantCulture);
        while (numbers.Count < digits.Length)
        {
            numbers.Add(new SceneObject("Digit", Object).Add<Image>());
        }

        float width = sheet[0].Bounds.Size.X * Canvas.PixelsPerUnit;
        float whole = (digits.Length * (width + padding)) - padding;
        float left = align switch { Align.Left => 0, Align.Right => -whole, _ => -whole / 2 };
        for (int i = 0; i < numbers.Count; i++)
        {
            numbers[i].Object.Active = i < digits.Length;
            if (i < digits.Length)
            {
                numbers[i].Sprite = sheet[digits[i] - '0'];
                numbers[i].Color = color;
                numbers[i].Transform.Area.AnchoredPosition = new Vector2(left + (width / 2) + ((width + padding) * i), 0);
            }
        }
    }

    public void SetColor(Color color)
    {
        this.color = color;
        numbers.ForEach(digit => digit.Color = color);
    }
}
