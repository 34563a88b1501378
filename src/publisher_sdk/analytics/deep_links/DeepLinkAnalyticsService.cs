namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Analytics.Abstraction;

/// <summary>Fans deep links out to the providers.</summary>
public sealed class DeepLinkAnalyticsService : IDeepLinkAnalyticsService
{
    private readonly HandlerSet<IDeepLinkAnalytics> _handlers;

    public DeepLinkAnalyticsService() => _handlers = new(this);

    public void AddDeepLinkAnalytics(IDeepLinkAnalytics handler) => _handlers.Add(handler);

    public void SendDeepLinkReceived(string serviceName, EventData deepLink) =>
        _handlers.Tell(handler => handler.SendDeepLinkReceived(serviceName, deepLink));
}
