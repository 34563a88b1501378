/*
 * Registers what the workshop needs: the seed mods, two monsters, two maps, and the templates of
 * its windows and cards. Windows and mods are registered as functions that build them, not as
 * finished objects.
 */
namespace Tarnwick.Data.Workshop;

using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using Tarnwick.Providers.Mods;

/// <summary>The workshop's windows, and the mods that it starts with.</summary>
internal static class WorkshopContent
{
    public static void Register()
    {
        Assets.ByPath.Register(ModSeeds.Path, SeedCatalogue.Build);
        Catalogue.Register(SeedMonsters.BogTroll, SeedMonsters.EmberFiend);
        SkateParkMap.Register();
        StuntValleyMap.Register();

        Register<UIUploadModWindow>(UploadWindow.Build);
        Register<UIModioBrowserWindow>(BrowserWindow.Build);
        Register<UIModioProfileWindow>(AccountWindows.Profile);
        Register<UIModPurchasedWindow>(AccountWindows.Received);
        Register<UIModioUploadWindow>(UploadPicker.Build);

        Register<UIWorkshopWindow>(BuiltInLists.Window);
        // The three cards share one layout and differ in the button component and the label passed
        // in.
        Register<UIWorkshopMapButton>(() => BuiltInLists.Card(new UIWorkshopMapButton(), "PLAY"));
        Register<UIWorkshopStickmanSaveButton>(() => BuiltInLists.Card(new UIWorkshopStickmanSaveButton(), "UNLOCKED"));
        Register<UIWorkshopVehicleCraftSaveButton>(() => BuiltInLists.Card(new UIWorkshopVehicleCraftSaveButton(), "UNLOCKED"));
    }

    /// <summary>
    /// The key is the bare class name, so renaming a window class changes the address that it is
    /// registered under.
    /// </summary>
    private static void Register<T>(Func<SceneObject> template) => Assets.ByAddress.Register(typeof(T).Name, template);
}
