/*
 * Holds the selected gun, the aiming state and the driver's head for the controllers of vehicles.
 * The constructor picks the first gun, Init shows the third-person view and listens for a
 * knocked-out driver, and subclasses bind their keys to the helpers here. Whether a sight is in
 * use is judged by the camera's current setup, while IsAiming records what was last announced
 * through SetAiming.
 */
namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;

/// <summary>The base of the controllers of older vehicles: getting out, the two views, and choosing and aiming a gun.</summary>
public abstract class SeatedController : CapabilityController
{
    private const float TurretAimDistance = 20f;

    private readonly IVehicle _vehicle;
    private readonly RagdollCharacterController? _characterController;

    protected SeatedController(InputService inputService, IPlayer player, IVehicle vehicle, IEnumerable<IVehicleGun> guns)
        : base(inputService, player)
    {
        _vehicle = vehicle;
        // Read once, so a later change of driver is not seen. It is null if the seat is empty or
        // the driver is of another type, and ShowHead then does nothing.
        _characterController = vehicle.CurrentDriver as RagdollCharacterController;
        Guns = [.. guns];
        SelectedGun = Guns.Count > 0 ? Guns[0] : null;
    }

    public event Action<bool>? AimStateChanged;

    public IReadOnlyList<IVehicleGun> Guns { get; }
    public IVehicleGun? SelectedGun { get; private set; }
    public bool IsAiming { get; set; }

    private bool LooksThroughGun => SelectedGun is { } gun && Camera.CurentObserveSetup == gun.ObserveSetup;

    public override void Init()
    {
        Camera.SetObserveSetup(_vehicle.TPPSetup);
        _vehicle.DriverKnockedOut += GoBackWith;
        OnRelease(() => _vehicle.DriverKnockedOut -= GoBackWith);
    }

    public void ChangeActiveGun(IVehicleGun gun)
    {
        // Must come before the new gun is stored, because StopShooting acts on SelectedGun and the
        // old gun would otherwise not be told to stop.
        StopShooting();
        SelectedGun = gun;
        if (IsAiming)
            Camera.SetObserveSetup(gun.ObserveSetup);
    }

    public void ToggleSiren() => _vehicle.Interactable.GetInteractive<ISiren>()?.Toggle();

    protected override void HandBack() => StopShooting();

    protected void GetOut()
    {
        // Aiming ends before control goes back, so that listeners and overrides of SetAiming hear
        // of it while the vehicle is still being left.
        SetAiming(false);
        GoBack();
    }

    protected void ShootOn(InputAction action, Action shoot)
    {
        OnPerformed(action, shoot);
        OnCanceled(action, StopShooting);
    }

    protected virtual void SetAiming(bool isAiming)
    {
        IsAiming = isAiming;
        AimStateChanged?.Invoke(isAiming);
    }

    protected void ToggleAim() => ToggleAim(SelectedGun?.ObserveSetup);

    protected void ToggleAim(ObserveSetup? sight)
    {
        if (sight is null)
            return;

        // Compares views, not IsAiming: if another gun's sight is showing, this moves to the given
        // one instead of leaving aim.
        bool aims = Camera.CurentObserveSetup != sight;
        // The first-person view may have shrunk the head to nothing, and both views chosen below
        // need it back.
        ShowHead(true);
        Camera.SetObserveSetup(aims ? sight : _vehicle.TPPSetup);
        SetAiming(aims);
    }

    protected void StartAiming()
    {
        if (!LooksThroughGun)
            ToggleAim();
    }

    /// <summary>Also leaves a gun's sight.</summary>
    protected void SwitchView()
    {
        // IsThirdPerson is read before the switch, so leaving the third-person view hides the head
        // and returning shows it.
        ShowHead(!IsThirdPerson);
        SwitchView(_vehicle);
        if (IsAiming)
            SetAiming(false);
    }

    protected void TrackWithTurret()
    {
        // The turret is turned to a point 20 units ahead of the camera, and only while its own
        // sight is the current view.
        if (SelectedGun is VehicleTurret turret && LooksThroughGun)
            turret.LookAt(Camera.CameraRoot.Position + Camera.CameraRoot.Forward * TurretAimDistance);
    }

    private void StopShooting() => SelectedGun?.StopShooting();

    private void ShowHead(bool isShown)
    {
        // A scale of zero hides the head; BaseHeadScale restores the driver's own size. A driver
        // destroyed in the meantime is skipped.
        if (_characterController.IfAlive() is { } driver)
            driver.CharacterAnimator.Animator.Bone(HumanBone.Head)!.LocalScale = Vector3.One * (isShown ? driver.BaseHeadScale : 0f);
    }
}
