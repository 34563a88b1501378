namespace Game.WeaponSystem;

using Game.InteractiveSystem;

/// <summary>Puts a gun that is no weapon module under a character's finger: the template wires what a pull and a release do.</summary>
public sealed class GunTrigger : GunModule
{
    [Authored] internal Callback<Ray> _pulled = new();
    [Authored] internal Callback _released = new();

    /// <summary>The gun that <see cref="Reactors"/> listen to, if it keeps none of its own.</summary>
    [Authored] internal global::IShootable? _gun;

    public override string Name => "TRIGGER";

    public List<IReactor<global::IShootable>> Reactors { get; set; } = [];

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        if (_gun is not null)
            Reactors.ForEach(reactor => reactor.Init(_gun));
    }

    public override void Dispose() => Reactors.ForEach(static reactor => reactor.Dispose());

    public override void Shot(Vector3 position, Vector3 direction) => _pulled.Invoke(new Ray(position, direction));

    public override void StopShooting() => _released.Invoke();
}
