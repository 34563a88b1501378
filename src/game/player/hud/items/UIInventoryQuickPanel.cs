/*
 * Mirrors the humanoid's inventory onto a row of buttons, matched by index. While shown, it
 * redraws every button on InventoryChanged, with icons arriving later as they load. Construct must
 * come before Show, and each Show needs its Hide, since Show subscribes and Hide unsubscribes.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

/// <summary>The bar that shows what the humanoid carries, slot by slot.</summary>
public sealed class UIInventoryQuickPanel : UIPanel
{
    [Authored] internal List<UIInventoryQuickButton> _quickButtons = [];

    private Humanoid _humanoid = null!;
    private StaticDataService _staticDataService = null!;

    public void Construct(HumanoidController humanoidController, StaticDataService staticDataService) =>
        (_humanoid, _staticDataService) = (humanoidController.Humanoid, staticDataService);

    public override void Show()
    {
        _humanoid.InventoryChanged += UpdateVisual;
        UpdateVisual();
        base.Show();
    }

    public override void Hide()
    {
        _humanoid.InventoryChanged -= UpdateVisual;
        base.Hide();
    }

    public void UpdateVisual()
    {
        foreach ((int slot, UIInventoryQuickButton button) in _quickButtons.Index())
        {
            UpdateIcon(button, slot).Unawaited();
            if (_humanoid.CurrentGrabbedObject is { } held)
                button.SetHighlighted(ReferenceEquals(ItemIn(slot), held));
        }
    }

    /// <summary>
    /// Null for an empty slot, a dead item or a slot past the end. With six buttons and four slots,
    /// buttons 4 and 5 are therefore cleared and hidden.
    /// </summary>
    private InteractableObject? ItemIn(int slot) => _humanoid.InventorySlots.ElementAtOrDefault(slot)?.InteractableObject.IfAlive();

    private async Task UpdateIcon(UIInventoryQuickButton button, int slot)
    {
        if (ItemIn(slot) is not { } item)
        {
            button.ClearEntity();
            button.HideEntity();
            return;
        }

        ResourceEntity? descriptor = _staticDataService.GetEntityById(item.ResourceID);
        Sprite? icon = descriptor is null ? null : await descriptor.LoadIcon();
        // The slot may have changed during the load. A late icon is dropped, or it would cover
        // what the slot holds now.
        if (!button.IsAlive() || ItemIn(slot) != item)
            return;

        button.InjectEntity(descriptor, icon);
        button.ShowEntity();
    }
}
