namespace CodeBase.Infrastructure.Installers;

using CodeBase.Infrastructure.Factories;
using Tarnwick.Engine.Injection;

/// <summary>For a scene in which the player controls entities. It comes before the <see cref="PlayerManagerInstaller"/>.</summary>
public sealed class EntitiesControllersFactoryInstaller : Installer
{
    protected override void InstallBindings() => Container.Bind<EntityControllersFactory>();
}
