using Tarnwick.Engine.Rendering;

/// <summary>Carries the particles of a local emitter along spirals about its up axis: up a funnel, or down into a hole.</summary>
[RunOrder(AfterEmitters)]
public sealed class ParticleWhirl : Component
{
    private const int AfterEmitters = 1000;
    private const float Moment = 0.01f;

    [Authored] internal ParticleEmitter _emitter = null!;

    /// <summary>The curves run over a particle's life, from 0 to 1.</summary>
    [Authored] internal Curve _radius = Curve.Empty;
    [Authored] internal Curve _height = Curve.Empty;
    [Authored] internal Curve _turns = Curve.Empty;

    /// <summary>How far the axis is bent along X, by height.</summary>
    [Authored] internal Curve _bend = Curve.Empty;

    /// <summary>The share by which one particle's radius and height may differ from the curves.</summary>
    [Authored] internal float _scatter = 0.15f;

    protected override void AfterUpdates()
    {
        foreach (ref Particle particle in _emitter.Particles)
        {
            // No two particles live exactly as long, which gives each a spiral of its own.
            int seed = BitConverter.SingleToInt32Bits(particle.Lifetime);
            float life = particle.Age / particle.Lifetime;
            particle.Position = PointOf(seed, life);
            particle.Velocity = (particle.Position - PointOf(seed, life - Moment)) / (Moment * particle.Lifetime);
        }
    }

    private Vector3 PointOf(int seed, float life)
    {
        (float sin, float cos) = MathF.SinCos((Noise.Hash(seed, 0) + _turns.Evaluate(life)) * MathF.Tau);
        float radius = _radius.Evaluate(life) * Scattered(seed, 1);
        float height = _height.Evaluate(life) * Scattered(seed, 2);
        return new Vector3(sin * radius + _bend.Evaluate(height), height, cos * radius);
    }

    private float Scattered(int seed, int draw) => 1f + (Noise.Hash(seed, draw) * 2f - 1f) * _scatter;
}
