/*
 * Asks the connector for the closest points of the two authored entities and joins them there with
 * the authored parameters. The resulting connection is kept, so that DestroyConnection can remove
 * it.
 */
using Tarnwick.Engine.Physics;
using Entity = Core.Systems.InteractableSystem.InteractableObject;

/// <summary>For trying connections out: joins two entities where they are closest.</summary>
public sealed class TestCreateConnetion : Component
{
    [Authored] internal Entity _firstInteractableObject = null!;
    [Authored] internal Entity _secondInteractableObject = null!;
    [Authored] internal PhysicalConnectionParameters _physicalConnectionParameters = null!;

    private PhysicalConnection? _connection;

    public void CreateConnection()
    {
        // Searched anew on each call, so the entities are joined as they stand at that moment.
        ClosestPoint closest = FindClosestPoint();
        _connection = InteractableObjectPhysicalConnector.Connect(
            ConnectPoint.At(_firstInteractableObject, closest.FirstColliderPoint),
            ConnectPoint.At(_secondInteractableObject, closest.SecondColliderPoint),
            _physicalConnectionParameters);
    }

    /// <summary>
    /// Does nothing while there is no living connection.
    /// </summary>
    public void DestroyConnection() => _connection.IfAlive()?.DestroySelf();

    public ClosestPoint FindClosestPoint() =>
        InteractableObjectPhysicalConnector.FindClosestPoint(_firstInteractableObject, _secondInteractableObject);

    /// <summary>
    /// Measures from the caller's collider to the second entity only.
    /// </summary>
    public ClosestPoint GetNearestCollider(Collider collider) =>
        InteractableObjectPhysicalConnector.GetNearestCollider(collider, _secondInteractableObject);
}
