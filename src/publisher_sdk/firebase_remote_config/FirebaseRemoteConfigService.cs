/*
 * Fetches remote values, activates them and answers typed reads. Fetch returns without waiting;
 * FetchAndActivate awaits the provider, asks FailureOf whether the fetch succeeded and goes on to
 * Activate, and the outcome is told through NotifyFetchFailed or NotifyFetchCompleted. Reads of a
 * single key go through Find, which passes only keys in _remoteKeys: first those of the defaults,
 * later those that CacheKeys takes from the provider. Initialize therefore has to come before such
 * reads.
 */
namespace OstrelSDK.Module.FirebaseRemoteConfig;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.RemoteConfig;
using Tarnwick.Providers;
using Tarnwick.Providers.RemoteValues;

/// <summary>Fetches and activates remote values, and answers reads from the provider's store.</summary>
public sealed class FirebaseRemoteConfigService(IServiceLocator serviceLocator, ILogger logger, IFirebaseRemoteConfig firebaseRemoteConfig)
    : AbstractRemoteConfigService(serviceLocator, logger)
{
    /// <summary>Values count as fetched just now for this long.</summary>
    public const int RemotesFetchThresholdSeconds = 3;

    internal const string LogLabel = "[RemoteConfig] [Firebase]";

    private readonly IFirebaseRemoteConfig _firebaseRemoteConfig = firebaseRemoteConfig;
    private HashSet<string> _remoteKeys = [];
    /// <summary>
    /// Cleared at the start of each fetch and set by CancelFetch, so FailureOf can still report a
    /// cancel that comes just after the wait has ended.
    /// </summary>
    private bool _isFetchCancelled;
    private CancellationTokenSource? _fetchCancellationSource;

    public FirebaseRemoteConfigService()
        : this(Ostrel.ServiceLocator, Ostrel.Logger, new FirebaseRemoteConfigWrapper())
    {
    }

    public override string ServiceName => "FBS";

    public override string RemoteConfigLabel => LogLabel + " ";

    private IConfigInfo Info => _firebaseRemoteConfig.Info;

    public override void Initialize(IReadOnlyDictionary<string, ConfigValue> defaults)
    {
        base.Initialize(defaults);
        // The keys count as known at once, although the next line does not wait for the provider
        // to take the defaults.
        _remoteKeys.UnionWith(defaults.Keys);
        _firebaseRemoteConfig.SetDefaultsAsync(defaults.ToDictionary(pair => pair.Key, pair => pair.Value.Value)).Unawaited();
    }

    public override void Fetch() => FetchAndActivate().Unawaited();

    public override void CancelFetch()
    {
        _isFetchCancelled = true;
        // Ends only the waiting: the provider's fetch is not given the token and may run on.
        _fetchCancellationSource?.Cancel();
        Logger.LogInfo($"[RemoteConfig] actual status on cancel {GetActualStatus()}");
    }

    public override IReadOnlyDictionary<string, ConfigValue> GetAllKeyValues() =>
        _firebaseRemoteConfig.AllValues.ToDictionary(pair => pair.Key, pair => new ConfigValue(pair.Value.StringValue));

    public override bool GetBool(string key) => Find(key)?.BooleanValue ?? false;

    public override string GetString(string key) => Find(key)?.StringValue ?? "";

    public override int GetInt(string key) => (int)GetLong(key);

    public override long GetLong(string key) => Find(key)?.LongValue ?? 0;

    public override float GetFloat(string key) => (float)GetDouble(key);

    public override double GetDouble(string key) => Find(key)?.DoubleValue ?? 0;

    public override IEnumerable<byte> GetBytes(string key) => Find(key)?.ByteArrayValue ?? [];

    public override T GetEnum<T>(string key) => new ConfigValue(GetString(key)).GetEnum<T>();

    /// <summary>
    /// Enum.Parse is case-sensitive here and throws ArgumentException on text that is neither a
    /// member's name nor a number.
    /// </summary>
    public override object GetEnum(string key, Type type) => Enum.Parse(type, GetString(key));

    /// <summary>
    /// Activates what has been fetched already, without a new fetch; a failure still arrives
    /// through NotifyFetchFailed, as ActivationFailed.
    /// </summary>
    protected override void UpdateValues() => Activate().Unawaited();

    protected override void CacheKeys()
    {
        // While the provider has no keys the defaults' keys are kept, so reading them does not end
        // in warnings.
        if (_firebaseRemoteConfig.Keys.Any())
            _remoteKeys = [.. _firebaseRemoteConfig.Keys];
    }

    protected override RemoteConfigStatus GetActualStatus()
    {
        IConfigInfo info = Info;
        // Rounded down, so 3.9 s counts as 3 and is still within the threshold, while 4.0 s is
        // not.
        long seconds = (long)Math.Floor((OutsideServices.UtcNow - info.FetchTime).TotalSeconds);
        Logger.LogInfo($"{RemoteConfigLabel} Last fetch status {info.LastFetchStatus} {info.FetchTime} {info.LastFetchFailureReason}, " +
            $"time since last fetch {seconds}, has keys ? {_firebaseRemoteConfig.Keys.Any()}");
        if (seconds <= RemotesFetchThresholdSeconds && info.LastFetchStatus == FetchStatus.Success)
            return RemoteConfigStatus.Remotes;

        // A fetch time at the Unix epoch is taken as never fetched; any other time that gets this
        // far, even after a failed last fetch, gives Cached.
        return info.FetchTime == DateTime.UnixEpoch ? RemoteConfigStatus.Defaults : RemoteConfigStatus.Cached;
    }

    /// <summary>
    /// A null result makes the calling getter fall back to its own default, such as false, 0 or an
    /// empty sequence.
    /// </summary>
    private IConfigValue? Find(string key)
    {
        if (_remoteKeys.Contains(key))
            return _firebaseRemoteConfig.GetValue(key);

        Logger.LogWarning($"{RemoteConfigLabel} Has no data for {key}, return type default value");
        return null;
    }

    private async Task FetchAndActivate()
    {
        _isFetchCancelled = false;
        _fetchCancellationSource = new CancellationTokenSource();
        Task fetch;
        try
        {
            fetch = _firebaseRemoteConfig.FetchAsync(FirebaseRemoteConfigSettings.Expiration);
            await Wait.For(fetch).OrCancel(_fetchCancellationSource.Token);
        }
        catch (OperationCanceledException)
        {
            NotifyFetchFailed(ErrorType.Cancelled, "Fetch was manually cancelled;");
            return;
        }
        catch (Exception error)
        {
            NotifyFetchFailed(ErrorType.FetchFailed, $"Fetch was not completed, error occured {error};");
            return;
        }

        // A wait that ends without an exception does not prove success, so the provider's own
        // status is checked before anything is activated.
        if (FailureOf(fetch) is { } failure)
        {
            NotifyFetchFailed(failure.ErrorType, failure.Log);
            return;
        }

        Logger.LogInfo($"{RemoteConfigLabel}Fetch is completed");
        await Activate();
    }

    /// <summary>
    /// The arms are tried from the top, so a cancel wins even over a status of Success, and the
    /// provider's status counts only once the task has completed successfully.
    /// </summary>
    private RemoteConfigError? FailureOf(Task fetch)
    {
        string reason = Info.LastFetchFailureReason;
        return Info.LastFetchStatus switch
        {
            _ when _isFetchCancelled => new(ErrorType.Cancelled, "Fetch was manually cancelled"),
            _ when !fetch.IsCompletedSuccessfully => new(ErrorType.FetchFailed, $"Fetch was not completed, last failure reason: {reason}"),
            FetchStatus.Success => null,
            FetchStatus.Pending =>
                new(ErrorType.FetchPending, $"{RemoteConfigLabel} Fetch still in pending, last failure reason: {reason}"),
            FetchStatus.Failure => new(ErrorType.FetchFailed, $"{RemoteConfigLabel} Fetch failed with reason: {reason}"),
            _ => new(ErrorType.FetchFailed, $"{RemoteConfigLabel} Fetch failed with unknown status, last failure reason: {reason}"),
        };
    }

    private async Task Activate()
    {
        // Stays null when ActivateAsync throws before it returns a task; the message then has no
        // task status to give.
        Task? activation = null;
        try
        {
            await (activation = _firebaseRemoteConfig.ActivateAsync());
        }
        catch (Exception error)
        {
            string detail = activation is null ? $"{error}" : $"{activation.Status} {error}";
            NotifyFetchFailed(ErrorType.ActivationFailed, $"{RemoteConfigLabel} activation failed: {detail}");
            return;
        }

        DateTime fetchTime = Info.FetchTime.ToLocalTime();
        Logger.LogInfo($"{RemoteConfigLabel}Remote data loaded and ready for use. Last fetch time {fetchTime}. " +
            $"Will expire at {fetchTime + FirebaseRemoteConfigSettings.Expiration}");
        NotifyFetchCompleted();
    }
}
