namespace Tamsel;

/// <summary>A goat coin to pay with or, while the player has not found it, the button for its hint.</summary>
public sealed class Level258GoatCoin : DragAndDropOrderUnit
{
    public Level258Controller controller = null!;
    public SceneObject hintButton = null!;
    public SceneObject coin = null!;

    /// <summary>The level in which it hides.</summary>
    public int myLevel;

    /// <summary>Names the stage of that level.</summary>
    public Label stageTag = null!;

    public bool IsCoin { get; private set; }

    public override bool Detect()
    {
        if (!IsCoin)
        {
            controller.OnPressHintButton(myLevel);
        }

        return false;
    }

    public override void EndDrag()
    {
        if (level.IsPausing || !controller.coinSlot.OnDropCoin(this))
        {
            base.EndDrag();
            return;
        }

        Object.Active = false;
        if (controller.coinSlot.IsComplete)
        {
            controller.OpenDoor();
        }
        else
        {
            level.Announce(level.units.Exists(unit => unit is Level258GoatCoin { IsCoin: true, Object.Active: true }) ? "Swallowed" : "Short");
        }
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        IsCoin = User.Instance.IsGoatCoin(myLevel);
        (coin.Active, hintButton.Active) = (IsCoin, !IsCoin);
        interaction = IsCoin ? interaction : Interaction.Touch;
        stageTag.Text = $"{LevelMaster.Instance.db.StageOf(myLevel)}";
    }
}
