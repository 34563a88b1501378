namespace Core.Systems.InteractableSystem;

using Tarnwick.Toolkit.Tweens;

public enum AimingMode { Relax, HeadAim, FullAim, Manual }

// Where the person looks, and whether the head and chest turn that way.
public partial class Humanoid
{
    private const float BlowFadeSeconds = 0.1f;

    private static readonly Vector3 StraightAhead = new(0f, 1.7f, 2f);

    [Authored] internal Transform _lookTarget = null!;
    [Authored] internal float _rigDuration;

    private Routine? _aimRoutine;
    private Tween? _lookFade;

    public HumanoidIK HumanoidIK { get; set; } = null!;

    public AimingMode AimingMode { get; private set; }

    /// <summary>What the person aims at. While relaxed they look straight ahead, whatever is written here, unless they throw.</summary>
    public Vector3 CachedLookPoint { get; set; }

    public void LookAtPoint(Vector3 point) => CachedLookPoint = point;

    public void SetLookTargetRotation(Quaternion rotation) => _lookTarget.Rotation = rotation;

    public void SetAimingMode(AimingMode mode, bool immediate)
    {
        if (mode == AimingMode)
            return;

        AimingMode = mode;
        if (mode is not (AimingMode.FullAim or AimingMode.Relax))
            return;

        float weight = mode == AimingMode.FullAim ? 1f : 0f;
        _lookFade?.Kill();
        if (immediate)
            Show(weight);
        else
            _lookFade = Tween.To(() => HumanoidIK.MasterLookAtWeight, Show, weight, _rigDuration).Of(this);

        void Show(float now) => HumanoidIK.MasterLookAtWeight = now;
    }

    private void OnEnableIK()
    {
        // As plain children they would swing round with the body that is turning towards them.
        _lookTarget.StaysInWorld = _rootMotionMovement.MoveTarget.StaysInWorld = true;
        _aimRoutine = StartRoutine(MoveLookTarget());
    }

    private void OnDisableIK() => _aimRoutine?.Stop();

    /// <summary>A blow lands where its clip takes it only if nothing else turns the back. A gun needs its back turned throughout.</summary>
    private void FreeBackForBlows()
    {
        float weight = IsDealingBlow && HeldGun is null ? 0f : 1f;
        HumanoidIK.MasterWeight = Maths.MoveTowards(HumanoidIK.MasterWeight, weight, Clock.DeltaTime / BlowFadeSeconds);
    }

    private IEnumerator<Wait> MoveLookTarget()
    {
        while (true)
        {
            if (AimingMode == AimingMode.Relax && !IsHurling)
                CachedLookPoint = _animator.Transform.PointToWorld(StraightAhead);

            _lookTarget.Position = CachedLookPoint;
            FreeBackForBlows();
            _rootMotionMovement.IsStriking = IsDealingBlow;
            yield return Wait.EndOfFrame;
        }
    }
}
