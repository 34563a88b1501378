/*
 * Keeps a registry of named client instances and forwards their calls to a platform collector.
 * GetInstance creates an instance on first request and returns the same one afterwards, until a
 * runtime reset clears the registry. Most calls follow one path: turn any map into JSON, write a
 * log line if logging is on, then pass the instance's name and the values to the platform.
 * Configuration such as the server should be set before Init, as QuentaService does.
 */
namespace QuentaSDK;

using OstrelSDK.Module.Core;
using Tarnwick.Providers;

/// <summary>The publisher's own analytics client: named instances that log each call and hand it to the platform's collector.</summary>
public sealed class Quenta
{
    public const string PackageVersion = "1.9.0";

    private const string SdkName = "QUENTA";
    private const string LibraryName = "quenta-tarnwick";
    private const string DefaultKey = "$default_instance";

    private static readonly Lock RegistryLock = new();
    private static readonly Dictionary<string, Quenta> Registry = [];

    /// <summary>
    /// Chosen once per instance by looking for the native class. Field initializers run before the
    /// constructor body, so the platform is ready when the constructor calls SetLibraryName.
    /// </summary>
    private readonly IQuentaPlatform _platform =
        NativeClass.Find(QuentaAndroid.ClassName) is { } collector ? new QuentaAndroid(collector) : new QuentaDummy();

    private readonly string? _instanceName;
    /// <summary>
    /// Starts on in development builds only, until EnableLog replaces it.
    /// </summary>
    private bool _isLogEnabled = OutsideServices.Current.Device.IsDevelopmentBuild;

    static Quenta() => Runtime.OnReset(Registry.Clear);

    private Quenta(string? instanceName)
    {
        // Must be assigned first, because SetLibraryName passes it to the platform.
        _instanceName = instanceName;
        SetLibraryName(LibraryName);
    }

    public static Quenta Instance => GetInstance(null);

    public bool IsCoppaEnabled { get; private set; }

    /// <summary>May be called from any thread. No name means the default instance.</summary>
    public static Quenta GetInstance(string? instanceName)
    {
        // Null and an empty name share one key, so GetInstance(null) and GetInstance("") give the
        // same object.
        string key = string.IsNullOrEmpty(instanceName) ? DefaultKey : instanceName;
        // Lookup and creation happen under one lock, so two threads asking for a new name cannot
        // each create an instance.
        lock (RegistryLock)
            return Registry.GetValueOrDefault(key) ?? (Registry[key] = new Quenta(instanceName));
    }

    public void Init(string apiKey)
    {
        Note($" Package version: {PackageVersion}");
        Note($" Native library version: {_platform.GetLibraryVersion(_instanceName)}");
        _platform.Init(_instanceName, apiKey);
    }

    public void EnableLog(bool isEnabled)
    {
        // Logged under the old setting: switching off from on still leaves this line, while
        // switching on from off leaves none.
        Note($": EnableLog {isEnabled}");
        _isLogEnabled = isEnabled;
        _platform.EnableLog(_instanceName, isEnabled);
    }

    public void SetTrackingOptions(IReadOnlyDictionary<string, bool> options)
    {
        string json = JsonOf(options);
        Note($" setting tracking options {json}");
        _platform.SetTrackingOptions(_instanceName, json);
    }

    public void SendEvent(string eventName)
    {
        Note($" sendEvent {eventName}");
        _platform.LogEvent(_instanceName, eventName);
    }

    public void SendEvent(string eventName, EventData? properties)
    {
        string json = JsonOf(properties);
        Note($" sendEvent {eventName} with properties {json}");
        _platform.LogEvent(_instanceName, eventName, json);
    }

    public void SendEvent(string eventName, EventData? properties, bool outOfSession)
    {
        string json = JsonOf(properties);
        Note($" sendEvent {eventName} with properties {json} and outOfSession {outOfSession}");
        _platform.LogEvent(_instanceName, eventName, json, outOfSession);
    }

    public void SetAbProperties(string remoteServiceAbbreviation, IReadOnlyDictionary<string, string>? properties)
    {
        string json = JsonOf(properties);
        Note($": set ab properties for {remoteServiceAbbreviation} with properties {json}");
        _platform.SetAbProperties(_instanceName, remoteServiceAbbreviation, json);
    }

    public void RemoveAbProperties()
    {
        Note(": Remove Ab Properties");
        _platform.ClearAbProperties(_instanceName);
    }

    public void SetServer(string serverName)
    {
        Note($":  SetServer {serverName}");
        _platform.SetServer(_instanceName, serverName);
    }

    public void SetMinTimeBetweenSessionsMillis(long milliseconds)
    {
        Note($":  minTimeBetweenSessionsMillis {milliseconds}");
        _platform.SetMinTimeBetweenSessionsMillis(_instanceName, milliseconds);
    }

    public void SetLibraryName(string libraryName) => _platform.SetLibraryName(_instanceName, libraryName);

    public void SetPrivacyRestrictionCoppa(bool isEnabled)
    {
        IsCoppaEnabled = isEnabled;
        Note(isEnabled ? ": COPPA enabled" : ": disableCoppaControl");
        _platform.SetCoppaEnabled(_instanceName, isEnabled);
    }

    public void SetAppsFlyerId(string id)
    {
        Note($": Set AppsFlyerId: {id}");
        _platform.SetAppsFlyerId(_instanceName, id);
    }

    public void ForceSendEvents() => _platform.ForceSendEvents(_instanceName);

    /// <summary>
    /// A missing map becomes an empty JSON object, so the platform gets valid JSON text instead of
    /// null.
    /// </summary>
    private static string JsonOf(object? map) => map is null ? "{}" : JsonUtility.Serialize(map);

    private void Note(string line)
    {
        if (_isLogEnabled)
            Log.Info(SdkName + line);
    }
}
