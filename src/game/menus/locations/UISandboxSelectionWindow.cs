/*
 * Switches between category pages, one for each toggle. Opening attaches a handler to each toggle,
 * to be detached on closing, and then shows the start page. A toggle that turns on hides all
 * pages, scrolls the list to its start and shows its own page, which is remembered for Close to
 * hide. The start toggle must be a key of _categoryToggles, or the lookup throws.
 */
namespace CodeBase.UI.Windows;

using Tarnwick.Engine.UI;

/// <summary>Where the player chooses a place to play. It switches between pages; its close button only hides it.</summary>
public sealed class UISandboxSelectionWindow : UIServiceWindow
{
    [Authored] internal ScrollView _locationsScroll = null!;
    [Authored] internal Dictionary<Toggle, UIPanel> _categoryToggles = [];
    [Authored] internal Toggle _startToggle = null!;

    private UIPanel? _currentCategoryPanel;

    public override void Close()
    {
        _currentCategoryPanel?.Hide();
        base.Close();
    }

    protected override void WhenOpening(object?[] parameters)
    {
        _startToggle.IsOn = true;
        foreach (Toggle toggle in _categoryToggles.Keys)
        {
            void Changed(bool isOn) => CategoryToggleClicked(toggle, isOn);

            // Set before the handler is attached, so this opening's handler does not run for the
            // starting state.
            toggle.IsOn = toggle == _startToggle;
            toggle.ValueChanged += Changed;
            UndoWhenClosed(() => toggle.ValueChanged -= Changed);
        }

        // Called by hand, because the start toggle was turned on before its handler was attached.
        CategoryToggleClicked(_startToggle, isOn: true);
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => Close();

    private void CategoryToggleClicked(Toggle toggle, bool isOn)
    {
        // Changing category also turns a toggle off; only the one that turns on picks a page.
        if (!isOn)
            return;

        HideAllPanels();
        _locationsScroll.ScrollToStart();
        _currentCategoryPanel = _categoryToggles[toggle];
        _currentCategoryPanel.Show();
    }

    private void HideAllPanels()
    {
        foreach (UIPanel page in _categoryToggles.Values)
            page.Hide();
    }
}
