/*
 * Ties the creator's screen to the StickmanCreator. WhenOpening connects the buttons and
 * subscribes to the panels and the creator, and Unhook takes those subscriptions back on closing.
 * Creating, importing and loading first pass through the question about unsaved work and then go
 * to the controller. Their results return as the creator's events, which hide the loading panel or
 * show a message. Saving runs from AskForName through the name panel to SaveAs, and uploading
 * through StickmanSharing. Construct must come before opening, since the controller and the
 * unsaved work are used from the start.
 */
namespace CodeBase.UI.Windows;

using _Tarnwick._0._CodeBase.UI.Core;
using _Tarnwick2.CodeBase.UI.Windows.PauseMenu;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.UI;

/// <summary>The screen of the stickman creator.</summary>
public sealed partial class UIStickmanCreatorControllerWindow : UIServiceWindow
{
    [Authored] internal UIHighlightedButton _createButton = null!;
    [Authored] internal UIHighlightedButton _importButton = null!;
    [Authored] internal UIHighlightedButton _saveButton = null!;
    [Authored] internal UIStickmanSaveSelectorPanel _saveSelectorPanel = null!;
    [Authored] internal UICreateSavePanel _createSavePanel = null!;
    [Authored] internal UIButton _exitButton = null!;
    [Authored] internal UIButton _playButton = null!;
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;
    [Authored] internal UIPanel _entitiesPanel = null!;
    [Authored] internal UIButton _openSavePanelButton = null!;
    [Authored] internal UIButton _closeSavePanelButton = null!;
    [Authored] internal UIButton _uploadButton = null!;
    [Authored] internal UIPanel _loadingPanel = null!;
    [Authored] internal UIEntitiesCategoryPanel _entitiesCategoryPanel = null!;

    /// <summary>Says what to do while there is no stickman yet.</summary>
    [Authored] internal SceneObject _invitation = null!;

    private UIFactory _uiFactory = null!;
    private UnsavedWork _unsavedWork = null!;
    private StickmanCreatorController _controller = null!;

    private StickmanCreator Creator => _controller.Creator;

