/*
 * Assembles the one animation controller that people share, out of the clips made elsewhere. Named
 * states on the bottom layer cover walking, air, flight and getting up, and their exits watch
 * parameters that game code sets; reloading and aiming lie on masked layers above. The blends
 * place clips along parameters such as Forward and Turn, and nest one inside another for two
 * directions. Standard bakes the whole thing once, on first use.
 */
namespace Tarnwick.Data.People.Clips;

using Tarnwick.Engine.Animation;

/// <summary>The controller that every person runs, and the names of its states and parameters.</summary>
public static class PersonController
{
    /// <summary>
    /// The position of Aiming among the layers given to the controller, counted from 0. It has to
    /// follow if that order changes, and it is counted apart from the clip player's layers below.
    /// </summary>
    public const int AimLayer = 2;

    /// <summary>Layers of the clip player.</summary>
    public const int UpperBodyClipLayer = 1, CarryClipLayer = 3, FistsClipLayer = 4;

    /// <summary>
    /// These names are how exits find their target states, and how other code can ask for a state.
    /// A text changed here must be changed wherever it is written out by hand.
    /// </summary>
    public const string Directional = "Grounded Directional";
    public const string Strafing = "Grounded Strafing";
    public const string Airborne = "Airborne";
    public const string TouchDown = "TouchDown";
    public const string Jump = "Jump";
    public const string Falling = "Falling";
    public const string Flying = "Flying";
    public const string FlyingStrafing = "Flying Strafing";
    public const string GetUpProne = "GetUpProne";
    public const string GetUpSupine = "GetUpSupine";
    public const string Injured = "InjuredTest";
    public const string Gripped = "Gripped";
    public const string Attached = "Attached";
    public const string StandingUpTag = "StandingUp";

    private const float QuickFade = 0.12f;
    private const float Fade = 0.22f;
    /// <summary>
    /// A share of the clip and not a time: Jump lasts only 0.45, so 0.92 of it is about 0.41.
    /// </summary>
    private const float NearlyOver = 0.92f;
    private const float Moving = 0.15f;

    /// <summary>
    /// Stops for flight, where Hover and Soar take -1 to 1.
    /// </summary>
    private static readonly float[] Ends = [-1, 0, 1];
    private static readonly float[] Turns = [-2, -1, 0, 1, 2];

    // Two keys held together give 0.707 each way, which so has a clip of its own.
    private static readonly float[] Strides = [-1, -0.707f, -0.2f, 0, 0.2f, 0.707f, 1];

    private static readonly MotionId Forward = "Forward";
    private static readonly MotionId Turn = "Turn";
    private static readonly MotionId Right = "Right";
    private static readonly MotionId IsStrafing = "IsStrafing";
    private static readonly MotionId OnGround = "OnGround";
    private static readonly MotionId Grounded = "Grounded";
    private static readonly MotionId AirVelocity = "AirVelocity";
    private static readonly MotionId Fly = "Fly";
    private static readonly MotionId Fall = "Fall";
    private static readonly MotionId Reload = "Reload";
    private static readonly MotionId OverlayPoseNumber = "OverlayPoseNumber";

    /// <summary>
    /// Lazy lets one thread build while others wait for the same result. Both ground flags start at
    /// 1, because with OnGround at 0 a fresh person would leave for Airborne at once.
    /// </summary>
    private static readonly Lazy<MotionController> Baked = new(() => new MotionController(WholeBody(), Reloading(), Aiming())
    {
        AssetName = "Person",
        Defaults = { [OnGround] = 1, [Grounded] = 1 },
    });

    /// <summary>Its clips are baked by whichever thread asks first.</summary>
    public static MotionController Standard => Baked.Value;

    /// <summary>Masks a player's layer for reloading, and rests the carrying pose and closed hands, unseen, on others.</summary>
    public static void SetUpLayers(ClipPlayer player)
    {
        (ClipLayer? upperBody, ClipLayer? carry, ClipLayer? fists) =
            (player.Layer(UpperBodyClipLayer), player.Layer(CarryClipLayer), player.Layer(FistsClipLayer));
        (upperBody.Mask, upperBody.Weight) = (PersonSkeleton.UpperBody, 0f);
        (carry.Mask, carry.Weight, carry.RestingClip) = (PersonSkeleton.RightArm, 0f, HandlingClips.Carry);
        (fists.Mask, fists.Weight, fists.RestingClip) = (PersonSkeleton.Fingers, 0f, HandlingClips.Grip);
    }

