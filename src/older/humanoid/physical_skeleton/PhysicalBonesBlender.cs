/*
 * Drives the physical bones of a skeleton towards their animated twins at every physics step. The
 * set-up has an order: the skeleton's bone pairs must exist before CreatePhysicalMuscules, the
 * muscles before BindBonesWithMuscleGroups, and the groups must be bound before a setup is
 * applied, as the values reach the muscles through their groups. After that EachPhysicsStep gives
 * the joints their target rotations, and Pin adds a world-space turn while _pin is set. Rest
 * rotations, remembered when the muscles are made and when the component is created, are what the
 * joint targets are reckoned from.
 */
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Paths;

/// <summary>
/// Makes muscles of a physical skeleton. Their joints turn after the animation, and while the body is pinned each bone is also turned
/// in the world, which keeps it upright.
/// </summary>
public sealed class PhysicalBonesBlender : Component
{
    private const float SnapDistance = 0.005f;

    /// <summary>None for the one on this object.</summary>
    [Authored] internal PhysicalSkeletonData? _physicalSkeleton;
    [Authored] internal HumanBone[] _allowedBones = [];
    [Authored] internal List<PhysicalMuscle> _physicalMuscles = [];
    [Authored] internal List<ParametersSetup> _parametersSetups = [];
    [Authored] internal List<PhysicalMuscleGroup> _muscleGroups = [];
    [Authored] internal float followPositionStrength;
    [Authored] internal bool _pin;
    [Authored] internal float _pinForce;
    [Authored] internal string _currentSetup = "";
    [Authored] internal RigAnimator animator = null!;
    [Authored] internal RouteAgent? navMeshAgent;

    private PhysicalSkeletonData Skeleton => _physicalSkeleton ??= Require<PhysicalSkeletonData>();

    public void CreatePhysicalMuscules()
    {
        // Starts from nothing, so a repeated call does not leave two muscles on a bone. Groups
        // that were bound before still hold the old muscles and have to be bound again.
        DestroyPhysicalMuscules();
        foreach (BonesPair pair in Skeleton.BonesPairs.Where(pair => _allowedBones.Contains(pair.BoneType)))
            _physicalMuscles.Add(
                new PhysicalMuscle { physicalBone = pair, rigidbody = pair.PhysicalTransform.SceneObject.GetOrAdd<Body>() });

        // Only now that all have bodies, as a bone may be numbered before the one that it hangs on.
        foreach (PhysicalMuscle muscle in _physicalMuscles)
        {
            // The search starts at the parent, or a bone would find its own body. Where the bones
            // between have no muscle, it goes on up to the nearest body; at the top there may be
            // none, and the joint then gets null.
            Body? parent = muscle.rigidbody.Transform.Parent?.GetInParents<Body>(includeInactive: true);
            muscle.configurableJoint = muscle.rigidbody.SceneObject.Add(new AxisJoint { ConnectedBody = parent });
        }

        RememberRestPose();
    }

    public void DestroyPhysicalMuscules()
    {
        // Joints go before bodies, because a joint needs the body on its object. Either may be
        // gone already, which the checks allow.
        _physicalMuscles.ForEach(static muscle => muscle.configurableJoint.IfAlive()?.DestroyComponentNow());
        _physicalMuscles.ForEach(static muscle => muscle.rigidbody.IfAlive()?.DestroyComponentNow());
        _physicalMuscles.Clear();
    }

    /// <exception cref="InvalidOperationException">A group names a bone that has no muscle.</exception>
    public void BindBonesWithMuscleGroups()
    {
        foreach (PhysicalMuscleGroup group in _muscleGroups)
        {
            // The group's old list is replaced, not added to, so binding twice does no harm.
            group.PhysicalMuscles = [.. group.BonesInGroup.Select(id => _physicalMuscles.Find(muscle => muscle.physicalBone.BoneType == id)
                ?? throw new InvalidOperationException($"A muscle group names {id}, which has no muscle."))];
        }
    }

    /// <exception cref="ArgumentException">There is no setup of that name.</exception>
    public void ApplySetupParametersToPjysicalMusclesBySetupName(string setupName)
    {
        _currentSetup = setupName;
        ApplySetupParametersToPjysicalMuscles(_parametersSetups.Find(setup => setup._setupName == setupName)
            ?? throw new ArgumentException($"There is no muscle setup \"{setupName}\".", nameof(setupName)));
    }

