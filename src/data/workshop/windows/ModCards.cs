/*
 * Builds the three forms in which a list shows a mod: the grid card, the wide banner and the
 * narrow row for a dependency. Each method makes a view, adds to it the properties that will fill
 * its labels, pictures and buttons, and attaches it to a hidden node. Nothing here knows a
 * particular mod; the content comes when the view is given one.
 */
namespace Tarnwick.Data.Workshop;

using CodeBase.UI;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;
using Tarnwick.Toolkit.UI;
using static StoreParts;

/// <summary>The three sizes in which a list shows a mod.</summary>
internal static class ModCards
{
    /// <summary>
    /// BrowserWindow sizes the grid's cells with this and CardHeight, and the picture grows into
    /// the height that the texts leave.
    /// </summary>
    public const float CardWidth = 270f;
    public const float CardHeight = 212f;

    private const float BannerHeight = 208f;

    /// <summary>A hidden card, for a grid to copy.</summary>
    public static Node Card(out ModView view)
    {
        // Handed to the helpers below, which add their own properties to it, and attached to the
        // card only at the end, when it is complete.
        view = new ModView();
        Node installed = Ui.Badge("INSTALLED", Theme.Text).At(Spot.TopRight, Theme.SmallGap);
        ButtonNode play = Ui.IconButton(Icons.Play, "Start").Primary().Rounded().At(Spot.BottomRight, Theme.SmallGap);
        Node free = Ui.Badge("FREE", Theme.Text).At(Spot.BottomLeft, Theme.SmallGap);
        view.Adding(new CustomModPropertyOwnage { _freeAndNotOwnedActive = [free] });
        view.Adding(new CustomModPropertyOwnageAction { _playButton = play });
        view.Adding(new CustomModPropertyInstalled { _installedActive = installed });

        Node transfer = Transfer(view)
            .Padding(Theme.SmallGap).Background(Theme.Glass).Width(220f).At(Spot.Bottom, Theme.SmallGap).ClickThrough();
        // The badges, the button and the transfer lie on the picture, not in the layout, so their
        // coming and going does not move the texts. One tag at most fits beside the INSTALLED
        // badge.
        Node picture = Logo(view).Grow().Holding(Tags(view, limit: 1).At(Spot.TopLeft, Theme.SmallGap), free, installed, play, transfer);
        Node texts = Ui.Column(
            Ui.Text().Bold().Showing<CustomModPropertyName>(view),
            Ui.Row(
                Creator(view).Grow(),
                Count<CustomModPropertyDownloads>(view, Icons.Download),
                Count<CustomModPropertyRatingsPositive>(view, Icons.ThumbUp)).Gap(Theme.Gap));

        Node card = Ui.Column(picture, texts.Gap(2f).Padding(Theme.SmallGap, Theme.SmallGap)).Gap(0f).Padding(new Edges(5f, 5f, 5f, 0f));
        return Ui.Clickable(card.Background(Color.Hex(0x273049), Theme.Gap + 2f)).Named("Mod card").OpensPage(view).With(view).Hidden();
    }

    /// <summary>The wide card at the top of the featured list.</summary>
    public static Node Banner(out ModView view)
    {
        view = new ModView();
        ButtonNode play = Ui.Button("Play the map", Icons.Play);
        ButtonNode look = Ui.Button("Take a look", Icons.ArrowRight).Primary();
        view.Adding(new ModPropertyPlayButton { _playButton = play });
        view.Adding(new CustomModPropertyOptionButtonsForPanels { _viewModButton = look });

        Node texts = Ui.Column(
            Ui.Row(Ui.Icon(Icons.StarFilled, 15f).Colored(Theme.Accent), Ui.Note("IN THE SPOTLIGHT").Bold().Colored(Theme.Accent)).Gap(6f),
            Ui.Row(Ui.Title("").FontSize(32f).Showing<CustomModPropertyName>(view), Tags(view)).Gap(Theme.LargeGap),
            Ui.Paragraph().Showing<CustomModPropertySummary>(view).Grow(),
            Ui.Row(look, play, Ui.Spacer(), Creator(view))).Gap(Theme.TinyGap).Padding(Theme.HugeGap, Theme.LargeGap);

        Node banner = Ui.Row(Logo(view, PictureSize.Large).Width(460f), texts.Grow()).Across(Align.Stretch).Gap(0f).Padding(5f);
        // Background has to come first, as Require looks for the image that it puts on the node.
        // With a padding of 5 on each side, the content is 198 high.
        banner.Height(BannerHeight).Background(Color.Hex(0x2C4274), Theme.Gap + 2f)
            .SceneObject.Require<Image>().BottomColor = Color.Hex(0x232C47);
        return banner.Named("Banner").With(view).Hidden();
    }

    /// <summary>A short list of the mods that another one needs.</summary>
    public static Node Dependencies(out ModSearch search)
    {
        var view = new ModView();
        Node tick = Ui.Icon(Icons.Check, Theme.SmallIconSize).Colored(Theme.Success);
        view.Adding(new CustomModPropertySubscribed { _subscribedActive = tick });
        Node row = Ui.Row(
            Logo(view, PictureSize.Small).Size(64f, 36f).Clipped(), Ui.Text().Showing<CustomModPropertyName>(view).Grow(), tick);
        Node template = Ui.Clickable(row.Gap(Theme.Gap).Padding(Theme.TinyGap).Background(Theme.Tint)).OpensPage(view).With(view).Hidden();
        // The first With sets search through its out argument before the second one reads it, so
        // they cannot change places. This search is separate from the storefront's, so listing
        // dependencies leaves the main results alone.
        return Ui.Column(template).Gap(Theme.TinyGap)
            .With(new ModSearch(), out search)
            .With(new ModGrid { _search = search, _cardTemplate = view });
    }
}
