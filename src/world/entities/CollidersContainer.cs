/*
 * Keeps solid colliders and triggers in two lists, filled by the template or by TryFindColliders,
 * and runs group operations over them. Those operations read their own lists through Live, which
 * passes over destroyed colliders, while SetEnabled and SetIgnored do the shared work of switching
 * and pairing. When the component starts, it gives the colliders listed by then a
 * ColliderStateBroadcaster, which SetEnabled later uses to report those it switches off. The
 * bounds are stored, so a change to the colliders shows in them only after a new CalculateBounds.
 */
namespace Game.InteractiveSystem;

using Tarnwick.Engine.Physics;

/// <summary>A group of colliders that are switched, measured and made to ignore others together. Destroyed ones are skipped.</summary>
public sealed class CollidersContainer : Component
{
    private const string MissingCollider = "Collider in list is null, continue.";

    [Authored] internal Transform? _transformToFindColliders;
    [Authored] internal List<Collider> _collidersInContainer = [];
    [Authored] internal List<Collider> _triggersInContainer = [];
    [Authored] internal bool _findDisabled;
    [Authored] internal Bounds _bounds;

    public IReadOnlyList<Collider> CollidersInContainer => _collidersInContainer;

    public IReadOnlyList<Collider> TriggersInContainer => _triggersInContainer;

    /// <summary>Around the solid colliders, as of the last <see cref="CalculateBounds"/>.</summary>
    public Bounds Bounds => _bounds;

    /// <summary>Makes every solid collider of one entity's containers pass through those of another's.</summary>
    public static void IgnoreBetween(IEnumerable<CollidersContainer> own, IReadOnlyList<CollidersContainer> others)
    {
        foreach (CollidersContainer container in own)
        {
            foreach (CollidersContainer other in others)
                other.ChangeColliderIgnoreStatusWithOtherContainer(container, true);
        }
    }

    /// <summary>
    /// Replaces both lists, so entries set by hand are lost, and attaches no broadcasters to what
    /// it finds.
    /// </summary>
    public void TryFindColliders()
    {
        ClearCollidersContainer();
        foreach (Collider collider in (_transformToFindColliders ?? Transform).GetAllInChildren<Collider>(_findDisabled))
            (collider.IsTrigger ? _triggersInContainer : _collidersInContainer).Add(collider);
        CalculateBounds();
    }

    public void ClearCollidersContainer()
    {
        _collidersInContainer.Clear();
        _triggersInContainer.Clear();
    }

    public void CalculateBounds()
    {
        Bounds? box = null;
        // The first live collider seeds the box, so the world origin is not drawn in: spans 2 to 3
        // and 5 to 6 on one axis give 2 to 6, not 0 to 6.
        foreach (Collider collider in Live(_collidersInContainer))
            box = box?.Including(collider.Bounds) ?? collider.Bounds;
        // With no live solid collider the previous bounds stay.
        _bounds = box ?? _bounds;
    }

    public void IgnoreSelf() => ChangeColliderIgnoreStatusWithOtherContainer(this, true);

    public void UnignoreSelf() => ChangeColliderIgnoreStatusWithOtherContainer(this, false);

    public void ActivateAllColliders() => SetEnabled(Live(_collidersInContainer, MissingCollider), true);

    public void DeactivateAllColliders() => SetEnabled(Live(_collidersInContainer, MissingCollider), false);

    public void ActivateAllTriggers() => SetEnabled(Live(_triggersInContainer), true);

    public void DeactivateAllTriggers() => SetEnabled(Live(_triggersInContainer), false);

    public void ChangeColliderIgnoreStatusWithOtherContainer(CollidersContainer other, bool ignoreCollisions) =>
        SetIgnored(_collidersInContainer, other, ignoreCollisions);

    /// <summary>
    /// Pairs these triggers with the other container's solid colliders, not with its triggers.
    /// </summary>
    public void ChangeTriggerIgnoreStatusWithOtherContainer(CollidersContainer other, bool ignoreCollisions) =>
        SetIgnored(_triggersInContainer, other, ignoreCollisions);

    public bool ContainsCollider(Collider collider) => _collidersInContainer.Contains(collider);

    /// <summary>Without solid colliders, the position itself.</summary>
    public Vector3 FindClosestPointOfColliders(Vector3 position) => Live(_collidersInContainer)
        .Select(collider => collider.ClosestPoint(position))
        .DefaultIfEmpty(position)
        .MinBy(point => Vector3.DistanceSquared(point, position));

    /// <summary>One entry for each solid collider. An object that has a sender keeps it.</summary>
    public List<DamageSender> AttachDamageSenders() =>
        [.. Live(_collidersInContainer, "Collider is null!").Select(collider => collider.SceneObject.GetOrAdd<DamageSender>())];

    /// <summary>
    /// Also removes senders that were on the objects before AttachDamageSenders ran.
    /// </summary>
    public void RemoveDamageSenders()
    {
        foreach (Collider collider in Live(_collidersInContainer))
            collider.Get<DamageSender>()?.DestroyComponent();
    }

    protected override void WhenStarted()
    {
        foreach (Collider collider in Live(_collidersInContainer.Concat(_triggersInContainer), MissingCollider))
        {
            // Init names the collider at once, since SelfCollider would otherwise settle on
            // whatever Require returns, and an object may carry several colliders.
            if (BroadcasterOf(collider) is null)
                collider.SceneObject.Add<ColliderStateBroadcaster>().Init(collider);
        }
    }

    /// <summary>
    /// Runs lazily, so each collider is checked as the caller's loop reaches it. The source list
    /// must not change during that loop, or its enumerator throws.
    /// </summary>
    private static IEnumerable<Collider> Live(IEnumerable<Collider> colliders, string? errorIfMissing = null)
    {
        foreach (Collider collider in colliders)
        {
            if (collider.IsAlive())
                yield return collider;
            else if (errorIfMissing is not null)
                Log.Error(errorIfMissing);
        }
    }

    private static ColliderStateBroadcaster? BroadcasterOf(Collider collider) =>
        collider.GetAll<ColliderStateBroadcaster>().Find(broadcaster => broadcaster.SelfCollider == collider);

    private static void SetEnabled(IEnumerable<Collider> colliders, bool enabled)
    {
        foreach (Collider collider in colliders)
        {
            // The flag is set first, because TryNotifyAboutDisabled reads it and stays silent for
            // an enabled collider.
            collider.IsEnabled = enabled;
            if (!enabled)
                BroadcasterOf(collider)?.TryNotifyAboutDisabled();
        }
    }

    private static void SetIgnored(List<Collider> colliders, CollidersContainer other, bool ignore)
    {
        foreach (Collider own in Live(colliders))
        {
            foreach (Collider theirs in other._collidersInContainer)
            {
                // Skips a collider paired with itself, which comes up when IgnoreSelf passes this
                // container as the other. Three live colliders then give nine pairings, of which
                // six reach IgnorePair, each pair from both sides.
                if (theirs.IsAlive() && theirs != own)
                    PhysicsWorld.IgnorePair(own, theirs, ignore);
            }
        }
    }
}
