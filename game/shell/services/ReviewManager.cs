namespace Quorvik.Engine;

/// <summary>Asks the player to rate the game in its store. Here there is no store to ask, so every request ends at once.</summary>
public sealed class ReviewManager : SceneSingleton<ReviewManager>
{
    private const int NoStoreError = 1;

    public void RequestReview()
    {
        AnalyticsManager.Instance?.ShowReviewPopup();
        AnalyticsManager.Instance?.ReviewError(NoStoreError);
    }
}
