/*
 * Keeps at most one settings category active, with its button highlighted and its panel shown.
 * Opening wires every button to ActivatePanelByButton and activates the first category; closing
 * deactivates the current one. _curentActiveCatgoryButton is null exactly when no category is
 * active.
 */
using Tarnwick.Engine.Audio;

/// <summary>The settings as the craft editor shows them: a row of categories, each with a panel of its own.</summary>
public sealed class UIGameSettingsWindow : UIServiceWindow
{
    [Authored] internal OrderedDictionary<UIHighlightedButton, UIPanel> _settingsPanels = [];
    [Authored] internal SoundSource _panelSource = null!;

    private UIHighlightedButton? _curentActiveCatgoryButton;

    public void ActivatePanelByButton(UIHighlightedButton button)
    {
        // A button without a panel is ignored, and the current category stays as it is.
        if (!_settingsPanels.TryGetValue(button, out UIPanel? panel))
            return;

        // Must precede the assignment below, since it hides the panel of whichever button the
        // field holds and then clears the field.
        DeactivateCurentPanel();
        _curentActiveCatgoryButton = button;
        button.Highlight();
        panel.Show();
        _panelSource.Play();
    }

    public void DeactivateCurentPanel()
    {
        if (_curentActiveCatgoryButton is not { } button)
            return;

        button.Unhighlight();
        _settingsPanels[button].Hide();
        _curentActiveCatgoryButton = null;
    }

    protected override void WhenOpening(object?[] parameters)
    {
        foreach (UIHighlightedButton button in _settingsPanels.Keys)
            OnClick(button, () => ActivatePanelByButton(button));

        // The first entry in the dictionary's order opens the window, so there must be at least
        // one.
        ActivatePanelByButton(_settingsPanels.Keys.First());
        UndoWhenClosed(DeactivateCurentPanel);
    }
}
