using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Platform.UI;
using Quorvik.UI;
using Tamsel;
using Tamsel.Data;
using Xunit;

namespace Tests;

/// <summary>A player who touches everything at once, and always at the wrong moment.</summary>
public sealed class VandalTests
{
    private readonly World world = new(RealGame.Tiny) { ScreenSize = new Vector2(180, 320) };

    /// <summary>Every level, and once more where it hides a star.</summary>
    public static IEnumerable<TheoryDataRow<int, bool>> Levels => new LevelDatabase(RealGame.Content).datas
        .SelectMany(data => Enumerable.Range(0, data.IsStar ? 2 : 1).Select(round => new TheoryDataRow<int, bool>(data.level, round == 1)));

    /// <summary>Whether a player who comes after him finds something to touch, and time does not stand still.</summary>
    private bool IsPlayable
    {
        get
        {
            bool isOpen = Popup.NumActive == 0 && world.Find<IPlayable>() is { Outcome: Outcome.Open or Outcome.Found };
            return !GameManager.Instance.fade.Object.Active
                && Popup.ActiveList.DistinctBy(popup => popup.GetType()).Count() == Popup.NumActive
                && (isOpen ? world.TimeScale == 1 && world.Find<IPlayable>()!.TakesInput : world.FindAll<Button>().Exists(button => button.IsInteractable));
        }
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void Whatever_he_does_the_game_goes_on(int level, bool isStar)
    {
        Random random = new(level);
        Shortcut.Prepare(world, $"Level{level}", isStar);
        world.Add(world.Content.Load($"Level{level}"));
        for (int frame = 0; frame < 600; frame++)
        {
            world.Run(1);
            Rage(random, isAtHeader: frame > 400);
        }

        world.Device.Cancel();
        (world.Device.Hand.Tilt, world.Device.Hand.Turn) = (0, 0);
        for (int patience = 1200; patience > 0 && !IsPlayable; patience--)
        {
            world.Run(1);
        }

        Assert.True(IsPlayable, $"in {world.Find<Level>()?.Object}, with {string.Join(", ", Popup.ActiveList)}");
    }

    /// <summary>Three hands on things and nothing at all, the device tilted and shaken, and the back key, which pauses the level and goes
    /// on with it. The buttons around the level come last, since they lead out of it.</summary>
    private void Rage(Random random, bool isAtHeader)
    {
        int finger = random.Next(3);
        List<Button> buttons = isAtHeader || Popup.NumActive > 0 ? world.FindAll<Button>() : world.Find<Level>()?.Object.GetAllBelow<Button>() ?? [];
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
        }
    }
}
