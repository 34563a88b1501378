/*
 * Shows and hides the SDK's banner, setting the ad unit's width before it is displayed; Show
 * initializes the component itself if nothing has done so yet.
 */
namespace CodeBase.Infrastructure.Services.Advertising;

using OstrelSDK.Module.Advertising;
using Tarnwick.Providers;

/// <summary>The strip at the edge of the screen.</summary>
public sealed class Banner : AdKind
{
    private const float Width = 150f;

    [Authored] internal string _adUnitId = "";

    protected override string InitializedMessage => "Banner initialized!";

    public void Show(string placement)
    {
        Initialize();
        // Initialize does nothing after the first time, so the width is set again here.
        Prepare();
        OstrelAdvertising.DisplayBanner(placement);
        Say("Show banner");
    }

    public void Hide()
    {
        OstrelAdvertising.HideBanner();
        Say("Hide banner");
    }

    protected override void Prepare() => OutsideServices.Current.Ads.Banners.SetWidth(_adUnitId, Width);
}
