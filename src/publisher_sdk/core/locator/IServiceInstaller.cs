namespace OstrelSDK.Module.Core;

/// <summary>Binds a group of services when the SDK starts.</summary>
public interface IServiceInstaller
{
    InstallerPriority Priority { get; }

    void Install(IServiceLocator serviceLocator);
}

/// <summary>The order of installation, lowest first. An <see cref="Instant"/> installer runs as it is added.</summary>
public enum InstallerPriority
{
    Instant,
    ModulesInitializer,
    Module,
    Service,
    AnalyticsService,
    AdvertisingService,
    Default,
    Debug,
}
