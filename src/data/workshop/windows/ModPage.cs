/*
 * Builds the page of a single mod, with pictures and story at the left and the actions and facts
 * at the right. One view carries the page: the builder methods add properties to it that bind
 * nodes to a piece of the mod's state, and Build attaches it last. What is visible at a given
 * moment is therefore decided by those properties, and the layout holds the nodes for the
 * different states side by side. Build also registers the panel, the gallery and the view with the
 * browser and the analytics, and one part listens to the signed-in user instead of the mod.
 */
namespace Tarnwick.Data.Workshop;

using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;
using Tarnwick.Toolkit.UI;
using static StoreParts;
using Operation = CodeBase.UI.CustomModPropertyFileOperations.Operation;

/// <summary>A mod's own page: its pictures and story at the left, and at the right what can be done with it.</summary>
internal sealed class ModPage(UIModioBrowserWindow browser, UIModioBrowserWindowAnalytics analytics, UserView signedInUser)
{
    /// <summary>
    /// Sets the width of the left column and, divided by the 16:9 aspect, the height of the
    /// gallery: 672 / (16 / 9) = 378.
    /// </summary>
    private const float GalleryWidth = 672f;
    private const int MostPictures = 3;

    private readonly ModView _view = new();

    public Node Build()
    {
        Node story = Ui.Column(Gallery(out ModGallery gallery), Story()).Width(GalleryWidth);
        Node side = Ui.List(Creator(), Actions(), Figures(), Facts(), Needs()).Gap(Theme.Gap);
        ButtonNode report = Ui.IconButton(Icons.Flag, "Report").Quiet();
        _view.Adding(new CustomModPropertyOptionButtonsForPanels { _reportModButton = report });

        WindowNode page = Ui.Window("Mod page", 1120f, Ui.Row(story, side).Gap(Theme.HugeGap).Across(Align.Stretch).Grow())
            .WithTools(Tags(_view), Ui.Spacer(), report).Tall(620f);
        // The title shows the mod's name, set through the property below, so tags in that name are
        // left as plain characters. "Mod page" stands there only until a mod is shown.
        page.Title.ReadsTags = false;
        _view.Adding(new CustomModPropertyName { _text = page.Title });
        page.CloseButton.Named("Close the page").ReportedTo(analytics, "Item", "Close");

        // The browser and the analytics must hold the same panel, and the return below attaches
        // that one to the window. A second instance would leave them talking to a panel that is
        // not on screen.
        analytics._modPanel = browser._modDisplayPanel = new ModPagePanel { _view = _view, _gallery = gallery };
        (analytics._modGallery, browser._modDisplayUIMod) = (gallery, _view);
        return page.AsModPanel(browser._modDisplayPanel).With(_view);
    }

    private static Node Gallery(out ModGallery gallery)
    {
        gallery = new ModGallery();
        // Shared by the small pictures, so that choosing one turns off the one before.
        Node choices = Ui.Row().With(new ToggleGroup(), out ToggleGroup group);
        for (int index = 0; index < MostPictures; index++)
        {
            Node<Toggle> choice = Ui.Choice("", group: group).Named($"Picture {index + 1}").Size(88f, 52f);
            choices.Holding(choice.Holding(Ui.Picture().As(out Image thumbnail).Rounded(Theme.SmallRadius).Fill(3f)));
            // The two lists grow together, so the same index means the same picture in both: index
            // 0 is the choice named "Picture 1" and its thumbnail.
            gallery._choices.Add(choice);
            gallery._thumbnails.Add(thumbnail);
        }

        Node spinner = Ui.Spinner().At(Spot.TopRight, Theme.Gap);
        gallery._loading = spinner;
        return Well(Ui.Picture().As(out gallery._picture).Fill(), spinner, choices.At(Spot.BottomLeft, Theme.Gap))
            .Height(GalleryWidth / PictureAspect).With(gallery);
    }

    private static Node<Toggle> Vote(string name, Sprite icon) => Ui.Choice("")
        .Named(name).Hint(name).Size(Theme.LargeControlHeight, Theme.ControlHeight)
        .Holding(Ui.Icon(icon, 20f).At(Spot.Center));

    private static Node Figure(Node<Label> value, string name) =>
        Ui.Column(value.Centered(), Ui.Note(name).FontSize(11f).Centered()).Gap(0f).Grow();

    private static Node Fact(string name, out Label value) =>
        Ui.Row(Ui.Note(name).Grow(), Ui.Note().Colored(Theme.Text).As(out value).Verbatim());

