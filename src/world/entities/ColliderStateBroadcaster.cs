/*
 * Raises OnDisabled and OnDestroyed with its collider when the component itself is disabled or
 * destroyed. CollidersContainer adds one to a live collider that has none, and calls
 * TryNotifyAboutDisabled after switching a collider off.
 */
namespace Game.InteractiveSystem;

using Tarnwick.Engine.Physics;

/// <summary>Reports that one collider of its object was disabled or destroyed.</summary>
public sealed class ColliderStateBroadcaster : Component
{
    [Authored] internal Collider? _selfCollider;

    public delegate void Disabled(Collider collider);

    public delegate void Destroyed(Collider collider);

    public event Disabled? OnDisabled;

    public event Destroyed? OnDestroyed;

    public Collider SelfCollider => _selfCollider ??= Require<Collider>();

    public void Init(Collider collider) => _selfCollider = collider;

    public void TryNotifyAboutDisabled()
    {
        // A collider that is still enabled raises nothing.
        if (!SelfCollider.IsEnabled)
            OnDisabled?.Invoke(SelfCollider);
    }

    protected override void WhenDisabled() => OnDisabled?.Invoke(SelfCollider);

    protected override void WhenDestroyed() => OnDestroyed?.Invoke(SelfCollider);
}
