namespace Game.Character;

/// <summary>Makes a walking character face the way it goes.</summary>
public sealed class TurnToTravel : Component
{
    [Authored] internal CharacterMovement _movement = null!;

    protected override void EachFrame() => _movement.RotateTo(Transform.Position + _movement.MoveDirection);
}
