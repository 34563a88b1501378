namespace Tarnwick.Providers;

/// <summary>There is no store here. Like a store that has asked often enough, this one succeeds without showing anything.</summary>
public sealed class LocalReviewPrompt : StandIn, IReviewPrompt
{
    public void Prepare(Action<ProviderError?> answered) => Answer(() => answered(IsFailing ? Failure : null));

    public void Launch(Action<ProviderError?> answered) => Prepare(answered);
}
