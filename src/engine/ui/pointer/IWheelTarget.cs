namespace Tarnwick.Engine.UI;

/// <summary>Hears of the wheel turning while the mouse is over its object.</summary>
public interface IWheelTarget
{
    /// <summary>Returns false to pass the turn on to the objects above.</summary>
    bool WheelTurned(Vector2 notches);
}
