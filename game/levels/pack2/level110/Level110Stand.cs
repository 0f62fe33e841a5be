namespace Tamsel;

/// <summary>The desk whose tap opens the border's quiz.</summary>
public sealed class Level110Stand : Unit
{
    public Level110Controller controller = null!;

    public override bool Detect()
    {
        controller.ShowQuiz();
        IsInactive = true;
        return true;
    }
}
