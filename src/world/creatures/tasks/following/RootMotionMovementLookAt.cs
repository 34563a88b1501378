/*
 * Ends at once and, if active, switches the movement to strafing and places its look target on the
 * point. The position is copied once, so following a moving point takes repeated starts. An
 * inactive start changes nothing.
 */
using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Has a walking body turn to face a point.</summary>
public sealed class RootMotionMovementLookAt : GraphAction
{
    internal Variable<RootMotionMovement> _movement = new();
    internal Variable<bool> _isActive = new();
    internal Variable<Vector3> _targetPosition = new();

    protected override void WhenStarted()
    {
        End();
        if (!_isActive.Value)
            return;

        _movement.Value._movementMode = MovementMode.Strafing;
        _movement.Value.LookTarget.Position = _targetPosition.Value;
    }
}
