namespace CodeBase.Gameplay.Entities.Traps;

using CodeBase.Gameplay.Entities.Building;
using Game.WeaponSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using CollidersContainer = Game.InteractiveSystem.CollidersContainer;

/// <summary>A spinning blade. What a touch of it does is up to its reactors.</summary>
public sealed class CircularSawTrap : BuildingPart, IHittable
{
    public List<HitReactor> Reactors = [];

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal CollidersContainer _hitColliders = null!;
    [Authored] internal CollisionObserver _collisionObserver = null!;
    [Authored] internal SimpleRotator _rotator = null!;
    [Authored] internal SoundSource _source = null!;
    [Authored] internal ParticleEmitter _effect = null!;

    public event Action<HitData>? Hitted;

    public bool IsActive { get; private set; }

    Body IHittable.Rigidbody => _rigidbody;

    /// <summary>Starts the blade. Unlike an entity's own <c>Activate</c>, this does not touch the object.</summary>
    public new void Activate()
    {
        IsActive = true;
        _rotator.StartRotate();

        // The blade is enabled after the piece, and again whenever that is restored.
        _source.PlaysWhenEnabled = true;
        if (_source.IsRunning)
            _source.Play();

        _effect.Play();
    }

    public new void Deactivate()
    {
        IsActive = false;
        _rotator.StopRotate();
        _source.PlaysWhenEnabled = false;
        _source.Stop();
        _effect.Stop();
    }

    public void Toggle()
    {
        if (IsActive)
            Deactivate();
        else
            Activate();
    }

    /// <summary>The blade hits by touch alone.</summary>
    public bool Hit(CollidersContainer? ignored) => false;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Reactors.ForEach(reactor => reactor.Init(this));
        _collisionObserver.CollisionEnter += OnTouched;
        Activate();
    }

    protected override void WhenDisabled()
    {
        Reactors.ForEach(reactor => reactor.Dispose());
        _collisionObserver.CollisionEnter -= OnTouched;
    }

    private void OnTouched(Contact contact)
    {
        if (IsActive && _hitColliders.ContainsCollider(contact.OwnCollider))
            Hitted?.Invoke(new HitData(contact.Point, contact.Normal, contact.Collider));
    }
}
