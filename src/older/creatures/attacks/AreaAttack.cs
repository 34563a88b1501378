/*
 * Waits for a named animation event and then lets a subclass strike. While enabled it listens to
 * the events provider, and Hear calls Attack when the name matches EventName. An Attack gets its
 * bodies from HurtAround, which deals the damage, and then applies Throw, TearApartWithin and
 * KnockLoose to them as it sees fit.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>A large creature's blow, which lands at an event of its animation on everything around a hand or a foot.</summary>
public abstract class AreaAttack : Component
{
    private const float Unpin = 1_000_000f;
    private const float ForcePerMetre = 100f;

    [Authored] internal IAnimatorEventsProvider _animatorEventsProvider = null!;
    [Authored] internal CollidersContainer _ignoreColliders = null!;
    [Authored] internal SoundSource _source = null!;
    [Authored] internal SoundClip? _attackClip;
    [Authored] internal LayerMask _castLayer;
    [Authored] internal float _castRadius;
    [Authored] internal float _explosionRadius;
    [Authored] internal float _upwardsModifier;

    protected abstract string EventName { get; }

    protected static bool IsPelvis(Body body) => body.Get<HumanBodyPart>() is { BodyPartType: BodyPart.Pelvis };

    protected static void TearApartWithin(float distance, Body pelvis, Vector3 centre)
    {
        // The limit itself is out of reach: with a distance of 2, a pelvis exactly 2 away stays
        // whole.
        if (Vector3.Distance(pelvis.Position, centre) >= distance)
            return;

        // The search starts at the pelvis's parent, so that parts lying beside the pelvis in the
        // tree are found as well as those beneath it.
        foreach (HumanBodyPart part in (pelvis.Transform.Parent ?? pelvis.Transform).GetAllInChildren<HumanBodyPart>())
            part.Detach(DetachType.Tear);
    }

    /// <summary>A giant stays on its feet.</summary>
    protected static void KnockLoose(Body body, Vector3 centre)
    {
        // A body without a muscle is left alone too, so callers may pass in whatever was struck.
        if (body.Get<Muscle>() is not { } muscle || muscle.Transform.WorldScale.X >= PuppetBlows.GiantScale)
            return;

        muscle.Puppet.Balance?.Unpin();
        // The push points away from the centre and grows with distance: a body 2 metres off gets a
        // force of 200, one at the centre none.
        muscle.Hit(Unpin, (body.Position - centre) * ForcePerMetre, centre);
    }

    protected abstract void Attack();

    protected override void WhenEnabled() => _animatorEventsProvider.AnimatorEvent += Hear;

    protected override void WhenDisabled() => _animatorEventsProvider.AnimatorEvent -= Hear;

    /// <summary>Damages what is in reach, and gives each of the bodies there once.</summary>
    protected List<Body> HurtAround(Vector3 centre, float damage)
    {
        // The creature's own colliders are left out, or it would strike itself.
        List<Collider> struck =
            [.. Overlap.Sphere(centre, _castRadius, _castLayer, Triggers.Ignore).Where(other => !_ignoreColliders.ContainsCollider(other))];
        // Damage goes to each collider, so a body with several damageable colliders in reach is
        // hurt once for each.
        struck.ForEach(collider => collider.Get<IDamageable>()?.TakeDamage(new Damage(damage)));
        // The damage may have destroyed some colliders, hence the check before their bodies are
        // read.
        return [.. struck.Select(collider => collider.IfAlive()?.Body).OfType<Body>().Distinct()];
    }

    protected void Throw(Body body, Vector3 centre, ForceParameters force) =>
        body.AddExplosionForce(force.Force, centre, _explosionRadius, _upwardsModifier, force.ForceMode);

    private void Hear(ClipEvent clipEvent)
    {
        if (clipEvent.Name == EventName)
            Attack();
    }
}
