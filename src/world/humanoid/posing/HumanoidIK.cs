/*
 * Adds two steps to the animator's IK pass while enabled. Look comes first: it eases a look point
 * towards the target and turns spine, chest and head to it. PinLimbs comes after the held item's
 * place and pulls hands and feet to their pins, which callers set through the Apply and Reset
 * methods. EnableIK stops both steps, and MasterWeight scales both.
 */
namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;

/// <summary>Turns a person's back and head to what they look at, and pins their hands and feet to targets.</summary>
public sealed class HumanoidIK : Component
{
    /// <summary>The place in the IK pass for what the hands hold: after the back has turned, before the hands reach.</summary>
    public const int HeldItemOrder = 1;

    private const float EyeHeight = 1.75f;
    private const float NearestLook = 0.1f;
    private const float KneeHeight = 0.5f;

    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal Transform _root = null!;
    [Authored] internal Transform _lookAtTarget = null!;
    [Authored] internal float _lookSpeed = 3f;

    /// <summary>The look point is kept inside this sphere ahead, so that nobody wrings their neck.</summary>
    [Authored] internal float _lookSphereRadius = 3f;
    [Authored] internal float _lookSphereDistance = 4f;
    [Authored] internal float _lowerChestWeight = 1f;
    [Authored] internal float _upperChestWeight = 1f;
    [Authored] internal float _headWeight = 1f;
    [Authored] internal Vector3 _offset;

    private Pin _leftHand;
    private Pin _rightHand;
    private Pin _leftLeg;
    private Pin _rightLeg;
    /// <summary>
    /// Null until the first look, which therefore starts at the wanted point instead of sweeping in
    /// from the world's origin.
    /// </summary>
    private Vector3? _lastLookPoint;

    public bool EnableIK { get; set; } = true;

    public float MasterWeight { get; set; } = 1f;

    public float MasterLookAtWeight { get; set; }

    /// <summary>
    /// A new target also resets the weight, to 1, or to 0 for null, so a weight of the caller's own
    /// has to be applied after the target.
    /// </summary>
    public void ApplyLeftHandIKTarget(Transform? target) => _leftHand = Pin.To(target);

    public void ApplyRightHandIKTarget(Transform? target) => _rightHand = Pin.To(target);

    public void ApplyLeftLegIKTarget(Transform? target) => _leftLeg = Pin.To(target);

    public void ApplyRightLegIKTarget(Transform? target) => _rightLeg = Pin.To(target);

    public void ApplyLeftHandIKWeight(float weight) => _leftHand.Weight = weight;

    public void ApplyRightHandIKWeight(float weight) => _rightHand.Weight = weight;

    public void ResetLeftHandIK() => _leftHand = default;

    public void ResetRightHandIK() => _rightHand = default;

    public void ResetLeftLegIK() => _leftLeg = default;

    public void ResetRightLegIK() => _rightLeg = default;

    protected override void WhenEnabled()
    {
        // HeldItemOrder is 1, so looking runs at 0 and pinning at 2.
        _animator.Ik.AddStep(Look, HeldItemOrder - 1);
        _animator.Ik.AddStep(PinLimbs, HeldItemOrder + 1);
    }

    protected override void WhenDisabled()
    {
        _animator.Ik.RemoveStep(Look);
        _animator.Ik.RemoveStep(PinLimbs);
    }

    private void Look(IkPass pass)
    {
        if (!EnableIK)
            return;

        Vector3 center = _root.PointToWorld(new Vector3(0f, EyeHeight, _lookSphereDistance));
        // At scale 1, a target 10 from the centre is pulled in to 3 from it, in the same
        // direction. The radius grows with the body's scale.
        Vector3 wanted = center + (_lookAtTarget.Position - center).ClampedTo(_lookSphereRadius * _root.WorldScale.Y);
        // Covers a share of the remaining way each pass: at speed 3 and a frame of 0.02 s, 6% of
        // it. This comes before the weight check, so the point keeps following while the look is
        // faded out, and fading in doesn't start from a stale one.
        Vector3 point = Maths.Lerp(_lastLookPoint ?? wanted, wanted, _lookSpeed * Clock.DeltaTime);
        _lastLookPoint = point;

        float weight = MasterLookAtWeight * MasterWeight;
        if (weight <= 0f)
            return;

        Turn(pass, HumanBone.Spine, point, weight * _lowerChestWeight);
        Turn(pass, HumanBone.UpperChest, point, weight * _upperChestWeight);
        Turn(pass, HumanBone.Head, point, weight * _headWeight);
    }

    private void Turn(IkPass pass, HumanBone id, Vector3 point, float weight)
    {
        // A point almost on the bone gives no steady direction, so the bone keeps its pose, as it
        // does when it or its parent is missing.
        if (_animator.Bone(id) is not { Parent: { } parent } bone || Vector3.Distance(point, bone.Position) < NearestLook)
            return;

        // The look rotation is in world space, while the blend starts from a local one, so the
        // parent's inverse brings it into the parent's space. The offset comes last and so turns
        // about the bone's own axes.
        Quaternion wanted = parent.Rotation.Inverted * Quaternion.Looking(point - bone.Position) * Quaternion.FromAngles(_offset);
        pass.TurnBone(id, Maths.Lerp(bone.LocalRotation, wanted, weight));
    }

    private void PinLimbs(IkPass pass)
    {
        if (!EnableIK)
            return;

        Reach(pass, IkGoal.LeftHand, _leftHand);
        Reach(pass, IkGoal.RightHand, _rightHand);
        Reach(pass, IkGoal.LeftFoot, _leftLeg);
        Reach(pass, IkGoal.RightFoot, _rightLeg);
    }

    private void Reach(IkPass pass, IkGoal goal, Pin pin)
    {
        // Without a living target the limb is left as animated, so a pin may outlast the object it
        // points to.
        if (pin.Target.IfAlive() is not { } target)
            return;

        float weight = MasterWeight * pin.Weight;
        pass.Reach(goal, target.Position, weight);
        pass.Orient(goal, target.Rotation, weight);
        // Puts the knee's hint half a unit from the foot's target, along that target's up axis.
        if (goal is IkGoal.LeftFoot or IkGoal.RightFoot)
            pass.Hint(goal, target.Position + target.Up * KneeHeight, weight);
    }

    private record struct Pin(Transform? Target, float Weight)
    {
        public static Pin To(Transform? target) => new(target, target is null ? 0f : 1f);
    }
}
