using System.Globalization;

namespace Quorvik.UI;

/// <summary>A number that counts up or down to what it shall show, fast at first.</summary>
public sealed class AnimationNumber : SceneComponent
{
    public Style style;
    public AtlasNumber? atlasNumber;
    public Label? text;

    private int current;

    /// <summary>What it is written with.</summary>
    public enum Style
    {
        Atlas,
        Text,
    }

    /// <summary>The number it shows in the end.</summary>
    public int value { get; private set; }

    public void SetNumber(int val, bool anim)
    {
        value = val;
        if (!anim)
        {
            Show(val);
        }
    }

    protected override void FrameStep()
    {
        int missing = value - current;
        if (missing != 0)
        {
            int quarter = missing / 4;
            Show(current + (quarter != 0 ? quarter : Math.Sign(missing)));
        }
    }

    private void Show(int number)
    {
        current = number;
        if (style == Style.Atlas)
        {
            atlasNumber?.SetNumber(number);
        }
        else if (text != null)
        {
            text.Text = number.ToString(CultureInfo.InvariantCulture);
        }
    }
}
