namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core;

/// <summary>Tells the publisher's own client the ids that the other providers have given this installation.</summary>
public sealed class AnalyticsServicesEvents : IResolvable
{
    private const float IdCheckSeconds = 30f;

    private IServiceLocator _serviceLocator = null!;

    private IQuenta? Client => field ??= _serviceLocator.ResolveInterface<IQuenta>();

    public void ResolveDependencies(IServiceLocator serviceLocator) => _serviceLocator = serviceLocator;

    public void SendFirebaseIdIfNeeded()
    {
        if (Client is { } client)
            _serviceLocator.ResolveInterface<IFirebaseAnalytics>()?.GetAnalyticsInstanceIdAsync(client.SetFirebaseId);
    }

    public void StartAppsFlyerIdCheck()
    {
        if (Client is { } client && _serviceLocator.ResolveInterface<IAppsFlyerAnalytics>() is { } attribution)
            _serviceLocator.Require<ICoroutineRunner>().Run(WatchId(attribution, client));
    }

    private static IEnumerator<Wait> WatchId(IAppsFlyerAnalytics attribution, IQuenta client)
    {
        string? passedOn = null;
        while (true)
        {
            if (attribution.GetUserId() is var id && id != passedOn)
                client.SetAppsFlyerId(passedOn = id);

            yield return Wait.RealSeconds(IdCheckSeconds);
        }
    }
}
