/*
 * Gives BaseRotor a sideways shaft and pitch from the pedals; both blades take the same angle,
 * 17.5 degrees for half pedal and a MaxPitch of 35.
 */
namespace HelicopterPhysics.Mechanics.Rotors;

using HelicopterPhysics.Inputs;

/// <summary>The rotor behind, whose blades show the pedals.</summary>
public sealed class HeliTailRotor : BaseRotor
{
    protected override Vector3 Shaft => Vector3.Right;

    protected override (Quaternion Left, Quaternion Right) PitchBlades(BaseHeliInput input)
    {
        var pitch = Quaternion.Around(Vector3.Up, input.PedalInput * MaxPitch);
        return (pitch, pitch);
    }
}
