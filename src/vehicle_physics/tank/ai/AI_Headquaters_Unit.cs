/*
 * Keeps a list of helpers for each side and hands out targets. Helpers add and remove themselves.
 * When Order_Interval has passed, or when an AI finds its target wrecked, Give_Order goes through
 * both sides and passes the choice of NearestInSight to AI_Unit.Set_Target.
 */
namespace Pelloran.Ironrut;

/// <summary>Knows the tanks of each side in a scene, and gives each idle AI the nearest enemy that it can see.</summary>
public sealed class AI_Headquaters_Unit : SceneUnit<AI_Headquaters_Unit>
{
    public float Order_Interval = 3f;

    private float orderCount;

    public List<AI_Headquaters_Helper_Unit> Friendly_Tanks_List { get; } = [];

    public List<AI_Headquaters_Helper_Unit> Hostile_Tanks_List { get; } = [];

    public void Receive_Helpers(AI_Headquaters_Helper_Unit helper) => SideOf(helper)?.Add(helper);

    /// <summary>
    /// The list is found by the side the helper has now, so its Relationship must be the same as
    /// when it was added.
    /// </summary>
    public void Remove_From_List(AI_Headquaters_Helper_Unit helper) => SideOf(helper)?.Remove(helper);

    public void Give_Order()
    {
        Assign_Target(Friendly_Tanks_List, Hostile_Tanks_List);
        Assign_Target(Hostile_Tanks_List, Friendly_Tanks_List);
    }

    protected override void EachFrame() => Count_Order_Interval();

    private static void Assign_Target(List<AI_Headquaters_Helper_Unit> side, List<AI_Headquaters_Helper_Unit> enemies)
    {
        foreach (AI_Headquaters_Helper_Unit tank in side)
        {
            // Tanks that share their commander's target, or already see their own, are left alone.
            if (tank.AI_Script is { IsReady: true, Is_Sharing_Target: false, Detect_Flag: false, Settings_Script.No_Attack: false } ai
                && NearestInSight(ai, tank.Body_Transform!.Position, enemies) is { } enemy)
            {
                ai.Set_Target(enemy);
            }
        }
    }

    private static AI_Headquaters_Helper_Unit? NearestInSight(AI_Unit ai, Vector3 from, List<AI_Headquaters_Helper_Unit> enemies)
    {
        AI_Headquaters_Helper_Unit? choice = null;
        // Infinity lets a tank that was just hit pick an enemy at any distance.
        float best = ai.Wakeful_Flag ? float.PositiveInfinity : ai.Settings_Script.Visibility_Radius;
        foreach (AI_Headquaters_Helper_Unit enemy in enemies)
        {
            if (enemy.Body_Transform.IfAlive() is not { } hull || hull.IsWreck())
                continue;

            float distance = Vector3.Distance(from, hull.Position);
            // Distance is tested first, so the line of sight is checked only for an enemy that
            // could win. With visible enemies at 100, 60 and 80, the second wins and the third is
            // not checked.
            if (distance <= best && ai.Check_for_Assigning(enemy))
                (choice, best) = (enemy, distance);
        }

        return choice;
    }

    private void Count_Order_Interval()
    {
        orderCount += Clock.DeltaTime;
        if (orderCount <= Order_Interval)
            return;

        orderCount = 0f;
        Give_Order();
    }

    private List<AI_Headquaters_Helper_Unit>? SideOf(AI_Headquaters_Helper_Unit helper) => helper.ID_Script?.Relationship switch
    {
        ID_Settings_Unit.Friendly => Friendly_Tanks_List,
        ID_Settings_Unit.Hostile => Hostile_Tanks_List,
        _ => null,
    };
}
