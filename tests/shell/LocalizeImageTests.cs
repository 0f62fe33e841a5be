/*
 * Opens a scene with a localized picture under two languages and checks which sprite it shows:
 * Japanese is in the picture's list, French is not and falls back to English.
 */
using Platform.UI;
using Quorvik.Engine;
using Xunit;

namespace Tests;

public class LocalizeImageTests
{
    [Theory]
    [InlineData(MessageManager.Language.ja, "Sign_ja")]
    [InlineData(MessageManager.Language.fr, "Sign_en")]
    public void A_picture_with_writing_is_English_where_nobody_has_painted_another(MessageManager.Language language, string expected)
    {
        const string Picture = """<svg viewBox="0 0 9 9"><rect width="9" height="9"/></svg>""";
        using Files files = new(("Sign_en.svg", Picture), ("Sign_ja.svg", Picture.Replace('9', '8')),
            ("Wall.scene", """<object><MessageManager/><object name="Sign"><Image/><LocalizeImage imageName="Sign" languages="ja"/></object></object>"""));
        // The language has to be set before the scene opens and its MessageManager starts.
        files.World.Preferences.Set("LanguageSettings", (int)language);
        Assert.Equal(expected, files.Open("Wall").GetBelow<Image>()!.Sprite!.Name);
    }
}
