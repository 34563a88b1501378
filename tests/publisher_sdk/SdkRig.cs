namespace OstrelSDK.Tests;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.PrivacyPolicy;
using Tarnwick.Data.Publisher;
using Tarnwick.Providers;
using Tarnwick.Providers.Analytics;
using Tarnwick.Testing;

/// <summary>The SDK with the game's settings on its local providers, and nothing else of the game.</summary>
internal sealed class SdkRig : TestEngine
{
    private SdkRig(string? dataFolder)
        : base(dataFolder, seed: default)
    {
    }

    public LocalProviders Providers { get; private set; } = null!;

    /// <summary>Installs the SDK. The first frame starts it.</summary>
    public static SdkRig Launch(ProviderOptions? options = null, string? dataFolder = null)
    {
        var rig = new SdkRig(dataFolder);
        PublisherContent.Register();
        rig.Providers = OstrelLaunch.Install((options ?? new ProviderOptions()) with { Time = new EngineTime() });
        return rig;
    }

    /// <summary>Runs the whole start-up for a player who has accepted the terms, and lets the first loads and the fetch end.</summary>
    public static SdkRig Started(bool showsAds = false, Action<SdkRig>? prepare = null, string? dataFolder = null)
    {
        SdkRig rig = Launch(new ProviderOptions { ShowsAds = showsAds }, dataFolder);
        Preferences.SetInt(PrivacyPolicyConstants.GdprKey, 1);
        prepare?.Invoke(rig);
        rig.Boot();
        rig.RunUntil(() => Ostrel.IsInitialized, seconds: 40f);
        rig.RunFrames(10);
        return rig;
    }

    public static T Service<T>() where T : class => Ostrel.ServiceLocator.Require<T>();

    public void Boot()
    {
        new SceneObject("Bootstrap").Add<OstrelBootstrap>();
        RunFrames(10);
    }

    /// <summary>The payloads of the events of that name which reached the sink.</summary>
    public List<string> Sent(AnalyticsSink sink, string name) =>
        [.. Providers.Journal.Entries.Where(entry => entry.Sink == sink && entry.Name == name).Select(entry => entry.PayloadText)];

    private sealed class EngineTime : TimeProvider
    {
        private static readonly DateTimeOffset Noon = new(2030, 1, 1, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Noon.AddSeconds(Clock.RealTime);
    }
}
