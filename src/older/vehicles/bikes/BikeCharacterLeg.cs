/*
 * Works out where one of a rider's feet should be and carries it there. Init comes first and takes
 * the foot's present pose for both targets, so FootTransform must be set by then. CheckGround
 * looks for a foothold, ChooseState uses its result to pick peg or ground, and MoveFoot brings the
 * foot a step nearer to that pick. RiderPoser calls CheckGround and ChooseState from its physics
 * update, and MoveFoot from LegsUpdate.
 */
using Tarnwick.Engine.Physics;

/// <summary>Which leg of a rider.</summary>
public enum BikeCharacterLegSide { Left, Right }

/// <summary>Where a rider's foot is headed: for the peg, or for the ground.</summary>
public enum BikeCharacterLegAnimationState { None, Rest, Grounded }

/// <summary>One leg of a rider. Its poses are in the space of the foot's parent.</summary>
public sealed class BikeCharacterLeg
{
    private const int MostHits = 16;

    private readonly RayHit[] _groundCheckHits = new RayHit[MostHits];
    private Pose _rest;
    private Pose _grounded;

    /// <summary>The foot looks for the ground along its forward axis.</summary>
    public Transform GroundCheckTransform { get; set; } = null!;

    public BikeCharacterLegSide Side { get; private set; }
    public Transform FootTransform { get; set; } = null!;
    public bool Grounded { get; private set; }
    /// <summary>
    /// When the present unbroken run of successful checks began. It has meaning only while Grounded
    /// is true.
    /// </summary>
    public float GroundedTime { get; private set; }
    public BikeCharacterLegAnimationState AnimationState { get; private set; }

    public Transform FootParentTransform => FootTransform.Parent!;
    public Vector3 FootTargetLocalPosition => Target.Position;
    public Quaternion FootTargetLocalRotation => Target.Rotation;

    /// <summary>
    /// None also gives the grounded pose, which equals the rest pose until a check finds ground.
    /// </summary>
    private Pose Target => AnimationState == BikeCharacterLegAnimationState.Rest ? _rest : _grounded;

    internal void Init(BikeCharacterLegSide side)
    {
        Side = side;
        _grounded = _rest = new Pose(FootTransform.LocalPosition, FootTransform.LocalRotation);
    }

    internal void CheckGround(Body bike, LayerMask mask, BikeCharacterLegConfig config)
    {
        RayHit? foothold = NearestFoothold(bike, mask, config);
        if (foothold is { } hit)
        {
            // A point of exactly zero is taken as a sweep that began inside something, so a point
            // along the forward axis stands in for it.
            Vector3 point = hit.Point != Vector3.Zero
                ? hit.Point
                : GroundCheckTransform.Position + GroundCheckTransform.Forward * config.GroundCheckSphereSweepDepenetrationLength;
            _grounded = new Pose(
                FootParentTransform.PointToLocal(point + hit.Normal * config.FootDepenetrationLength),
                FootParentTransform.Rotation.Inverted * Quaternion.Looking(bike.Transform.Forward, hit.Normal));
            // Must read Grounded before it is overwritten below. Ground found at 10.0 and again at
            // 10.2 keeps 10.0, but ground lost and found anew at 11.0 counts from 11.0.
            GroundedTime = Grounded ? GroundedTime : Clock.Time;
        }

        Grounded = foothold is not null;
    }

    internal void ChooseState(bool shouldGround, BikeCharacterLegConfig config) =>
        AnimationState = shouldGround && Grounded && Clock.Time - GroundedTime > config.AnimationGroundedTimeMin
            ? BikeCharacterLegAnimationState.Grounded
            : BikeCharacterLegAnimationState.Rest;

    /// <param name="pelvisShift">How far leaning has carried the pelvis, and the foot with it, in the world.</param>
    internal void MoveFoot(Vector3 pelvisShift, BikeCharacterLegConfig config)
    {
        // Leaning carries the foot's parent along, so the shift is turned into the parent's space
        // and taken off, or the foot would leave its peg or foothold.
        Vector3 target = FootTargetLocalPosition - FootParentTransform.Rotation.Inverted * pelvisShift;
        FootTransform.SetLocalPose(
            Maths.MoveTowards(FootTransform.LocalPosition, target, config.MovementSpeed * Clock.DeltaTime),
            Maths.Slerp(FootTransform.LocalRotation, FootTargetLocalRotation, config.FootRotationLerpSpeed * Clock.DeltaTime));
    }

    private RayHit? NearestFoothold(Body bike, LayerMask mask, BikeCharacterLegConfig config)
    {
        Transform from = GroundCheckTransform;
        int count = Cast.SphereAll(
            from.Position, config.GroundCheckRadius, from.Forward, _groundCheckHits, config.GroundCheckDistance, mask, Triggers.Ignore);
        RayHit? nearest = null;
        foreach (RayHit hit in _groundCheckHits.AsSpan(0, count))
        {
            // The slope is measured from the bike's up, not the world's: to a bike that leans 20
            // degrees, flat ground is 20 degrees steep.
            bool holds = hit.Body != bike && Maths.Angle(hit.Normal, bike.Transform.Up) <= config.GroundCheckAngleMax;
            if (holds && (nearest is null || hit.Distance < nearest.Value.Distance))
                nearest = hit;
        }

        return nearest;
    }
}
