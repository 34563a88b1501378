namespace HelicopterPhysics.Mechanics.Rotors;

using HelicopterPhysics.Inputs;

/// <summary>The rotor on top, whose blades show the collective.</summary>
public sealed class HeliMainRotor : BaseRotor
{
    protected override Vector3 Shaft => Vector3.Up;

    protected override (Quaternion Left, Quaternion Right) PitchBlades(BaseHeliInput input)
    {
        var pitch = Quaternion.Around(Vector3.Right, input.StickyCollective * MaxPitch);
        return (pitch, pitch.Inverted);
    }
}
