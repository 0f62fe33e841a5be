using Platform.Resources;
using Studio;
using Tamsel;

string[] folders = ["content", "game"];
Content content = new(folders.Where(Directory.Exists), typeof(SimpleAnimationController).Assembly);
Arguments arguments = new(args);
return arguments.Command switch
{
    "check" => Check.Run(content),
    _ when arguments.Names.Count == 0 => Arguments.ShowHelp(),
    "shot" => Shot.Take(content, arguments),
    "strip" => Strip.Draw(content, arguments),
    "sound" => Record.Write(content, arguments),
    "bench" => Bench.Run(content, arguments),
    _ => Arguments.ShowHelp(),
};
