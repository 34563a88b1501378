namespace Tarnwick.Data.Vehicles;

using Kestrow;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;

/// <summary>Which wheels the engine turns.</summary>
public enum Drivetrain { Front, Rear, All }

/// <summary>Everything that makes one kind of car look, sound and drive as it does.</summary>
public sealed record CarDesign
{
    public required string Name { get; init; }

    public required CarShape Shape { get; init; }

    public required Color Paint { get; init; }

    public Color? DoorPaint { get; init; }

    public Color? RoofPaint { get; init; }

    public Color Bumpers { get; init; } = Palette.Charcoal;

    public Color Rims { get; init; } = Palette.Silver;

    public Color Seats { get; init; } = Palette.Slate;

    public int Spokes { get; init; } = 5;

    public bool HasKnobblyTyres { get; init; }

    public bool HasRoundLamps { get; init; }

    /// <summary>Stripes of this colour run over bonnet, roof and boot.</summary>
    public Color? Stripes { get; init; }

    /// <summary>Written on the doors.</summary>
    public string? Lettering { get; init; }

    /// <summary>Whatever else is part of the body.</summary>
    public Func<CarShape, Shape> Extras { get; init; } = _ => Modelling.Shape.Empty;

    /// <summary>Solids that the body has beyond the hull and the roof.</summary>
    public Func<CarShape, Shape> ExtraSolids { get; init; } = _ => Modelling.Shape.Empty;

    /// <summary>Something on top that a crash can knock off: a wing, a sign.</summary>
    public Func<CarShape, Shape>? Ornament { get; init; }

    public bool HasLightbar { get; init; }

    /// <summary>The lid of the boot is a part of its own, and not of the shell.</summary>
    public bool BootOpens { get; init; }

    public AimTargetTag Tags { get; init; } = AimTargetTag.Civilian;

    public required float Mass { get; init; }

    public required Drivetrain Drivetrain { get; init; }

    /// <summary>In newton metres.</summary>
    public required float Torque { get; init; }

    /// <summary>In metres a second, in top gear at the limiter.</summary>
    public required float GearedTopSpeed { get; init; }

    public float[] Gears { get; init; } = [3.2f, 2.1f, 1.45f, 1f];

    /// <summary>The sideways acceleration that the tyres hold, in g.</summary>
    public float Grip { get; init; } = 1.25f;

    public float SuspensionTravel { get; init; } = 0.22f;

    /// <summary>How many times a second the body bobs on its springs.</summary>
    public float SpringRate { get; init; } = 1.6f;

    /// <summary>Adjusts the engine's usual settings.</summary>
    public Action<EngineConfig>? Tune { get; init; }

    public required SoundClip[] EngineSound { get; init; }

    public required SoundClip Horn { get; init; }
}
