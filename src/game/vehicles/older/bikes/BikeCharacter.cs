/*
 * Leans a rider's bones and moves the feet for one bike, whose events say when a driver sits down
 * or gets out. Init needs Bike and DriverData, and binds to those events until Dispose. Sitting
 * down finds the animated bones by name and adds TurnBones to the rider's IK steps. Update then
 * moves the feet and works out the lean amounts, which TurnBones reads later, while UpdatePhysics
 * decides from the speed whether the legs should be on the ground. Getting out removes the step
 * and resets the lean.
 */
using Tarnwick.Engine.Animation;
using Wendleby;

/// <summary>Poses the rider of an older bike: the body leans with controls and speed, and the feet go down at a standstill.</summary>
public sealed class BikeCharacter : IDisposable
{
    /// <summary>Before the hands and feet are pinned, as they must reach from where the lean leaves them.</summary>
    private const int IkOrder = 0;

    private float _legGroundCheckedTime;
    private float _leanForwardAmount;
    private float _leanSideAmount;
    private BikeCharacterBone? _pelvisBone;
    private RigAnimator? _rider;

    public LayerMask GroundLayerMask { get; set; }
    public BikeCharacterBone RootBone { get; set; } = new();
    public BikeCharacterBone[] Bones { get; set; } = [];
    public float BoneLeanForwardInitialAmount { get; set; }
    public float BoneLeanForwardAmountMax { get; set; }
    public float BoneLeanForwardLerpSpeed { get; set; }
    public float BoneLeanSideLerpSpeed { get; set; }

    /// <summary>Between this speed and the next, the rider crouches further and further.</summary>
    public float BoneLeanBikeSpeedEffectSpeedMin { get; set; }

    public float BoneLeanBikeSpeedEffectSpeedMax { get; set; }

    /// <summary>How much of a wheelie still shows in a full crouch.</summary>
    public float BoneLeanBikeSpeedEffectInputEffectAmountMax { get; set; }

    public float BoneLeanInputEffectAmountMax { get; set; }

    /// <summary>The left one first.</summary>
    public BikeCharacterLeg[] Legs { get; set; } = [];

    public BikeCharacterLegConfig LegConfig { get; set; } = null!;
    public Game.InteractiveSystem.Bike Bike { get; internal set; } = null!;
    public DriverData DriverData { get; internal set; } = null!;
    public Input_Manager Input { get; internal set; } = null!;
    public bool LegShouldGround { get; private set; }
    public bool IsAnimating => Bike.CurrentDriver is not null;

    public void Init()
    {
        SkeletonData skeleton = DriverData.SkeletonData!;
        foreach (BikeCharacterBone bone in Bones.Prepend(RootBone))
            bone.Init(skeleton);

        for (var index = 0; index < Legs.Length; index++)
            Legs[index].Init(skeleton, index == 0 ? BikeCharacterLegSide.Left : BikeCharacterLegSide.Right);

        // The last match wins and the root comes first, so a pelvis in Bones is preferred to a
        // RootBone of that name. With no match the feet get no shift.
        _pelvisBone = Bones.Prepend(RootBone).LastOrDefault(bone => bone.Name.Equals("pelvis", StringComparison.OrdinalIgnoreCase));
        // Makes the first physics update check the legs at once, whatever the interval.
        _legGroundCheckedTime = float.NegativeInfinity;
        Bike.DriverSatDawn += OnDriverSatDown;
        Bike.DriverOut += OnDriverOut;
    }

    public void Dispose()
    {
        Bike?.DriverSatDawn -= OnDriverSatDown;
        Bike?.DriverOut -= OnDriverOut;
    }

    public void Update()
    {
        if (!IsAnimating)
            return;

        LegsUpdate();
        BonesUpdate();
    }

