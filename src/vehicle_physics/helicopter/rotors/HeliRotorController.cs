namespace HelicopterPhysics.Mechanics.Rotors;

using HelicopterPhysics.Inputs;

/// <summary>Turns the throttle into a speed for all rotors on and below it, which come to rest while it is off.</summary>
public sealed class HeliRotorController : Component
{
    /// <summary>Degrees a second at full throttle.</summary>
    public float rotationSpeed = 100f;

    private List<IHeliRotor> _rotors = [];

    public void UpdateRotors(InputController input)
    {
        float speed = IsEnabled ? input.CurrentInput.StickyThrottle * rotationSpeed : 0f;
        foreach (IHeliRotor rotor in _rotors)
        {
            if (rotor.IsAlive())
                rotor.UpdateRotor(speed, input);
        }
    }

    protected override void WhenCreated() => _rotors = GetAllInChildren<IHeliRotor>();
}
