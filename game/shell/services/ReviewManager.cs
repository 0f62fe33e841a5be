namespace Quorvik.Engine;

/// <summary>Asks the player to rate the game in its store. Here there is no store to ask.</summary>
public sealed class ReviewManager : SceneSingleton<ReviewManager>
{
    public void RequestReview() => AnalyticsManager.Instance?.ShowReviewPopup();
}
