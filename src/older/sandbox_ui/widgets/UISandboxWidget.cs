/*
 * Runs a set of tabs in which one panel is current. Show opens the first panel and then wires the
 * buttons; a click travels from the button through the panel's Pressed event to the widget, which
 * hides the others and shows the pressed one. Hide undoes the wiring and clears the current panel,
 * which is also what tells Show that the bar is closed.
 */
using Tarnwick.Engine.UI;

/// <summary>A bar of buttons, each of which switches to a panel of its own.</summary>
public sealed class UISandboxWidget : Component
{
    [Authored] internal SceneObject _toolsButtonsRoot = null!;

    /// <summary>At least one.</summary>
    [Authored] internal ToolboxPanel[] _toolboxPanels = [];
    [Authored] internal SceneObject _closeSandboxModeButton = null!;

    /// <summary>
    /// Null while the bar is hidden. Show relies on this to ignore a second call, so it must be set
    /// and cleared together with the wiring.
    /// </summary>
    private ToolboxPanel? _curentPanel;

    public void Show()
    {
        // A second show would wire every button twice.
        if (_curentPanel is not null)
            return;

        SceneObject.SetActive(true);
        _toolsButtonsRoot.SetActive(true);
        (_curentPanel = _toolboxPanels[0]).Show();
        foreach (ToolboxPanel panel in _toolboxPanels)
        {
            // Two links are needed for a click to arrive: Init joins the button to the panel, and
            // the next line joins the panel to this widget. Hide has to break both.
            panel.Init();
            panel.Pressed += OnToolboxPanelButtonPressed;
        }

        _closeSandboxModeButton.SetActive(true);
    }

    public void Hide()
    {
        _toolsButtonsRoot.SetActive(false);
        foreach (ToolboxPanel panel in _toolboxPanels)
        {
            panel.Hide();
            panel.Dispose();
            panel.Pressed -= OnToolboxPanelButtonPressed;
        }

        // Without this the next Show would return at its first check and the bar would stay
        // hidden.
        _curentPanel = null;
        SceneObject.SetActive(false);
    }

    private void OnToolboxPanelButtonPressed(ToolboxPanel pressed)
    {
        foreach (ToolboxPanel panel in _toolboxPanels)
        {
            // Pressing the button of the current panel matches neither branch for that panel, so
            // it stays open and is not shown a second time.
            if (panel != pressed)
                panel.Hide();
            else if (panel != _curentPanel)
                (_curentPanel = panel).Show();
        }
    }

    /// <summary>A panel, its button, and what appears and disappears with it.</summary>
    public sealed class ToolboxPanel : IDisposable
    {
        [Authored] internal Button _button = null!;
        [Authored] internal UIPanel _panel = null!;
        [Authored] internal SceneObject[] _activeObjects = [];
        [Authored] internal SceneObject[] _hideObjects = [];

        public event Action<ToolboxPanel>? Pressed;

        public Button Button => _button;

        public UIPanel UIPanel => _panel;

        public void Init() => _button.Clicked += OnPressed;

        public void Dispose() => _button.Clicked -= OnPressed;

        public void Show() => SetShown(true);

        public void Hide() => SetShown(false);

        private void OnPressed() => Pressed?.Invoke(this);

        /// <summary>
        /// Both object lists follow the panel, in opposite directions: showing it turns the active
        /// objects on and the hide objects off, and hiding it does the reverse.
        /// </summary>
        private void SetShown(bool isShown)
        {
            _panel.SetShown(isShown);
            Array.ForEach(_activeObjects, shown => shown.SetActive(isShown));
            Array.ForEach(_hideObjects, hidden => hidden.SetActive(!isShown));
        }
    }
}
