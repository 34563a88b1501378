namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Core;

/// <summary>Enters the publisher's own client in the start-up.</summary>
public static class QuentaConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new QuentaInstaller());
}
