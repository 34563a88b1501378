/*
 * Builds the window factory and the window service by hand, binds both along with a scene save
 * loader, and opens the events tray when analytics asks for it. The asset provider must already be
 * resolvable here, while a missing analytics service only means no tray.
 */
namespace CodeBase.Infrastructure.Installers;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Injection;

/// <summary>Gives its scene a window service. It comes before every installer that opens a window.</summary>
public sealed class UIServiceInstaller : Installer
{
    [Authored] internal Transform _windowsRoot = null!;

    protected override void InstallBindings()
    {
        var factory = new UIFactory(Container, Container.Resolve<AssetProviderService>());
        var uiService = new UIService(factory, _windowsRoot);
        Container.BindInstance(factory);
        Container.BindInstance(uiService).Eagerly();
        Container.Bind<ISaveLoader, SceneSaveLoader>();

        if (Container.TryResolve<AnalyticsService>() is { ShowEventsTray: true })
            uiService.OpenWindow<UIEventsTrayWindow>().Unawaited();
    }
}
