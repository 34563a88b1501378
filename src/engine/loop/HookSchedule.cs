/*
 * Starts waiting components and calls repeating hooks, through one HookList for each hook and run
 * order. Add puts a component in its lists at once and queues it if it has not started. Run
 * empties that queue first, then walks the lists from the lowest order up.
 */
namespace Tarnwick.Engine;

/// <summary>Knows which components are waiting to start and which want a call each step or frame.</summary>
internal static class HookSchedule
{
    private static readonly HookList[][] Lists = [[], [], []];
    private static readonly PriorityQueue<Component, (int Order, long Place)> Newcomers = new();
    private static long _newcomersSoFar;

    public static void Add(Component component)
    {
        // The running number settles ties, because PriorityQueue keeps no order among equal
        // priorities.
        if (!component.HasStarted)
            Newcomers.Enqueue(component, (component.Traits.Order, _newcomersSoFar++));
        foreach (Hook hook in component.Traits.RepeatingHooks)
            ListFor(hook, component.Traits.Order).Add(component);
    }

    public static void Remove(Component component)
    {
        foreach (Hook hook in component.Traits.RepeatingHooks)
            ListFor(hook, component.Traits.Order).Remove(component);
    }

    public static void Run(Hook hook)
    {
        StartNewcomers();
        foreach (HookList list in Lists[(int)hook])
            list.Run();
    }

    public static void StartNewcomers()
    {
        while (Newcomers.TryDequeue(out Component? component, out _))
            component.StartIfDue();
    }

    private static HookList ListFor(Hook hook, int order)
    {
        foreach (HookList list in Lists[(int)hook])
        {
            if (list.Order == order)
                return list;
        }

        var added = new HookList(hook, order);
        // Replaces the array instead of changing it, so a walk under way in Run goes on over the
        // old one and meets the new list next time.
        Lists[(int)hook] = [.. Lists[(int)hook].Append(added).OrderBy(list => list.Order)];
        return added;
    }
}
