using Tarnwick.Engine.Physics;

/// <summary>Has physics stepped by the frame loop again, whatever the scene before the menu left it at.</summary>
public sealed class MainMenuStarter : Component
{
    protected override void WhenStarted() => PhysicsWorld.IsManual = false;
}
