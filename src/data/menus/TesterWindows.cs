namespace Tarnwick.Data.Menus;

using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>What only a test launch shows: the placeholder ads and the events tray.</summary>
internal static class TesterWindows
{
    // The tray fits the gap that every screen leaves in its top edge, and the banner the one beside the key help.
    private const float TrayWidth = 350f;
    /// <summary>
    /// Moves the tray sideways from the middle of the top edge, where Spot.Top would put it.
    /// </summary>
    private const float TrayShift = 72f;
    /// <summary>
    /// Serves as the height of the list and as the distance for hiding, so a tray moved up by 90
    /// takes the list out of view and leaves the buttons. Keep the two uses equal.
    /// </summary>
    private const float TrayHeight = 90f;
    private const float BannerMargin = 190f;

    public static SceneObject Banner() => Ui.Screen("Placeholder banner",
            Ui.Row(
                    Ui.Icon(Icons.Advert),
                    Ui.Text("Test banner"),
                    Ui.IconButton(Icons.Close, "Close banner").Quiet().Small().AsButton(out UIButton close))
                .Padding(Theme.Gap, Theme.TinyGap).Background(Theme.Glass).At(Spot.BottomLeft, BannerMargin, 0f))
        .With(new UIFakeAdsBannerWindow { _closeWindowButton = close });

    /// <summary>
    /// Advert is 300, above windows, loading screens and notices, so the dialog covers whatever was
    /// open when the ad came.
    /// </summary>
    public static SceneObject Interstitial() => Ui.Dialog("Test interstitial", "An ad would interrupt the game here.",
            Ui.Button("Continue").Primary().AsButton(out UIButton close))
        .Above(MenuOrder.Advert).AsWindow(new UIFakeAdsInterstitialWindow { _closeButton = close });

    /// <summary>
    /// The two buttons stand for the two endings of a video: "Skip" goes in as the close button and
    /// "Grant reward" as the one that pays out.
    /// </summary>
    public static SceneObject Reward() => Ui.Dialog("Test rewarded video", "A video would play here. Choose how it ends.",
            Ui.Button("Skip").AsButton(out UIButton skip),
            Ui.Button("Grant reward", Icons.Gift).Primary().AsButton(out UIButton grant))
        .Above(MenuOrder.Advert).AsWindow(new UIFakeAdsRewardWindow { _grantRewardButton = grant, _closeButton = skip });

    public static SceneObject EventsTray()
    {
        // The template for one event. It is kept in a variable of its own because the next
        // statement has to refer to the node while adding to it.
        Node line = Ui.Row(Ui.Note().Colored(Theme.Text).ShrinksTo(9f).Grow().As(out Label text)).Named("Event");
        // Background comes before the item is created, since the item looks up the Image on the
        // same object and Require needs it to be there already.
        line.Background(Theme.Tint, Theme.TinyGap).Hidden()
            .With(new EventTrayItem { _text = text, _backgroundImage = line.SceneObject.Require<Image>() }, out EventTrayItem item);

        // The buttons hang below the lines, so they stay in reach when the tray has slid up.
        Node tray = Ui.Column(
                Ui.Column(Ui.List().Gap(0f).As(out ScrollView lines))
                    .Padding(Theme.SmallGap, Theme.TinyGap).Height(TrayHeight).Background(Theme.Glass),
                Ui.Row(
                    Ui.IconButton(Icons.Broom, "Clear events").Glass().Small().As(out Button clear),
                    Ui.IconButton(Icons.Eye, "Hide events").Glass().Small().As(out Button hide)).Along(Align.End))
            .Gap(Theme.TinyGap).Width(TrayWidth).At(Spot.Top).Shifted(TrayShift, 0f);

        // The template line is placed beside the tray and not in the list's content, so it is not
        // itself an entry there and clearing the entries does not have to spare it.
        return Ui.Screen("Events tray", tray, line).Above(MenuOrder.Tray).With(new UIEventsTrayWindow
        {
            _itemTemplate = item,
            _itemsContainer = lines.Content.Transform,
            _scrollRect = lines,
            _clearButton = clear,
            _hideButton = hide,
            _root = tray.Rect,
            _hidedPos = TrayHeight,
        });
    }
}
