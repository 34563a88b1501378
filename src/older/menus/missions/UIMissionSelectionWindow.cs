/// <summary>The missions, a tab for each series.</summary>
public sealed class UIMissionSelectionWindow : UIServiceWindow
{
    [Authored] internal OrderedDictionary<UIHighlightedButton, UIPanel> _entitiesShopPanels = [];

    private UIHighlightedButton? _curentActivePanelButton;

    protected override void WhenOpening(object?[] parameters)
    {
        foreach (UIHighlightedButton tab in _entitiesShopPanels.Keys)
            OnClick(tab, () => ActivatePanel(tab));

        // Opens the first tab in the authored order; at least one must exist, since First throws
        // on an empty collection.
        ActivatePanel(_entitiesShopPanels.Keys.First());
        UndoWhenClosed(DeactivatePanel);
    }

    private void ActivatePanel(UIHighlightedButton tab)
    {
        // Hiding comes first, so a click on the tab already open ends with its panel shown.
        DeactivatePanel();
        _curentActivePanelButton = tab;
        tab.Highlight();
        _entitiesShopPanels[tab].Show();
    }

    private void DeactivatePanel()
    {
        // Nothing is open before the first activation or after a closing, so there is nothing to
        // hide.
        if (_curentActivePanelButton is not { } tab)
            return;

        _curentActivePanelButton = null;
        tab.Unhighlight();
        _entitiesShopPanels[tab].Hide();
    }
}
