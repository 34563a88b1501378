namespace Game.InteractiveSystem;

using Game.ExplosionSystem;
using Pelloran.Ironrut;
using Tarnwick.Engine.Physics;

/// <summary>A tank of the kit as a capability. Its driver is hidden in the hull, and dies with it.</summary>
public sealed partial class Tank : Component, ITank
{
    private const float FatalDamage = 123456792f;
    private const float WheelHitDamage = 1000f;

    [Authored] internal TankInput _input = null!;
    [Authored] internal DamageableCore? _damageableCore;

    /// <summary>Carries the collider by which others find the tank.</summary>
    [Authored] internal SceneObject? _targetColliderObject;

    private readonly List<SceneObject> _thrownOff = [];
    private List<DamageSender> _wheelSenders = [];
    private Damage_Control_Center_Unit? _damageControlCenter;
    private bool _isDestroyed;

    public string Name => "TANK";

    public IInteractable Interactable { get; private set; } = null!;

    public TankInput Input => _input;

    public Body Rigidbody { get; set; } = null!;

    public ObserveSetup FPPSetup { get; set; } = null!;

    public ObserveSetup TPPSetup { get; set; } = null!;

    public List<IReactor<IVehicle>> Reactors { get; set; } = [];

    public Transform TargetAimRoot { get; set; } = null!;

    public Transform TargetRoot { get; set; } = null!;

    public bool Detectable { get; set; }

    public List<TargetTag> TargetTags { get; set; } = [];

    public TankAim Aim { get; set; } = new();

    public bool ExplosionExplodeOnRolledOverEnabled { get; set; }

    public Explodeable? ExplosionFinalExplodeable { get; set; }

    public bool ExplodeOnInited { get; set; }

    public bool CanShoot { get; private set; }

    public void Init(IInteractable initData)
    {
        Interactable = initData;
        Reactors.ForEach(reactor => reactor.Init(this));
        _damageableCore?.Destroyed += OnDestroyed;
        CanShoot = true;
        Drive_Wheel_Unit.PassThrough(GetAll<Collider>(), SceneObject);
        _wheelSenders = [.. GetAllInChildren<Drive_Wheel_Unit>().Select(wheel => wheel.SceneObject.GetOrAdd<DamageSender>())];
        _wheelSenders.ForEach(sender => sender.OnDamageTaked += WheelOnDamaged);
        _damageControlCenter = GetInChildren<Damage_Control_Center_Unit>();
        _damageControlCenter?.Exploded += KitOnExploded;
        GetInChildren<Damage_Control_01_MainBody_Unit>()?.ExplodeOnRolledOverEnabled = ExplosionExplodeOnRolledOverEnabled;
        FinishNextFrame().Unawaited();
    }

    public void Dispose()
    {
        _thrownOff.ForEach(part => part.IfAlive()?.Destroy());
        _thrownOff.Clear();
        Reactors.ForEach(reactor => reactor.Dispose());
        _damageableCore?.Destroyed -= OnDestroyed;
        _damageControlCenter?.Exploded -= KitOnExploded;
        _wheelSenders.ForEach(sender => sender.OnDamageTaked -= WheelOnDamaged);
        StopInteract();
    }

    public void ForceExplode() => DamageHull(FatalDamage);

    protected override void EachPhysicsStep() => Aim.Trace(_input);

    private async Task FinishNextFrame()
    {
        await Wait.NextFrame;
        if (!this.IsAlive())
            return;

        Aim.LimitViewTo(_input.CannonVertical);
        if (ExplodeOnInited)
            ForceExplode();
    }

    private void DamageHull(float damage) => _damageControlCenter?.Receive_Damage(damage, Damage_Control_Center_Unit.Hull, 0);

    private void WheelOnDamaged(Damage damage, DamageSender sender) => DamageHull(WheelHitDamage);

    private void KitOnExploded(TankExplodedEventArgs args)
    {
        _thrownOff.AddRange(args.ExternGameObjects);
        OnDestroyed();
    }

    private void OnDestroyed()
    {
        // The final blast reaches the tank's own parts, which would report its end again.
        if (_isDestroyed)
            return;

        (_isDestroyed, Detectable) = (true, false);
        _targetColliderObject?.SetActive(false);
        ExplosionFinalExplodeable?.Init(Interactable);
        ExplosionFinalExplodeable?.Explode();
        KillDriver();
    }
}
