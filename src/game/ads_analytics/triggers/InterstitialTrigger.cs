/*
 * Listens for due interstitials between enabling and disabling, and opens the interstitial window
 * for each. It needs two injections before it is enabled: the advertising service through the
 * inherited Construct, and the window service through its own.
 */
namespace CodeBase.Utilities;

using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>Asks for the banner, and announces every interstitial that becomes due while its object is active.</summary>
public sealed class InterstitialTrigger : BanerShower
{
    private UIService _uiService = null!;

    public void Construct(UIService uiService) => _uiService = uiService;

    public void TryOpenInterstitialAdWindow()
    {
        if (Advertising.ReadyToShowInter)
            ShowInterstitialAdWindow();
    }

    /// <summary>
    /// Opens the window without asking whether an interstitial is due; TryOpenInterstitialAdWindow
    /// makes that check first.
    /// </summary>
    public void ShowInterstitialAdWindow() => _uiService.OpenWindow<UIInterstitialWindow>().Unawaited();

    protected override void WhenEnabled()
    {
        Advertising.InterstitialReady += TryOpenInterstitialAdWindow;
        base.WhenEnabled();
    }

    /// <summary>
    /// Without this, each further enabling would add another handler, and one event would open the
    /// window several times.
    /// </summary>
    protected override void WhenDisabled() => Advertising.InterstitialReady -= TryOpenInterstitialAdWindow;
}
