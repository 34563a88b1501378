/*
 * Turns notes of touching colliders into the three kinds of report named in the constructor.
 * Callers Note each pair during a step, then call Deliver once, which reports, keeps or closes the
 * pairs and resets their marks for the next step. A pair sits in both the dictionary and the list
 * until it ends, and its object is then reused through the spare stack. Gather fills the shared
 * listener list, and Tell empties it again.
 */
namespace Tarnwick.Engine.Physics;

/// <summary>Remembers which colliders touched in the last step, and turns that into reports of beginning, lasting and ending.</summary>
internal sealed class PairBook(ContactHooks begins, ContactHooks lasts, ContactHooks ends)
{
    private readonly Dictionary<(int, int), Pair> _byColliders = [];
    private readonly List<Pair> _pairs = [];
    private readonly Stack<Pair> _spare = [];
    private readonly List<Component> _listeners = [];

    public bool IsNoted(Collider a, Collider b) => _byColliders.TryGetValue(KeyOf(a, b), out Pair? pair) && pair.IsTouching;

    /// <summary>Notes that two colliders touch in this step.</summary>
    public Pair Note(Collider a, Collider b)
    {
        if (!_byColliders.TryGetValue(KeyOf(a, b), out Pair? pair))
        {
            pair = _spare.Count > 0 ? _spare.Pop() : new Pair();
            (pair.First, pair.Second, pair.IsNew) = (a, b, true);
            _byColliders.Add(KeyOf(a, b), pair);
            _pairs.Add(pair);
        }

        // Only the first note in a step empties the manifold, so further contacts of the same pair
        // add to it. The bodies taken here also serve the report of its ending.
        if (!pair.IsTouching)
        {
            (pair.FirstBody, pair.SecondBody, pair.IsTouching) = (pair.First.Carrier, pair.Second.Carrier, true);
            pair.Manifold = default;
        }

        return pair;
    }

    /// <summary>Reports on every pair. One that was not noted has ended, unless <paramref name="isDormant"/> excuses it.</summary>
    public void Deliver(Func<Pair, bool>? isDormant = null)
    {
        int kept = 0;
        for (int index = 0; index < _pairs.Count; index++)
        {
            Pair pair = _pairs[index];
            if (pair.IsTouching)
                Report(pair, pair.IsNew ? begins : lasts);

            // A dormant pair stays without a report. Noted in step 1, asleep in step 2 and noted
            // again in step 3, it gives begins, nothing, then lasts. Kept pairs move forward over
            // closed ones, which leaves the surplus at the tail.
            if (pair.IsTouching || isDormant?.Invoke(pair) == true)
                _pairs[kept++] = pair;
            else
                Close(pair);

            pair.IsTouching = pair.IsNew = false;
        }

        _pairs.RemoveRange(kept, _pairs.Count - kept);
    }

    public void Clear()
    {
        _byColliders.Clear();
        _pairs.Clear();
    }

    /// <summary>
    /// Serials 7 and 3 give (3, 7) in either order, so a pair has one entry whichever collider
    /// comes first.
    /// </summary>
    private static (int, int) KeyOf(Collider a, Collider b) => (Math.Min(a.Serial, b.Serial), Math.Max(a.Serial, b.Serial));

    private void Close(Pair pair)
    {
        // The ending is reported with no points. The key must be removed while the colliders are
        // still set, as it is built from their serials.
        pair.Manifold = default;
        if (pair.First.IsRunning && pair.Second.IsRunning)
            Report(pair, ends);

        _byColliders.Remove(KeyOf(pair.First, pair.Second));
        (pair.First, pair.Second, pair.FirstBody, pair.SecondBody) = (null!, null!, null, null);
        _spare.Push(pair);
    }

    private void Report(Pair pair, ContactHooks hook)
    {
        // The manifold is as the second collider sees it, so the first gets it mirrored.
        if (Gather(pair.First, pair.FirstBody, hook))
            Tell(hook, new Contact(pair.First, pair.Second, pair.SecondBody, pair.Manifold, isMirrored: true));

        if (Gather(pair.Second, pair.SecondBody, hook))
            Tell(hook, new Contact(pair.Second, pair.First, pair.FirstBody, pair.Manifold, isMirrored: false));
    }

    /// <summary>Lists the listeners first, since they may add and remove components.</summary>
    private bool Gather(Collider collider, Body? body, ContactHooks hook)
    {
        Gather(collider.SceneObject, hook);
        // Without this comparison, a collider on its body's own object would have its listeners
        // told twice.
        if (body is not null && body.SceneObject != collider.SceneObject)
            Gather(body.SceneObject, hook);

        return _listeners.Count > 0;
    }

    private void Gather(SceneObject receiver, ContactHooks hook)
    {
        if ((receiver.ContactHooks & hook) == 0 || !receiver.IsActiveInScene)
            return;

        foreach (Component component in receiver.Components)
        {
            if ((component.ContactHooks & hook) != 0)
                _listeners.Add(component);
        }
    }

    private void Tell(ContactHooks hook, in Contact contact)
    {
        foreach (Component listener in _listeners)
        {
            // A listener told earlier may have destroyed this one.
            if (listener.IsAlive())
                listener.Report(hook, contact);
        }

        _listeners.Clear();
    }

    /// <summary>Two colliders that touch. The manifold is as the second sees it.</summary>
    public sealed class Pair
    {
        public Collider First = null!;
        public Collider Second = null!;
        public Body? FirstBody;
        public Body? SecondBody;
        public Manifold Manifold;
        public bool IsNew;
        public bool IsTouching;
    }
}
