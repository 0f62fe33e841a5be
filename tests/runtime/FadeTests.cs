/*
 * Checks the two ways of darkening the screen: Fader, which goes dark, does something and removes
 * itself, and FadeCanvas, which stays dark until it is told to clear. The tests open small scenes
 * through Files, run the world frame by frame and compare the alpha of the cloth.
 */
using Platform.Scene;
using Platform.UI;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class FadeTests : IDisposable
{
    private readonly Files files = new(
        ("Fader.scene", """<object><Canvas/><Fader cg="#Cloth"/><object name="Cloth"><CanvasGroup/></object></object>"""),
        ("Fade.scene", """<object hidden="true"><Canvas/><FadeCanvas fade="#Cloth"/><object name="Cloth" hidden="true"><CanvasGroup/></object></object>"""));

    /// <summary>
    /// One alpha for each frame that has run, so its count also tells in which frame something
    /// happened.
    /// </summary>
    private readonly List<float> alphas = [];

    private World World => files.World;

    public void Dispose() => files.Dispose();

    /// <summary>It counts frames, so a pause does not stop it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void Something_is_done_in_the_dark(float timeScale)
    {
        SceneObject fader = files.Open("Fader");
        int done = 0;
        fader.Get<Fader>()!.StartFade(4, () => done = alphas.Count);
        World.TimeScale = timeScale;
        // A destroyed object compares equal to null, which ends the loop. The last round finds no
        // cloth any more and notes -1.
        for (; fader != null; alphas.Add(fader.GetBelow<CanvasGroup>()?.Alpha ?? -1))
        {
            World.Frame();
        }

        Assert.Equal([0.25f, 0.5f, 0.75f, 1, 1, 0.5f, 0.25f, -1], alphas);
        // Four values were noted before the action ran, so it ran in the fifth frame, when full
        // darkness had already been seen once.
        Assert.Equal(4, done);
    }

    [Fact]
    public void The_fader_of_the_game_takes_touches_while_it_is_still_clear()
    {
        using Files game = new(("Fader.scene", File.ReadAllText(Directory.GetFiles(Path.Combine(RealGame.Root, "content"), "Fader.scene", SearchOption.AllDirectories)[0])));
        game.Open("Fader");
        game.World.Frame();
        // StartFade has not been called, yet something in the middle of the screen is already hit.
        Assert.NotNull(game.World.EventSystem.Pick(game.World.ScreenSize / 2));
    }

    [Fact]
    public void A_level_stays_dark_until_it_is_lit_again()
    {
        FadeCanvas canvas = files.Open("Fade").Get<FadeCanvas>()!;
        canvas.FadeOut(0.5f);
        Check(14, 0.5f, isShown: true);
        Check(60, 1, isShown: true);
        canvas.FadeIn(0.5f);
        Check(14, 0.5f, isShown: true);
        Check(60, 0, isShown: false);

        // The frames add up from one call to the next, and alpha is compared without tolerance.
        void Check(int frames, float alpha, bool isShown)
        {
            for (int i = 0; i < frames; i++)
            {
                World.Frame();
            }

            Assert.Equal((alpha, isShown), (canvas.fade.Alpha, canvas.fade.Object.Active));
        }
    }
}
