/*
 * Breaks a prop into its parts, once. Two paths lead to Demolish: CountHit counts the damage
 * senders' hits down while the prop is enabled, and WhenContactBegins weighs the impacts of each
 * physics step. Demolish takes the whole body out of the physics, throws the fragments, hides the
 * model, plays the effects and tells the listeners.
 */
namespace CodeBase.Gameplay.Entities.Props;

using CodeBase.Gameplay.Entities.Building;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Paths;

/// <summary>A prop that flies to pieces after a number of hits, however hard, or after one heavy impact.</summary>
public sealed class DestructibleObject : InteractableObject, IDemolishionable
{
    private const float WeakestShareOfForce = 0.8f;
    private const float SecondsToLinger = 5f;

    [Authored] internal List<Body> _demolitionParts = [];
    [Authored] internal Body _rigidbody = null!;

    /// <summary>The hits that it takes. With 0, hits never break it.</summary>
    [Authored] internal int _health = 5;
    [Authored] internal List<DamageSender> _damageSenders = [];
    [Authored] internal Transform _modelRoot = null!;
    [Authored] internal Transform _explosionCenter = null!;
    [Authored] internal RouteObstacle? _dynamicObstacle;
    [Authored] internal float _explosionForce = 100f;
    [Authored] internal float _explosionRadius = 2f;

    /// <summary>Compared with an impact's impulse times the usual physics step.</summary>
    [Authored] internal float _magnitudeToDestroy = 10f;
    [Authored] internal bool _destroySelfByCollision;
    [Authored] internal ParticleEmitter _particleSystem = null!;
    [Authored] internal SoundSource? _crashSource;
    [Authored] internal List<SoundClip> _crashClips = [];

    /// <summary>
    /// Sum of the contact impulses in the step that _stepOfBlow names; the first contact of a later
    /// step clears it.
    /// </summary>
    private float _blow;
    private int _stepOfBlow;

    public event Action? OnDemolished;

    public bool IsDemolished { get; private set; }

    public IReadOnlyList<Body> Fragments => _demolitionParts;

    public void Demolish(bool withExplode)
    {
        if (IsDemolished)
            return;

        // Read before the body turns kinematic, so that the fragments carry on with the speed that
        // the whole prop had.
        Vector3 velocity = _rigidbody.Velocity;
        (_rigidbody.IsKinematic, _rigidbody.DetectsCollisions) = (true, false);
        _dynamicObstacle?.IsEnabled = false;
        foreach (Body part in _demolitionParts)
        {
            Debris.Throw(part, _explosionForce * Chance.Range(WeakestShareOfForce, 1f), _explosionCenter.Position, _explosionRadius);
            part.Velocity = velocity;
        }

        // The object outlives its hidden model by these five seconds.
        DestroySelf(SecondsToLinger);
        _modelRoot.SceneObject.SetActive(false);
        _particleSystem.Play();
        if (_crashSource is not null)
            Debris.PlayCrash(_crashSource, _crashClips);

        OnDemolished?.Invoke();
        IsDemolished = true;
    }

    public void MakeDynamic()
    {
    }

    protected override void WhenEnabled() => _damageSenders.ForEach(sender => sender.DamageTaken += CountHit);

    protected override void WhenDisabled() => _damageSenders.ForEach(sender => sender.DamageTaken -= CountHit);

    protected override void WhenContactBegins(Contact contact)
    {
        if (Clock.StepCount != _stepOfBlow)
            (_stepOfBlow, _blow) = (Clock.StepCount, 0f);

        // A table's legs share one impact. What lands on a corner first turns, so it is weighed as if it had landed flat.
        _blow += contact.Impulse.Length();
        // Takes the larger of the summed and the head-on impulse. With a step of 0.02 s, two
        // contacts of 200 and 350 in one step give 550 * 0.02 = 11, which breaks a prop whose
        // limit is 10, though neither would alone. Exactly 10 doesn't break it.
        float magnitude = MathF.Max(_blow, contact.HeadOnImpulse) * Clock.DefaultStep;
        if (!_destroySelfByCollision || magnitude <= _magnitudeToDestroy)
            return;

        Log.Info(FormattableString.Invariant($"Final magnitude: {magnitude}"));
        Demolish(withExplode: false);
    }

    private void CountHit(Damage damage, IDamageable sender)
    {
        // The first test keeps a health of 0 from going negative. From 5, four hits leave 1 and
        // the fifth demolishes; later hits change nothing.
        if (_health != 0 && --_health == 0)
            Demolish(withExplode: false);
    }
}
