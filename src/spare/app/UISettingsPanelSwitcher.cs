/// <summary>Tabs of which exactly one is active. It starts on the first each time it is enabled.</summary>
public sealed class UISettingsPanelSwitcher : Component
{
    [Authored] internal UISettingsPanel[] _UISettingsPanels = [];

    protected override void WhenEnabled()
    {
        foreach (UISettingsPanel panel in _UISettingsPanels)
        {
            panel.Init(false);
            panel.Deactivate();
            panel.PanelActivated += DeactivateOthers;
        }

        // Comes after the loop, when all tabs are hidden and subscribed, so the event already
        // reaches DeactivateOthers. An empty array activates nothing.
        _UISettingsPanels.FirstOrDefault()?.Activate();
    }

    protected override void WhenDisabled()
    {
        foreach (UISettingsPanel panel in _UISettingsPanels)
        {
            panel.Dispose();
            panel.Deactivate();
            panel.PanelActivated -= DeactivateOthers;
        }
    }

    /// <summary>
    /// Runs after the activated tab has shown itself, so an object listed by two tabs would end up
    /// hidden. Deactivate raises no event, so this cannot call itself again.
    /// </summary>
    private void DeactivateOthers(UISettingsPanel activated)
    {
        foreach (UISettingsPanel panel in _UISettingsPanels.Where(panel => panel != activated))
            panel.Deactivate();
    }

    /// <summary>One tab: its button and what it shows.</summary>
    public sealed class UISettingsPanel : IInitiable<bool>, IDisposable, IActivatiable
    {
        [Authored] internal UIHighlightedButton _panelButton = null!;
        [Authored] internal SceneObject[] _panelObjects = [];

        public event Action<UISettingsPanel>? PanelActivated;

        public bool IsActive { get; private set; }

        /// <summary>
        /// Ignores initData. Each call adds a click handler, so each Init needs one Dispose before
        /// the next; the switcher pairs them through enable and disable.
        /// </summary>
        public void Init(bool initData) => _panelButton.ButtonClicked += ReactOnClick;

        public void Dispose() => _panelButton.ButtonClicked -= ReactOnClick;

        /// <summary>
        /// The state changes before the event, so listeners already see IsActive as true. A click
        /// on the active tab raises the event again.
        /// </summary>
        public void Activate()
        {
            SetActive(true);
            PanelActivated?.Invoke(this);
        }

        public void Deactivate() => SetActive(false);

        private void ReactOnClick(UIButton button) => Activate();

        private void SetActive(bool isActive)
        {
            Array.ForEach(_panelObjects, shown => shown.SetActive(isActive));
            _panelButton.SetHighlighted(isActive);
            IsActive = isActive;
        }
    }
}
