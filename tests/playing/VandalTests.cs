using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Platform.UI;
using Quorvik.UI;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>A player who touches everything at once, and always at the wrong moment.</summary>
public sealed class VandalTests
{
    private readonly World world = new(RealGame.Content) { ScreenSize = new Vector2(180, 320) };

    /// <summary>Whether a player who comes after him finds something to touch, and time does not stand still.</summary>
    private bool IsPlayable
    {
        get
        {
            bool isOpen = Popup.NumActive == 0 && world.Find<IPlayable>() is { Outcome: Outcome.Open };
            return !GameManager.Instance.fade.Object.Active
                && Popup.ActiveList.DistinctBy(popup => popup.GetType()).Count() == Popup.NumActive
                && (isOpen ? world.TimeScale == 1 && world.Find<IPlayable>()!.TakesInput : world.FindAll<Button>().Exists(button => button.IsInteractable));
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void Whatever_he_does_the_game_goes_on(int seed)
    {
        Random random = new(seed);
        world.Add(world.Content.Load("Launch"));
        world.Run(60);
        int[] levels = [.. LevelMaster.Instance.db.datas.Where(data => data.IsBuilt).Take(24).Select(data => data.level)];
        for (int round = 0; round < 6; round++)
        {
            User.Instance.SetCurrentLevel(levels[random.Next(levels.Length)]);
            GameManager.Instance.SwitchScene("Game");
            for (int frame = 0; frame < 400; frame++)
            {
                Rage(random);
                world.Run(1);
            }

            world.Device.Cancel();
            for (int patience = 1200; patience > 0 && !IsPlayable; patience--)
            {
                world.Run(1);
            }

            Assert.True(IsPlayable, $"after round {round}, in {world.Find<Level>()?.Object}, with {string.Join(", ", Popup.ActiveList)}");
        }
    }

    /// <summary>Three hands on buttons, things and nothing at all, and the back key.</summary>
    private void Rage(Random random)
    {
        int finger = random.Next(3);
        SceneComponent[] aims = random.Next(2) == 0 ? [.. world.FindAll<Button>()] : [.. world.FindAll<Unit>()];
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
        }
    }
}
