namespace Kestrow;

/// <summary>Whatever drives a car: a player, a computer driver, an entity that others write to.</summary>
public interface ICarControl
{
    /// <summary>The throttle, 0 to 1.</summary>
    float Acceleration { get; }

    /// <summary>The brake, 0 to 1. An automatic gearbox in reverse swaps it with the throttle.</summary>
    float BrakeReverse { get; }

    /// <summary>Steering, from -1 (left) to 1.</summary>
    float Horizontal { get; }

    /// <summary>A rider's lean, from -1 (back) to 1.</summary>
    float Pitch { get; }

    bool HandBrake { get; }

    bool Boost { get; }
}
