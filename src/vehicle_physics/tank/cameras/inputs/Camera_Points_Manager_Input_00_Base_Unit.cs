namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Reads the wish for the next camera point from one kind of device.</summary>
public abstract class Camera_Points_Manager_Input_00_Base_Unit
{
    public abstract bool WantsNextPoint();
}
