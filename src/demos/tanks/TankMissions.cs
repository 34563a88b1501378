/*
 * Describes the demo's missions and scripts their battles. Each brief pairs a method that makes
 * the places with a script that picks them out by index, so the two must agree on the order. A
 * script first spawns its tanks, keeping the transforms that come back, and then builds zones,
 * messages, orders and endings from cues about them. A tank that is due later has its transform at
 * once, so cues can name it before it arrives.
 */
namespace Tarnwick.Data.Demos.Tanks;

using Pelloran.Ironrut;
using Tarnwick.Toolkit.UI;
using static Mission;

/// <summary>The demo's missions.</summary>
internal static class TankMissions
{
    /// <summary>
    /// Also where the briefing's armour slider starts, so it must stay between 0.5 and 4.
    /// </summary>
    public const float PlayerArmour = 1.5f;

    /// <summary>
    /// Both the mined zone and the third raider's route are centred on this point, so moving it
    /// keeps that raider driving into the mines.
    /// </summary>
    public static readonly Vector3 Minefield = new(52f, 0f, 10f);

    /// <summary>A follower must come after its leader, or it finds nobody to follow.</summary>
    private static readonly Cue JustAfterThePlayer = After(0.2f);

    /// <summary>
    /// Built once and kept, because each brief caches its places for the briefing and the battle to
    /// share. The order is that of the title's buttons.
    /// </summary>
    public static MissionBrief[] All => field ??=
    [
        new("tank_01_village", "Take Millbrook", Icons.Flag, "Attack, with a wingman",
            "Two raiders hold the village, and their guns have the range of its square. Your wingman follows you, and fires on whatever "
            + "you aim at. Clear the streets, and then deal with what comes down the north road. You have one tank in reserve.",
            Battlefields.Village, VillagePlaces, TakeTheVillage),
        new("tank_01_depot", "Hold the depot", Icons.Shield, "Defence, by night",
            "Four raiders are making for our fuel, and will not stop to fight. Destroy three and the last will turn back. If two get "
            + "through the gate, the depot is lost. Keep out of the red ring: it is mined.",
            Battlefields.Depot, DepotPlaces, HoldTheDepot) { IsAtNight = true },
    ];

    /// <summary>
    /// Heading 0 faces north, towards the enemy. The Badger is listed first and so is the usual
    /// choice.
    /// </summary>
    private static Place Player(float x, float z) =>
        new("You", new Vector2(x, z), 0f, KitTanks.Badger, KitTanks.Lynx, KitTanks.Hare, KitTanks.Mole);

    /// <summary>
    /// The closing null lets the player go without this ally.
    /// </summary>
    private static Place Ally(string name, float x, float z) =>
        new(name, new Vector2(x, z), 0f, KitTanks.AlliedBadger, KitTanks.AlliedLynx, null);

    /// <summary>
    /// Without tanks of its own a place offers the Raider first and then the Brute; the village
    /// reserve passes them the other way round, so a Brute is usual there. No null is offered, as
    /// the scripts count on their enemies.
    /// </summary>
    private static Place Enemy(string name, float x, float z, params SceneObject[] tanks) =>
        new(name, new Vector2(x, z), 180f, tanks.Length > 0 ? tanks : [KitTanks.Raider, KitTanks.Brute]) { IsHostile = true };

    // The sentry stands off the road: in the opening view he would be an order to the wingman.
    private static Place[] VillagePlaces() =>
    [
        Player(0f, -88f), Ally("Wingman", -36f, -90f), Enemy("Sentry", 10f, 8f), Enemy("Scout", 62f, 4f),
        Enemy("Reserve", 0f, 92f, KitTanks.Brute, KitTanks.Raider),
    ];

    private static Place[] DepotPlaces() =>
    [
        Player(0f, -46f), Ally("Guard", -40f, -38f),
        Enemy("First", 0f, 92f), Enemy("Second", -40f, 92f), Enemy("Third", 40f, 92f), Enemy("Fourth", 76f, 92f),
    ];

