/*
 * Starts child processes of the test program that save a growing list without end, kills each at a
 * random moment and counts what its files still hold. The module initializer runs in parent and
 * child alike when the assembly is loaded, and the environment variable decides whether it saves.
 * The child reports on standard output, and the parent compares the last number it reads with the
 * list it loads from the same folder.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Platform.Resources;
using Platform.Scene;
using Quorvik.Engine;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Kills games while they save. Each is a process of its own: this program, which saves and does nothing else when it is
/// told a folder.</summary>
public sealed class KillTests
{
    private const string Folder = "SAVE_UNTIL_KILLED_IN";

    [Fact]
    public void Whoever_is_killed_while_he_saves_loses_nothing()
    {
        Parallel.For(0, 16, new ParallelOptions { MaxDegreeOfParallelism = 4 }, _ =>
        {
            DirectoryInfo folder = Directory.CreateTempSubdirectory();
            int saved = SaveAndKill(folder.FullName);
            int found = Play(folder.FullName, () => BinaryLoader.LoadList<FairyUserData>("Fairy")!.Count);
            // The child prints its count after the save has returned, so a kill between the two
            // leaves one record more than was reported.
            Assert.InRange(found, saved, saved + 1);
            Assert.Empty(folder.GetFiles("*damaged*"));
            folder.Delete(recursive: true);
        });
    }

    /// <summary>Tells how many records the game says to have saved.</summary>
    private static int SaveAndKill(string folder)
    {
        ProcessStartInfo program = new(Environment.ProcessPath!) { RedirectStandardOutput = true, Environment = { [Folder] = folder } };
        // Under the dotnet host the process path names the host, which must be told the assembly
        // to run.
        if (Path.GetFileNameWithoutExtension(program.FileName) == "dotnet")
        {
            program.ArgumentList.Add(typeof(KillTests).Assembly.Location);
        }

        using Process game = Process.Start(program)!;
        // Waiting for the first line makes sure that one save is complete and that there is a
        // number to parse.
        string? last = game.StandardOutput.ReadLine();
        Thread.Sleep(TimeSpan.FromMilliseconds(Random.Shared.NextDouble() * 50));
        game.Kill();
        // Lines written before the kill can still be in the pipe, and the last of them counts.
        while (game.StandardOutput.ReadLine() is { } line)
        {
            last = line;
        }

        return int.Parse(last!);
    }

    [ModuleInitializer]
    internal static void SaveUntilKilled()
    {
        if (Environment.GetEnvironmentVariable(Folder) is { } folder)
        {
            Play(folder, () =>
            {
                List<FairyUserData> list = [];
                while (true)
                {
                    list.Add(new FairyUserData { level = list.Count });
                    BinaryLoader.Save(list, "Fairy");
                    Console.WriteLine(list.Count);
                }
            });
        }
    }

    private static int Play(string folder, Func<int> play)
    {
        World world = new(new Content([]));
        world.Device.DataFolder = folder;
        world.Add(new SceneObject("Stage"));
        return play();
    }
}
