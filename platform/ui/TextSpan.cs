/*
 * Cuts a marked text into pieces, each with the size and colour in force there. Read walks the
 * matches of Mark from left to right and keeps a stack of styles, so marks can nest: an opening
 * one pushes a changed copy of the top, a closing one pops it.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Platform.Draw;

namespace Platform.UI;

/// <summary>A piece of a text in one size and colour, which marks like &lt;size=38&gt; and &lt;color=#C72C62&gt; change up to their end.</summary>
internal readonly partial record struct TextSpan(string Text, float? Size, Color? Color)
{
    public static List<TextSpan> Read(string text)
    {
        List<TextSpan> spans = [];
        Stack<TextSpan> styles = new([default]);
        int start = 0;
        foreach (Match mark in Mark().Matches(text))
        {
            // Added even when empty: "<size=38>A</size>" gives "", "A" in 38 and "".
            spans.Add(styles.Peek() with { Text = text[start..mark.Index] });
            start = mark.Index + mark.Length;
            string value = mark.Groups[1].Value + mark.Groups[2].Value;
            if (value != "")
            {
                TextSpan around = styles.Peek();
                styles.Push(value[0] == '#'
                    ? around with { Color = Draw.Color.Parse(value) }
                    : around with { Size = float.Parse(value, CultureInfo.InvariantCulture) });
            }
            else if (styles.Count > 1)
            {
                // The bottom style stays, so Peek still finds one after a surplus closing mark.
                styles.Pop();
            }
        }

        spans.Add(styles.Peek() with { Text = text[start..] });
        return spans;
    }

    [GeneratedRegex(@"<size=(\d+)>|<color=(#[0-9A-Fa-f]{6})>|</(?:size|color)>")]
    private static partial Regex Mark();
}
