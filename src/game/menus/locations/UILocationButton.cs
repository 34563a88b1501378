using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Injection;
using Tarnwick.Engine.UI;

/// <summary>The card of a sandbox location or a workshop map. Its holder decides what a press does.</summary>
public class UILocationButton : UILocationButtonBase
{
    [Authored] internal Label? _locationDescription;

    protected FileManagementService FileManagementService { get; private set; } = null!;

    protected PersistentDataService PersistentDataService { get; private set; } = null!;

    public void Construct(FileManagementService fileManagementService, PersistentDataService persistentDataService) =>
        (FileManagementService, PersistentDataService) = (fileManagementService, persistentDataService);

    [NotInjected]
    public virtual void Construct(SceneEntity sceneEntity)
    {
        Bind(sceneEntity, sceneEntity.Name);
        _locationDescription?.Text = sceneEntity.Description;
        ShowIcon().Unawaited();
    }

    /// <summary>A location that has saves is started from its list of saves.</summary>
    public virtual void OpenLocation(UIButton uiButton)
    {
        if (FileManagementService.IsLocationHaveSaves(SceneID, SceneEntity.SceneTag == SceneTag.MapEditor))
            UIService.OpenWindow<UILoadLocationWindow>(SceneID, SceneEntity.SceneTag).Unawaited();
        else
            LeaveMenus(() => GameScenesService.LoadSceneByID(SceneID)).Unawaited();
    }

    private async Task ShowIcon() => _locationImage.Sprite = await SceneEntity.LoadIcon();
}
