/*
 * Places a held gun's handle in every IK pass between Activate and Deactivate. Weight blends the
 * handle from the relaxed bone to the aim bone, and SwitchPose moves Weight either at once or
 * through a tween. Turn keeps a separate aim rotation that follows the target and counts only as
 * far as Weight allows. The handle, the bones and AimTarget must be set before Activate, which
 * reads the target, and before the next pass, which reads them all. Recoil shakes ShootableRoot
 * and not the handle, so the placing does not wipe it out.
 */
namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Tweens;

/// <summary>Carries a held gun between its lowered and its aimed pose, points the muzzle at the target, and kicks after a shot.</summary>
public sealed class WeaponHandle : Component
{
    private const float NearestAim = 0.6f;
    private const float FarthestAim = 150f;
    /// <summary>
    /// Lowering starts from this weight whatever the weight was: an aimed gun goes from 1 to 0.25
    /// at the first step, is at 0.125 at progress 0.5 and ends at 0.
    /// </summary>
    private const float LoweringStartWeight = 0.25f;
    private const float RecoilSeconds = 0.1f;

    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal Transform _root = null!;
    [Authored] internal Curve _goToAim = Curve.Empty;
    [Authored] internal float _switchModeDuration = 1f;
    [Authored] internal float _aimTargetPositionLerp = 1f;
    [Authored] internal float _aimTargetRotationSpeed = 1f;

    private Quaternion _aimRotation = Quaternion.Identity;
    /// <summary>
    /// In world space. The next pass starts its interpolation towards AimTarget from here.
    /// </summary>
    private Vector3 _lastAimPosition;
    private Tween? _switching;
    private bool _isActive;

    /// <summary>0 is lowered, 1 is aimed.</summary>
    public float Weight { get; set; }

    /// <summary>The gun's parent.</summary>
    public Transform Handle { get; set; } = null!;

    public Transform? ShotPosition { get; set; }

    public Transform? ShootableRoot { get; set; }

    public Transform RelaxTargetBone { get; set; } = null!;

    public Vector3 RelaxPositionOffset { get; set; }

    public Vector3 RelaxRotationOffset { get; set; }

    public Transform AimTargetBone { get; set; } = null!;

    public Transform AimTarget { get; set; } = null!;

    public Vector3 AimPositionOffset { get; set; }

    public void Activate() => (_isActive, _aimRotation, _lastAimPosition) = (true, _root.Rotation, AimTarget.Position);

    /// <summary>Also ends whatever still moves the gun, which is about to be dropped.</summary>
    public void Deactivate()
    {
        _isActive = false;
        StopMovingGun();
    }

    public void SetAimMode(bool immediate) => SwitchPose(immediate, _goToAim.Evaluate, finalWeight: 1f);

    public void SetRelaxMode(bool immediate) => SwitchPose(immediate, progress => LoweringStartWeight * (1f - progress), finalWeight: 0f);

    public void Recoil(float backForce, float verticalForce)
    {
        if (!_isActive || !ShootableRoot.IsAlive())
            return;

        // Ends earlier kicks first, so that quick shots do not add up. The pose switch is not
        // affected, as its tween belongs to this component and not to ShootableRoot.
        Tween.CompleteAll(ShootableRoot);
        ShootableRoot.PunchPosition(new Vector3(0f, 0f, backForce), RecoilSeconds);
        ShootableRoot.PunchRotation(new Vector3(verticalForce, 0f, 0f), RecoilSeconds);
    }

    /// <summary>Turns the gun there at once, for a round that is about to leave.</summary>
    public void PointAt(Vector3 point)
    {
        // A share of 1 skips the gradual turn, and the next line ignores Weight, so even a lowered
        // gun points there until the next pass.
        Turn(point, share: 1f);
        Handle.Rotation = _aimRotation;
    }

    public void ApplyPosition() =>
        Handle.Position = Maths.Lerp(RelaxTargetBone.PointToWorld(RelaxPositionOffset), AimTargetBone.Position, Weight);

    public void ApplyRotation()
    {
        Vector3 aimPoint = Maths.Lerp(_lastAimPosition, AimTarget.Position, _aimTargetPositionLerp * Clock.DeltaTime);
        // The limits apply only to the stored point, not to the one used for this turn. In the
        // root's space, a point 200 ahead is stored at 150, and one 3 behind is stored at 0.6
        // ahead.
        Vector3 ahead = _root.PointToLocal(aimPoint).ClampedTo(FarthestAim);
        _lastAimPosition = _root.PointToWorld(ahead with { Z = MathF.Max(ahead.Z, NearestAim) });

        Turn(aimPoint, _aimTargetRotationSpeed * Clock.DeltaTime);
        Handle.Rotation = Maths.Lerp(RelaxTargetBone.Rotation * Quaternion.FromAngles(RelaxRotationOffset), _aimRotation, Weight);
    }

    protected override void WhenEnabled() => _animator.Ik.AddStep(PlaceHandle, HumanoidIK.HeldItemOrder);

    protected override void WhenDisabled() => _animator.Ik.RemoveStep(PlaceHandle);

    private void PlaceHandle(IkPass pass)
    {
        if (!_isActive)
            return;

        // Position goes first, because Turn measures its pivot from where the handle is now.
        ApplyPosition();
        ApplyRotation();
    }

    /// <summary>About the point of the bore line that is level with the handle. During a reload the gun is elsewhere.</summary>
    private void Turn(Vector3 aimPoint, float share)
    {
        if (!ShotPosition.IsAlive() || !ShotPosition.IsWithin(Handle))
            return;

        // How far the muzzle lies ahead of the handle. Going back that far along the bore gives
        // the pivot: with a parallel bore 0.1 above the handle, the pivot is 0.1 above it too.
        float depth = Vector3.Dot(ShotPosition.Position - Handle.Position, Handle.Forward);
        Vector3 pivot = ShotPosition.Position - ShotPosition.Forward * depth;
        // Keeps the angle between muzzle and handle, so that the muzzle and not the handle faces
        // the point. If both have the same rotation, the last two factors cancel out.
        Quaternion wanted = Quaternion.Looking(aimPoint - pivot) * ShotPosition.Rotation.Inverted * Handle.Rotation;
        _aimRotation = Maths.Lerp(_aimRotation, wanted, share);
    }

    private void SwitchPose(bool immediate, Func<float, float> weightAt, float finalWeight)
    {
        // Two running switches would both write Weight.
        _switching?.Kill();
        if (immediate)
            ShowWeight(finalWeight);
        else
            _switching = Tween.To(() => 0f, progress => ShowWeight(weightAt(progress)), 1f, _switchModeDuration).Of(this);
    }

    private void ShowWeight(float weight)
    {
        // May leave the range 0 to 1 if the curve overshoots; only the offset below is clamped.
        Weight = weight;

        // During a reload the gun is in a hand, and keeps its place there.
        if (ShootableRoot.IsAlive() && ShootableRoot.Parent == Handle)
            ShootableRoot.LocalPosition = AimPositionOffset * Maths.Clamp01(weight);
    }

    private void StopMovingGun()
    {
        _switching?.Kill();
        if (ShootableRoot is not null)
            Tween.KillAll(ShootableRoot);
    }
}
