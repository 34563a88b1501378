namespace Kestrow;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The base of everything on wheels: it measures the body and its motion, and passes its collisions on.</summary>
public class VehicleController : Component
{
    private const string DetectionBoxName = "Collider for AI detection";
    private const float VisibilityCheckInterval = 0.5f;
    private const float StandingSpeed = 1f;
    private const float MinSpeedForAngleSquared = 0.01f;
    private const float ResetLift = 2f;

    public string VehicleName = "";
    public Wheel[] Wheels = [];
    public Transform COM = null!;

    /// <summary>The renderers whose visibility stands for the vehicle's. Left empty, it is the largest.</summary>
    public MeshVisual[] BaseViews = [];

    public Transform? FirstPersonCameraPos;

    private float _lastCheckVisibleTime = float.NegativeInfinity;
    private bool _isVisible;

    public event Action<VehicleController, Contact>? CollisionAction;

    public event Action<VehicleController, Contact>? CollisionStayAction;

    public event Action? BeforeResetVehicleAction;

    public event Action? AfterResetVehicleAction;

    public Body RB { get; private set; } = null!;

    /// <summary>As it was made: the centre is in the vehicle's own space, the size in metres.</summary>
    public Bounds Bounds { get; private set; }

    public float Size => Bounds.Size.LargestComponent;

    public bool IsPlayerVehicle { get; set; }

    public VehicleSFX? VehicleSFX => field = field.IfAlive() ?? GetInChildren<VehicleSFX>();

    public bool VehicleIsGrounded { get; private set; }

    public float CurrentSpeed { get; private set; }

    /// <summary>Degrees from where the vehicle points to where it goes, positive to the right.</summary>
    public float VelocityAngle { get; private set; }

    public float PrevVelocityAngle { get; private set; }

    public float SpeedInHour => CurrentSpeed * (B.GameSettings.EnumMeasurementSystem == MeasurementSystem.KM ? C.KPHMult : C.MPHMult);

    /// <summary>1 forwards, -1 backwards, 0 when it all but stands.</summary>
    public int VehicleDirection => CurrentSpeed < StandingSpeed ? 0 : MathF.Abs(VelocityAngle) < 90f ? 1 : -1;

    public bool VehicleIsVisible
    {
        get
        {
            if (Clock.Time - _lastCheckVisibleTime >= VisibilityCheckInterval)
                (_lastCheckVisibleTime, _isVisible) = (Clock.Time, Array.Exists(BaseViews, static view => view.IsVisible));

            return _isVisible;
        }
    }

    /// <summary>Puts the vehicle back on its wheels, a little above where it lay.</summary>
    public virtual void ResetVehicle()
    {
        BeforeResetVehicleAction.SafeInvoke();
        RB.Velocity = RB.AngularVelocity = Vector3.Zero;
        Transform.SetPose(Transform.Position + Vector3.Up * ResetLift, Quaternion.Around(Vector3.Up, Transform.Angles.Y));
        AfterResetVehicleAction.SafeInvoke();
    }

    /// <summary>Undoes all damage.</summary>
    public virtual void RestoreVehicle()
    {
        if (TryGet(out VehicleDamageController? damage))
            damage.RestoreCar();
        else
            Log.Error("VehicleDamageController component not found");
    }

    /// <summary>Also called by pieces that hang from the vehicle on bodies of their own.</summary>
    public virtual void ReportCollision(Contact contact) => CollisionAction.SafeInvoke(this, contact);

    /// <summary>Whether a lasting contact is a scrape, and not the vehicle resting on something or carrying it.</summary>
    internal bool IsScraping(Contact contact)
    {
        const float MinSpeedDifference = 5f;
        return CurrentSpeed >= StandingSpeed
            && (contact.Body is null || (RB.Velocity - contact.Body.Velocity).Length() > MinSpeedDifference);
    }

    protected override void WhenCreated()
    {
        RB = Require<Body>();
        RB.CenterOfMass = COM.LocalPosition;
        Measure();
    }

    protected override void EachPhysicsStep()
    {
        Vector3 travel = Transform.DirectionToLocal(RB.Velocity).Horizontal;
        CurrentSpeed = RB.Velocity.Length();
        PrevVelocityAngle = VelocityAngle;
        VelocityAngle = travel.LengthSquared() > MinSpeedForAngleSquared ? Maths.SignedAngle(Vector3.Forward, travel, Vector3.Up) : 0f;
        VehicleIsGrounded = Array.Exists(Wheels, static wheel => wheel.IsGrounded);
    }

    protected override void WhenContactBegins(Contact contact) => ReportCollision(contact);

    protected override void WhileInContact(Contact contact) => CollisionStayAction.SafeInvoke(this, contact);

    private void Measure()
    {
        Matrix4x4.Invert(Transform.WorldMatrix, out Matrix4x4 toLocal);
        List<(MeshVisual View, Bounds Box)> views =
        [
            .. GetAllInChildren<MeshVisual>().Where(view => view.Mesh is not null)
                .Select(view => (view, view.Mesh!.Bounds.Transformed(view.Transform.WorldMatrix * toLocal))),
        ];
        Bounds box = BoundsUtility.Union(views.Select(view => view.Box));
        Bounds = box with { Size = box.Size * Transform.WorldScale };
        if (BaseViews.Length == 0 && views.Count > 0)
            BaseViews = [views.MaxBy(view => view.Box.Size.LengthSquared()).View];

        // The copy of a live vehicle has its box already.
        if (Transform.Find(DetectionBoxName) is not null)
            return;

        SceneObject outline = SceneObject.AddChild(DetectionBoxName);
        outline.Layer = B.GameSettings.LayerForAiDetection;
        outline.Add(new BoxCollider { IsTrigger = true, Center = box.Center, Size = box.Size });
    }
}
