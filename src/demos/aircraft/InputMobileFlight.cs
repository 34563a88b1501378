/*
 * Turns presses and drags on a knob into two axis values, held in inputTarget and copied each
 * frame to static slots that the static properties read. A press measures the centre, then
 * calculateInput clamps the pointer's offset, moves the knob and passes the scaled result to Aim;
 * a release sends returning axes to rest. The first settling waits for the end of a frame, because
 * the centre is only right once the layout has placed the track. Free touch mode bypasses the knob
 * and steers by finger movement.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>The knob of an on-screen flight stick. It publishes its two axes in slots that all sticks share.</summary>
public sealed class InputMobileFlight : Component, IPressTarget, IDragTarget
{
    private const int NoFinger = -1;

    /// <summary>
    /// Indexed by the enum's value, so AxisInput must run from 0 without gaps. Slot 0, None, is
    /// where unused axes write, and no property reads it.
    /// </summary>
    private static readonly float[] Slots = new float[Enum.GetValues<AxisInput>().Length];

    public bool allowX = true, allowY = true;
    public float xFactor = 1f, yFactor = 1f;
    public AxisInput inputX_Axis, inputY_Axis;
    public AxisReturnTo returnX = AxisReturnTo.Center, returnY = AxisReturnTo.Center;
    /// <summary>
    /// Counts only for an axis whose return is None; the others start at their return side.
    /// </summary>
    public AxisStartPos startX, startY;

    /// <summary>Publishes 0 to 1 in place of -1 to 1.</summary>
    public bool normalizeX, normalizeY;

    /// <summary>Steers by moving a finger anywhere on the screen.</summary>
    public bool freeTouchMode;

    /// <summary>The knob jumps to the pointer, and is not dragged from where it was taken.</summary>
    public bool hatMode = true;
    public bool allowDrag = true;
    public float maxDelta = 15f;
    public SceneObject? centerBackground;
    public bool printInputTarget;
    public bool ignoreModes = true, allowAll = true, allowManual, allowFlyByWire, allowNavigation, allowTargeting;

    private Vector2 inputTarget;
    private Vector3 centerPos;
    private Vector2 offSet;
    private bool firstTime = true;
    private int touchDragger = NoFinger;

    static InputMobileFlight() => Runtime.OnReset(static () =>
    {
        Array.Clear(Slots);
        total = 0;
    });

    public enum AxisInput { None, Pitch, Roll, Yaw, Throttle, ThrustForward, ThrustLateral }

    public enum AxisReturnTo { None, Center, Bottom, Top }

    public enum AxisStartPos { Center, Bottom, Top }

    public static float pitchInput => Slots[(int)AxisInput.Pitch];

    public static float rollInput => Slots[(int)AxisInput.Roll];

    public static float yawInput => Slots[(int)AxisInput.Yaw];

    public static float throttleInput => Slots[(int)AxisInput.Throttle];

    public static float thrustForwardInput => Slots[(int)AxisInput.ThrustForward];

    public static float thrustLateralInput => Slots[(int)AxisInput.ThrustLateral];

    /// <summary>How many pointers are pressed on sticks.</summary>
    public static int total { get; private set; }

    bool IDragTarget.DragsAtOnce => true;

    private bool returnAxis => returnX != AxisReturnTo.None || returnY != AxisReturnTo.None;

    /// <summary>
    /// Uses the length of the whole scale vector, so a scale of 1 on each axis gives √3: a maxDelta
    /// of 15 becomes about 26.
    /// </summary>
    private float Travel => maxDelta * Transform.WorldScale.Length();

    private Vector2 Factors => new(xFactor, yFactor);

    public void checkMode(int mode)
    {
        // Modes 0 to 3 follow the order of this array, and any other number counts as not allowed.
        // The parent is switched, so the track goes with its knob.
        bool[] allowed = [allowManual, allowFlyByWire, allowNavigation, allowTargeting];
        if (!ignoreModes)
            Transform.Parent?.SceneObject.SetActive(allowAll || allowed.ElementAtOrDefault(mode));
    }

    public void updateCenterPos(bool goToCenter)
    {
        centerPos = (centerBackground?.Transform ?? Transform).Position;
        if (goToCenter)
            Rest(SideOf(returnX), SideOf(returnY));
    }

    public void updateStartPos() =>
        Rest(returnX == AxisReturnTo.None ? SideOf(startX) : null, returnY == AxisReturnTo.None ? SideOf(startY) : null);

    public void calculateInput(PointerEvent pointer)
    {
        // Each axis is clamped by itself, so both can be full at once. With a travel of 40, a
        // pointer 20 right of the centre and 60 above it gives (20, 40), which becomes (0.5, 1) at
        // factors of 1.
        Vector2 offset = Within(pointer.Position - (hatMode ? default : offSet) - centerPos.XY, Travel);
        if (allowDrag)
            Transform.Position = centerPos + new Vector3(offset, 0f);

        Aim(Factors * offset / Travel);
    }

    public void PointerPressed(PointerEvent pointer)
    {
        total++;
        updateCenterPos(false);
        // Taken before the knob moves: without hatMode, drags subtract it so that the knob keeps
        // its place under the finger.
        offSet = pointer.Position - Transform.Position.XY;
        if (hatMode)
            calculateInput(pointer);
    }

    public void Dragged(PointerEvent pointer)
    {
        calculateInput(pointer);
        Print();
    }

    public void PointerReleased(PointerEvent pointer)
    {
        // FollowFreeTouch may already have set the count to 0, and a later release must not take
        // it below.
        total = Math.Max(0, total - 1);
        updateCenterPos(returnAxis);
    }

    protected override void WhenStarted() => StartRoutine(SettleOnceLaidOut());

    protected override void WhenEnabled()
    {
        if (!firstTime)
            Settle();
    }

    protected override void WhenDisabled()
    {
        inputTarget = Vector2.Zero;
        // Empties the slots of all sticks; those still enabled write theirs again in their next
        // EachFrame.
        Array.Clear(Slots);
    }

    protected override void EachFrame()
    {
        if (freeTouchMode)
            FollowFreeTouch(Touchscreen.Touches);

        // With normalizeX, -1, 0 and 1 become 0, 0.5 and 1. If both axes name the same slot, Y is
        // written last and wins.
        Slots[(int)inputX_Axis] = normalizeX ? Maths.InverseLerp(-1f, 1f, inputTarget.X) : inputTarget.X;
        Slots[(int)inputY_Axis] = normalizeY ? Maths.InverseLerp(-1f, 1f, inputTarget.Y) : inputTarget.Y;
    }

    private static float? SideOf(AxisReturnTo rest) =>
        rest switch { AxisReturnTo.None => null, AxisReturnTo.Top => 1f, AxisReturnTo.Bottom => -1f, _ => 0f };

    private static float SideOf(AxisStartPos start) => start switch { AxisStartPos.Top => 1f, AxisStartPos.Bottom => -1f, _ => 0f };

    private IEnumerator<Wait> SettleOnceLaidOut()
    {
        yield return Wait.EndOfFrame;
        Settle();
        firstTime = false;
    }

    private void Settle()
    {
        updateCenterPos(true);
        updateStartPos();
    }

    /// <summary>Puts each axis that is given at -1, 0 or 1 of its travel.</summary>
    private void Rest(float? x, float? y)
    {
        Vector3 knob = Transform.Position;
        // A null x or y makes its whole sum null, so ?? keeps the knob's present coordinate.
        Transform.Position = new Vector3(centerPos.X + x * Travel ?? knob.X, centerPos.Y + y * Travel ?? knob.Y, 0f);
        inputTarget = new Vector2(x * xFactor ?? inputTarget.X, y * yFactor ?? inputTarget.Y);
    }

    private Vector2 Within(Vector2 offset, float travel)
    {
        var reach = new Vector2(allowX ? travel : 0f, allowY ? travel : 0f);
        return Vector2.Clamp(offset, -reach, reach);
    }

    private void Aim(Vector2 values)
    {
        // With maxDelta at 0, calculateInput has divided by a zero travel, so its values are
        // dropped. An axis that is not allowed keeps its old value.
        if (maxDelta != 0f)
            inputTarget = new Vector2(allowX ? values.X : inputTarget.X, allowY ? values.Y : inputTarget.Y);
    }

    private void FollowFreeTouch(IReadOnlyList<TouchPoint> touches)
    {
        if (touches.Count == 0)
            (touchDragger, total) = (NoFinger, 0);

        for (int i = 0; i < touches.Count; i++)
        {
            // The total counts pointers on sticks, so a new finger is taken only if some touch is
            // elsewhere: one touch on a stick gives 1 < 1, false, and a second one beside it gives
            // 1 < 2, true.
            if (touches[i].HasBegun && total < touches.Count && touchDragger == NoFinger)
                touchDragger = touches[i].Id;

            if (touches[i].Id == touchDragger)
                Steer(touches[i]);
        }
    }

    private void Steer(TouchPoint touch)
    {
        if (touch.HasEnded)
            touchDragger = NoFinger;

        // The input follows the finger's movement, not its place, so a finger at rest counts as
        // centred if an axis returns.
        if (!touch.HasEnded && touch.Delta != Vector2.Zero)
        {
            Aim(Within(Factors * touch.Delta, maxDelta));
            Print();
        }
        else if (returnAxis)
        {
            inputTarget = Vector2.Zero;
        }
    }

    private void Print()
    {
        if (printInputTarget)
            Log.Info($"Mobile inputTarget  X = {inputTarget.X} Y = {inputTarget.Y}");
    }
}
