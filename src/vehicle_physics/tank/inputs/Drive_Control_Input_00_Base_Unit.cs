/*
 * Keeps the drive unit given to Prepare, which must come first, for the subclasses, whose
 * Drive_Input turns a device's state into calls of Command or direct writes to Drive.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Drives a tank straight from one kind of device, or from its AI.</summary>
public abstract class Drive_Control_Input_00_Base_Unit
{
    protected const float KeyBrakingTime = 0.25f;
    protected const float FullReverse = -0.5f;

    protected Drive_Control_Unit Drive { get; private set; } = null!;

    protected static float KeyTurn => Keyboard.IsHeld(Drive_Left_Key) ? -1f : Keyboard.IsHeld(Drive_Right_Key) ? 1f : 0f;

    public virtual void Prepare(Drive_Control_Unit drive) => Drive = drive;

    public abstract void Drive_Input();

    /// <summary>
    /// The ref arguments are this method's own copies, so changes made by Drive.Command do not
    /// reach the caller.
    /// </summary>
    protected void Command(float vertical, float horizontal, float creep = 1f, float? brakingTime = null) =>
        Drive.Command(ref vertical, ref horizontal, creep, brakingTime);
}
