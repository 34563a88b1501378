/*
 * Runs the base press first and then opens the mod browser with the service from Construct, which
 * has to be called before the first press.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>Opens the workshop's browser.</summary>
public sealed class UIOpenWorkshopButton : UIButton
{
    private UIService _uiService = null!;

    public void Construct(UIService uiService) => _uiService = uiService;

    protected override void Press()
    {
        base.Press();
        ModBrowser.Open(_uiService);
    }
}
