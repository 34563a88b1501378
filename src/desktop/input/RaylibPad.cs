/*
 * Sends the state of one game pad to the engine's input queue, as values from 0 to 1 for buttons
 * and triggers and as vectors for sticks. Each poll while the pad is in use sends the whole state,
 * not just what changed. When it goes out of use, one more poll sends everything as zero, and
 * after that nothing is sent until it is back.
 */
namespace Tarnwick.Desktop.Input;

using Raylib_cs;
using Tarnwick.Engine.Input;

/// <summary>Reports the first game pad. One that is unplugged, or whose window lost the focus, reads as at rest.</summary>
internal sealed class RaylibPad
{
    private const int First = 0;

    /// <summary>A worn stick or trigger rests this far from zero.</summary>
    private const float DeadZone = 0.15f;

    private static readonly (GamepadButton Real, PadButton Button)[] Buttons =
    [
        (GamepadButton.RightFaceUp, PadButton.ButtonNorth),
        (GamepadButton.RightFaceRight, PadButton.ButtonEast),
        (GamepadButton.RightFaceDown, PadButton.ButtonSouth),
        (GamepadButton.RightFaceLeft, PadButton.ButtonWest),
        (GamepadButton.LeftFaceUp, PadButton.DpadUp),
        (GamepadButton.LeftFaceRight, PadButton.DpadRight),
        (GamepadButton.LeftFaceDown, PadButton.DpadDown),
        (GamepadButton.LeftFaceLeft, PadButton.DpadLeft),
        (GamepadButton.LeftTrigger1, PadButton.LeftShoulder),
        (GamepadButton.RightTrigger1, PadButton.RightShoulder),
        (GamepadButton.LeftThumb, PadButton.LeftStickPress),
        (GamepadButton.RightThumb, PadButton.RightStickPress),
        (GamepadButton.MiddleLeft, PadButton.Select),
        (GamepadButton.MiddleRight, PadButton.Start),
    ];

    /// <summary>
    /// Whether the last poll found a pad and had the focus. The readers below give zero while this
    /// is false.
    /// </summary>
    private bool _isInUse;

    public void Poll()
    {
        bool wasInUse = _isInUse;
        _isInUse = Host.HasFocus && Raylib.IsGamepadAvailable(First);
        // The name depends on the pad alone, not on the focus. It is asked for once, then kept
        // until the pad is gone.
        Pad.Name = Raylib.IsGamepadAvailable(First) ? Pad.Name ?? Raylib.GetGamepadName_(First) : null;
        // The poll in which the pad goes out of use must get past here, or a button held at that
        // moment would stay down in the engine.
        if (!_isInUse && !wasInUse)
            return;

        foreach ((GamepadButton real, PadButton button) in Buttons)
            InputQueue.PadButton(button, _isInUse && Raylib.IsGamepadButtonDown(First, real) ? 1f : 0f);

        // An axis at 0 is a trigger pulled halfway: 0.5, which comes out as about 0.41 past the
        // dead zone.
        InputQueue.PadButton(PadButton.LeftTrigger, ReadTrigger(GamepadAxis.LeftTrigger));
        InputQueue.PadButton(PadButton.RightTrigger, ReadTrigger(GamepadAxis.RightTrigger));
        InputQueue.PadStick(PadStick.LeftStick, ReadStick(GamepadAxis.LeftX, GamepadAxis.LeftY));
        InputQueue.PadStick(PadStick.RightStick, ReadStick(GamepadAxis.RightX, GamepadAxis.RightY));
    }

    /// <summary>
    /// Stretches what lies beyond the dead zone back over the full range, so there is no jump at
    /// its edge: 0.15 gives 0, 0.575 gives 0.5 and 1 gives 1.
    /// </summary>
    private static float PastDeadZone(float amount) => Math.Clamp((amount - DeadZone) / (1f - DeadZone), 0f, 1f);

    /// <summary>A trigger's axis runs from -1 at rest to 1.</summary>
    private float ReadTrigger(GamepadAxis axis) => _isInUse ? PastDeadZone((Raylib.GetGamepadAxisMovement(First, axis) + 1f) / 2f) : 0f;

    /// <summary>
    /// The dead zone applies to the length of the tilt, not to each axis, so the direction is kept
    /// and a diagonal is no longer than 1. Raylib counts y downwards, hence the minus.
    /// </summary>
    private Vector2 ReadStick(GamepadAxis x, GamepadAxis y)
    {
        Vector2 tilt =
            _isInUse ? new Vector2(Raylib.GetGamepadAxisMovement(First, x), -Raylib.GetGamepadAxisMovement(First, y)) : Vector2.Zero;
        return tilt.Normalized * PastDeadZone(tilt.Length());
    }
}
