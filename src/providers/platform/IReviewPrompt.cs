namespace Tarnwick.Providers;

/// <summary>The store's prompt that asks the player for a review. Both calls answer with an error, or with none for success.</summary>
public interface IReviewPrompt
{
    void Prepare(Action<ProviderError?> answered);

    void Launch(Action<ProviderError?> answered);
}
