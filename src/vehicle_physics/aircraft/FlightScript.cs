/// <summary>
/// What inputs, instruments and moving parts know of a flight model. A torque is (nose down, nose right, roll left), and the z of a
/// force is the throttle.
/// </summary>
public abstract class FlightScript : Component
{
    static FlightScript() => Runtime.OnReset(static () => current = null);

    public delegate void GearDelegate();

    public delegate void BrakeDelegate();

    public delegate void FlapsDelegate();

    public delegate void RecoverDelegate();

    public enum ControlType { Manual, FlyByWire, FlyByWireNavigation, FlyByWireTargeting }

    /// <summary>The one that was enabled last.</summary>
    public static FlightScript? current { get; protected set; }

    public GearDelegate? gearDelegate { get; set; }

    public BrakeDelegate? brakeDelegate { get; set; }

    public FlapsDelegate? flapsDelegate { get; set; }

    public RecoverDelegate? recoverDelegate { get; set; }

    /// <summary>A <see cref="ControlType"/>.</summary>
    public virtual int getMode() => (int)ControlType.Manual;

    public virtual int getCamIndex() => 0;

    public virtual bool getIsDamaged() => false;

    public virtual void updateInputs() { }

    public virtual void setInputTorque(Vector3 torque) { }

    public virtual void setInputForce(Vector3 force) { }

    public virtual Vector3 getInputTorque() => Vector3.Zero;

    public virtual Vector3 getInputForce() => Vector3.Zero;

    public virtual float getThrottle() => 0f;

    public virtual bool getEngineOn() => true;

    public virtual float getFlapsAngle() => 0f;

    /// <summary>From 0, retracted, to 1.</summary>
    public virtual float getFlaps() => 0f;

    public virtual float getForwardSpeed() => 0f;

    /// <summary>Along the aircraft's own axes.</summary>
    public virtual Vector3 getSpeed() => Vector3.Zero;

    public virtual Vector3 getAngularSpeed() => Vector3.Zero;

    public virtual float getAltitude() => 0f;

    public virtual float getFuel() => 0f;

    public virtual float getFuelFlow() => 0f;

    public virtual void setFuel(float amount) { }

    public virtual void addFuel(float amount) { }

    public virtual bool getIsGrounded() => false;

    public virtual bool getIsBraking() => false;

    public virtual bool getIsGearDown() => true;

    public virtual bool getIsBingoFuel() => true;

    public virtual void toogleArcade() { }

    public virtual void recoverAttitude() { }

    public virtual void changeCamera() { }

    public virtual void flapsDown() { }

    public virtual void flapsUp() { }

    public virtual void toogleGear() { }

    public virtual void toogleBrake() { }

    /// <summary>In degrees: positive when the air meets the wing from below, and when the aircraft slides to the right.</summary>
    internal static (float Attack, float Sideslip) AirflowAngles(Vector3 speed) => (AngleOf(-speed.Y, speed.Z), AngleOf(speed.X, speed.Z));

    private static float AngleOf(float across, float along) =>
        across == 0f && along == 0f ? 0f : MathF.Atan2(across, along) * Maths.RadiansToDegrees;
}
