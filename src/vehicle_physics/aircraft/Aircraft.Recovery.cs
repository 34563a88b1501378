/*
 * Puts the aircraft back into a flyable state and switches between its cameras. recoverAttitude
 * either hands over to resetToStartState or levels the aircraft where it is, and both lead to
 * Restore, which sets motion, throttle, gear, flaps and brakes. WhenEnabled calls
 * resetToStartState too, so activating an inactive aircraft can itself bring on the reset.
 */
namespace Corvane.AircraftPhysics;

// Starting over, and the aircraft's own cameras.
public sealed partial class Aircraft
{
    private const float RecoveryHop = 1.5f;
    private const float RecoveryMessageSeconds = 3f;

    public bool resetOnEnable;
    public bool resetOnRecover = true;
    public bool resetToCurrentPosition;
    public bool alwaysAllowReset = true;
    public float resetHeading;
    public float resetSpeed;
    public float resetAltitude;
    public float resetFuel = 1f;
    public bool resetIsBraking;
    public bool resetIsGearDown = true;
    public int resetFlapIndex;
    public float resetThrottle;
    public string recoverMSG = "Aircraft Recovered";
    public string activeMSG = "Aircraft Ready";

    /// <summary>At -1 none is in use, and none can be chosen.</summary>
    public int cameraIndex;
    public SceneObject?[] cameras = [];

    private Vector3 startPos;
    private bool skipReset;

    public override int getCamIndex() => cameraIndex;

    public void setCamera(int index)
    {
        if (cameras.Length == 0)
            return;

        // An index past the end picks the last camera. A negative one is kept and turns every
        // camera off, after which changeCamera does nothing.
        cameraIndex = Math.Min(index, cameras.Length - 1);
        for (int i = 0; i < cameras.Length; i++)
            cameras[i]?.SetActive(i == cameraIndex);
    }

    public override void changeCamera()
    {
        if (cameraIndex < 0)
            return;

        // Null entries are passed over and the search wraps: with three cameras, index 2 and entry
        // 0 null, it tries 0 and settles on 1. With no cameras the loop doesn't run, so nothing is
        // divided by zero.
        for (int ahead = 1; ahead <= cameras.Length; ahead++)
        {
            int next = (cameraIndex + ahead) % cameras.Length;
            if (cameras[next] is null)
                continue;

            setCamera(next);
            return;
        }
    }

    public void setStartState() => startPos = rigidBody.Transform.LocalPosition;

    public void resetToStartState()
    {
        if (skipReset)
        {
            skipReset = false;
            return;
        }

        // Otherwise it is reset by being enabled, below.
        if (rigidBody.SceneObject.IsActive || !resetOnEnable)
        {
            Transform frame = rigidBody.Transform;
            Vector3 place = resetToCurrentPosition ? frame.LocalPosition : startPos;
            // The start height gives way to resetAltitude. The pose must be set before Restore,
            // because frame.Forward has to point along resetHeading when the speed is applied.
            frame.SetLocalPose(place with { Y = resetAltitude }, Quaternion.Around(Vector3.Up, resetHeading));
            Refuel();
            Restore(frame.Forward * resetSpeed, resetThrottle, resetIsGearDown, resetFlapIndex, resetIsBraking);
        }

        rigidBody.SceneObject.SetActive(true);
    }

    public override void recoverAttitude()
    {
        if (!alwaysAllowReset && !isDamaged && !isBingoFuel)
            return;

        if (resetOnRecover)
        {
            resetToStartState();
            return;
        }

        // Keeps the heading and zeroes the other two angles.
        Transform.LocalAngles = Vector3.Up * Transform.LocalAngles.Y;
        // Lifts a grounded aircraft by 1.5 x 0.3 = 0.45 at the default groundHeight.
        if (isGrounded)
            rigidBody.Position += Vector3.Up * (RecoveryHop * groundHeight);

        if (isBingoFuel)
            Refuel();

        Restore(Vector3.Zero, power: 0f, gearIsDown: true, flapIndex: 0, brakes: false);
        // Activation runs WhenEnabled, which under resetOnEnable would carry the aircraft back to
        // its start. The flag makes that one reset return early.
        skipReset |= resetOnEnable && !rigidBody.SceneObject.IsActive;
        rigidBody.SceneObject.SetActive(true);
        // Shown after activation, since WhenEnabled puts up a message of its own that would
        // replace this one.
        HudMsg.Show(recoverMSG, RecoveryMessageSeconds);
    }

    private void Refuel()
    {
        if (useFuel && resetFuel > 0f)
            setFuel(resetFuel);
    }

    private void Restore(Vector3 velocity, float power, bool gearIsDown, int flapIndex, bool brakes)
    {
        (rigidBody.Velocity, rigidBody.AngularVelocity) = (velocity, Vector3.Zero);
        MatchGearMotion();
        (isDamaged, throttle) = (false, power);
        if (useLandingGear)
        {
            GearAnimation?.Restart();
            setGear(gearIsDown);
        }

        setFlaps(flapIndex);
        setBrake(brakes);
        recoverDelegate?.Invoke();
    }
}
