using CodeBase.UI.Windows;
using Tarnwick.Engine.Injection;

/// <summary>Gives an older location the registry of what is spawned in it, which ends with the scene, and its saver.</summary>
public sealed class LocationDataInstaller : Installer
{
    protected override void InstallBindings()
    {
        Container.Bind<RuntimeLocationData>();
        Container.Resolve<RuntimeLocationData>().Init();
        Container.Bind<LocationSaver>();
        Container.Bind<ILocationSaver>(Container.Resolve<LocationSaver>);
    }
}
