/*
 * Remakes five bonus stages with a small maker whose stages each end differently, then checks the
 * printed table, the files left in the folder and the mistakes told.
 */
using Platform.Resources;
using Studio;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class StagesTests
{
    [Fact]
    public void RemakingWritesWhatHasChangedAndTellsTwinsAndFailures()
    {
        using Files files = new(("1.json", "by hand"), ("2.json", "stage 2"), ("3.json", "old"), ("5.json", "old"));
        (StringWriter output, Mistakes mistakes) = (new(), new());
        Stages.Remake(files.Content, BonusStage.Named("Defense1-5"), _ => new Maker(files.Folder), output, mistakes);
        Assert.Equal(
            "1/5 Defense1 by hand easy 2/5 Defense2 same hard 3/5 Defense3 written hard 4/5 Defense4 written hard 5/5 Defense5 FAILS",
            string.Join(' ', $"{output}".Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)));
        // Files 3 and 4 are written, the latter for the first time; 1 and 5 keep their content,
        // because nothing was made for them.
        Assert.Equal(["by hand", "stage 2", "stage 3", "stage 4", "old"], Directory.GetFiles(files.Folder).Order().Select(File.ReadAllText));
        Assert.Equal(["Defense4 is like Defense2", "Defense5: no seed is good"], mistakes.All);
        Assert.Throws<FormatException>(() => BonusStage.Named("Defense41"));
    }

    private sealed class Maker(string folder) : StageMaker
    {
        public override Common.BonusGame Game => Common.BonusGame.Defense;

        public override string Folder => folder;

        /// <summary>
        /// Stage 1 brings no file and so counts as made by hand. The second value is what twins
        /// share: 2 and 4 both give "0", while 3 gives "1".
        /// </summary>
        public override MadeStage Make(Content content, int stage) => stage switch
        {
            1 => new MadeStage("easy", "tiny"),
            5 => throw new FormatException("no seed is good"),
            _ => new MadeStage("hard", $"{stage % 2}", ($"{stage}.json", $"stage {stage}")),
        };

        public override IEnumerable<string> Moves(Content content, int stage) => [];
    }
}
