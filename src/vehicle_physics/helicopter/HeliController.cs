/*
 * Drives the helicopter from HandlePhysics, which the base class calls in each physics step while
 * the body is alive. Engines take the throttle lever first, because the lift worked out last reads
 * the first engine's RPM from this same step. The rotors in between turn and pitch their blades,
 * but the lift calculation takes nothing from them.
 */
namespace HelicopterPhysics.Gameplay;

using HelicopterPhysics.Characteristics;
using HelicopterPhysics.Inputs;
using HelicopterPhysics.Mechanics.Rotors;
using HelicopterPhysics.Physics;

/// <summary>Runs a helicopter's engines, rotors and flight forces, in that order. Whichever is missing is skipped.</summary>
public class HeliController : HelicopterBaseRigidbodyController
{
    /// <summary>Ends the flight forces. Engines and rotors go on.</summary>
    public bool Stopped;

    [Authored] internal InputController? _inputController;
    [Authored] internal List<HeliEngine> _engines = [];
    [Authored] internal HeliRotorController? _rotorController;
    [Authored] internal HelicopterCharacteristics? _helicopterCharacteristics;

    public IReadOnlyList<HeliEngine> Engines => _engines;

    protected override void HandlePhysics()
    {
        if (_inputController is null)
            return;

        HandleEngines(_inputController);
        HandleRotors(_inputController);
        HandleChracteristics(_inputController);
    }

    protected virtual void HandleEngines(InputController input)
    {
        foreach (HeliEngine engine in _engines)
            engine.UpdateEngine(input.CurrentInput.StickyThrottle);
    }

    protected virtual void HandleRotors(InputController input)
    {
        // With no engine the rotors get no update at all, so they are not even told to slow down.
        if (_engines.Count > 0)
            _rotorController?.UpdateRotors(input);
    }

    protected virtual void HandleChracteristics(InputController input)
    {
        if (!Stopped)
            _helicopterCharacteristics?.HandleCharacteristics(Rb, input);
    }
}
