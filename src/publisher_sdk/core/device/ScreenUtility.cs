namespace OstrelSDK.Module.Core;

using Tarnwick.Providers;

/// <summary>The screen's insets and scale, from the platform's helper where there is one.</summary>
public sealed class ScreenUtility : IScreenUtility
{
    private readonly IScreenUtility _platform =
        NativeClass.Find(AndroidScreenUtility.ClassName) is { } native ? new AndroidScreenUtility(native) : new DefaultScreenUtility();

    public Insets GetScreenInsets() => _platform.GetScreenInsets();

    public Insets GetSystemBarsInsets() => _platform.GetSystemBarsInsets();

    public float GetScreenScale() => _platform.GetScreenScale();
}

/// <summary>Takes both kinds of insets from the device's safe area.</summary>
internal sealed class DefaultScreenUtility : IScreenUtility
{
    public Insets GetScreenInsets()
    {
        Rect safe = OutsideServices.Current.Device.SafeArea;
        Vector2 margin = Host.ScreenSize - safe.Max;
        return new Insets(Top: (int)margin.Y, Right: (int)margin.X, Bottom: (int)safe.Min.Y, Left: (int)safe.Min.X);
    }

    public Insets GetSystemBarsInsets() => GetScreenInsets();

    public float GetScreenScale() => 1f;
}

/// <summary>Asks the phone's helper class, and falls back on the safe area.</summary>
internal sealed class AndroidScreenUtility(NativeClass native) : IScreenUtility
{
    public const string ClassName = "com.ostrelsdk.apputility.ScreenUtility";

    public Insets GetScreenInsets() => Read("GetSafeAreaInsets");

    public Insets GetSystemBarsInsets() => Read("GetSystemBarsInsets");

    public float GetScreenScale() => native.Call<float>("GetDensity");

    private Insets Read(string method) => native.Call<IReadOnlyDictionary<string, int>>(method) is { } fields
        ? new Insets(fields["top"], fields["right"], fields["bottom"], fields["left"])
        : new DefaultScreenUtility().GetScreenInsets();
}
