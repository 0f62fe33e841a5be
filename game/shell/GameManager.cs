namespace Tamsel;

/// <summary>Leads from one scene to the next behind a curtain of one colour.</summary>
public sealed class GameManager : SceneSingleton<GameManager>
{
    /// <summary>Covers the screen. It is hidden while nothing changes, and lets touches through then.</summary>
    public CanvasGroup fade = null!;
    public Color fadeColor = new(0, 0, 0);

    /// <summary>The colour when a scene begins anew.</summary>
    public Color reloadColor = Color.White;
    public float fadeOutTime = 0.2f;
    public float fadeInTime = 0.5f;

    /// <summary>Addresses on the web. A button that would lead to an empty one is not shown.</summary>
    public string appStore = "";
    public string officialSite = "";
    public string officialTwitter = "";

    /// <summary>The frames that the longest joke after the last move of a level takes.</summary>
    private const int LongestEnding = 40 * World.FramesPerSecond;

    /// <summary>A fade goes on while the new scene is paused already.</summary>
    private const float FrameTime = 1f / World.FramesPerSecond;

    private static Level? Ending => GameController.Instance?.RunningLevel is { IsActing: true } level ? level : null;

    /// <summary>Opens another scene, also from one that is paused.</summary>
    public void SwitchScene(string name) => Begin(name, CoSwitchScene(name, Ending));

    /// <summary>Begins a scene anew, without taking leave of the old one.</summary>
    public void ReloadScene(string name) => Begin(name, CoReloadScene(name, Ending));

    /// <summary>Lets the last joke of a level that is won run to its end before the program does.</summary>
    public void TakeLeave()
    {
        World.TimeScale = MathF.Max(World.TimeScale, 1);
        StartRoutine(CoPlayOut(Ending));
        World.Frame();
    }

    public void OpenAppStore() => OpenLink(appStore);

    public void OpenOfficialSite() => OpenLink(officialSite);

    public void OpenOfficialTwitter() => OpenLink(officialTwitter);

    private void OpenLink(string address)
    {
        if (address != "")
        {
            World.Device.OpenLink(address);
        }
    }

    /// <summary>The new scene is made ready while the old one darkens, and nobody can do anything there any more. Of two changes at once
    /// the later one counts.</summary>
    private void Begin(string name, IEnumerator change)
    {
        ResourceManager.Prepare(name);
        if (name == "Game" && GameController.NextLevel is { } level)
        {
            ResourceManager.Prepare(level);
        }
        else if (name == BonusGameController.SceneName)
        {
            ResourceManager.Prepare(BonusGameController.TemplateOf(User.Instance.SelectedBonusGame));
        }

        World.TimeScale = MathF.Max(World.TimeScale, 1);
        World.Device.Cancel();
        InputManager.Instance?.EnableAllInput(false);
        StopAllRoutines();
        StartRoutine(change);
    }

    private IEnumerator CoSwitchScene(string name, Level? ending)
    {
        Cover(fadeColor, 0);
        for (float t = 0; t < fadeOutTime;)
        {
            t += FrameTime;
            fade.Alpha = t / fadeOutTime;
            yield return null;
        }

        fade.Alpha = 1;
        yield return CoPlayOut(ending);
        SoundManager.Instance?.StopBGM();
        Open(name);
        yield return null;
        yield return CoUncover();
        GameController.Instance?.OnFadeInComplete();
    }

    private IEnumerator CoReloadScene(string name, Level? ending)
    {
        Cover(reloadColor, 1);
        yield return null;
        yield return CoPlayOut(ending);
        SoundManager.Instance?.PlaySE("Popup");
        Open(name);
        yield return CoUncover();
    }

    /// <summary>Whoever leaves a level during its last joke has won it. So the joke runs to its end behind the curtain, within one picture.</summary>
    private IEnumerator CoPlayOut(Level? level)
    {
        if (level is null)
        {
            yield break;
        }

        for (int i = 0; i < LongestEnding && level.IsActing; i++)
        {
            World.RunOn();
            yield return null;
        }

        SoundManager.Instance.StopAllSE();
    }

    /// <summary>Where the way leads nowhere yet, the player stays where he is.</summary>
    private void Open(string name)
    {
        try
        {
            World.Open(ResourceManager.Load(name));
        }
        catch
        {
            fade.Object.Active = false;
            throw;
        }
        finally
        {
            World.TimeScale = 1; // the old scene may have been paused in its last moment
            InputManager.Instance?.EnableAllInput(true);
        }
    }

    private void Cover(Color color, float alpha)
    {
        fade.Get<Image>()!.Color = color;
        fade.Alpha = alpha;
        fade.Object.Active = true;
    }

    private IEnumerator CoUncover()
    {
        for (float t = 0; t < fadeInTime;)
        {
            t += FrameTime;
            fade.Alpha = 1 - (t / fadeInTime);
            yield return null;
        }

        fade.Object.Active = false;
    }
}
