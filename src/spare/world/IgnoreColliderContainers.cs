using Game.InteractiveSystem;

/// <summary>Lets the colliders of several groups pass through each other, within each group too, for good. It is on no template.</summary>
public sealed class IgnoreColliderContainers : Component
{
    [Authored] internal List<CollidersContainer> _collidersContainers = [];

    protected override void WhenEnabled() => CollidersContainer.IgnoreBetween(_collidersContainers, _collidersContainers);
}
