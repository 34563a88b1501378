namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Steers as the tank's AI orders.</summary>
internal sealed class Steer_Wheel_Input_99_AI_Unit(AI_Unit ai) : Steer_Wheel_Input_00_Base_Unit
{
    public override float Read() => ai.Turn_Order;
}
