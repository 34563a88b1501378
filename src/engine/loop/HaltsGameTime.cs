namespace Tarnwick.Engine;

/// <summary>Holds the clock while it is running.</summary>
public sealed class HaltsGameTime : Component
{
    protected override void WhenEnabled() => Clock.Hold();

    protected override void WhenDisabled() => Clock.Release();
}
