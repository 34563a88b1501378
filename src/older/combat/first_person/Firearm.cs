using Game.InteractiveSystem;
using Tarnwick.Engine.Rendering;

public enum FiringType { Single, Burst, Auto }

/// <summary>A gun that fires at the middle of the view, again and again, for as long as shooting is on.</summary>
public abstract class Firearm : Component, IShootable<IShotData>, IReloadeable
{
    protected const float Range = 100f;

    private const float SecondsAMinute = 60f;

    [Authored] internal Grabbable? _grabbable;
    [Authored] internal Transform _projectilePosition = null!;
    [Authored] internal HandlingType _handlingType;
    [Authored] internal RecoilType _recoilType;
    [Authored] internal CrosshairType _crosshairType;
    [Authored] internal FiringType _firingType;

    /// <summary>Shots a minute.</summary>
    [Authored] internal float _fireRate;
    [Authored] internal bool _reloadOnEnable;

    /// <summary>For the flash and the report.</summary>
    [Authored] internal Callback _fired = new();

    private Routine? _shooting;

    public event Action<IShotData>? Shot;

    public event Action<Firearm>? Empty;

    public event Action<Firearm>? Reloaded;

    event Action<IReloadeable>? IReloadeable.Reloaded
    {
        add => ReloadedAny += value;
        remove => ReloadedAny -= value;
    }

    private event Action<IReloadeable>? ReloadedAny;

    public Grabbable? Grabbable => _grabbable;

    public HandlingType HandlingType => _handlingType;

    public RecoilType RecoilType => _recoilType;

    public CrosshairType CrosshairType => _crosshairType;

    public FiringType FiringType => _firingType;

    public float Firerate => _fireRate;

    /// <summary>With no camera, the gun aims along its own barrel.</summary>
    private Transform Eye => Camera.Main?.Transform ?? _projectilePosition;

    /// <summary>No template calls it: the loop aims where the camera looks, whoever holds the gun.</summary>
    public void StartShooting()
    {
        StopShooting();
        _shooting = StartRoutine(KeepShooting());
    }

    public void StopShooting() => _shooting?.Stop();

    public void TryShot() => TryShot(_projectilePosition);

    public void TryShot(Vector3 position, Vector3 direction) => Fire(new Pose(position, Quaternion.Looking(direction)), new Ray(position, direction));

    public void TryShot(Transform? customPosition) => Fire((customPosition ?? _projectilePosition).Pose, new Ray(Eye.Position, Eye.Forward));

    /// <summary>These guns have no magazine, so by default there is nothing to do.</summary>
    public virtual void Reload()
    {
    }

    public void NotifyAboutShot(IShotData data)
    {
        _fired.Invoke();
        Shot?.Invoke(data);
    }

    public void NotifyAboutEmpty() => Empty?.Invoke(this);

    public void NotifyAboutReload()
    {
        Reloaded?.Invoke(this);
        ReloadedAny?.Invoke(this);
    }

    protected abstract void Fire(Pose muzzle, Ray aim);

    protected override void WhenEnabled()
    {
        if (_reloadOnEnable)
            Reload();
    }

    private IEnumerator<Wait> KeepShooting()
    {
        while (true)
        {
            TryShot();
            yield return Wait.Seconds(SecondsAMinute / _fireRate);
        }
    }
}
