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

    /// <summary>The cameras of an AI tank are worked with the mouse too.</summary>
    public static bool UsesMouse(int type) => type is KeyboardStepwise or KeyboardPressing or AI;

    public static bool UsesPad(int type) => type is SingleStick or TwinSticks or Triggers;
}
