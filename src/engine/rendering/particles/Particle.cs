namespace Tarnwick.Engine.Rendering;

/// <summary>One live particle: in world space, or in its emitter's if that is local.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public Color Color;
    public float Size;
    public float Angle;
    public float Spin;
    public float Age;
    public float Lifetime;
}
