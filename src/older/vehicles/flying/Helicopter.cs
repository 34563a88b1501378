/*
 * Passes a pilot's controls on to the helicopter's input component and switches the engine with
 * the pilot's coming and going. The base class calls WhenSeated as a pilot sits down and raises
 * DriverOut as they leave, which leads to SpoolDown. Losing the main rotor cuts the engine and
 * stops the controller too.
 */
namespace Game.Older;

using Game.InteractiveSystem;
using HelicopterPhysics.Gameplay;
using HelicopterPhysics.Inputs;
using HelicopterPhysics.Mechanics.Rotors;
using Tarnwick.Engine.Audio;

/// <summary>A helicopter as a capability. Its engine runs only while it has a pilot.</summary>
public sealed class Helicopter : FlyingCapability, IHelicopter
{
    public override string Name => "HELICOPTER";
    public HeliMainRotor MainRotorController { get; set; } = null!;
    public HeliTailRotor SubRotorController { get; set; } = null!;
    public SoundSource HelicopterSound { get; set; } = null!;
    public KeyboardHeliInput HeliInput { get; set; } = null!;
    public HeliController HelicopterController { get; set; } = null!;
    public float EngineForce { get; private set; }

    public override void Init(IInteractable initData)
    {
        MainRotorController.DetachSignal += DetachSignal;
        DriverOut += SpoolDown;
        base.Init(initData);
    }

    public override void Dispose()
    {
        MainRotorController.DetachSignal -= DetachSignal;
        base.Dispose();
        // Comes after the base call, which lets a remaining pilot out and raises DriverOut;
        // unsubscribed sooner, the engine would not spool down.
        DriverOut -= SpoolDown;
    }

    public void Lift(float value) => HeliInput._lift = value;

    public override void Move(Vector2 input) => HeliInput.SetStick(input, SubRotorController);

    /// <summary>
    /// Height is dropped and the local flag is ignored; only X and Z reach the stick.
    /// </summary>
    public override void Move(Vector3 direction, bool local) => Move(new Vector2(direction.X, direction.Z));

    public override void StopMoving()
    {
        Move(Vector2.Zero);
        Lift(0f);
    }

    public override void UpdatePhysics()
    {
        EngineForce = HeliInput.StickyThrottle;
        HelicopterSound.Pitch = FlightControls.RotorPitch(EngineForce);
    }

    /// <summary>
    /// A new pilot cannot start the engine again once the main rotor has come off.
    /// </summary>
    protected override void WhenSeated(IDriver driver) => HeliInput._engine = MainRotorController.Detached ? 0f : 1f;

    private void SpoolDown(IDriver driver) => HeliInput._engine = -1f;

    private void DetachSignal(IDetachable rotor, DetachType detachType) => (HeliInput._engine, HelicopterController.Stopped) = (-1f, true);
}
