namespace OstrelSDK.Module.Debug;

/// <summary>The debug module's switch. It is off in the game as shipped.</summary>
public sealed class OstrelDebug
{
    public static bool IsDebug => false;
}
