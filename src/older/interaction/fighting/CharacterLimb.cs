namespace Game.Character;

using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>A fist or a foot: it sweeps its bodies a short way, and reports the first thing that they touch as a hit.</summary>
public sealed class CharacterLimb : Component, IHittable
{
    private const float SweepDistance = 0.1f;

    [Authored] internal Body[] _limbRigidbodies = [];
    [Authored] internal LayerMask _layers;

    /// <summary>Sweeps along each body's right axis, and not its up axis.</summary>
    [Authored] internal bool _useRight;

    public event Action<HitData>? Hitted;

    public List<IReactor<IHittable>> Reactors { get; set; } = [];

    public Body Rigidbody { get; set; } = null!;

    public bool Hit(CollidersContainer? ignored)
    {
        foreach (Body body in _limbRigidbodies)
        {
            if (!body.IsAlive() || Sweep(body, ignored) is not { } hit)
                continue;

            Muscle.Of(hit.Collider)?.Puppet.Mode = PuppetMode.Active;
            Hitted?.Invoke(hit);
            return true;
        }

        return false;
    }

    protected override void WhenEnabled() => Reactors.ForEach(reactor => reactor.Init(this));

    protected override void WhenDisabled() => Reactors.ForEach(static reactor => reactor.Dispose());

    private HitData? Sweep(Body body, CollidersContainer? ignored) =>
        body.Strike(_useRight ? body.Transform.Right : body.Transform.Up, SweepDistance, _layers, ignored);
}
