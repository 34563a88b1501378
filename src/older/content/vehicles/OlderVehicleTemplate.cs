namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>What the templates of all older vehicles share: the seat, the two views and the root.</summary>
internal static class OlderVehicleTemplate
{
    private const float ViewSeconds = 0.4f;

    private static readonly Vector3 HipsToPelvis = V(0, 0.05f, 0);

    /// <summary>Adds the markers of a seat, and gives the point at which its driver gets out.</summary>
    public static DriverData AddSeat(SceneObject root, Seating seating, out Transform exit)
    {
        DriverSetup markers = seating.AddTo(root);
        SceneObject seat = markers.Root.SceneObject.AddChild("Driver", seating.Hips, markers.PelvisRoot.LocalRotation);
        exit = markers.ExitPoint;
        return new DriverData
        {
            Parent = seat.Transform,
            BodyIK = seat.AddChild("pelvis", HipsToPelvis).Transform,
            LeftHandIK = markers.LeftHandIKRoot!,
            RightHandIK = markers.RightHandIKRoot!,
            LeftFootIK = markers.LeftLegIKRoot!,
            RightFootIK = markers.RightLegIKRoot!,
            LeftHandBendIK = seat.AddChild("Left elbow", V(-0.45f, 0.1f, 0)).Transform,
            RightHandBendIK = seat.AddChild("Right elbow", V(0.45f, 0.1f, 0)).Transform,
            KnockOutDirection = root.AddChild("Knock-out direction", seating.Hips, Quaternion.Looking(V(0, 0.6f, 1f))).Transform,
        };
    }

    /// <summary>The view from behind, which swings back after the mouse has turned it.</summary>
    public static ObserveSetup Chase(SceneObject root, float distance, float height, float followSpeed = 2.5f) =>
        new(ObserveMode.TPP, root.AddChild("View pivot", Vector3.Up * height).Transform)
        {
            Offset = Vector3.Back * distance,
            RotationOffset = V(11f, 0, 0),
            Duration = ViewSeconds,
            FolowTargetRotation = followSpeed > 0f,
            FolowTargetRotationSpeed = followSpeed,
        };

    public static ObserveSetup Cockpit(SceneObject root, Vector3 eye) => new(ObserveMode.FPP, root.AddChild("Eye", eye).Transform)
    {
        FolowTargetRotation = true,
        FolowFullTargetRotation = true,
        FolowTargetRotationSpeed = 6f,
    };

    /// <summary>Call it last. Gives a vehicle its capability, and makes it a target.</summary>
    public static InteractableObject Complete(SceneObject root, VehicleCapability vehicle)
    {
        InteractableObject entity = Complete(root);
        (vehicle.Rigidbody, vehicle.TargetRoot, vehicle.TargetAimRoot) = (root.Require<Body>(), root.Transform, vehicle.DriverData.BodyIK);
        (vehicle.Detectable, vehicle.TargetTags) = (true, [TargetTag.Vehicle]);
        return entity.With(vehicle);
    }

    public static InteractableObject Complete(SceneObject root)
    {
        VehicleTemplate.MoveToLayerOfThings(root);
        root.Add(new VehiclePuppetCollision { _rigidbody = root.Require<Body>() });
        root.Add(new UnpinPuppetWhenCollided
        {
            _collisionObserver = root.Add(new CollisionObserver { collidingLayerMask = LayerMask.Of(Layers.Ragdoll) }),
            _unpinParameters = new UnpinParameters { _minMagnitude = 5f, _unpin = 500f },
        });
        InteractableObject entity = OlderTemplates.Complete(root);

        // Wheels have no colliders, and a box that ended at the belly would have the spawner bury them. The origin is on the ground.
        CollidersContainer colliders = entity.CollidersContainers[0];
        colliders._bounds = colliders.Bounds.Including(Vector3.Zero);
        return entity;
    }

    /// <summary>Reports what a driver may be thrown out by.</summary>
    public static CollisionObserver AddCrashObserver(SceneObject root) =>
        root.Add(new CollisionObserver { collidingLayerMask = GameLayers.Placement, _useCooldown = false });

    /// <summary>Blows the vehicle up when its core is destroyed, and counts that towards the task.</summary>
    public static void AddWreck(InteractableObject entity, DamageableCore core, float blastRadius)
    {
        AddWreck(entity, blastRadius)._core = core;
        entity.SceneObject.Add(new CarExplodeTaskCounter { _damageable = core });
    }

    /// <summary>The caller says what sets it off.</summary>
    public static VehicleWreck AddWreck(InteractableObject entity, float blastRadius) => entity.SceneObject.Add(new VehicleWreck
    {
        _charge = new Blast(blastRadius) { Push = 6f }.At(entity.SceneObject.AddChild("Fuel tank", Vector3.Up * 0.7f)),
        _paintwork = entity.MeshRenderersContainers[0],
        _burnt = VehicleTemplate.Burnt,
    });
}
