namespace Tarnwick.Data;

using System.Reflection;
using CodeBase.Infrastructure;
using OstrelSDK;
using Tarnwick.Data.App;

/// <summary>The way into the game for every host: the desktop program, the tests and the tour.</summary>
public static class GameContent
{
    private const string SideTypesKey = "SideTypes";

    /// <summary>In the order in which a launch comes to need them.</summary>
    private static readonly Type[] OneTypeOfEachAssembly =
    [
        typeof(SceneObject), typeof(OstrelLaunch), typeof(Providers.ProviderOptions), typeof(GameContent), typeof(Toolkit.Tweens.Tween),
        typeof(GameBootstraper), typeof(Jitter2.World),
    ];

    private static bool _isPrecompiling;

    /// <summary>The content's classes, without those of the older generation and the demos.</summary>
    public static IEnumerable<Type> ContentTypes => CurrentTypesBeside(typeof(GameContent));

    /// <summary>Has a spare core compile the game. Starting does too, but a host gains by asking before it opens its window.</summary>
    public static void Precompile()
    {
        if (!_isPrecompiling)
            Precompiler.Start(OneTypeOfEachAssembly.SelectMany(CurrentTypesBeside));

        _isPrecompiling = true;
    }

    /// <summary>Starts the game on an engine that is running and still empty.</summary>
    public static void Start(GameOptions options)
    {
        Precompile();
        DesktopDefaults.Apply(options.HasGpu);
        Register();
        if (options.Scene is not null)
            SideScenes.RegisterAll();

        OstrelLaunch.Install(options.Providers);
        SceneDirector.StartApplication(() => Application.Build(options));
        StickmanDatabase.InitializeOnBeforeSceneLoad();
        SceneDirector.Load(new SceneAsset(options.Scene is null ? MenuScenes.Boot : SideScenes.Boot) { AssetName = "Boot" });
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

    /// <summary>The build lists in each assembly what is under its <c>older</c> and <c>demos</c> folders.</summary>
    private static IEnumerable<Type> CurrentTypesBeside(Type one)
    {
        HashSet<string> side = [.. one.Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
            .Where(list => list.Key == SideTypesKey).SelectMany(list => list.Value!.Split(' '))];
        return one.Assembly.GetTypes().Where(type => !side.Contains(Outermost(type).FullName!));
    }

    private static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;
}
