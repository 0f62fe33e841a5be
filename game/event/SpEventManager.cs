using Tamsel.Data;

namespace Tamsel;

/// <summary>Carries the chosen floor of an event from one opening of its scene to the next. An event keeps no progress.</summary>
public sealed class SpEventManager : SceneSingleton<SpEventManager>
{
    /// <summary>The floor to play; without one the event shows its map.</summary>
    public SpEventLevelData? SelectedLevelData { get; private set; }

    public void ShowMap(int eventId)
    {
        SelectedLevelData = null;
        SwitchScene(eventId);
    }

    public void StartLevel(SpEventLevelData data)
    {
        SelectedLevelData = data;
        SwitchScene(data.eventId);
    }

    /// <summary>There is only event 1. With another id the player stays where he is.</summary>
    public void SwitchScene(int eventId)
    {
        if (eventId == 1)
        {
            GameManager.Instance.SwitchScene("SantaClausTower");
        }
    }
}
