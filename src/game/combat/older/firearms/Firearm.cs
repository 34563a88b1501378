/*
 * Casts a thick ray from the muzzle and passes the result to listeners through events; damage and
 * effects are left to them and to the reactors. ShotPosition and Reactors must be set before Init,
 * which connects the reactors to this weapon and records the muzzle's resting pose.
 */
namespace Game.WeaponSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>The plainest weapon module: it fires as often as it is asked and reports what it hit.</summary>
public sealed class Firearm : Capability, IShootable, IReloadeable, IAimable
{
    private const float BulletRadius = 0.05f;
    private const float Range = 100f;

    [Authored] internal LayerMask _shotLayerMask;

    private MuzzleRest _muzzleRest;

    public event Action<IReloadeable>? Reloaded;

    public event Action<ShotData>? Shoted;

    public event Action? StopShoting;

    public override string Name => "FIREARM";

    public Transform ShotPosition { get; set; } = null!;

    public FirearmParameters FirearmParameters { get; set; } = new();

    public AimableParameters AimableParameters { get; set; } = new();

    public UIShotButtonViewType UIShotButtonViewType { get; set; }

    public List<IReactor<IShootable>> Reactors { get; set; } = [];

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Reactors.ForEach(reactor => reactor.Init(this));
        // Recorded once, here, as the pose that Restore returns the muzzle to.
        _muzzleRest = MuzzleRest.Of(ShotPosition);
    }

    public override void Dispose() => Reactors.ForEach(static reactor => reactor.Dispose());

    public void Shot() => Shot(ShotPosition.Position, ShotPosition.Forward);

    public void Shot(Vector3 position, Vector3 direction)
    {
        Cast.Sphere(position, BulletRadius, direction, out RayHit hit, Range, _shotLayerMask);
        // Raised whether or not the cast struck something, so a shot into the air still reaches
        // the listeners, which must allow for a missing collider.
        Shoted?.Invoke(new ShotData(hit, position, direction, hit.Point, hit.Normal, hit.Collider, this));
    }

    public void StopShooting() => StopShoting?.Invoke();

    /// <summary>
    /// Ending the interaction also ends the shooting, so listeners to StopShoting hear of it when
    /// the holder lets go.
    /// </summary>
    public override void StopInteract() => StopShooting();

    public void Reload() => Reloaded?.Invoke(this);

    public void Restore() => _muzzleRest.Return(ShotPosition);
}
