namespace Tovel.Game;

/// <summary>The store's own prompt for a review. Each step answers whether it worked.</summary>
public interface IStoreReview
{
    Task<bool> RequestReviewFlow();

    /// <summary>Ends when the prompt has gone, or when the store has decided not to show it.</summary>
    Task<bool> LaunchReviewFlow();
}
