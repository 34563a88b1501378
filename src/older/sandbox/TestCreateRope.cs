/*
 * Joins two authored entities at the positions of two marker transforms, and hands the connection
 * to the caller without keeping it.
 */
using Tarnwick.Engine.Physics;
using Entity = Core.Systems.InteractableSystem.InteractableObject;

/// <summary>For trying connections out: ties two entities together at marked points. It is on no template.</summary>
public sealed class TestCreateRope : Component
{
    [Authored] internal Transform _firstPoint = null!;
    [Authored] internal Transform _secondPoint = null!;
    [Authored] internal Entity _firstInteractable = null!;
    [Authored] internal Entity _secondInteractable = null!;
    [Authored] internal Collider? _firstCollider;
    [Authored] internal Collider? _secondCollider;
    [Authored] internal PhysicalConnectionParameters _parameters = null!;

    /// <summary>
    /// Positions are read at the call, so moving a marker later affects only the next rope. A
    /// collider left unset is passed on as null.
    /// </summary>
    public PhysicalConnection CreateRope() => InteractableObjectPhysicalConnector.Connect(
        ConnectPoint.At(_firstInteractable, _firstPoint.Position, _firstCollider),
        ConnectPoint.At(_secondInteractable, _secondPoint.Position, _secondCollider),
        _parameters);
}
