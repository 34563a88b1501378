/*
 * Passes the driver's MoveInput and TurnInput to the craft's modules each frame, and adds a
 * righting torque at the rotors and balloons each physics step. The module lists stay empty until
 * AutoSetup fills them from everything under the craft's root, so it has to run once the craft is
 * put together, as CraftLaunch.Release does. Later uses go through Living, which drops destroyed
 * modules from those shared lists first. Separately, the collision observer reports contacts to
 * KnockOutIfHard, which may throw the driver out and raise DriverOutBySelf.
 */
namespace CodeBase.Gameplay.Crafts;

using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Cameras;

/// <summary>The driver's seat of a craft. It hands the driver's input to the modules, and throws the driver out in a crash.</summary>
public sealed class Chair : Vehicle
{
    /// <summary>
    /// The share of the contact's relative velocity that is taken off the seat's own velocity when
    /// the driver is thrown. With 4 for the seat and 10 for the contact along one axis, the driver
    /// leaves at 4 - 10 * 0.5 = -1.
    /// </summary>
    private const float KnockOutRebound = 0.5f;

    /// <summary>
    /// The torque with which each rotor and balloon rights the seat, as hardly any craft is balanced. It counts by their drag: a rotor
    /// that stands still must not throw a craft on its back that comes down at speed, nor lift the wheels of one that climbs a slope.
    /// </summary>
    private const float LiftRighting = 440f;

    [Authored] internal Body _selfRigidbody = null!;
    [Authored] internal CollisionObserver? _collisionObserver;
    [Authored] internal BikeCharacterKnockOutConfig? _characterKnockOutConfig;
    [Authored] internal Transform _characterModel = null!;
    /// <summary>
    /// AutoSetup does not refill this list, so HasRopes counts what was authored here.
    /// </summary>
    [Authored] internal List<Rope> _ropes = [];

    private List<MovingWheel> _movingWheels = [];
    private List<TurningWheel> _turningWheels = [];
    private List<SimpleHover> _hovers = [];
    private List<SimpleTurbine> _turbines = [];
    private List<CircularSaw> _saws = [];
    private List<SimplePropeller> _propellers = [];
    /// <summary>
    /// Propellers are in this list as well as in their own, because they take both input and
    /// righting torque. Balloons are only here and get no input.
    /// </summary>
    private List<CraftModule> _lifts = [];
    private List<ExpandChain> _expandChains = [];
    private List<TurnChain> _turnChains = [];

    public event Action? DriverOutBySelf;

    public string Name => "CHAIR";

    public float MoveInput { get; set; }

    public float TurnInput { get; set; }

    public VirtualCamera? TPVCamera { get; set; }

    public VirtualCamera? FPVCamera { get; set; }

    public override IEnumerable<Body> Bodies => Transform.Root.GetAllInChildren<Body>();

    public bool HasPropellers => _propellers.Count > 0;

    public bool HasHovers => _hovers.Count > 0;

    public bool HasTurbines => _turbines.Count > 0;

    public bool HasSaws => _saws.Count > 0;

    public bool HasRopes => _ropes.Count > 0;

    public bool HasExpandChains => _expandChains.Count > 0;

    public bool HasTurnChains => _turnChains.Count > 0;

    public bool HasBendChains => HasTurnChains;

    /// <summary>
    /// Turn and expand chains do not count, so a craft with nothing but chains answers false.
    /// </summary>
    public bool HasAnyModules => HasHovers || HasPropellers || HasTurbines || HasSaws || HasRopes;

    /// <summary>Finds the modules of the craft that the seat is part of.</summary>
    public void AutoSetup()
    {
        // The search starts at the root because the modules are spread over the craft, not placed
        // under the seat. Each call replaces the lists, so a module added afterwards gets no input
        // until the next call.
        Transform craft = Transform.Root;
        _saws = craft.GetAllInChildren<CircularSaw>();
        _hovers = craft.GetAllInChildren<SimpleHover>();
        _turbines = craft.GetAllInChildren<SimpleTurbine>();
        _propellers = craft.GetAllInChildren<SimplePropeller>();
        _lifts = [.. _propellers, .. craft.GetAllInChildren<AirBalloon>()];
        _turningWheels = craft.GetAllInChildren<TurningWheel>();
        _movingWheels = craft.GetAllInChildren<MovingWheel>();
        _turnChains = craft.GetAllInChildren<TurnChain>();
        _expandChains = craft.GetAllInChildren<ExpandChain>();
    }

