/*
 * Builds the pause menu and the save, load, clear and exit dialogs out of Ui nodes, and ties each
 * to the window type that it is registered under. Register hands the builder methods to
 * OlderCatalogue without calling them. Each builder catches its buttons in out variables as the
 * layout is put together, then stores them in the fields of a new window object passed to
 * AsWindow. What those buttons do is not set here; only Resume and Cancel are wired on the spot,
 * to close their own window.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Menus;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The older pause menu, and the questions about saving, loading, clearing and leaving.</summary>
internal static class OlderSaveWindows
{
    public static void Register()
    {
        OlderCatalogue.RegisterWindow<Game.Older.UIPauseMenuWindow>(Pause);
        OlderCatalogue.RegisterWindow<UIExitToMainMenuWindow>(Exit);
        OlderCatalogue.RegisterWindow<UISandboxSaveLocationWindow>(Save);
        OlderCatalogue.RegisterWindow<UISandboxLoadFromSaveWindow>(Load);
        OlderCatalogue.RegisterWindow<UISandboxClearLocationWindow>(Clear);
        // The one builder in this list that comes from SaveWindows instead of this class.
        OlderCatalogue.RegisterWindow<UIReplaceSaveDataWindow>(SaveWindows.Replace);
        FileManagerWindow.Register();
        OlderWorkshopWindow.Register();
    }

    private static SceneObject Pause()
    {
        WindowNode window = Ui.Window("Menu", 380f, Ui.Column(
            OptionWindows.Entry("Resume", Icons.Play).Primary().Keep(out ButtonNode resume),
            OptionWindows.Entry("Save", Icons.Save).AsButton(out UIButton save),
            OptionWindows.Entry("Load", Icons.FolderOpen).AsButton(out UIButton load),
            OptionWindows.Entry("Settings", Icons.Settings).AsButton(out UIButton settings),
            OptionWindows.Entry("Main menu", Icons.Home).AsButton(out UIButton mainMenu)).Gap(Theme.SmallGap));
        // Closing needs the finished window, so this can't be part of the layout expression above.
        // Resume has no field in the window object, so this call is its only wiring here.
        resume.ClosesThe(window);
        return window.AsWindow(new Game.Older.UIPauseMenuWindow
        {
            _saveLocationButton = save,
            _loadLocationButton = load,
            _settingsButton = settings,
            _mainMenuButton = mainMenu,
        });
    }

    /// <summary>
    /// The out variable is set while Question's arguments are evaluated, which is before the
    /// initializer in AsWindow reads it. The other dialogs rely on the same order.
    /// </summary>
    private static SceneObject Exit() =>
        Question("Back to the main menu?", "What you have put here is kept in the autosave.",
                Ui.Button("Save and leave", Icons.Home).Primary().AsButton(out UIButton leave))
            .AsWindow(new UIExitToMainMenuWindow { _saveAndExitButton = leave });

    private static SceneObject Save() =>
        Question("Save this location?", "Props and vehicles are kept. People are not.",
                Ui.Button("Save now", Icons.Save).Primary().AsButton(out UIButton save))
            .With(Sound(InterfaceSounds.Click, out SoundSource sound))
            .AsWindow(new UISandboxSaveLocationWindow { _saveLocationButton = save, _clearLocationSource = sound });

    /// <summary>
    /// Two answers and no Cancel, so this bypasses Question and has to set its own menu order. Mind
    /// the fields: _loadLocationButton takes the button that starts empty,
    /// _loadFromSaveLocationButton the one for the latest save.
    /// </summary>
    private static SceneObject Load() =>
        Ui.Dialog("Load this location", "Go on from its latest save, or start with it empty.",
                Ui.Button("Start afresh", Icons.Refresh).AsButton(out UIButton afresh),
                Ui.Button("Latest save", Icons.FolderOpen).Primary().AsButton(out UIButton latest))
            .Above(MenuOrder.Saves)
            .AsWindow(new UISandboxLoadFromSaveWindow { _loadLocationButton = afresh, _loadFromSaveLocationButton = latest });

    private static SceneObject Clear() =>
        Question("Clear this location?", "Everything goes but you, and what is being held.",
                Ui.Button("Clear it", Icons.Broom).Danger().AsButton(out UIButton clear))
            .With(Sound(InterfaceSounds.Remove, out SoundSource sound))
            .AsWindow(new UISandboxClearLocationWindow { _clearLocationButton = clear, _clearLocationSource = sound });

    private static WindowNode Question(string title, string message, Node confirm)
    {
        WindowNode dialog = Ui.Dialog(title, message, Ui.Button("Cancel").Keep(out ButtonNode cancel), confirm);
        // Only Cancel closes the dialog from here; the confirm button is left to the window object
        // that the caller fills in.
        cancel.ClosesThe(dialog);
        return dialog.Above(MenuOrder.Saves);
    }

    /// <summary>
    /// Returns the same object that it hands out, so the source added to the dialog is the very one
    /// that the window's field refers to.
    /// </summary>
    private static SoundSource Sound(SoundClip clip, out SoundSource source) => source = new SoundSource { Clip = clip, Spatial = 0f };
}
