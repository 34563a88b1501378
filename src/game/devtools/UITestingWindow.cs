/*
 * Shows one category panel at a time and lets a tester change ads, the events tray and the mod
 * space. Opening the window binds the tabs, selects the first one, binds the shared buttons of the
 * base class and finally the switches. Each switch is filled from the service that owns its value,
 * and later changes go straight back to that service. The base class must have received its
 * services before the window opens, because both binding steps read Ads.
 */
namespace CodeBase.UI.Windows;

using System.Globalization;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;

/// <summary>A tester's switches for ads, stored data, the events tray and the mod service. They act at once and keep no state.</summary>
public sealed class UITestingWindow : TesterWindow
{
    [Authored] internal Dictionary<UIHighlightedButton, UIPanel> _categoryPairs = [];
    [Authored] internal UIHighlightedButton _firstPanel = null!;
    [Authored] internal Toggle _fakeAdsIsEnabledToggle = null!;
    [Authored] internal Toggle _showEventsTrayToggle = null!;
    [Authored] internal Toggle _modioTestSpaceToggle = null!;
    [Authored] internal Slider _eventsAmount = null!;
    [Authored] internal Label _eventsAmountLabel = null!;

    private UIPanel? _currentPanel;
    private UIHighlightedButton? _currentButton;
    private AnalyticsService _analyticsService = null!;

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    protected override void WhenOpening(object?[] parameters)
    {
        foreach (UIHighlightedButton tab in _categoryPairs.Keys)
            OnClick(tab, () => KeyOnButtonClicked(tab));

        // Takes the same path as a click, so the panel, the highlight and the two current fields
        // agree from the start. The button must be a key of _categoryPairs, or the lookup throws.
        KeyOnButtonClicked(_firstPanel);
        UndoWhenClosed(_categoryPairs.Values.First().Hide);
        BindButtons(Ads.ShowTestInterstitial);
        BindSwitches();
    }

    private void BindSwitches()
    {
        // Set before the handler is attached, so showing the stored value does not write it back
        // to the ad service.
        _fakeAdsIsEnabledToggle.IsOn = Ads.FakeAdsIsEnabled;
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

    private void KeyOnButtonClicked(UIHighlightedButton button)
    {
        // The old pair is put away before the new one is shown. Pressing the current tab again
        // therefore hides its panel and shows it once more; in the opposite order it would end up
        // hidden. On the first call both fields are null and nothing is put away.
        _currentPanel?.Hide();
        _currentButton?.Unhighlight();
        _currentButton = button;
        _currentPanel = _categoryPairs[_currentButton];
        _currentPanel.Show();
        _currentButton.Highlight();
    }

    private void ChangeFakeAdsIsEnabledToggleState(bool value) => Ads.SetFakeAdsIsEnabled(value);

    private async Task ChangeShowEventsTrayToggleState(bool value)
    {
        // The window's real state is checked, not the stored choice, so setting the toggle to
        // match a tray that is already open does not open a second one.
        bool isOpen = UIService.GetWindow<UIEventsTrayWindow>() is not null;
        if (value && !isOpen)
            await UIService.OpenWindow<UIEventsTrayWindow>();
        else if (!value && isOpen)
            UIService.CloseWindow<UIEventsTrayWindow>();

        // Stored only after the tray has opened or closed; if that throws, the earlier choice
        // remains.
        _analyticsService.ShowEventsTray = value;
    }

    private void OnEventInTrayChanged(float value)
    {
        // The cast drops the fraction, so 7.9 gives 7 lines, and the label shows the same whole
        // number that the service receives.
        int lines = (int)value;
        _analyticsService.SetEventsAmountInTray(lines);
        _eventsAmountLabel.Text = lines.ToString(CultureInfo.InvariantCulture);
    }

    private async Task ChangeModioTestToggleState(bool value)
    {
        // The space has to be switched before the mod client starts again, so that the start comes
        // after the change. The start itself is not awaited.
        await (value ? ModioDebugHelper.SetTestSpace(UIService) : ModioDebugHelper.SetReleaseSpace(UIService));
        ModClient.Current.Start().Unawaited();
    }
}
