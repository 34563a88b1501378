/*
 * Makes the cards of saved stickmen and vehicle crafts. Each method awaits Create, using the card
 * type's own name as the address, and then fills the card through Init before returning it.
 */
namespace CodeBase.Infrastructure.Factories;

using CodeBase.UI;
using CodeBase.UI.Windows;

public sealed partial class UIFactory
{
    public async Task<UISandboxStickmanButton> CreateSandboxStickmanButton(StickmanSave save, Transform parent)
    {
        UISandboxStickmanButton card = await Create<UISandboxStickmanButton>(nameof(UISandboxStickmanButton), parent);
        // The mod's name is null for a save that has no mod.
        card.Init(save, save.Mod?.Name);
        return card;
    }

    public async Task<UISandboxVehicleCraftButton> CreateSandboxVehicleCraftButton(VehicleCraftSaveFile save, Transform parent)
    {
        UISandboxVehicleCraftButton card = await Create<UISandboxVehicleCraftButton>(nameof(UISandboxVehicleCraftButton), parent);
        card.Init(save, save.Mod?.Name);
        return card;
    }
}
