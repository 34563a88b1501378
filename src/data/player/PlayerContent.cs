namespace Tarnwick.Data.Player;

using CodeBase.Infrastructure.Systems.Player;
using CodeBase.UI.Windows;

/// <summary>The player manager, the controllers table and what the HUDs are made of.</summary>
internal static class PlayerContent
{
    public static void Register()
    {
        Assets.ByPath.Register(PlayerManager.TemplatePath, () => new SceneObject("PlayerManager").Add(new PlayerManager()).SceneObject);
        Assets.ByAddress.Register(nameof(UIItemPreviewButton), HumanoidHud.NearbyEntry);
        ControllersTable.Register();
    }
}
