namespace OstrelSDK.Module.Core;

/// <summary>Sits in the game's first scene and begins the SDK's start-up.</summary>
public sealed class OstrelBootstrap : Component
{
    // Every created hook of a scene runs before its first start hook, so all modules are known by the time of the start.
    protected override void WhenCreated() => OstrelLaunch.ConfigureRemainingModules();

    protected override void WhenStarted() => Ostrel.Initialize();
}
