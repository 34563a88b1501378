/*
 * Numbers the kinds of input as compile-time constants, so code built against them keeps the old
 * number until it is rebuilt.
 */
namespace Pelloran.Ironrut;

/// <summary>The values of the kit's input type.</summary>
public static class InputTypes
{
    public const int KeyboardStepwise = 0;
    public const int KeyboardPressing = 1;
    public const int SingleStick = 2;
    public const int TwinSticks = 3;
    public const int Triggers = 4;
    public const int LastPad = 5;
    public const int Game = 6;
    public const int AI = 10;
}
