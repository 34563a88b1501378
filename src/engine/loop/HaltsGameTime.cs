namespace Tarnwick.Engine;

/// <summary>Holds the game still while it is running, without touching <see cref="Clock.Scale"/>. Real time goes on.</summary>
public sealed class HaltsGameTime : Component
{
    protected override void WhenEnabled() => Clock.Halts++;

    protected override void WhenDisabled() => Clock.Halts--;
}
