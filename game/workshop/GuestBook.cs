/*
 * Shows the lines headed "message" of the Workshop texts as pages, in the order in which they are
 * read, and opens at the page given by the current language.
 */
using Platform.Resources;
using Quorvik.UI;

namespace Tamsel;

/// <summary>The workshop's greeting in every language, a page for each.</summary>
public sealed class GuestBook : Popup
{
    public PagingScrollViewController? pages;

    private TextLine[] greetings = [];

    public void Open() => Show(null);

    public void TurnPage(int way) => pages!.StartAutoPaging(way);

    protected override void StartStep()
    {
        greetings = [.. World.Content.Texts("Workshop").Where(line => line.Heading == "message")];
        pages!.SetPageAction = Write;
        pages.Init(greetings.Length);
        pages.Refresh((int)MessageManager.Instance!.language);
    }

    /// <summary>
    /// These lines do not pass through MessageTable, so the mark for a line break is replaced here
    /// as well.
    /// </summary>
    private void Write(SceneObject page, int number) => page.GetBelow<Label>()!.Text = greetings[number].Text.Replace('|', '\u200B');
}
