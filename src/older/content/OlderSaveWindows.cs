/*
 * Builds the windows in which the older game pauses, saves, loads, clears a location or leaves it,
 * and hands their builders to the catalogue. Registering only stores the builders; the nodes are
 * made when a builder runs. The builders here take one path: they lay out the nodes, catch the
 * buttons in out variables or fields, and end with AsWindow, which attaches the game's window
 * component with those buttons in its fields. Buttons that merely dismiss a window are wired here
 * with ClosesThe, and the others are left to the component.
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
        // A button can only be told to close a window that exists, so Resume is caught as a node
        // while the column is built and wired afterwards.
        resume.ClosesThe(window);
        return window.AsWindow(new Game.Older.UIPauseMenuWindow
        {
            _saveLocationButton = save,
            _loadLocationButton = load,
            _settingsButton = settings,
            _mainMenuButton = mainMenu,
        });
    }

    private static SceneObject Exit()
    {
        // Made before the nodes, because AsButton writes straight into its fields through out.
        // AsWindow must be given this same instance, or the window's component would have no
        // buttons.
        var exit = new UIExitToMainMenuWindow();
        Node kept = Ui.Paragraph($"What you built goes into the autosave. {LocationSaver.WhatIsKept}");
        Node lost = Ui.Paragraph("Nothing of this visit is saved.");
        (exit._keptNotice, exit._lostNotice) = (kept, lost);
        WindowNode window = Ui.Window("Back to the main menu?", 480f, kept, lost, Ui.Actions(
            Ui.Button("Cancel").Keep(out ButtonNode cancel),
            Ui.Button("Save and leave", Icons.Home).Primary().AsButton(out exit._saveAndExitButton),
            Ui.Button("Leave", Icons.Home).Primary().AsButton(out exit._exitButton)));
        cancel.ClosesThe(window);
        return window.Above(MenuOrder.Window).AsWindow(exit);
    }

    /// <summary>
    /// The click sound goes into the field _clearLocationSource, although this window saves. Both
    /// out variables are filled by earlier calls in the chain, so AsWindow has to come after them.
    /// </summary>
    private static SceneObject Save() =>
        Question("Save this location?", LocationSaver.WhatIsKept,
                Ui.Button("Save now", Icons.Save).Primary().AsButton(out UIButton save))
            .With(Sound(InterfaceSounds.Click, out SoundSource sound))
            .AsWindow(new UISandboxSaveLocationWindow { _saveLocationButton = save, _clearLocationSource = sound });

    /// <summary>
    /// Offers two answers, so it uses Ui.Dialog directly and not Question, and adds no Cancel
    /// button. Mind the fields: "Start afresh" is _loadLocationButton, and "Choose a save" is
    /// _loadFromSaveLocationButton.
    /// </summary>
    private static SceneObject Load() =>
        Ui.Dialog("Load this location", "Go on from one of its saves, or start with it empty.",
                Ui.Button("Start afresh", Icons.Refresh).AsButton(out UIButton afresh),
                Ui.Button("Choose a save", Icons.FolderOpen).Primary().AsButton(out UIButton choose))
            .Above(MenuOrder.Window)
            .AsWindow(new UISandboxLoadFromSaveWindow { _loadLocationButton = afresh, _loadFromSaveLocationButton = choose });

    private static SceneObject Clear() =>
        Question("Clear this location?", "Everything goes but you, and what is being held.",
                Ui.Button("Clear it", Icons.Broom).Danger().AsButton(out UIButton clear))
            .With(Sound(InterfaceSounds.Remove, out SoundSource sound))
            .AsWindow(new UISandboxClearLocationWindow { _clearLocationButton = clear, _clearLocationSource = sound });

    /// <summary>
    /// Puts Cancel before the confirming button and wires it here, so callers supply only the
    /// button that acts and keep their own reference to it.
    /// </summary>
    private static WindowNode Question(string title, string message, Node confirm)
    {
        WindowNode dialog = Ui.Dialog(title, message, Ui.Button("Cancel").Keep(out ButtonNode cancel), confirm);
        cancel.ClosesThe(dialog);
        return dialog.Above(MenuOrder.Window);
    }

    /// <summary>
    /// Hands out one source twice: the result goes onto the window through With, and the out
    /// variable goes into the component's field, so both are the same object.
    /// </summary>
    private static SoundSource Sound(SoundClip clip, out SoundSource source) => source = new SoundSource { Clip = clip, Spatial = 0f };
}
