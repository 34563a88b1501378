/*
 * Puts together four example crafts as plans of joined parts. A method starts an empty plan, lets
 * AddAxles lay the front and rear parts, passes both to AddWheels, and then hangs the rest of the
 * craft on them. Adding a part returns it, and later calls name it as the part they join to, so a
 * part must be in the plan before anything hangs on it. Positions share one frame for the whole
 * craft and are not offsets from the parent, with +Z towards the front.
 */
namespace Tarnwick.Data.Workshop;

using Tarnwick.Data.Crafts;
using static Tarnwick.Data.Crafts.BuiltInCrafts;
using static Tarnwick.Data.Crafts.CraftModules;
using static Tarnwick.Data.Crafts.CraftParts;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The crafts of the seed mods.</summary>
internal static class SeedCrafts
{
    public static CraftPlan RocketSled()
    {
        var plan = new CraftPlan("Rocket Sled");
        (CraftPlan.Part front, CraftPlan.Part rear) = AddAxles(plan);
        AddWheels(plan, front, rear);
        plan.Add(Nose, front, V(0f, 0.25f, 1.25f), Vector3.Forward);
        plan.AddPair(Slope, front, V(0.5f, 0.5f, 1f), Vector3.Up);
        plan.AddPair(Turbine, rear, V(0.5f, 0.5f, -1f), Vector3.Up);
        // AddTail is an argument here, so it runs first and the tail is in the plan before the
        // turbine joins it.
        plan.Add(Turbine, AddTail(plan, rear), V(0f, 0.5f, -1.5f), Vector3.Up);
        return plan;
    }

    public static CraftPlan Centipede()
    {
        var plan = new CraftPlan("Centipede");
        (CraftPlan.Part front, CraftPlan.Part rear) = AddAxles(plan);
        AddWheels(plan, front, rear);
        // The chain grows forward through z = 1.25, 1.75 and 2, in the craft's frame. Moving the
        // neck therefore means moving the head and what it carries too.
        CraftPlan.Part neck = plan.Add(Block, front, V(0f, 0.25f, 1.25f), Vector3.Forward);
        CraftPlan.Part head = plan.Add(Crossbar, neck, V(0f, 0.25f, 1.75f), Vector3.Forward);
        CraftPlan.Part tail = plan.Add(Crossbar, AddTail(plan, rear), V(0f, 0.25f, -1.75f), Vector3.Back);
        plan.AddPair(SteeringWheel, head, V(0.75f, 0.25f, 2f), Vector3.Right);
        plan.AddPair(Wheel, tail, V(0.75f, 0.25f, -2f), Vector3.Right);
        plan.AddPair(Headlamp, head, V(0.5f, 0.5f, 2f), Vector3.Up);
        plan.Add(Spoiler, tail, V(0f, 0.5f, -2f), Vector3.Up);
        return plan;
    }

    public static CraftPlan Buzzsaw()
    {
        var plan = new CraftPlan("Buzzsaw");
        (CraftPlan.Part front, CraftPlan.Part rear) = AddAxles(plan);
        AddWheels(plan, front, rear);
        plan.Add(Saw, plan.Add(Block, front, V(0f, 0.25f, 1.25f), Vector3.Forward), V(0f, 0.25f, 1.75f), Vector3.Forward);
        plan.AddPair(Saw, front, V(0.5f, 0.5f, 1f), Vector3.Up);
        plan.Add(Spoiler, AddTail(plan, rear), V(0f, 0.5f, -1.5f), Vector3.Up);
        return plan;
    }

    public static CraftPlan Grasshopper()
    {
        var plan = new CraftPlan("Grasshopper");
        (CraftPlan.Part front, CraftPlan.Part rear) = AddAxles(plan);
        AddWheels(plan, front, rear);
        // The two propellers stand at z = 1.5 and -1.5. Shifting one alone puts their lift off
        // centre.
        plan.Add(Propeller, plan.Add(Block, front, V(0f, 0.25f, 1.25f), Vector3.Forward), V(0f, 0.5f, 1.5f), Vector3.Up);
        plan.Add(Propeller, AddTail(plan, rear), V(0f, 0.5f, -1.5f), Vector3.Up);
        return plan;
    }
}
