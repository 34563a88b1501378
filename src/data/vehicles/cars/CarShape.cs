namespace Tarnwick.Data.Vehicles;

/// <summary>The lines of a car, in metres from the ground under its middle. Places along it are z, with the nose ahead.</summary>
public sealed record CarShape
{
    /// <summary>Between the driver's bare head and the top of the roof.</summary>
    public const float Headroom = 0.1f;

    private const float ArchGap = 0.055f;
    private const float TailLift = 0.2f;
    private const float CornerLength = 0.8f;
    private const float CornerNarrowing = 0.13f;

    /// <summary>How far the flank is drawn in, from the sill up to the shoulder.</summary>
    private static readonly Curve Tuck = Curve.Smooth((0f, 0.05f), (0.25f, 0.012f), (0.6f, 0f), (0.85f, 0.022f), (1f, 0.085f));

    /// <summary>The height of the bodywork below the glass, from the tail to the nose.</summary>
    public required Curve Deck { get; init; }

    public required float HalfWidth { get; init; }

    /// <summary>The underside.</summary>
    public required float Sill { get; init; }

    public required float Roof { get; init; }

    public required (float Rear, float Front) Axles { get; init; }

    /// <summary>Where the glass meets the body, and where it meets the roof.</summary>
    public required (float Rear, float Front) Cabin { get; init; }

    public required (float Rear, float Front) RoofSpan { get; init; }

    public required float DoorRear { get; init; }

    public float WheelRadius { get; init; } = 0.33f;

    public float TyreWidth { get; init; } = 0.23f;

    /// <summary>Leaves the back open from above, for a bed or a box.</summary>
    public bool HasOpenBack { get; init; }

    /// <summary>Where a bed that one can load ends. Its solids are the design's own.</summary>
    public float? BedFront { get; init; }

    public float Recline { get; init; } = 12f;

    public float Tail => Deck.Keys[0].Time;

    public float Nose => Deck.Keys[^1].Time;

    public float HullRear => BedFront ?? Tail;

    public float ArchRadius => WheelRadius + ArchGap;

    public float HalfTrack => HalfWidth - TyreWidth / 2f + 0.015f;

    public float DoorFront => MathF.Min(Cabin.Front, Axles.Front - ArchRadius - 0.07f);

    /// <summary>Of the driver, who sits on the left.</summary>
    public Vector3 Hips =>
        new(-HalfWidth * 0.41f, Roof - Headroom - 0.83f * float.CosPi(Recline / 180f), DoorRear + 0.18f + 0.5f * Lean);

    public Vector3 SteeringWheel => Hips + new Vector3(0f, 0.35f, 0.54f - 0.48f * Lean);

    public Vector3 Ankle => Hips + new Vector3(0.11f, MathF.Max(Sill + 0.17f - Hips.Y, -0.3f), 0.68f);

    private float Lean => float.SinPi(Recline / 180f);

    public float DeckAt(float z) => Deck.Evaluate(z);

    public float HalfWidthAt(float z)
    {
        float corner = Maths.InverseLerp(CornerLength, 0f, MathF.Min(Nose - z, z - Tail));
        return HalfWidth * (1f - CornerNarrowing * corner * corner * corner);
    }

    /// <summary>A point on the right flank.</summary>
    public Vector3 Flank(float y, float z) => new(HalfWidthAt(z) - Tuck.Evaluate(Maths.InverseLerp(Sill, DeckAt(z), y)), y, z);

    /// <summary>The underside, which sweeps up behind the rear wheels so that they show from behind.</summary>
    public float SillAt(float z) => Sill + TailLift * Maths.InverseLerp(Axles.Rear - ArchRadius, Tail + 0.1f, z);

    /// <summary>The lower edge of the flank, which rises over the wheels.</summary>
    public float HemAt(float z)
    {
        float fromAxle = MathF.Min(MathF.Abs(z - Axles.Front), MathF.Abs(z - Axles.Rear));
        return fromAxle < ArchRadius
            ? MathF.Max(Sill, WheelRadius + MathF.Sqrt(ArchRadius * ArchRadius - fromAxle * fromAxle))
            : SillAt(z);
    }

    /// <summary>The foot of a pillar on the right.</summary>
    public Vector3 Belt(float z) => new(HalfWidthAt(z) - 0.12f, DeckAt(z), z);

    /// <summary>The top of a pillar on the right.</summary>
    public Vector3 Eaves(float z) => new(HalfWidth - 0.24f, Roof - 0.06f, z);
}
