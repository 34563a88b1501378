/*
 * Keeps the list of live root objects, the queue of elements awaiting destruction and the list of
 * roots made during a dormant build. Transforms and objects report each change of parent or
 * dormancy through RefreshRoot, which decides whether an object is listed; searches and NotifyAll
 * then start from that list. Doom only queues an element, and DestroyDoomed later destroys those
 * that are due.
 */
namespace Tarnwick.Engine;

/// <summary>Everything that is in the world now. Searches go depth first through the roots, oldest root first.</summary>
public static class Scene
{
    private static readonly LinkedList<SceneObject> RootList = [];
    /// <summary>
    /// Gives each root its node, so that removal needs no walk through the list. Both collections
    /// must change together, which ListRoot and RemoveRoot see to.
    /// </summary>
    private static readonly Dictionary<SceneObject, LinkedListNode<SceneObject>> RootNodes = [];
    private static readonly PriorityQueue<SceneElement, (double Due, long Place)> Doomed = new();
    private static long _doomedSoFar;
    private static List<SceneObject>? _beingBuilt;

    public static IReadOnlyCollection<SceneObject> Roots => RootList;

    internal static bool IsBuilding => _beingBuilt is not null;

    public static T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (SceneObject root in RootList)
        {
            // GetInChildren looks at its starting object even when that is inactive, so the root's
            // own switch has to be tested here.
            if ((includeInactive || root.IsActive) && root.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    public static List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        foreach (SceneObject root in RootList)
        {
            if (includeInactive || root.IsActive)
                root.CollectInChildren(found, includeInactive);
        }

        return found;
    }

    /// <summary>The first active object of that name, or at the end of a path such as "Tower/Roof".</summary>
    public static SceneObject? FindNamed(string path)
    {
        // Splits at the first slash only: "Tower/Roof/Flag" gives "Tower" and "Roof/Flag", and the
        // rest goes to Transform.Find. If one "Tower" has no active match, the next one is tried.
        string[] names = path.Split('/', 2);
        return ActiveObjects().Where(candidate => candidate.Name == names[0])
            .Select(start => names.Length == 1 ? start : start.Transform.Find(names[1])?.SceneObject)
            .FirstOrDefault(found => found is { IsActiveInScene: true });
    }

    public static SceneObject? FindTagged(string tag) => ActiveObjects().FirstOrDefault(candidate => candidate.Tag == tag);

    public static List<SceneObject> FindAllTagged(string tag) => [.. ActiveObjects().Where(candidate => candidate.Tag == tag)];

    /// <summary>Runs a function whose new objects stay dormant, and gives their roots.</summary>
    internal static List<SceneObject> BuildDormant(Action build)
    {
        // Builds can nest: the inner one collects into its own list, and the outer list comes back
        // even if the function throws.
        List<SceneObject>? outer = _beingBuilt;
        List<SceneObject> built = _beingBuilt = [];
        try
        {
            build();
        }
        finally
        {
            _beingBuilt = outer;
        }

        // Objects that were destroyed or given a parent during the build are no longer roots, so
        // they are dropped here.
        return built.FindAll(root => root.IsAlive() && root.Transform.Parent is null);
    }

    internal static void NoteBuilt(SceneObject root) => _beingBuilt?.Add(root);

    internal static void RefreshRoot(SceneObject candidate)
    {
        if (candidate.IsDormant || candidate.Transform.Parent is not null)
            RemoveRoot(candidate);
        else
            ListRoot(candidate);
    }

    internal static void ListRoot(SceneObject root)
    {
        if (!RootNodes.ContainsKey(root))
            RootNodes.Add(root, RootList.AddLast(root));
    }

    internal static void RemoveRoot(SceneObject root)
    {
        if (RootNodes.Remove(root, out LinkedListNode<SceneObject>? node))
            RootList.Remove(node);
    }

    /// <summary>
    /// Without a positive delay the due time is double.MinValue, which comes before every timed
    /// entry. The running number keeps elements with equal due times in the order they were doomed.
    /// </summary>
    internal static void Doom(SceneElement element, float delay) =>
        Doomed.Enqueue(element, (delay > 0f ? Clock.PreciseTime + delay : double.MinValue, _doomedSoFar++));

    internal static void DestroyDoomed()
    {
        // The queue is read afresh each time round, so whatever a destruction hook dooms without
        // delay still goes in this same pass.
        while (Doomed.TryPeek(out SceneElement? element, out (double Due, long) when) && when.Due <= Clock.PreciseTime)
        {
            Doomed.Dequeue();
            if (element is Component component)
                component.DestroyComponentNow();
            else
                element.SceneObject.DestroyNow();
        }
    }

    /// <summary>Destroys the scene's objects, and whatever their last hooks leave behind.</summary>
    internal static void Clear(bool lastingObjectsToo)
    {
        const int MostRounds = 8;
        for (int round = 0; round < MostRounds; round++)
        {
            // Copied with ToList because DestroyNow takes roots out of RootList. Hooks may add new
            // roots meanwhile, which the next round catches; the fixed number of rounds stops
            // hooks that keep spawning from looping forever.
            foreach (SceneObject root in RootList.Where(root => lastingObjectsToo || !root.OutlivesScenes).ToList())
                root.DestroyNow();
        }

        if (lastingObjectsToo)
            Doomed.Clear();
    }

    internal static void NotifyAll(Hook hook)
    {
        // FindAll finishes its list before the first hook runs, so hooks may change the tree.
        foreach (Component component in FindAll<Component>())
            component.Notify(hook);
    }

    private static IEnumerable<SceneObject> ActiveObjects() =>
        RootList.SelectMany(root => root.Transform.Tree()).Select(node => node.SceneObject).Where(candidate => candidate.IsActiveInScene);
}
