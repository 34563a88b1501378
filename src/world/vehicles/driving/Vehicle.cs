namespace CodeBase.Gameplay.Entities._Base;

using Core.Systems.InteractableSystem;
using Game.ExplosionSystem;
using Kestrow;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Graphs;

/// <summary>
/// The base of every entity that can be driven. It seats the driver, fires the mounted guns and explodes; moving is for each kind.
/// </summary>
public partial class Vehicle : InteractableObject, IDriveable, IExplodeable
{
    private const float MaxExplosionSpin = 1f;
    private const float MinExplosionSpin = 0.1f;

    [Authored] internal AimTargetTag _tags = AimTargetTag.Vehicle;
    [Authored] internal Transform? _targetRoot;
    [Authored] internal List<IShootable>? _shootables;
    [Authored] internal Callback _actionAfterExplosion = new();
    [Authored] internal Material? _damageMaterial;
    [Authored] internal float _explodeForce = 4f;
    [Authored] internal bool _paintAfterExplosion = true;
    [Authored] internal GraphOwner? _FSMOwner;

    private List<DamageableObject> _damageableObjects = [];

    public event Action<ExplosionData>? Exploded;

    public bool IsExploded { get; private set; }

    public bool DrivingBlocked => IsExploded;

    /// <summary>All that it consists of.</summary>
    public virtual IEnumerable<Body> Bodies => GetAllInChildren<Body>();

    public IReadOnlyList<IShootable> Shootables => _shootables ?? [];

    public bool HasAnyShootable => Shootables.Count > 0;

    /// <summary>A number between the two that is no nearer to zero than <paramref name="minAbs"/>.</summary>
    public static float GetRandomWithMin(float min, float max, float minAbs)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(minAbs, MathF.Max(MathF.Abs(min), MathF.Abs(max)));
        float value;
        do
            value = Chance.Range(min, max);
        while (MathF.Abs(value) < minAbs);

        return value;
    }

    public virtual void Explode()
    {
        // The parts that die below may well ask for an explosion themselves.
        if (IsExploded)
            return;

        IsExploded = true;
        _actionAfterExplosion.Invoke();
        if (_paintAfterExplosion)
            GetAllInChildren<SurfaceVisual>().ForEach(Scorch);

        GetAllInChildren<DamageableObject>().ForEach(part => part.DoDeath());
        Body body = Require<Body>();
        body.AddForce(Vector3.Up * _explodeForce, ForceKind.VelocityChange);
        body.AddTorque(new Vector3(RandomSpin(), RandomSpin(), RandomSpin()), ForceKind.VelocityChange);
        Exploded?.Invoke(new ExplosionData(Vector3.Zero, 0f, [], ExplodePositionType.Land));

        static float RandomSpin() => GetRandomWithMin(-MaxExplosionSpin, MaxExplosionSpin, MinExplosionSpin);
    }

    public IEnumerable<RangeWeapon> GetRangeWeapons() => Shootables.OfType<RangeWeapon>();

    /// <summary>Starts or stops all mounted guns.</summary>
    public void ControlShotAll(bool isShooting)
    {
        if (IsExploded && isShooting)
            Log.Warning("Trying to shoot when vehicle is exploded.");

        foreach (RangeWeapon weapon in GetRangeWeapons())
        {
            if (isShooting && !IsExploded)
                weapon.Shot();
            else
                weapon.StopShooting();
        }
    }

    public void ActivateAI()
    {
        _FSMOwner?.Play();
        BlockRoutes(false);
    }

    public void DeactivateAI()
    {
        _FSMOwner?.Stop();
        BlockRoutes(true);
    }

    public void InjectAIBehaviour(Graph? graph) => _FSMOwner?.Graph = graph;

    public override AimTargetPosition MakePosition(AimTargetMakePositionArgs args) =>
        AimTargetPosition.From((_targetRoot.IfAlive() ?? Transform).Position);

    public override AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args) => AimTargetStatus.Make(_tags).WithIsFunctional(!IsExploded);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        RunEngine(false);
    }

    protected override void WhenEnabled() => _damageableObjects = [.. _damageableObjects.Union(GetAllInChildren<DamageableObject>())];

    // Parts that have come off are no longer below the vehicle, but leave with it.
    protected override void WhenDestroyed() => _damageableObjects.ForEach(part => part.IfAlive()?.SceneObject.Destroy());

    protected void Scorch(SurfaceVisual visual)
    {
        // The driver sits among the vehicle's objects, and is not made of it.
        if (visual.GetInParents<Humanoid>() is null)
            OnlyFirstMaterial.Repaint(visual, _damageMaterial);
    }
}
