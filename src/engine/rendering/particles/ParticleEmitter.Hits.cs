namespace Tarnwick.Engine.Rendering;

using Tarnwick.Engine.Physics;

public sealed partial class ParticleEmitter
{
    private const float Clearance = 0.005f;
    private const float GlideKept = 0.6f;

    private readonly List<RayHit> _hits = [];

    /// <summary>A particle has met a collider. Raised after all particles have moved.</summary>
    public event Action<RayHit>? ParticleHit;

    /// <summary>The layers that particles cannot pass, for a ray each in every frame. Local particles pass everything.</summary>
    public LayerMask CollidesWith { get; set; }

    /// <summary>The share of its speed into a surface that a particle comes back with.</summary>
    public float Bounce { get; set; } = 0.3f;

    public bool DiesOnHit { get; set; }

    /// <summary>Moves a particle on, and says whether it survives the trip.</summary>
    private bool Travel(ref Particle particle, float seconds)
    {
        Vector3 target = particle.Position + particle.Velocity * seconds;
        if (IsLocal || CollidesWith == LayerMask.None
            || !Cast.Line(particle.Position, target, out RayHit hit, CollidesWith, Triggers.Ignore))
        {
            particle.Position = target;
            return true;
        }

        Vector3 inwards = hit.Normal * Vector3.Dot(particle.Velocity, hit.Normal);
        particle.Velocity = (particle.Velocity - inwards) * GlideKept - inwards * Bounce;
        particle.Position = hit.Point + hit.Normal * Clearance;
        _hits.Add(hit);
        return !DiesOnHit;
    }

    private void ReportHits()
    {
        try
        {
            foreach (RayHit hit in _hits)
                ParticleHit?.Invoke(hit);
        }
        finally
        {
            _hits.Clear();
        }
    }
}
