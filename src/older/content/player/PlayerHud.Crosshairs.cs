/*
 * Draws the aiming pictures of the HUD, the telescope of a gun and the crosshairs of the player.
 * AddScope builds a screen of its own under the gun and gives the gun a SniperScope that refers to
 * it. Crosshairs stacks the pictures in one layer, hidden at first, and returns the panel that
 * knows which type each belongs to.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Menus;
using Tarnwick.Toolkit.UI;

// What is drawn in the middle of the screen.
internal sealed partial class PlayerHud
{
    private const float CrosshairSize = 28f;
    private const float ChevronSize = 24f;
    private const float LensSize = 560f;

    /// <summary>Wide enough to cover the corners of any screen.</summary>
    private const float LensSurround = 800f;

    /// <summary>Gives a gun the sight picture of its telescope, centred on where the lens is seen.</summary>
    public static void AddScope(SceneObject gun, Transform lens)
    {
        Color ink = Color.Black;
        // The ring is 560 + 2 * 800 = 2160 across with a border of 800, which leaves a clear hole
        // of 560, the size of the lens. The hairlines span that hole, and the small ring is 560 /
        // 5 = 112 across.
        Node picture = Ui.Layer(
                Ui.Ring(LensSize + 2f * LensSurround, LensSurround, ink.WithAlpha(0.94f)).At(Spot.Center),
                Ui.Box(ink, 0f).Size(LensSize, 1.5f).At(Spot.Center),
                Ui.Box(ink, 0f).Size(1.5f, LensSize).At(Spot.Center),
                Ui.Ring(LensSize / 5f, 1.5f, ink).At(Spot.Center),
                Ui.Box(Theme.Danger, Theme.FullRadius).Size(Theme.SmallRadius).At(Spot.Center))
            .Named("Sight picture").Size(LensSize).At(Spot.Center).ClickThrough().Hidden();
        // The order of -1 puts the picture behind screens sorted at 0 or above, so the HUD stays
        // readable over the dark surround.
        Node screen = Ui.Screen("Scope", picture).Adjusted(canvas => canvas.Widget.SortOrder = -1).Into(gun.Transform);
        gun.Add(new SniperScope { _scopeRoot = lens, _screen = screen.Rect.Transform, _overlay = picture.Rect });
    }

    /// <summary>
    /// The panel comes out separately because the window needs a reference to it. For the arrows,
    /// chevrons of 24 overlap by half: three are 48 high, and the spacer of 60, less its overlap of
    /// 12, adds 48 below, so the tip is at the centre.
    /// </summary>
    public static Node Crosshairs(out UIPlayerCrosshairPanel panel)
    {
        Color faint = Color.White.WithAlpha(0.8f);
        (CrosshairType Type, Node? Surround)[] kinds =
        [
            (CrosshairType.Dot, null),
            (CrosshairType.Round, Ui.Ring(CrosshairSize, 2f, faint).At(Spot.Center)),
            (CrosshairType.Arrow, Chevrons(1)),
            (CrosshairType.ArrowStack, Chevrons(3)),
            (CrosshairType.Cross, Ui.Icon(Icons.Plus, CrosshairSize + Theme.SmallGap).Colored(faint).At(Spot.Center)),
        ];
        // Pictures are made in the order of kinds, which the Zip below relies on to pair them with
        // their types. A null surround, as for Dot, leaves just the aim mark.
        Node[] pictures = [.. kinds.Select(kind => Ui.Layer(kind.Surround, Ui.AimMark()).Named($"{kind.Type} crosshair").Fill().Hidden())];
        var crosshairs = new UIPlayerCrosshairPanel
        {
            _crosshairViews =
                [.. kinds.Zip(pictures, (kind, picture) => new CrosshairView { _crosshair = picture, _crosshairType = kind.Type })],
        };
        return Ui.Layer(pictures).Named("Crosshairs").Fill().ClickThrough().AsPanel(crosshairs, out panel);
    }

    /// <summary>They point down at the middle: the room below them is as high as they are.</summary>
    private static Node Chevrons(int count) =>
        Ui.Column(Enumerable.Range(0, count).Select(_ => Ui.Icon(Icons.ChevronDown, ChevronSize).Colored(Theme.Accent)))
            .Holding(Ui.Layer().Height((count + 2) * ChevronSize / 2f)).Gap(-ChevronSize / 2f).At(Spot.Center);
}
