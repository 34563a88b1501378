namespace OstrelSDK.Module.Core;

using Tarnwick.Providers;

/// <summary>Names of enumeration members as the analytics report them.</summary>
public static class EnumerationsUtility
{
    public static string GetName(ScreenOrientation orientation) => orientation.ToString();
}
