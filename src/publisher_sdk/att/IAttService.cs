namespace OstrelSDK.Module.Att;

/// <summary>The player's permission to be tracked across apps.</summary>
public interface IAttService
{
    bool IsTrackingEnabled { get; }

    IEnumerator<Wait> RequestAttAuthorization();
}
