namespace HelicopterPhysics.Inputs;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Input;

/// <summary>The pilot of a test flight, in a scene that has no player: runs the engine up, and flies from the keyboard.</summary>
public sealed class HeliKeys : Component
{
    public SoundSource? EngineSound;

    private KeyboardHeliInput _controls = null!;

    protected override void WhenCreated() => _controls = Require<KeyboardHeliInput>();

    protected override void EachFrame()
    {
        float power = _controls.StickyThrottle;
        _controls._engine = 1f;
        _controls._forward = InputAxes.Read("Vertical") * power;
        _controls._tilt = _controls._turn = InputAxes.Read("Horizontal") * power;
        _controls._lift = (Keyboard.IsHeld(Key.E) ? 1f : 0f) - (Keyboard.IsHeld(Key.Q) ? 1f : 0f);
        EngineSound?.Pitch = power;
    }
}
