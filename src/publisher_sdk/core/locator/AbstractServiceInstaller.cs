/*
 * Remembers the locator passed in before running the subclass's own Install(), so that
 * ServiceLocator answers that one; until then it falls back to Ostrel.ServiceLocator.
 */
namespace OstrelSDK.Module.Core;

/// <summary>Base of the SDK's installers.</summary>
public abstract class AbstractServiceInstaller : IServiceInstaller
{
    private IServiceLocator? _serviceLocator;

    public abstract InstallerPriority Priority { get; }

    protected IServiceLocator ServiceLocator => _serviceLocator ?? Ostrel.ServiceLocator;

    public abstract void Install();

    public void Install(IServiceLocator serviceLocator)
    {
        _serviceLocator = serviceLocator;
        Install();
    }
}
