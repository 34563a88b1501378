using CodeBase.Infrastructure.Services;
using Tarnwick.Providers;

/// <summary>The application's life on the machine: focus, reachability, version, quitting, and whether this is a test build.</summary>
public sealed class ApplicationService : ServiceComponent
{
    private const float PollSeconds = 5f;

    private GameScenesService _gameScenesService = null!;

    public event Action<bool>? InternetConnectionChanged;

    /// <summary>Raised with true when the application is put away or loses focus, with false when it comes back.</summary>
    public event Action<bool>? ApplicationPausedChanged;

    /// <summary>Shows the developer window's button and switches the outside services to their test forms.</summary>
    public bool Test { get; set; }

    public bool IsInternetConnectionEnabled { get; set; } = true;

    public bool IsPaused { get; set; }

    public string ApplicationVersion => Host.Version;

    public void Construct(GameScenesService gameScenesService) => _gameScenesService = gameScenesService;

    public override void Initialize()
    {
        StartRoutine(PollInternetConnection());
        Host.MemoryRanLow += OnApplicationLowMemory;
        Host.CloseRequested += Close;
        ReportInitialized();
    }

    public bool GetInternetConnection() => IsInternetConnectionEnabled = OutsideServices.Current.Network.IsReachable;

    public void UpdateInternetConnection()
    {
        Log.Info("[APPLICATION SERVICE] Update INTERNET connetion");
        bool before = IsInternetConnectionEnabled;
        if (GetInternetConnection() != before)
            InternetConnectionChanged?.Invoke(IsInternetConnectionEnabled);
    }

    public void QuitGame() => Host.RequestQuit();

    public void OnApplicationLowMemory()
    {
        Assets.ByAddress.ReleaseUnused();
        Assets.ByPath.ReleaseUnused();
    }

    protected override void WhenDestroyed()
    {
        Host.MemoryRanLow -= OnApplicationLowMemory;
        Host.CloseRequested -= Close;
    }

    protected override void WhenFocusChanged(bool hasFocus) => WhenPauseChanged(!hasFocus);

    protected override void WhenPauseChanged(bool isPaused)
    {
        IsPaused = isPaused;
        ApplicationPausedChanged?.Invoke(isPaused);
    }

    private void Close() => _gameScenesService.Leave(QuitGame);

    private IEnumerator<Wait> PollInternetConnection()
    {
        while (true)
        {
            yield return Wait.RealSeconds(PollSeconds);
            UpdateInternetConnection();
        }
    }
}
