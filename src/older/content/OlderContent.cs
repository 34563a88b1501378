/*
 * Registers the older game's content by calling one Register method after another; it keeps no
 * state of its own.
 */
namespace Tarnwick.Data.Older;

/// <summary>Everything of the older game.</summary>
internal static class OlderContent
{
    public static void Register()
    {
        // Spawn panels list entries in order of registration, so moving a line that registers
        // entities, such as props before blocks, also moves them there.
        OlderScenes.Register();
        OlderPlayerContent.Register();
        OlderSandboxTemplate.Register();
        OlderSandboxScreens.Register();
        OlderProps.Register();
        OlderBlocks.Register();
        OlderVehicles.Register();
        OlderWeapons.Register();
        Syringes.Register();
        Characters.OlderCharacters.Register();
        OlderCreatures.Register();
        OlderHazards.Register();
        Playground.Register();
        WaveArena.Register();
        FlatScene.Register();
        OldestPlayerScene.Register();
        OlderSaveWindows.Register();
        OlderMenus.Register();
        Missions.Register();
        TestDriveWindow.Register();
    }
}
