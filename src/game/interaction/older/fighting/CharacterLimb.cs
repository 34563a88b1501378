namespace Game.Character;

using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>A fist or a foot: it sweeps its bodies a short way, and reports the first thing that they touch as a hit.</summary>
public sealed class CharacterLimb : Component, IHittable
{
    private const float SweepDistance = 0.1f;

    private static readonly RayHit[] Touched = new RayHit[32];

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

    private HitData? Sweep(Body body, CollidersContainer? ignored)
    {
        Vector3 direction = _useRight ? body.Transform.Right : body.Transform.Up;
        Span<RayHit> hits = Touched.AsSpan(0, body.SweepAll(direction, Touched, SweepDistance, _layers, Triggers.Ignore));
        HitData? first = null;
        foreach (RayHit hit in hits)
        {
            if (first is not null || ignored?.ContainsCollider(hit.Collider) == true)
                continue;

            // A limb that is already inside has no point of entry.
            first = hit.Distance > 0f
                ? new HitData(hit.Point, hit.Normal, hit.Collider)
                : new HitData(hit.Collider.ClosestPoint(body.Position), -direction, hit.Collider);
        }

        hits.Clear();
        return first;
    }
}
