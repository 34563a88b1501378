/*
 * Subscribes to the gun found through its interactable for as long as it is enabled; with no gun
 * there, nothing is subscribed or counted.
 */
using Game.InteractiveSystem;

/// <summary>Counts the balloons that a balloon gun ties on.</summary>
public sealed class BalloonAttachTaskCounter : TaskCounter
{
    [Authored] internal InteractableObject _interactable = null!;

    protected override TaskID Task => TaskID.FestiveMood;

    protected override void WhenEnabled() => _interactable.GetInteractive<BaloonGun>()?.Atached += Count;

    protected override void WhenDisabled() => _interactable.GetInteractive<BaloonGun>()?.Atached -= Count;
}
