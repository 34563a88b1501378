using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Sensors;

/// <summary>Which way a tornado turns. Seen from above, a cyclonic one turns against the clock.</summary>
public enum TornadoCirculation { Cyclonic, Anticyclonic }

/// <summary>Wanders over the ground and whirls up what it meets. Towards its axis it fells people, tears parts off and smashes.</summary>
public sealed partial class Tornado : Component
{
    [Authored] internal Sensor _pullSensor = null!;
    [Authored] internal Sensor _unpinSensor = null!;
    [Authored] internal Sensor _ripSensor = null!;
    [Authored] internal Sensor _destroySensor = null!;
    [Authored] internal bool _unpinEnabled;
    [Authored] internal bool _ripEnabled;
    [Authored] internal bool _destroyEnabled;

    /// <summary>The lift and the pull fade over this height.</summary>
    [Authored] internal float _height;
    [Authored] internal float _pullRadius;
    [Authored] internal float _pullForceScale;
    [Authored] internal float _vortexForceScale;
    [Authored] internal float _flyForceScale;

    /// <summary>From the rim at 0 to the axis at 1.</summary>
    [Authored] internal Curve _horizontalForceCurve = Curve.Empty;

    /// <summary>From the top at 0 to the ground at 1.</summary>
    [Authored] internal Curve _verticalForceCurve = Curve.Empty;
    [Authored] internal TornadoCirculation _circulation;
    [Authored] internal float _spinTorqueScale;

    /// <summary>Brakes what is being flung outwards.</summary>
    [Authored] internal float _extraPullForceScale;
    [Authored] internal float _extraPullForceLimit;

    private float Sense => _circulation == TornadoCirculation.Cyclonic ? -1f : 1f;

    /// <summary>Sizes a zone whose capsule is a metre wide and a metre high.</summary>
    public static void SetSensor(CapsuleCollider collider, Vector3 position, float radius, float height, bool enabled)
    {
        collider.Transform.LocalPosition = position;
        collider.Transform.LocalScale = new Vector3(2f * radius, height, 2f * radius);
        collider.SceneObject.SetActive(enabled);
    }

    protected override void EachPhysicsStep()
    {
        _pullSensor.ForEachBody(this, static (tornado, body) => tornado.Circulate(body));
        if (_unpinEnabled)
            _unpinSensor.ForEachBody(this, static (_, body) => Havoc.KnockLoose(body));
        if (_ripEnabled)
            _ripSensor.ForEachBody(DetachType.Tear, static (how, body) => Havoc.Detach(body, how));
        if (_destroyEnabled)
            _destroySensor.ForEachBody(this, static (_, body) => Havoc.Smash(body));
        if (Clock.Time - _movementGroundCheckedTime >= _movementGroundCheckInterval)
            CheckGround();
    }

    private void Circulate(Body body)
    {
        Vector3 toBase = Transform.Position - body.Position;
        float distance = toBase.Horizontal.Length();
        if (distance > _pullRadius)
            return;

        Vector3 inward = toBase.Horizontal.Normalized;
        float nearness = _horizontalForceCurve.Evaluate(1f - distance / _pullRadius);
        float lowness = _verticalForceCurve.Evaluate(1f - Maths.Clamp01(MathF.Abs(toBase.Y) / _height));
        float brake = Maths.Clamp(-Vector3.Dot(body.Velocity, inward) * _extraPullForceScale, 0f, _extraPullForceLimit);

        Vector3 suction = (inward * _pullForceScale + Vector3.Up * _flyForceScale) * (nearness * lowness);
        Vector3 whirl = Vector3.Cross(inward, Vector3.Up) * (Sense * nearness * _vortexForceScale);
        body.AddForce(suction + whirl + inward * brake, ForceKind.Acceleration);
        body.AddTorque(Vector3.Up * (Sense * nearness * _spinTorqueScale));
    }
}
