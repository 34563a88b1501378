namespace Tarnwick.Providers.Ads;

/// <summary>A strip at an edge of the screen. Creating it loads it.</summary>
public interface IBannerAds : IAdChannel
{
    void Create(string unitId, BannerPlace place);

    void SetPlacement(string unitId, string placement);

    void SetBackground(string unitId, Color color);

    void SetWidth(string unitId, float width);

    void Show(string unitId);

    void Hide(string unitId);

    void Destroy(string unitId);
}

/// <summary>Where on the screen a banner sits.</summary>
public enum BannerPlace
{
    TopLeft,
    TopCenter,
    TopRight,
    Centered,
    CenterLeft,
    CenterRight,
    BottomLeft,
    BottomCenter,
    BottomRight,
}
