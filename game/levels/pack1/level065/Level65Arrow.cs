namespace Tamsel;

/// <summary>One of a few counted arrows. None of them may miss.</summary>
public sealed class Level65Arrow : Arrow
{
    /// <summary>Shows how many are left.</summary>
    public Label textArrow = null!;

    public override void Shoot(Vector2 velocity)
    {
        int left = int.Parse(textArrow.Text, System.Globalization.CultureInfo.InvariantCulture);
        if (left <= 0)
        {
            Object.Destroy();
            return;
        }

        textArrow.Text = $"{left - 1}";
        base.Shoot(velocity);
    }

    public override void Remove()
    {
        GameController.Instance.level.FailAndReloadLevel();
        base.Remove();
    }
}
