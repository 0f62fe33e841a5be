using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Platform.UI;
using Quorvik.UI;
using Studio;
using Tamsel;
using Tamsel.Data;
using Xunit;
using static Tamsel.Common;

namespace Tests;

/// <summary>A player who touches everything at once, and always at the wrong moment.</summary>
public sealed class VandalTests
{
    /// <summary>How many times he has touched something when he leaves the level alone, and when he sits down before another one.</summary>
    private const int TouchesInside = 50, TouchesInAll = 75;

    /// <summary>A level shows one stage in so many of the bonus games at each sitting, and the others at the next ones.</summary>
    private const int SittingsForAllStages = 20;

    private readonly World world = new(RealGame.Tiny) { ScreenSize = new Vector2(180, 320) };

    /// <summary>Every level, once more where it hides a star, the event, and some stages of the bonus games. SITTINGS=2-33 lets
    /// him come back for as many sittings, with other ideas each time. Then he takes over from somebody who has solved a part.</summary>
    public static IEnumerable<TheoryDataRow<int, string, bool>> Visits
    {
        get
        {
            int[] sittings = [.. (Environment.GetEnvironmentVariable("SITTINGS") ?? "1-1").Split('-').Select(int.Parse)];
            return from sitting in Enumerable.Range(sittings[0], sittings[1] - sittings[0] + 1)
                   from visit in Levels.Concat(Stages(sitting)).Append(("SantaClausTower", false))
                   select new TheoryDataRow<int, string, bool>(sitting, visit.Item1, visit.Item2);
        }
    }

    private static IEnumerable<(string Scene, bool IsStar)> Levels => new LevelDatabase(RealGame.Content).datas
        .SelectMany(data => Enumerable.Range(0, data.IsStar ? 2 : 1).Select(round => ($"Level{data.level}", round == 1)));

    /// <summary>Whether a player who comes after him finds something to touch, and time does not stand still.</summary>
    private bool IsPlayable
    {
        get
        {
            bool isOpen = Popup.NumActive == 0 && world.Find<IPlayable>() is { Outcome: Outcome.Open or Outcome.Found }
                && world.Find<BonusGameMenu>() is not { solveController.ActiveInScene: true };
            return !GameManager.Instance.fade.Object.Active
                && world.EventSystem.Enabled
                && Popup.ActiveList.DistinctBy(popup => popup.GetType()).Count() == Popup.NumActive
                && (isOpen
                    ? world.TimeScale == 1 && (world.Find<IPlayable>()!.TakesInput || IsTapAwaited)
                    : world.FindAll<Button>().Exists(IsInReach));
        }
    }

    /// <summary>Some levels begin when a button is touched that lies over all of them.</summary>
    private bool IsTapAwaited => world.EventSystem.Pick(world.ScreenSize / 2)?.GetAbove<Button>() is { IsInteractable: true };

    [Theory]
    [MemberData(nameof(Visits))]
    public void Whatever_he_does_the_game_goes_on(int sitting, string name, bool isStar)
    {
        Random random = new(name.Aggregate(sitting, (seed, letter) => (seed * 31) + letter));
        Playthrough run = StageMaker.FindRun(RealGame.Tiny, name, isStar ? "star" : "won");
        Shortcut.Prepare(world, run.Scene, isStar, run.Given);
        world.Random = new Chance(sitting);
        ScriptedPlayer predecessor = run.Start(world);
        Move? last = sitting == 1 ? null : run.Moves[random.Next(run.Moves.Count)];
        while (predecessor.Move != last && predecessor.Step())
        {
            world.Run(1);
        }

        for (int touches = 0; touches < TouchesInAll; touches += world.Device.Touches.Count(touch => touch.Phase == TouchPhase.Ended))
        {
            Rage(random, isAtHeader: touches >= TouchesInside);
            world.Run(1);
        }

        world.Device.Cancel();
        (world.Device.Hand.Tilt, world.Device.Hand.Turn) = (0, 0);
        for (int patience = 1200; patience > 0 && !IsPlayable; patience--)
        {
            world.Run(1);
        }

        Assert.Empty(world.Slips!);
        Assert.True(IsPlayable, $"in {world.Find<Level>()?.Object}, with {string.Join(", ", Popup.ActiveList)}");
    }

    private static IEnumerable<(string Scene, bool IsStar)> Stages(int sitting) => Enum.GetValues<BonusGame>()
        .SelectMany(game => BonusStage.Named($"{game}")).Where((_, index) => index % SittingsForAllStages == sitting % SittingsForAllStages)
        .Select(stage => ($"{stage}", false));

    private bool IsInReach(Button button) =>
        button.IsInteractable && world.EventSystem.Pick(button.Transform.Position.AsVector2())?.GetAbove<Button>() == button;

    /// <summary>Three hands on things and nothing at all, the device tilted and shaken, another window in front, and the back key, which
    /// pauses the level and goes on with it. The buttons around the level come last, since they lead out of it.</summary>
    private void Rage(Random random, bool isAtHeader)
    {
        int finger = random.Next(3);
        SceneObject? front = Popup.ActiveList is [.., Popup last] ? last.Object : world.Find<Level>()?.Object;
        List<Button> buttons = front is null || (isAtHeader && Popup.NumActive == 0) ? world.FindAll<Button>() : front.GetAllBelow<Button>();
        SceneComponent[] aims = buttons.Count > 0 && random.Next(2) == 0 ? [.. buttons] : [.. world.FindAll<Unit>()];
        Vector2 place = new(random.NextSingle() * world.ScreenSize.X, random.NextSingle() * world.ScreenSize.Y);
        if (aims.Length > 0 && random.Next(3) > 0)
        {
            SceneComponent aim = aims[random.Next(aims.Length)];
            Vector3 middle = aim.Transform.Position;
            place = Vector2.Clamp(aim is Unit ? world.Camera.WorldToScreen(middle) : new Vector2(middle.X, middle.Y), Vector2.Zero, world.ScreenSize);
        }

        switch (random.Next(12))
        {
            case < 3: world.Device.Press(finger, place); break;
            case < 5: world.Device.Move(finger, place); break;
            case < 8: world.Device.Release(finger, world.Device.Touches.FirstOrDefault(touch => touch.Id == finger).Position); break;
            case 8 when random.Next(8) == 0: world.Device.ReleaseBack(); break;
            case 9 when random.Next(4) == 0: (world.Device.Hand.Tilt, world.Device.Hand.Turn) = (random.Next(-2, 3) / 2f, random.Next(4) / 3); break;
            case 10 when random.Next(8) == 0: world.Device.Hand.Shake(random.Next(1, 6)); break;
            case 11 when random.Next(16) == 0: world.Device.Cancel(); break;
        }
    }
}
