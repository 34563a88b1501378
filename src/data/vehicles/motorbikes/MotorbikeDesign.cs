namespace Tarnwick.Data.Vehicles;

using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;

/// <summary>What tells one motorbike from another.</summary>
internal sealed record MotorbikeDesign(Func<Shape> Frame, Func<Shape> Fork, Func<Shape> Wheel, Seating Seating, SoundClip Engine)
{
    public float TopSpeedMph { get; init; }

    public float SuspensionTravel { get; init; }

    /// <summary>In radians a second.</summary>
    public float SpringRate { get; init; }
}
