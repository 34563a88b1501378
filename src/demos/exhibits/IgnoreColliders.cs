namespace Game.InteractiveSystem;

/// <summary>Makes two groups of colliders pass through each other, for good.</summary>
public sealed class IgnoreColliders : Component
{
    [Authored] internal CollidersContainer _firstCollidersContainer = null!;
    [Authored] internal CollidersContainer _secondCollidersContainer = null!;

    protected override void WhenEnabled() =>
        _firstCollidersContainer.ChangeColliderIgnoreStatusWithOtherContainer(_secondCollidersContainer, true);
}
