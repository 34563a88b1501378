/*
 * Connects a flight model to the player's input and to the on-screen buttons. Each frame it reads
 * the switches and then sends torque and throttle to the model, while the model's delegates report
 * changes of gear, brake and recovery back to the buttons. The public action methods can be called
 * by the switches or from outside, and all go through Flown, so they do nothing when the component
 * is inactive or has no living model. The static current is the instance created or enabled last.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>Flies a model straight from keyboard, mouse, pad and on-screen sticks, for scenes that have no player controller.</summary>
public sealed partial class AircraftInput : Component
{
    private const float ModeMessageSeconds = 5f;
    private const float ReleasedBrakeAlpha = 0.5f;

    public bool isActive = true;
    public FlightScript? flightScript;
    public bool cursorStartLocked;

    public bool useMobile = true;
    public bool forceMobile;
    public UiRect? mobileInputCanvas;
    public InputMobileFlight[] inputsMobile = [];
    public Image? gearButton;
    public Image? brakeButton;
    public FlashImg? recoverFlashImgBut;

    /// <summary>Shown only in the first camera's view.</summary>
    public UiRect?[] disableExtGuis = [];

    /// <summary>
    /// A static field outlives the scene, so it is cleared on a reset.
    /// </summary>
    static AircraftInput() => Runtime.OnReset(static () => current = null);

    public static AircraftInput? current { get; private set; }

    /// <summary>
    /// Checked again at each use, because the model may be destroyed or isActive cleared at any
    /// time.
    /// </summary>
    private FlightScript? Flown => isActive ? flightScript.IfAlive() : null;

    public static void UpdateMobile(int mode)
    {
        if (current is { useMobile: true })
            Array.ForEach(current.inputsMobile, stick => stick.checkMode(mode));
    }

    public void recoverAttitude()
    {
        if (Flown is not { } model)
            return;

        model.recoverAttitude();
        recoverFlashImgBut?.stopFlash();
        AircraftSnd.PlayClick();
    }

    public void toogleArcade()
    {
        if (Flown is not { } model)
            return;

        model.toogleArcade();
        AircraftSnd.PlayClick();
        HudMsg.Show($"{(FlightScript.ControlType)model.getMode()} Mode", ModeMessageSeconds);
    }

    public void changeCamera()
    {
        if (Flown is not { } model)
            return;

        model.changeCamera();
        // The index is read after the change, so the panels follow the new camera: index 0 shows
        // them and any other hides them.
        Array.ForEach(disableExtGuis, panel => panel?.SceneObject.SetActive(model.getCamIndex() == 0));
        AircraftSnd.PlayClick();
    }

    public void toogleGear() => Flown?.toogleGear();

    public void toogleBrake() => Flown?.toogleBrake();

    public void flapsUp() => Flown?.flapsUp();

    public void flapsDown() => Flown?.flapsDown();

    protected override void WhenCreated()
    {
        current = this;
        // The sticks are searched for only if none were assigned, and inactive ones are included
        // because the canvas may still be hidden.
        if (mobileInputCanvas is not null && inputsMobile.Length == 0)
            inputsMobile = [.. mobileInputCanvas.GetAllInChildren<InputMobileFlight>(includeInactive: true)];

        if (flightScript is not null)
            UpdateMobile(flightScript.getMode());
    }

    protected override void WhenStarted() => Cursor.IsCaptureWanted = cursorStartLocked;

    protected override void WhenEnabled()
    {
        current = this;
        flightScript?.updateInputs();
        // Touch input needs a canvas, and either a touch device in use or forceMobile. Because of
        // the &=, useMobile can only go from true to false here, and enabling again does not bring
        // it back.
        useMobile &= mobileInputCanvas is not null && (forceMobile || Devices.IsTouchInUse);
        mobileInputCanvas?.SceneObject.SetActive(useMobile);
        // The handlers attach to the model set at this moment, and WhenDisabled detaches them from
        // the one set then, so flightScript must not be exchanged in between.
        flightScript?.gearDelegate += gearUpdate;
        flightScript?.brakeDelegate += brakeUpdate;
        flightScript?.recoverDelegate += recoverUpdate;
    }

    protected override void WhenDisabled()
    {
        // Another instance may have taken over since, and its claim must be left alone.
        if (current == this)
            current = null;

        flightScript?.gearDelegate -= gearUpdate;
        flightScript?.brakeDelegate -= brakeUpdate;
        flightScript?.recoverDelegate -= recoverUpdate;
    }

    protected override void EachFrame()
    {
        if (Flown is not { } model)
            return;

        ReadSwitches();
        // flash is called only when the button and the damage disagree, so a running flash is not
        // started again each frame.
        if (recoverFlashImgBut is { } button && button.isFlashing != model.getIsDamaged())
            button.flash(model.getIsDamaged());

        Vector3 torque = ReadTorque();
        model.setInputTorque(clampInput ? Vector3.Clamp(torque, -Vector3.One, Vector3.One) : torque);
        model.setInputForce(Vector3.Forward * ReadThrottle());
    }

    /// <summary>
    /// A negative Y scale turns the picture upside down, which marks the gear as raised.
    /// </summary>
    private void gearUpdate() =>
        gearButton?.Transform.LocalScale = gearButton.Transform.LocalScale with { Y = flightScript!.getIsGearDown() ? 1f : -1f };

    private void brakeUpdate() => brakeButton?.Color = brakeButton.Color.WithAlpha(flightScript!.getIsBraking() ? 1f : ReleasedBrakeAlpha);

    /// <summary>
    /// Takes over the throttle the model has after a recovery, so that the next reading does not
    /// jump. At a throttle of 0.5 and a lever at 0.2 the steps become 0.3, and their sum is 0.5
    /// again.
    /// </summary>
    private void recoverUpdate() => keyThrottle = flightScript!.getThrottle() - lastInputZ;
}
