using Game.ExplosionSystem;
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.Sensors;

/// <summary>What the older hazards do to a body. Each does nothing to a body of another kind.</summary>
internal static class Havoc
{
    private const float GiantScale = 2f;
    private const float WreckingForce = 10000f;

    /// <summary>What a sensor has found may have been destroyed since its last pulse.</summary>
    public static Body? BodyOf(Detection detection) => detection.Object.IfAlive()?.Get<Body>();

    /// <summary>Giants are too large to be felled or swallowed.</summary>
    public static bool IsGiant(Component part) => part.Transform.WorldScale.X >= GiantScale;

    /// <summary>The body as a muscle that still belongs to a puppet of ordinary size. A standing character's capsule counts as its hips.</summary>
    public static Muscle? FrailMuscleOf(Body body) =>
        BehindCapsule(body).Get<Muscle>() is { IsSevered: false } muscle && !IsGiant(muscle) ? muscle : null;

    public static Body BehindCapsule(Body body) => body.Get<CharacterMotor>()?.Balance?.Puppet.Hips.Body ?? body;

    public static bool KnockLoose(Body body)
    {
        Muscle? muscle = FrailMuscleOf(body);
        muscle?.KnockLoose();
        return muscle is not null;
    }

    public static void Detach(Body body, DetachType how) => body.IfAlive()?.Get<IDetachable>()?.Detach(how);

    public static void Dent(Body body) => body.Get<VehicleDeformer>()?.StrikeCenter(WreckingForce, massFactor: 1f, multiplier: 1f);

    public static T? CapabilityOf<T>(Body body) where T : class => body.Get<InteractableObject>()?.GetInteractive<T>();

    /// <summary>A charge that has not gone off. One that has would go off again in every step that it stays in a hazard.</summary>
    public static IExplodeable? LiveChargeOf(Body body) => CapabilityOf<IExplodeable>(body) is { IsExploded: false } charge ? charge : null;

    /// <summary>Breaks it off, blows it up and crushes it.</summary>
    public static void Smash(Body body)
    {
        Detach(body, DetachType.Smash);
        if (LiveChargeOf(body) is { } charge)
        {
            body.Velocity = Vector3.Zero;
            charge.Explode();
        }

        Dent(body);
    }

    /// <summary>By index, as the action may destroy what was found.</summary>
    public static void ForEachBody<TState>(this Sensor sensor, TState state, Action<TState, Body> action)
    {
        for (int i = 0; i < sensor.Detections.Count; i++)
        {
            if (BodyOf(sensor.Detections[i]) is { } body)
                action(state, body);
        }
    }
}
