using Tarnwick.Engine.Injection;

/// <summary>Gives an older scene an entities factory that is made when something first asks for it. It is in no scene.</summary>
public sealed class EntitiesFactoryInstaller : Installer
{
    protected override void InstallBindings() => Container.Bind<EntitiesFactory>();
}
