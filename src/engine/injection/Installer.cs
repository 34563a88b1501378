namespace Tarnwick.Engine.Injection;

/// <summary>
/// Fills the container of its scene, or of the application. Installers run in the order of their objects, before any hook.
/// </summary>
public abstract class Installer : Component
{
    protected Container Container { get; private set; } = null!;

    /// <summary>Binds services. It may resolve and instantiate whatever earlier installers have bound.</summary>
    protected abstract void InstallBindings();

    internal void Install(Container container)
    {
        Container = container;
        container.Inject(this);
        InstallBindings();
    }
}
