/*
 * Poses a chain of bones so that its tip meets a target. Init records the rest pose relative to
 * the root, the bone just above the chain, and AfterUpdates solves from it each frame. Solve reads
 * the current positions, straightens the chain or iterates towards the goal, turns the middle
 * joints to the pole, and only then writes the poses back. While hasCrashed is set the bones are
 * left alone, so that a ragdoll can move them.
 */
namespace Wendleby;

/// <summary>
/// Bends the bones above its own so that it reaches a target, by reaching forwards and backwards along the chain in turn. It works in
/// the space of the bone that the chain hangs from.
/// </summary>
public sealed class IK : Component
{
    /// <summary>How many bones above this one move.</summary>
    public int chainLength = 2;

    /// <summary>Left empty, one is made where this bone is.</summary>
    public Transform? target;

    /// <summary>What the joints in the middle bend towards.</summary>
    public Transform? pole;

    public int iterations = 10;

    /// <summary>Near enough, in metres.</summary>
    public float delta = 0.001f;

    /// <summary>How far the chain returns to its first pose before each solve, from 0 to 1.</summary>
    public float snapBackStrength = 1f;

    /// <summary>Angles that are added afterwards to the bone <see cref="rotationParentNumber"/> steps above this one.</summary>
    public Vector3 extraRotation;

    public int rotationParentNumber;
    public bool hasCrashed;

    private Transform[] bones = [];
    private float[] bonesLength = [];
    private float completeLength;
    private Vector3[] positions = [];
    private Vector3[] startDirection = [];
    private Quaternion[] startRotationBone = [];
    private Quaternion startRotationTarget;
    private Transform root = null!;

    protected override void WhenCreated() => Init();

    protected override void AfterUpdates()
    {
        // There is one length for each moving bone, so a changed chainLength shows up here and the
        // rest pose is recorded again.
        if (bonesLength.Length != chainLength)
            Init();
        if (hasCrashed || !IsEnabled || !target.IsAlive())
            return;

        Solve(target);
        // Solve has just rewritten the chain's poses, so the extra angles do not pile up from
        // frame to frame for bones 0 to chainLength steps up.
        if (extraRotation != Vector3.Zero)
            Ancestor(rotationParentNumber)?.LocalAngles += extraRotation;
    }

    private Transform? Ancestor(int steps)
    {
        Transform? bone = Transform;
        for (int step = 0; step < steps; step++)
            bone = bone?.Parent;

        return bone;
    }

    private void Init()
    {
        // The chain needs one more ancestor than it has moving bones. With a chainLength of 2 on a
        // hand, both arm bones move and the bone above them is the root.
        if (Ancestor(chainLength + 1) is not { } anchor)
        {
            Log.Error("The chain value is longer than the ancestor chain!");
            IsEnabled = false;
            return;
        }

        root = anchor;
        if (target is null)
        {
            target = new SceneObject($"{SceneObject.Name} Target").Transform;
            target.Position = Transform.Position;
        }

        // Ordered from the top of the chain down to this bone, which is last, at index
        // chainLength.
        bones = [.. Enumerable.Range(0, chainLength + 1).Select(index => Ancestor(chainLength - index)!)];
        positions = Array.ConvertAll(bones, PositionOf);
        startRotationBone = Array.ConvertAll(bones, RotationOf);
        // The tip later turns only by as much as the target has turned since now, so the two need
        // not be aligned at the start.
        startRotationTarget = RotationOf(target);
        startDirection = [.. positions.Zip(positions.Skip(1), (from, to) => to - from)];
        bonesLength = Array.ConvertAll(startDirection, bone => bone.Length());
        completeLength = bonesLength.Sum();
    }

    private Vector3 PositionOf(Transform node) => root.Pose.Inverted * node.Position;

    private Quaternion RotationOf(Transform node) => root.Rotation.Inverted * node.Rotation;

    private void Solve(Transform goal)
    {
        for (int i = 0; i < bones.Length; i++)
            positions[i] = PositionOf(bones[i]);

        Vector3 wanted = PositionOf(goal);
        // Out of reach, the chain can only point at the goal. With lengths of 0.3 and 0.25, a goal
        // 0.6 away leaves the tip 0.05 short.
        if (Vector3.Distance(wanted, positions[0]) >= completeLength)
            Straighten((wanted - positions[0]).Normalized);
        else
            Reach(wanted);

        if (pole is not null)
            BendTowards(PositionOf(pole));

        for (int i = 0; i < bones.Length; i++)
        {
            // Each bone turns by the rotation that takes its rest direction to its solved one. The
            // tip has no next joint, so it takes its turn from the target.
            Quaternion turn = i == chainLength
                ? RotationOf(goal) * startRotationTarget.Inverted
                : Quaternion.FromTo(startDirection[i], positions[i + 1] - positions[i]);
            // Written from the top down, as moving a bone carries the ones below it, which then
            // get their own pose.
            bones[i].Pose = root.Pose * new Pose(positions[i], turn * startRotationBone[i]);
        }
    }

    private void Straighten(Vector3 direction)
    {
        for (int i = 0; i < chainLength; i++)
            positions[i + 1] = positions[i] + direction * bonesLength[i];
    }

    private void Reach(Vector3 wanted)
    {
        // At a strength of 1 the solve starts from the rest shape, so its result does not depend
        // on the previous frame's bend.
        for (int i = 0; i < chainLength; i++)
            positions[i + 1] = Maths.Lerp(positions[i + 1], positions[i] + startDirection[i], snapBackStrength);

        for (int pass = 0; pass < iterations; pass++)
        {
            positions[chainLength] = wanted;
            // The backward pass stops before index 0, as the base must stay attached to the body.
            // The forward pass then restores each length from that base, which can pull the tip
            // off the goal again, hence the repeats.
            for (int i = chainLength - 1; i > 0; i--)
                positions[i] = positions[i + 1] + (positions[i] - positions[i + 1]).Normalized * bonesLength[i];

            for (int i = 0; i < chainLength; i++)
                positions[i + 1] = positions[i] + (positions[i + 1] - positions[i]).Normalized * bonesLength[i];

            if (Vector3.DistanceSquared(positions[chainLength], wanted) < delta * delta)
                return;
        }
    }

    private void BendTowards(Vector3 point)
    {
        // Turning a joint about the line between its two neighbours keeps its distance to both, so
        // the bone lengths hold. The joints of a straight chain lie on that line and stay put.
        for (int i = 1; i < chainLength; i++)
        {
            Vector3 previous = positions[i - 1];
            Vector3 axis = (positions[i + 1] - previous).Normalized;
            Vector3 bone = positions[i] - previous;
            float angle = Maths.SignedAngle(bone.ProjectedOnPlane(axis), (point - previous).ProjectedOnPlane(axis), axis);
            positions[i] = previous + Quaternion.Around(axis, angle) * bone;
        }
    }
}
