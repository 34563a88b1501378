/*
 * Turns the plan of a mission into event objects under one "Events" parent. A Cue is a function
 * that writes trigger settings into an event, and Add runs it before the event joins the scene.
 * Spawning, messages, new orders, barrages and endings are all events of this sort, differing in
 * the fields they fill. Spawns return the event's transform, which later cues and orders take as
 * the name of that tank. The HUD may be missing, and labels and message text are then left null.
 */
namespace Tarnwick.Data.Demos.Tanks;

using Pelloran.Ironrut;
using Tarnwick.Data.Locations;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;
using Event = Pelloran.Ironrut.Event_Controller_Unit;

/// <summary>Sets an event's trigger. Several events can share one.</summary>
internal delegate void Cue(Event happening);

/// <summary>Places the events of a mission in the scene that is being built.</summary>
internal sealed class Mission(BattleHud? hud)
{
    private const float SightRange = 85f;
    private const float FightingRange = 55f;
    private const float EnemyFirepower = 0.4f;
    private const float AlliedFirepower = 0.3f;

    /// <summary>Lets the last explosion be seen before a screen covers it.</summary>
    private const float ResultDelay = 2.5f;

    private readonly SceneObject _events = new("Events");
    /// <summary>
    /// Raised before use, so the first ally gets DefaultID + 1 and no ally shares the default.
    /// </summary>
    private int _lastAllyId = ID_Manager_Unit.DefaultID;

    public static Cue After(float seconds) => happening => happening.Trigger_Time = seconds;

    /// <summary>All of the tanks, unless a number is given.</summary>
    public static Cue Destroyed(Transform[] tanks, int? count = null) => happening =>
    {
        (happening.Trigger_Type, happening.Trigger_Tanks) = (Event.Destruction, [.. tanks]);
        (happening.All_Trigger_Flag, happening.Necessary_Num) = (count is null, count ?? 0);
        happening.Operator_Type = count == 1 ? Event.Or : Event.And;
    };

    /// <param name="who">One of the event controller's kinds of arrival.</param>
    public static Cue Reached(Trigger_Collider_Unit zone, int who) => happening =>
        (happening.Trigger_Type, happening.Trigger_Setting_Type, happening.Trigger_Collider_Scripts) = (Event.Arrival, who, [zone]);

    /// <summary>Each of the tanks, unless a number that must have come is given.</summary>
    public static Cue Reached(Trigger_Collider_Unit zone, Transform[] tanks, int? count = null) =>
        Reached(zone, Event.ListedTanks) + (happening =>
        {
            (happening.Trigger_Tanks, happening.Operator_Type) = ([.. tanks], count is null ? Event.Or : Event.And);
            (happening.All_Trigger_Flag, happening.Necessary_Num) = (false, count ?? 0);
        });

    public static Trigger_Collider_Unit Zone(string name, Vector3 middle, float width, float length)
    {
        var zone = new SceneObject(name) { Layer = Layers.NoRay };
        zone.Transform.Position = middle;
        // The box is 10 m high about its middle, so a zone placed on the ground reaches 5 m up and
        // is not missed by a tank on a slight rise.
        zone.Add(new BoxCollider { Size = new Vector3(width, 10f, length), IsTrigger = true });
        return zone.Add(new Trigger_Collider_Unit());
    }

    /// <summary>A flag that the HUD points to.</summary>
    public static void Landmark(Vector3 place)
    {
        var flag = new SceneObject("Objective");
        flag.Transform.Position = place;
        Structures.Flag(Theme.Success).Scale(1.6f).AddTo(flag);
        flag.Add(new Body { IsKinematic = true });
        flag.Add(new ID_Settings_Unit { Tank_ID = 0, Relationship = ID_Settings_Unit.Landmark });
    }

    public Transform Route(params (float X, float Z)[] points)
    {
        // Children are added in the order of the points, which matters because spawned tanks
        // patrol in order. Renaming waits until they are there.
        SceneObject pack = _events.AddChild("Waypoints");
        Array.ForEach(points, point => pack.AddChild("Waypoint", new Vector3(point.X, 0f, point.Z)));
        pack.Add(new Utility_Simple_Rename_Unit { Base_Name = "Waypoint" }).Rename();
        return pack.Transform;
    }

    public Transform SpawnPlayer(Place place, int respawns)
    {
        Event spawn = AddSpawn(place, After(0f));
        (spawn.Defence_Multiplier, spawn.Respawn_Times, spawn.Auto_Respawn_Interval) = (TankMissions.PlayerArmour, respawns, 5f);
        return spawn.Transform;
    }

