/*
 * Opens and closes the mod browser and joins its panels to the game's services. Open starts a user
 * sync, attaches the handlers that Close takes off again, and covers the first opening with a
 * loading window. Construct must have run before Open, which uses the services at once. Most other
 * public methods only pass a request on to a panel or to the UI service.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>
/// The workshop's storefront. The panels do the browsing; this adds the first wait, the video before a download and the sign-in.
/// </summary>
public sealed partial class UIModioBrowserWindow : UIWindow
{
    /// <summary>In real seconds, like the two that follow.</summary>
    private const float UserSyncMinInterval = 40f;
    private const float LeastLoadingSeconds = 4f;
    private const float MostSearchSeconds = 10f;

    /// <summary>
    /// Static, so the interval holds across all instances of the window. Negative infinity makes
    /// the remaining time negative infinity too, which lets the first sync through.
    /// </summary>
    private static float _userSyncTime = float.NegativeInfinity;

    [Authored] internal ModPagePanel _modDisplayPanel = null!;
    [Authored] internal ModView _modDisplayUIMod = null!;
    [Authored] internal UIModioUserProfilePanel _userProfilePanel = null!;
    [Authored] internal ModioUICustomFilterDisplay _filterDisplay = null!;
    [Authored] internal UIFaqPanel _faqPanel = null!;
    [Authored] internal UserView _uiUser = null!;
    [Authored] internal Toggle _defaultTabToggle = null!;
    [Authored] internal Button _openEditorsButtons = null!;

    private UIService _uiService = null!;
    private AnalyticsService _analyticsService = null!;
    private AdvertisingService _advertisingService = null!;
    private ModIOService _modIOService = null!;
    /// <summary>
    /// Belongs to this instance, and is set when the first wait begins, not when it ends.
    /// </summary>
    private bool _isFirstOpenLoadingDone;

    /// <summary>
    /// A time kept from before a reset could hold back the first sync after it.
    /// </summary>
    static UIModioBrowserWindow() => Runtime.OnReset(() => _userSyncTime = float.NegativeInfinity);

    /// <summary>
    /// Raised just before the loading window is opened; OnLoadPanelHide follows once it has been
    /// closed.
    /// </summary>
    public event Action? OnLoadPanelShow;

    public event Action? OnLoadPanelHide;

    public static bool UserIsLoggedIn => ModClient.Current.IsSignedIn;

    public void Construct(
        UIService uiService, AnalyticsService analyticsService, AdvertisingService advertisingService, ModIOService modIOService) =>
        (_uiService, _analyticsService, _advertisingService, _modIOService) =
            (uiService, analyticsService, advertisingService, modIOService);

    public override async Task Open(params object?[] parameters)
    {
        // A second call on an open window would attach the handlers twice, and one press would
        // then ask for two videos.
        if (IsOpen)
            return;

        _analyticsService.SendUIEvent(AnalyticsService.WorkshopModioWindowEventName, "Open");
        // Not awaited, so the window opens without waiting for the sync.
        if (UserIsLoggedIn)
            SyncUser().Unawaited();

        ModDisplaySubscriptionToggle.SubscribeAttempted += SubscriptionToggleOnSubscribeAttempted;
        ModClient.Current.Roles.Offer(_uiUser, ModRoles.OverridePriority);
        _openEditorsButtons.Clicked += OpenEditors;
        await base.Open(parameters);
        if (!_isFirstOpenLoadingDone)
            WaitForFirstPage().Unawaited();
    }

    public override void Close()
    {
        // Undoes what Open attached; otherwise the handlers would add up with each opening.
        ModDisplaySubscriptionToggle.SubscribeAttempted -= SubscriptionToggleOnSubscribeAttempted;
        _openEditorsButtons.Clicked -= OpenEditors;
        _userProfilePanel.Hide();
        base.Close();
    }

    public void CloseBrowser() => Close();

    public void OpenModDisplay(Mod mod) => _modDisplayPanel.Open(mod);

    public void OpenFaq() => _faqPanel.Show();

    public void OpenEditors() => _uiService.OpenWindow<UIChooseEditorsWindows>().Unawaited();

    public void OpenBuiltInLists() => _uiService.OpenWindow<UIWorkshopWindow>().Unawaited();

    protected override void CloseWindowButtonClicked(UIButton uiButton) => _uiService.CloseWindow<UIModioBrowserWindow>();

    private static async Task SyncUser()
    {
        // With a sync at 100 s and a call at 115 s, 40 - 15 leaves 25 s and the call is ignored.
        // At 140 s the rest is 0, which is still refused; at 141 s it is -1 and the sync runs.
        float remaining = UserSyncMinInterval - (Clock.RealTime - _userSyncTime);
        if (remaining >= 0f)
        {
            Log.Info($"Modio user sync is ignored to prevent rate limit, try again in {remaining:F2} seconds.");
            return;
        }

        Log.Info("Modio user sync in progress...");
        // Stored before the request, so calls made while it runs are refused, and a failed sync
        // uses up the interval as well.
        _userSyncTime = Clock.RealTime;
        if (await ModClient.Current.Synchronize() is { } error)
            Log.Info(error.Message);
    }

    private async Task WaitForFirstPage()
    {
        // Set before the first await, so that closing and reopening during the wait does not start
        // a second one.
        _isFirstOpenLoadingDone = true;
        OnLoadPanelShow?.Invoke();
        await _uiService.OpenWindow<UILoadingWithParamsWindow>("LOADING WORKSHOP");
        await Wait.RealSeconds(LeastLoadingSeconds);

        // Counted from the end of the least wait, so the two together take at most about 4 + 10 =
        // 14 seconds.
        float deadline = Clock.RealTime + MostSearchSeconds;
        // The two patterns are joined before the deadline is tested, so the deadline ends both
        // kinds of loading. Without a search the wait ends at once.
        await Wait.While(() => ModSearch.Default is { IsSearching: true } or { IsLoadingMore: true } && Clock.RealTime < deadline);
        _uiService.CloseWindow<UILoadingWithParamsWindow>();
        OnLoadPanelHide?.Invoke();
    }
}
