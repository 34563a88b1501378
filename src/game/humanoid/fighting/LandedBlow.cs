namespace Core.Systems.InteractableSystem;

using Game.HitReactionSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>
/// Makes one blow out of the hits that a strike reports in every frame of its window: once for each victim, with a place and a
/// direction, a sound and a bruise. Its own reactors hear only of that, so that each strike can hurt in its own way.
/// </summary>
public sealed class LandedBlow : HitReactor, IHitter
{
    /// <summary>Blows drive a little upwards, so that the victim does not just skid.</summary>
    private const float Lift = 0.3f;

    private const float FastestShove = 8f;

    [Authored] internal SimpleStrike _strike = null!;
    [Authored] internal List<IReactor<IHitter>> _reactors = [];

    /// <summary>The impulse on a loose thing, from a striker of normal size.</summary>
    [Authored] internal float _shove;

    private readonly List<Component> _victims = [];
    private Humanoid _striker = null!;

    public event Action<HitData>? Hit;

    public override string Name => "LANDED BLOW";

    public override void Init(IHitter reactSource)
    {
        base.Init(reactSource);
        _striker = (Humanoid)reactSource;
        _strike.HittingStarted += _victims.Clear;
        _reactors.ForEach(reactor => reactor.Init(this));
    }

    public override void Dispose()
    {
        base.Dispose();
        _strike.HittingStarted -= _victims.Clear;
        _reactors.ForEach(reactor => reactor.Dispose());
    }

    public void DoHit(HitData data) => Hit?.Invoke(data);

    public override void ReactOnHit(HitData data)
    {
        if (!_strike.IsBussy || data.Collider.Body is not { } body)
            return;

        RagdollBone? bone = RagdollBone.Of(data.Collider);
        Component victim = bone is { IsSevered: false } ? bone.Rig : body;
        if (_victims.Contains(victim))
            return;

        _victims.Add(victim);
        Vector3 forward = _striker.Transform.Forward;
        Vector3 direction = (forward + Vector3.Up * Lift).Normalized;
        Vector3 point = data.Collider.ClosestPoint(_strike.HitSphereCenter - forward * _strike._hitSphereRadius);
        ImpactPlayer.Play(ImpactKind.Blunt, data.Collider, point, -direction);
        bone?.Rig.Root.Get<Humanoid>()?.Bruise(point, forward);

        HitForce force = bone?.Id is null or HumanBone.Head or HumanBone.UpperChest ? HitForce.Strong : HitForce.Weak;

        // The normal carries the striker's weight, so that a giant's blow sends further than a gnome's.
        DoHit(new HitData(force, point, -direction * _striker.Scale, Cushioned(data.Collider, bone), _striker));
        if (body.IsAlive() && !body.IsKinematic)
            body.AddForceAt(direction * MathF.Min(_shove * _striker.Scale, FastestShove * body.Mass), point, ForceKind.Impulse);
    }

    /// <summary>Any damage to a head kills, which is right for a bullet but not for a fist: the chest takes it instead.</summary>
    private static Collider Cushioned(Collider struck, RagdollBone? bone) =>
        bone is { Id: HumanBone.Head, Parent: { } chest } ? chest.Colliders[0] : struck;
}
