/*
 * Keeps two separate settings, the stance and the way of moving, and turns them into animator
 * weights and motor flags. ApplyCharacterSetup sets both and lowers the aim where the stance calls
 * for it, whereas the Set methods change one setting and leave the aim alone. They end in
 * SetStandMode or SetMoveMode, which record the mode along with its effects.
 */
using Tarnwick.Toolkit.Puppets;

public sealed partial class RagdollCharacterController
{
    public event Action<CharacterStandMode>? StandModeChanged;

    public CharacterStandMode CurentCharacterStandMode { get; private set; } = CharacterStandMode.FullRelax;

    public CharacterMoveMode CurentCharacterMoveMode { get; private set; } = CharacterMoveMode.Directional;

    public void ApplyCharacterSetup(CharacterStandMode standMode, CharacterMoveMode moveMode)
    {
        // Combat keeps the aim as it is, and the other two stances lower it first. A value not
        // listed leaves the stance unchanged.
        switch (standMode)
        {
            case CharacterStandMode.Combat:
                SetCombatMode();
                break;
            case CharacterStandMode.Concentrated:
                Aim(false);
                SetConcentratedMode();
                break;
            case CharacterStandMode.FullRelax:
                Aim(false);
                SetRelaxMode();
                break;
        }

        if (moveMode == CharacterMoveMode.Strafe)
            SetStrafeMode();
        else if (moveMode == CharacterMoveMode.Directional)
            SetDirectionalMode();
    }

    public void SetCombatMode()
    {
        // Uses the two-handed layer whatever is held, unlike ApplyHandsLayer.
        _characterAnimator.SetHandsLayerWeight(1f);
        _characterAnimator.SetRightHandLayerWeigth(0f);
        SetStandMode(CharacterStandMode.Combat, raised: 1f, looking: 1f);
    }

    public void SetRelaxMode()
    {
        ApplyHandsLayer();
        SetStandMode(CharacterStandMode.FullRelax, raised: 0f, looking: 0f);
    }

    public void SetConcentratedMode()
    {
        ApplyHandsLayer();
        SetStandMode(CharacterStandMode.Concentrated, raised: 0f, looking: 1f);
    }

    /// <summary>
    /// Empty hands give both layers 0, an object for the right hand only gives 0 and 1, and any
    /// other held object gives 1 and 0. The result reflects this moment, so it must be worked out
    /// again when the held object changes.
    /// </summary>
    public void ApplyHandsLayer()
    {
        bool inOneHand = CurentGrabbable?.GrabbableParameters.OnlyRightHand == true;
        _characterAnimator.SetHandsLayerWeight(HasGrabbable && !inOneHand ? 1f : 0f);
        _characterAnimator.SetRightHandLayerWeigth(inOneHand ? 1f : 0f);
    }

    public void SetStrafeMode() => SetMoveMode(CharacterMoveMode.Strafe);

    public void SetDirectionalMode() => SetMoveMode(CharacterMoveMode.Directional);

    private void SetStandMode(CharacterStandMode mode, float raised, float looking)
    {
        _characterAnimator.SetUpperBodyLayerWeight(raised);
        _characterAnimator.BlendingLayer.Weight = raised;
        _characterAnimator.LookLayer.Weight = looking;
        _characterAnimator.CoreAnimationComponent.HandsFollowing.Weight = looking;
        CurentCharacterStandMode = mode;
        // Raised on every call, even if the mode is the same. The mode is stored first, so
        // listeners can read the new one.
        StandModeChanged?.Invoke(mode);
    }

    private void SetMoveMode(CharacterMoveMode mode)
    {
        bool strafes = mode == CharacterMoveMode.Strafe;
        // Drops movement left from the earlier mode. This happens on a repeated call for the same
        // mode too.
        Motor.ClearMovement();
        Motor.MoveMode = strafes ? MotorMoveMode.Strafe : MotorMoveMode.Directional;
        // Strafing turns the body to the look without smoothing, and directional movement does the
        // reverse.
        Motor.FacesLook = strafes;
        Motor.SmoothRotation = !strafes;
        CurentCharacterMoveMode = mode;
    }
}
