/*
 * Fills the catalogues with a debug material, the main menu and, through SandboxScenes, the
 * playable locations. Both the material and the menu are registered as functions, so registering
 * builds neither.
 */
namespace Tarnwick.Data.App;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Rendering;

/// <summary>The scenes, and what every scene needs.</summary>
internal static class AppContent
{
    public static void Register()
    {
        Assets.ByPath.Register(BoundsUtility.DebugMaterialPath, () => new Material { Blending = Blending.Transparent, IsLit = false });

        Catalogue.RegisterScene(
            new SceneEntity { ID = "5f0c1d7e9a2b4c6d8e1f3a5b7c9d0e21", Name = "Main menu", SceneTag = SceneTag.MainMenu },
            MenuScenes.MainMenu);
        SandboxScenes.Register();
    }
}
