/*
 * Steers a guided missile through coast, climb, cruise and dive. Build first fetches the
 * projectile and initialises it with the target variables, then runs the position updates, the
 * steering and the state graph side by side. The states and their conditions communicate only
 * through these shared variables. The phases run one way, as no transition leads back.
 */
namespace Tarnwick.Data.Explosives;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;
using static Tarnwick.Toolkit.Graphs.Nodes;
using Capabilities = Game.InteractiveSystem;

/// <summary>The guided missile's flight: it pops out of the tube, lights its motor, climbs, cruises and dives.</summary>
internal static class TopAttack
{
    private const float CoastSeconds = 0.4f;
    /// <summary>
    /// Measured above the target, not above the ground or the launcher.
    /// </summary>
    private const float CruiseHeight = 12f;
    /// <summary>
    /// Equal to the cruise height, so a missile still 12 above its target starts its dive at about
    /// 45 degrees.
    /// </summary>
    private const float DiveDistance = 12f;

    /// <summary>
    /// Build makes new variables on each call, so nothing about one flight is kept in this shared
    /// graph.
    /// </summary>
    public static Graph Graph { get; } = new(Build) { Repeats = false };

    private static GraphNode Build(GraphOwner owner)
    {
        Variable<JavelinProjectile> missile = new();
        Variable<IAimTarget?> target = new();
        (Variable<Vector3> here, Variable<Vector3> there) = (new(), new());

        var flight = new StateGraph();
        GraphState coast = flight.Add("coast",
            new JavelinProjectileLaunch { _projectile = missile, _forwardVelocity = 9f, _upVelocity = 2.5f, _pitchTorque = 1.2f });
        // The motor is lit before the climb starts. The missile must have a child named "Motor",
        // or this lookup fails.
        GraphState climb = flight.Add("climb", InOrder(
            new SetGameObjectActive { _gameObject = owner.Transform.Find("Motor")!.SceneObject, _isActive = true },
            new JavelinProjectileReachHeight { _projectile = missile, _targetPosition = there, _pitchAngle = 65f }));
        GraphState cruise =
            flight.Add("cruise", new JavelinProjectileReachHorizontalDistance { _projectile = missile, _targetPosition = there });
        GraphState dive = flight.Add("dive", new JavelinProjectileDive { _projectile = missile, _targetPosition = there });
        coast.When(After(CoastSeconds), climb);
        climb.When(new CheckRelativeHeight { _position = here, _target = there, _height = CruiseHeight }, cruise);
        // A target only 8 away does not skip the climb: the missile still rises first, and the
        // cruise then finds its condition already met.
        cruise.When(new CheckHorizontalDistance { _a = here, _b = there, _distance = DiveDistance }, dive);

        // The order matters: the projectile must be fetched before it is initialised, and both
        // must be done before the steering and the states use it.
        return InOrder(
            new GetJavelinProjectileFromOldInteractableObject
            {
                _interactableObject = owner.Require<Capabilities.InteractableObject>(),
                _interactive = missile!,
            },
            new JavelinProjectileInit { _projectile = missile, _target = target, _targetPosition = there },
            Together(
                Forever(new TransformGetPosition { _transform = owner.Transform, _position = here }),
                new AimTargetSetPosition { _target = target, _position = there, _checkHasRedirectionIsEnabled = true },
                new JavelinProjectileUpdate
                {
                    _projectile = missile,
                    _rotationSpeedBoostIsEnabled = true,
                    _rotationSpeedBoostDelay = 1f,
                    _rotationSpeedBoostScale = 2f,
                },
                flight));
    }
}
