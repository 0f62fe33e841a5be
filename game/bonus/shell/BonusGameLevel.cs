using System.Globalization;
using Platform.Input;
using Quorvik.UI;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>The root of a bonus game's scene. It knows which stage is played, what a win opens, and what the hint costs.</summary>
public sealed class BonusGameLevel : Level
{
    public BonusGame type;

    /// <summary>Undo, redo and hint, and the bar of the solve mode.</summary>
    public BonusGameMenu menuButtons = null!;
    public Label textHintPrice = null!;

    /// <summary>Takes the place of the price once the hint is free. One that always is has neither.</summary>
    public SceneObject textHintCheckmark = null!;

    private int nextStage;

    public BonusGameController bonusGameController { get; private set; } = null!;

    /// <summary>The stage that is played, from 1: the one that the player has chosen, or else the last one that he has reached (of the tactics the first).</summary>
    public int Stage { get; private set; }

    /// <summary>Whether the stage just solved was the game's last.</summary>
    public bool IsCompleteAll { get; private set; }

    public int HintPrice => type == BonusGame.Labyrinth ? Config.BonusHintPrice2 : Config.BonusHintPrice;

    internal override bool IsActing => base.IsActing && menuButtons.History is not { IsHinting: true };

    /// <summary>The preference with the highest stage whose hint was bought. The defence has none: its hints are free.</summary>
    private string? HintKey => type switch
    {
        BonusGame.WaterSort => PLAYERPREF_BONUSGAME_WATERSORT_HINTLEVEL,
        BonusGame.Tactics => PLAYERPREF_BONUSGAME_TACTICS_HINTLEVEL,
        BonusGame.Labyrinth => PLAYERPREF_BONUSGAME_LABYRINTH_HINTLEVEL,
        _ => null,
    };

    public void Init(BonusGameController controller)
    {
        bonusGameController = controller;
        UpdateHeader(false);
        User user = User.Instance;
        int chosen = user.SelectedBonusGameLevel(type);
        Stage = Math.Clamp(chosen > 0 || type == BonusGame.Tactics ? chosen : user.BonusGameLevel(type), 1, BonusGameMaxLevel(type));
        user.SetSelectedBonusGameLevel(type, Stage); // a retry after a win is the same stage
        ShowLevel(Stage);
        UpdateHintButton(IsHintUsed());
    }

    /// <inheritdoc cref="BonusGameController.TryLoad"/>
    public bool TryLoad(Action read) => bonusGameController.TryLoad(read);

    public void ShowLevel(int level) => bonusGameController.ShowLevel(level);

    public void UpdateHeader(bool anim) => bonusGameController.UpdateHeader(anim);

    public void UpdateHintButton(bool isUnlocked)
    {
        (textHintCheckmark.Active, textHintPrice.Object.Parent!.Active) = (isUnlocked && HintKey is not null, !isUnlocked);
        textHintPrice.Text = HintPrice.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Whether the hint is free: the stage has been solved, or the hint bought.</summary>
    public bool IsHintUsed() => HintKey is not { } key || Stage < User.Instance.BonusGameLevel(type) || GetFlag(key, 0) >= Stage;

    /// <summary>Wins the stage, and opens the next one for good.</summary>
    public void CompleteStage()
    {
        if (IsFinished)
        {
            return;
        }

        menuButtons.History?.Forget();
        bool isLast = Stage == BonusGameMaxLevel(type);
        if (!isLast)
        {
            User.Instance.SetBonusGameLevel(type, Stage + 1);
        }
        else if (!User.Instance.IsBonusGameComplete(type))
        {
            User.Instance.SetBonusGameComplete(type);
        }

        CompleteBonusGame(isLast ? Stage : Stage + 1, isLast);
    }

    public void SetCurrentStageNext() => User.Instance.SetSelectedBonusGameLevel(type, nextStage);

    public override void FailAndReloadLevel()
    {
        if (Decide(Outcome.Lost))
        {
            IsFailed = true;
            SetInputState(false);
            bonusGameController.ShowFailed(bonusGameController.ReloadLevel);
        }
    }

    public override void OnFadeInComplete()
    {
    }

    /// <summary>Shows the hint at once if it is free, and otherwise when the player has agreed to its price.</summary>
    internal void OfferHint(Action show)
    {
        if (IsHintUsed())
        {
            show();
            return;
        }

        Pause();
        BonusGameHintConfirmPopup popup = Popup.Create<BonusGameHintConfirmPopup>(BONUS_HINT_CONFIRM_PATH);
        popup.Init(this);
        popup.Show(() =>
        {
            Resume();
            if (popup.IsHintUsed)
            {
                Common.SetFlag(HintKey!, Stage);
                User.Instance.UseGem(HintPrice);
                UpdateHeader(true);
                UpdateHintButton(isUnlocked: true);
                show();
            }
        });
    }

    protected override void StartStep()
    {
        SoundManager.Instance.Scene = Object;
        InitUnits();
    }

    /// <param name="stage">The one that Next opens.</param>
    /// <param name="isCompleteAll">Whether Next opens the final screen instead.</param>
    private void CompleteBonusGame(int stage, bool isCompleteAll)
    {
        Decide(Outcome.Won);
        nextStage = stage;
        SetInputState(false);
        (IsComplete, IsCompleteAll) = (true, isCompleteAll);
        menuButtons.Object.Active = false;
        bonusGameController.ShowVictory();
    }
}
