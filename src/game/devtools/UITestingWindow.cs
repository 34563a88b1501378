namespace CodeBase.UI.Windows;

using System.Globalization;
using CodeBase.Infrastructure.Services;
using OstrelSDK.Module.Advertising;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;

/// <summary>A tester's switches for ads, stored data, the events tray and the mod service. They act at once and keep no state.</summary>
public sealed class UITestingWindow : UIWindow
{
    [Authored] internal Dictionary<UIHighlightedButton, UIPanel> _categoryPairs = [];
    [Authored] internal UIHighlightedButton _firstPanel = null!;
    [Authored] internal UIButton _showRW = null!;
    [Authored] internal UIButton _showInter = null!;
    [Authored] internal UIButton _showBanner = null!;
    [Authored] internal UIButton _hideBanner = null!;
    [Authored] internal UIButton _resetInterCD = null!;
    [Authored] internal UIButton _resetAdsCD = null!;
    [Authored] internal UIButton _disableADS = null!;
    [Authored] internal UIButton _enableADS = null!;
    [Authored] internal UIButton _mediationDebugger = null!;
    [Authored] internal UIButton _clearLocationSaves = null!;
    [Authored] internal UIButton _dropAll = null!;
    [Authored] internal UIButton _dropTutorial = null!;
    [Authored] internal Toggle _fakeAdsIsEnabledToggle = null!;
    [Authored] internal Toggle _showEventsTrayToggle = null!;
    [Authored] internal Toggle _modioTestSpaceToggle = null!;
    [Authored] internal Slider _eventsAmount = null!;
    [Authored] internal Label _eventsAmountLabel = null!;

    private UIPanel? _currentPanel;
    private UIHighlightedButton? _currentButton;
    private AdvertisingService _advertisingService = null!;
    private UIService _uiService = null!;
    private FileManagementService _fileManagementService = null!;
    private PersistentDataService _persistentDataService = null!;
    private AnalyticsService _analyticsService = null!;

    public void Construct(AdvertisingService advertisingService, UIService uiService, FileManagementService fileManagementService,
        PersistentDataService persistentDataService, AnalyticsService analyticsService)
    {
        (_advertisingService, _uiService, _analyticsService) = (advertisingService, uiService, analyticsService);
        (_fileManagementService, _persistentDataService) = (fileManagementService, persistentDataService);
    }

    public override Task Open(params object?[] parameters)
    {
        if (IsOpen)
            return Task.CompletedTask;

        foreach (UIHighlightedButton tab in _categoryPairs.Keys)
            tab.ButtonClicked += KeyOnButtonClicked;

        KeyOnButtonClicked(_firstPanel);
        BindButtons();
        BindSwitches();
        return base.Open(parameters);
    }

    public override void Close()
    {
        foreach (UIHighlightedButton tab in _categoryPairs.Keys)
            tab.ButtonClicked -= KeyOnButtonClicked;

        _categoryPairs.Values.First().Hide();
        base.Close();
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => _uiService.CloseWindow<UITestingWindow>();

    private static void Bind(UIButton button, params Action[] steps) => button.ButtonClicked += _ => Array.ForEach(steps, step => step());

    private void BindButtons()
    {
        AdvertisingService ads = _advertisingService;
        Bind(_showRW, () => ads.ShowRewardAds(null, null, "Test window reward"));
        Bind(_showInter, ads.ShowTestInterstitial);
        Bind(_showBanner, () => ads.ShowBannerAds("Show test banner"));
        Bind(_hideBanner, ads.HideBannerAds);
        Bind(_mediationDebugger, OstrelAdvertising.ValidateIntegration);
        Bind(_resetInterCD, ads.DropInterCooldown);
        Bind(_resetAdsCD, ads.DropDisableAdsCooldown);
        Bind(_disableADS, () => ads.DisableAds(forewer: false));
        Bind(_enableADS, ads.DropInterCooldown, ads.DropDisableAdsCooldown);
        Bind(_clearLocationSaves, _fileManagementService.DeleteAllSaveFiles);
        Bind(_dropAll, _fileManagementService.DeleteAllSaveFiles, _persistentDataService.ClearData);
        Bind(_dropTutorial, _persistentDataService.DropTutorialStates);
    }

    private void BindSwitches()
    {
        _fakeAdsIsEnabledToggle.IsOn = _advertisingService.FakeAdsIsEnabled;
        _fakeAdsIsEnabledToggle.ValueChanged += ChangeFakeAdsIsEnabledToggleState;

        // Bound first, so that the tray and the label come to match the stored choices.
        _showEventsTrayToggle.ValueChanged += isOn => ChangeShowEventsTrayToggleState(isOn).Unawaited();
        _eventsAmount.ValueChanged += OnEventInTrayChanged;
        _showEventsTrayToggle.IsOn = _analyticsService.ShowEventsTray;
        _eventsAmount.Value = _analyticsService.EventsInTray;

        // Bound last, so that opening the window never changes the environment.
        ModioDebugHelper.SetupSpaceVariable();
        _modioTestSpaceToggle.IsOn = ModioDebugHelper.IsTestSpace;
        _modioTestSpaceToggle.ValueChanged += isOn => ChangeModioTestToggleState(isOn).Unawaited();
    }

    private void KeyOnButtonClicked(UIButton button)
    {
        _currentPanel?.Hide();
        _currentButton?.Unhighlight();
        _currentButton = (UIHighlightedButton)button;
        _currentPanel = _categoryPairs[_currentButton];
        _currentPanel.Show();
        _currentButton.Highlight();
    }

    private void ChangeFakeAdsIsEnabledToggleState(bool value) => _advertisingService.SetFakeAdsIsEnabled(value);

    private async Task ChangeShowEventsTrayToggleState(bool value)
    {
        bool isOpen = _uiService.GetWindow<UIEventsTrayWindow>() is not null;
        if (value && !isOpen)
            await _uiService.OpenWindow<UIEventsTrayWindow>();
        else if (!value && isOpen)
            _uiService.CloseWindow<UIEventsTrayWindow>();

        _analyticsService.ShowEventsTray = value;
    }

    private void OnEventInTrayChanged(float value)
    {
        int lines = (int)value;
        _analyticsService.SetEventsAmountInTray(lines);
        _eventsAmountLabel.Text = lines.ToString(CultureInfo.InvariantCulture);
    }

    private async Task ChangeModioTestToggleState(bool value)
    {
        await (value ? ModioDebugHelper.SetTestSpace(_uiService) : ModioDebugHelper.SetReleaseSpace(_uiService));
        ModClient.Current.Start().Unawaited();
    }
}
