/*
 * Builds the windows for writing, loading, deleting and replacing saves, and the list entry for
 * one save. Each method lays out its controls, catches those that change or get clicked, and hands
 * them to a window or button class that does the actual work; no save is read or written here.
 * Delete and Replace share Confirmation, which differs only in its verb, icon and the two controls
 * it gives back.
 */
namespace Tarnwick.Data.Menus;

using CodeBase.UI.Windows;
using CodeBase.Utilities;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The windows in which a location's saves are written, loaded and deleted.</summary>
internal static class SaveWindows
{
    /// <summary>
    /// Sets the character limit of the name field below. SaveNameDialogs has a constant of its own
    /// with the same value, so a change here does not reach it.
    /// </summary>
    private const int LongestName = 40;

    public static SceneObject Save()
    {
        // The problem text starts hidden and the caveat starts empty. Both are handed to the
        // window, which has to fill them and show the problem when a name is refused.
        WindowNode window = Ui.Window("Save this location", 480f,
            Ui.TextField("Name your save", Icons.Edit).Named("Save name").As(out TextField name),
            Ui.Paragraph().Verbatim().Colored(Theme.Danger).As(out Label problem).Hidden(),
            Ui.Note("").As(out Label caveat),
            Ui.Actions(
                Ui.Button("Cancel").Keep(out ButtonNode cancel),
                Ui.Button("Save", Icons.Save).Primary().AsButton(out UIButton save)));
        name.CharacterLimit = LongestName;
        cancel.ClosesThe(window);
        return window.Above(MenuOrder.Window).With(new AdsPauser())
            .AsWindow(new UISaveLocationWindow { _saveButton = save, _inputField = name, _problemText = problem, _caveatText = caveat });
    }

    public static SceneObject Load()
    {
        // Lies over the preview picture, hidden, and goes to the panel as _unreadableNotice. The
        // glass background keeps its text readable against the picture beneath.
        Node notice = Ui.Empty(Icons.Warning, "This save cannot be loaded", "Its file is damaged, or belongs to a location that is gone.");
        Node preview = Ui.Column(
            Ui.Box(Theme.Sunken).Grow().Holding(Ui.Picture().As(out Image picture).Fill(), notice.Fill().Background(Theme.Glass).Hidden()),
            Ui.Row(
                Ui.Heading("").Verbatim().ShrinksTo(Theme.SmallTextSize).Grow().As(out Label name),
                Ui.Button("Load", Icons.Play).Large().Primary().AsButton(out UIButton load)
                    .Holding(Ui.Badge("AD", Theme.Text).Keep(out Node<Label> ad))));
        // The panel object is made apart from its node because it is needed twice: AsPanel
        // attaches it to the preview, and the load window refers to it.
        var panel = new UISavePreviewPanel
        {
            _locationPreview = picture,
            _locationDescription = name,
            _loadLocationButton = load,
            _loadLocationButtonAdIcon = ad,
            _unreadableNotice = notice,
        };

        Node empty = Ui.Empty(Icons.Save, "No saves here yet", "Choose New save in the pause menu to keep what you have built.")
            .Fill().Hidden();
        // The list takes a fixed 320 of the window's 920 and the preview grows into the rest. The
        // empty notice is a third member of the row, hidden at first, so it takes the place of the
        // others once they are out of the way.
        Node body = Ui.Row(Ui.Column(Ui.List().As(out ScrollView saves)).Width(320f), preview.Grow().AsPanel(panel), empty);
        return Ui.Window("Load a save", 920f, body.Gap(Theme.HugeGap).Across(Align.Stretch).Grow()).Tall(560f).Above(MenuOrder.Window)
            .With(new AdsPauser())
            .AsWindow(new UILoadLocationWindow
            {
                _savePreviewWindow = panel,
                _buttonsRoot = saves.Content.Transform,
                _savesNotFoundRoot = empty,
            });
    }

    /// <summary>
    /// One entry holds two buttons: the row itself, which stands for the save, and the small bin
    /// inside it. The caption goes in as a collection with one element because the field takes
    /// several labels.
    /// </summary>
    public static SceneObject ListItem()
    {
        ButtonNode item = Ui.ListItem(icon: Icons.Save)
            .Holding(Ui.IconButton(Icons.Trash, "Delete save").Quiet().Small().AsButton(out UIButton delete));
        return item.AsButton(new UILocationSaveDataButton { _saveNameFields = [item.Caption], _deleteButton = delete });
    }

    public static SceneObject Delete() => Confirmation("Delete", Icons.Trash, out Label name, out UIButton delete)
        .AsWindow(new UIDeleteSaveDataWindow { _deleteSaveButton = delete, _saveName = name });

    public static SceneObject Replace() => Confirmation("Replace", Icons.Save, out Label name, out UIButton replace)
        .AsWindow(new UIReplaceSaveDataWindow { _replaceSaveButton = replace, _saveName = name });

    /// <summary>
    /// The verb is used for both the title and the button: "Delete" gives "Delete this save?". The
    /// name label starts empty and goes out to the caller, so that the window class can show which
    /// save is meant.
    /// </summary>
    private static WindowNode Confirmation(string verb, Sprite icon, out Label name, out UIButton confirm)
    {
        WindowNode window = Ui.Window($"{verb} this save?", 460f,
            Ui.Group(Ui.Heading("").Verbatim().As(out name)),
            Ui.Paragraph("It cannot be brought back."),
            Ui.Actions(Ui.Button("Cancel").Keep(out ButtonNode cancel), Ui.Button(verb, icon).Danger().AsButton(out confirm)));
        cancel.ClosesThe(window);
        // Notice is 200 and Window is 10, so the question lies in front of the load window from
        // which a save is deleted.
        return window.Above(MenuOrder.Notice);
    }
}
