namespace Kestrow;

using Tarnwick.Engine.Rendering;

public enum GroundType { Default, Asphalt, Ground, Sand, Gravel, Dirt, Desert }

/// <summary>How one kind of ground grips a tyre, and what the tyre throws up from it.</summary>
public sealed class GroundConfig
{
    public string Caption = "";
    public GroundType GroundType;
    public ParticleEmitter? IdleParticles;
    public ParticleEmitter? SlipParticles;
    public bool TemperatureDependent;
    public bool SpeedDependent;
    public float WheelStiffness;
}
