namespace Tamsel;

/// <summary>The buttons and banners around a floor of an event.</summary>
public sealed class SpEventUIManager : SceneSingleton<SpEventUIManager>
{
    public int eventId;
    public SceneObject failed = null!;
    public VictoryCanvas victoryCanvas = null!;

    /// <summary>Leads back to the map when the floor is won.</summary>
    public SceneObject nextButton = null!;

    /// <summary>What is shown on a floor and not on the map.</summary>
    public SceneObject floorControls = null!;
    public Label textStage = null!;

    public SpEventUIManager() => m_dontDestroyOnLoad = false;

    /// <summary>Whether the failure banner runs, during which the buttons do nothing.</summary>
    public bool disableInput { get; private set; }

    public void ShowFailed()
    {
        disableInput = true;
        StartRoutine(UIManager.CoShowFailed(failed, () => SpEventManager.Instance.SwitchScene(eventId)));
    }

    public void OnPressMapButton()
    {
        if (!disableInput)
        {
            SpEventManager.Instance.ShowMap(eventId);
        }
    }

    public void OnPressReloadButton()
    {
        if (!disableInput)
        {
            SpEventManager.Instance.SwitchScene(eventId);
        }
    }

    protected override void StartStep()
    {
        if (SpEventManager.Instance.SelectedLevelData is { } floor)
        {
            floorControls.Active = true;
            textStage.Text = $"{MessageManager.Instance.GetMessage((int)Common.MessageId.LevelOnly)} {floor.stage}";
        }
    }

    /// <summary>Every puzzle wins by the plain <see cref="Level.Complete()"/>, which knows only the story's header.</summary>
    protected override void FrameStep()
    {
        if (GameController.Instance.RunningLevel is { IsComplete: true } && !nextButton.Active)
        {
            victoryCanvas.Show();
            nextButton.Active = true;
        }
    }
}
