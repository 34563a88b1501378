/*
 * Arms the listed senders with the same emitter and layers on enabling and disposes them on
 * disabling, so Blood and AllowedLayers must be set before then.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Rendering;

/// <summary>Makes hard knocks hurt the parts of a body.</summary>
public sealed class CollisionDamage : Component
{
    [Authored] internal List<DamageCollisionSender> _damageCollisionSenders = [];
    [Authored] internal CollidersContainer _ignoredColliders = null!;

    public ParticleEmitter Blood { get; set; } = null!;

    public LayerMask AllowedLayers { get; set; }

    /// <summary>
    /// Each sender gets its own copy of the container's list, taken at this moment.
    /// </summary>
    protected override void WhenEnabled() =>
        _damageCollisionSenders.ForEach(sender => sender.Initialise([.. _ignoredColliders.CollidersInContainer], Blood, AllowedLayers));

    protected override void WhenDisabled() => _damageCollisionSenders.ForEach(static sender => sender.Dispose());
}
