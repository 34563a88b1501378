/*
 * Makes the visible parts of an aircraft follow its flight model. Each frame Follow moves the
 * stored copies of the inputs, flaps, brakes and wheel speed towards what the model reports. Turn
 * then passes them to the hinges as values, and Spin passes factors to the wheels and propellers,
 * which turn themselves. The model is only read, so any FlightScript will do, but flightScript
 * must be set while this is active.
 */
namespace Corvane.AircraftPhysics;

/// <summary>Moves an aircraft's control surfaces, wheels and propellers. The speeds of hinges are shares of the way, each frame.</summary>
public sealed class MoveableSurfaces : Component
{
    public bool isActive = true;
    public FlightScript flightScript = null!;

    public Vector3 torqueSpeed = new(0.1f);
    public RotateTransform?[] rotateXTorque = [], rotateYTorque = [], rotateZTorque = [];

    public Vector3 forceSpeed = new(0.1f);
    public RotateTransform?[] rotateXForce = [], rotateYForce = [], rotateZForce = [];

    public float flapSpeed = 0.05f;
    public RotateTransform?[] flaps = [];

    public float brakeSpeed = 0.05f;
    public RotateTransform?[] brakes = [];

    public float propellersSpeed = 1f;
    public float idleProp = 0.1f;
    public SpinTransform?[] propellers = [];

    /// <summary>Shown while the engine runs.</summary>
    public SceneObject?[] engines = [];

    public float tireSpeed = 1f;
    public float tireSlowingSpeed = 0.01f;
    public SpinTransform?[] tires = [];

    private Vector3 currentInputTorque, currentInputForce;
    private float currentFlap, currentTire, currentBrake;

    protected override void EachFrame()
    {
        // Switching this off freezes the hinges where they are, while spinners go on at the last
        // factor they were given.
        if (!isActive)
            return;

        Follow(flightScript);
        Turn(rotateXTorque, currentInputTorque.X);
        Turn(rotateYTorque, currentInputTorque.Y);
        Turn(rotateZTorque, currentInputTorque.Z);
        Turn(rotateXForce, currentInputForce.X);
        Turn(rotateYForce, currentInputForce.Y);
        Turn(rotateZForce, currentInputForce.Z);
        Turn(flaps, currentFlap);
        Turn(brakes, currentBrake);
        Spin(tires, currentTire * tireSpeed);
        Spin(propellers, PropellerPace(flightScript) * propellersSpeed);
        foreach (SceneObject? engine in engines)
            engine?.SetActive(flightScript.getEngineOn());
    }

    /// <summary>
    /// Each axis has its own share. At 0.1, a value going from 0 to 1 passes 0.1, 0.19 and 0.271 in
    /// three frames. Clamping the shares keeps it from overshooting or running away from its
    /// target.
    /// </summary>
    private static Vector3 Ease(Vector3 from, Vector3 to, Vector3 shares) =>
        from + (to - from) * Vector3.Clamp(shares, Vector3.Zero, Vector3.One);

    private static void Turn(RotateTransform?[] hinges, float value)
    {
        foreach (RotateTransform? hinge in hinges)
            hinge?.setValue(value);
    }

    private static void Spin(SpinTransform?[] spinners, float factor)
    {
        foreach (SpinTransform? spinner in spinners)
            spinner?.factor = factor;
    }

    private void Follow(FlightScript model)
    {
        currentInputTorque = Ease(currentInputTorque, model.getInputTorque(), torqueSpeed);
        currentInputForce = Ease(currentInputForce, model.getInputForce(), forceSpeed);
        currentFlap = Maths.Lerp(currentFlap, model.getFlaps(), flapSpeed);
        currentBrake = Maths.Lerp(currentBrake, model.getIsBraking() ? 1f : 0f, brakeSpeed);
        // On the ground the wheels match the forward speed at once. In the air they lose 1% of
        // their pace a frame at the default, so they run down slowly after take-off.
        currentTire = model.getIsGrounded() ? model.getForwardSpeed() : Maths.Lerp(currentTire, 0f, tireSlowingSpeed);
    }

    private float PropellerPace(FlightScript model)
    {
        float throttle = Maths.Clamp(model.getThrottle(), -1f, 1f);
        // A dead engine gets no idle pace, so its propeller stands still at zero throttle.
        // FlightScript reports bingo fuel unless a model overrides it, and such a model lands here
        // too.
        bool isDead = model.getIsDamaged() || model.getIsBingoFuel();
        // Running, the pace goes from idleProp to 1: with 0.1, a throttle of 0.5 gives 0.1 + 0.9 x
        // 0.5 = 0.55, and -0.5 gives -0.55.
        return isDead ? throttle : Maths.Sign(throttle) * Maths.Lerp(idleProp, 1f, MathF.Abs(throttle));
    }
}
