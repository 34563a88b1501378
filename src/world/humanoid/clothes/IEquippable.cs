/*
 * Lets Humanoid pick out wearables among nearby objects, though EquipItem dresses only Cloth.
 */
namespace Core.Systems.InteractableSystem;

/// <summary>Something that is worn.</summary>
public interface IEquippable
{
    event Action? OnEquip;

    event Action? OnUnequip;

    bool IsEquipped { get; }

    void Equip(EquipData equipData);

    void Unequip();
}
