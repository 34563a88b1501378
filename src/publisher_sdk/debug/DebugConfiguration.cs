namespace OstrelSDK.Module.Debug;

/// <summary>The debug module's load hook, which leaves the module out of the start-up while it is switched off.</summary>
public static class DebugConfiguration
{
    public static void Configure() { }
}
