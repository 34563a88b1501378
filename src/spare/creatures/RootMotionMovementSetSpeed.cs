using CodeBase.Gameplay.Entities.Creatures;
using Tarnwick.Toolkit.Graphs;

/// <summary>Sets the pace at which a walking body moves by itself. It is in no graph.</summary>
public sealed class RootMotionMovementSetSpeed : GraphAction
{
    internal Variable<RootMotionMovement> _movement = new();
    public MovementSpeed _speed;

    protected override void WhenStarted()
    {
        _movement.Value.MovementSpeed = _speed;
        End();
    }
}
