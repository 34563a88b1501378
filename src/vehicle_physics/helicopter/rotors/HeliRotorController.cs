namespace HelicopterPhysics.Mechanics.Rotors;

using HelicopterPhysics.Inputs;

/// <summary>Turns the throttle into a speed for all rotors on and below it.</summary>
public sealed class HeliRotorController : Component
{
    /// <summary>Degrees a second at full throttle.</summary>
    public float rotationSpeed = 100f;

    private List<IHeliRotor> _rotors = [];

    public void UpdateRotors(InputController input)
    {
        foreach (IHeliRotor rotor in _rotors)
        {
            if (rotor.IsAlive())
                rotor.UpdateRotor(input.CurrentInput.StickyThrottle * rotationSpeed, input);
        }
    }

    protected override void WhenCreated() => _rotors = GetAllInChildren<IHeliRotor>();
}
