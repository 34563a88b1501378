namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;

/// <summary>Opens the workshop's browser, even while it ignores clicks.</summary>
public sealed class UIModioBrowserButton : UIHighlightedButton
{
    private UIService _uiService = null!;

    public void Construct(UIService uiService) => _uiService = uiService;

    protected override void Press()
    {
        base.Press();
        ModBrowser.Open(_uiService);
    }
}
