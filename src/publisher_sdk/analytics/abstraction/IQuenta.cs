namespace OstrelSDK.Module.Analytics.Abstraction;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>The adapter of the publisher's own client, as the other adapters know it.</summary>
public interface IQuenta : IAnalytics
{
    void ForceSendEvents();

    void SetAbProperties(string remoteServiceAbbreviation, IReadOnlyDictionary<string, string> properties);

    void RemoveAbProperties();

    void SetAppsFlyerId(string? id);

    void SetFirebaseId(string? id);
}
