namespace OstrelSDK.Module.FirebaseRemoteConfig;

using OstrelSDK.Module.Core.Data;

/// <summary>How long fetched values last, and whether pushed updates are listened to.</summary>
public sealed class FirebaseRemoteConfigSettings : FolderSettingsAsset<FirebaseRemoteConfigSettings>
{
    internal int _expirationTimeInSeconds = 43200;
    internal bool _isRuntimeUpdateSupported;

    /// <summary>Without the asset, every fetch asks the server.</summary>
    public static TimeSpan Expiration => TimeSpan.FromSeconds(DoesInstanceExist ? Instance._expirationTimeInSeconds : 0);

    public static bool IsRuntimeUpdateSupported => Instance._isRuntimeUpdateSupported;

    public override string SettingsFolder => "Firebase.RemoteConfig";
}