    /// <summary>
    /// No exit leads to Jump, the two get-ups, Injured, Gripped or Attached, so those begin only
    /// when asked for by name. The last three have no exits either and hold until another state is
    /// asked for.
    /// </summary>
    private static MotionLayer WholeBody()
    {
        StateExit takeOff = new(Flying, Fade, When.On(Fly));
        // Both conditions must hold here, while Falling has two separate exits, since either one
        // failing is enough to end it. Joining those two into one exit would leave a body flailing
        // on the ground.
        StateExit flail = new(Falling, Fade, When.On(Fall), When.Off(Grounded));
        StateExit leaveGround = new(Airborne, QuickFade, When.Off(OnGround));
        StateExit strafe = new(Strafing, Fade, When.On(IsStrafing));
        StateExit finish = new(Directional, Fade) { After = NearlyOver };
        StateExit stopFlying = new(Directional, Fade, When.Off(Fly));
        // Skips the landing clip for somebody who lands while moving forward. Airborne lists it
        // before TouchDown, because both wait for OnGround.
        StateExit runOn = new(Directional, QuickFade, When.On(OnGround), When.Above(Forward, Moving));

        // Nothing reports the ground while a body strafes, so strafing neither leaves for the air nor waits to land.
        return new MotionLayer(
            new MotionState(Directional, OnFoot) { Exits = [takeOff, flail, strafe, leaveGround] },
            new MotionState(Strafing, Sidestepping)
            {
                Exits = [takeOff, flail, new(Directional, Fade, When.Off(IsStrafing))],
            },
            new MotionState(Airborne, InTheAir)
            {
                Exits = [takeOff, flail, strafe, runOn, new(TouchDown, QuickFade / 2, When.On(OnGround))],
            },
            new MotionState(TouchDown, AirClips.TouchDown) { Exits = [takeOff, leaveGround, strafe, runOn, finish] },
            new MotionState(Jump, AirClips.Jump) { Exits = [takeOff, new(Airborne, Fade) { After = NearlyOver }] },
            new MotionState(Falling, AirClips.Fall)
            {
                Exits = [new(Directional, Fade, When.Off(Fall)), new(Directional, Fade, When.On(Grounded))],
            },
            new MotionState(Flying, InFlight()) { Exits = [stopFlying, new(FlyingStrafing, Fade, When.On(IsStrafing))] },
            new MotionState(FlyingStrafing, Grid(Ends, AirClips.Hover)) { Exits = [stopFlying, new(Flying, Fade, When.Off(IsStrafing))] },
            new MotionState(GetUpProne, FloorClips.GetUpProne) { Tag = StandingUpTag, Exits = [finish] },
            new MotionState(GetUpSupine, FloorClips.GetUpSupine) { Tag = StandingUpTag, Exits = [finish] },
            new MotionState(Injured, FloorClips.Injured),
            new MotionState(Gripped, FloorClips.Gripped),
            new MotionState(Attached, FloorClips.Attached));
    }

    /// <summary>
    /// The first state has no clip, so nothing shows until the trigger fires. The mask leaves the
    /// legs to the layer beneath.
    /// </summary>
    private static MotionLayer Reloading() => new(
        new MotionState("Empty") { Exits = [new("Reloading", QuickFade, When.Triggered(Reload))] },
        new MotionState("Reloading", HandlingClips.ReloadLongGun) { Exits = [new("Empty", Fade) { After = NearlyOver }] })
    {
        Mask = PersonSkeleton.UpperBody,
    };

    /// <summary>
    /// Chooses between fists at 0 and a gun at 1. The weight starts at 0, so the pose stays unseen
    /// until something raises it through AimLayer.
    /// </summary>
    private static MotionLayer Aiming() =>
        new(new MotionState("Aim", new MotionBlend(OverlayPoseNumber, (0, HandlingClips.FistsReady), (1, HandlingClips.Aim))))
        {
            Mask = PersonSkeleton.UpperBody,
            Weight = 0f,
        };

    /// <summary>
    /// Seven paces with five turns each make 35 clips. A Forward of 0.4 lies midway between the
    /// faster stroll and the walk. The stroll's own pace is twice its Forward value, 0.2 at 0.1 and
    /// 0.6 at 0.3, so the stops and those arguments should change together.
    /// </summary>
    internal static MotionBlend OnFoot => field ??= new(
        Forward,
        (0f, Across(Turn, Turns, WalkClips.TurnInPlace)),
        (0.1f, Across(Turn, Turns, turn => WalkClips.Stroll(0.2f, turn))),
        (0.3f, Across(Turn, Turns, turn => WalkClips.Stroll(0.6f, turn))),
        (0.5f, Across(Turn, Turns, WalkClips.Walk)),
        (0.75f, Across(Turn, Turns, turn => WalkClips.Jog(0.5f, turn))),
        (1f, Across(Turn, Turns, WalkClips.Run)),
        (1.5f, Across(Turn, Turns, WalkClips.Sprint)));

    internal static MotionBlend Sidestepping => field ??= Grid(Strides, WalkClips.Strafe);

    /// <summary>
    /// Negative speeds are downward. At -6 the pose lies midway between Descend and the windmilling
    /// Fall, which the Falling state also uses.
    /// </summary>
    internal static MotionBlend InTheAir => field ??=
        new(AirVelocity, (-9f, AirClips.Fall), (-3f, AirClips.Descend), (0f, AirClips.Peak), (2f, AirClips.Rise));

    /// <summary>
    /// A turn while hovering leans the body at only 0.4 of the full drift; from 0.7 forward it
    /// banks fully in Soar.
    /// </summary>
    private static MotionBlend InFlight() =>
        new(Forward, (0f, Across(Turn, Ends, turn => AirClips.Hover(turn * 0.4f))), (0.7f, Across(Turn, Ends, AirClips.Soar)));

    /// <summary>
    /// Passes right before forward, the order Hover takes them in, although the outer blend runs
    /// over forward. Both are floats, so the compiler wouldn't notice a swap.
    /// </summary>
    private static MotionBlend Grid(float[] stops, Func<float, float, Motion> motionFor) =>
        Across(Forward, stops, forward => Across(Right, stops, right => motionFor(right, forward)));

    /// <summary>
    /// Calls motionAt at once for each stop, so the clips are baked here and not during play. A
    /// grid of seven stops each way makes 49.
    /// </summary>
    private static MotionBlend Across(MotionId parameter, float[] stops, Func<float, Motion> motionAt) =>
        new(parameter, Array.ConvertAll(stops, stop => (stop, motionAt(stop))));
}