    public void ToggleHovers() => ToggleAll(_hovers);

    public void ToggleTurbines() => ToggleAll(_turbines);

    public void ToggleSaws() => ToggleAll(_saws);

    public void TogglePropellers() => ToggleAll(_propellers);

    public void ToggleTurnChain() => ToggleAll(_turnChains);

    /// <summary>Bend chains are turn chains by another name.</summary>
    public void ToggleBendChain() => ToggleTurnChain();

    public void ToggleExpandChain() => ToggleAll(_expandChains);

    public void ShowCharacterModel() => _characterModel.SceneObject.SetActive(true);

    public void HideCharacterModel() => _characterModel.SceneObject.SetActive(false);

    public void Dispose()
    {
        if (HasDriver)
            OutDriver();

        HideCharacterModel();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _collisionObserver?.CollisionEnter += KnockOutIfHard;
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _collisionObserver?.CollisionEnter -= KnockOutIfHard;
    }

    protected override void EachFrame()
    {
        // Nothing else would keep a craft where it was left.
        bool brakes = MoveInput == 0f && !Living(_turbines).Exists(static turbine => turbine.IsActive);
        // One active turbine keeps the brakes off even at zero MoveInput, or the wheels would hold
        // the craft against its push.
        foreach (MovingWheel wheel in Living(_movingWheels))
            (wheel.ForwardInput, wheel.Brakes) = (MoveInput, brakes);

        foreach (SimpleHover hover in Living(_hovers))
        {
            hover.Move(MoveInput);
            hover.Turn(TurnInput);
        }

        foreach (TurningWheel wheel in Living(_turningWheels))
            wheel.TurnInput = TurnInput;

        foreach (SimplePropeller propeller in Living(_propellers))
        {
            propeller.Turn(TurnInput);
            propeller.Move(MoveInput);
        }
    }

    protected override void EachPhysicsStep()
    {
        base.EachPhysicsStep();
        // The cross product points along the axis that turns the seat's up towards the world's,
        // and its length is the sine of the tilt. Upright gives no torque. A tilt of 30 degrees
        // gives 440 * 0.5 = 220, which a module with a damping of 0.5 applies as 110.
        Vector3 righting = Vector3.Cross(_selfRigidbody.Rotation * Vector3.Up, Vector3.Up) * LiftRighting;
        Living(_lifts).ForEach(lift => lift.Rigidbody.AddTorque(righting * lift.Rigidbody.LinearDamping));
    }

    private static List<T> Living<T>(List<T> modules)
    {
        // This shortens the caller's own list and returns that same list, so it must not be called
        // for a list that is being looped over.
        modules.RemoveAll(static module => !module.IsAlive());
        return modules;
    }

    private static void ToggleAll<T>(List<T> modules)
        where T : IToggle => Living(modules).ForEach(module => module.Toggle());

    private void KnockOutIfHard(Contact contact)
    {
        if (_characterKnockOutConfig is not { } limits)
            return;

        // Both limits must be exceeded, and a value equal to its limit spares the driver.
        // ImpulseThreshold is compared with the relative speed, not with the impulse, which serves
        // only for its direction against the seat's up.
        float angle = Maths.Angle(contact.Impulse.Normalized, _selfRigidbody.Transform.Up);
        if (contact.RelativeVelocity.Length() <= limits.ImpulseThreshold || angle <= limits.ImpulseAngleThreshold)
            return;

        // The event is raised only if ThrowDriverOut reports success, so listeners hear nothing of
        // a hard knock that threw nobody out.
        if (ThrowDriverOut(_selfRigidbody.Velocity - contact.RelativeVelocity * KnockOutRebound))
            DriverOutBySelf?.Invoke();
    }
}
