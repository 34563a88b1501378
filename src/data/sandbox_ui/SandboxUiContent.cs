/*
 * Registers the builders of the sandbox window and its catalogue cards by address.
 */
namespace Tarnwick.Data.SandboxUI;

using CodeBase.Infrastructure.Factories;
using CodeBase.UI;
using CodeBase.UI.Windows;

/// <summary>The sandbox's HUD, and the cards that catalogues are filled with.</summary>
internal static class SandboxUiContent
{
    public static void Register()
    {
        // Methods are registered, not finished objects. The address is the class name, so renaming
        // the class changes it too.
        Assets.ByAddress.Register(nameof(UISandboxGameplayControllerWindow), SandboxHud.Build);
        Assets.ByAddress.Register(nameof(UIEntityItemButton), () => CatalogueCards.Entity(rounded: false));
        Assets.ByAddress.Register(UIFactory.RoundedEntityItemAddress, () => CatalogueCards.Entity(rounded: true));
        Assets.ByAddress.Register(nameof(UIQuickSpawnButton), CatalogueCards.QuickSlot);
    }
}
