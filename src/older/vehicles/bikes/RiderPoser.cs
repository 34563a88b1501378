/*
 * Eases a rider's lean towards what speed and input ask for, and steers the legs between pegs and
 * ground. A subclass finds the bones and feet, and only then calls Init, which records their rest
 * pose. UpdatePhysics decides where the feet belong, and LegsUpdate moves them there. ShiftBones
 * works out the two lean amounts and offsets the bike's bones, and TurnBones turns the rider's
 * bones by the same stored amounts, so it should run after ShiftBones.
 */
using Tarnwick.Engine.Physics;
using Wendleby;

/// <summary>Poses a bike's rider: the body leans with controls and speed, and the feet go down at a standstill.</summary>
public abstract class RiderPoser
{
    private float _legGroundCheckedTime;
    private float _leanForwardAmount;
    private float _leanSideAmount;
    /// <summary>
    /// Null when no bone bears that name, and the feet then get no correction for the lean.
    /// </summary>
    private BikeCharacterBone? _pelvisBone;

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
    public DriverData DriverData { get; internal set; } = null!;
    public Input_Manager Input { get; internal set; } = null!;
    public bool LegShouldGround { get; private set; }

    protected abstract Body BikeBody { get; }

    /// <summary>
    /// The root is included for setup only: ShiftBones and TurnBones go through Bones, so it does
    /// not lean.
    /// </summary>
    protected IEnumerable<BikeCharacterBone> AllBones => Bones.Prepend(RootBone);

    /// <summary>Takes the pose that the bones and feet now have as the one at rest.</summary>
    public virtual void Init()
    {
        foreach (BikeCharacterBone bone in AllBones)
            bone.Init();

        for (int index = 0; index < Legs.Length; index++)
            Legs[index].Init(index == 0 ? BikeCharacterLegSide.Left : BikeCharacterLegSide.Right);

        _pelvisBone = AllBones.LastOrDefault(bone => bone.Name.Equals("pelvis", StringComparison.OrdinalIgnoreCase));
        // Makes the first physics update check the ground at once, whatever the interval.
        _legGroundCheckedTime = float.NegativeInfinity;
    }

    public void UpdatePhysics()
    {
        LegShouldGround = BikeBody.Velocity.Length() <= LegConfig.PlaceBikeSpeedMax;
        if (Clock.Time - _legGroundCheckedTime < LegConfig.GroundCheckInterval)
            return;

        _legGroundCheckedTime = Clock.Time;
        foreach (BikeCharacterLeg leg in Legs)
        {
            if (LegShouldGround)
                leg.CheckGround(BikeBody, GroundLayerMask, LegConfig);

            // Runs even when the check above is skipped, as this is what sends the feet back to
            // the pegs once the bike is too fast.
            leg.ChooseState(LegShouldGround, LegConfig);
        }
    }

    public void LegsUpdate()
    {
        // The pelvis's local offset from rest, turned by its parent's rotation into a world vector
        // that legs with other parents can use.
        Vector3 pelvisShift = _pelvisBone is { IkTargetBone: var pelvis }
            ? pelvis.Parent!.Rotation * (pelvis.LocalPosition - _pelvisBone.InitialLocalPosition)
            : Vector3.Zero;
        foreach (BikeCharacterLeg leg in Legs)
            leg.MoveFoot(pelvisShift, LegConfig);
    }

    protected void ShiftBones()
    {
        float speed = BikeBody.Velocity.Horizontal.Length();
        float crouch = Maths.InverseLerp(BoneLeanBikeSpeedEffectSpeedMin, BoneLeanBikeSpeedEffectSpeedMax, speed);
        // The faster the bike, the less the wheelie input counts. With an effect maximum of 0.2, a
        // crouch of 0.5 allows 0.7 and a full crouch of 1 allows 0.2, unless the general input
        // maximum is lower still.
        float limit = MathF.Min(BoneLeanInputEffectAmountMax, Maths.Clamp01(BoneLeanBikeSpeedEffectInputEffectAmountMax + 1f - crouch));
        float wanted = crouch + Maths.Clamp(Input.WheelieInput, -limit, limit) + BoneLeanForwardInitialAmount;
        wanted = Maths.Clamp(wanted, -BoneLeanForwardAmountMax, BoneLeanForwardAmountMax);
        // Closes a share of the gap each frame: a speed of 5 and a frame of 0.02 seconds close a
        // tenth of it.
        _leanForwardAmount = Maths.Lerp(_leanForwardAmount, wanted, BoneLeanForwardLerpSpeed * Clock.DeltaTime);
        _leanSideAmount = Maths.Lerp(_leanSideAmount, Input.LeanInput, BoneLeanSideLerpSpeed * Clock.DeltaTime);
        foreach (BikeCharacterBone bone in Bones)
            bone.Shift(_leanForwardAmount, _leanSideAmount);
    }

    protected void TurnBones()
    {
        foreach (BikeCharacterBone bone in Bones)
            bone.Turn(_leanForwardAmount, _leanSideAmount);
    }

    /// <summary>
    /// Resets the amounts without easing and moves no bone itself; the next ShiftBones starts from
    /// here.
    /// </summary>
    protected void SitUp() => (_leanSideAmount, _leanForwardAmount) = (0f, BoneLeanForwardInitialAmount);
}
