/// <summary>A page that holds pages of its own, and starts with the first.</summary>
public sealed class UISandboxToolsPanel : UIPanel
{
    [Authored] internal OrderedDictionary<UIHighlightedButton, UIPanel> _toolsPanels = [];

    private UIHighlightedButton? _current;

    public override void Show()
    {
        if (IsShowed)
            return;

        foreach (UIHighlightedButton button in _toolsPanels.Keys)
            button.ButtonClicked += ToolPanelButtonClicked;
        SwitchTo(_toolsPanels.Keys.FirstOrDefault());
        base.Show();
    }

    public override void Hide()
    {
        foreach (UIHighlightedButton button in _toolsPanels.Keys)
            button.ButtonClicked -= ToolPanelButtonClicked;

        // A page that stayed shown would keep its tool on, and lie over the first when this is shown again.
        SwitchTo(null);
        base.Hide();
    }

    private void ToolPanelButtonClicked(UIButton button) => SwitchTo((UIHighlightedButton)button);

    private void SwitchTo(UIHighlightedButton? button)
    {
        SetCurrentShown(false);
        _current = button;
        SetCurrentShown(true);
    }

    private void SetCurrentShown(bool isShown)
    {
        if (_current is null)
            return;

        _current.SetHighlighted(isShown);
        _toolsPanels[_current].SetShown(isShown);
    }
}
