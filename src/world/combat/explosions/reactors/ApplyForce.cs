namespace Game.ExplosionSystem;

using Tarnwick.Engine.Physics;

/// <summary>Throws each body in reach outwards and up, and sets it tumbling.</summary>
public sealed class ApplyForce : ExplodeReactor
{
    private const float Lift = 1f;
    private const float LeastSpin = 0.1f;

    /// <summary>In kilograms: a small car. Whatever is heavier is thrown the less, or a tank would land on its roof.</summary>
    private const float FullyThrown = 1250f;

    [Authored] internal LayerMask _layerMask;
    [Authored] internal ForceParameters _addForceParameters = null!;
    [Authored] internal ForceParameters? _addForceTorqueParameters;
    [Authored] internal Body? _unmoved;

    public override string Name => "APPLY FORCE";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        foreach (Body? body in explosionData.ExplosionContacts.Select(contact => contact.Rigidbody).Distinct())
        {
            // The blast may already have taken down the piece that a trap's moving part belongs to.
            if (body is not { IsRunning: true } || body == _unmoved || !_layerMask.Contains(body.SceneObject.Layer))
                continue;

            // A speed is given, not added: a chain of blasts would throw things out of sight.
            ForceParameters push = _addForceParameters;
            Vector3 away = (body.WorldCenterOfMass - explosionData.ExplosionPosition + Vector3.Up * Lift).Normalized;
            float speed = push.Force * MathF.Min(1f, FullyThrown / body.Mass);
            float has = push.ForceMode == ForceKind.VelocityChange ? Math.Clamp(Vector3.Dot(body.Velocity, away), 0f, speed) : 0f;
            body.AddExplosionForce(speed - has, explosionData.ExplosionPosition, explosionData.ExplosionRadius, Lift, push.ForceMode);
            if (_addForceTorqueParameters is { } torque)
                body.AddTorque(new Vector3(DrawSpin(), DrawSpin(), DrawSpin()) * torque.Force, torque.ForceMode);
        }
    }

    private static float DrawSpin() => Chance.Range(LeastSpin, 1f) * (Chance.Value < 0.5f ? -1f : 1f);
}
