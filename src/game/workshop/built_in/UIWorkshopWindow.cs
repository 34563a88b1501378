/*
 * Switches between category panels, each tied to a tab button. SwitchTo hides the current pair and
 * shows the next; Open selects the first tab and Close selects none.
 */
using CodeBase.Infrastructure.Services;

/// <summary>The maps, stickmen and crafts that come with the game, one list at a time.</summary>
public sealed class UIWorkshopWindow : UIWindow
{
    /// <summary>
    /// The order matters, as Open takes the first key; an empty dictionary would make it throw.
    /// </summary>
    [Authored] internal OrderedDictionary<UIHighlightedButton, UIPanel> _categoryPairs = [];

    private UIService _uiService = null!;
    private UIHighlightedButton? _currentButton;

    public void Construct(UIService uiService) => _uiService = uiService;

    public override async Task Open(params object?[] parameters)
    {
        await base.Open(parameters);
        SwitchTo(_categoryPairs.Keys.First());
    }

    public override void Close()
    {
        // Hides the open panel too, which lets a list stop its buttons.
        SwitchTo(null);
        base.Close();
    }

    protected override void WhenCreated()
    {
        foreach (UIHighlightedButton tab in _categoryPairs.Keys)
            tab.ButtonClicked += _ => SwitchTo(tab);
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => _uiService.CloseWindow<UIWorkshopWindow>();

    private void SwitchTo(UIHighlightedButton? tab)
    {
        // The old tab goes first, so pressing the current tab hides its panel and shows it afresh.
        SetShown(_currentButton, false);
        SetShown(_currentButton = tab, true);
    }

    private void SetShown(UIHighlightedButton? tab, bool isShown)
    {
        if (tab is null)
            return;

        _categoryPairs[tab].SetShown(isShown);
        tab.SetHighlighted(isShown);
    }
}
