namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Building;
using Game.HitReactionSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;
using Tarnwick.Toolkit.Tweens;

/// <summary>A dash to the first obstacle, ending in a blow that scatters everything around it.</summary>
public sealed class SupermanStrikeAttack : HumanoidMeleeAttack
{
    private const float AimMargin = 0.5f;
    private const float BlowReach = 0.75f;
    private const float BlowRadius = 1.5f;
    private const float DemolitionReach = 1f;
    private const float BoneSpeedFactor = 2f;

    /// <summary>What is lower than this is the ground, kerbs and all.</summary>
    private const float KerbHeight = 0.25f;

    /// <summary>A little slimmer than the body, so that a wall which it leans on is still outside.</summary>
    private const float PassageRadius = 0.25f;

    /// <summary>The cosine of the angle within which something close by is ahead, and not beside.</summary>
    private const float AheadCosine = 0.5f;

    /// <summary>A puppet is thrown by its hips alone, which have to drag all the rest along.</summary>
    private const float PuppetSpeedFactor = 6f;

    [Authored] internal CharacterAction _strikeAction = new();
    [Authored] internal CharacterAction? _preStrikeAction;
    [Authored] internal LayerMask _strikeMask;
    [Authored] internal float _strikeDistance;
    [Authored] internal float _strikeDuration;
    [Authored] internal Vector3 _strikeOffset = new(0f, 2f, 0f);
    [Authored] internal float _strikeRadius = 1f;

    /// <summary>The least and the greatest speed that struck bodies are given.</summary>
    [Authored] internal Vector2 _strikeForceScale;

    /// <summary>Off, the blow only registers a hit on each entity, for the reactors. No template turns it off.</summary>
    [Authored] internal bool _dismemberOnHitIsEnabled = true;
    [Authored] internal List<IReactor<IHitter>> _reactors = [];
    [Authored] internal Callback _startHit = new();
    [Authored] internal Callback _struck = new();

    private Tween? _moving;

    public bool IsBussy => _moving is { IsRunning: true };

    public override bool IsPlaying => IsBussy;

    private Body Body => Owner.Rigidbody;

    private Vector3 Forward => Body.Rotation * Vector3.Forward;

    private Vector3 Chest => Body.Position + Vector3.Up * Owner.Scale;

    private float StandOff => _strikeRadius / 2f;

    public override void Construct(Humanoid humanoid)
    {
        base.Construct(humanoid);
        if (_strikeRadius == 0f)
            _strikeRadius = 1f;

        if (_strikeOffset == Vector3.Zero)
            _strikeOffset = new Vector3(0f, 2f, 0f);
    }

    public override void Init()
    {
        _strikeAction.Construct(Owner.AnimationPlayer);
        _strikeAction.Init();
        _preStrikeAction?.Construct(Owner.AnimationPlayer);
        _preStrikeAction?.Init();
        _reactors.ForEach(reactor => reactor.Init(Owner));
        Owner.RagdollAnimator.ModeChanged += BreakOffDash;
    }

    public override void Dispose()
    {
        Owner.RagdollAnimator.ModeChanged -= BreakOffDash;
        BreakOffDash();
        _strikeAction.Dispose();
        _preStrikeAction?.Dispose();
        _reactors.ForEach(reactor => reactor.Dispose());
    }

    public override void Resize(float scaleChange, float strikeScaleChange)
    {
        _strikeOffset *= scaleChange;
        _strikeDistance *= scaleChange;
        _strikeRadius *= scaleChange;
        _strikeForceScale *= scaleChange;
    }

    public override void Play()
    {
        if (IsBussy)
            return;

        _preStrikeAction?.Play();
        Body.Rotation = Quaternion.Looking(Owner.RootMotionMovement.Heading);
        Vector3 destination = StopShortOfObstacles(FindMark());
        FaceNearestBody(destination);
        _startHit.Invoke();
        MoveRigidbodyToPoint(destination);
    }

    public void MoveRigidbodyToPoint(Vector3 destination)
    {
        Body.IsKinematic = true;

        // Whoever comes to meet the dash is nearer by now than when it began.
        _moving = Tween.To(() => Body.Position, step => Body.MovePosition(StopShortOfObstacles(step)), destination, _strikeDuration)
            .Eased(Ease.InQuad).OnPhysicsSteps().Of(Owner).Then(() => Arrive(StopShortOfObstacles(destination)));
    }

    public void ApplyStrike(Vector3 point)
    {
        _strikeAction.Play();
        Vector3 foot = point + Owner.Animator.Transform.Forward * BlowReach;
        Collider[] struck = Array.FindAll(
            Overlap.Capsule(foot, foot + Vector3.Up, BlowRadius, _strikeMask, Triggers.Ignore),
            near => IsForeign(near) && !IsGround(near) && near.GetInParents<Humanoid>() is not { IsUnderArmour: true });
        if (struck.Length > 0)
            _struck.Invoke();

        if (_dismemberOnHitIsEnabled)
        {
            BodiesOf(struck).ForEach(Fling);
            Array.ForEach(struck, Demolish);
        }
        else
        {
            RegisterHits(struck);
        }
    }

