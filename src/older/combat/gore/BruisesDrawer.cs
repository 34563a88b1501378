/*
 * Listens to collision senders while enabled and paints bruise brushes onto one body surface at
 * the point of contact. Bruise filters the contacts, PaintOnColliders does the painting and can
 * also be called directly, and CoolDown then holds further collisions off for a short time. Bruise
 * and CoolDown share the routine handle and the set of the body's own colliders.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Painting;

/// <summary>Bruises a body where it hits something hard.</summary>
public sealed class BruisesDrawer : Component
{
    [Authored] internal PaintSurface _targetBodyPaintable = null!;
    [Authored] internal CollidersContainer _ignoredCollidersContainer = null!;
    [Authored] internal PaintBrush[] _bruiseDecals = [];
    [Authored] internal List<ICollisionEnter> _collisionSenders = [];
    [Authored] internal float _minMagnitude;

    /// <summary>In real seconds, so that slow motion does not stretch it.</summary>
    [Authored] internal float _period = 0.1f;
    [Authored] internal LayerMask _layerMask;

    private readonly HashSet<Collider> _catchedColliders = [];
    private Routine? _waitingForReady;

    /// <summary>
    /// True from a bruise until its cool-down routine ends, so with a period of 0.1 a contact 0.05
    /// seconds later is dropped.
    /// </summary>
    public bool IsBussy => _waitingForReady is { IsRunning: true };

    public void PaintOnColliders(Vector3 point, Vector3 normal)
    {
        // Leaving here skips the paint alone; Bruise starts its cool-down all the same.
        if (!_targetBodyPaintable.IsActive)
            return;

        foreach (PaintBrush bruise in _bruiseDecals)
            bruise.Paint(_targetBodyPaintable, point, Quaternion.Looking(normal));
    }

    protected override void WhenEnabled() => _collisionSenders.ForEach(sender => sender.CollisionEnter += Bruise);

    protected override void WhenDisabled() => _collisionSenders.ForEach(sender => sender.CollisionEnter -= Bruise);

    private void Bruise(Contact contact, ICollisionEnter sender)
    {
        Collider other = contact.Collider;
        if (IsBussy || !_layerMask.Contains(other.SceneObject.Layer) || _ignoredCollidersContainer.ContainsCollider(other))
            return;

        if (!_catchedColliders.Add(contact.OwnCollider) || contact.RelativeVelocity.Length() <= _minMagnitude)
            return;

        PaintOnColliders(contact.Point, contact.Normal);
        _waitingForReady = StartRoutine(CoolDown());
    }

    private IEnumerator<Wait> CoolDown()
    {
        yield return Wait.RealSeconds(_period);
        _catchedColliders.Clear();
    }
}
