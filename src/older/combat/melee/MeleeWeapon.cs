namespace Game.WeaponSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Makes a held thing strike. Its holder asks it, all through a swing, whether it has met anything.</summary>
public sealed class MeleeWeapon : Capability, IHittable
{
    private const float SweepDistance = 0.01f;

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal Collider _hitCollider = null!;

    /// <summary>Sweeps a box around the striking collider, and ignores nothing. No template asks for it.</summary>
    [Authored] internal bool _test;
    [Authored] internal float _testLength = 0.1f;
    [Authored] internal LayerMask _testLayer;

    public event Action<HitData>? Hitted;

    public override string Name => "MELEE WEAPON";

    public Body Rigidbody => _rigidbody;

    public List<IReactor<IHittable>> Reactors { get; set; } = [];

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Reactors.ForEach(reactor => reactor.Init(this));
    }

    public override void Dispose() => Reactors.ForEach(static reactor => reactor.Dispose());

    public bool Hit(CollidersContainer? ignored)
    {
        HitData? hit = _test ? SweepBox() : _rigidbody.Strike(-_rigidbody.Transform.Up, SweepDistance, StrikeSweep.Strikable, ignored);
        if (hit is null)
            return false;

        Log.Info($"HITTED! {hit.Collider!.SceneObject.Name}");
        Hitted?.Invoke(hit);
        return true;
    }

    private HitData? SweepBox() =>
        Cast.Box(_rigidbody.Position, _hitCollider.Bounds.Extents, _hitCollider.Transform.Rotation, _rigidbody.Transform.Up,
            out RayHit hit, _testLength, _testLayer, Triggers.Ignore)
            ? new HitData(hit.Point, hit.Normal, hit.Collider)
            : null;
}
