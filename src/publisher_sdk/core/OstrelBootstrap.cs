namespace OstrelSDK.Module.Core;

/// <summary>Sits in the game's first scene and begins the SDK's start-up.</summary>
public sealed class OstrelBootstrap : Component
{
    protected override void WhenStarted() => Ostrel.Initialize();
}
