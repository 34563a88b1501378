namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Beings;
using Game.HitReactionSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>A clip during part of which a sphere on one bone hits everybody and everything that it touches, once.</summary>
public sealed class SimpleStrike : HumanoidMeleeAttack, IHitter
{
    /// <summary>Blows drive a little upwards, so that the victim does not just skid.</summary>
    private const float Lift = 0.3f;

    private const float Scatter = 0.2f;

    [Authored] internal HumanBone _targetBone;
    [Authored] internal LayerMask _layerMask;
    [Authored] internal float _hitSphereRadius;
    [Authored] internal Vector3 _hitSpherePosition;
    [Authored] internal float _startAttackTime;
    [Authored] internal float _stopAttackTime;
    [Authored] internal float _tryHitPeriod = 0.01f;

    /// <summary>Shows each test of the sphere.</summary>
    [Authored] internal bool _debug;

    private readonly HashSet<Component> _victims = [];
    private Transform _bone = null!;
    private Routine? _hitting;
    private bool _isPastWindow;
    private int _startAttackEventID;
    private int _stopAttackEventID;

    public event Action<HitData>? Hit;

    public CharacterAction AttackAction { get; set; } = new();

    public List<IReactor<IHitter>> Reactors { get; set; } = [];

    public override bool IsPlaying => AttackAction.IsPlaying;

    public bool IsBussy => _hitting is { IsRunning: true };

    private Vector3 HitSphereCenter => _bone.PointToWorld(_hitSpherePosition);

    public override void Init()
    {
        AttackAction.Construct(Owner.AnimationPlayer);
        AttackAction.Init();
        Reactors.ForEach(reactor => reactor.Init(this));
        _bone = Owner.Animator.Bone(_targetBone) ?? Owner.Transform;

        ClipCue cue = AttackAction.ClipTransition;
        _startAttackEventID = cue.AddCallback(_startAttackTime, StartHitting);
        _stopAttackEventID = cue.AddCallback(_stopAttackTime, () => _isPastWindow = true);
        cue.Interrupted += StopHitting;
    }

    public override void Dispose()
    {
        ClipCue cue = AttackAction.ClipTransition;
        cue.RemoveCallback(_startAttackEventID);
        cue.RemoveCallback(_stopAttackEventID);
        cue.Interrupted -= StopHitting;
        Reactors.ForEach(reactor => reactor.Dispose());
        AttackAction.Dispose();
    }

    public override void Play() => Owner.PlayBlow(AttackAction);

    public override void Stop()
    {
        AttackAction.Stop();
        StopHitting();
    }

    public override void Resize(float scaleChange, float strikeScaleChange) => _hitSphereRadius *= strikeScaleChange;

    public void StartHitting()
    {
        StopHitting();
        _victims.Clear();
        _isPastWindow = false;
        _hitting = Owner.StartRoutine(KeepHitting());
    }

    public void StopHitting()
    {
        _hitting?.Stop();
        _hitting = null;
    }

    public void TryHit()
    {
        if (_debug)
            ReachMark.Show(HitSphereCenter, _hitSphereRadius);

        foreach (Collider touched in Overlap.Sphere(HitSphereCenter, _hitSphereRadius, _layerMask, Triggers.Ignore))
        {
            if (touched.Body is not { } body || body == Owner.Rigidbody || touched.GetInParents<Humanoid>() is { IsUnderArmour: true })
                continue;

            RagdollRig? rig = RagdollBone.Of(touched) is { IsSevered: false } bone ? bone.Rig : body.Get<Being>()?.RagdollAnimator;
            if (rig != Owner.RagdollAnimator && _victims.Add(rig is null ? body : rig))
                Land(touched, rig);
        }
    }

    public void DoHit(HitData data)
    {
        Hit?.Invoke(data);
        Owner.DoHit(data);
    }

    private static Collider NearestPart(RagdollRig rig, Vector3 point) => rig.Bones
        .Where(bone => !bone.IsSevered)
        .SelectMany(bone => bone.Colliders)
        .MinBy(collider => Vector3.DistanceSquared(collider.ClosestPoint(point), point))!;

    private void Land(Collider touched, RagdollRig? rig)
    {
        // About where the blow is headed. The sphere itself always grazes the same shoulder first.
        Vector3 fist = Owner.Transform.PointToLocal(HitSphereCenter);
        Vector3 aim = Owner.Transform.PointToWorld((fist with { X = 0f }) + Chance.InUnitSphere * Scatter);
        Collider struck = rig is null ? touched : NearestPart(rig, aim);
        Vector3 point = struck.ClosestPoint(aim);
        var bone = RagdollBone.Of(struck);
        HitForce force = bone?.Id is null or HumanBone.Head or HumanBone.UpperChest ? HitForce.Strong : HitForce.Weak;

        // Any damage to a head kills, which is right for a bullet but not for a fist: the chest takes it instead.
        if (bone is { Id: HumanBone.Head, IsSevered: false, Parent: { } chest })
            struck = chest.Colliders[0];

        // The normal carries the striker's weight, so that a giant's blow sends further than a gnome's.
        Vector3 direction = (Owner.Transform.Forward + Vector3.Up * Lift).Normalized;
        DoHit(new HitData(force, point, -direction * Owner.Scale, struck, Owner));
    }

    private IEnumerator<Wait> KeepHitting()
    {
        // The first test is made in any case, as one long frame may pass the end of the window.
        yield return Wait.Seconds(_tryHitPeriod);
        yield return Wait.EndOfFrame;
        do
        {
            TryHit();
            yield return Wait.Seconds(_tryHitPeriod);
            yield return Wait.EndOfFrame;
        }
        while (!_isPastWindow);
    }
}
