/*
 * Builds a window factory and a window service for each generation over the same container and
 * windows root. Both asset providers are resolved at once, so they have to be bound before this
 * installer runs.
 */
using Tarnwick.Engine.Injection;
using Factories = CodeBase.Infrastructure.Factories;
using Older = Game.Older;
using Services = CodeBase.Infrastructure.Services;

/// <summary>Gives an older scene the window services of both generations, over one root, since its windows ask for either.</summary>
public sealed class UIInstaller : Installer
{
    [Authored] internal Transform _windowsRoot = null!;

    protected override void InstallBindings()
    {
        var factory = new Factories.UIFactory(Container, Container.Resolve<Services.AssetProviderService>());
        Container.BindInstance(factory);
        Container.BindInstance(new Services.UIService(factory, _windowsRoot)).Eagerly();

        var olderFactory = new Older.UIFactory(Container, Container.Resolve<IAssetProvider>());
        Container.BindInstance(olderFactory);
        // Bound under the interface, while the current service is bound under its class, so the
        // type a window asks for decides which one it gets.
        Container.BindInstance<IUIService>(new Older.UIService(olderFactory, _windowsRoot));
        Container.Bind<Services.SceneSaveLoader>();
        Container.Bind<CodeBase.UI.Windows.ISaveLoader, LocationSaveLoader>();
        Container.Bind<CoinGiver, CoinGiver>();
    }
}
