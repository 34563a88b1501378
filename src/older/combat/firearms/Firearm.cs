/*
 * Sweeps a small sphere along the shot and passes the result to Report, with no limit on rate or
 * ammunition. Init and Dispose connect and release the listed reactors, which must be in place
 * before Init.
 */
namespace Game.WeaponSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>The plainest weapon module: it fires as often as it is asked and reports what it hit.</summary>
public sealed class Firearm : GunModule, IReloadeable
{
    internal const float BulletRadius = 0.05f;
    internal const float Range = 100f;

    [Authored] internal LayerMask _shotLayerMask;

    public event Action<IReloadeable>? Reloaded;

    public event Action? StopShoting;

    public override string Name => "FIREARM";

    public List<IReactor<IShootable>> Reactors { get; set; } = [];

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Reactors.ForEach(reactor => reactor.Init(this));
    }

    public override void Dispose() => Reactors.ForEach(static reactor => reactor.Dispose());

    public override void Shot(Vector3 position, Vector3 direction)
    {
        // The cast's result is not checked, so a miss is reported too, with whatever the hit then
        // holds.
        Cast.Sphere(position, BulletRadius, direction, out RayHit hit, Range, _shotLayerMask);
        Report(new ShotData(hit, position, direction, hit.Point, hit.Normal, hit.Collider, this));
    }

    public override void StopShooting() => StopShoting?.Invoke();

    /// <summary>
    /// There is no magazine to fill here; listeners are merely told.
    /// </summary>
    public void Reload() => Reloaded?.Invoke(this);
}
