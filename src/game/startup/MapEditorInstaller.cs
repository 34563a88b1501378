/*
 * Creates the map editor from a template and binds it for the scene, then opens the editor's
 * window once the scene starts.
 */
namespace CodeBase.Infrastructure.Installers;

using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Injection;
using Tarnwick.Engine.Rendering;

/// <summary>Gives its scene the map editor. It comes after the installers of the windows, the factories and the player.</summary>
public sealed class MapEditorInstaller : Installer
{
    public const string TemplatePath = "StaticData/MapEditor/MapEditorController";

    [Authored] internal Transform _playerSpawnPoint = null!;
    [Authored] internal SceneObject _playerSpawnerIcon = null!;
    [Authored] internal MeshVisual _floor = null!;
    [Authored] internal Light _directionalLight = null!;

    protected override void InstallBindings()
    {
        // The template is an asset and knows nothing of this scene, so the new instance is given
        // the scene's objects before it is bound for others to use.
        MapEditorController editor = Container.Instantiate(Assets.ByPath.Load<MapEditorController>(TemplatePath)!);
        (editor.PlayerSpawnPoint, editor.PlayerSpawnerIcon) = (_playerSpawnPoint, _playerSpawnerIcon);
        (editor.Floor, editor.DirectionalLight) = (_floor, _directionalLight);
        Container.BindInstance(editor).Eagerly();
        // Resolve runs right here, not on first request, so FileManagementService has to be bound
        // already.
        Container.BindInstance<IFileManagementService>(Container.Resolve<FileManagementService>());
    }

    protected override void WhenStarted() => OpenEditor().Unawaited();

    private async Task OpenEditor()
    {
        // A null result means that no window came up, and then editor_start is not sent.
        if (await Container.Resolve<UIService>().OpenWindow<UIMapEditorWindow>() is not null)
            Container.Resolve<AnalyticsService>().SendGameplayEvent("editor_start", "MapEditor");
    }
}
