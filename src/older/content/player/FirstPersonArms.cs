/*
 * Models the first-person forearms and builds a motion controller for each of three ways to hold
 * things. The controllers differ only in where the fists rest: Set builds the same clips for all
 * of them, writing every key as an offset from those places. One layer raises the arms and idles,
 * and a second plays shots and blows on top.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.People.Clips;
using Tarnwick.Engine.Animation;
using static ArmsMotions;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The oldest player's arms: two rigid forearms, placed by their fists in the camera's space.</summary>
internal static class FirstPersonArms
{
    public const string Right = "Right arm", Left = "Left arm";

    public static MotionController Fists { get; } = Set(right: V(0.2f, -0.2f, 0.42f), left: V(-0.2f, -0.2f, 0.42f));

    public static MotionController OneHanded { get; } = Set(right: V(0.15f, -0.19f, 0.42f), left: V(-0.3f, -0.6f, 0.1f));

    /// <summary>
    /// The left fist is 0.26 ahead of the right, as for a long weapon, while the one-handed grip
    /// drops the left fist far down.
    /// </summary>
    public static MotionController TwoHanded { get; } = Set(right: V(0.16f, -0.22f, 0.36f), left: V(0.12f, -0.17f, 0.62f));

    /// <param name="side">1 for the right arm, and -1 for the left.</param>
    public static Shape Arm(float side)
    {
        // The fist is the origin and the elbow is relative to it. The sides are not mirrored: the
        // left elbow is further out, because the left fist may reach across to x = 0.12, which
        // still leaves its elbow at -0.18.
        Vector3 elbow = V(side > 0f ? 0.12f : -0.3f, -0.2f, -0.42f);
        return (Box(0.07f, 0.085f, 0.09f, bevel: 0.02f) + Capsule(0.013f, 0.075f).AlongX().At(0f, -0.03f, 0.04f).Row(4, 0f, 0.02f, 0f)
                + Capsule(0.014f, 0.07f).AlongZ().At(-0.035f * side, 0.03f, 0.01f)
                + Tube([Vector3.Zero, elbow], 0.03f, sides: 12, endRadius: 0.05f))
            .Matte(Palette.Skin);
    }

    private static MotionController Set(Vector3 right, Vector3 left)
    {
        Vector3 rest = Vector3.Zero, lowered = V(0f, -0.4f, -0.1f);
        // Only the right arm has a track, so a blow leaves the left arm to the layer below. The
        // hit event at 0.5 goes with the middle one of the five keys, where the fist is furthest
        // forward.
        MotionClip blow =
            new("Blow", 0.4f, Track(Right, right, rest, V(0.03f, 0.02f, -0.08f), V(-0.14f, 0.12f, 0.3f), V(-0.05f, 0.04f, 0.1f), rest))
            {
                Events = [new(PersonEvents.Whoosh, 0.2f), new(FPPAnimator.HIT_ID, 0.5f)],
            };
        MotionClip idle = new("Idle", 3f, Both(rest, V(0f, 0.008f, 0f), rest)) { Loops = true };
        // The first layer waits with lowered arms for the unholster trigger, raises them and then
        // idles. The second is empty until a trigger arrives, and its shared exits let a new shot
        // or blow start from any of its states.
        return new MotionController(
            new MotionLayer(
                new MotionState(Empty, new MotionClip("Lowered", 1f, Both(lowered, lowered)))
                {
                    Exits = [new(Unholstering, 0f, When.Triggered(UnholsterTrigger))],
                },
                Once(Unholstering, new MotionClip("Raise", 0.3f, Both(lowered, lowered * 0.2f, rest)), then: ArmsMotions.Idle),
                new MotionState(ArmsMotions.Idle, idle)),
            new MotionLayer(
                new MotionState(Empty),
                Once(Firing, new MotionClip("Kick", 0.12f, Both(rest, V(0f, 0.01f, -0.04f), rest)), then: Empty),
                Once(Hitting, blow, then: Empty))
            {
                SharedExits = [new(Firing, 0f, When.Triggered(ShotTrigger)), new(Hitting, 0.03f, When.Triggered(HitTrigger))],
            });

        BoneTrack[] Both(params Vector3[] offsets) => [Track(Right, right, offsets), Track(Left, left, offsets)];
    }

    /// <summary>
    /// Adds the home position to each offset, so a zero offset is the resting fist.
    /// </summary>
    private static BoneTrack Track(string arm, Vector3 home, params Vector3[] offsets) =>
        new(arm) { Positions = [.. offsets.Select(offset => home + offset)] };

    /// <summary>
    /// A state that plays its clip nearly to the end, 0.95, and then blends into the next one by
    /// itself, without a trigger.
    /// </summary>
    private static MotionState Once(MotionId name, MotionClip clip, MotionId then) =>
        new(name, clip) { Exits = [new(then, 0.03f) { After = 0.95f }] };
}
