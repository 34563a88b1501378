/*
 * Builds the entity card and the quick slot on one shared base, Card, and hands their icon,
 * caption and other parts to the button component that goes on them. Both are only templates, so
 * they carry no picture or name of their own.
 */
namespace Tarnwick.Data.SandboxUI;

using CodeBase.UI;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The templates that grids and quick rows copy.</summary>
internal static class CatalogueCards
{
    /// <summary>
    /// The catalogue button and the build categories use this size too, so they match the slots.
    /// </summary>
    public const float SlotWidth = 78f;
    public const float SlotHeight = 84f;

    private const float SmallestName = 8.5f;

    public static SceneObject Entity(bool rounded)
    {
        // Outlined has to stay: the outline it adds is what Require looks up below.
        ButtonNode card = Card(Theme.SmallTextSize).Rounded(rounded ? Theme.Radius : Theme.TinyGap).Outlined(Theme.Line);
        Node loading = Ui.Spinner().At(Spot.Center);
        return card.Holding(loading).AsButton(new UIEntityItemButton
        {
            _avatar = card.Icon,
            _name = card.Caption,
            _loadingIcon = loading,
            _avatarOutline = card.SceneObject.Require<Outline>(),
        });
    }

    public static SceneObject QuickSlot()
    {
        // The shortcut gets no key here. The badge holds the same object, so the two agree once a
        // key is set.
        ButtonNode slot = Card(11f).Named("Slot").Size(SlotWidth, SlotHeight).Background(Theme.Glass, Theme.Gap).Outlined(Theme.Line)
            .With(new KeyShortcut(), out KeyShortcut shortcut);
        slot.Holding(ChangingKeyCap(shortcut, out KeyBadge badge).At(Spot.TopRight, -Theme.TinyGap, -Theme.Gap));
        return slot.AsButton(new UIQuickSpawnButton
        {
            _icon = slot.Icon,
            _entityIconsRoot = slot.Icon.SceneObject,
            _name = slot.Caption,
            _keyBadge = badge,
        });
    }

    /// <summary>Hidden until the badge is given a key.</summary>
    public static Node ChangingKeyCap(KeyShortcut shortcut, out KeyBadge badge) =>
        Ui.KeyCap("").Hidden().With(cap => new KeyBadge { _shortcut = shortcut, _caption = cap }, out badge);

    public static ButtonNode Card(float fontSize) => Ui.Card().Adjusted(card =>
    {
        // The caption starts at fontSize and may shrink to 8.5 to fit a long name on two lines.
        card.Icon.Fit = ImageFit.Contain;
        (card.Caption.FontSize, card.Caption.MinFontSize, card.Caption.Wraps, card.Caption.MostLines) = (fontSize, SmallestName, true, 2);
    });
}
