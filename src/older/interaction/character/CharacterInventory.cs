namespace Game.Character;

using Game.InteractiveSystem;
using Game.WeaponSystem;

/// <summary>What a character has in its hand. Handling fills the slots, and combat reads them.</summary>
public sealed class CharacterInventory : Component
{
    /// <summary>Raised by every write of a slot, changed or not.</summary>
    public event Action? HandedObjectChanged;

    public IGrabbable? GrabbableInHand { get; set => Write(ref field, value); }

    public IShootable? ShootableInHand { get; set => Write(ref field, value); }

    public IHittable? HittableInHand { get; set => Write(ref field, value); }

    private void Write<T>(ref T slot, T value)
    {
        slot = value;
        HandedObjectChanged?.Invoke();
    }
}
