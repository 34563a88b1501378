using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>A gun capability without ammunition, whose shot is a single ray.</summary>
public abstract class RayGun : Capability, IShootable, IAimable
{
    [Authored] internal LayerMask _rayLayerMask;

    public event Action<ShotData>? Shoted;

    /// <summary>It never runs dry.</summary>
    public event Action? ShottedWithNoAmmo { add { } remove { } }

    public Transform ShotPosition { get; set; } = null!;

    public AimableParameters AimableParameters { get; set; } = new();

    public FirearmParameters FirearmParameters { get; set; } = new();

    public UIShotButtonViewType UIShotButtonViewType { get; set; }

    public List<IReactor<IShootable>> Reactors { get; set; } = [];

    protected abstract Triggers Triggers { get; }

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Reactors.ForEach(reactor => reactor.Init(this));
    }

    public override void Dispose() => Reactors.ForEach(static reactor => reactor.Dispose());

    public void Shot() => Shot(ShotPosition.Position, ShotPosition.Forward);

    public void Shot(Vector3 position, Vector3 direction)
    {
        Cast.Ray(position, direction, out RayHit hit, FirearmParameters.ShotDistance, _rayLayerMask, Triggers);
        var shot = ShotData.Of(hit, position, direction, this);
        Land(shot);
        Shoted?.Invoke(shot);
    }

    /// <summary>What the gun itself does with a shot, before its reactors hear of it.</summary>
    protected abstract void Land(ShotData shot);
}
