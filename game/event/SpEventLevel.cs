using Platform.Input;
using Tamsel.Data;

namespace Tamsel;

/// <summary>The root of an event's floor. It has no row in the level table, so winning it saves nothing.</summary>
public class SpEventLevel : Level
{
    public SpEventLevelData.PuzzleType puzzleType;

    /// <summary>The hidden sceneries of the floors of this kind. The records take them in turn, from id 1.</summary>
    public List<SceneObject> sets = [];

    public SpEventLevelData? spLevelData { get; private set; }

    /// <summary>Takes the place of the start step.</summary>
    public void StartGame(SpEventLevelData? data)
    {
        spLevelData = data;
        SoundManager.Instance.Scene = Object;
        if (sets.Count > 0)
        {
            sets[((data?.puzzleId ?? 1) - 1) % sets.Count].Active = true;
        }

        InitUnits();
        if (data is not null)
        {
            SoundManager.Instance.PlayBGM(data.bgmIndex);
        }
    }

    public override void OnFadeInComplete()
    {
    }

    public override void FailAndReloadLevel()
    {
        if (Decide(Outcome.Lost))
        {
            IsFailed = true;
            SetInputState(false);
            SpEventUIManager.Instance.ShowFailed();
        }
    }

    protected override void StartStep()
    {
    }
}