    public void ApplySetupParametersToPjysicalMuscles(ParametersSetup parametersSetup)
    {
        // A muscle that is in no group gets nothing, and one that is in two ends with the values
        // of the later group.
        foreach (PhysicalMuscleGroup group in _muscleGroups)
            group.PhysicalMuscles.ForEach(muscle => Apply(muscle, parametersSetup, group.MuscleParameretsMultipliers));
    }

    public void StartPinning() => _pin = true;

    public void StopPinning() => _pin = false;

    /// <summary>Stops the animation, and brings its hips to where the physical ones are.</summary>
    public void TeleportHips()
    {
        // Pinning and animation both have to end before the pose is copied: the first would go on
        // turning the body, the second could move the animated hips away again.
        StopPinning();
        navMeshAgent?.IsStopped = true;
        animator.IsEnabled = false;
        BonesPair hips = Skeleton.PairOf(HumanBone.Hips) ?? throw new InvalidOperationException("The skeleton has no hips.");
        hips.AnimatorTransform.Pose = hips.PhysicalTransform.Pose;
    }

    // Once only: a body that is enabled again is in some other pose than the one from which its joints reckon.
    protected override void WhenCreated() => RememberRestPose();

    protected override void EachPhysicsStep()
    {
        foreach (PhysicalMuscle muscle in _physicalMuscles)
        {
            Transform animated = muscle.physicalBone.AnimatorTransform;
            // The hips get no joint target, so it is only Pin that turns them after the animation.
            if (muscle.physicalBone.BoneType != HumanBone.Hips)
                muscle.configurableJoint.SetTargetRotationLocal(animated.LocalRotation, muscle.startLocalRotation);

            if (_pin)
                Pin(muscle, animated);
        }
    }

    private static void Apply(PhysicalMuscle muscle, ParametersSetup setup, MuscleParametersMultipliers factors)
    {
        AxisJoint joint = muscle.configurableJoint;
        // Values are products of setup and group: a mass of 10 with a factor of 0.5 gives 5. They
        // are set outright, so applying again does not add up.
        muscle.rigidbody.Mass = setup._rigidbodyMass * factors._rigidbodyMassMultiplier;
        joint.SetMoves(AxisFreedom.Locked);
        joint.MassScale = setup._massScale * factors._massScaleMultiplier;
        joint.RotationDrive = RotationDriveKind.Slerp;
        joint.SlerpDrive = new AxisDrive(
            setup._linearSSpring * factors._linearSSpringMultiplier,
            setup._linearSDumper * factors._linearSDumperMultiplier,
            setup._linearMaxSForce * factors._linearMaxSForceMultiplier);
    }

    /// <summary>
    /// Gives the angular velocity, in radians per second, that would close the gap in a single
    /// step. With a step of 0.02 seconds, a gap of 90 degrees gives 1.571 / 0.02, or about 78.5.
    /// The axis is built from two directions, as a turn about forward leaves forward where it is
    /// and only up shows it.
    /// </summary>
    private static Vector3 SpinWithinOneStep(Quaternion from, Quaternion to)
    {
        Vector3 axis = Vector3.Cross(from * Vector3.Forward, to * Vector3.Forward) + Vector3.Cross(from * Vector3.Up, to * Vector3.Up);
        return axis.Normalized * (Maths.Angle(from, to) * Maths.DegreesToRadians / Clock.Step);
    }

    private void RememberRestPose()
    {
        // Muscles without a living joint are passed over and keep the rotation that they had.
        foreach (PhysicalMuscle muscle in _physicalMuscles.Where(static muscle => muscle.configurableJoint.IsAlive()))
            muscle.startLocalRotation = muscle.configurableJoint.Transform.LocalRotation;
    }

    private void Pin(PhysicalMuscle muscle, Transform animated)
    {
        Body body = muscle.rigidbody;
        // What the body already turns at is taken off, so that with a force and power of 1 it ends
        // at the wanted speed and does not gather more at every step.
        Vector3 lacking = SpinWithinOneStep(body.Rotation, animated.Rotation) - body.AngularVelocity;
        body.AddTorque(lacking * (_pinForce * muscle.pinPower), ForceKind.VelocityChange);
        if (followPositionStrength > 0f && muscle.pinPower > 0f && Vector3.Distance(animated.Position, Transform.Position) < SnapDistance)
            body.Position = animated.Position;
    }
}
