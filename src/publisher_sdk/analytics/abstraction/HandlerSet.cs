namespace OstrelSDK.Module.Analytics.Abstraction;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>The providers' handlers of one area, each once, in the order in which they came.</summary>
internal sealed class HandlerSet<T>(object owner) where T : class
{
    private T[] _handlers = [];

    /// <summary>Refuses the owning service, which has its handlers' interface and would call itself for ever.</summary>
    public bool Add(T handler)
    {
        if (ReferenceEquals(handler, owner) || _handlers.Contains(handler))
            return false;

        _handlers = [.. _handlers, handler];
        return true;
    }

    public void Tell(Action<T> report) => Array.ForEach(_handlers, report);

    public void Clear() => _handlers = [];
}

/// <summary>One set of handlers for each kind of ad.</summary>
internal sealed class HandlersByAdType<T>(object owner) where T : class
{
    private readonly Dictionary<AdType, HandlerSet<T>> _sets = [];

    public void Add(T handler, AdType adType)
    {
        _sets.TryAdd(adType, new HandlerSet<T>(owner));
        _sets[adType].Add(handler);
    }

    public void Tell(IAdActionParams ad, Action<T> report) => _sets.GetValueOrDefault(ad.AdType)?.Tell(report);
}