    public void Construct(StickmanCreatorController controller, UIFactory uiFactory, GameScenesService gameScenesService) =>
        (_controller, _uiFactory, _unsavedWork) = (controller, uiFactory, gameScenesService.UnsavedWork);

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_createButton, () => _unsavedWork.AskBefore(Create));
        OnClick(_importButton, () => _unsavedWork.AskBefore(_controller.Import));
        OnClick(_saveButton, AskForName);
        OnClick(_openSavePanelButton, ShowSaves);
        OnClick(_closeSavePanelButton, HideSaves);
        OnClick(_uploadButton, Upload);
        OnClick(_playButton, _controller.TryTakeControl);
        OnClick(_exitButton, () => Show<UIPauseMenuWindow>("hideSaves"));

        // A single delegate, not an event, so Unhook clears it by setting it to null.
        _createSavePanel.CheckDuplicate = CheckStickmanSaveExists;
        _createSavePanel.SaveRequested += SaveAs;
        _saveSelectorPanel.Changed += SelectorOnChanged;
        _entitiesGrid.ItemClicked += SavesGridOnItemClicked;
        Creator.StickmanSaved += RequestSelectorRefresh;
        Creator.MessageLogged += ShowMessage;
        Creator.StickmanCreated += _loadingPanel.Hide;
        Creator.StickmanCreationFailed += _loadingPanel.Hide;
        // Each subscription above has its counterpart in Unhook. One added without it would leave
        // the creator or a panel calling a closed window.
        UndoWhenClosed(Unhook);
    }

    // The window can be opened while its scene is still being put together, when no routine can start.
    protected override void WhenEnabled() => BeginSaveSelectorPanelUpdateLoop();

    protected override void EachFrame()
    {
        // The id is kept while one stickman replaces another, so the invitation does not flash up
        // in between. The buttons go by the stickman itself and are dead during that gap.
        _invitation.SetActive(Creator.StickmanId == Guid.Empty);
        _playButton.Button.IsInteractable = _saveButton.Button.IsInteractable = _uploadButton.Button.IsInteractable =
            Creator.ActiveStickman is not null;
    }

    private static StickmanSave? LocalSaveNamed(string name) =>
        StickmanDatabase.LoadSavesFromLocalDirectory().Find(save => save.Name == name);

    private static bool CheckStickmanSaveExists(string name) => LocalSaveNamed(name) is not null;

    private void Unhook()
    {
        _createSavePanel.CheckDuplicate = null;
        _createSavePanel.SaveRequested -= SaveAs;
        _saveSelectorPanel.Changed -= SelectorOnChanged;
        _entitiesGrid.ItemClicked -= SavesGridOnItemClicked;
        Creator.StickmanSaved -= RequestSelectorRefresh;
        Creator.MessageLogged -= ShowMessage;
        Creator.StickmanCreated -= _loadingPanel.Hide;
        Creator.StickmanCreationFailed -= _loadingPanel.Hide;
    }

    private void ShowMessage(string text) => _uiFactory.CreateMessageWindow(text).Unawaited();

    private void Create()
    {
        // Hidden by whichever comes next, StickmanCreated or StickmanCreationFailed. Cancelling
        // the choice of a file raises the latter.
        _loadingPanel.Show();
        _controller.Create();
    }

    private void ShowSaves()
    {
        _entitiesPanel.Show();
        _entitiesCategoryPanel.Show();
    }

    private void HideSaves()
    {
        _entitiesPanel.Hide();
        _entitiesCategoryPanel.Hide();
    }

    private void SavesGridOnItemClicked(UIHighlightedButton card, IResource? resource)
    {
        // A card with another kind of resource, or with none, does nothing and leaves the grid
        // open.
        if (resource is not StickmanSave save)
            return;

        _unsavedWork.AskBefore(() => _controller.Load(save));
        // Runs whether or not the player lets the load go ahead.
        HideSaves();
    }

    /// <summary>A stickman that has a save already needs no second one.</summary>
    private void AskForName()
    {
        if (Creator.ActiveStickman is not { } stickman)
            return;

        // The search goes by id, over the player's saves and those from static data, so a name in
        // common with some save does not count as being saved.
        if (StickmanDatabase.LoadSavesFromLocalDirectory().Concat(StickmanDatabase.LoadUnlockedSavesFromStaticData(all: true))
            .Any(save => save.Entry.HasId(stickman.StickmanId)))
        {
            Toast.Confirm("This stickman is saved already");
            return;
        }

        _createSavePanel.Show();
        _createSavePanel.SetSaveName(stickman.StickmanName);
    }

    private void SaveAs(string name)
    {
        if (Creator.ActiveStickman is not { } stickman)
            return;

        // Maps know a stickman by the id, so that whoever replaces one takes it over.
        StickmanSave? replaced = LocalSaveNamed(name);
        (Guid ownId, string ownName) = (stickman.StickmanId, stickman.StickmanName);
        // Must precede the save, which writes the stickman as it stands. With a free name the
        // stickman keeps its own id. If stickman A is saved as "Bob" and a save "Bob" with id B
        // exists, it becomes "Bob" with id B.
        stickman.SetIdentity(replaced?.Entry.GetId() ?? ownId, name);
        if (_controller.Save() is not { } saved)
        {
            // Without this the stickman on show would keep the name, and perhaps the id, of a save
            // that was never written. The creator has already told the player about any disk
            // trouble.
            stickman.SetIdentity(ownId, ownName);
            return;
        }

        Toast.Confirm($"Saved as \"{name}\"");
        // Takes the id from before the save, because the stickman may carry another by now.
        StickmanDatabase.Reregister(ownId, stickman);
        // The replaced save goes only once the new one is on disk. When both have the same
        // directory it must stay, for deleting it would delete what was just written.
        if (replaced is not null && replaced.DirectoryPath != saved.DirectoryPath)
            StickmanDatabase.Delete(replaced);
    }

    private void Upload()
    {
        if (Creator.ActiveStickman is not { } stickman)
            return;

        // The copy is made from the stickman captured here, even if another is put on show before
        // MakeCopy runs. A copy that yields no save becomes an exception, so that the upload
        // cannot go on without one.
        new StickmanSharing(UIService, _loadingPanel)
        {
            MakeCopy = folder => StickmanSave.MakeDirectorySave(stickman, folder).Save
                ?? throw new IOException("Failed to create temporary save for upload."),
            SavedWork = _unsavedWork,
        }.Run().Unawaited();
    }
}
