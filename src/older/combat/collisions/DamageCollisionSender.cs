/*
 * Listens to one body part's collisions between Initialise and Dispose, and turns a strong enough
 * contact into a burst of blood and damage equal to its scaled impulse.
 */
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Turns the hard knocks of one body part into damage and blood.</summary>
public sealed class DamageCollisionSender : IDisposable
{
    [Authored] internal float _minMagnitude;
    [Authored] internal float _impulseMultiplier;

    private List<Collider> _ignoredColliders = [];
    private ParticleEmitter _blood = null!;
    private LayerMask _allowedLayers;

    public HumanBodyPart BodyPart { get; set; } = null!;

    /// <summary>
    /// BodyPart must be set before this call. A second call without Dispose between them would
    /// subscribe Hurt twice and double the damage.
    /// </summary>
    public void Initialise(List<Collider> collidersForIgnore, ParticleEmitter blood, LayerMask layerMask)
    {
        (_ignoredColliders, _blood, _allowedLayers) = (collidersForIgnore, blood, layerMask);
        BodyPart.CollisionEnter += Hurt;
    }

    public void Dispose() => BodyPart.CollisionEnter -= Hurt;

    private void Hurt(Contact collision, ICollisionEnter sender)
    {
        // With a multiplier of 0.5, an impulse of length 10 gives 5, which a minimum of 5 still
        // rejects.
        float strength = collision.Impulse.Length() * _impulseMultiplier;
        Collider other = collision.Collider;
        if (strength <= _minMagnitude || _ignoredColliders.Contains(other) || !_allowedLayers.Contains(other.SceneObject.Layer))
            return;

        _blood.Transform.Position = collision.Point;
        _blood.Play();
        BodyPart.TakeDamage(new Damage(strength));
    }
}
