using Tamsel;

namespace Corvane;

/// <summary>A chest with a sword in it. Its padlock has the colour of its key.</summary>
public sealed class OneStrokeMazeTreasure : OneStrokeMazeItem
{
    public NoiseDead dead = null!;

    /// <summary>The lid flies up, and within the time the chest is gone.</summary>
    public void Open(float time)
    {
        IsDead = true;
        Play("Open");
        dead.Dead(time / 2, time / 2, isSetInactive: true);
    }

    public override void Show()
    {
        base.Show();
        dead.ResetAll();
    }
}
