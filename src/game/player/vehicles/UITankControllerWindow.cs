/*
 * Prepares the sight once in WhenCreated, then redraws it after each frame's updates while the
 * tank is alive. Construct must come before WhenCreated, which already reads the controller and
 * its tank. The controller's AimStateChanged event switches the aiming view on and off, while the
 * slider and the tank's aim pass the magnification both ways.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using Tarnwick.Engine.UI;
using TankAim = Game.InteractiveSystem.TankAim;

/// <summary>A tank's HUD: the sight with its range ring and zoom, and marks for where the gun points or what it is locked on.</summary>
public sealed class UITankControllerWindow : UIControllerWindow
{
    [Authored] internal SceneObject _shotButton = null!;
    [Authored] internal SceneObject _aimButton = null!;
    [Authored] internal SceneObject _relaxButton = null!;
    [Authored] internal SceneObject _aimUi = null!;
    [Authored] internal UiRect _aimReticleInner = null!;
    [Authored] internal float _aimReticleInnerRotationZMax;
    [Authored] internal float _aimReticleInnerRotationZScale = 1f;
    [Authored] internal UiRect _hitPointMarker = null!;
    [Authored] internal UiRect _targetPointMarker = null!;
    [Authored] internal UiRect _crosshair = null!;
    [Authored] internal UiRect _lockedTargetMarker = null!;
    [Authored] internal Slider _aimMagnificationSlider = null!;

    private TankController _tankController = null!;
    private Canvas _canvas = null!;
    private float _aimReticleInnerInitialRotationZ;
    private float _reticleAngle;

    private Tank Tank => _tankController.Tank;

    public void Construct(TankController tankController) => _tankController = tankController;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _canvas = GetInParents<Canvas>()!;
        // The authored angle is kept as the rest position; _reticleAngle starts there and carries
        // the current angle from frame to frame.
        _reticleAngle = _aimReticleInnerInitialRotationZ = _aimReticleInner.Transform.Angles.Z;
        (_aimMagnificationSlider.Min, _aimMagnificationSlider.Max) = (0f, 1f);
        // Attached after the range is set, so that a value clamped by the new range is not written
        // to the tank.
        _aimMagnificationSlider.ValueChanged += magnification => Tank.Aim.Magnification = magnification;
        _shotButton.SetActive(Tank.CanShoot);
        // The event reports later changes only, so the starting state is applied by hand.
        ShowAimView(_tankController.IsAiming);
        _tankController.AimStateChanged += ShowAimView;
    }

    protected override void AfterUpdates()
    {
        if (!Tank.IsAlive())
            return;

        TurnReticle(Tank.Aim);
        PlaceAimPoints();
        // Set quietly so that showing the tank's own zoom does not come back through the
        // ValueChanged handler.
        _aimMagnificationSlider.SetQuietly(Tank.Aim.Magnification);
    }

    private void ShowAimView(bool isAiming)
    {
        _aimButton.SetActive(!isAiming);
        _relaxButton.SetActive(isAiming);
        _aimUi.SetActive(isAiming);
    }

    private void TurnReticle(TankAim aim)
    {
        float sweep = _aimReticleInnerRotationZMax * _aimReticleInnerRotationZScale;
        // The previous angle goes in and the new one is stored, so each frame's turn continues
        // from the last.
        _reticleAngle = aim.TurnReticle(_reticleAngle, _aimReticleInnerInitialRotationZ, sweep);
        _aimReticleInner.Transform.LocalAngles = Vector3.Forward * _reticleAngle;
    }

    private void PlaceAimPoints()
    {
        // A tank with a target locker uses the crosshair and locked marker, one without it the
        // target and hit points; the two sets never show together.
        bool locksOn = Tank.HasAttackTargetLocker;
        _crosshair.SceneObject.SetActive(locksOn);
        _targetPointMarker.SceneObject.SetActive(!locksOn);
        _lockedTargetMarker.SceneObject.SetActive(locksOn);
        _hitPointMarker.SceneObject.SetActive(!locksOn);
        // Without a locker the mark follows the gun's hit point. With one it follows a valid
        // target, or else rests at zero offset.
        if (!locksOn)
            _canvas.PlaceMarker(_hitPointMarker, Tank.Aim.HitPoint);
        else if (Tank.AttackTargetFrame is { IsValid: true } frame)
            _canvas.PlaceMarker(_lockedTargetMarker, frame.Target.MakePosition().Position);
        else
            _lockedTargetMarker.Offset = Vector2.Zero;
    }
}
