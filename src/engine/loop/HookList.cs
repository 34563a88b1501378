namespace Tarnwick.Engine;

using System.Runtime.CompilerServices;

/// <summary>The running components of one run order that have one repeating hook, in the order they were enabled.</summary>
internal sealed class HookList(Hook hook, int order)
{
    public static readonly (Hook Hook, string Method)[] Repeating =
        [(Hook.PhysicsStep, "EachPhysicsStep"), (Hook.Frame, "EachFrame"), (Hook.AfterUpdates, "AfterUpdates")];

    // A component that leaves makes a gap, closed before the next walk, so that hooks may enable and disable freely.
    private readonly List<Component?> _members = [];
    private bool _hasGaps;

    public int Order { get; } = order;

    public void Add(Component component)
    {
        component.HookPlaces[(int)hook] = _members.Count;
        _members.Add(component);
    }

    public void Remove(Component component)
    {
        _members[component.HookPlaces[(int)hook]] = null;
        _hasGaps = true;
    }

    public void Run()
    {
        if (_hasGaps)
            CloseGaps();

        for (int i = 0, count = _members.Count; i < count; i++)
        {
            if (_members[i] is { HasStarted: true } component)
                component.Call(hook);
        }
    }

    private void CloseGaps()
    {
        _members.RemoveAll(static member => member is null);
        for (int i = 0; i < _members.Count; i++)
            _members[i]!.HookPlaces[(int)hook] = i;
        _hasGaps = false;
    }

    [InlineArray(3)]
    public struct Places
    {
        private int _first;
    }
}
