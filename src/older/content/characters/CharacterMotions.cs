namespace Tarnwick.Data.Older.Characters;

using Game.Character;
using Tarnwick.Data.Older.Puppets;
using Tarnwick.Data.People;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using static Tarnwick.Data.People.Clips.BodySide;
using static Tarnwick.Data.People.Clips.Posture;

/// <summary>The puppet character's sets of clips. All share one set of states, so that one can replace another in mid-stride.</summary>
public static class CharacterMotions
{
    private const float QuickFade = 0.08f;
    private const float Fade = 0.2f;
    private const float NearlyOver = 0.85f;

    /// <summary>How far a blow must have played before the next may cut it short.</summary>
    private const float Spent = 0.6f;
    private const float Standing = 0.15f;

    private static readonly BoneMask BothArms = new("clavicle_l", "clavicle_r");
    private static readonly BoneMask AboveTheHips = new("spine_01");

    // These move nothing: they only mark places that other sets fill.
    private static readonly MotionClip EmptyHands = new("EmptyHands", 1f) { Loops = true };
    private static readonly MotionClip Bearing = new("Bearing", 1f) { Loops = true };

    public static MotionController Standard => field ??= new MotionController(
        PuppetMotions.BaseLayer(),
        Posed(EmptyHands, BothArms),
        Posed(HandlingClips.FistsReady, PersonSkeleton.UpperBody),
        Posed(Carry, PersonSkeleton.RightArm),
        Actions(WholeBodyActions, mask: null, rest: null),
        Actions(MovingActions, AboveTheHips, Bearing))
    {
        AssetName = "Puppet character",
        Defaults = PuppetMotions.Defaults(),
    };

    /// <summary>A long gun across the chest, and at the shoulder in combat.</summary>
    public static MotionController Rifle =>
        field ??= Standard.WithClips((EmptyHands, RifleLowered), (HandlingClips.FistsReady, HandlingClips.Aim));

    public static MotionClip RifleLowered => field ??= Still("Rifle lowered", Stand.Turn("clavicle_l", 0, 16, 0)
        .Hand(Right, 0.15f, 1.13f, 0.2f, flare: 20).Wrist(Right, palmDown: 20, cock: -10).Hand(Left, -0.1f, 1.08f, 0.33f).Grip(0.75f));

    public static MotionController Pistol => field ??= Standard.WithClips(
        (Carry, Still("Pistol lowered", Stand.Arm(Right, 4, 9, 32).Grip(Right, 0.8f))),
        (HandlingClips.FistsReady, HandlingClips.Aim));

    /// <summary>Strikes with a swing of the held thing, and not with the fist.</summary>
    public static MotionController Melee => field ??= Standard.WithClips((FightClips.Cross, FightClips.MeleeSwing));

    /// <summary>Both arms out in front, wherever it goes.</summary>
    public static MotionController Shambling => field ??= Standard.WithClips((Bearing, ClipDraft.Idle("Shamble", 1.7f, phase => Stand
        .Back(lean: 12, tilt: 5 * Gait.Wave(phase)).Head(nod: -4, tilt: 16)
        .Arm(Left, 82 + 6 * Gait.Wave(phase), 4, 14).Arm(Right, 90 - 6 * Gait.Wave(phase), 4, 20)
        .Wrists(palmDown: 80, back: -30).Grip(0.35f)).Bake()));

    /// <summary>Stamps where others kick, and brings its fist down on the ground where others punch.</summary>
    public static MotionController Titan => field ??= Standard.WithClips(
        (FightClips.FrontKick, Blow("Stomp", StompAttack.Event,
            Stand.Back(lean: -6).Plant("foot_r", new Vector3(0.12f, 0.55f, 0.4f)),
            Stand.Back(lean: 12).Plant("foot_r", new Vector3(0.12f, 0.08f, 0.42f)))),
        (FightClips.Cross, Blow("Slam", GorillaAttack.Event,
            Stand.Back(lean: -8).Hand(Right, 0.25f, 1.95f, 0.15f).Grip(1f),
            Stand.Shift("pelvis", 0f, -0.42f, -0.1f).Back(lean: 70).Hand(Right, 0.15f, 0.12f, 0.6f).Grip(1f))));

    /// <summary>What a seat's pins bend into place.</summary>
    public static MotionClip Seated => field ??= Still("Seated", Rest.Back(lean: 4).Legs(80, 6, 70).Arms(40, 8, 50).Grip(0.75f));

    private static MotionClip Carry => field ??= Still("Carry", Stand.Arm(Right, 10, 16, 62).Grip(Right, 0.9f));

    /// <summary>The legs join in only while they have nothing else to do. This layer is asked first, and uses the trigger up.</summary>
    private static (string Trigger, MotionClip Clip, When[] Conditions)[] WholeBodyActions =>
        [("Kick", FightClips.FrontKick, []), ("Hit", FightClips.Cross, StandingStill), ("Throw", HandlingClips.Throw, StandingStill)];

    private static (string Trigger, MotionClip Clip, When[] Conditions)[] MovingActions =>
        [("Hit", FightClips.Cross, []), ("Throw", HandlingClips.Throw, [])];

    private static When[] StandingStill =>
    [
        When.Below("Forward", Standing), When.Above("Forward", -Standing), When.Below("Right", Standing), When.Above("Right", -Standing),
        When.Off("IsCrouching"), When.On("OnGround"),
    ];

    private static MotionClip Blow(string name, string landing, KeyPose raised, KeyPose landed)
    {
        const float lands = 0.55f;
        return new Timeline(Stand).At(0.4f, raised).At(lands, landed).At(1.1f, Stand).Draft(name).Event(landing, lands).Bake();
    }

    private static MotionClip Still(string name, KeyPose pose) => ClipDraft.Still(name, pose).Bake();

    private static MotionLayer Posed(MotionClip pose, BoneMask mask) => new(new MotionState("Pose", pose)) { Mask = mask, Weight = 0f };

    private static MotionLayer Actions((string Trigger, MotionClip Clip, When[] Conditions)[] actions, BoneMask? mask, MotionClip? rest)
    {
        StateExit finish = new(CharacterAnimator.NoAction, Fade) { After = NearlyOver };
        return new MotionLayer(
        [
            new MotionState(CharacterAnimator.NoAction, rest) { Exits = Starts(after: 0f) },
            .. actions.Select(action => new MotionState(action.Trigger, action.Clip) { Exits = [.. Starts(Spent), finish] }),
        ])
        {
            Mask = mask,
        };

        StateExit[] Starts(float after) => Array.ConvertAll(
            actions,
            action => new StateExit(action.Trigger, QuickFade, [When.Triggered(action.Trigger), .. action.Conditions]) { After = after });
    }
}
