using System.Globalization;

namespace Desktop;

/// <summary>What stands behind the name of the program.</summary>
internal sealed class Arguments
{
    /// <summary>The scene with which the game starts.</summary>
    public const string Game = "Launch";

    /// <exception cref="FormatException">That is no way to start the game.</exception>
    public Arguments(string[] words)
    {
        for (int i = 0; i < words.Length; i++)
        {
            switch (words[i])
            {
                case "--frames" when i + 1 < words.Length && int.TryParse(words[i + 1], CultureInfo.InvariantCulture, out int frames):
                    Frames = frames;
                    i++;
                    break;
                case "--run" when i + 1 < words.Length:
                    Run = words[++i];
                    break;
                case "--given" when i + 1 < words.Length:
                    Given.Add(words[++i]);
                    break;
                case "--shot" when i + 1 < words.Length:
                    Shot = words[++i];
                    break;
                case var name when !name.StartsWith('-'):
                    Scene = name;
                    break;
                default:
                    throw new FormatException("""
                        play [scene] [--run won] [--given coins] [--frames 600] [--shot last.png]
                        The game, or any scene of it. A play-through shows how it is won, lost or otherwise played.
                        It ends by itself after so many frames and keeps its last picture.
                        """);
            }
        }
    }

    public string Scene { get; } = Game;

    /// <summary>The play-through to watch: what comes out of it, or its number.</summary>
    public string? Run { get; }

    /// <summary>What the player has collected elsewhere.</summary>
    public List<string> Given { get; } = [];

    public int Frames { get; } = int.MaxValue;

    public string? Shot { get; }
}
