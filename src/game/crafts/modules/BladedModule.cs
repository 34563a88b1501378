/*
 * Turns contacts on the blades into Hitted events, from Init, which subscribes Strike to the
 * collision observer, until Dispose.
 */
namespace CodeBase.Gameplay.Crafts;

using Game.WeaponSystem;
using Tarnwick.Engine.Physics;
using Capabilities = Game.InteractiveSystem;

/// <summary>A powered module whose blades strike what they touch while they turn.</summary>
public abstract class BladedModule : PoweredModule, IHittable
{
    [Authored] internal Capabilities.CollidersContainer _hitColliders = null!;
    [Authored] internal CollisionObserver _collisionObserver = null!;

    public event Action<HitData>? Hitted;

    public List<IReactor<IHittable>> Reactors { get; set; } = [];

    public bool Hit(Capabilities.CollidersContainer? ignored) => false;

    public override void Init(Capabilities.IInteractable initData)
    {
        base.Init(initData);
        Reactors.ForEach(reactor => reactor.Init(this));
        // Pair each Init with one Dispose: a second Init in between would subscribe Strike twice,
        // and one contact would raise Hitted twice.
        _collisionObserver.CollisionEnter += Strike;
    }

    public override void Dispose()
    {
        Reactors.ForEach(reactor => reactor.Dispose());
        _collisionObserver.CollisionEnter -= Strike;
    }

    private void Strike(Contact contact)
    {
        // A contact on a collider outside _hitColliders raises nothing, even while the blades
        // turn.
        if (IsActive && _hitColliders.ContainsCollider(contact.OwnCollider))
            Hitted?.Invoke(new HitData(contact.Point, contact.Normal, contact.Collider));
    }
}
