/*
 * Checks how a Label breaks, shrinks and colours its text by looking at the ink it leaves. The
 * constructor opens one scene with a white label before a black camera, a test changes the label,
 * and Draw runs a frame, paints and returns one rectangle for each band of rows with ink.
 * Positions in these rectangles are those of the bitmap, whose rows count from the top. xUnit
 * makes a new instance for each case, so no text or size carries over to the next.
 */
using System.Numerics;
using System.Security.Cryptography;
using Platform.Draw;
using Platform.Scene;
using Platform.UI;
using SkiaSharp;
using Xunit;

namespace Tests;

public sealed class LabelTests : IDisposable
{
    private readonly Files files = new(("Screen.scene", """
        <object><object><Canvas/><object name="Text"><Label color="#FFFFFF"/></object></object><object name="Eye"><Camera background="#000000"/></object></object>
        """));

    /// <summary>
    /// As large as the screen, so that a pixel of the screen is a pixel of the bitmap.
    /// </summary>
    private readonly SKBitmap picture = new(720, 1280);
    private readonly Painter painter = new();
    private readonly Label label;

    /// <summary>
    /// Field initializers run before this body, so files is ready here.
    /// </summary>
    public LabelTests() => label = files.Open("Screen").FindBelow("Text")!.Get<Label>()!;

    public void Dispose()
    {
        files.Dispose();
        picture.Dispose();
        painter.Dispose();
    }

    /// <summary>The number of lines, and the size of the letters, of which capitals fill 0.73.</summary>
    [Theory]
    [InlineData("en", "HHHH HHHH HHHH", "0 0", "0 0", 1, 40)]
    [InlineData("en", "HHHH HHHH HHHH", "200 200", "0 0", 3, 40)]
    [InlineData("en", "HHHH\nHHHH", "0 0", "0 0", 2, 40)]
    [InlineData("en", "HHHH HHHH HHHH", "200 200", "12 100", 3, 60)]
    [InlineData("en", "HHHH HHHH HHHH", "900 30", "12 100", 1, 30)]
    [InlineData("en", "HHHHHHHHHHHHHH", "200 200", "5 100", 1, 23)]
    [InlineData("th", "HHHH|HHHH|HHHH", "130 200", "5 40", 3, 40)]
    [InlineData("ru", "ЖЖЖЖ ЖЖЖЖ", "200 200", "0 0", 2, 40)]
    public void A_text_breaks_and_shrinks_to_its_room(string language, string text, string room, string bestFit, int lines, int size)
    {
        // Reads a pair such as "12 100", which is a width and a height for the room, but the
        // smallest and the largest size of the letters for bestFit.
        static Vector2 Read(string pair) => new(float.Parse(pair.Split(' ')[0]), float.Parse(pair.Split(' ')[1]));
        files.World.Language = language;
        (label.Text, label.FontSize, label.BestFit) = (text, 40, Read(bestFit));
        // A room of "0 0" leaves the area as the scene made it, and the text then breaks only at
        // its own line ends.
        if (room != "0 0")
        {
            label.Transform.Area.SizeDelta = Read(room);
        }

        List<SKRectI> written = Draw();
        Assert.Equal(lines, written.Count);
        // Measures the last line: at size 40 its capitals are about 29 rows high, at 60 about 44.
        // The latter is expected with a FontSize of 40, so a best fit may also enlarge.
        Assert.Equal(0.73 * size, written[^1].Height, 1.5);
        SKRectI all = written.Aggregate(SKRectI.Union);
        Assert.True(room == "0 0" || (all.Width <= Read(room).X && all.Height <= Read(room).Y), $"{all} has no room in {room}");
        Assert.Equal(360, all.MidX, 2.0);
        // Several lines get a wider tolerance than one.
        Assert.Equal(640, all.MidY, lines == 1 ? 1.0 : 4.0);
    }

    /// <summary>Its signs could stand on any line, but a word is not torn in two.</summary>
    [Fact]
    public void A_Japanese_line_ends_with_a_phrase()
    {
        files.World.Language = "ja";
        (label.Text, label.FontSize, label.Transform.Area.SizeDelta) = ("木の宝箱があります", 40, new Vector2(300, 200));
        List<SKRectI> written = Draw();
        Assert.Equal(2, written.Count);
        // Nine signs of 40 need 360 and only 300 are there. A line filled to the brim would take
        // seven signs, but the break comes after the first two, which are about 80 wide.
        Assert.InRange(written[0].Width, 60, 90);

        (label.Text, label.BestFit, label.Transform.Area.SizeDelta) = ("まだかくれています。", new Vector2(12, 40), new Vector2(360, 200));
        // At 40 the nine signs before the full stop already take the whole 360.
        Assert.Single(Draw()); // the full stop does not stand below it
    }

    /// <summary>Equally long lines would tear the second sentence, but for much smaller letters it may be torn.</summary>
    [Theory]
    [InlineData("en", "HH. HHHH HHHH", true)]
    [InlineData("en", "HH. HHHH HHHHHHHH", false)]
    [InlineData("zh_CN", "木，木。木木木木木木", true)]
    public void A_second_line_begins_with_a_sentence(string language, string text, bool isWhole)
    {
        files.World.Language = language;
        (label.Text, label.BestFit, label.Transform.Area.SizeDelta) = (text, new Vector2(12, 40), new Vector2(270, 96));
        List<SKRectI> written = Draw();
        Assert.Equal(2, written.Count);
        // A first line that holds just the short sentence is clearly narrower: "HH." against "HHHH
        // HHHH" is about a third. When the second sentence is torn, "HH. HHHH" stands above
        // "HHHHHHHH" and the two are nearly equal.
        Assert.Equal(isWhole, written[0].Width < 0.65f * written[1].Width);
    }

