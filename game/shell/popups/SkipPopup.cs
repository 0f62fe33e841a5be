using System.Globalization;
using Tamsel.Data;

namespace Tamsel;

/// <summary>Lets the player pass a stage that he cannot or does not want to solve.</summary>
public sealed class SkipPopup : Dialog
{
    public Label textPrice = null!;
    public LevelSkipper levelSkipper = null!;

    public override void Show(Action? callback)
    {
        base.Show(callback);
        textPrice.Text = Config.SkipPrice.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>The level stays paused until the next one is there, so nobody hears that the dialog is gone.</summary>
    public void OnPressSkipButton()
    {
        User user = User.Instance;
        LevelData data = GameController.Instance.level.data;
        user.SkipStage(data);
        user.UseGem(Config.SkipPrice);
        user.currentLevel = Next(user, data);
        StageMap.ForceShowGate = user.currentLevel == data.level;
        World.Add(levelSkipper.Object.Clone()).Get<LevelSkipper>()!.StartSkip();
        Object.Destroy();
    }

    /// <summary>Before a gate the player stays where he is, and the map shows him what it asks for. The map alone opens behind a companion's tale, at the end, and if it has news.</summary>
    private static int Next(User user, LevelData data)
    {
        if (LevelMaster.Instance.season3_6SpecialDb.IsFinalLevel(data.level))
        {
            return -1;
        }

        LevelData? next = LevelMaster.Instance.GetNextLevel(data);
        return next is null ? 0
            : !user.IsUnlocked(next.stage) ? user.currentLevel
            : user.IsForceShowMap(next) ? 0
            : next.level;
    }
}
