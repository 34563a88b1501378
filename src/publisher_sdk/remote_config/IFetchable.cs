namespace OstrelSDK.Module.RemoteConfig;

/// <summary>Fetches values, and tells how it went.</summary>
public interface IFetchable
{
    event Action? Fetched;

    event Action? ValuesUpdated;

    event Action<RemoteConfigError>? FetchError;

    void Fetch();

    void CancelFetch();
}
