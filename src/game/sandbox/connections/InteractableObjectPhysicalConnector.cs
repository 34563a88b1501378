/*
 * Makes two kinds of join and measures gaps between entities. Connect spawns a connection entity
 * from a preset, which then builds its own joint and watches its ends; ConnectJel puts a joint
 * straight on the first body, with nothing here to track it. The search compares the colliders of
 * both entities pair by pair and keeps the closest pair.
 */
using CodeBase.Gameplay.Crafts;
using Tarnwick.Engine.Physics;
using Entity = Core.Systems.InteractableSystem.InteractableObject;

/// <summary>Joins entities physically, and finds where to.</summary>
public static class InteractableObjectPhysicalConnector
{
    public const string JelPath = PhysicalConnectionParameters.Folder + "/Jel";
    public const string JelParametersPath = JelPath + " parameters";

    private const int ProjectionRounds = 4;

    public static PhysicalConnection Connect(ConnectPoint first, ConnectPoint second, PhysicalConnectionParameters parameters)
    {
        PhysicalConnection connection = parameters.PhysicalConnectionPrefab.Instantiate();
        // Init builds the joint from both ends, so the connection is already working when the
        // header records its preset.
        connection.Init(first, second, parameters);
        connection.SceneObject.Add<ConnectionHeader>().Init(parameters, connection);
        return connection;
    }

    /// <summary>Welds the entities with a soft joint that is no entity of its own.</summary>
    public static void ConnectJel(Entity first, Entity second, ConfigurableJointParameters? customParameters = null)
    {
        if (first.Rigidbody is not { } firstBody || second.Rigidbody is not { } secondBody)
            throw new ArgumentException("Only entities that have bodies can be welded.");

        Log.Info($"TESTING{customParameters}");
        SceneObject jel = Assets.ByPath.Load<SceneObject>(JelPath)!
            .Instantiate(first.Transform.Position, Quaternion.Identity, firstBody.Transform);
        AxisJoint joint = firstBody.SceneObject.Add(new AxisJoint { ConnectedBody = secondBody });
        (customParameters ?? Assets.ByPath.Load<ConfigurableJointParameters>(JelParametersPath)!).ApplyParametersToJoint(joint);
        // The anchor follows the placed visual only with the default parameters; with custom ones
        // it stays as applying them left it.
        if (customParameters is null)
            joint.Anchor = jel.Transform.LocalPosition;

        // The first body keeps its mass only if custom parameters are given and it is a
        // FixedWeight module. The second body gets the welded mass in either case.
        if (customParameters is null || first is not IConnectableModule { FixedWeight: true })
            firstBody.Mass = Jel.WeldedMass;

        secondBody.Mass = Jel.WeldedMass;
    }

    public static ClosestPoint FindClosestPoint(Entity first, Entity second) =>
        Nearest(CollidersOf(first).Select(collider => GetNearestCollider(collider, second)));

    public static ClosestPoint GetNearestCollider(Collider collider, Entity second) =>
        Nearest(CollidersOf(second).Select(other => Between(collider, other)));

    private static IEnumerable<Collider> CollidersOf(Entity entity) =>
        entity.CollidersContainers.SelectMany(container => container.CollidersInContainer).Where(collider => collider.IsAlive());

    /// <summary>
    /// The seed has no colliders and a distance of Reach, 100, and the comparison is strict. No
    /// pairs, or none nearer than 100, therefore gives back the empty seed, and a tie keeps the
    /// earlier pair.
    /// </summary>
    private static ClosestPoint Nearest(IEnumerable<ClosestPoint> pairs) =>
        pairs.Aggregate(new ClosestPoint(), (best, pair) => pair.Distance < best.Distance ? pair : best);

    /// <summary>Projecting back and forth between two convex shapes closes in on their nearest points.</summary>
    private static ClosestPoint Between(Collider first, Collider second)
    {
        Vector3 onFirst = default;
        Vector3 onSecond = second.Bounds.Center;
        // On one axis, with shapes spanning 0 to 1 and 3 to 5, the search starts at 4, finds 1 on
        // the first and 3 on the second, and later rounds stay there.
        for (int round = 0; round < ProjectionRounds; round++)
        {
            onFirst = first.ClosestPoint(onSecond);
            onSecond = second.ClosestPoint(onFirst);
        }

        return new ClosestPoint
        {
            FirstCollider = first,
            SecondCollider = second,
            FirstColliderPoint = onFirst,
            SecondColliderPoint = onSecond,
            Distance = Vector3.Distance(onFirst, onSecond),
        };
    }
}