    private static void TakeTheVillage(Mission mission, Place[] places)
    {
        // One respawn is the reserve tank of the orders, so losing the first tank does not yet end
        // the battle.
        Transform player = mission.SpawnPlayer(places[0], respawns: 1);
        mission.Spawn(places[1], tank => (tank.Follow_Target, tank.Commander) = (player, player), JustAfterThePlayer);
        Transform[] garrison =
        [
            mission.Spawn(places[2], tank => (tank.Approach_Distance, tank.Face_Offest_Angle) = (float.PositiveInfinity, 25f)),
            mission.Spawn(places[3], tank =>
                (tank.WayPoint_Pack, tank.Patrol_Speed_Rate) = (mission.Route((62f, 60f), (-2f, 62f), (62f, 60f), (62f, 0f)), 0.5f)),
        ];
        // Waits for both of the garrison to fall, then drives south from z 92, through the square,
        // to z -70.
        Transform reserve =
            mission.Spawn(places[4], tank => tank.WayPoint_Pack = mission.Route((0f, 20f), (0f, -70f)), Destroyed(garrison));

        Trigger_Collider_Unit square = Zone("Square", Vector3.Zero, 30f, 30f);
        Crates.Stack(new Vector3(6f, 0f, -56f));
        Landmark(new Vector3(-10f, 0f, 10f));
        mission.Say(After(0.5f), "Advance up the road and take the village.");
        // When one of the two is lost, the garrison is ordered along a route through the square,
        // from z 30 to z -30.
        mission.Order(Destroyed(garrison, count: 1), garrison, mission.Route((0f, 30f), (0f, -30f)));
        mission.Say(Reached(square, Event_Controller_Unit.AnyFriendly), "Incoming! Get off the square!", Theme.Accent);
        // Has the same condition as the warning above, so either the player or the wingman sets
        // off both.
        mission.Barrage(Reached(square, Event_Controller_Unit.AnyFriendly), square.Transform, shells: 9);
        mission.Say(Destroyed(garrison), "Their reserve is coming from the north!", Theme.Accent);
        // Naming the reserve here keeps the battle from being won when the garrison falls, which
        // is just when the reserve sets out. Winning takes three kills.
        mission.EndWith(
            (Destroyed([.. garrison, reserve]), IsWon: true, "Millbrook is ours."),
            (Destroyed([player]), IsWon: false, "Your last tank is lost."));
    }

    private static void HoldTheDepot(Mission mission, Place[] places)
    {
        Transform player = mission.SpawnPlayer(places[0], respawns: 0);
        // The guard follows nobody, so unlike the wingman he needs no delay after the player.
        mission.Spawn(places[1], tank => tank.Approach_Distance = float.PositiveInfinity);
        // They start at 1, 12, 24 and 30 seconds, each by a different first waypoint.
        Transform[] raiders =
        [
            Raid(places[2], seconds: 1f, (0f, 0f)),
            Raid(places[3], seconds: 12f, (-46f, 0f)),
            Raid(places[4], seconds: 24f, (Minefield.X, Minefield.Z)),
            Raid(places[5], seconds: 30f, (6f, 70f)),
        ];

        Trigger_Collider_Unit road = Zone("Road", new Vector3(0f, 0f, 40f), 20f, 6f);
        Trigger_Collider_Unit depot = Zone("Depot", new Vector3(0f, 0f, -76f), 60f, 32f);
        Crates.Stack(new Vector3(14f, 0f, -50f));
        Landmark(new Vector3(-12f, 0f, -60f));
        mission.Say(After(0.5f), "Engines to the north. Keep them from the gate.");
        mission.Say(Reached(road, Event_Controller_Unit.AnyHostile), "Our guns are firing on the road.", Theme.Info);
        // The one-point route only supplies a transform to aim at. It lies at z 18, 22 south of
        // the road zone's centre, so raiders who trip the zone drive on into the shells.
        mission.Barrage(Reached(road, Event_Controller_Unit.AnyHostile), mission.Route((0f, 18f)).Children[0], shells: 7);
        // Any tank counts, so the mines take the player and the guard as well as raiders.
        mission.BlowUpWhoeverComes(Reached(Zone("Mines", Minefield, 12f, 12f), Event_Controller_Unit.AnyTank));
        mission.Say(Reached(depot, raiders), "One is inside! Let no other through.", Theme.Danger);
        mission.Order(Reached(depot, raiders), [], mission.Route((8f, -76f)));

        // One cue serves the retreat and the victory, so both hang on the same third kill out of
        // four raiders.
        Cue beaten = Destroyed(raiders, count: 3);
        mission.Order(beaten, raiders, mission.Route((0f, 116f)), retreats: true);
        // The retreat's goal at z 116 lies beyond the zone's centre at z 112, so whoever flees has
        // to enter it. Raiders start at z 92, short of it.
        mission.RemoveWhoeverComes(Reached(Zone("Way out", new Vector3(0f, 0f, 112f), 30f, 8f), raiders));
        mission.EndWith(
            (beaten, IsWon: true, "The raid is broken."),
            (Reached(depot, raiders, count: 2), IsWon: false, "They have reached the fuel."),
            (Destroyed([player]), IsWon: false, "Your tank is lost."));

        // Gives the raiders one plan: by their own waypoint to z -36 and on to z -76, the centre
        // of the depot zone. The third, for example, goes from (40, 92) by (52, 10).
        Transform Raid(Place place, float seconds, (float X, float Z) via) => mission.Spawn(place, tank =>
        {
            tank.WayPoint_Pack = mission.Route(via, (0f, -36f), (0f, -76f));
            (tank.Breakthrough, tank.Patrol_Speed_Rate, tank.Remove_After_Death, tank.Remove_Interval) = (true, 0.45f, true, 40f);
        }, After(seconds));
    }
}
