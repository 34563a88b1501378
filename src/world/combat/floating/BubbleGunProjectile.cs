using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>A soap bubble in flight. It grows as it drifts, wraps the entities it meets and bursts on anything else.</summary>
public sealed class BubbleGunProjectile : Component
{
    /// <summary>The bubble's radius at a scale of 1.</summary>
    public const float RadiusPerSize = 0.2f;

    [Authored] internal BubbleAttached _bubbleAttached = null!;
    [Authored] internal LayerMask _layerMask;
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal ParticleEmitter? _destroyParticles;
    [Authored] internal float _moveSpeed = 2f;
    [Authored] internal float _lifetime = 4f;
    [Authored] internal float _attachedLifetime = 4f;
    [Authored] internal float _startSize = 4f;
    [Authored] internal float _maxSize = 4f;
    [Authored] internal float _increasingSizeTime = 4f;
    [Authored] internal float _upperImpulse = 20f;
    [Authored] internal float _destroyParticlesMult = 20f;

    private readonly Collider[] _touched = new Collider[32];
    private bool _exploded;
    private float _flyTimer;

    protected override void WhenEnabled()
    {
        _flyTimer = 0f;
        Transform.LocalScale = new Vector3(_startSize);
        StartRoutine(PopInTime());
    }

    protected override void EachPhysicsStep()
    {
        if (_exploded)
            return;

        _flyTimer += Clock.DeltaTime;
        float size = Maths.Lerp(_startSize, _maxSize, _flyTimer / _increasingSizeTime);
        Transform.LocalScale = new Vector3(size);

        // Sensing volumes are not things: a bubble must not wrap someone for entering the space in which they can be picked up.
        int count = Overlap.Sphere(Transform.Position, size * RadiusPerSize, _touched, _layerMask, Triggers.Ignore);
        Wrap(_touched.AsSpan(0, count));

        // The ground bursts it only where its middle comes down, or it would never reach what lies there.
        Vector3 next = _rigidbody.Position + Transform.Forward * (_moveSpeed * Clock.DeltaTime);
        _rigidbody.MovePosition(next);
        if (Cast.Line(_rigidbody.Position, next, out RayHit hit, _layerMask, Triggers.Ignore)
            && hit.Collider.GetInParents<InteractableObject>() is null)
            Pop();
    }

    private void Wrap(ReadOnlySpan<Collider> colliders)
    {
        foreach (Collider collider in colliders)
        {
            if (collider.GetInParents<InteractableObject>() is not { } entity)
                continue;

            BubbleAttached wrapping = _bubbleAttached.Instantiate(entity.Transform.Position, Quaternion.Identity);
            wrapping.SceneObject.SetActive(true);
            if (!wrapping.TrySetOwner(entity, _attachedLifetime, _upperImpulse, _destroyParticlesMult))
                Vanish();
            return;
        }
    }

    private IEnumerator<Wait> PopInTime()
    {
        yield return Wait.Seconds(_lifetime);
        Pop();
    }

    private void Pop()
    {
        BubbleBurst.Play(_destroyParticles, Transform, _destroyParticlesMult);
        Vanish();
    }

    private void Vanish()
    {
        _exploded = true;
        SceneObject.Destroy();
    }
}
