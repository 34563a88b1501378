/*
 * Adds the cards of saved stickmen and crafts to the grid, with their menus for deleting and
 * sharing. UpdateDynamicEntities drops the old save cards, has Gather list the saves of the tag,
 * and makes, registers and wires a card for each. A deletion ends in the same refresh, and so does
 * a change in the stickman database if it alters the list on show. Construct has to run first, as
 * gathering and deleting use its services.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using CodeBase.UI.Windows;

// The cards of saved stickmen and crafts. They come after the descriptors' cards, and are made anew at each refresh.
public sealed partial class UIEntitiesGrid
{
    [Authored] internal bool _contextMenuIsEnabled = true;

    /// <summary>Covers the screen while a share is prepared. Without one, nothing can be shared from this grid.</summary>
    [Authored] internal UIPanel? _loadingPanel;

    private UIService _uiService = null!;
    private FileManagementService _fileManagementService = null!;
    private bool _isGathering;

    public event Action? DeleteClicked;

    public event Action? ShareClicked;

    public event Action? ContextMenuClicked;

    public void Construct(UIService uiService, FileManagementService fileManagementService) =>
        (_uiService, _fileManagementService) = (uiService, fileManagementService);

    /// <summary>Whether the category lists saves, and so may have entries although no descriptor is in it.</summary>
    public static bool ListsSaves(ResourceTag tag) =>
        IsStickmanCategory(tag) || tag is ResourceTag.VehicleCraft or ResourceTag.LocalVehicleCraft or ResourceTag.WorkshopVehicleCraft;

    public async Task UpdateDynamicEntities(ResourceTag tag)
    {
        // ToList takes a copy, because the loop removes entries from the dictionary that it would
        // otherwise be enumerating.
        foreach (SavedEntryCard old in _resourceEntityButtons.Keys.OfType<SavedEntryCard>().ToList())
        {
            _resourceEntityButtons.Remove(old);
            old.SceneObject.Destroy();
        }

        foreach (IResource save in Gather(tag))
        {
            // Gather yields only these two kinds, so whatever is not a stickman is cast to a
            // craft. A third kind would need its own branch here and in Delete and Share.
            SavedEntryCard card = save is StickmanSave stickman
                ? await _uiFactory.CreateSandboxStickmanButton(stickman, _contentRoot)
                : await _uiFactory.CreateSandboxVehicleCraftButton((VehicleCraftSaveFile)save, _contentRoot);
            Register(card, save);
            Wire(card, save);
            // Register hides each card, and a save's card has to be shown here because
            // ShowSpecificEntities has already run.
            card.SetActive(true);
        }

        CathegotyUpdated?.Invoke(tag);
    }

    private static bool IsStickmanCategory(ResourceTag tag) =>
        tag is ResourceTag.Stickman or ResourceTag.LocalStickman or ResourceTag.WorkshopStickman;

    /// <summary>
    /// A save counts as the player's own only if it was read from a directory or file and is not a
    /// mod from the workshop.
    /// </summary>
    private static bool IsPlayersOwn(IResource save) => save is StickmanSave { Source: StickmanSaveSource.Directory, IsModioMod: false }
        or VehicleCraftSaveFile { Source: VehicleCraftSaveSource.File, IsModioMod: false };

    private static IEnumerable<IResource> StickmenOfOthers() => StickmanDatabase.LoadUnlockedSavesFromStaticData(all: false)
        .Concat(StickmanDatabase.LoadSavesFromModioLocalDirectory().SelectMany(mod => mod.Saves));

    /// <summary>
    /// OfType also drops the nulls, so an entity whose save is null gets no card.
    /// </summary>
    private IEnumerable<IResource> CraftsOfOthers() => _staticDataService.GetUnlockedVehicleCraftEntities()
        .Select(entity => entity.GetOrLoadSave()).OfType<VehicleCraftSaveFile>().Concat(_fileManagementService.GetModioVehicleSaveFiles());

    /// <summary>
    /// Lists the player's own saves first and then those of others. A tag that lists no saves gives
    /// an empty list, so a refresh then only clears old save cards.
    /// </summary>
    private List<IResource> Gather(ResourceTag tag)
    {
        // Scanning announces a change itself, which must not start another scan.
        _isGathering = true;
        // The list expressions run the lazy queries inside the try, while the flag is up. Returned
        // unread, they would scan after it had been cleared.
        try
        {
            return tag switch
            {
                ResourceTag.Stickman => [.. StickmanDatabase.LoadSavesFromLocalDirectory(), .. StickmenOfOthers()],
                ResourceTag.LocalStickman => [.. StickmanDatabase.LoadSavesFromLocalDirectory()],
                ResourceTag.WorkshopStickman => [.. StickmenOfOthers()],
                ResourceTag.VehicleCraft => [.. _fileManagementService.GetAllVehicleSaveFiles(), .. CraftsOfOthers()],
                ResourceTag.LocalVehicleCraft => [.. _fileManagementService.GetAllVehicleSaveFiles()],
                ResourceTag.WorkshopVehicleCraft => [.. CraftsOfOthers()],
                _ => [],
            };
        }
        finally
        {
            // Cleared even when a scan throws, or else StickmanDatabaseOnChanged would ignore
            // every later change.
            _isGathering = false;
        }
    }

    private void Wire(SavedEntryCard card, IResource save)
    {
        // The menu of someone else's work would be empty.
        card.ContextMenuButton.SetActive(_contextMenuIsEnabled && IsPlayersOwn(save));
        card.ShareButton.SetActive(_loadingPanel is not null);
        card.ContextMenuClicked += ToggleContextMenu;
        card.DeleteButton.ButtonClicked += _ => AskToDelete(save);
        card.ShareButton.ButtonClicked += _ => Share(card, save);
    }

    private void ToggleContextMenu(SavedEntryCard card)
    {
        ContextMenuClicked?.Invoke();
        // Read before the menus are hidden. Afterwards it would be true each time, and a click on
        // the card with the open menu would open it again instead of closing it.
        bool opens = !card.ContextMenu.IsShowed;
        foreach (SavedEntryCard other in _resourceEntityButtons.Keys.OfType<SavedEntryCard>())
            other.ContextMenu.Hide();
        if (opens)
            card.ContextMenu.Show();
    }

    private void AskToDelete(IResource save)
    {
        DeleteClicked?.Invoke();
        // Nothing is deleted yet: Delete is handed to the window as the action to confirm.
        _uiService.OpenWindow<UIBinaryOptionWindow>((Action)(() => Delete(save)), $"Delete \"{save.Name}\" for good?").Unawaited();
    }

    private void Delete(IResource save)
    {
        if (save is StickmanSave stickman)
            StickmanDatabase.Delete(stickman);
        else
            ((VehicleCraftSaveFile)save).Clear();
        // Uses the category on show when the deletion is confirmed, which may differ from the one
        // in which it was asked for.
        UpdateDynamicEntities(LastShownResourceTag).Unawaited();
    }

    private void Share(SavedEntryCard card, IResource save)
    {
        ShareClicked?.Invoke();
        card.ContextMenu.Hide();
        // The loading panel cannot be null here, because Wire hides the share button without one.
        // A stickman is shared from a copy of its directory, loaded from the staging place, and a
        // copy that does not load throws. A craft is handed over as it is.
        SaveSharing sharing = save is StickmanSave stickman
            ? new StickmanSharing(_uiService, _loadingPanel!)
            {
                MakeCopy = staging => StickmanSave.LoadFromDirectory(SaveSharing.CopyDirectory(stickman.DirectoryPath, staging)).Save
                    ?? throw new IOException("Failed to load temporary stickman save copy for upload."),
            }
            : new CraftSharing(_uiService, _loadingPanel!, _fileManagementService, (VehicleCraftSaveFile)save);
        sharing.Run().Unawaited();
    }

    private void StickmanDatabaseOnChanged()
    {
        if (_isGathering || !IsStickmanCategory(LastShownResourceTag))
            return;

        // Anyone's scan announces a change. The cards stay, with their open menus, unless there really is one.
        IEnumerable<IResource> shown = _resourceEntityButtons.Values.Where(resource => resource is StickmanSave);
        // Compares items and order: with A and B on show, a scan that finds A and B leaves the
        // cards alone, while A, B and C, or B and A, rebuilds them.
        if (!Gather(LastShownResourceTag).SequenceEqual(shown))
            UpdateDynamicEntities(LastShownResourceTag).Unawaited();
    }
}