    /// <summary>A ragdoll is thrown by its hips too, even if the blow has only reached a hand.</summary>
    private static List<Body> BodiesOf(Collider[] colliders) =>
    [
        .. colliders.Select(collider => RagdollBone.Of(collider) is { IsSevered: false } bone ? bone.Rig.Anchor.Body : null)
            .Concat(colliders.Select(collider => collider.Body))
            .OfType<Body>()
            .Select(PuppetBlows.BodyToThrow)
            .Distinct(),
    ];

    private bool IsForeign(Collider collider) => collider.Body != Body && RagdollBone.Of(collider)?.Rig != Owner.RagdollAnimator;

    private bool IsGround(Collider collider) =>
        collider.Body is null && collider.ClosestPoint(Chest).Y < Body.Position.Y + KerbHeight * Owner.Scale;

    private bool IsAhead(Collider collider) =>
        Vector3.Dot((collider.ClosestPoint(Chest) - Chest).Horizontal.Normalized, Forward) > AheadCosine;

    /// <summary>The spot before the first body in a wide lane, or the end of that lane.</summary>
    private Vector3 FindMark()
    {
        Vector3 start = Body.Position;
        RayHit[] met = Cast.CapsuleAll(start, start + _strikeOffset, _strikeRadius, Forward, _strikeDistance, _strikeMask, Triggers.Ignore);
        foreach (RayHit hit in met.Where(hit => hit.Body is not null && IsForeign(hit.Collider)))
        {
            if (hit.Distance > 0f)
                return (hit.Point with { Y = start.Y }) - Forward * StandOff;

            if (IsAhead(hit.Collider))
                return start;
        }

        return start + Forward * _strikeDistance;
    }

    /// <summary>Scenery is felt for with the body's own width, as the wide lane is always deep in the ground.</summary>
    private Vector3 StopShortOfObstacles(Vector3 mark)
    {
        (Vector3 start, Vector3 way) = (Body.Position, mark - Body.Position);
        float radius = PassageRadius * Owner.Scale;
        Vector3 shins = start + Vector3.Up * (KerbHeight * Owner.Scale + radius);
        RayHit obstacle = Array.Find(
            Cast.CapsuleAll(shins, start + _strikeOffset, radius, way, way.Length() + StandOff - radius, _strikeMask, Triggers.Ignore),
            hit => IsForeign(hit.Collider) && (hit.Distance > 0f || IsAhead(hit.Collider)));
        return obstacle.IsHit ? start + way.Normalized * MathF.Max(obstacle.Distance + radius - StandOff, 0f) : mark;
    }

    private void FaceNearestBody(Vector3 destination)
    {
        Body? nearest = Overlap.Sphere(destination, _strikeRadius + AimMargin, _strikeMask, Triggers.Ignore)
            .Where(IsForeign)
            .Select(collider => collider.Body)
            .OfType<Body>()
            .MinBy(body => Vector3.DistanceSquared(body.Position, destination));
        if (nearest is not null && (nearest.Position - Body.Position).Horizontal is { HasDirection: true } direction)
            Body.Rotation = Quaternion.Looking(direction);
    }

    private void Arrive(Vector3 destination)
    {
        _moving = null;
        if (Owner.IsRagdollDead)
            return;

        Body.IsKinematic = false;
        Body.Position = destination;
        Body.Velocity = Body.AngularVelocity = Vector3.Zero;
        ApplyStrike(destination);
    }

    /// <summary>Someone felled in mid-dash must not get up as the kinematic body that the dash made of them.</summary>
    private void BreakOffDash()
    {
        if (!IsBussy)
            return;

        _moving!.Kill();
        Body.IsKinematic = Owner.IsRagdollDead;
    }

    private void Fling(Body body)
    {
        if (body.Get<Being>() is not null)
            return;

        float speed = Chance.Range(_strikeForceScale.X, _strikeForceScale.Y);
        if (body.Get<RagdollBone>() is { } bone)
        {
            bone.Rig.Fall();
            body.Get<IDetachable>()?.Detach(DetachType.Explode);
            speed *= BoneSpeedFactor;
        }
        else if (PuppetBlows.TryFell(body))
        {
            speed *= PuppetSpeedFactor;
        }

        if (body.IsKinematic)
            return;

        body.Velocity = body.Velocity.Horizontal;
        body.AddForce(Forward * speed, ForceKind.VelocityChange);
    }

    private void Demolish(Collider collider)
    {
        if (collider.IfAlive()?.GetInParents<IDemolishionable>() is not { } part)
            return;

        Log.Info($"Trying to destroy object... {part}");
        if (Vector3.Distance(collider.ClosestPoint(Chest), Chest) < DemolitionReach * Owner.Scale)
            Body.Smash(part);
    }

    private void RegisterHits(Collider[] colliders)
    {
        HashSet<InteractableObject> struck = [Owner];
        foreach (Collider collider in colliders)
        {
            if (collider.Body is null || collider.GetInParents<InteractableObject>() is not { } entity || struck.Add(entity))
                Owner.DoHit(new HitData(HitForce.Strong, Vector3.Zero, Vector3.Zero, collider, null));
        }
    }
}
