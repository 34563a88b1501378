namespace Pelloran.Ironrut;

/// <summary>A part of a tank that rests while the kit's own pause is on.</summary>
public abstract class PausableUnit : Component
{
    public virtual void Pause(bool isPaused) => IsEnabled = !isPaused;
}
