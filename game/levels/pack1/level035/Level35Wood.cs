using Platform.Sounds;

namespace Tamsel;

/// <summary>The one dry piece in the woodpile. Once it is lit, the pile burns down and the level is won. The scene plays "Burning" meanwhile.</summary>
public sealed class Level35Wood : SlidingUnit
{
    /// <summary>All that turns black and crumbles.</summary>
    public List<SpriteRenderer> trees = [];

    /// <summary>The flames.</summary>
    public List<SceneObject> particles = [];
    public List<Level35Bat> bats = [];
    public Sound fireSound = null!;

    private const float DarkenSeconds = 3;
    private const float FadeSeconds = 1;

    /// <summary>The seconds until the heat is too much for the bats.</summary>
    private const float BatSeconds = 1;

    public bool IsBurning { get; private set; }

    public void StartBurning()
    {
        IsBurning = true;
        StartRoutine(CoBurning());
    }

    private IEnumerator CoBurning()
    {
        GameController game = GameController.Instance;
        SoundManager.Instance.PlaySE(fireSound);
        StopBGM();
        game.VibrationNope();
        particles.ForEach(flame => flame.Active = true);
        level.Announce("Burning");
        yield return null;

        game.DelayedAction(() => bats.ForEach(bat => bat.Dead()), BatSeconds);
        yield return game.CoTimeAction(DarkenSeconds, share => Tint(light: 1 - share, alpha: 1));
        yield return game.CoTimeAction(FadeSeconds, share => Tint(light: 0, alpha: 1 - share));

        trees.ForEach(tree => tree.Object.Active = false);
        LevelComplete();
    }

    private void Tint(float light, float alpha)
    {
        light = MathF.Max(light, 0);
        trees.ForEach(tree => tree.Color = new Color(light, light, light, MathF.Max(alpha, 0)));
    }
}
