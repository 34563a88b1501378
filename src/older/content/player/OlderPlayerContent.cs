/*
 * Ties the older player's template, controllers table, window and two button templates to the keys
 * they are looked up by; the button keys are class names, so renaming a class changes its address.
 */
namespace Tarnwick.Data.Older;

using CodeBase.Infrastructure.Systems.Player;
using Tarnwick.Data.Player;

/// <summary>The older player, and what its HUD is made of.</summary>
internal static class OlderPlayerContent
{
    public static void Register()
    {
        Assets.ByPath.Register(PlayerInstaller.TemplatePath, () => PlayerTemplate.Build(new NewPlayer()));
        Assets.ByPath.Register(ControllersData.OlderPath, ControllersTable.Build);
        OlderCatalogue.RegisterWindow<UIPlayerWindow>(PlayerHud.Build);
        Assets.ByAddress.Register(nameof(UIActionButton), PlayerHud.ActionButton);
        Assets.ByAddress.Register(nameof(UIModesButton), PlayerHud.ModesButton);
    }
}
