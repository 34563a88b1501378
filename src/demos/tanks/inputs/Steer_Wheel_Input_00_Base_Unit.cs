namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Reads the steering from one kind of device: -1 is full left.</summary>
public abstract class Steer_Wheel_Input_00_Base_Unit
{
    public abstract float Read();
}
