/*
 * Appends a short text to a list in memory when a level starts, a level is completed or a star is
 * found, in the order of the calls; the other reports have empty bodies, so their callers need not
 * know what is kept.
 */
#pragma warning disable CA1050 // it is at hand everywhere

/// <summary>Hears what the player does. Nothing of it leaves the machine.</summary>
public sealed class AnalyticsManager : SceneSingleton<AnalyticsManager>
{
    private readonly List<string> events = [];

    public IReadOnlyList<string> Events => events;

    /// <summary>
    /// User.StartLevel passes the stage, not the level number, and only at the first launch: stage
    /// 12 adds "level_start12".
    /// </summary>
    public void LevelStart(int level) => events.Add($"level_start{level}");

    public void LevelComplete(int level) => events.Add($"level_complete{level}");

    public void StarAquired(int level) => events.Add($"star_aquired{level}");

    // Nobody wants to know these yet.
    public void LevelSkip(int level)
    {
    }

    public void UseHint(int level, int id)
    {
    }

    public void StarStart(int level)
    {
    }

    public void UseStarHint(int level)
    {
    }

    public void ShowReviewPopup()
    {
    }

    public void ReviewError(int id)
    {
    }

    public void StoreOpened()
    {
    }

    public void MapOpen()
    {
    }
}
