/*
 * Dashes the owner's body forward and strikes where the dash ends. Play casts a capsule ahead to
 * find the destination, turns the body and starts a tween; when that finishes, Arrive gives the
 * body back to physics and calls ApplyStrike. The blow gathers every foreign collider in reach and
 * then either flings bodies and demolishes parts, or only registers hits. The tween in _moving is
 * the state that all this shares: while it runs, Play does nothing, and a change of the ragdoll's
 * mode breaks the dash off. Init must come before Play, and Dispose undoes it.
 */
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

    /// <summary>A puppet is thrown by its hips alone, which have to drag all the rest along.</summary>
    private const float PuppetSpeedFactor = 6f;

    [Authored] internal CharacterAction _strikeAction = new();
    [Authored] internal CharacterAction? _preStrikeAction;
    [Authored] internal LayerMask _strikeMask;
    [Authored] internal float _strikeDistance;
    /// <summary>
    /// The dash takes this long whatever its length, so one cut short by a near obstacle is slower.
    /// </summary>
    [Authored] internal float _strikeDuration;
    /// <summary>
    /// Leads from the body's position to the upper end of the capsule that Play casts.
    /// </summary>
    [Authored] internal Vector3 _strikeOffset = new(0f, 2f, 0f);
    [Authored] internal float _strikeRadius = 1f;

    /// <summary>The least and the greatest speed that struck bodies are given.</summary>
    [Authored] internal Vector2 _strikeForceScale;

    /// <summary>Off, the blow only registers a hit on each entity, for the reactors.</summary>
    [Authored] internal bool _dismemberOnHitIsEnabled = true;
    [Authored] internal List<IReactor<IHitter>> _reactors = [];
    [Authored] internal Callback _startHit = new();
    [Authored] internal Callback _struck = new();

    private Tween? _moving;

    /// <summary>
    /// Covers the dash alone: the strike's own animation starts after _moving is cleared, so it
    /// does not count.
    /// </summary>
    public bool IsBussy => _moving is { IsRunning: true };

    public override bool IsPlaying => IsBussy;

    private Body Body => Owner.Rigidbody;

    private Vector3 Forward => Body.Rotation * Vector3.Forward;

    public override void Construct(Humanoid humanoid)
    {
        base.Construct(humanoid);
        // An authored zero counts as unset, for the radius here and the offset below, and gives
        // way to the field's default.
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
        // Stops a running dash before the actions are disposed, so that the body is not left to
        // the tween.
        BreakOffDash();
        _strikeAction.Dispose();
        _preStrikeAction?.Dispose();
        _reactors.ForEach(reactor => reactor.Dispose());
    }

    /// <summary>
    /// Multiplies the present values, so the change is a ratio to the last size: 2 and then 0.5
    /// lead back to the start.
    /// </summary>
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
        (Vector3 start, Vector3 top) = (Body.Position, Body.Position + _strikeOffset);
        // Stops half a radius short of the obstacle and keeps the starting height. From Z 0,
        // facing along Z with radius 1, a hit at Z 10 gives 9.5. With no hit, the dash runs its
        // full distance.
        Vector3 destination =
            Cast.Capsule(start, top, _strikeRadius, Forward, out RayHit hit, _strikeDistance, _strikeMask, Triggers.Ignore)
                ? (hit.Point with { Y = start.Y }) - Forward * (_strikeRadius / 2f)
                : start + Forward * _strikeDistance;
        // The destination is already fixed, so this turn does not bend the path; it changes where
        // the owner looks and, through Forward, where Fling throws.
        FaceNearestBody(destination);
        _startHit.Invoke();
        MoveRigidbodyToPoint(destination);
    }

    public void MoveRigidbodyToPoint(Vector3 destination)
    {
        // Keeps forces from disturbing the tweened path. Arrive or BreakOffDash has to end this
        // state.
        Body.IsKinematic = true;
        _moving = Tween.To(() => Body.Position, Body.MovePosition, destination, _strikeDuration)
            .Eased(Ease.InQuad).OnPhysicsSteps().Of(Owner).Then(() => Arrive(destination));
    }

    public void ApplyStrike(Vector3 point)
    {
        _strikeAction.Play();
        // The blow is centred ahead of the point: with a reach of 0.75 and a radius of 1.5, it
        // extends 2.25 forward but only 0.75 back.
        Vector3 foot = point + Owner.Animator.Transform.Forward * BlowReach;
        Collider[] struck = Array.FindAll(Overlap.Capsule(foot, foot + Vector3.Up, BlowRadius, _strikeMask, Triggers.Ignore), IsForeign);
        if (struck.Length > 0)
            _struck.Invoke();

        if (_dismemberOnHitIsEnabled)
        {
            // Flinging comes first, because demolition may destroy the colliders through which the
            // bodies are found.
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

    /// <summary>
    /// Rules out the owner's main body and the bones of its ragdoll. Static scenery has neither
    /// body nor bone and so counts as foreign.
    /// </summary>
    private bool IsForeign(Collider collider) => collider.Body != Body && RagdollBone.Of(collider)?.Rig != Owner.RagdollAnimator;

    private void FaceNearestBody(Vector3 destination)
    {
        Body? nearest = Overlap.Sphere(destination, _strikeRadius + AimMargin, _strikeMask, Triggers.Ignore)
            .Where(IsForeign)
            .Select(collider => collider.Body)
            .OfType<Body>()
            .MinBy(body => Vector3.DistanceSquared(body.Position, destination));
        // A body straight above or below gives no horizontal direction, and the owner then keeps
        // its rotation.
        if (nearest is not null && (nearest.Position - Body.Position).Horizontal is { HasDirection: true } direction)
            Body.Rotation = Quaternion.Looking(direction);
    }

    private void Arrive(Vector3 destination)
    {
        // Cleared before anything else, so that the attack is free again even when a dead owner
        // ends it without a blow.
        _moving = null;
        if (Owner.IsRagdollDead)
            return;

        Body.IsKinematic = false;
        // Puts the body exactly on the destination and at rest, so no speed of the dash is carried
        // into the blow.
        Body.Position = destination;
        Body.Velocity = Body.AngularVelocity = Vector3.Zero;
        ApplyStrike(destination);
    }

    /// <summary>Someone felled in mid-dash must not get up as the kinematic body that the dash made of them.</summary>
    private void BreakOffDash()
    {
        // Changes of mode outside a dash must leave IsKinematic as it is.
        if (!IsBussy)
            return;

        _moving!.Kill();
        Body.IsKinematic = Owner.IsRagdollDead;
    }

    /// <summary>
    /// Beings are spared. With a drawn speed of 5, a loose body gets 5, a ragdoll's bone 10 and a
    /// felled puppet 30.
    /// </summary>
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

        // Checked only after the felling, so that the state which counts is the one the body has
        // by then.
        if (body.IsKinematic)
            return;

        // Drops any rise or fall the body had, so that the throw starts level.
        body.Velocity = body.Velocity.Horizontal;
        body.AddForce(Forward * speed, ForceKind.VelocityChange);
    }

    private void Demolish(Collider collider)
    {
        // Demolishing one part may destroy colliders still waiting in the list, hence the test for
        // life.
        if (collider.IfAlive()?.GetInParents<IDemolishionable>() is not { } part)
            return;

        Log.Info($"Trying to destroy object... {part}");
        Vector3 chest = Body.Position + Vector3.Up;
        // Measured from one unit above the body's position to the nearest point of the collider,
        // so a large part breaks by its near side. At scale 2 the reach is 2.
        if (Vector3.Distance(collider.ClosestPoint(chest), chest) < DemolitionReach * Owner.Scale)
            part.Demolish(withExplode: true);
    }

    /// <summary>
    /// Raises the hits on the owner, which Init gave the reactors as their source.
    /// </summary>
    private void RegisterHits(Collider[] colliders)
    {
        // Starting with the owner in the set keeps it from hitting itself.
        HashSet<InteractableObject> struck = [Owner];
        foreach (Collider collider in colliders)
        {
            // An entity with three colliders is hit once, but colliders without a body or an
            // entity are not grouped: two bare walls give two hits.
            if (collider.Body is null || collider.GetInParents<InteractableObject>() is not { } entity || struck.Add(entity))
                Owner.DoHit(new HitData(HitForce.Strong, Vector3.Zero, Vector3.Zero, collider, null));
        }
    }
}
