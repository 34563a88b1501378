namespace OstrelSDK.Module.Core;

/// <summary>The platform's shared preferences, through its helper where there is one.</summary>
public sealed class AppUtility : IAppUtility
{
    internal const int Absent = -1;

    private readonly IAppUtility _platform =
        NativeClass.Find(AndroidAppUtility.ClassName) is { } native ? new AndroidAppUtility(native) : new DefaultAppUtility();

    public string GetCachedStringValue(string key) => _platform.GetCachedStringValue(key);

    public int GetCachedIntValue(string key) => _platform.GetCachedIntValue(key);

    public void ForceCrash(string message) => _platform.ForceCrash(message);
}

/// <summary>Reads the engine's preferences.</summary>
internal sealed class DefaultAppUtility : IAppUtility
{
    public string GetCachedStringValue(string key) => Preferences.GetString(key, "");

    public int GetCachedIntValue(string key) => Preferences.GetInt(key, AppUtility.Absent);

    public void ForceCrash(string message) => Environment.FailFast(message);
}

/// <summary>Reads the phone's shared preferences.</summary>
internal sealed class AndroidAppUtility(NativeClass native) : IAppUtility
{
    public const string ClassName = "com.ostrelsdk.apputility.AppUtility";

    public string GetCachedStringValue(string key) => native.Call<string>("GetPreferenceString", key) ?? "";

    public int GetCachedIntValue(string key) => native.Call<int>("GetPreferenceInt", key, AppUtility.Absent);

    public void ForceCrash(string message) => native.Call("ForceCrash", message);
}
