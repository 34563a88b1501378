namespace Game.InteractiveSystem;

using Kestrow;

/// <summary>The four controls of an older car, which the kit's controller beside it obeys.</summary>
public sealed class WheeledDrive : Component, ICarControl
{
    private const float HandbrakeBites = 0.5f;

    /// <summary>In metres a second.</summary>
    private const float Standstill = 1f;

    [Authored] internal CarController _car = null!;

    /// <summary>From -1, full left, to 1.</summary>
    public float Steer { get; set; }

    /// <summary>From -1, full reverse, to 1.</summary>
    public float Throttle { get; set; }

    public float Brake { get; set; }
    public float Handbrake { get; set; }

    /// <summary>Negative while it rolls backwards.</summary>
    public float ForwardSpeed => Vector3.Dot(_car.RB.Velocity, Transform.Forward);

    // The kit has a pedal for each direction, and brakes with the one that opposes its gear.
    // Only the forward one starts the engine, so it is pressed for that whichever way the driver wants to go.
    float ICarControl.Acceleration => _car.EngineIsOn ? MathF.Max(Throttle, IsInReverse ? Brake : 0f) : MathF.Abs(Throttle);
    float ICarControl.BrakeReverse => MathF.Max(-Throttle, IsInReverse ? 0f : Brake);
    float ICarControl.Horizontal => Steer;
    float ICarControl.Pitch => 0f;
    bool ICarControl.HandBrake => Handbrake > HandbrakeBites || IsParked;
    bool ICarControl.Boost => false;

    /// <summary>With no foot on a pedal it stays where it stands, so that nobody can shove it along the road.</summary>
    private bool IsParked => Throttle == 0f && Brake == 0f && _car.RB.Velocity.Length() < Standstill;

    private bool IsInReverse => _car.CurrentGear < 0;

    public void LetGo() => Steer = Throttle = Brake = Handbrake = 0f;
}
