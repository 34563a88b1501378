/*
 * Keeps the health of one wheel and carries out its two separate failures, bursting and coming
 * off. Hits reach TakeDamage from the damage senders, and wear the health down until Explode gives
 * the colliders their burst sizes. Detach does not look at health: other code calls it, such as
 * DamageableWheel when it dies. ClearAway then removes the loose body once that part is destroyed.
 */
using Game.ExplosionSystem;
using Game.InteractiveSystem;
using Kestrow;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

/// <summary>A wheel that bursts when it has taken too much damage, and that can be torn off.</summary>
public sealed class Wheel : Component, IDetachable
{
    /// <summary>Becomes the loose body.</summary>
    [Authored] internal Transform _physicalRoot = null!;

    [Authored] internal Transform _visualRoot = null!;
    [Authored] internal Transform _visualParentAfterDetach = null!;
    [Authored] internal WheelCollider _wheelCollider = null!;
    [Authored] internal CollidersContainer _wheelColliders = null!;
    [Authored] internal DamageSender[] _damageSenders = [];
    [Authored] internal SoundClip? _detachClip;
    [Authored] internal SoundSource? _detachSource;
    [Authored] internal float _wheelColliderRadiusAfterExploded;
    [Authored] internal Vector3 _wheelCollidersScaleAfterExploded = Vector3.One;
    [Authored] internal bool _explosionBlocked;
    [Authored] internal SphericalExplosion? _explosion;
    [Authored] internal int _health;
    [Authored] internal float _mass = 1f;

    private int _curentHealth;

    public event Action<IDetachable, DetachType>? DetachSignal;

    public bool Detached { get; private set; }

    public void TakeDamage(Damage damage)
    {
        Log.Info("Take Damage");
        // Below zero the tyre has already burst, so further hits do not set off the explosion
        // again.
        if (_curentHealth < 0)
            return;

        _curentHealth -= damage.Points;
        // Zero still holds: from a health of 100, hits of 60 and 40 leave the tyre whole, and one
        // more point bursts it.
        if (_curentHealth < 0)
            Explode();
    }

    /// <summary>Bursts the tyre, which stays on.</summary>
    public void Explode()
    {
        if (_explosionBlocked)
            return;

        _wheelCollider.Radius = _wheelColliderRadiusAfterExploded;
        _wheelColliders.Transform.LocalScale = _wheelCollidersScaleAfterExploded;
        _explosion?.Explode();
    }

    public void Detach(DetachType detachType)
    {
        if (Detached)
            return;

        _physicalRoot.ComeLoose(_mass);
        _visualRoot.SetParent(_visualParentAfterDetach);
        _visualRoot.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        _wheelCollider.IsEnabled = false;
        // These were triggers while the wheel collider carried the wheel. That is now off, so they
        // must turn solid for the loose wheel to hit anything.
        foreach (Collider trigger in _wheelColliders.TriggersInContainer)
            trigger.IsTrigger = false;

        _detachSource?.Transform.Position = Transform.Position;
        _detachSource?.PlayOnce(_detachClip);
        // Set before the signal, so that a listener that calls Detach again returns at once.
        Detached = true;
        DetachSignal?.Invoke(this, detachType);
    }

    /// <summary>
    /// The amount is ignored: even a reduction of zero takes the wheel off.
    /// </summary>
    public void ReduceAttach(int reduceValue, DetachType detachType) => Detach(detachType);

    /// <summary>For making templates.</summary>
    public void FoundDamageSenders() => _damageSenders = [.. GetAllInChildren<DamageSender>()];

    /// <summary>Destroys the loose wheel, if it has come off.</summary>
    internal void ClearAway()
    {
        if (Detached)
            _physicalRoot.IfAlive()?.SceneObject.Destroy();
    }

    protected override void WhenEnabled()
    {
        // Enabling it again refills the health, but does not undo the sizes that Explode has set.
        _curentHealth = _health;
        if (!_explosionBlocked)
            _explosion?.Init(null);

        Array.ForEach(_damageSenders, sender => sender.OnDamageTaked += TakeHit);
    }

    protected override void WhenDisabled()
    {
        Array.ForEach(_damageSenders, sender => sender.OnDamageTaked -= TakeHit);
        _explosion?.Dispose();
    }

    private void TakeHit(Damage damage, DamageSender sender) => TakeDamage(damage);
}
