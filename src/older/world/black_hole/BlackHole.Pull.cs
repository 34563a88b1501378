/*
 * Each physics step draws the bodies in the pull sensor towards the core, and fells, smashes or
 * swallows them by the strength of the pull and their distance. EachPhysicsStep forgets the dead
 * items, then hands each body to Pull. A swallowed entity is shrunk and destroyed by its
 * BlackHoleAbsorptionItem, which stays in the set meanwhile so that Dispose can finish it early.
 */
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Sensors;

/// <summary>How a black hole's pull falls off with distance.</summary>
public enum BlackHoleForceDistanceRelation { None, InversedLinear, InversedSquared }

// What the hole does to the bodies around it.
public sealed partial class BlackHole
{
    private const float LeastPullDistance = 0.5f;
    private const float EscapeDamping = 0.5f;

    /// <summary>Lies under the core, and so grows with it.</summary>
    [Authored] internal Sensor _pullSensor = null!;
    [Authored] internal float _pullRadiusScale;
    [Authored] internal float _pullForceScale;
    [Authored] internal BlackHoleForceDistanceRelation _pullForceDistanceRelation;
    [Authored] internal float _unpinAccelerationThreshold;
    [Authored] internal float _destroyAccelerationThreshold;
    /// <summary>
    /// The Size setter overwrites this with the core's radius.
    /// </summary>
    [Authored] internal float _noReturnDistanceThreshold;

    /// <summary>Scales the pull within the core. People are swallowed only where it is too weak to knock them loose.</summary>
    [Authored] internal float _noReturnScale;
    [Authored] internal float _absorptionDuration;

    private readonly HashSet<BlackHoleAbsorptionItem> _absorptionItemSet = [];

    public float PullRadius => _size * 2f * _pullRadiusScale;

    protected override void EachPhysicsStep()
    {
        _absorptionItemSet.RemoveWhere(static item => item.Dead);
        _pullSensor.ForEachBody(this, static (hole, body) => hole.Pull(body));
    }

    private void Pull(Body body)
    {
        // Holes attract each other in Meet instead.
        if (body.SceneObject.Tag == OwnTag)
            return;

        Vector3 toCore = CenterPosition - body.WorldCenterOfMass;
        // The floor of 0.5 keeps the inverse square at 4 or less.
        float distance = MathF.Max(toCore.Length(), LeastPullDistance);
        bool isInCore = distance <= _noReturnDistanceThreshold;
        // With linear falloff, distance 6, size 3 and a force scale of 10, a body outside the core
        // gets 1/6 * 10 * 3 = 5.
        float pull = FalloffAt(distance) * (isInCore ? _noReturnScale : 1f) * _pullForceScale * _size;
        // Only a body moving away is slowed: a step of 0.02 s leaves 99% of its velocity.
        if (Vector3.Dot(toCore, body.Velocity) < 0f)
            body.Velocity *= 1f - EscapeDamping * Clock.Step;

        body.AddForce(toCore.Normalized * pull, ForceKind.Acceleration);
        bool isKnockedLoose = pull > _unpinAccelerationThreshold && Havoc.KnockLoose(body);
        if (pull > _destroyAccelerationThreshold)
            Havoc.Smash(body);

        // Add comes last and refuses a second item of the same entity. Otherwise two bodies of one
        // entity would each start a tween on the same root.
        if (isInCore && !isKnockedLoose
            && BlackHoleAbsorptionItem.TryFrom(body.SceneObject, out BlackHoleAbsorptionItem? item) && _absorptionItemSet.Add(item))
            item.BeginShrinkSequence(_absorptionDuration);
    }

    /// <summary>
    /// Needs a distance above zero, which Pull ensures. At distance 2 the results are 1/2, 1/4 and,
    /// with None, 1.
    /// </summary>
    private float FalloffAt(float distance) => _pullForceDistanceRelation switch
    {
        BlackHoleForceDistanceRelation.InversedLinear => 1f / distance,
        BlackHoleForceDistanceRelation.InversedSquared => 1f / (distance * distance),
        _ => 1f,
    };
}
