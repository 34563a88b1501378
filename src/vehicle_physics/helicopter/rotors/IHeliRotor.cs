namespace HelicopterPhysics.Mechanics.Rotors;

using HelicopterPhysics.Inputs;

/// <summary>Something that follows the speed of a helicopter's rotors.</summary>
public interface IHeliRotor
{
    /// <summary>The speed is in degrees a second.</summary>
    void UpdateRotor(float dps, InputController input);
}
