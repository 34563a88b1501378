/*
 * Builds the strip for LocalBannerAds from its place, colour and width, and sends clicks back to
 * it. The values are read once, on opening, so a later change shows when the banner is next
 * opened. The caller owns the returned object and destroys it to hide the banner.
 */
namespace Tarnwick.Providers.Ads;

using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>What the player sees of a banner.</summary>
internal static class BannerStrip
{
    private const float Height = 50f;

    public static SceneObject Open(LocalBannerAds banner)
    {
        // A fully transparent background counts as none, and the theme's glass is used instead.
        Node face = Ui.Row(Ui.Icon(Icons.Advert).Colored(Theme.Accent), Ui.Note("Advertisement")).Along(Align.Center).Gap(Theme.SmallGap)
            .Background(banner.Background.A > 0f ? banner.Background : Theme.Glass, Theme.SmallRadius);
        ButtonNode strip = Ui.Clickable(face).Named("Banner");
        strip.Widget.Clicked += banner.Click;

        if (banner.Place == BannerPlace.BottomCenter)
            strip.With(new BottomStrip());

        Node<Canvas> screen = Ui.Screen("Banner ad", strip);
        strip.Rect.Pin(AnchorOf(banner.Place));
        strip.Rect.SizeOffset = new Vector2(banner.Width, Height);
        return OverlayOrder.Raise(screen, OverlayOrder.Banner);
    }

    /// <summary>
    /// X runs from 0 at the left to 1 at the right, y from 0 at the bottom to 1 at the top.
    /// BottomCenter falls to the default.
    /// </summary>
    private static Vector2 AnchorOf(BannerPlace place) => place switch
    {
        BannerPlace.TopLeft => new(0f, 1f),
        BannerPlace.TopCenter => new(0.5f, 1f),
        BannerPlace.TopRight => new(1f, 1f),
        BannerPlace.CenterLeft => new(0f, 0.5f),
        BannerPlace.Centered => new(0.5f, 0.5f),
        BannerPlace.CenterRight => new(1f, 0.5f),
        BannerPlace.BottomLeft => new(0f, 0f),
        BannerPlace.BottomRight => new(1f, 0f),
        _ => new(0.5f, 0f),
    };
}
