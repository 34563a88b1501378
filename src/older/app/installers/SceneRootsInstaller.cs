/*
 * Binds the scene's authored SceneRootsProvider itself, so whatever resolves it gets that one
 * object.
 */
using Tarnwick.Engine.Injection;

/// <summary>Binds an older scene's roots.</summary>
public sealed class SceneRootsInstaller : Installer
{
    [Authored] internal SceneRootsProvider _sceneRootsProvider = null!;

    protected override void InstallBindings() => Container.BindInstance(_sceneRootsProvider);
}