    /// <summary>“Row / 3” on two lines is hard to read, and so is “the moon. And / the sun”.</summary>
    [Theory]
    [InlineData("th", "ลาก|ลาก 12345")]
    [InlineData("th", "ลาก|ลาก ๆๆๆๆ")]
    [InlineData("ru", "ЖЖЖ Ж ЖЖЖ")]
    public void Words_that_belong_together_share_a_line(string language, string text)
    {
        files.World.Language = language;
        (label.Text, label.FontSize, label.Transform.Area.SizeDelta) = (text, 40, new Vector2(210, 200));
        List<SKRectI> written = Draw();
        Assert.Equal(2, written.Count);
        // The odd word has to go down with its neighbour, as in "ЖЖЖ" above "Ж ЖЖЖ". Filling the
        // first line first would make it the longer one.
        Assert.True(written[0].Width < written[1].Width);
    }

    /// <summary>The vowel above the letter belongs to the word, so the text becomes smaller instead.</summary>
    [Fact]
    public void A_Thai_word_is_not_torn_behind_a_vowel()
    {
        files.World.Language = "th";
        (label.Text, label.BestFit, label.Transform.Area.SizeDelta) = ("กีกีกีกีกี", new Vector2(12, 60), new Vector2(100, 200));
        List<SKRectI> written = Draw();
        // Measures from the first band to the last instead of counting them, because an empty row
        // between a letter and the vowel above it would make two bands of one line.
        Assert.InRange(written[^1].Bottom - written[0].Top, 15, 35);
    }

    /// <summary>Letters that no font has would all be the same box. The same Chinese sign is written as each language writes it.</summary>
    [Theory]
    [InlineData("en ệ", "en ự", "ja Я", "ja Ж", "en 简", "en 汉", "th 한", "th 국", "ko ع", "ko ش", "ar ก", "ar ด", "de ★", "de ♪")]
    [InlineData("ja 骨", "zh_CN 骨", "zh_TW 骨")]
    public void Every_language_has_the_letters_of_all(params string[] texts)
    {
        // Takes a language and a sign, such as "ja 骨". The rectangles from Draw are not needed,
        // only the picture it leaves behind.
        string PictureOf(string text)
        {
            (files.World.Language, label.Text) = (text.Split(' ')[0], text.Split(' ')[1]);
            Draw();
            return Convert.ToHexString(SHA256.HashData(picture.GetPixelSpan()));
        }

        // DistinctBy keeps the first text for each picture, in order, so a text that looks like an
        // earlier one is missing from the result and named by the failure.
        Assert.Equal(texts, texts.DistinctBy(PictureOf));
    }

    [Fact]
    public void Marks_change_the_size_and_the_colour()
    {
        label.Text = "<size=40>H</size>\n<color=#00FF00>H</color>\nH";
        List<SKRectI> written = Draw();
        // 0.73 * 40 is 29.2 and covers 30 rows. The other two lines have the label's own size, and
        // the mark must not reach beyond its end.
        Assert.Equal([30, 22, 22], written.Select(line => line.Height));
        // Two pixels from the left edge lies inside the left stem of the H.
        SKColor ColorOf(SKRectI line) => picture.GetPixel(line.Left + 2, line.MidY);
        Assert.Equal([SKColors.White, SKColors.Lime, SKColors.White], written.Select(ColorOf));
        (label.Text, label.BestFit) = ("<size=40></size>", new Vector2(12, 30));
        // Marks around nothing leave no letter to fit, which must not fail.
        Assert.Empty(Draw());
    }

    [Fact]
    public void Effects_change_the_triangles_of_letters()
    {
        label.Text = "H I";
        (int left, int right) = (Draw()[0].Left, Draw()[0].Right);
        Halo halo = label.Object.Add<Halo>();
        SKRectI ink = Draw()[0];
        Assert.Equal((12, left - 40.0, right + 40.0), (halo.Count, ink.Left, ink.Right));
        // The same stem of the H three times: in the left copy, in the letter itself and in the
        // right copy.
        Assert.Equal([SKColors.Lime, SKColors.White, SKColors.Lime], new[] { left - 38, left + 2, left + 42 }.Select(x => picture.GetPixel(x, ink.MidY)));
    }

    /// <summary>Where each line has left its ink.</summary>
    private List<SKRectI> Draw()
    {
        using SKCanvas canvas = new(picture);
        // The frame comes before the painting, so each call also moves the world on by one frame.
        files.World.Frame();
        painter.Draw(files.World, canvas);
        List<SKRectI> lines = [];
        bool isInLine = false;
        for (int y = 0; y < picture.Height; y++)
        {
            // White and green letters pass this threshold, the black background does not.
            int[] ink = [.. Enumerable.Range(0, picture.Width).Where(x => picture.GetPixel(x, y).Green > 100)];
            if (ink.Length > 0)
            {
                // Right and bottom are exclusive, hence the + 1, so Width and Height count pixels.
                SKRectI row = new(ink[0], y, ink[^1] + 1, y + 1);
                // A row that follows one with ink widens the last rectangle, and a row after an
                // empty one starts a new line.
                lines = isInLine ? [.. lines[..^1], SKRectI.Union(lines[^1], row)] : [.. lines, row];
            }

            isInLine = ink.Length > 0;
        }

        return lines;
    }
}
