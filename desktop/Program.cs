/*
 * Plays what the command line asks for and turns problems into exit code 1, with a message box if
 * there were no arguments.
 */
using Desktop;

try
{
    Arguments arguments = new(args);
    using Theatre theatre = new(keepsProgress: arguments.Scene == Arguments.Game);
    theatre.Play(arguments.Scene, arguments.Run, arguments.Given, arguments.Frames);
    // Without --frames the limit stays int.MaxValue, and no speed is printed.
    if (arguments.Frames < int.MaxValue)
    {
        Console.WriteLine(theatre.Speed);
    }

    if (arguments.Shot is { } picture)
    {
        theatre.Save(picture);
    }

    return theatre.HadProblem ? 1 : 0;
}
catch (Exception problem) when (problem is PlatformNotSupportedException or FormatException or IOException)
{
    Console.Error.WriteLine(problem.Message);
    if (args.Length == 0)
    {
        Window.Alert(problem.Message);
    }

    return 1;
}
