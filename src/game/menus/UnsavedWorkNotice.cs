namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>Warns in a window that leads out of the scene. Locations and the map editor have autosaves, and need no warning.</summary>
public sealed class UnsavedWorkNotice : Component
{
    [Authored] internal SceneObject _text = null!;

    private GameScenesService _gameScenesService = null!;

    public void Construct(GameScenesService gameScenesService) => _gameScenesService = gameScenesService;

    protected override void WhenStarted() => _text.SetActive(
        _gameScenesService.ActiveScene?.SceneTag is SceneTag.CraftEditor or SceneTag.StickmansEditor or SceneTag.MapEditorPlaymode);
}