    /// <returns>What other events know the tank by.</returns>
    public Transform Spawn(Place place, Action<Event> orders, Cue? cue = null)
    {
        Event spawn = AddSpawn(place, cue ?? After(0f));
        (spawn.Tank_ID, spawn.Relationship) = place.IsHostile ? (0, ID_Settings_Unit.Hostile) : (++_lastAllyId, ID_Settings_Unit.Friendly);
        (spawn.Tank_Name, spawn.AI_State_Text) = (place.Name, hud?.AddStateLabel(place.IsHostile ? Theme.Danger : Theme.Info));
        (spawn.Visibility_Radius, spawn.OpenFire_Distance, spawn.Approach_Distance) = (SightRange, SightRange, FightingRange);
        (spawn.Patrol_Type, spawn.Attack_Multiplier) = (AI_Settings_Unit.InOrder, place.IsHostile ? EnemyFirepower : AlliedFirepower);
        // Runs last, so the orders can override any of the defaults above.
        orders(spawn);
        return spawn.Transform;
    }

    public Event Say(Cue cue, string message, Color? color = null) => Add("Message", cue, new Event
    {
        Event_Type = Event.ShowMessage,
        Event_Text = hud?.Message,
        Event_Message = message,
        Event_Message_Color = color ?? Theme.Text,
        Event_Message_Time = 4f,
    });

    /// <param name="tanks">Without any, the orders are for whoever sets off the cue.</param>
    /// <param name="retreats">They then make for the end of the route, whoever is in the way, and start no new fight.</param>
    public Event Order(Cue cue, Transform[] tanks, Transform route, bool retreats = false) => Add("New orders", cue, new Event
    {
        Event_Type = Event.ChangeAISettings,
        Target_Tanks = [.. tanks],
        Trigger_Itself_Flag = tanks.Length == 0,
        New_WayPoint_Pack = route,
        New_Patrol_Type = AI_Settings_Unit.InOrder,
        New_No_Attack = retreats,
        New_Breakthrough = retreats,
        New_Visibility_Radius = SightRange,
        New_OpenFire_Distance = SightRange,
        New_Approach_Distance = FightingRange,
        New_Dead_Angle = 0f,
    });

    public Event Barrage(Cue cue, Transform target, int shells) => Add("Barrage", cue, new Event
    {
        Event_Type = Event.ArtilleryFire,
        Artillery_Target = target,
        Artillery_Num = shells,
        Artillery_Script = new SceneObject("Battery").Add(new Artillery_Fire_Unit
        {
            Interval_Min = 0.3f,
            Interval_Max = 0.8f,
            Radius = 18f,
            Height = 50f,
            Attack_Point = 500f,
            Explosion_Radius = 9f,
            Explosion_Object = KitShells.LargeBurst,
        }),
    });

    /// <summary>
    /// Names no victim, so the cue alone decides whom the mines destroy.
    /// </summary>
    public Event BlowUpWhoeverComes(Cue cue) => Add("Mines", cue, new Event { Event_Type = Event.DestroyTank });

    public Event RemoveWhoeverComes(Cue cue) => Add("Way out", cue, new Event { Event_Type = Event.RemoveTank });

    /// <summary>Whichever of these comes first calls the others off.</summary>
    public void EndWith(params (Cue Cue, bool IsWon, string Message)[] endings)
    {
        (Canvas victory, Canvas defeat) = (TankMenus.Victory(), TankMenus.Defeat());
        // The array is filled before the loop, since each verdict refers to the others. A lazy
        // query would place new messages each time it was read.
        Event[] verdicts = [.. endings.Select(ending => Say(ending.Cue, ending.Message, ending.IsWon ? Theme.Success : Theme.Danger))];
        foreach ((Event verdict, bool isWon) in verdicts.Zip(endings.Select(ending => ending.IsWon)))
        {
            // Starts disabled and is listed with its verdict, so that the 2.5 seconds count from
            // the verdict and not from the start of the mission.
            var screen = new Event { Event_Type = Event.ShowResult, Result_Canvas = isWon ? victory : defeat, IsEnabled = false };
            verdict.Disabled_Events = [Add("Result", After(ResultDelay), screen)];
            // With three endings, each verdict lists the other two, so a win cannot be followed by
            // a defeat.
            verdict.Useless_Events = [.. verdicts.Where(other => other != verdict)];
        }
    }

    private Event AddSpawn(Place place, Cue cue)
    {
        // Takes the first tank of the place, so a place needs at least one.
        Event spawn = Add(place.Name, cue, new Event { Key_Name = place.Name, Prefab_Object = place.Tanks[0] });
        spawn.Transform.Pose = place.Pose;
        return spawn;
    }

    private Event Add(string name, Cue cue, Event happening)
    {
        // The trigger is set before the component joins its object, so the event already has it
        // when it is created there.
        cue(happening);
        return _events.AddChild(name).Add(happening);
    }
}
