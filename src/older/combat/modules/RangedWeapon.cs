/*
 * Casts a sphere along each shot and passes the outcome to the listeners of Shoted, without
 * counting ammunition or waiting between shots. Init ties the muzzle flash to this weapon and
 * records how the muzzle rests, for Restore to bring back. Construct and the setting of
 * ShotPosition must therefore come before Init.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Module = Game.WeaponSystem.Firearm;

/// <summary>A gun component that fires as often as it is asked. Beyond the flash, what a shot does is up to its listeners.</summary>
public class RangedWeapon : CapabilityComponent, IRangedWeapon
{
    [Authored] internal LayerMask _shotLayerMask;
    [Authored] internal PlayMuzzleFlashAfterShot _playMuzzleFlashAfterShot = new();

    private IEffectsFactory? _effectsFactory;
    private MuzzleRest _muzzleRest;

    public event Action<IReloadeable>? Reloaded;

    public event Action<ShotData>? Shoted;

    /// <summary>It never runs dry.</summary>
    public event Action? ShottedWithNoAmmo { add { } remove { } }

    public event Action? StopShoting;

    public override string Name => "FIREARM";

    public Transform ShotPosition { get; set; } = null!;

    public FirearmParameters FirearmParameters { get; set; } = new();

    public UIShotButtonViewType UIShotButtonViewType { get; set; }

    public AimableParameters AimableParameters { get; set; } = new();

    public void Construct(IEffectsFactory effectsFactory) => _effectsFactory = effectsFactory;

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        // The factory is passed on only if Construct has already run; a later call to Construct
        // does not reach the flash.
        if (_effectsFactory is not null)
            _playMuzzleFlashAfterShot.Init(this, _effectsFactory);

        _playMuzzleFlashAfterShot.Init(this);
        _muzzleRest = MuzzleRest.Of(ShotPosition);
    }

    public void Shot() => Shot(ShotPosition.Position, ShotPosition.Forward);

    public void Shot(Vector3 position, Vector3 direction)
    {
        // Whether the sphere met anything is not asked here: a miss is reported too, with the hit
        // as the cast left it.
        Cast.Sphere(position, Module.BulletRadius, direction, out RayHit hit, Module.Range, _shotLayerMask);
        Shoted?.Invoke(ShotData.Of(hit, position, direction, this));
    }

    public void StopShooting() => StopShoting?.Invoke();

    public override void StopInteract() => StopShooting();

    /// <summary>
    /// Changes nothing in the weapon itself; it only tells the listeners.
    /// </summary>
    public void Reload() => Reloaded?.Invoke(this);

    public void Restore() => _muzzleRest.Return(ShotPosition);
}
