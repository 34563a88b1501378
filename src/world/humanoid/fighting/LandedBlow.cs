namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Beings;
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

    /// <summary>Whoever stands closer is driven back to here, so that the fist does not come out of their back.</summary>
    private const float ArmsLength = 1.2f;

    private const float Scatter = 0.2f;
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

        RagdollRig? rig = RagdollBone.Of(data.Collider) is { IsSevered: false } touched ? touched.Rig : body.Get<Being>()?.RagdollAnimator;
        Component victim = rig is null ? body : rig;
        if (_victims.Contains(victim))
            return;

        _victims.Add(victim);
        Vector3 aim = AimPoint();
        Land(rig is null ? data.Collider : NearestPart(rig, aim), aim);
    }

    private static Collider NearestPart(RagdollRig rig, Vector3 point) => rig.Bones
        .Where(bone => !bone.IsSevered)
        .SelectMany(bone => bone.Colliders)
        .MinBy(collider => Vector3.DistanceSquared(collider.ClosestPoint(point), point))!;

    /// <summary>Any damage to a head kills, which is right for a bullet but not for a fist: the chest takes it instead.</summary>
    private static Collider Cushioned(Collider struck) =>
        RagdollBone.Of(struck) is { Id: HumanBone.Head, Parent: { } chest } ? chest.Colliders[0] : struck;

    /// <summary>About where the blow is headed. The sphere itself always grazes the same shoulder first.</summary>
    private Vector3 AimPoint()
    {
        Vector3 fist = _striker.Transform.PointToLocal(_strike.HitSphereCenter);
        return _striker.Transform.PointToWorld((fist with { X = 0f }) + Chance.InUnitSphere * Scatter);
    }

    private void Land(Collider struck, Vector3 aim)
    {
        Vector3 forward = _striker.Transform.Forward;
        Vector3 direction = (forward + Vector3.Up * Lift).Normalized;
        Vector3 point = struck.ClosestPoint(aim);
        ImpactPlayer.Play(ImpactKind.Blunt, struck, point, -direction);

        var bone = RagdollBone.Of(struck);
        if (bone?.Rig.Root.Get<Humanoid>() is { } person)
        {
            person.Bruise(point, forward);
            float distance = Vector3.Dot(person.Transform.Position - _striker.Transform.Position, forward);
            if (person.Size == _striker.Size)
                person.RootMotionMovement.Stagger(forward * MathF.Max(ArmsLength * _striker.Scale - distance, 0f));
        }

        // The normal carries the striker's weight, so that a giant's blow sends further than a gnome's.
        HitForce force = bone?.Id is null or HumanBone.Head or HumanBone.UpperChest ? HitForce.Strong : HitForce.Weak;
        DoHit(new HitData(force, point, -direction * _striker.Scale, Cushioned(struck), _striker));
        if (struck.IfAlive()?.Body is { IsKinematic: false } body)
            body.AddForceAt(direction * MathF.Min(_shove * _striker.Scale, FastestShove * body.Mass), point, ForceKind.Impulse);
    }
}
