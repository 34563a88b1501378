/*
 * Holds the values given to the doors of imported cars; all are set once at creation, and only the
 * joint parameters must be supplied, while sounds may be null.
 */
using Tarnwick.Engine.Audio;

/// <summary>What the doors of imported cars are given.</summary>
public sealed class CarDoorConfig : Asset
{
    public float Health { get; init; }

    public float BreakForce { get; init; }

    public SoundClip? OpenSound { get; init; }

    public SoundClip? CloseSound { get; init; }

    public SoundClip? DetachSound { get; init; }

    public Vector2 PitchRange { get; init; }

    public float Mass { get; init; }

    public required ConfigurableJointParameters JointParameters { get; init; }
}
