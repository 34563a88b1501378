/*
 * Binds EntityFactory eagerly and answers requests for IEntityFactory by resolving that same
 * binding, not by a second one.
 */
namespace CodeBase.Infrastructure.Installers;

using CodeBase.Infrastructure.Factories;
using Tarnwick.Engine.Injection;

/// <summary>Lets its scene spawn entities.</summary>
public sealed class EntityFactoryInstaller : Installer
{
    protected override void InstallBindings()
    {
        Container.Bind<EntityFactory>().Eagerly();
        Container.Bind<IEntityFactory>(Container.Resolve<EntityFactory>);
    }
}
