using System.Collections;
using System.Numerics;
using Platform.Motion;
using Platform.Scene;
using Platform.UI;
using Quorvik.Engine;
using Quorvik.UI;
using Tamsel.Data;

namespace Tamsel;

/// <summary>Frames every level: the header with its help for whoever is stuck, and what is shown when the level ends.</summary>
public sealed class UIManager : SceneSingleton<UIManager>
{
    public VictoryCanvas victoryCanvas = null!;
    public SceneObject failed = null!;
    public Label textLv = null!;
    public Label textTitle = null!;
    public SceneObject victoryWithMessage = null!;
    public Label victoryMessage = null!;
    public List<SceneObject> pins = [];
    public SceneObject completeButtons = null!;
    public SceneObject menuButtons = null!;
    public Label completeMessage = null!;
    public SimpleAnimationController completeAnim = null!;
    public Button completeButton = null!;
    public SceneObject uiVictory = null!;
    public SceneObject skipButtonCover = null!;
    public Button skipButton = null!;
    public Label textSkipPrice = null!;
    public Label textVideoBonus = null!;
    public List<HintButton> hintButtons = [];
    public SceneObject mapBadge = null!;
    public SceneObject checkButton = null!;
    public CanvasGroup shareButton = null!;
    public Button videoButton = null!;
    public SceneObject infiniteIcon = null!;
    public Button mapButton = null!;
    public StarPanel starPanel = null!;
    public SceneObject menuButtonRect = null!;

    private LevelData? data;

    public Button MapMenuButton => mapButton;

    /// <summary>Sets the header up for a level.</summary>
    public void InitLevel(LevelData _data, bool isSetLevelInfo)
    {
        data = _data;
        if (isSetLevelInfo)
        {
            SetLevelInfo();
        }
    }

    /// <summary>Writes the name of the stage, and marks how much of it is inspiration and how much reasoning.</summary>
    public void SetLevelInfo()
    {
        for (int i = 0; i < pins.Count; i++)
        {
            pins[i].Active = data!.IRScore == i + 1;
        }
    }

    /// <summary>Shows what the player has bought, found or changed since.</summary>
    public void RefreshView()
    {
        if (data is not null)
        {
            InitLevel(data, isSetLevelInfo: false);
        }
    }

    public void UpdateHeader(bool anim) => infiniteIcon.Active = true;

    public void UpdateStarPanelView() => starPanel.UpdateView();

    public void ShowVictory()
    {
        victoryCanvas.Show();
        ShowCompleteButton();
    }

    public void ShowUIVictory()
    {
        uiVictory.Active = true;
        ShowCompleteButton();
    }

    public void ShowVictoryWithMessage(int messageId)
    {
        victoryWithMessage.Active = true;
        MessageManager.Instance.SetMessage(victoryMessage, messageId);
        ShowCompleteButton();
    }

    public void ShowCompleteButton()
    {
        menuButtons.Active = false;
        completeButtons.Active = true;
    }

    public void ShowCheckButton() => checkButton.Active = true;

    /// <param name="callback">What follows when the player has seen it.</param>
    public void ShowFailed(Action? callback) => StartRoutine(CoShowFailed(callback));

    public void ShowHintPopup(int id)
    {
    }

    public void ShowStarHintPopup()
    {
    }

    public void ShowGemPopup()
    {
    }

    public void ShowPopup(Popup template)
    {
    }

    public void ShowMap(bool isShowCloseButton)
    {
    }

    public void ShowMapWithFade(bool isShowCloseButton)
    {
    }

    public void OnPressHeader()
    {
    }

    public void DisableMapButton(bool disable) => mapButton.Interactable = !disable;

    public void HideLevelInfo() => textLv.Object.Parent!.Active = false;

    public void HideGemInfo() => infiniteIcon.Parent!.Active = false;

    public void HideHintButton1() => Hide(hintButtons[0].Object);

    public void ShowHintButton1() => Show(hintButtons[0].Object);

    public void HideVideoButton() => Hide(videoButton.Object);

    public void ShowVideoButton() => Show(videoButton.Object);

    /// <summary>Nothing pulses beside a cut-scene, nor after it.</summary>
    public void StopHintButtonBlink() => hintButtons.ForEach(button => button.StopBlink());

    private static void Hide(SceneObject thing)
    {
        CanvasGroup group = thing.Get<CanvasGroup>() ?? thing.Add<CanvasGroup>();
        (group.Alpha, group.Interactable, group.BlocksTouches) = (0, false, false);
    }

    private static void Show(SceneObject thing)
    {
        if (thing.Get<CanvasGroup>() is { } group)
        {
            (group.Alpha, group.Interactable, group.BlocksTouches) = (1, true, true);
        }
    }

    private IEnumerator CoShowFailed(Action? callback)
    {
        SoundManager.Instance.PlaySE("Miss");
        failed.Active = true;
        yield return Tween.Over(1, done => failed.Transform.LocalScale = new Vector3(1 + (0.2f * done)));
        failed.Active = false;
        callback?.Invoke();
    }
}
