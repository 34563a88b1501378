/*
 * Ties a rail vehicle to the game's physics and damage. WhenCreated hooks up the collisions and
 * the child damage senders; from then on RunInto deals out harm by the force of each contact, and
 * TakeDamage receives it. Each physics step levels the body and sets a locomotive's engines and
 * brake by whether the sensor finds rails.
 */
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.Rails;

/// <summary>A locomotive or a wagon in the game: it stays upright on the rails, hurts what it runs into, and can be blown up.</summary>
public sealed partial class TrainSegment : Component, IDamageable
{
    /// <summary>A smaller tilt is not worth moving the body for.</summary>
    private const float UprightDegrees = 0.16f;

    [Authored] internal Transform _massCenterTransform = null!;
    [Authored] internal CollisionObserver _mainCollisionObserver = null!;
    [Authored] internal Transform _railRoadAxisSensorRaycastTransform = null!;
    [Authored] internal float _railRoadAxisSensorRaycastLength;
    [Authored] internal LayerMask _railRoadAxisLayers;
    [Authored] internal float _stableRotationMaxAngle;
    [Authored] internal TrainDamageConfig _damageConfig = null!;

    public event Action<Damage, IDamageable>? DamageTaken;

    /// <summary>
    /// Must be set before WhenCreated, which writes its centre of mass.
    /// </summary>
    public Body Rigidbody { get; set; } = null!;

    public RailVehicle Vehicle { get; private set; } = null!;

    public void TakeDamage(Damage damage)
    {
        if (damage.DamageType == DamageType.Explosion)
            Explode(-damage.Normal.Normalized);

        // Raised after the explosion, so listeners already see IsExploded as true, and raised for
        // a wreck as well.
        DamageTaken?.Invoke(damage, this);
    }

    protected override void WhenCreated()
    {
        Vehicle = SceneObject.Require<RailVehicle>();
        Rigidbody.CenterOfMass = _massCenterTransform.LocalPosition;
        _mainCollisionObserver.CollisionEnter += RunInto;
        // Damage to a part counts as damage to the segment, which names itself as the victim in
        // its own event.
        foreach (DamageSender sender in GetAllInChildren<DamageSender>())
            sender.DamageTaken += (damage, _) => TakeDamage(damage);
    }

    protected override void EachPhysicsStep()
    {
        Transform sensor = _railRoadAxisSensorRaycastTransform;
        bool isGrounded =
            Cast.Ray(sensor.Position, sensor.Forward, out _, _railRoadAxisSensorRaycastLength, _railRoadAxisLayers, Triggers.Ignore);
        bool isStable = isGrounded && !IsExploded;
        if (isStable)
            KeepUpright();
        // Overwritten at each step. Intact on the rails: engines on, brake 0. Exploded on the
        // rails: engines off, brake 0. Off the rails: engines off, brake 1.
        if (Vehicle is Locomotive locomotive)
            (locomotive.EnginesOn, locomotive.Brake) = (isStable, isGrounded ? 0f : 1f);
    }

    private void KeepUpright()
    {
        var upright = Quaternion.FromAngles(0f, Rigidbody.Rotation.Angles.Y, 0f);
        float tilt = Maths.Angle(upright, Rigidbody.Rotation);
        // With a maximum of 20 degrees, a tilt of 5 is levelled with the heading kept, while one
        // of 30 is left to topple.
        if (tilt > UprightDegrees && tilt <= _stableRotationMaxAngle)
            Rigidbody.Rotation = upright;
    }

    private void RunInto(Contact collision)
    {
        if (collision.Body is null)
            return;

        Body body = Havoc.BehindCapsule(collision.Body);
        // The thresholds are tested one by one, not as alternatives, so a single hard hit can do
        // several kinds of harm.
        if (collision > _damageConfig.UnpinForceThreshold)
            Havoc.KnockLoose(body);

        BreakOff(body, collision);
        if (collision > _damageConfig.CarCriticalHitForceThreshold)
            Havoc.Dent(body);
        if (collision > _damageConfig.ExploadeableHitForceThreshold)
            Havoc.LiveChargeOf(body)?.Explode();
    }

    private void BreakOff(Body body, Contact collision)
    {
        bool isCritical = collision > _damageConfig.DetachableCriticalHitForceThreshold;
        // A critical hit on an attached muscle takes the whole puppet apart. For a giant, a
        // severed muscle or a body without one, it detaches that body alone, as a lesser hit does.
        if (isCritical && body.Get<Muscle>() is { IsSevered: false, Puppet: var puppet } && !Havoc.IsGiant(puppet))
            puppet.Muscles.ToList().ForEach(static muscle => Havoc.Detach(muscle.Body, DetachType.Smash));
        else if (isCritical || collision > _damageConfig.DetachableHitForceThreshold)
            Havoc.Detach(body, DetachType.Smash);
    }
}
