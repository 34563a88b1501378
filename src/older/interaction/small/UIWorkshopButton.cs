/*
 * Opens the mod browser when pressed, after the base button's own handling, with the UI service
 * that Construct must have supplied before.
 */
namespace Game.InteractiveSystem.UI;

using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>The older screens' way into the workshop's browser.</summary>
public sealed class UIWorkshopButton : UIHighlightedButton
{
    private UIService _uiService = null!;

    public void Construct(UIService uiService) => _uiService = uiService;

    protected override void Press()
    {
        base.Press();
        ModBrowser.Open(_uiService);
    }
}
