/*
 * Builds the privacy window as one screen with two layouts, and draws the game's icon by
 * calculation instead of loading a picture. Build calls Layout once for a wide and once for a tall
 * window, then gives both views to a single PrivacyPolicyController. AppIcon asks IconColorAt for
 * the colour of each point, and that mixes its colours by the coverage that Cover returns.
 */
namespace Tarnwick.Data.Publisher;

using OstrelSDK.Module.PrivacyPolicy;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Providers;
using Tarnwick.Toolkit.UI;

/// <summary>The window that a newcomer accepts before the game starts, and the game's icon in it.</summary>
internal static class PrivacyWindow
{
    private const float IconSize = 64f;
    /// <summary>
    /// Also the scale by which Cover turns distances into pixels, as the icon's points run from 0
    /// to 1.
    /// </summary>
    private const int IconPixels = 128;

    public static SceneObject Build()
    {
        Node landscape = Layout("Landscape", maxWidth: 720, maxHeight: 440, Ui.Row, out PrivacyWindowView landscapeView);
        Node portrait = Layout("Portrait", maxWidth: 440, maxHeight: 680, Ui.Column, out PrivacyWindowView portraitView);
        Node safeArea = Ui.Layer(landscape, portrait).Fill();
        Node<Canvas> screen = Ui.Screen("Privacy window", safeArea);
        screen.OnBackdrop().With(new WithholdsKeys()).With(new PrivacyPolicyController
        {
            _safeAreaRect = safeArea.Rect,
            _canvasScaler = screen,
            _landscapeWindow = landscapeView,
            _portraitWindow = portraitView,
            _defaultIcon = Icons.Shield,
        });
        return OverlayOrder.Raise(screen, OverlayOrder.PrivacyWindow);
    }

    /// <summary>A T on a rounded tile of the accent colour.</summary>
    public static Texture AppIcon() => Texture.Generate(IconPixels, IconPixels, IconColorAt, repeats: false);

    private static Color IconColorAt(Vector2 point)
    {
        // The crossbar spans 0.615 to 0.765 in height and the stem 0.22 to 0.76, so they overlap.
        // Taking the larger cover keeps the overlap from counting twice.
        float letter = MathF.Max(
            Cover(point, new(0.5f, 0.69f), new(0.26f, 0.075f), 0.04f), Cover(point, new(0.5f, 0.49f), new(0.08f, 0.27f), 0.04f));
        var tile = Color.Lerp(Theme.Accent.Shaded(0.85f), Theme.Accent, point.Y);
        // The tile's half size of 0.49 leaves a clear margin of 0.01, or 1.28 pixels, on each
        // side.
        return Color.Lerp(tile, Theme.OnAccent, letter).WithAlpha(Cover(point, new Vector2(0.5f), new Vector2(0.49f), 0.22f));
    }

    /// <summary>How much of the pixel at the point a rounded box covers.</summary>
    private static float Cover(Vector2 point, Vector2 center, Vector2 halfSize, float radius)
    {
        // The distance to the rounded edge, negative inside: measured from a box that is smaller
        // by the radius, less that radius.
        float outside = Vector2.Max(Vector2.Abs(point - center) - halfSize + new Vector2(radius), Vector2.Zero).Length() - radius;
        // Fades over one pixel: 0.5 on the edge, 0 from half a pixel outside, 1 from half a pixel
        // inside.
        return Maths.Clamp01(0.5f - outside * IconPixels);
    }

    /// <summary>
    /// The two layouts differ in their greatest size and in the function that lines up the buttons,
    /// a row or a column.
    /// </summary>
    private static Node Layout(string name, int maxWidth, int maxHeight, Func<IEnumerable<Node?>, Node> line, out PrivacyWindowView view)
    {
        ButtonNode privacy = Ui.Button("Privacy Policy", Icons.Shield);
        ButtonNode terms = Ui.Button("Terms of Use", Icons.Document);
        ButtonNode accept = Ui.Button("Continue").Primary().Grow();
        Node panel = Ui.Column(
            Ui.Row(Ui.Icon(null, IconSize).Colored(Color.White).As(out Image icon), Ui.Title("").Wrapped().Grow().As(out Label header))
                .Gap(Theme.LargeGap),
            Ui.List(Ui.Paragraph().As(out Label description)).Grow(),
            line([privacy, terms, accept]));
        // Full alpha makes the panel opaque, whatever alpha the theme's surface has.
        panel.Gap(Theme.LargeGap).Padding(Theme.HugeGap)
            .Background(Theme.Surface.WithAlpha(1f), Theme.LargeRadius).Outlined(Theme.Line).Shadowed();
        panel.Rect.Pin(new Vector2(0.5f));

        view = new PrivacyWindowView
        {
            _popupRect = panel.Rect,
            _maxWidth = maxWidth,
            _maxHeight = maxHeight,
            _iconSource = icon,
            _headerText = header,
            _descriptionText = description,
            _privacyLinkButton = privacy,
            _privacyLinkText = privacy.Caption,
            _termsLinkButton = terms,
            _termsLinkText = terms.Caption,
            _acceptButton = accept,
            _acceptButtonText = accept.Caption,
        };
        // The view sits on the layer around the panel, and hiding that layer hides the panel with
        // it.
        return Ui.Layer(panel).Named(name).Fill().With(view).Hidden();
    }
}
