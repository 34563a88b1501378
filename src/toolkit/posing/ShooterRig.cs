namespace Tarnwick.Toolkit.Posing;

using Tarnwick.Engine.Animation;

/// <summary>Layers what a shooter does over an <see cref="AimStance"/>: sights, low carry, leaning and a swaying gun.</summary>
public sealed class ShooterRig : Component
{
    private const float LeanDegrees = 20f;
    private const float HipShift = 0.04f;
    private const float PointAimDrop = 0.6f;
    private const float SwayPerDegreeTurned = 0.25f;
    private const float SwayPerStride = 1.5f;
    private const float WidestSway = 6f;
    private const float Settling = 9f;

    private float _lean;
    private Vector2 _sway;

    /// <summary>Tags the states in which the hands do something else than hold the gun up.</summary>
    public static MotionId BusyHands { get; } = "BusyHands";

    public AimStance Stance { get; set; } = null!;

    /// <summary>The animator layer that has the <see cref="BusyHands"/> states.</summary>
    public int ActionLayer { get; set; }

    /// <summary>Yaw and pitch of the aim, in degrees from the body's facing.</summary>
    public Vector2 Aim { get; set; }

    /// <summary>How far the view turned in this frame.</summary>
    public Vector2 Turn { get; set; }

    public Vector2 Stride { get; set; }

    /// <summary>1 is to the left and -1 to the right.</summary>
    public int Lean { get; set; }

    public float LookWeight { get; set; } = 1f;

    /// <summary>How far the hips move against a lean.</summary>
    public float HipsWeight { get; set; } = 1f;

    public bool UsesSights { get; set; }

    /// <summary>Aims over the top of the gun, and not through its sights.</summary>
    public bool PointsGun { get; set; }

    public bool IsLowered { get; set; }

    /// <summary>The gun trails behind turns and steps.</summary>
    public bool Sways { get; set; } = true;

    private RigAnimator Animator => Stance.Animator;

    public void Equip(ShooterGun gun) => Stance.Equip(gun.Hold, gun.Transform, gun.Sight);

    /// <summary>Knocks the gun off its line by a yaw and a pitch, from which it settles back.</summary>
    public void Nudge(Vector2 degrees) => _sway += degrees;

    protected override void WhenEnabled() => Animator.Ik.AddStep(Pose, order: -1);

    protected override void WhenDisabled() => Animator.Ik.RemoveStep(Pose);

    private void Pose(IkPass pass)
    {
        float share = Maths.EasedShare(Settling, Clock.DeltaTime);
        Vector2 trail = Sways ? Stride * new Vector2(-SwayPerStride, SwayPerStride) : Vector2.Zero;
        _sway = Maths.Lerp(Sways ? _sway - Turn * SwayPerDegreeTurned : _sway, trail, share).ClampedTo(WidestSway);
        _lean = Maths.Lerp(_lean, Lean, share);

        bool isBusy = Animator.State(ActionLayer).Tag == BusyHands;
        Stance.Aim = Aim + _sway;
        Stance.Looking.Weight = LookWeight;
        Stance.HandsFollowing.Weight = 1f;
        Stance.Raised.Weight = IsLowered || isBusy ? 0f : 1f;
        Stance.Sighted.Weight = !UsesSights ? 0f : PointsGun ? PointAimDrop : 1f;
        Stance.Supporting.Weight = isBusy ? 0f : 1f;

        if (Animator.Bone(HumanBone.Hips) is { } hips)
            hips.Position += Transform.Right * (_lean * HipShift * HipsWeight);

        if (Animator.Bone(HumanBone.Spine) is { } spine)
            spine.Rotation = Quaternion.Around(Transform.Forward, _lean * LeanDegrees) * spine.Rotation;
    }
}
