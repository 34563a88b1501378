namespace Tarnwick.Providers.Analytics;

/// <summary>Takes events of three fixed shapes: progress through levels, ads, and the designer's own.</summary>
public interface IProgressReporter
{
    void Start(bool isVerbose);

    /// <summary>From now on records the mediator's revenue by itself.</summary>
    void FollowAdRevenue();

    void ReportProgress(ProgressStatus status, string stage, IReadOnlyDictionary<string, object?>? fields = null);

    void ReportAd(AdStep step, AdKind kind, string? network, string? placement, IReadOnlyDictionary<string, object?>? fields = null);

    void ReportDesign(string name, IReadOnlyDictionary<string, object?>? fields = null);
}

/// <summary>What became of a stage.</summary>
public enum ProgressStatus
{
    Start = 1,
    Complete = 2,
    Fail = 3,
}

/// <summary>What happened to an ad.</summary>
public enum AdStep
{
    Clicked = 1,
    Show = 2,
    FailedShow = 3,
    RewardReceived = 4,
    Request = 5,
    Loaded = 6,
}

/// <summary>The kinds of ad that a progress reporter tells apart.</summary>
public enum AdKind
{
    Undefined = 0,
    RewardedVideo = 2,
    Interstitial = 4,
    Banner = 6,
}
