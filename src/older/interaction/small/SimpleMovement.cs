namespace Game.InteractiveSystem;

using CodeBase.Gameplay.GameplayControllers;

/// <summary>Moves a transform through everything but the ground, as a free camera does.</summary>
public sealed class SimpleMovement : Capability, IMoveable, ILifteable
{
    [Authored] internal Transform _moveTransform = null!;
    [Authored] internal float _speed;

    private float _lift;

    public override string Name => "SIMPLE MOVEMENT";

    /// <summary>Goes on for one frame of real time, so that slow motion does not slow it.</summary>
    public void Move(Vector3 direction, bool local) =>
        LocationGround.FlyOver(_moveTransform, (direction + Vector3.Up * _lift) * _speed * Clock.RealDeltaTime);

    /// <summary>Takes one whole step along its own axes.</summary>
    public void Move(Vector2 input) =>
        _moveTransform.Position += (_moveTransform.Forward * input.Y + _moveTransform.Right * input.X) * _speed;

    public void Lift(float liftValue) => _lift = liftValue;

    public void StopMoving()
    {
    }
}