    private Node Story()
    {
        Node description = Ui.Paragraph().FontSize(15f).Showing<CustomModPropertyDescription>(_view);
        Node<Label> summary = Ui.Paragraph().Colored(Theme.Text).Verbatim();
        // The summary stays in place, while the description is enabled only if it differs from it,
        // so a mod with one text for both does not show it twice.
        _view.Adding(new CustomModPropertySummary { _text = summary.Widget, _enableIfDescriptionDiffers = description });
        return Ui.List(summary, description);
    }

    /// <summary>
    /// Inside this class the bare name Creator means this method, which hides the smaller one of
    /// StoreParts. The row for the person is a button that leads to their other mods.
    /// </summary>
    private Node Creator()
    {
        ButtonNode person = Ui.Clickable(Ui.Row(
            Ui.Picture().As(out Image avatar).Size(Theme.ControlHeight - Theme.TinyGap).Rounded(),
            Ui.Column(Ui.Text().Bold().Verbatim().As(out Label name), Ui.Note("See all their mods")).Gap(0f))
            .Gap(Theme.Gap).Padding(Theme.TinyGap));
        // A user view of its own, for the mod's creator. The mod's view passes the creator on to
        // it through the CustomModPropertyCreator added below.
        person.With(new UserView
        {
            Properties =
            [
                new CustomUserPropertyCreatorAvatar { _image = avatar },
                new CustomUserPropertyName { _text = name },
                new CustomUserPropertySeeMoreFromUserButton { _button = person },
            ],
        }, out UserView user);

        Node<Toggle> follow = Ui.Choice("FOLLOW");
        Label caption = follow.SceneObject.GetInChildren<Label>(true)!;
        (caption.FontSize, analytics._followToggle) = (Theme.SmallTextSize, follow);
        _view.Adding(new CustomModPropertyCreator { _user = user });
        _view.Adding(new CustomModPropertyFollowToggle { _followToggle = follow, _text = caption });
        return Ui.Row(person.Grow(), follow);
    }

    private Node Actions()
    {
        ButtonNode get = Ui.Button("Get it free", Icons.Advert).Primary().Large().ReportedTo(analytics, "Item", "Free");
        ButtonNode download = Ui.Button("Download", Icons.Download).Primary().Large().ReportedTo(analytics, "Item", "Download");
        ButtonNode play = Ui.Button("Play now", Icons.Play).Primary().Large().Colored(Theme.Success);
        ButtonNode coming = Ui.Button("On its way", Icons.Download).Large();
        ButtonNode installed = Ui.Button("Installed", Icons.Check).Large();
        ButtonNode delete = Ui.Button("Uninstall", Icons.Trash).ReportedTo(analytics, "Item", "Delete");
        // The large buttons stand for successive states of one mod and share a column, so this one
        // property gets them together and decides which are shown. A button left out of it would
        // stay visible in every state.
        _view.Adding(new CustomModPropertyOwnageAction
        {
            _freeButton = get,
            _downloadButton = download,
            _playButton = play,
            _downloadingButton = coming,
            _installedButton = installed,
            _deleteButton = delete,
        });

        (Node<Toggle> like, Node<Toggle> dislike) = (Vote("Like", Icons.ThumbUp), Vote("Dislike", Icons.ThumbDown));
        analytics._likeToggle = like;
        _view.Adding(new CustomModPropertyRatingsToggles { _positiveVoteToggle = like, _negativeVoteToggle = dislike });

        // Bound to the installed state as a whole, so votes and removal are offered only for a mod
        // that is on the machine. The delete button and the signed-out pair both grow to fill the
        // rest of the row.
        Node owned = Ui.Row(like, dislike, delete.Grow(), SignedOutRemoval());
        _view.Adding(new CustomModPropertyInstalled { _installedActive = owned });
        return Ui.Column(get, download, play, coming, installed, Transfer(_view), Failure(), owned, Stray()).Gap(Theme.SmallGap);
    }

    /// <summary>The action strip offers to delete only to a user who is signed in.</summary>
    private Node SignedOutRemoval()
    {
        // Two buttons with the same words, because removal takes two routes: a subscribed mod is
        // unsubscribed, and one without a subscription is uninstalled directly. The second is
        // active only when the mod is not subscribed.
        ButtonNode unsubscribe = Ui.Button("Uninstall", Icons.Trash).Grow();
        ButtonNode uninstall = Ui.Button("Uninstall", Icons.Trash).Grow();
        _view.Adding(new CustomModPropertySubscriptionToggle { _unsubscribeButton = unsubscribe });
        _view.Adding(new CustomModPropertyOptionButtonsForPanels { _uninstallButton = uninstall });
        _view.Adding(new CustomModPropertySubscribed { _notSubscribedActive = uninstall });

        Node either = Ui.Row(unsubscribe, uninstall).Grow();
        // Goes to the window's user view and not to the mod's, because it depends on who is signed
        // in. BrowserWindow attaches that view after this page is built.
        signedInUser.Properties.Add(new CustomUserPropertyEnableOnLogin { _activeWhenLoggedOut = [either] });
        return either;
    }

