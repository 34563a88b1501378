namespace Game.InteractiveSystem;

/// <summary>Makes the colliders of one group pass through each other, for good.</summary>
public sealed class IgnoreCollidersBetweenSelf : Component
{
    [Authored] internal CollidersContainer _collidersContainer = null!;

    protected override void WhenEnabled() => _collidersContainer.IgnoreSelf();
}
