/*
 * Binds one authored scene handler under its own type and again as the location saver. The second
 * binding resolves the first, so both requests reach the same instance.
 */
namespace CodeBase.Infrastructure.Installers;

using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Injection;

/// <summary>For a scene whose content is saved and restored.</summary>
public sealed class SceneHandlerInstaller : Installer
{
    [Authored] internal SceneHandler _sceneHandler = null!;

    protected override void InstallBindings()
    {
        Container.BindInstance(_sceneHandler).Eagerly();
        Container.Bind<ILocationSaver>(Container.Resolve<SceneHandler>);
    }
}
