namespace Tarnwick.Providers.Analytics;

/// <summary>Where an attribution provider delivers its results, on the main thread.</summary>
public interface IAttributionReceiver
{
    void ReceiveConversion(string json);

    void ReceiveConversionFailure(string error);

    void ReceiveInviteLink(string link);

    void ReceiveInviteLinkFailure(string error);

    void ReceiveStoreLink(string link);
}
