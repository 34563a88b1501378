namespace OstrelSDK.Module.Core;

/// <summary>The device's media volume.</summary>
public static class SoundUtility
{
    public static bool IsMuted => Source.IsMuted;

    /// <summary>From 0 to 1.</summary>
    public static float Volume => Source.Volume;

    private static ISoundUtility Source =>
        NativeClass.Find(AndroidSoundUtility.ClassName) is { } native ? new AndroidSoundUtility(native) : new DefaultSoundUtility();
}

/// <summary>What a platform knows about its volume.</summary>
internal interface ISoundUtility
{
    bool IsMuted { get; }

    float Volume { get; }
}

/// <summary>A desktop does not say, so it counts as turned up.</summary>
internal sealed class DefaultSoundUtility : ISoundUtility
{
    public bool IsMuted => false;

    public float Volume => 1f;
}

/// <summary>Asks the phone's helper class.</summary>
internal sealed class AndroidSoundUtility(NativeClass native) : ISoundUtility
{
    public const string ClassName = "com.ostrelsdk.apputility.SoundUtility";

    public bool IsMuted => native.Call<bool>("isMuted");

    public float Volume => (float)native.Call<int>("getVolume") / Math.Max(1, native.Call<int>("getMaxVolume"));
}
