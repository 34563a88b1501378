namespace OstrelSDK.Module.Debug;

/// <summary>The debug module's switch. It is off in the game as shipped, and nothing reads it.</summary>
public sealed class OstrelDebug
{
    public static bool IsDebug => false;
}
