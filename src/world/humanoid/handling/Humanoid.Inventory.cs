namespace Core.Systems.InteractableSystem;

// Five slots, which follow what the hands do: the item held is in the selected slot, and the others are hidden.
public partial class Humanoid
{
    private readonly List<InventorySlot> _inventorySlots = [new(), new(), new(), new(), new()];
    private int _selectedSlotNumber;

    public event Action? InventoryChanged;

    public IReadOnlyList<InventorySlot> InventorySlots => _inventorySlots;

    public bool HasAnyEmptyInventorySlots => _inventorySlots.Exists(slot => slot.State == SlotState.Empty);

    private InventorySlot SelectedSlot => _inventorySlots[_selectedSlotNumber];

    /// <summary>Stows what is in the hands and takes out that slot's item, if it has one.</summary>
    public void GrabObjectFromInventory(int slotNumber)
    {
        if (IsRagdollFalling || IsLifeless)
            return;

        PutCurrentGrabbedObjectToSlot();
        _selectedSlotNumber = slotNumber;
        GetCurrentGrabbedObjectFromSlot();
        InventoryChanged?.Invoke();
    }

    public void PutCurrentGrabbedObjectToSlot() => PutObjectToInventorySlot(SelectedSlot);

    public void GetCurrentGrabbedObjectFromSlot() => GetObjectFromInventorySlot(SelectedSlot);

    public void PutObjectToInventorySlot(InventorySlot slot)
    {
        if (slot.State == SlotState.Empty)
            return;

        Release(changeModes: false, keepsSlot: true);
        slot.PutToSlot();
    }

    public void GetObjectFromInventorySlot(InventorySlot slot)
    {
        if (slot.InteractableObject is not IGrabbable item)
            return;

        slot.GetFromSlot();
        GrabItem(item);
    }

    public void InjectObjectToInventorySlot(int slotNumber, InteractableObject item)
    {
        _inventorySlots[slotNumber].InjectObject(item);
        InventoryChanged?.Invoke();
    }

    public void RemoveObjectFromInventorySlot(int slotNumber)
    {
        _inventorySlots[slotNumber].Release();
        InventoryChanged?.Invoke();
    }

    /// <returns>The number of the first empty slot, or -1 if there is none.</returns>
    public int TryInjectObjectToNearestInventorySlot(InteractableObject interactableObject)
    {
        int slotNumber = _inventorySlots.FindIndex(slot => slot.State == SlotState.Empty);
        if (slotNumber >= 0)
            InjectObjectToInventorySlot(slotNumber, interactableObject);

        return slotNumber;
    }

    private void OnEnableInventory()
    {
        ObjectGrabbed += FileItem;

        // A person may have been armed before they were first shown.
        if (CurrentGrabbedObject is { } held)
            FileItem(held);
    }

    private void OnDisableInventory() => ObjectGrabbed -= FileItem;

    private int SlotNumberOf(IGrabbable item) => _inventorySlots.FindIndex(slot => ReferenceEquals(slot.InteractableObject, item));

    /// <summary>With all slots taken, the new item replaces the one that was in the hands, which stays where it fell.</summary>
    private void FileItem(IGrabbable item)
    {
        if (item is not InteractableObject entity)
            return;

        int slotNumber = SlotNumberOf(item);
        if (slotNumber < 0)
            slotNumber = _inventorySlots.FindIndex(slot => slot.State == SlotState.Empty);

        if (slotNumber >= 0 && slotNumber != _selectedSlotNumber)
        {
            SelectedSlot.PutToSlot();
            _selectedSlotNumber = slotNumber;
        }

        SelectedSlot.InjectObject(entity);
        SelectedSlot.GetFromSlot();
        InventoryChanged?.Invoke();
    }

    private void ForgetItem(IGrabbable item)
    {
        if (SlotNumberOf(item) is >= 0 and var slotNumber)
            RemoveObjectFromInventorySlot(slotNumber);
    }
}
