namespace SceneGizmo;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;

// The pointer is the first finger on the screen or, without one, the left button of a free mouse.
public sealed partial class TransformGizmo
{
    internal static Ray PointerRay => Camera.Main!.RayThroughScreen(GetMousePosition().XY);

    private static TouchPoint? Finger => Touchscreen.Touches is [var first, ..] ? first : null;

    public static bool GetPointerDown() => Finger?.HasBegun ?? (Pointers.IsMouseFree && Mouse.WentDown(MouseButton.Left));

    public static bool PointerIsDown() => !Finger?.HasEnded ?? (Pointers.IsMouseFree && Mouse.IsHeld(MouseButton.Left));

    public static bool GetPointerUp() => Finger?.HasEnded ?? Mouse.WentUp(MouseButton.Left);

    /// <summary>Zero while the pointer is not pressed.</summary>
    public static Vector3 GetMousePosition() => PointerIsDown() ? new Vector3(Finger?.Position ?? Mouse.Position, 0f) : Vector3.Zero;
}