    private Node Failure()
    {
        ButtonNode retry = Ui.Button("Try again", Icons.Refresh).Grow();
        ButtonNode giveUp = Ui.Button("Give up", Icons.Trash).Grow();
        Node<Label> reason = Ui.Paragraph().FontSize(Theme.SmallTextSize).Colored(Theme.Danger);
        // Shown only for a failed operation. Giving up is an unsubscribe, so it uses the same kind
        // of property as the signed-out button, while the retry goes through the panel's option
        // buttons.
        Node failure = Ui.Column(reason, Ui.Row(retry, giveUp)).Gap(Theme.SmallGap);
        _view.Adding(new CustomModPropertyOptionButtonsForPanels { _retryDownloadButton = retry });
        _view.Adding(new CustomModPropertySubscriptionToggle { _unsubscribeButton = giveUp });
        _view.Adding(new CustomModPropertyFileOperations
        {
            _operations = Operation.FileOperationFailed,
            _operationActive = failure,
            _failureReason = reason.Widget,
        });
        return failure;
    }

    /// <summary>For a mod that stayed on the machine when its user signed out.</summary>
    private Node Stray()
    {
        // The caption is empty because the subscription property writes it through the
        // LocalisedText that is added to the caption's object.
        ButtonNode adopt = Ui.Button("", Icons.Bookmark);
        _view.Adding(new CustomModPropertySubscriptionToggle
        {
            _subscribeButton = adopt,
            _localisedText = adopt.Caption.SceneObject.Add<LocalisedText>(),
        });

        // The column is what the file state switches, so the subscription property can work on the
        // button inside it without the two competing for one node.
        Node stray = Ui.Column(adopt);
        _view.Adding(new CustomModPropertyFileOperations { _operations = Operation.InstalledByOtherUser, _operationActive = stray });
        return stray;
    }

    private Node Figures() => Ui.Row(
        Figure(Number<CustomModPropertyDownloads>(), "DOWNLOADS"),
        Figure(Number<CustomModPropertySubscribers>(), "SUBSCRIBERS"),
        Figure(Number<CustomModPropertyRatingsPositive>(), "LIKES"),
        Figure(Number<CustomModPropertyRatingsNegative>(), "DISLIKES")).Padding(Theme.SmallGap, Theme.Gap).Background(Theme.Tint);

    /// <summary>
    /// Makes the label and its property together, so a new figure needs only its type. No format is
    /// given, unlike in StoreParts.Count, which asks for abbreviated numbers.
    /// </summary>
    private Node<Label> Number<T>() where T : CustomModPropertyNumberBase, new() =>
        Ui.Heading("").Adjusted(number => _view.Adding(new T { _text = number.Widget }));

    private Node Facts()
    {
        // Keep hands out the whole row where a fact can be missing, so that its name disappears
        // along with its value. The other rows have only their value bound and stay in place.
        Node facts = Ui.Group(
            Fact("Published", out Label published),
            Fact("Updated", out Label updated).Keep(out Node update),
            Fact("Version", out Label version).Keep(out Node versionRow),
            Fact("Size", out Label size),
            Fact("Positive votes", out Label rating),
            Fact("Ready to play", out Label ready).Keep(out Node readiness)).Gap(6f);
        // Fixed text: the property gets only the row, and showing or hiding that row is the whole
        // answer.
        ready.Text = "Yes";
        _view.Properties.AddRange(
            new CustomModPropertyDateReleased { _text = published, _format = "d MMMM yyyy" },
            new CustomModPropertyDateUpdated { _text = updated, _format = "d MMMM yyyy", _disableIfNoUpdate = update },
            new CustomModPropertyVersion { _text = version, _disableIfNoVersionInfo = versionRow },
            new CustomModPropertyFileSize { _text = size },
            new CustomModPropertyRating { _text = rating },
            new CustomModPropertyEnabled { _showIfInstalledWhenEnabledNotAvailable = readiness });
        return facts;
    }

    private Node Needs()
    {
        Node needs = Ui.Column(
            Ui.Row(Ui.Note("COMES WITH"), Ui.Badge("", Theme.MutedText).As(out Label count)), ModCards.Dependencies(out ModSearch search));
        // The note, the count and the list hang under one node, so a mod without dependencies
        // loses the entire section. The search is the one that feeds the grid made by
        // ModCards.Dependencies.
        _view.Adding(new CustomModPropertyDependencies
        {
            _disableIfNoDependencies = needs,
            _dependenciesCount = count,
            _searchDependencies = search,
        });
        return needs.Gap(Theme.SmallGap);
    }
}
