/*
 * Holds the bindings of the flight controls and turns the devices' readings into actions, a torque
 * and a throttle. EachFrame calls ReadSwitches first, then ReadTorque and ReadThrottle, and passes
 * both results to the model. The torque is worked out afresh each time, but the throttle has a
 * memory: keyThrottle and lastInputZ carry the steps and the lever's last reading from one frame
 * to the next. A recovery of the model also rewrites keyThrottle.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Input;

// The bindings, and mixing what they read. An axis without a name is not read.
public sealed partial class AircraftInput
{
    /// <summary>
    /// When set, torque is limited to -1 to 1 on each axis, and the throttle to throttleClamp.
    /// </summary>
    public bool clampInput = true;

    /// <summary>The lowest and the highest throttle.</summary>
    public Vector2 throttleClamp = new(0f, 1f);

    public bool useKeyboard = true;
    public Key toogleCursorKey = Key.Tab, recoverKey = Key.Space, modeKey = Key.Backspace, cameraKey = Key.C;
    public Key gearKey = Key.G, brakeKey = Key.B, flapsUpKey = Key.PageUp, flapsDownKey = Key.PageDown;
    public Key throttleUp = Key.R, throttleDown = Key.F;
    public Key pitchDown = Key.W, pitchUp = Key.S, yawLeft = Key.Q, yawRight = Key.E, rollLeft = Key.A, rollRight = Key.D;
    public float pitchKeyFactor = 1f, yawKeyFactor = 1f, rollKeyFactor = 1f, throttleKeyStep = 0.25f;

    public bool useMouse = true;
    public MouseButton brakeMouseButton = MouseButton.Middle;
    public string pitchMouse = "Mouse Y", yawMouse = "", rollMouse = "Mouse X", throttleMouse = "";
    public float pitchMouseFactor = 1f, yawMouseFactor = 1f, rollMouseFactor = 1f, throttleMouseStep = 0.25f;

    public float pitchMobileFactor = 1f, yawMobileFactor = 1f, rollMobileFactor = 1f, throttleMobileFactor = 1f;

    public bool useJoystick;
    public PadButton recoverJoystick = PadButton.ButtonEast, modeJoystick = PadButton.ButtonWest, cameraJoystick = PadButton.ButtonNorth;
    public PadButton gearJoystick = PadButton.LeftShoulder, brakeJoystick = PadButton.RightShoulder;
    public PadButton flapsUpJoystick = PadButton.Select, flapsDownJoystick = PadButton.Start;
    public string pitchAxis = "Vertical", yawAxis = "", rollAxis = "Horizontal", throttleAxis = "";
    public float pitchAxisFactor = 1f, yawAxisFactor = 1f, rollAxisFactor = 1f, throttleAxisFactor = 1f;

    /// <summary>
    /// Pad buttons that were down at their last reading, which lets WasPressed tell a new press
    /// from a held one.
    /// </summary>
    private readonly HashSet<PadButton> _heldButtons = [];
    /// <summary>
    /// The part of the throttle that comes from keys and wheel, added to the lever's reading. It
    /// can be negative, to pull the total below the lever.
    /// </summary>
    private float keyThrottle;
    private float lastInputZ;

    private static float Axis(bool isRead, string name) => isRead && name != "" ? InputAxes.Read(name) : 0f;

    private static float Keys(Key positive, Key negative) => (Keyboard.IsHeld(positive) ? 1f : 0f) - (Keyboard.IsHeld(negative) ? 1f : 0f);

    private float PadAxis(string name) => useJoystick && name != "" ? InputAxes.ReadPad(name) : 0f;

    /// <summary>
    /// True once for each press. The pad gives a level, so the press is found by comparison:
    /// readings of down, down, up, down give true, false, false, true, as Add succeeds only for a
    /// button not yet in the set. The set is shared by all actions, so each action needs a button
    /// of its own.
    /// </summary>
    private bool WasPressed(Key key, PadButton button)
    {
        bool isHeld = useJoystick && Pad.Read(button) >= InputAction.PressPoint;
        bool isNew = isHeld && _heldButtons.Add(button);
        if (!isHeld)
            _heldButtons.Remove(button);

        return isNew || (useKeyboard && Keyboard.WentDown(key));
    }

    private void ReadSwitches()
    {
        if (Keyboard.WentDown(toogleCursorKey))
        {
            Cursor.IsCaptureWanted = !Cursor.IsCaptureWanted;
            AircraftSnd.PlayClick();
        }

        if (WasPressed(recoverKey, recoverJoystick))
            recoverAttitude();

        if (WasPressed(modeKey, modeJoystick))
            toogleArcade();

        if (WasPressed(cameraKey, cameraJoystick))
            changeCamera();

        if (WasPressed(gearKey, gearJoystick))
            toogleGear();

        // The pad is asked first so that its held state is updated even in a frame in which the
        // mouse button goes down.
        if (WasPressed(brakeKey, brakeJoystick) || (useMouse && Mouse.WentDown(brakeMouseButton)))
            toogleBrake();

        if (WasPressed(flapsUpKey, flapsUpJoystick))
            flapsUp();

        if (WasPressed(flapsDownKey, flapsDownJoystick))
            flapsDown();
    }

    private Vector3 ReadTorque()
    {
        // The mouse steers only while the cursor is captured, so moving a free cursor does not
        // turn the aircraft.
        bool mouse = useMouse && Cursor.IsCaptured;
        // Opposite keys held together cancel out, since each pair gives 1, 0 or -1.
        Vector3 keys = new(Keys(pitchDown, pitchUp), Keys(yawRight, yawLeft), Keys(rollRight, rollLeft));
        Vector3 pad = new(PadAxis(pitchAxis), PadAxis(yawAxis), PadAxis(rollAxis));
        Vector3 moved = new(Axis(mouse, pitchMouse), Axis(mouse, yawMouse), Axis(mouse, rollMouse));
        Vector3 sticks = new(InputMobileFlight.pitchInput, InputMobileFlight.yawInput, InputMobileFlight.rollInput);
        // The sources are added, each with its own factor for each axis. A key at 1 and a stick at
        // 0.5 make 1.5, which EachFrame cuts to 1 if clampInput is set.
        Vector3 sum = pad * new Vector3(pitchAxisFactor, yawAxisFactor, rollAxisFactor)
                      + moved * new Vector3(pitchMouseFactor, yawMouseFactor, rollMouseFactor)
                      + (useKeyboard ? keys * new Vector3(pitchKeyFactor, yawKeyFactor, rollKeyFactor) : default)
                      + (useMobile ? sticks * new Vector3(pitchMobileFactor, yawMobileFactor, rollMobileFactor) : default);

        // The devices count a roll to the right, and the model one to the left.
        return sum with { Z = -sum.Z };
    }

    // Keys and the wheel add steps to the lever's setting, until the lever moves.
    private float ReadThrottle()
    {
        float lever = throttleAxisFactor * PadAxis(throttleAxis)
            + (useMobile ? throttleMobileFactor * InputMobileFlight.throttleInput : 0f);
        // A step is added for each press and not for the time a key is held. If both keys go down
        // in one frame, the upward one counts.
        if (useKeyboard)
            keyThrottle += Keyboard.WentDown(throttleUp) ? throttleKeyStep : Keyboard.WentDown(throttleDown) ? -throttleKeyStep : 0f;

        // Only the direction of the wheel counts, so a fast turn within one frame is still a
        // single step.
        keyThrottle += MathF.Sign(Axis(useMouse, throttleMouse)) * throttleMouseStep;
        // Any change of the lever drops the steps, and the lever alone decides. Otherwise the
        // steps are kept within what the lever leaves free: with a lever at 0.6 and limits of 0
        // and 1 they stay between -0.6 and 0.4. Without this, presses beyond full throttle would
        // pile up and have to be undone one by one.
        keyThrottle =
            lever != lastInputZ ? 0f : Maths.Clamp(keyThrottle, throttleClamp.X - MathF.Abs(lever), throttleClamp.Y - MathF.Abs(lever));
        lastInputZ = lever;
        return clampInput ? Maths.Clamp(lever + keyThrottle, throttleClamp.X, throttleClamp.Y) : lever;
    }
}
