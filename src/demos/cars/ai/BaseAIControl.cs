/*
 * Drives a car by acting as its ICarControl: each physics step updates the throttle, brake and
 * steering that the car can read from here. Step either calls the subclass's DriveForwards or,
 * while Reverse is set, just lets time run with the inputs left as they are. Subclasses set
 * Vertical and Horizontal through the helpers and then call GetFreeIfStuck, which must come last
 * because it may overwrite both. Trigger zones set Boost independently of this.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>The base of the computer drivers. It works the car beside it, and backs out, or resets the car, when it is stuck.</summary>
public abstract class BaseAIControl : Component, ICarControl
{
    private const float StuckSpeed = 1f;
    private const float LeastDrive = 0.1f;

    public BaseAIConfigAsset? AIConfigAsset;

    /// <summary>
    /// Serves two purposes: how long the car has been stuck while driving forwards, and how long it
    /// has been backing out while Reverse is set. It is zeroed at each change between them.
    /// </summary>
    private float _reverseTimer;
    private float _lastReverseTime;

    public float Acceleration { get; private set; }

    public float BrakeReverse { get; private set; }

    public float Horizontal { get; private set; }

    public float Pitch => 0f;

    public bool HandBrake { get; protected set; }

    public bool Boost { get; private set; }

    public bool Reverse { get; private set; }

    public BaseAIConfig BaseAIConfig { get; private set; } = new();

    public CarController Car { get; private set; } = null!;

    public AITrigger? ActiveTrigger { get; private set; }

    protected LayerMask AiDetectionMask { get; private set; }

    /// <summary>Positive is the throttle, and negative the brake.</summary>
    protected float Vertical { set => (Acceleration, BrakeReverse) = (MathF.Max(value, 0f), MathF.Max(-value, 0f)); }

    /// <summary>
    /// How hard to back out. By default it is as hard as the car was being driven when it got
    /// stuck.
    /// </summary>
    protected virtual float ReverseDrive => Acceleration + BrakeReverse;

    protected override void WhenStarted()
    {
        Car = Require<CarController>();
        // Without a config the driver switches itself off before it takes over the car, so
        // CarControl stays as it was.
        if (AIConfigAsset is null)
        {
            Log.Error("AIConfigAsset is Null");
            IsEnabled = false;
            return;
        }

        Car.CarControl = this;
        AiDetectionMask = LayerMask.Of(B.GameSettings.LayerForAiDetection);
        BaseAIConfig = AIConfigAsset.AIConfig;
    }

    protected sealed override void EachPhysicsStep()
    {
        // A driver whom the player has replaced would take a parked car for stuck, and reset it.
        if (Car.CarControl == this)
            Step();
    }

    protected override void WhenTriggerEntered(Collider other)
    {
        // One draw decides for the whole stay in the zone; touching the same zone again while
        // inside does not draw again.
        if (other.Get<AITrigger>() is { } zone && zone != ActiveTrigger)
            (ActiveTrigger, Boost) = (zone, zone.Boost && Chance.Value < zone.BoostProbability);
    }

    protected override void WhenTriggerLeft(Collider other)
    {
        // Leaving an earlier, overlapping zone must not end the boost of the one entered since.
        if (other.SceneObject == ActiveTrigger?.SceneObject)
            (ActiveTrigger, Boost) = (null, false);
    }

    protected virtual void Step()
    {
        if (!Reverse)
        {
            DriveForwards();
            return;
        }

        _reverseTimer += Clock.DeltaTime;
        if (_reverseTimer >= BaseAIConfig.ReverseTime)
            (_lastReverseTime, Reverse, _reverseTimer) = (Clock.Time, false, 0f);
    }

    protected abstract void DriveForwards();

    /// <summary>Whether a look that is taken at intervals is due. If so, the interval starts again.</summary>
    protected static bool IsDue(ref float lastTime, float interval)
    {
        // A call that returns true also restarts the interval, so ask once per look.
        bool isDue = Clock.Time - lastTime >= interval;
        lastTime = isDue ? Clock.Time : lastTime;
        return isDue;
    }

    protected void Park() => (Horizontal, HandBrake, Vertical) = (0f, true, 0f);

    protected float AngleTo(Vector3 point) => Transform.PointToLocal(point).Yaw;

    protected float WantedSpeed(Vector3 bend, float topSpeed)
    {
        // Goes from 1 straight ahead to 0 at LookAngleSppedFactor. With the default tuning and a
        // top speed of 80, a bend at 15 degrees gives 0.5 and so 43, and one at 30 degrees gives
        // 6.
        float straightness = MathF.Abs(1f - MathF.Abs(AngleTo(bend)) / BaseAIConfig.LookAngleSppedFactor);
        return Maths.Clamp(Maths.Lerp(BaseAIConfig.MinSpeed, topSpeed, straightness), BaseAIConfig.MinSpeed, BaseAIConfig.MaxSpeed);
    }

    /// <summary>From -1 to 1. A standing car that should stand gets 0.</summary>
    protected float ThrottleFor(float speed) =>
        Car.CurrentSpeed > 0f ? Maths.Clamp(speed / Car.CurrentSpeed - 1f, -1f, 1f) : MathF.Sign(speed);

    /// <summary>
    /// With a factor of 2, full lock is reached at half the car's greatest steering angle: if that
    /// is 30, a point at 7.5 degrees gives 0.5, and one at 15 gives 1.
    /// </summary>
    protected void SteerTowards(Vector3 point) =>
        Horizontal = Maths.Clamp(AngleTo(point) / Car.Steer.MaxSteerAngle * BaseAIConfig.SetSteerAngleMultiplayer, -1f, 1f);

    /// <summary>
    /// By default, 2 seconds of pushing at under 1 metre a second start a reverse with the steering
    /// mirrored. If the car is stuck again within 6 seconds of that reverse's end, waiting time
    /// included, it is reset instead.
    /// </summary>
    protected void GetFreeIfStuck()
    {
        // A car that is barely being driven is standing on purpose, not stuck.
        if (Car.CurrentSpeed >= StuckSpeed || Acceleration + BrakeReverse <= LeastDrive)
        {
            _reverseTimer = 0f;
        }
        else if (_reverseTimer < BaseAIConfig.ReverseWaitTime)
        {
            _reverseTimer += Clock.DeltaTime;
        }
        else if (Clock.Time - _lastReverseTime > BaseAIConfig.BetweenReverseTimeForReset)
        {
            (_reverseTimer, Reverse, Horizontal, Vertical) = (0f, true, -Horizontal, -ReverseDrive);
        }
        else
        {
            (_reverseTimer, Horizontal, Vertical) = (0f, 0f, 0f);
            Car.ResetVehicle();
        }
    }
}
