/*
 * Picks a command by its name, runs it on the content and prints the mistakes it gathered. The
 * exit code is 1 if there were any or if no command fits, otherwise 0.
 */
using Platform.Resources;
using Studio;
using Tamsel;

string[] folders = ["content", "game"];
Mistakes mistakes = new();
try
{
    Arguments arguments = new(args);
    Content content = new(folders.Where(Directory.Exists), typeof(SimpleAnimationController).Assembly);
    // The order matters: commands below the arm for zero names may use Names[0] unchecked, those
    // above it may not.
    Action<Content, Arguments, Mistakes>? command = arguments.Command switch
    {
        "check" => Check.Run,
        "win" => Win.Play,
        "bench" => Bench.Run,
        _ when arguments.Names.Count == 0 => null,
        "shot" => Shot.Take,
        "sheet" => Sheet.Draw,
        "strip" => Strip.Draw,
        "sound" => Record.Write,
        "stages" => Stages.Remake,
        "defence" => DefenseStageMaker.SolveLevel,
        "icons" => Icons.Write,
        _ => null,
    };
    if (command is null)
    {
        Arguments.ShowHelp();
        return 1;
    }

    try
    {
        command(content, arguments, mistakes);
    }
    finally
    {
        // Runs even when the command throws, before the error is turned into a mistake below.
        content.Chores.Finish();
    }
}
catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
{
    mistakes.Add(error.Message);
}

foreach (string mistake in mistakes.All)
{
    Console.WriteLine(mistake);
}

return mistakes.All.Count > 0 ? 1 : 0;
