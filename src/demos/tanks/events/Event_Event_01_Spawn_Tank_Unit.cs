/*
 * Replaces the base's immediate action with a routine: it waits for a clear spot, creates the tank
 * as a child of this object, copies the plan onto it and then removes the event's own components.
 * As the tank hangs under this object, other events that name this transform find the plan before
 * the spawn and the tank after it.
 */
namespace Pelloran.Ironrut;

/// <summary>Brings a tank on as soon as there is room. The event's object stays, as the tank's root.</summary>
internal sealed class Event_Event_01_Spawn_Tank_Unit : Event_Event_00_Base_Unit
{
    /// <summary>
    /// Checked while the event is prepared, so Act can count on a prefab having been assigned.
    /// </summary>
    protected override string? Complaint =>
        eventControllerScript.Prefab_Object is null ? "cannot be executed, because the 'Tank PrefabReference' is not assigned." : null;

    /// <summary>
    /// The base version is not called, since it may destroy the object, and the tank with it.
    /// </summary>
    public override void Execute_Event() => StartRoutine(Check_Spawning_Point());

    protected override void Act()
    {
        Event_Controller_Unit plan = eventControllerScript;
        SceneObject tank = plan.Prefab_Object!.Instantiate(Transform.Position, Transform.Rotation, Transform);
        // Each of these components is optional; a prefab without one just misses those settings.
        if (tank.Get<ID_Settings_Unit>() is { } id)
            (id.Tank_ID, id.Relationship) = (plan.Tank_ID, plan.Relationship);

        if (tank.Get<Special_Settings_Unit>() is { } special)
            (special.Attack_Multiplier, special.Defence_Multiplier) = (plan.Attack_Multiplier, plan.Defence_Multiplier);

        if (tank.Get<Respawn_Controller_Unit>() is { } respawn)
            SetUp(respawn, plan);

        if (tank.Get<AI_Settings_Unit>() is { } ai)
            SetUp(ai, plan);
    }

    private static void SetUp(Respawn_Controller_Unit respawn, Event_Controller_Unit plan)
    {
        (respawn.This_Prefab, respawn.Respawn_Times) = (plan.Prefab_Object, plan.Respawn_Times);
        (respawn.Auto_Respawn_Interval, respawn.Remove_After_Death) = (plan.Auto_Respawn_Interval, plan.Remove_After_Death);
        (respawn.Respawn_Point_Pack, respawn.Respawn_Target) = (plan.Respawn_Point_Pack, plan.Respawn_Target);
        if (plan.Remove_After_Death)
            respawn.Remove_Interval = plan.Remove_Interval;
    }

    private static void SetUp(AI_Settings_Unit ai, Event_Controller_Unit plan)
    {
        plan.Orders.GiveTo(ai);
        (ai.Patrol_Speed_Rate, ai.Combat_Speed_Rate) = (plan.Patrol_Speed_Rate, plan.Combat_Speed_Rate);
        (ai.Commander, ai.AI_State_Text, ai.Tank_Name) = (plan.Commander, plan.AI_State_Text, plan.Tank_Name);
    }

    private IEnumerator<Wait> Check_Spawning_Point()
    {
        yield return Wait.For(SpawnSpot.WaitUntilClear(() => Transform.Position, Transform));
        Act();
        // Comes last, because Act still reads the plan from the controller that this destroys.
        Disarm();
    }
}
