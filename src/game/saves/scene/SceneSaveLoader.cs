namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;

/// <summary>Enters the scene of a save, whose <see cref="SceneHandler"/> then restores it.</summary>
public sealed class SceneSaveLoader(UIService uiService, GameScenesService scenes, StaticDataService staticData) : ISaveLoader
{
    // The other scenes would open, but have nothing that restores a save.
    public bool CanLoad(LocationSaveFile file, LocationSaveData record) => SceneOf(record) switch
    {
        null or { SceneTag: SceneTag.MainMenu or SceneTag.StickmansEditor or SceneTag.CraftEditor } => false,
        { SceneTag: SceneTag.MapEditor } editor => file.Directory.Parent!.Name == editor.ID,
        _ => true,
    };

    public Task<Sprite?> LoadLocationIcon(LocationSaveData record) => SceneOf(record)!.LoadIcon();

    public void Load(LocationSaveData record)
    {
        uiService.OpenWindow<UILoadingWindow>().Unawaited();
        scenes.LoadSceneByID(SceneOf(record)!.ID, save: record);
    }

    private SceneEntity? SceneOf(LocationSaveData record) => staticData.GetSceneById(record.LocationResourceID);
}
