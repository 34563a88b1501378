namespace Core.Systems.InteractableSystem;

using Game.HitReactionSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>A clip during part of which a sphere on one bone hits every body that it touches, anew in every frame.</summary>
public sealed class SimpleStrike : HumanoidMeleeAttack
{
    private const int MostColliders = 5;

    /// <summary>The striker's own limbs do not count, or they would use up a wide blow before it reached anyone.</summary>
    private const int RoomForOwnLimbs = 16;

    [Authored] internal HumanBone _targetBone;
    [Authored] internal LayerMask _layerMask;
    [Authored] internal float _hitSphereRadius;
    [Authored] internal Vector3 _hitSpherePosition;
    [Authored] internal float _startAttackTime;
    [Authored] internal float _stopAttackTime;
    [Authored] internal float _tryHitPeriod = 0.01f;

    /// <summary>Shows each test of the sphere.</summary>
    [Authored] internal bool _debug;

    private readonly Collider[] _colliders = new Collider[MostColliders + RoomForOwnLimbs];
    private Transform _bone = null!;
    private Routine? _hitting;
    private int _startAttackEventID;
    private int _stopAttackEventID;
    private bool _hasLanded;

    /// <summary>The active window has opened.</summary>
    public event Action? HittingStarted;

    public CharacterAction AttackAction { get; set; } = new();

    /// <summary>They hear of every hit of the owner's, whichever attack made it.</summary>
    public List<IReactor<IHitter>> Reactors { get; set; } = [];

    public override bool IsPlaying => AttackAction.IsPlaying && !_hasLanded;

    public bool IsBussy => _hitting is { IsRunning: true };

    public Vector3 HitSphereCenter => _bone.PointToWorld(_hitSpherePosition);

    public override void Init()
    {
        AttackAction.Construct(Owner.AnimationPlayer);
        AttackAction.Init();
        Reactors.ForEach(reactor => reactor.Init(Owner));
        _bone = Owner.Animator.Bone(_targetBone) ?? Owner.Transform;

        ClipCue cue = AttackAction.ClipTransition;
        _startAttackEventID = cue.AddCallback(_startAttackTime, StartHitting);
        _stopAttackEventID = cue.AddCallback(_stopAttackTime, FinishBlow);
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

    public override void Play()
    {
        _hasLanded = false;
        AttackAction.Play();
    }

    public override void Stop()
    {
        AttackAction.Stop();
        StopHitting();
    }

    public override void Resize(float scaleChange, float strikeScaleChange) => _hitSphereRadius *= strikeScaleChange;

    public void StartHitting()
    {
        StopHitting();
        _hitting = Owner.StartRoutine(KeepHitting());
        HittingStarted?.Invoke();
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

        int count = Overlap.Sphere(HitSphereCenter, _hitSphereRadius, _colliders, _layerMask, Triggers.Ignore);
        int reached = 0;
        foreach (Collider collider in _colliders.AsSpan(0, count))
        {
            if (!collider.IsAlive() || collider.Body == Owner.Rigidbody || RagdollBone.Of(collider)?.Rig == Owner.RagdollAnimator)
                continue;

            if (++reached <= MostColliders && collider.Body is not null)
                Owner.DoHit(new HitData(HitForce.Strong, Vector3.Zero, Vector3.Zero, collider, null));
        }
    }

    private void FinishBlow()
    {
        _hasLanded = true;
        StopHitting();
    }

    private IEnumerator<Wait> KeepHitting()
    {
        while (true)
        {
            yield return Wait.Seconds(_tryHitPeriod);
            yield return Wait.EndOfFrame;
            TryHit();
        }
    }
}
