/*
 * Runs popups and the share feature in a real game world, stepping it with Frame where something
 * takes time, and checks what the player would see or hear. xUnit creates the class anew for each
 * data row, so every case starts with its own world holding the Framework scene, and Dispose
 * removes that world's data folder afterwards.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Resources;
using Platform.Scene;
using Platform.UI;
using Quorvik.Engine;
using Quorvik.UI;
using SkiaSharp;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Opens the dialogs of the game as the player does.</summary>
public sealed class DialogTests : IDisposable
{
    private readonly World world = new(new Content([Path.Combine(GameTests.Root, "content"), Path.Combine(GameTests.Root, "game")], typeof(GameController).Assembly));

    public DialogTests() => world.Add(world.Content.Load("Framework"));

    public void Dispose() => Directory.Delete(world.Device.DataFolder, recursive: true);

    /// <summary>Behind a dialog time stands still.</summary>
    [Theory]
    [InlineData(false, "91 92 94 95 96 98 99 100 100")]
    [InlineData(true, "-950 -900 -850 -800 -750 -700 -650 -600 -550 -500 -450 -400 -350 -300 -250 -200 -150 -100 -50 0 0")]
    public void A_dialog_comes_in_frame_by_frame(bool isSliding, string expected)
    {
        // With the scale at 0, the values below can only change if the popup's animation ignores
        // the scaled clock.
        world.TimeScale = 0;
        GemPopup popup = Popup.Create<GemPopup>(Common.GEM_POPUP_PATH);
        popup.popup.LocalPosition = Vector3.Zero;
        popup.IsSlidingAnim = isSliding;
        popup.Show();
        List<float> seen = [];
        // Nine values have eight spaces, and counting from 8 down to 0 takes nine samples. Each is
        // read before its frame, so the first shows the popup right after Show, and the repeated
        // last value shows that it has come to rest.
        for (int i = expected.Count(sign => sign == ' '); i >= 0; i--)
        {
            seen.Add(isSliding ? popup.popup.LocalPosition.Y : 100 * popup.popup.LocalScale.X);
            world.Frame();
        }

        Assert.Equal(expected, string.Join(' ', seen.Select(value => MathF.Round(value))));
    }

    /// <summary>
    /// The music decides: both switches end as the opposite of its old state, whatever the effects
    /// were. In the second row music is off and effects are on, and both end up on.
    /// </summary>
    [Theory]
    [InlineData(false, false, true, true)]
    [InlineData(true, false, false, false)]
    [InlineData(false, true, true, true)]
    public void One_switch_turns_music_and_effects(bool isMusicOff, bool areEffectsOff, bool isMusicOffThen, bool areEffectsOffThen)
    {
        // The manager is reached through a static property, so both switches are set outright
        // rather than relying on what another test left.
        SoundManager.Instance.SetBGMMute(isMusicOff);
        SoundManager.Instance.SetSeMute(areEffectsOff);
        SettingPopup popup = Popup.Create<SettingPopup>(Common.SETTING_POPUP_PATH);
        popup.Show();
        popup.OnPressSoundButton();
        Assert.Equal((isMusicOffThen, areEffectsOffThen), (SoundManager.Instance.IsBGMMute(), SoundManager.Instance.IsSeMute()));
        Assert.Equal(isMusicOffThen ? "Screens/ToggleOff" : "Screens/ToggleOn", popup.soundButton.Get<Image>()!.Sprite!.Name);
    }

    [Theory]
    [InlineData(SocialShare.Type.Normal, "I solved stage 7!", "pride.")]
    [InlineData(SocialShare.Type.BonusGameTactics, "80 battles", "a seat.")]
    [InlineData(SocialShare.Type.Season3Complete, "The whole story", "a seat.")]
    public void A_player_shares_what_he_sees_and_what_he_has_reached(SocialShare.Type type, string start, string end)
    {
        (string text, string link) = ("", "");
        (world.Device.CopyText, world.Device.OpenLink) = (copied => text = copied, opened => link = opened);
        // The safe area spans the full width and three quarters of the height.
        world.Device.SafeArea = new Box(new Vector2(0, 0.25f), Vector2.One);
        // Green back and red header tell apart, by a single pixel, what was in the picture.
        world.Add(new SceneObject("Back")).Add<SpriteRenderer>().Color = new Color(0, 1, 0);
        SceneObject header = world.Add(new SceneObject("Header"));
        header.Transform.LocalScale = new Vector3(100);
        header.Add<SpriteRenderer>().Color = new Color(1, 0, 0);
        SocialShare share = world.Add(world.Content.Load("SocialShare")).Get<SocialShare>()!;
        share.header = header;
        share.Share(7, type);
        // The header must vanish within the call itself, and come back only during the frames that
        // follow.
        Assert.False(header.Active);
        for (int i = 0; i < 60; i++)
        {
            world.Frame();
        }

        Assert.True(header.Active);
        Assert.StartsWith(start, text);
        Assert.EndsWith(end, text);
        using SKBitmap picture = SKBitmap.Decode(Path.Combine(new Uri(link).LocalPath, "SharedImage.png"));
        // Lime is pure green, the colour of the back, so a red header at this pixel would fail the
        // test.
        Assert.Equal((720, 960, SKColors.Lime), (picture.Width, picture.Height, picture.GetPixel(360, 640)));
    }
}
