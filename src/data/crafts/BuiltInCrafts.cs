/*
 * Describes ready-made crafts as plans, in which each part is added to an earlier one at a place
 * and facing a direction. Places are measured in the craft's own frame, not from the parent, and
 * lie on the face where the new part is mounted. Each craft starts with the two crossbars of
 * AddAxles and hangs its wheels, hovers or rotors on them.
 */
namespace Tarnwick.Data.Crafts;

using static Tarnwick.Data.Crafts.CraftModules;
using static Tarnwick.Data.Crafts.CraftParts;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The crafts that come with the game.</summary>
public static class BuiltInCrafts
{
    public static CraftPlan Buggy()
    {
        var plan = new CraftPlan("Buggy");
        (CraftPlan.Part front, CraftPlan.Part rear) = AddAxles(plan);
        AddWheels(plan, front, rear);
        plan.Add(Nose, front, V(0f, 0.25f, 1.25f), Vector3.Forward);
        plan.AddPair(Headlamp, front, V(0.5f, 0.5f, 1f), Vector3.Up);
        // C# runs AddTail first, so the tail block is in the plan before the spoiler that stands
        // on it. The block starts at z = -1.25, and the spoiler sits on top of it at -1.5.
        plan.Add(Spoiler, AddTail(plan, rear), V(0f, 0.5f, -1.5f), Vector3.Up);
        return plan;
    }

    public static CraftPlan Hovercraft()
    {
        var plan = new CraftPlan("Hovercraft");
        (CraftPlan.Part front, CraftPlan.Part rear) = AddAxles(plan);
        plan.AddPair(Hover, front, V(0.5f, 0f, 1f), Vector3.Down);
        plan.AddPair(Hover, rear, V(0.5f, 0f, -1f), Vector3.Down);
        plan.AddPair(Turbine, rear, V(0.75f, 0.25f, -1f), Vector3.Right);
        plan.Add(Nose, front, V(0f, 0.25f, 1.25f), Vector3.Forward);
        plan.AddPair(Slope, front, V(0.5f, 0.5f, 1f), Vector3.Up);
        return plan;
    }

    public static CraftPlan Lumberjack()
    {
        var plan = new CraftPlan("Lumberjack");
        (CraftPlan.Part front, CraftPlan.Part rear) = AddAxles(plan);
        AddWheels(plan, front, rear);
        CraftPlan.Part shoulder = plan.Add(Hinge, front, V(0f, 0.5f, 1f), Vector3.Up);
        // Heights count from the craft, not from the part below, so each link of the arm adds 0.5:
        // hinge at 0.5, piston at 1, saw at 1.5.
        CraftPlan.Part arm = plan.Add(Piston, shoulder, V(0f, 1f, 1f), Vector3.Up);
        plan.Add(Saw, arm, V(0f, 1.5f, 1f), Vector3.Up);
        plan.AddPair(Headlamp, front, V(0.5f, 0.5f, 1f), Vector3.Up);

        // These keep the tail down when the arm is out.
        plan.AddPair(Block, rear, V(0.5f, 0.5f, -1f), Vector3.Up);
        AddTail(plan, rear);
        return plan;
    }

    public static CraftPlan Skyhopper()
    {
        var plan = new CraftPlan("Skyhopper");
        (CraftPlan.Part front, CraftPlan.Part rear) = AddAxles(plan);
        foreach ((CraftPlan.Part axle, float z) in new[] { (front, 1f), (rear, -1f) })
        {
            foreach (float side in new[] { 1f, -1f })
            {
                // The side flips both place and direction. For -1 the block sits at x = -0.75
                // facing left, and its propeller stands on top at x = -1.
                CraftPlan.Part outrigger = plan.Add(Block, axle, V(0.75f * side, 0.25f, z), Vector3.Right * side);
                plan.Add(Propeller, outrigger, V(side, 0.5f, z), Vector3.Up);
            }
        }

        return plan;
    }

    internal static (CraftPlan.Part Front, CraftPlan.Part Rear) AddAxles(CraftPlan plan) => (
        plan.Add(Crossbar, plan.Seat, V(0f, 0.25f, 0.75f), Vector3.Forward),
        plan.Add(Crossbar, plan.Seat, V(0f, 0.25f, -0.75f), Vector3.Back));

    internal static CraftPlan.Part AddTail(CraftPlan plan, CraftPlan.Part rear) =>
        plan.Add(Block, rear, V(0f, 0.25f, -1.25f), Vector3.Back);

    internal static void AddWheels(CraftPlan plan, CraftPlan.Part front, CraftPlan.Part rear)
    {
        plan.AddPair(SteeringWheel, front, V(0.75f, 0.25f, 1f), Vector3.Right);
        plan.AddPair(Wheel, rear, V(0.75f, 0.25f, -1f), Vector3.Right);
    }
}
