namespace Tarnwick.Engine.Rendering;

/// <summary>
/// Where particles start and which way they go. Cone: from a disc, around +Z. Sphere: from a ball, outwards. Ring: from a level
/// circle, outwards. Box: from anywhere inside, around +Z.
/// </summary>
public enum EmitterShape { Cone, Sphere, Ring, Box }

/// <summary>What an emitter does to its object once it and the emitters below it have played out.</summary>
public enum EmitterEnding { Stay, Deactivate, Destroy }

/// <summary>
/// Emits, moves and draws particles. An effect is an emitter with more emitters on its children: they play and stop together.
/// <see cref="ParticleMaterials"/> has the usual looks.
/// </summary>
[RunOrder(AfterMovers)]
public sealed partial class ParticleEmitter : Visual
{
    internal const int AfterMovers = 900;

    public bool PlaysWhenEnabled { get; set; } = true;

    /// <summary>Seconds for which one play emits.</summary>
    public float Duration { get; set; } = 1f;

    public bool Loops { get; set; }

    /// <summary>Seconds between playing and the first particle.</summary>
    public float Delay { get; set; }

    /// <summary>Particles at the start of each play or loop.</summary>
    public int Burst { get; set; }

    public float PerSecond { get; set; }

    /// <summary>Particles for each metre that the emitter moves.</summary>
    public float PerMetre { get; set; }

    public int Capacity { get; set; } = 500;

    public EmitterEnding Ending { get; set; }

    public EmitterShape Shape { get; set; }

    public float Radius { get; set; }

    /// <summary>Degrees between a cone's axis and its side.</summary>
    public float ConeAngle { get; set; } = 20f;

    public Vector3 BoxSize { get; set; } = Vector3.One;

    /// <summary>Whether live particles move with the emitter, as a muzzle flash does.</summary>
    public bool IsLocal { get; set; }

    public RandomRange Lifetime { get; set; } = 1f;

    public RandomRange Speed { get; set; } = 1f;

    /// <summary>The width in metres. The object's scale multiplies sizes, speeds and the shape.</summary>
    public RandomRange Size { get; set; } = 0.2f;

    /// <summary>Degrees a second.</summary>
    public RandomRange Spin { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>If set, each particle starts somewhere between <see cref="Color"/> and this.</summary>
    public Color? OtherColor { get; set; }

    /// <summary>Multiplies the colour, from birth at 0 to death at 1. Without it, particles fade out in their second half.</summary>
    public Gradient? ColorOverLife { get; set; }

    /// <summary>Multiplies the size, from birth at 0 to death at 1.</summary>
    public Curve? SizeOverLife { get; set; }

    /// <summary>The size at death as a multiple of the size at birth, reached quickly at first.</summary>
    public float Growth { get; set; } = 1f;

    /// <summary>A share of Earth's gravity. Below zero, particles rise.</summary>
    public float Gravity { get; set; }

    /// <summary>How quickly the air slows them, per second.</summary>
    public float Drag { get; set; }

    /// <summary>The strength of swirling air, in metres a second squared.</summary>
    public float Turbulence { get; set; }

    /// <summary>The share of the emitter's own velocity that particles start with.</summary>
    public float InheritedVelocity { get; set; }

    /// <summary>Draws each particle as a streak over the way that it goes in this many seconds: sparks, drops.</summary>
    public float Streak { get; set; }

    /// <summary>Whether particles lie level, like a shock wave, instead of turning to the camera.</summary>
    public bool LiesFlat { get; set; }

    private protected override Material FallbackMaterial => ParticleMaterials.Smoke;
}