    public void UpdatePhysics()
    {
        // Renewed at every call, but the legs are told only when the interval is up.
        LegShouldGround = Bike.Rigidbody.Velocity.Length() <= LegConfig.PlaceBikeSpeedMax;
        if (Clock.Time - _legGroundCheckedTime < LegConfig.GroundCheckInterval)
            return;

        _legGroundCheckedTime = Clock.Time;
        foreach (BikeCharacterLeg leg in Legs)
        {
            // Ground is looked for only at low speed, but a state is chosen either way, so each
            // leg also learns when it should no longer be grounded.
            if (LegShouldGround)
                leg.CheckGround(Bike.Rigidbody, GroundLayerMask, LegConfig);

            leg.ChooseState(LegShouldGround, LegConfig);
        }
    }

    private void OnDriverSatDown(IDriver driver)
    {
        _rider = Bike.DriverCharacterAnimation?.Animator;
        if (_rider is null)
            return;

        foreach (BikeCharacterBone bone in Bones.Prepend(RootBone))
        {
            bone.AnimatorBone = _rider.Transform.Tree().FirstOrDefault(node => node.Name == bone.Name);
            if (bone.AnimatorBone is null)
                Log.Error($"Bike character bone with name: {bone.Name} is not found, therefore is not binded.");
        }

        _rider.Ik.AddStep(TurnBones, IkOrder);
    }

    private void OnDriverOut(IDriver driver)
    {
        _rider?.Ik.RemoveStep(TurnBones);
        (_rider, _leanSideAmount, _leanForwardAmount) = (null, 0f, BoneLeanForwardInitialAmount);
    }

    private void LegsUpdate()
    {
        // The pelvis's move from its initial place is in its parent's space, so the parent's
        // rotation turns it to world directions for the feet.
        Vector3 pelvisShift = _pelvisBone is { IkTargetBone: var pelvis }
            ? pelvis.Parent!.Rotation * (pelvis.LocalPosition - _pelvisBone.InitialLocalPosition)
            : Vector3.Zero;
        foreach (BikeCharacterLeg leg in Legs)
            leg.MoveFoot(pelvisShift, LegConfig);
    }

    private void BonesUpdate()
    {
        float speed = Bike.Rigidbody.Velocity.Horizontal.Length();
        float crouch = Maths.InverseLerp(BoneLeanBikeSpeedEffectSpeedMin, BoneLeanBikeSpeedEffectSpeedMax, speed);
        // The room for the wheelie input shrinks as the crouch grows. With
        // BoneLeanInputEffectAmountMax at 0.6 and BoneLeanBikeSpeedEffectInputEffectAmountMax at
        // 0.3, a crouch of 0 gives min(0.6, 1) = 0.6, and a crouch of 1 gives min(0.6, 0.3) = 0.3.
        float limit = MathF.Min(BoneLeanInputEffectAmountMax, Maths.Clamp01(BoneLeanBikeSpeedEffectInputEffectAmountMax + 1f - crouch));
        float wanted = crouch + Maths.Clamp(Input.WheelieInput, -limit, limit) + BoneLeanForwardInitialAmount;
        wanted = Maths.Clamp(wanted, -BoneLeanForwardAmountMax, BoneLeanForwardAmountMax);
        _leanForwardAmount = Maths.Lerp(_leanForwardAmount, wanted, BoneLeanForwardLerpSpeed * Clock.DeltaTime);
        _leanSideAmount = Maths.Lerp(_leanSideAmount, Input.LeanInput, BoneLeanSideLerpSpeed * Clock.DeltaTime);
        // RootBone is bound with the others but is left out of this lean.
        foreach (BikeCharacterBone bone in Bones)
            bone.Shift(_leanForwardAmount, _leanSideAmount);
    }

    // The seated pose is laid on anew after every frame's updates, and would undo a turn that was made any sooner.
    private void TurnBones(IkPass pass)
    {
        foreach (BikeCharacterBone bone in Bones)
            bone.Turn(_leanForwardAmount, _leanSideAmount);
    }
}
