namespace Tarnwick.Data.Older;

using Tarnwick.Data.App;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The older game's menu scene, and all that is reached from it.</summary>
internal static class OlderMenus
{
    private const float NoticeIconSize = 72f;

    public static void Register()
    {
        OlderCatalogue.RegisterLocation(
            "older-menu",
            new LocationEntity { ID = "3e8c51a7d0b94f62a1d7c46e95f20b83", LocationType = LocationType.MainMenu, SceneName = "Main menu" },
            BuildScene);
        OlderCatalogue.RegisterLocation(
            "older-craft-editor",
            new LocationEntity
            {
                ID = LocationsService.VehicleBuildingLocationID,
                LocationType = LocationType.Challenge,
                SceneName = "Craft editor",
            },
            BuildCraftEditor);

        Assets.ByAddress.Unregister(nameof(UIGameSettingsWindow));
        OlderCatalogue.RegisterWindow<UIGameSettingsWindow>(EditorSettings.BuildOlder);
        TitleWindows.Register();
        WardrobeWindows.Register();
        VotingWindows.Register();
        CoinWindows.Register();
        TaskWindows.Register();
        GameplayTasks.Register();
    }

    /// <summary>A message with a single answer, which closes it.</summary>
    public static WindowNode Notice(string title, params IEnumerable<Node?> content)
    {
        WindowNode window = Ui.Window(title, 420f, [.. content, Ui.Button("OK").Primary().Keep(out ButtonNode ok)]);
        ok.ClosesThe(window);
        return window.Above(MenuOrder.Notice);
    }

    public static Node Emblem(Sprite icon, Color color) =>
        Ui.Row(Ui.Icon(icon, NoticeIconSize).Colored(color)).Along(Align.Center);

    private static void BuildCraftEditor()
    {
        new SceneObject("Way out").Add<OlderMenuReturn>();
        BuilderTemplate.BuildScene();
    }

    private static void BuildScene()
    {
        Scenery backdrop = Scenery.MenuBackdrop;
        OlderScenes.Installers();
        backdrop.Build();
        WardrobeWindows.AddModel(new SceneObject("Stage").AddChild("Player", backdrop.Start.Position, backdrop.Start.Rotation));

        var menu = new SceneObject("Main menu controller");
        menu.Add<GamePersistanceDataManager>();
        menu.Add<PersistanceDataTest>();
        menu.Add(new UIMainMenuBootstraper { _camera = SceneParts.MainCamera(WardrobeWindows.ModelView) });
        GameplayTasks.CountEntrance(TaskID.IRememberEverything);
    }
}
