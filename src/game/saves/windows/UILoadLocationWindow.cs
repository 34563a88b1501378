/*
 * Fills a list with one button per save and keeps the preview panel in step with the selected one.
 * WhenOpening stores the location's id and root folder, from which ListSaves builds the list, both
 * at opening and after a delete question has closed. Init creates the buttons one after another,
 * then SelectFirst picks the autosave or else the first save. Release has to come before a further
 * Init, which adds to _dataButtons without clearing it.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>Lists the saves of the location whose id is its first parameter. A second, the map editor's tag, lists that editor's.</summary>
public sealed class UILoadLocationWindow : UIServiceWindow
{
    [Authored] internal UISavePreviewPanel _savePreviewWindow = null!;
    [Authored] internal Transform _buttonsRoot = null!;
    [Authored] internal SceneObject _savesNotFoundRoot = null!;

    private readonly List<UILocationSaveDataButton> _dataButtons = [];

    private UIFactory _uiFactory = null!;
    private FileManagementService _fileManagementService = null!;
    private string _locationID = "";
    private string? _savesRoot;

    public void Construct(UIFactory uiFactory, FileManagementService fileManagementService) =>
        (_uiFactory, _fileManagementService) = (uiFactory, fileManagementService);

    public override void Close()
    {
        Release();
        base.Close();
    }

    public async Task Init(IReadOnlyList<LocationSaveFile>? saves)
    {
        // Hidden until SelectFirst finds a button to show, so an empty list leaves no preview of a
        // save that is gone.
        _savePreviewWindow.Hide();
        _savesNotFoundRoot.SetActive(saves is null or []);
        foreach (LocationSaveFile save in saves ?? [])
        {
            UILocationSaveDataButton button = await _uiFactory.CreateLocationSaveDataButton(save, _buttonsRoot);
            button.ButtonClicked += _ => Select(button);
            button.DeleteButtonPressed += _ => AskToDelete(save).Unawaited();
            _dataButtons.Add(button);
        }

        SelectFirst();
    }

    public void Release()
    {
        _dataButtons.ForEach(button => button.SceneObject.Destroy());
        _dataButtons.Clear();
    }

    protected override void WhenOpening(object?[] parameters)
    {
        _locationID = (string)parameters[0]!;
        // The tag counts only in second place: [id, SceneTag.MapEditor] gives the editor's folder,
        // while [id] alone or with any other second value gives the locations' folder.
        _savesRoot = parameters is [_, SceneTag.MapEditor, ..]
            ? _fileManagementService.MAP_EDITOR_SAVES_FOLDER_ROOT_PATH
            : _fileManagementService.LOCATIONS_SAVES_FOLDER_ROOT_PATH;
        ListSaves();
    }

    private void ListSaves()
    {
        Release();
        Init(_fileManagementService.GetLocationSaveFiles(_locationID, _savesRoot)).Unawaited();
    }

    private void SelectFirst()
    {
        if (_dataButtons.Count == 0)
            return;

        UILocationSaveDataButton first = _dataButtons.Find(HoldsAutosave) ?? _dataButtons[0];
        // Moves the button to the top on screen only; _dataButtons keeps its order.
        first.Transform.SiblingIndex = 0;
        Select(first);
        _savePreviewWindow.Show();
    }

    /// <summary>
    /// A test with a side effect: a record that cannot be read counts as no autosave, and its
    /// button gets the delete option that is otherwise hidden for an autosave's name. Find stops at
    /// the first match, so buttons after it are not tested.
    /// </summary>
    private static bool HoldsAutosave(UILocationSaveDataButton button)
    {
        LocationSaveData? record = button.LocationSave.TryGetLocationSaveData();
        if (record is null)
            button.OfferDeletion();

        return record is { IsAutosave: true };
    }

    private void Select(UILocationSaveDataButton selected)
    {
        _savePreviewWindow.Init(selected.LocationSave).Unawaited();
        _dataButtons.ForEach(button => button.SetHighlighted(button == selected));
    }

    private async Task AskToDelete(LocationSaveFile save)
    {
        if (await UIService.OpenWindow<UIDeleteSaveDataWindow>(save) is { } question)
            question.WindowClosed += DeleteSaveDataWindowOnWindowClosed;
    }

    private void DeleteSaveDataWindowOnWindowClosed(UIWindow window)
    {
        window.WindowClosed -= DeleteSaveDataWindowOnWindowClosed;
        // The question can outlast this window, whose list is then left alone. While it is open,
        // the list is read again whatever the answer was, since the event does not tell.
        if (IsOpen)
            ListSaves();
    }
}
