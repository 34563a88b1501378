/*
 * Makes the entries that list location saves, their folders and workshop maps. Each method only
 * chooses a button class and a set-up step; CreateButton loads the template, injects the instance
 * under the parent and runs that step before returning it.
 */
namespace Game.Older;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;

// The buttons of saves, of the file manager and of the workshop.
public sealed partial class UIFactory
{
    public Task<UILocationSaveDataButton> CreateLocationSaveDataButton(LocationSaveFile locationSave, Transform parent) =>
        CreateButton<UILocationSaveDataButton>(parent, button => button.Init(locationSave));

    public Task<UIWorkshopMapButton> CreateWorkshopMapButton(WorkshopMapEntity map, Transform parent) =>
        CreateButton<UIWorkshopMapButton>(parent, button =>
        {
            // The map is given before Init, as with the other two-step buttons.
            button.Construct(map);
            button.Init();
        });

    /// <summary>
    /// The count is passed in and shown as given: nothing here counts the saves, so a caller has to
    /// make the button anew or update it when they change.
    /// </summary>
    public Task<UIFileManagerFolderButton> CreateFileManagerFolderButton(
        LocationEntity locationEntity, int savesCount, Transform parent) =>
        CreateButton<UIFileManagerFolderButton>(parent, button => button.Init(locationEntity, savesCount));

    public Task<UIFileManagerSaveButton> CreateFileManagerSaveButton(LocationSaveFile locationSaveFile, Transform parent) =>
        CreateButton<UIFileManagerSaveButton>(parent, button => button.Init(locationSaveFile));

    public Task<UIMapSaveButton> CreateWorkbanchMapSaveButton(WorkshopMapSavePreview mapSave, bool isLoaded, Transform parent) =>
        CreateButton<UIMapSaveButton>(parent, button => button.Init(mapSave, isLoaded));
}
