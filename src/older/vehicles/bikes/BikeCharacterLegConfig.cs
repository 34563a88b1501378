/// <summary>How a rider's feet look for the ground and step onto it.</summary>
public sealed class BikeCharacterLegConfig : Asset
{
    public float GroundCheckInterval { get; init; }
    public float GroundCheckRadius { get; init; }
    public float GroundCheckDistance { get; init; }

    /// <summary>The steepest ground that a foot accepts, in degrees.</summary>
    public float GroundCheckAngleMax { get; init; }

    /// <summary>How far along the check a foot goes when the check began inside something.</summary>
    public float GroundCheckSphereSweepDepenetrationLength { get; init; }

    public float MovementSpeed { get; init; }

    /// <summary>Above this speed the feet stay on the pegs.</summary>
    public float PlaceBikeSpeedMax { get; init; }

    /// <summary>How long the ground must have been in reach before a foot steps down.</summary>
    public float AnimationGroundedTimeMin { get; init; }

    public float FootRotationLerpSpeed { get; init; }

    /// <summary>The height of the ankle above the ground.</summary>
    public float FootDepenetrationLength { get; init; }
}
