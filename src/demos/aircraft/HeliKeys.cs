namespace HelicopterPhysics.Inputs;

using HelicopterPhysics.Gameplay;
using HelicopterPhysics.Mechanics.Rotors;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Input;

/// <summary>The pilot of a test flight, in a scene without a player: runs the engine while there is a rotor, and flies by keys.</summary>
public sealed class HeliKeys : Component
{
    public SoundSource? EngineSound;

    private KeyboardHeliInput _controls = null!;
    private HeliController _machine = null!;

    protected override void WhenCreated()
    {
        (_controls, _machine) = (Require<KeyboardHeliInput>(), Require<HeliController>());
        GetInChildren<HeliMainRotor>(includeInactive: true)!.DetachSignal += (_, _) => _machine.Stopped = true;
    }

    protected override void EachFrame()
    {
        float power = _controls.StickyThrottle;
        _controls._engine = _machine.Stopped ? -1f : 1f;
        _controls._forward = InputAxes.Read("Vertical") * power;
        _controls._tilt = _controls._turn = InputAxes.Read("Horizontal") * power;
        _controls._lift = (Keyboard.IsHeld(Key.E) ? 1f : 0f) - (Keyboard.IsHeld(Key.Q) ? 1f : 0f);
        EngineSound?.Pitch = power;
    }
}
