/*
 * Describes the state machine that animates a puppet's body, built from the people's clips.
 * Directional, Strafing and Crouching are the states on the ground; losing OnGround leads from
 * them to Airborne, and landing leads back, by way of TouchDown or directly. Exits that several
 * states need are made once in BaseLayer and shared. PersonPuppet takes Standard when it is given
 * no controller of its own.
 */
namespace Tarnwick.Data.Older.Puppets;

using Tarnwick.Data.People.Clips;
using Tarnwick.Engine.Animation;
using static Tarnwick.Data.People.Clips.PersonController;
using static Tarnwick.Toolkit.Puppets.MotorAnimation;

/// <summary>How a puppet's whole body moves: the people's clips, in the states that a motor and a balance ask for.</summary>
public static class PuppetMotions
{
    public const string Crouching = "Crouching";

    private const float QuickFade = 0.12f;
    private const float Fade = 0.22f;
    private const float NearlyOver = 0.92f;

    /// <summary>
    /// The steps of each axis of the sneaking blend: back or left, still, forward or right.
    /// </summary>
    private static readonly float[] Ends = [-1, 0, 1];

    /// <summary>Multiplies the pace of walking in all its forms.</summary>
    public static MotionId Speed { get; } = "Speed";

    /// <summary>
    /// Made once and then shared, so a change to it reaches every puppet that uses it. For a
    /// variant, build a new controller from BaseLayer and Defaults, which give fresh objects on
    /// each call.
    /// </summary>
    public static MotionController Standard => field ??= new MotionController(BaseLayer()) { AssetName = "Puppet", Defaults = Defaults() };

    /// <summary>
    /// A blend of blends: the outer one goes by Forward, the inner by Right, giving nine clips.
    /// Sneak takes right before forward, so forward 1 and right -1 is Sneak(-1, 1).
    /// </summary>
    private static MotionBlend Sneaking => field ??= new MotionBlend(
        Forward,
        [.. Ends.Select(forward => (forward, (Motion)new MotionBlend(
            Right, [.. Ends.Select(right => (right, (Motion)WalkClips.Sneak(right, forward)))])))]);

    /// <summary>
    /// OnGround starts at 1 because at 0 the leaveGround exit would take a fresh puppet straight to
    /// Airborne.
    /// </summary>
    public static Dictionary<MotionId, float> Defaults() => new() { [OnGround] = 1f, [Speed] = 1f };

    public static MotionLayer BaseLayer()
    {
        StateExit leaveGround = new(Airborne, QuickFade, When.Off(OnGround));
        StateExit crouch = new(Crouching, Fade, When.On(IsCrouching));
        StateExit strafe = new(Strafing, QuickFade, When.On(IsStrafing));
        // Has no condition, only a time, so a state with this exit goes on to Directional by
        // itself near the end of its clip.
        StateExit finish = new(Directional, Fade) { After = NearlyOver };
        StateExit runOn = new(Directional, QuickFade, When.On(OnGround), When.Above(Forward, 0.15f));
        StateExit strafeOn = new(Strafing, QuickFade, When.On(OnGround), When.On(IsStrafing));

        // Airborne's exits overlap: on the ground, strafing and with Forward at 0.5, all three
        // conditions hold, and the broadest, to TouchDown, is listed last. Falling, FallOver and
        // Death have no exits, so nothing in this layer leads out of them.
        return new MotionLayer(
            new MotionState(Directional, OnFoot) { SpeedParameter = Speed, Exits = [leaveGround, crouch, strafe] },
            new MotionState(Strafing, Sidestepping)
            {
                SpeedParameter = Speed,
                Exits = [leaveGround, crouch, new(Directional, Fade, When.Off(IsStrafing))],
            },
            new MotionState(Crouching, Sneaking) { SpeedParameter = Speed, Exits = [leaveGround, new(Directional, Fade, When.Off(IsCrouching))] },
            new MotionState(Airborne, InTheAir) { Exits = [strafeOn, runOn, new(TouchDown, QuickFade / 2, When.On(OnGround))] },
            new MotionState(TouchDown, AirClips.TouchDown) { Exits = [leaveGround, strafe, runOn, finish] },
            new MotionState(Falling, AirClips.Fall),
            new MotionState("FallOver", AirClips.Descend),
            new MotionState("Death", FloorClips.Injured),
            Rising(GetUpProne, FloorClips.GetUpProne),
            Rising(GetUpSupine, FloorClips.GetUpSupine),
            Rising("StandUpFront", FloorClips.GetUpProne),
            Rising("StandUpBack", FloorClips.GetUpSupine));

        MotionState Rising(string name, MotionClip clip) => new(name, clip) { Tag = StandingUpTag, Exits = [finish] };
    }
}
