namespace Core.Systems.InteractableSystem;

public enum SlotState { Empty, Hided, Selected }

/// <summary>One of a person's five places for an item. It empties by itself when its item is destroyed.</summary>
public sealed class InventorySlot
{
    public InteractableObject? InteractableObject
    {
        get => field.IfAlive();
        private set;
    }

    public SlotState State
    {
        get => InteractableObject is null ? SlotState.Empty : field;
        private set;
    }

    public void InjectObject(InteractableObject interactableObject) => (InteractableObject, State) = (interactableObject, SlotState.Hided);

    public void Release() => InteractableObject = null;

    public void GetFromSlot()
    {
        InteractableObject?.Root.SceneObject.SetActive(true);
        State = SlotState.Selected;
    }

    public void PutToSlot()
    {
        InteractableObject?.Root.SceneObject.SetActive(false);
        State = SlotState.Hided;
    }
}
