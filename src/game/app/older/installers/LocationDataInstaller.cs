using Tarnwick.Engine.Injection;

/// <summary>Gives an older location the registry of what is spawned in it. The container disposes it with the scene.</summary>
public sealed class LocationDataInstaller : Installer
{
    protected override void InstallBindings()
    {
        Container.Bind<RuntimeLocationData>();
        Container.Resolve<RuntimeLocationData>().Init();
    }
}
