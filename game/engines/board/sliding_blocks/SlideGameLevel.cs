namespace Tamsel;

/// <summary>A level with a <see cref="SlideGameController"/>. Its second hint walks the player through the solution.</summary>
public sealed class SlideGameLevel : Level
{
    public SlideGameHintController hintController = null!;

    public override void OnHintUsed(int id)
    {
        if (id == 2)
        {
            hintController.StartShowHint();
        }
    }
}
