/*
 * Fills a list of saved crafts whenever the component is enabled and empties it when it is
 * disabled. Construct must come first, since enabling reads the files at once. Each button selects
 * itself when clicked, and SetNewSelectedButton moves the highlight; other code reads the choice
 * from SelectedButton, which is null when there is nothing to choose.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Crafts;
using UIFactory = Game.Older.UIFactory;

/// <summary>Lists the crafts of the installed mods and then the player's own, of which one is selected.</summary>
public sealed class UISandboxVehicleCraftSavesPanel : Component
{
    [Authored] internal Transform _buttonsRoot = null!;

    /// <summary>Shown in place of an empty list.</summary>
    [Authored] internal SceneObject _emptyNotice = null!;

    private readonly MadeButtons<UIVehicleBuildingSandboxSavePreviewButton> _buttons = new();
    private FileManagementService _fileManagementService = null!;
    private UIFactory _uiFactory = null!;

    public UIVehicleBuildingSandboxSavePreviewButton? SelectedButton { get; private set; }

    public void Construct(FileManagementService fileManagementService, UIFactory uiFactory) =>
        (_fileManagementService, _uiFactory) = (fileManagementService, uiFactory);

    public void SetNewSelectedButton(UIVehicleBuildingSandboxSavePreviewButton? button)
    {
        // The old button goes dark before the new one lights, so choosing the same button again
        // leaves it lit.
        SelectedButton?.Unhighlight();
        SelectedButton = button;
        button?.Highlight();
    }

    /// <summary>After the last comes the first.</summary>
    public void SelectNext()
    {
        // With three buttons and the last selected, (2 + 1) % 3 = 0 leads back to the first.
        // Without a selection nothing happens, which also keeps an empty list from dividing by
        // zero.
        if (SelectedButton is { } selected)
            SetNewSelectedButton(_buttons.All[(_buttons.All.IndexOf(selected) + 1) % _buttons.All.Count]);
    }

    protected override void WhenEnabled() => CreateSavePreviewButtons().Unawaited();

    protected override void WhenDisabled()
    {
        // Dropped together with the buttons, so that no reader gets one that has been cleared
        // away.
        SelectedButton = null;
        _buttons.Clear();
    }

    private async Task CreateSavePreviewButtons()
    {
        List<VehicleCraftSaveFile> crafts =
            [.. _fileManagementService.GetModioVehicleSaveFiles(), .. _fileManagementService.GetAllVehicleSaveFiles()];
        _emptyNotice.SetActive(crafts.Count == 0);
        await _buttons.Add(crafts, CreateButton);
        // Waits for the buttons to be made, because the first of them becomes the selection. An
        // empty list gives null.
        SetNewSelectedButton(_buttons.All.FirstOrDefault());
    }

    private async Task<UIVehicleBuildingSandboxSavePreviewButton> CreateButton(VehicleCraftSaveFile craft)
    {
        UIVehicleBuildingSandboxSavePreviewButton button =
            await _uiFactory.CreateVehicleBuildingSandboxSavePreviewButton(craft, _buttonsRoot);
        button.ButtonClicked += _ => SetNewSelectedButton(button);
        return button;
    }
}
