/*
 * Waits for clip events from the animator: one name plays the whoosh sound, the other casts a
 * sphere forward and handles the single hit it returns. Damage, impact effect and paint are tried
 * on whatever was hit, while loosening, pushing and detaching need a physics body. Events with
 * other names are ignored.
 */
namespace Game.Character;

using Game.DismembermentSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Puppets;

/// <summary>A blow timed by a clip: at its hit event, whatever is straight ahead is hurt, pushed, loosened and marked.</summary>
public sealed class CharacterHitApplyer : Component
{
    public const string HIT_EVENT_ID = CharacterEvents.Hit;
    public const string WHOOSH_EVENT_ID = CharacterEvents.Whoosh;

    [Authored] internal AnimatorEventsProvider _animatorEventsProvider = null!;
    [Authored] internal Transform _raycastPosition = null!;
    [Authored] internal float _raycastRadius;
    [Authored] internal float _raycastDistance;
    [Authored] internal int _detachCount;
    [Authored] internal LayerMask _raycastLayers;
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal DamageParameters _damageParameters = null!;
    [Authored] internal ForceParameters _hitForce = null!;
    [Authored] internal ForceParameters _hitRagdolForce = null!;
    [Authored] internal ImpactKind _hitTag = ImpactKind.Blunt;
    [Authored] internal PaintBrush[] _bloodDecals = [];
    [Authored] internal PaintBrush[] _clothDecals = [];

    protected override void WhenCreated() => _animatorEventsProvider.AnimatorEvent += OnAnimatorEvent;

    private void OnAnimatorEvent(ClipEvent moment)
    {
        if (moment.Name == HIT_EVENT_ID)
            Strike();
        else if (moment.Name == WHOOSH_EVENT_ID)
            _audioSource.Play();
    }

    private void Strike()
    {
        (Vector3 origin, Vector3 forward) = (_raycastPosition.Position, _raycastPosition.Forward);
        if (!Cast.Sphere(origin, _raycastRadius, forward, out RayHit hit, _raycastDistance, _raycastLayers, Triggers.Ignore))
            return;

        hit.Collider.Get<IDamageable>()?.TakeDamage(
            new Damage(_damageParameters.DamageCount, Transform, hit.Collider, DamageType.Hit, null, hit.Point, hit.Normal));
        if (hit.Body is { } body)
        {
            body.Get<Muscle>()?.Puppet.Loosen();
            // Only a HumanBodyPart or an OldLimb gets the ragdoll force. A body with no
            // IDetachable at all also matches the negated pattern, since null is neither type, and
            // so takes the ordinary force.
            ForceParameters push = body.Get<IDetachable>() is not (HumanBodyPart or OldLimb) ? _hitForce : _hitRagdolForce;
            body.AddForceAt(forward * push.Force, hit.Point, push.ForceMode);
            body.Get<IDetachable>()?.ReduceAttach(_detachCount, DetachType.Smash);
        }

        // Plays with the ordinary force even when the ragdoll force did the pushing, so this value
        // does not vary with the kind of body.
        ImpactPlayer.Play(_hitTag, hit, _hitForce.Force);
        // The brushes look against the normal, into the surface: a normal of (0, 1, 0) gives a
        // rotation looking along (0, -1, 0).
        hit.Collider.GetInParents<DeformableSystem>()?.Paint(_bloodDecals, _clothDecals, hit.Point, Quaternion.Looking(-hit.Normal));
    }
}
