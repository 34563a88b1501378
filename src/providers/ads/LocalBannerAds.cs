/*
 * Plays the part of a banner network with a single strip, whatever unit id is passed. Create
 * requests the ad, Show opens the strip once an ad has loaded, and Hide removes it but keeps the
 * ad for another Show.
 */
namespace Tarnwick.Providers.Ads;

/// <summary>One plain strip at an edge of the screen.</summary>
public sealed class LocalBannerAds() : LocalAdChannel("BANNER"), IBannerAds
{
    private string _placement = "";
    private SceneObject? _strip;

    public bool IsShowing => _strip is not null;

    public BannerPlace Place { get; private set; }

    public Color Background { get; private set; }

    public float Width { get; private set; } = 320f;

    public void Create(string unitId, BannerPlace place)
    {
        Place = place;
        RequestAd(unitId);
    }

    public void SetPlacement(string unitId, string placement) => _placement = placement;

    public void SetBackground(string unitId, Color color) => Background = color;

    public void SetWidth(string unitId, float width) => Width = width;

    public void Show(string unitId)
    {
        // A call before the ad has loaded is dropped, not remembered, so Show must be called again
        // after Loaded.
        if (IsShowing || Ad is not { } ad)
            return;

        Answer(() => ReportRevenue(ad with { Placement = _placement }));
        _strip = BannerStrip.Open(this);
    }

    public void Hide(string unitId)
    {
        _strip?.Destroy();
        _strip = null;
    }

    public void Destroy(string unitId)
    {
        Hide(unitId);
        // Without the ad, Show and Click do nothing until a new one loads.
        Ad = null;
    }

    public void Click()
    {
        if (Ad is { } ad)
            ReportClick(ad with { Placement = _placement });
    }
}
