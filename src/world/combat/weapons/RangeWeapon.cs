namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

public enum ShotType { Single, Auto }

/// <summary>A gun to pick up. It keeps the rhythm and the ammunition and finds what each shot hits; its reactors do the rest.</summary>
public partial class RangeWeapon : InteractableObject, IGrabbable, IShootable, IScalable
{
    /// <summary>So far short of what the barrel has gone through, a projectile sets out.</summary>
    private const float LaunchClearance = 0.1f;

    private const float SecondsInAMinute = 60f;

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal Transform _shotPosition = null!;
    [Authored] internal LayerMask _mask;
    [Authored] internal float _distance = 50f;
    [Authored] internal float _sphereCastRadius = 0.01f;
    [Authored] internal int _spm = 1;
    [Authored] internal bool _infiniteAmmo;
    [Authored] internal int _ammoCount = 30;
    [Authored] internal int _currentAmmoCount;
    [Authored] internal CharacterAction _reloadAction = new();
    [Authored] internal SoundSource? _handlingSource;
    [Authored] internal SoundClip? _ejectAudio;
    [Authored] internal SoundClip? _grabAudio;
    [Authored] internal SoundClip? _ungrabAudio;
    [Authored] internal Callback _doAfterStartShooting = new();
    [Authored] internal Callback _doAfterStopShooting = new();
    [Authored] internal Callback _doAfterReload = new();

    private Routine? _shooting;

    // The first round leaves before there is a routine to stop, and may itself knock the gun out of the hands.
    private bool _isFiring;

    public event Action<ShotData>? Shoted;

    /// <summary>A round is about to leave: the last moment to take aim.</summary>
    public event Action? Firing;

    public event Action? ShottedWithNoAmmo;

    public event Action? Reloaded;

    public ShotType ShotType { get; set; }

    /// <summary>Degrees that each shot lifts the holder's view.</summary>
    public float VerticalRecoil { get; set; }

    /// <summary>Degrees that each shot turns the holder's view, to either side.</summary>
    public float HorizontalRecoil { get; set; }

    /// <summary>Metres that each shot drives the gun back.</summary>
    public float BackRecoil { get; set; }

    public Transform RightHandIK { get; set; } = null!;

    public Transform LeftHandIK { get; set; } = null!;

    /// <summary>Whether the right hand keeps the gun during a reload, rather than the left.</summary>
    public bool Pistol { get; set; }

    public HandlingPose RelaxPose { get; set; } = new();

    public HandlingPose AimPose { get; set; } = new();

    /// <summary>What a shot does, in this order.</summary>
    public List<IReactor<IShootable>> Reactors { get; set; } = [];

    public bool IsGrabbed { get; private set; }

    public Transform ShotPosition => _shotPosition;

    public bool InfiniteAmmo => _infiniteAmmo;

    public int AmmoCount => _ammoCount;

    public int CurrentAmmoCount => _currentAmmoCount;

    public bool HasAmmo => _infiniteAmmo || _currentAmmoCount > 0;

    public CharacterAction ReloadAction => _reloadAction;

    public virtual void Grab(IGrabData? grabData)
    {
        _rigidbody.SetHeld(true);
        _handlingSource?.Stop();
        _handlingSource?.PlayOnce(_grabAudio);
        IsGrabbed = true;
    }

    public virtual void Ungrab()
    {
        Transform.SetParent(null);
        _rigidbody.SetHeld(false);
        _handlingSource?.PlayOnce(_ungrabAudio);
        IsGrabbed = false;
        StopShooting();
    }

    /// <summary>Pulls the trigger. The first round leaves within this call.</summary>
    public virtual void Shot()
    {
        if (_shooting is { IsRunning: true })
            return;

        _isFiring = true;
        _shooting = StartRoutine(Shooting());
        _doAfterStartShooting.Invoke();
    }

    /// <summary>Lets the trigger go. A single-shot gun still waits out its pause, so that fast clicking does not hurry it.</summary>
    public virtual void StopShooting()
    {
        _doAfterStopShooting.Invoke();
        if (ShotType == ShotType.Auto)
            EndShooting();
    }

    public void Reload()
    {
        _currentAmmoCount = _infiniteAmmo ? 1 : _ammoCount;
        Reloaded?.Invoke();
        _doAfterReload.Invoke();
    }

    public void PlayReloadSound() => _handlingSource?.PlayOnce(_ejectAudio);

    public override AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args) =>
        AimTargetStatus.Make(AimTargetTag.Prop | AimTargetTag.RangeWeapon).WithIsFunctional(true);

    protected void TakeAim() => Firing?.Invoke();

    protected virtual void ProceedShot()
    {
        TakeAim();
        if (!_infiniteAmmo)
            _currentAmmoCount--;

        (Vector3 muzzle, Vector3 direction) = (_shotPosition.Position, _shotPosition.Forward);
        RayHit hit = FindWhatTheBarrelPierces();
        if (hit.IsHit)
            muzzle = hit.Point - direction * LaunchClearance;
        else
            Cast.Sphere(muzzle, _sphereCastRadius, direction, out hit, _distance, _mask, Triggers.Ignore);

        Shoted?.Invoke(ShotData.Of(hit, muzzle, direction, this));
    }

    protected override void WhenStarted() => Reload();

    protected override void WhenEnabled()
    {
        foreach (IReactor<IShootable> reactor in Reactors)
            reactor.Init(this);
    }

    protected override void WhenDisabled()
    {
        EndShooting();
        foreach (IReactor<IShootable> reactor in Reactors)
            reactor.Dispose();
    }

    /// <summary>A held gun touches nothing, so its muzzle may be inside a wall or a body, or beyond it.</summary>
    /// <param name="load">What the gun is about to throw, which is at the muzzle already.</param>
    protected RayHit FindWhatTheBarrelPierces(InteractableObject? load = null)
    {
        if (GetInParents<Humanoid>() is not { } holder || !IsGrabbed)
            return default;

        (Vector3 muzzle, Vector3 direction) = (_shotPosition.Position, _shotPosition.Forward);
        float length = Vector3.Dot(muzzle - holder.PositionToAimAt(), direction);
        return Array.Find(
            Cast.RayAll(muzzle - direction * length, direction, length + 2f * _sphereCastRadius, _mask, Triggers.Ignore),
            hit => hit.Distance > 0f && !hit.Transform.IsWithin(holder.Transform)
                && (load is null || !hit.Transform.IsWithin(load.Transform)));
    }

    private IEnumerator<Wait> Shooting()
    {
        while (HasAmmo)
        {
            ProceedShot();
            yield return Wait.Seconds(SecondsInAMinute / _spm);

            if (ShotType == ShotType.Single || !_isFiring)
                yield break;
        }

        ShottedWithNoAmmo?.Invoke();
    }

    private void EndShooting()
    {
        _shooting?.Stop();
        (_shooting, _isFiring) = (null, false);
    }
}
