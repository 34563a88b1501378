/*
 * Encloses an entity by becoming a child of it, switching off its gravity and giving it a push.
 * TrySetOwner must be called to start this; it also sets the timer that ends it. The timer, lost
 * health, Dispose and StopInteract all lead to DestroyAndDeactivate, which gives the owner its
 * gravity back before the bubble pops. A being is handled through its ragdoll, anything else
 * through its single body.
 */
using CodeBase.Gameplay.Entities.Beings;
using Core.Systems.InteractableSystem;
using Game.DamageSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Ragdolls;
using Tarnwick.Toolkit.Tweens;

/// <summary>A bubble around an entity, which floats in it until the bubble's time or health runs out.</summary>
public sealed class BubbleAttached : Component, IDisposable
{
    private const float LeastExtent = 0.1f;

    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal SoundClip? _attachSfx;
    [Authored] internal ParticleEmitter? _destroyParticles;
    [Authored] internal float _modelSizeCoef = 1.5f;
    [Authored] internal float _destroyParticlesAttachedMult = 7f;
    [Authored] internal float _sampleExtends = 1f;

    private float _destroyParticlesMult = 1f;
    private InteractableObject? _owner;
    private Tween? _destroyTween;

    /// <summary>Wraps an entity. If that is in a bubble already, this one pops instead.</summary>
    /// <param name="attachedLifetime">Real seconds until the bubble pops.</param>
    public bool TrySetOwner(InteractableObject owner, float attachedLifetime, float impulse, float destroyParticlesMult)
    {
        _destroyParticlesMult = destroyParticlesMult;
        Transform.LocalScale = new Vector3(SizeAround(owner));

        Transform carrier = owner is Being being ? being.RagdollAnimator.Anchor.Source : owner.Transform;
        // This search must come before the bubble is parented, or it would find itself.
        if (carrier.GetInChildren<BubbleAttached>() is not null)
        {
            // No owner has been set yet, so popping leaves the entity floating in its first
            // bubble.
            Pop();
            return false;
        }

        _owner = owner;
        Transform.SetParent(carrier);
        SetPosition();
        Lift(owner, Vector3.Up * impulse);

        _destroyTween?.Kill();
        // Runs in real time, so slowed game time does not prolong the bubble.
        _destroyTween = Tween.Call(DestroyAndDeactivate, attachedLifetime).InRealTime().Of(this);
        _audioSource.PlayOnce(_attachSfx);
        return true;
    }

    public void DestroyAndDeactivate()
    {
        if (_owner.IsAlive())
            SetFloating(_owner, false);
        // Once cleared, a further call cannot release the owner a second time.
        _owner = null;
        Pop();
    }

    public void Dispose() => DestroyAndDeactivate();

    public void StopInteract() => DestroyAndDeactivate();

    protected override void WhenStarted() => _healthContainer.OnHealthEnded += OnHealthEnded;

    protected override void EachFrame() => SetPosition();

    protected override void WhenDestroyed() => _healthContainer.OnHealthEnded -= OnHealthEnded;

    private static float Largest(Vector3 vector) => Math.Max(vector.X, Math.Max(vector.Y, vector.Z));

    private void Lift(InteractableObject owner, Vector3 impulse)
    {
        // Gravity goes first, so that the push acts on a body that already floats.
        SetFloating(owner, true);
        if (owner is Being being)
            being.RagdollAnimator.PushAll(impulse, ForceKind.Impulse);
        else
            owner.Get<Body>()?.AddForce(impulse, ForceKind.Impulse);
    }

    private void SetFloating(InteractableObject owner, bool isFloating)
    {
        if (owner is not Being being)
        {
            owner.Get<Body>()?.UsesGravity = !isFloating;
            return;
        }

        // The bubble is the key for keeping the being down, so letting up ends only its own claim.
        if (isFloating)
            being.KeepDown(this);
        else
            being.LetUp(this);

        // Each limb is a body of its own, so gravity has to be switched on all of them.
        being.RagdollAnimator.Bodies.ForEach(limb => limb.UsesGravity = !isFloating);
        (being as Humanoid)?.PlayRandomScaryToFallClip();
    }

    private float SizeAround(InteractableObject owner)
    {
        // With a coefficient of 1.5 and a world scale of 1, an extent of 0.5 gives a size of 0.75.
        // Extents of 0.1 or less are taken as unusable, and _sampleExtends stands in.
        float extent = Largest(owner.Bounds.Extents);
        return (extent > LeastExtent ? extent : _sampleExtends) * _modelSizeCoef * Largest(owner.Transform.WorldScale);
    }

    private void SetPosition()
    {
        // A being's carrier is already its ragdoll anchor, so the bubble sits at its origin; other
        // entities are centred on their bounds.
        if (_owner is not null)
            Transform.LocalPosition = _owner is Being ? Vector3.Zero : _owner.Bounds.Center;
    }

    private void OnHealthEnded(HealthContainer container, float amount) => DestroyAndDeactivate();

    private void Pop()
    {
        // Drops are size times both factors, cut to a whole number: 1.5 × 1 × 7 gives 10.
        BubbleBurst.Play(_destroyParticles, Transform, _destroyParticlesMult * _destroyParticlesAttachedMult);
        // Stops the timer from calling back into a destroyed bubble.
        _destroyTween?.Kill();
        SceneObject.Destroy();
    }
}
