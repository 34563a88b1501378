namespace Tarnwick.Engine.Input;

using Tarnwick.Engine.UI;

/// <summary>Lets a mouse play a game whose actions were made for touch, by writing the controls that fingers would.</summary>
public static class DesktopMouse
{
    /// <summary>Look input per pixel moved, the same as a finger on a touchpad gives.</summary>
    public const float LookPerPixel = 0.05f;

    /// <summary>One HUD closes a little before the next opens; the cursor should not flash up in between.</summary>
    private const float CaptureLingerTime = 0.2f;

    private static readonly VirtualControl Look = new("<Touchscreen>/touch9/delta");
    private static readonly VirtualControl TouchPosition = new("<Touchscreen>/primaryTouch/position");
    private static readonly VirtualControl TouchPress = new("<Touchscreen>/primaryTouch/press");

    private static VirtualControl? _leftButton;
    private static float _lingerLeft;
    private static bool _isDraggingView;

    /// <summary>Whether the player has freed the cursor, with M or the middle button.</summary>
    public static bool IsFreedByPlayer { get; internal set; }

    internal static void Update()
    {
        CapturesCursor? hud = InputClaim.Top<CapturesCursor>();
        PressPrimaryControl(Cursor.IsCaptured ? hud?.ClickPresses ?? "" : "");
        if (!Devices.IsTouchInUse)
            ImitateFinger();

        if (Mouse.Delta != Vector2.Zero && (Cursor.IsCaptured || (_isDraggingView && hud is not null && !KeyGate.IsShut)))
            Look.Write(Mouse.Delta * LookPerPixel);

        // After the look, so that the way to where the drag begins is not part of it.
        FollowViewDrag();
        DecideCapture(hud);
    }

    internal static void Reset() => (_leftButton, _lingerLeft, _isDraggingView, IsFreedByPlayer) = (null, 0f, false, false);

    private static void PressPrimaryControl(string path)
    {
        if (_leftButton?.Path != path)
        {
            _leftButton?.Release();
            _leftButton = new VirtualControl(path);
        }

        PassLeftButton(_leftButton, mayPress: !UiPointer.IsMeantForLastClicked(Mouse.Position));
    }

    private static void ImitateFinger()
    {
        TouchPosition.Write(Cursor.IsCaptured ? Host.ScreenSize / 2f : Mouse.Position);
        PassLeftButton(TouchPress, mayPress: !Cursor.IsCaptured);
    }

    /// <summary>Only a press that begins now counts: the click that closed a window must not go on to fire a gun.</summary>
    private static void PassLeftButton(VirtualControl control, bool mayPress)
    {
        if (Mouse.WentUp(MouseButton.Left))
            control.Release();

        if (!mayPress || !Mouse.WentDown(MouseButton.Left))
            return;

        control.Write(1f);
        if (!Mouse.IsHeld(MouseButton.Left))
            control.Release();
    }

    private static void FollowViewDrag()
    {
        if (Mouse.WentDown(MouseButton.Left))
            _isDraggingView = !Cursor.IsCaptured && UiPointer.HitTest(Mouse.Position) is null;

        _isDraggingView &= Mouse.IsHeld(MouseButton.Left);
    }

    private static void DecideCapture(CapturesCursor? hud)
    {
        bool isWanted = hud is not null || Cursor.IsCaptureWanted;
        bool isHeld = hud is { StartsFree: true } && Mouse.IsHeld(MouseButton.Right);

        // Code that captures the cursor without a HUD reads the mouse itself, and keeps all of its buttons.
        bool isToggled = Keyboard.WentDown(Key.M) || (hud is not null && Mouse.WentDown(MouseButton.Middle));
        _lingerLeft = isWanted ? CaptureLingerTime : _lingerLeft - Clock.RealDeltaTime;
        bool isNeeded = KeyGate.IsShut || InputClaim.Top<NeedsCursor>() is not null;
        if (_lingerLeft <= 0f)
            IsFreedByPlayer = false;
        else if (!isNeeded && isToggled)
            IsFreedByPlayer = !IsFreedByPlayer;

        Cursor.IsCaptured = _lingerLeft > 0f && !isNeeded && (isHeld || !IsFreedByPlayer) && Host.HasFocus && !Devices.IsTouchInUse;
    }
}
