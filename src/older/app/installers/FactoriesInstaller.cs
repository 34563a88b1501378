using Tarnwick.Engine.Injection;

/// <summary>Gives an older scene an entities factory that it makes at once, over the scene's own container.</summary>
public sealed class FactoriesInstaller : Installer
{
    protected override void InstallBindings() =>
        Container.BindInstance(new EntitiesFactory(Container, Container.Resolve<IAssetProvider>(), Container.Resolve<IStaticDataService>()));
}
