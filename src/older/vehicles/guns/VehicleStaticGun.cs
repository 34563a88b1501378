using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using ModuleShot = Game.WeaponSystem.ShotData;

/// <summary>A gun that is fixed to a vehicle. It fires along its muzzle while the trigger is held; its reactors do the harm.</summary>
public class VehicleStaticGun : Capability, IVehicleGun, IReloadeable, IAimable
{
    private const float BulletRadius = 0.05f;
    private const float Range = 100f;
    private const float SecondsAMinute = 60f;

    [Authored] internal LayerMask _shotLayerMask;

    private MuzzleRest _muzzleRest;
    private Routine? _firing;
    private float _nextSingleShotTime;

    public event Action<IReloadeable>? Reloaded;
    public event Action<ModuleShot>? Shoted;
    public event Action? StopShoting;

    public override string Name => "VEHICLE STATIC GUN";
    public Transform ShotPosition { get; set; } = null!;

    /// <summary>Only the rate counts. Without one, the gun does not fire.</summary>
    public FirearmParameters FirearmParameters { get; set; } = new();

    public ObserveSetup ObserveSetup { get; set; } = null!;
    public AimableParameters AimableParameters { get; set; } = new();

    /// <summary>One shot for each pull of the trigger, and no faster than the rate.</summary>
    public bool ShotOnce { get; set; }

    public List<IReactor<Game.WeaponSystem.IShootable>> Reactors { get; set; } = [];
    public UIShotButtonViewType UIShotButtonViewType { get; set; }

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Reactors.ForEach(reactor => reactor.Init(this));
        _muzzleRest = MuzzleRest.Of(ShotPosition);
    }

    public override void Dispose() => Reactors.ForEach(static reactor => reactor.Dispose());

    public override void StopInteract() => StopShooting();

    public void Shot()
    {
        if (_firing is { IsRunning: true } || FirearmParameters.Firerate <= 0f || (ShotOnce && Clock.Time < _nextSingleShotTime))
            return;

        float period = SecondsAMinute / FirearmParameters.Firerate;
        _nextSingleShotTime = Clock.Time + period;
        _firing = Interactable.StartRoutine(Fire(period));
    }

    /// <summary>The shots leave the muzzle, wherever they are asked to.</summary>
    public void Shot(Vector3 position, Vector3 direction) => Shot();

    public void StopShooting()
    {
        if (_firing is not { IsRunning: true })
            return;

        Interactable.StopRoutine(_firing);
        StopShoting?.Invoke();
    }

    public void Reload() => Reloaded?.Invoke(this);

    public void Restore() => _muzzleRest.Return(ShotPosition);

    private IEnumerator<Wait> Fire(float period)
    {
        do
        {
            (Vector3 position, Vector3 direction) = (ShotPosition.Position, ShotPosition.Forward);
            Cast.Sphere(position, BulletRadius, direction, out RayHit hit, Range, _shotLayerMask);
            Shoted?.Invoke(new ModuleShot(hit, position, direction, hit.Point, hit.Normal, hit.Collider, this));
            yield return Wait.Seconds(period);
        }
        while (!ShotOnce);
    }
}
