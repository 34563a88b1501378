namespace Tarnwick.Toolkit.Posing;

using Tarnwick.Engine.Animation;

/// <summary>Bends a person to their aim: the back and the head follow the pitch, and the hands bring a gun on to it.</summary>
public sealed class AimStance : Component
{
    private const float SteepestPitch = 80f;
    private const float BackShare = 0.16f;
    private const float HeadShare = 0.45f;

    private static readonly HumanBone[] Back = [HumanBone.Spine, HumanBone.Chest, HumanBone.UpperChest];

    private GunPose? _gun;
    private Vector3? _sightFromFist;
    private Pose? _supportFromFist;

    public RigAnimator Animator { get; set; } = null!;

    /// <summary>A child of the right hand, where the fist closes: +Z along the fingers' knuckles, +Y on the thumb's side.</summary>
    public Transform Fist { get; set; } = null!;

    /// <summary>The steady point that a sight is brought in front of.</summary>
    public Transform Eyes { get; set; } = null!;

    public GunRecoil? Recoil { get; set; }

    /// <summary>Yaw and pitch in degrees, from straight ahead. A positive pitch is down.</summary>
    public Vector2 Aim { get; set; }

    /// <summary>How far the gun is raised to the line of aim.</summary>
    public EasedWeight Raised { get; } = new();

    /// <summary>How far a raised gun is brought to the eye.</summary>
    public EasedWeight Sighted { get; } = new();

    /// <summary>How far the back and the head follow the aim.</summary>
    public EasedWeight Looking { get; } = new();

    /// <summary>How far the hands follow it.</summary>
    public EasedWeight HandsFollowing { get; } = new();

    /// <summary>How firmly the left hand holds the gun.</summary>
    public EasedWeight Supporting { get; } = new();

    private Vector3 Angles => new(Math.Clamp(Aim.Y, -SteepestPitch, SteepestPitch), Aim.X, 0f);

    private float Scale => Animator.Transform.WorldScale.Y;

    /// <param name="grip">The point of the gun that lies in the fist.</param>
    public void Equip(GunPose gun, Transform grip, Transform? sight)
    {
        _gun = gun;
        _sightFromFist = sight is null ? null : Relative(sight, grip).Position;
        _supportFromFist = gun.LeftHandTarget is { } support ? Relative(support, grip) : null;
        Supporting.Weight = 1f;
    }

    public void Unequip()
    {
        (_gun, _sightFromFist, _supportFromFist) = (null, null, null);
        Supporting.Weight = 0f;
    }

    protected override void WhenEnabled() => Animator.Ik.AddStep(Bend);

    protected override void WhenDisabled() => Animator.Ik.RemoveStep(Bend);

    private static Pose Relative(Transform point, Transform origin) =>
        new(origin.Rotation.Inverted * (point.Position - origin.Position), origin.Rotation.Inverted * point.Rotation);

    private void Bend(IkPass pass)
    {
        foreach (EasedWeight weight in (ReadOnlySpan<EasedWeight>)[Raised, Sighted, Looking, HandsFollowing, Supporting])
            weight.Advance(Clock.DeltaTime);

        if (Looking.Shown > 0f)
        {
            foreach (HumanBone bone in Back)
                Turn(bone, BackShare);

            Turn(HumanBone.Head, HeadShare);
        }

        if (_gun is not null && Animator.Bone(HumanBone.RightHand) is { } wrist)
            HoldGun(pass, _gun, wrist);
    }

    private void Turn(HumanBone id, float share)
    {
        Quaternion body = Animator.Transform.Rotation;
        if (Animator.Bone(id) is { } bone)
            bone.Rotation = body * Quaternion.FromAngles(Angles * (share * Looking.Shown)) * body.Inverted * bone.Rotation;
    }

    private void HoldGun(IkPass pass, GunPose gun, Transform wrist)
    {
        Pose raised = RaisedFist(gun);
        var fist = new Pose(
            Maths.Lerp(Fist.Position, raised.Position, Raised.Shown), Maths.Slerp(Fist.Rotation, raised.Rotation, Raised.Shown));
        if (Recoil is not null)
            fist *= Recoil.Offset;

        pass.Reach(IkGoal.RightHand, fist.Position + fist.Rotation * Relative(wrist, Fist).Position, 1f);
        pass.Orient(IkGoal.RightHand, fist.Rotation, 1f);
        if (_supportFromFist is not { } offset)
            return;

        Pose support = fist * offset;
        pass.Reach(IkGoal.LeftHand, support.Position, Supporting.Shown);
        pass.Orient(IkGoal.LeftHand, support.Rotation, Supporting.Shown);
    }

    private Pose RaisedFist(GunPose gun)
    {
        Quaternion aim = Animator.Transform.Rotation * Quaternion.FromAngles(Angles * HandsFollowing.Shown);
        Vector3 shoulders = Animator.Bone(HumanBone.LeftUpperArm) is { } left && Animator.Bone(HumanBone.RightUpperArm) is { } right
            ? (left.Position + right.Position) / 2f
            : Eyes.Position;
        Vector3 position = shoulders + aim * (gun.FistOffset * Scale);
        if (_sightFromFist is { } sight)
            position = Maths.Lerp(position, Eyes.Position + aim * (Vector3.Forward * (gun.SightDistance * Scale) - sight), Sighted.Shown);

        return new Pose(position, aim);
    }
}
