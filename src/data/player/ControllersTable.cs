/*
 * Pairs each controllable class with its controller and, where it has one, its window and the
 * builder of its HUD. The Row overloads make the entries, and their type constraints let the
 * compiler reject a wrong pairing. Register offers the pairs as one asset and each HUD as another,
 * so it has to run before either is looked up.
 */
namespace Tarnwick.Data.Player;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Creature.Base;
using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using CodeBase.Gameplay.Crafts;
using CodeBase.UI.Crafts;
using CodeBase.UI.Windows;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Crafts;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Sandbox;

/// <summary>What the player can control, with which controller and which HUD. A row serves exactly its class, and no subclass.</summary>
internal static class ControllersTable
{
    /// <summary>
    /// A new controllable class needs a row of its own here; both registrations then follow from
    /// it.
    /// </summary>
    private static readonly Entry[] Rows =
    [
        Row<SandboxInteractable, SandboxController>(),
        Row<VehicleBuilding, VehicleBuildingController, UIVehicleBuildingWindow>(BuilderScreen.Build),
        Row<Chair, VehicleCraftController, UIVehicleCraftControllerWindow>(CraftHud.Build),
        Row<TestBall, TestBallController, UITestBallControllerWindow>(TestBalls.BuildHud),
        Row<StickmanCreator, StickmanCreatorController, UIStickmanCreatorControllerWindow>(Stickmen.CreatorScreen.Build),
        Row<Humanoid, HumanoidController, UIHumanoidControllerWindow>(HumanoidHud.Build),
        Row<Creature, CreatureController, UICreatureControllerWindow>(CreatureHuds.Walker),
        Row<FlyingCreature, FlyingCreatureController, UIFlyingCreatureControllerWindow>(CreatureHuds.Flyer),
        Row<Animal, AnimalController, UIAnimalControllerWindow>(CreatureHuds.Animal),
        Row<Car, CarController, UICarControllerWindow>(Vehicles.VehicleHuds.Car),
        Row<Bike, BikeController, UIBikeControllerWindow>(Vehicles.MotorbikeHud.Build),
        Row<Helicopter, HelicopterController, UIHelicopterControllerWindow>(Vehicles.FlyingHuds.Helicopter),
        Row<Aircraft, AircraftController, UIAircraftControllerWindow>(Vehicles.FlyingHuds.Aircraft),
        Row<Tank, TankController, UITankControllerWindow>(Vehicles.Armour.ArmourHuds.Tank),
        Row<Cannon, CannonController, UICannonControllerWindow>(Vehicles.Armour.ArmourHuds.Cannon),
        Row<Seat, SeatController, UISeatControllerWindow>(Vehicles.VehicleHuds.Seat),
    ];

    public static void Register()
    {
        // Build is passed and not called, so the data is made by the registry's use of it.
        Assets.ByPath.Register(ControllersData.Path, Build);
        // The address is the window's class name, so each window is registered once; if two rows
        // shared a window, the HUD of the first would count. A row with a HUD also has a window,
        // which is why the null checks on Window and Hud can be waived.
        foreach (Entry row in Rows.Where(row => row.Hud is not null).DistinctBy(row => row.Pair.Window))
            Assets.ByAddress.Register(row.Pair.Window!.Name, row.Hud!);
    }

    public static ControllersData Build() => new() { ControllablePairs = [.. Rows.Select(row => row.Pair)] };

    private static Entry Row<TEntity, TController, TWindow>(Func<SceneObject> hud)
        where TEntity : IInteractable
        where TController : IInteractableObjectController, new()
        where TWindow : UIWindow =>
            new(new ControllablePair(typeof(TEntity).Name, typeof(TEntity), typeof(TController), typeof(TWindow)), hud);

    /// <summary>
    /// For classes controlled without a window. Its null Hud is what makes Register pass over it.
    /// </summary>
    private static Entry Row<TEntity, TController>()
        where TEntity : IInteractable
        where TController : IInteractableObjectController, new() =>
        new(new ControllablePair(typeof(TEntity).Name, typeof(TEntity), typeof(TController)), Hud: null);

    private sealed record Entry(ControllablePair Pair, Func<SceneObject>? Hud);
}
