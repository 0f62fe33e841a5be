namespace Tamsel;

/// <summary>A card with something about the game on it. The first line is its heading.</summary>
public sealed class CreditCard : SceneComponent
{
    public Label heading = null!;
    public Label words = null!;

    /// <summary>What it says from the beginning.</summary>
    public int message;

    public void Show(int message)
    {
        string[] lines = MessageManager.Instance.GetMessage(message).Split('\n', 2);
        (heading.Text, words.Text) = (lines[0], lines[^1]);
    }

    protected override void CreateStep()
    {
        if (message > 0)
        {
            Show(message);
        }
    }
}
