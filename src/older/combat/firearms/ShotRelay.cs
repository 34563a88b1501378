namespace Game.WeaponSystem;

/// <summary>Lets the ordinary shot reactors serve a weapon module, whose own shot record they cannot read.</summary>
public sealed class ShotRelay : IReactor<IShootable>, global::IShootable
{
    private IShootable? _module;

    public event Action<global::ShotData>? Shoted;

    /// <summary>A module never runs dry.</summary>
    public event Action? ShottedWithNoAmmo { add { } remove { } }

    public string Name => "RELAY SHOT";

    public List<IReactor<global::IShootable>> Reactors { get; set; } = [];

    public void Init(IShootable reactSource)
    {
        _module = reactSource;
        _module.Shoted += PassOn;
        Reactors.ForEach(reactor => reactor.Init(this));
    }

    public void Dispose()
    {
        _module?.Shoted -= PassOn;
        Reactors.ForEach(static reactor => reactor.Dispose());
    }

    private void PassOn(ShotData shot) => Shoted?.Invoke(global::ShotData.Of(shot.RaycastHit, shot.InitialPosition, shot.Direction, this));
}
