namespace OstrelSDK.Module.Att;

/// <summary>This platform has no such permission to ask for.</summary>
public sealed class AttService : IAttService
{
    public bool IsTrackingEnabled => true;

    public IEnumerator<Wait> RequestAttAuthorization()
    {
        yield break;
    }
}
