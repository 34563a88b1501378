namespace Tarnwick.Providers.Analytics;

using Tarnwick.Providers.Ads;

/// <summary>A social network's reporter of app activations and app events.</summary>
public interface ISocialReporter
{
    bool IsStarted { get; }

    /// <summary>Calls back whether or not it went well; <see cref="IsStarted"/> says which.</summary>
    void Start(Action done);

    void LimitDataUse(DataUseLimits limits);

    void AllowAdvertiserTracking(bool isAllowed);

    void AllowAdvertiserIdCollection(bool isAllowed);

    void ReportActivation();

    void Report(string name, IReadOnlyDictionary<string, object?>? fields = null);
}
