/*
 * Corrects the motion of the hull once a physics step: parking brake, damped yaw, less side slip,
 * less torque uphill, downforce and a push in brake turns. EachPhysicsStep measures
 * Current_Velocity and settles the parking brake first, because later steps read them. The
 * commands and speed rates used here are set once a frame by the rest of the class, which in turn
 * uses the Torque that is limited here.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

// What the drive does to the hull itself, once a physics step.
public sealed partial class Drive_Control_Unit
{
    private const float TurningLever = 8f;

    public bool Torque_Limitter;
    public float Max_Slope_Angle = 45f;
    public float Parking_Brake_Velocity = 0.5f;
    public float Parking_Brake_Angular_Velocity = 0.1f;
    public bool Use_AntiSlip;
    public float Ray_Distance = 1f;
    public float AntiSlip_Min_Speed = 2f;
    public float AntiSlip_Max_Speed = 32f;
    public bool Use_Downforce;
    public float Downforce = 25000f;
    public Curve Downforce_Curve = Curve.Empty;
    public bool Support_Turning = true;
    public float Support_Turning_Force = 10000f;

    private float defaultTorque;

    public bool Parking_Brake { get; private set; }

    public float Current_Velocity { get; private set; }

    /// <summary>The share of an unwanted speed that a step leaves.</summary>
    private static float KeptEachStep => MathF.Pow(0.9f, Clock.Step / Clock.DefaultStep);

    protected override void EachPhysicsStep()
    {
        Current_Velocity = body.Velocity.Length();
        Control_Parking_Brake();
        Anti_Spin();
        if (Use_AntiSlip)
            Anti_Slip();
        if (Torque_Limitter)
            Limit_Torque();
        if (Use_Downforce)
            Add_Downforce();
        if (Support_Turning)
            Support_Brake_Turn();
    }

    private void Control_Parking_Brake()
    {
        bool holds = Stop_Flag && Current_Velocity < Parking_Brake_Velocity
            && body.AngularVelocity.Length() < Parking_Brake_Angular_Velocity;
        // The constraints are written only when the state changes. Height stays free while the
        // brake holds, so the hull can still move up and down.
        if (holds == Parking_Brake)
            return;

        Parking_Brake = holds;
        body.FrozenPosition = holds ? Axes.X | Axes.Z : Axes.None;
        body.FrozenRotation = holds ? Axes.Y : Axes.None;
        if (holds)
            leftSpeedRate = rightSpeedRate = 0f;
    }

    private void Anti_Spin()
    {
        // Only yaw is damped, and only when no turn is wanted. A default step keeps 0.9 of it and
        // a step half as long about 0.95, so the loss over time does not depend on the step.
        if (!Pivot_Turn_Flag && Turn_Brake_Rate == 0f && !Parking_Brake)
            body.AngularVelocity *= new Vector3(1f, KeptEachStep, 1f);
    }

    private void Anti_Slip()
    {
        LayerMask ground = LayerUtility.TankAntiSlippingLayerMask;
        if (Parking_Brake || !Cast.Ray(Transform.Position, -Transform.Up, out _, Ray_Distance, ground, Triggers.Ignore))
            return;

        if (Speed_Rate == 0f)
        {
            body.Velocity *= new Vector3(KeptEachStep, 1f, KeptEachStep);
            return;
        }

        Vector3 heading = Transform.Forward * Maths.Sign(Vector3.Dot(body.Velocity, Transform.Forward));
        // The change allowed per second falls as the tank gets faster, with the defaults from 32
        // at rest to 17 at half speed and 2 at top speed. The target has the present speed along
        // the hull's axis, so side slip is turned into travel along it.
        float grip = Maths.Lerp(AntiSlip_Max_Speed, AntiSlip_Min_Speed, Current_Velocity / Max_Speed);
        body.Velocity = Maths.MoveTowards(body.Velocity, heading * Current_Velocity, grip * Clock.Step);
    }

    private void Limit_Torque()
    {
        float climb = leftSpeedRate > 0f && rightSpeedRate > 0f ? Pitch : -Pitch;
        // Always starts from defaultTorque, so the cuts do not add up over the steps. A climb of
        // 22.5 degrees with a limit of 45 halves the torque, and a descent is clamped to zero and
        // leaves it whole.
        Torque = defaultTorque * (1f - Maths.Clamp01(climb / Max_Slope_Angle));
    }

    private void Add_Downforce() =>
        body.AddLocalForce(Vector3.Down * (Downforce * Downforce_Curve.Evaluate(Current_Velocity / Max_Speed)));

    private void Support_Brake_Turn()
    {
        if (Turn_Brake_Rate == 0f || (L_Input_Rate == 0f && R_Input_Rate == 0f))
            return;

        // The push acts on the outer side, opposite the braked track, and points the way the tank
        // is driven. It fades to nothing as Speed_Rate reaches 1.
        float force = Support_Turning_Force * -Maths.Sign(L_Input_Rate - R_Input_Rate) * (1f - Speed_Rate);
        body.AddForceAt(Transform.Forward * force, Transform.Position - Transform.Right * (TurningLever * Maths.Sign(Turn_Brake_Rate)));
    }
}
