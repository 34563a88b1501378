using Tarnwick.Providers;
using ServiceComponent = CodeBase.Infrastructure.Services.ServiceComponent;

/// <summary>Launches the store's review prompt once for each installation, ten minutes into a visit.</summary>
public sealed class ReviewService : ServiceComponent, IReviewService
{
    private const string SentKey = "ReviewSended";
    private const float DelaySeconds = 600f;

    [Authored, Shared] internal IReviewPrompt _reviewManager = new LocalReviewPrompt();

    private Routine? _asking;

    protected override void WhenEnabled()
    {
        if (!Preferences.Has(SentKey))
            Preferences.SetInt(SentKey, 0);
        if (Preferences.GetInt(SentKey) == 0)
            _asking = StartRoutine(AskForReview());
    }

    protected override void WhenDisabled() => _asking?.Stop();

    private IEnumerator<Wait> AskForReview()
    {
        yield return Wait.NextFrame;
        Log.Info("[REVIEW] Review routine started!");
        yield return Wait.For(Ask(_reviewManager.Prepare));
        Log.Info("[REVIEW] Review data loaded!");
        yield return Wait.RealSeconds(DelaySeconds);
        yield return Wait.For(Ask(_reviewManager.Launch));
        Preferences.SetInt(SentKey, 1);
        Log.Info("[REVIEW] Review launched!");
    }

    /// <summary>Waits for the store's answer. An error ends the whole routine, so that the next visit tries again.</summary>
    private IEnumerator<Wait> Ask(Action<Action<ProviderError?>> request)
    {
        (bool isAnswered, ProviderError? error) = (false, null);
        request(answer => (isAnswered, error) = (true, answer));
        yield return Wait.Until(() => isAnswered);
        if (error is null)
            yield break;

        Log.Info(error.ToString());
        _asking?.Stop();
    }
}
