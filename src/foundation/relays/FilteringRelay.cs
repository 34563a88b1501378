using Tarnwick.Engine.Physics;

/// <summary>A relay that takes only some layers, rests after each catch and remembers what touches it. Ends are never filtered.</summary>
public abstract class FilteringRelay : Component
{
    [Authored] internal LayerMask collidingLayerMask;
    [Authored] internal bool _useCooldown = true;
    [Authored] internal float _cooldown = 0.1f;
    [Authored] internal bool _storeCatchedColliders = true;
    [Authored] internal bool _sendEvents = true;

    private readonly List<Collider> _catchedColliders = [];
    private float _readyAt = float.MinValue;

    public bool IsUsingCooldown => _useCooldown;

    public bool IsOnCooldown => Clock.Time < _readyAt;

    public void EnableCooldown() => _readyAt = Clock.Time + _cooldown;

    public void RemoveColliderFromCatchedColliders(Collider collider) => _catchedColliders.Remove(collider);

    protected bool IsOnAllowedLayer(Collider other) => collidingLayerMask.Contains(other.SceneObject.Layer);

    protected bool IsReadyToCatch(Collider other) => !IsOnCooldown && IsOnAllowedLayer(other);

    /// <summary>Forgets colliders that vanished without an end being reported, and says whether any is left.</summary>
    protected bool IsTouched()
    {
        _catchedColliders.RemoveAll(static other => !other.IsRunning);
        return _catchedColliders.Count > 0;
    }

    /// <returns>Whether to raise the event.</returns>
    protected bool Catch(Collider other)
    {
        if (!IsReadyToCatch(other))
            return false;

        if (_useCooldown)
            EnableCooldown();
        if (_storeCatchedColliders)
            _catchedColliders.Add(other);
        return _sendEvents;
    }

    /// <returns>Whether to raise the event.</returns>
    protected bool Release(Collider other)
    {
        RemoveColliderFromCatchedColliders(other);
        return _sendEvents;
    }

    protected override void WhenDisabled() => _catchedColliders.Clear();
}
