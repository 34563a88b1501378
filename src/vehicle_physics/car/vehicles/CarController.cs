/*
 * Ties the parts of the car together: it finds the control, sets up gearbox, engine and steering,
 * and runs them in a fixed order in the physics step. Pedals and steering are read through Driver,
 * so BlockControl makes them read as released and centred. It also notes a trailer whose trigger
 * it enters and hitches or unhitches it on request, with the trailer building the joint itself.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>A vehicle with an engine, a gearbox, brakes and steering, which its <see cref="CarControl"/> works.</summary>
public partial class CarController : VehicleController
{
    public LayerMask TrailerConnectorMask;
    public Transform? TrailerConnectorPosition;
    public CarLightbarParticles? Lightbar;

    /// <summary>Raised after hitching and after unhitching.</summary>
    public event Action? OnConnectTrailer;

    public bool CanConnectTrailer { get; private set; }

    public TrailerController? ConnectedTrailer { get => field.IfAlive(); private set; }

    public TrailerController? NearestTrailer { get => field.IfAlive(); private set; }

    /// <summary>Unless it is set first, the one on the car's own object.</summary>
    public ICarControl? CarControl { get; set; }

    public bool BlockControl { get; protected set; }

    public bool InHandBrake => Driver is { HandBrake: true };

    protected float HorizontalControl => Driver?.Horizontal ?? 0f;

    private ICarControl? Driver => BlockControl ? null : CarControl;

    public virtual void TryConnectDisconnectTrailer()
    {
        // Unhitching comes before any nearby trailer is considered, so one call never swaps
        // trailers. A trailer whose joint is gone calls this too.
        if (ConnectedTrailer is { } hitched)
        {
            hitched.ConnectVehicle(null);
            ConnectedTrailer = null;
        }
        else if (NearestTrailer is { } nearest)
        {
            ConnectedTrailer = nearest;
            nearest.ConnectVehicle(this);
        }
        else
        {
            return;
        }

        OnConnectTrailer.SafeInvoke();
    }

    /// <summary>Hands the car to the kit's player, who may leave it again.</summary>
    public void EnterInCar() => PlayerController.GetOrCreatePlayerController().EnterInCar(this);

    public void ExitFromCar() => PlayerController.Instance?.ExitFromCar();

    public override void ResetVehicle()
    {
        base.ResetVehicle();
        EngineRPM = MinRPM;
        CurrentGear = Neutral;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        CarControl ??= Get<ICarControl>();
        // Must precede SetUpEngine, which divides the torque by the number of drive wheels found
        // here.
        SetUpTransmission();
        SetUpEngine();
        SetUpSteering();
    }

    protected override void EachPhysicsStep()
    {
        base.EachPhysicsStep();
        // The engine goes first because the later steps use its pedals and revs; the brakes then
        // see the gear that the gearbox has just chosen.
        StepEngine();
        StepTransmission();
        StepBrakes();
        StepSteering();
        TurnSteeringWheel();
    }

    protected override void WhenTriggerEntered(Collider other)
    {
        if (TrailerConnectorMask.Contains(other.SceneObject.Layer) && other.Body is { } body)
            (CanConnectTrailer, NearestTrailer) = (true, body.Get<TrailerController>());
    }

    protected override void WhenTriggerLeft(Collider other)
    {
        // Ignored while hitched, so a trailer that swings out of the trigger stays known and can
        // be hitched again after unhitching.
        if (ConnectedTrailer is null && TrailerConnectorMask.Contains(other.SceneObject.Layer))
            (CanConnectTrailer, NearestTrailer) = (false, null);
    }
}
