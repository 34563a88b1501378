/*
 * Each method names a button type and passes CreateButton the parent and a callback that fills the
 * button through Init. The results can be null, so callers must check them before use.
 */
namespace Game.Older;

// The buttons of the file manager and of the workshop.
public sealed partial class UIFactory
{
    public Task<UIFileManagerFolderButton?> CreateFileManagerFolderButton(
        LocationEntity locationEntity, int savesCount, Transform parent) =>
        CreateButton<UIFileManagerFolderButton>(parent, button => button.Init(locationEntity, savesCount));

    public Task<UIFileManagerSaveButton?> CreateFileManagerSaveButton(LocationSaveFile locationSaveFile, Transform parent) =>
        CreateButton<UIFileManagerSaveButton>(parent, button => button.Init(locationSaveFile));

    /// <summary>
    /// Here Init also takes the loaded flag, as it was at the time of the call.
    /// </summary>
    public Task<UIMapSaveButton?> CreateWorkbanchMapSaveButton(WorkshopMapSavePreview mapSave, bool isLoaded, Transform parent) =>
        CreateButton<UIMapSaveButton>(parent, button => button.Init(mapSave, isLoaded));
}
