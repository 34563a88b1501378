/*
 * Bridges an entity's explosion to the reactor components beside it. Explode, or a touch on the
 * plate, sets off the inner explosion; its report comes back through PassOn, which converts the
 * data and raises Exploded for the reactors.
 */
namespace Game.ExplodeableSystem;

using Charges = Game.ExplosionSystem;

/// <summary>Goes off once, and tells the reactors on its object, in their order, what its entity's explosion has reached.</summary>
public sealed class ExplosiveCharge : Component, IExplodeable
{
    [Authored] internal Charges.Explodeable _explosion = null!;

    /// <summary>Sets the charge off when something touches it.</summary>
    [Authored] internal CollisionObserver? _pressurePlate;

    /// <summary>
    /// Set on the first report and not cleared, so enabling the component again does not rearm the
    /// charge.
    /// </summary>
    private bool _isSpent;

    public event Action<ExplosionData>? Exploded;

    public void Explode()
    {
        if (!_isSpent)
            _explosion.Explode();
    }

    protected override void WhenEnabled()
    {
        _explosion.Exploded += PassOn;
        _pressurePlate?.CollisionEnter += Press;
        // Handlers run in the order they subscribe, so the order of the components decides the
        // order of the effects.
        GetAll<ExplosionReactor>().ForEach(reactor => reactor.Init(this));
    }

    protected override void WhenDisabled()
    {
        _explosion.Exploded -= PassOn;
        _pressurePlate?.CollisionEnter -= Press;
        GetAll<ExplosionReactor>().ForEach(static reactor => reactor.Dispose());
    }

    private void Press(Tarnwick.Engine.Physics.Contact contact) => Explode();

    private void PassOn(Charges.ExplosionData blast)
    {
        if (_isSpent)
            return;

        // Marked before the reactors run, so one that calls Explode again starts nothing new.
        _isSpent = true;
        ExplosionContact[] contacts = Array.ConvertAll(blast.ExplosionContacts, static hit => new ExplosionContact(
            hit.Rigidbody, hit.Collider, hit.ContactPosition, hit.ContactNormal, hit.ExplosionCenter, hit.DistanceToExplosionCenter));
        // The cast goes by number, so both position enums must keep matching values.
        Exploded?.Invoke(new ExplosionData(blast.ExplosionPosition, blast.ExplosionRadius, contacts, (ExplodePositionType)blast.ExplodePositionType));
    }
}
