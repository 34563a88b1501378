using Tarnwick.Engine.Injection;

/// <summary>Gives an older scene its effects factory.</summary>
public sealed class EffectsFactoryInstaller : Installer
{
    protected override void InstallBindings()
    {
        Container.Bind<EffectsFactory>();
        Container.Bind<IEffectsFactory>(Container.Resolve<EffectsFactory>);
    }
}
