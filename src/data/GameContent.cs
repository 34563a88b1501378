namespace Tarnwick.Data;

using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Infrastructure;
using OstrelSDK;
using Tarnwick.Data.App;
using Tarnwick.Data.Entities;
using Tarnwick.Engine.Physics;

/// <summary>The way into the game for every host: the desktop program, the tests and the tour.</summary>
public static class GameContent
{
    /// <summary>In the order in which a launch comes to need them.</summary>
    private static readonly Type[] OneTypeOfEachAssembly =
    [
        typeof(SceneObject), typeof(OstrelLaunch), typeof(Providers.ProviderOptions), typeof(GameContent), typeof(Toolkit.Tweens.Tween),
        typeof(GameBootstraper), typeof(Being), typeof(Pelloran.Ironrut.Cannon_Fire_Unit), typeof(Damage), typeof(Jitter2.World),
    ];

    private static bool _isPrecompiling;

    /// <summary>The content's classes.</summary>
    public static IEnumerable<Type> ContentTypes => typeof(GameContent).Assembly.GetTypes();

    /// <summary>Has a spare core compile the game. Starting does too, but a host gains by asking before it opens its window.</summary>
    public static void Precompile()
    {
        if (!_isPrecompiling)
            Precompiler.Start(OneTypeOfEachAssembly.SelectMany(one => one.Assembly.GetTypes()));

        _isPrecompiling = true;
    }

    /// <summary>Starts the game on an engine that is running and still empty.</summary>
    public static void Start(GameOptions options)
    {
        Precompile();
        DesktopDefaults.Apply(options.HasGpu);
        Pelloran.Ironrut.TankLayerConfig.Init();
        PhysicsWorld.SetLayersMeet(GameLayers.Blades, Layers.Floor, false);
        Register();
        options.OtherGame?.Register();
        OstrelLaunch.Install(options.Providers);
        SceneDirector.StartApplication(() => Application.Build(options));
        StickmanDatabase.InitializeOnBeforeSceneLoad();
        SceneDirector.Load(new SceneAsset(options.OtherGame is { } other ? other.Boot : MenuScenes.Boot) { AssetName = "Boot" });
    }

    /// <summary>Puts all content into the catalogues. Nothing is made until it is loaded.</summary>
    public static void Register()
    {
        AppContent.Register();
        Publisher.PublisherContent.Register();
        Menus.MenusContent.Register();
        Effects.EffectsContent.Register();
        Weapons.WeaponsContent.Register();
        Explosives.ExplosivesContent.Register();
        Turrets.TurretsContent.Register();
        Vehicles.VehiclesContent.Register();
        Vehicles.FlyingContent.Register();
        Vehicles.Motorbikes.Register();
        Vehicles.Armour.ArmourContent.Register();
        Entities.EntitiesContent.Register();
        Crafts.CraftsContent.Register();
        Props.PropsContent.Register();
        Building.BuildingContent.Register();
        Stickmen.StickmenContent.Register();
        Player.PlayerContent.Register();
        SandboxUI.SandboxUiContent.Register();
        Sandbox.SandboxContent.Register();
        Maps.MapEditorContent.Register();
        Characters.CharactersContent.Register();
        Clothes.ClothesContent.Register();
        Creatures.CreaturesContent.Register();
        Workshop.WorkshopContent.Register();
    }
}
