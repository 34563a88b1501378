/*
 * Builds the page with the player's own mods and account details. ProfilePage lays out a band with
 * identity, storage and buttons above the tabs and an empty holder, and fills the fields of
 * _profile on the way, before the panel is attached. Identity and DiskUsage also add property
 * objects to _user, which tie their labels and images to the user's data. Building the page twice
 * for one window would add those objects twice.
 */
namespace Tarnwick.Data.Workshop;

using CodeBase.UI;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;
using Tarnwick.Toolkit.UI;

// The player's own page.
internal sealed partial class BrowserWindow
{
    private Node ProfilePage()
    {
        // The toggles come back in the order of these pairs, so toggles[0], which is used as the
        // starting tab below, is Library. Putting another pair first changes the tab that the page
        // opens on.
        Node tabs = Tabs(out Toggle[] toggles,
            (ModShelf.Library, "Library"), (ModShelf.Favorites, "Favorites"), (ModShelf.Follows, "Follows"),
            (ModShelf.Approved, "Approved"), (ModShelf.InReview, "In review"), (ModShelf.Declined, "Declined"));
        // Starts empty. Its rectangle is given to _profile as the parent for the grid of the
        // chosen tab.
        Node holder = Ui.Layer().Grow();
        (_profile._tabs, _profile._activeGridViewParent, _profile._activatedToggleOnEnabled) = (tabs, holder.Rect, toggles[0]);

        // The folder publishes at once, so that is where a fresh upload is.
        _profile._pendingTabToggle = toggles.First(tab => tab.Require<ModSearchTab>().Shelf == ModShelf.Approved);

        // Kept in a variable because it serves twice, in the band and as the button for the Escape
        // key. Both ways out therefore run CloseProfile.
        ButtonNode back = Ui.IconButton(Icons.ArrowLeft, "Back to the store").Quiet()
            .OnClick(_browser, static browser => browser.CloseProfile());
        Node band = Ui.Row(
            back.ReportedTo(_analytics, "Account", "Close"),
            Identity().Grow(),
            DiskUsage(),
            Ui.Space(Theme.Gap),
            Ui.Button("Upload", Icons.Upload).Primary().AsButton(out _profile._uploadButton),
            Ui.Button("New", Icons.Plus).AsButton(out _profile._createButton),
            Ui.IconButton(Icons.Settings, "Account").AsButton(new UIModioProfileButton()).ReportedTo(_analytics, "Account", "Settings"));
        band.Padding(Theme.Gap).Background(Theme.Tint, Theme.LargeRadius);
        return Ui.Column(band, Ui.Row(tabs, Ui.Spacer(), Filters(out _analytics._filtersAccountRoot)), holder)
            .Gap(Theme.LargeGap)
            .With(new ClosesOnEscape { CloseButton = back })
            .AsPanel(_profile);
    }

    private Node Identity()
    {
        // The icon has no picture yet. The platform property below holds it together with the list
        // that matches a sign-in portal to a picture, and has the whole row as what it switches
        // on.
        Node platform = Ui.Row(
            Ui.Icon(null, Theme.SmallIconSize).Colored(Theme.MutedText).As(out Image icon), Ui.Note("Signed in on this computer"));
        Node<Label> name = Ui.Heading("").Verbatim();
        Node<Image> avatar = Ui.Picture().Size(Theme.LargeIconSize).Rounded();
        // The nodes must exist before this point, since the properties keep references to them.
        _user.Properties.AddRange(
            new CustomUserPropertyCreatorAvatar { _image = avatar },
            new CustomUserPropertyPlatformName
            {
                _enableIsUsernameDefinedByPortal = [platform],
                _platformImage = icon,
                _platformIcons = [new(SignInPortal.GameServices, Icons.Monitor)],
            });
        return Ui.Row(avatar, Ui.Column(name.With(new UIModioProfileNameTextSetter { _text = name }), platform).Gap(0f)).Gap(Theme.Gap);
    }

    private Node DiskUsage()
    {
        Node<Image> bar = Ui.Progress();
        Node usage = Ui.Column(Ui.Row(Ui.Note("Storage").Grow(), Ui.Note().Colored(Theme.Text).As(out Label text)), bar)
            .Gap(6f).Width(230f);
        // The bar is passed twice, as the image to fill and as what to enable when free space is
        // supported. The text is not part of that switch.
        _user.Properties.Add(new CustomUserPropertyDiskUsage { _text = text, _fillImage = bar, _enableIfAvailableSpaceSupported = bar });
        return usage;
    }
}
