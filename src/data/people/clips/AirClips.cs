/*
 * Builds the animation clips for a body off the ground, from a jump to full flight, by setting a
 * skeleton's pose at a few moments or by phase and baking the result. The four poses at the top
 * are shared, so changing one moves several clips at once. Clips without arguments are made when
 * first read and then kept. Hover and Soar bake a new clip on each call, so a caller that needs
 * one often should hold on to it.
 */
namespace Tarnwick.Data.People.Clips;

using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using static BodySide;
using static Posture;
using static Tarnwick.Data.Posing.Gait;

/// <summary>Jumping, falling and flying.</summary>
public static class AirClips
{
    /// <summary>
    /// The head nods back by 24 against a trunk leaning forward, which keeps the face up. Jump
    /// starts here, while TouchDown and TakeOff pass through variants of it, so a deeper crouch
    /// here also changes a landing's arms and legs.
    /// </summary>
    private static readonly KeyPose Crouched = Stand.Hips(0, -0.27f, -0.1f, lean: 24).Back(lean: 18).Head(nod: -24).Arms(-38, 16, 24);

    /// <summary>
    /// One knee is driven up while the other leg trails. Rise holds this pose and Jump passes
    /// through it at 0.16, so the two match when the one gives way to the other.
    /// </summary>
    private static readonly KeyPose Springing = Rest.Back(lean: -4).Head(nod: -6)
        .Leg(Left, 42, 4, 78, point: 25).Leg(Right, -14, 3, 16, point: 42)
        .Arm(Left, -30, 20, 45).Arm(Right, 62, 16, 72).Grip(0.6f);

    private static readonly KeyPose Tucked = Rest.Hips(0, 0.04f, 0, lean: 6).Back(lean: 10).Head(nod: -6)
        .Leg(Left, 62, 6, 92, point: 20).Leg(Right, 24, 6, 84, point: 30)
        .Arm(Left, -8, 42, 48).Arm(Right, 30, 42, 56).Grip(0.35f);

    /// <summary>
    /// The hips lean 80, almost flat, so the head nods back 48 to look ahead. TakeOff replaces the
    /// lean but keeps the raised right arm, and Boost starts and ends here.
    /// </summary>
    private static readonly KeyPose Soaring = Rest.Hips(0, 0.05f, 0, lean: 80).Back(lean: -14).Head(nod: -48)
        .Leg(Left, 10, 2, 34, point: 50).Leg(Right, -4, 1, 4, point: 55)
        .Arm(Left, -12, 12, 22).Arm(Right, 166, -2, 6).Wrist(Right, palmDown: 80).Grip(1f);

    public static MotionClip Rise => field ??= ClipDraft.Still("Rise", Springing).Bake();

    public static MotionClip Peak => field ??= ClipDraft.Still("Peak", Tucked).Bake();

    /// <summary>Coming down, with the feet ready for the ground.</summary>
    public static MotionClip Descend => field ??= ClipDraft.Idle("Descend", 0.9f, phase => Rest.Back(lean: 8).Head(nod: 10)
        .Leg(Left, 28 + 7 * Wave(phase), 7, 36, point: 14).Leg(Right, 10 - 7 * Wave(phase), 7, 34, point: 20)
        .Arm(Left, 14 - 10 * Wave(phase), 68, 36).Arm(Right, 14 + 10 * Wave(phase), 68, 36).Grip(0.1f)).Bake();

    /// <summary>A long fall: arms windmilling, legs pedalling.</summary>
    public static MotionClip Fall => field ??= ClipDraft.Idle("Fall", 0.8f, phase => Rest.Back(lean: 4, twist: 8 * Wave(phase))
        .Head(nod: 14)
        .Leg(Left, 26 + 30 * Wave(phase), 10, 55 + 30 * Wave(phase + 0.2f), point: 20)
        .Leg(Right, 26 - 30 * Wave(phase), 10, 55 - 30 * Wave(phase + 0.2f), point: 20)
        .Arm(Left, 25 - 30 * Wave(phase), 92 + 24 * Wave(phase + 0.25f), 40)
        .Arm(Right, 25 + 30 * Wave(phase), 92 - 24 * Wave(phase + 0.25f), 40)).Bake();

    /// <summary>
    /// There is no wind-up from standing: the first key is already the crouch. The last key is the
    /// pose that Peak holds, so the airborne blend can take over near zero vertical speed without a
    /// visible change of shape.
    /// </summary>
    public static MotionClip Jump => field ??= new Timeline(Crouched).At(0.16f, Springing).At(0.45f, Tucked).Draft("Jump").Bake();

    /// <summary>The knees giving a little after an ordinary jump.</summary>
    public static MotionClip TouchDown => field ??= new Timeline(Stand.Hips(0, -0.08f, -0.02f, lean: 6).Arms(12, 40, 34))
        .At(0.12f, Crouched.Hips(0, -0.2f, -0.07f, lean: 18).Arms(22, 22, 44))
        .At(0.46f, Stand)
        .Draft("TouchDown").Event(PersonEvents.Step, 0.08f).Bake();

    /// <summary>
    /// Soaring's lean of 80 is overridden with 4 and then 6, so the body rises upright with one
    /// fist up. The last key is the hovering pose at phase 0 without drift, which lets Hover follow
    /// on. The whoosh at 0.14 comes just after the deepest crouch at 0.12.
    /// </summary>
    public static MotionClip TakeOff => field ??= new Timeline(Stand)
        .At(0.12f, Crouched.Grip(1f))
        .At(0.3f, Soaring.Hips(0, 0.1f, 0, lean: 4).Back(lean: -8).Head(nod: -30).Leg(Left, 48, 3, 96, point: 45))
        .At(0.55f, Soaring.Hips(0, 0.08f, 0, lean: 6).Back(lean: -6).Head(nod: -22).Leg(Left, 42, 3, 90, point: 45))
        .At(0.9f, Hovering(0f, 0f, 0f))
        .Draft("TakeOff").Event(PersonEvents.Whoosh, 0.14f).Bake();

    /// <summary>Coming down from flight on one knee and one fist.</summary>
    public static MotionClip Land => field ??= MakeLand();

    /// <summary>Gathering in flight, then shooting ahead behind both fists.</summary>
    public static MotionClip Boost => field ??= MakeBoost();

    /// <summary>Upright in the air, leaning the way it drifts; each direction is -1 to 1.</summary>
    public static MotionClip Hover(float right = 0, float forward = 0) =>
        ClipDraft.Idle($"Hover {right} {forward}", 2.6f, phase => Hovering(phase, right, forward)).Bake();

    /// <summary>Flat out behind one fist, banked by a turn of -1 to 1.</summary>
    public static MotionClip Soar(float turn = 0) => ClipDraft.Idle($"Soar {turn}", 1.3f, phase => Soaring
        .Shift("pelvis", 0, 0.05f + 0.015f * Wave(phase), 0)
        .Nudge("root", 0, 0, -26 * turn).Shift("root", -0.44f * turn, 0.1f * MathF.Abs(turn), 0)
        .Nudge("calf_l", 5 * Wave(2 * phase)).Nudge("thigh_r", 2 * Wave(2 * phase + 0.3f)).Nudge("upperarm_l", 3 * Wave(phase))).Bake();

    /// <summary>
    /// Drift tips the hips, and the back and head partly undo it so that the face stays near level:
    /// at right = 1 the hips tilt -18 while back and head give back 6 and 8. The small phase
    /// offsets make arms and legs trail behind the bobbing hips.
    /// </summary>
    private static KeyPose Hovering(float phase, float right, float forward) => Rest
        .Hips(0, 0.06f + 0.03f * Wave(phase), 0, lean: 3 + 22 * forward, tilt: -18 * right)
        .Back(lean: -5 - 6 * forward, tilt: 6 * right).Head(nod: 2 - 12 * forward, tilt: 8 * right)
        .Leg(Left, 26 + 4 * Wave(phase - 0.15f), 3, 62, point: 44).Leg(Right, 2 + 3 * Wave(phase - 0.25f), 2, 12, point: 48)
        .Arms(-8, 20 - 3 * Wave(phase - 0.1f), 34).Grip(0.9f);

    private static MotionClip MakeLand()
    {
        // The weight rests on the left foot and the right fist, with the right leg far behind on
        // its toes. The later poses of this landing derive from this one, so the left foot stays
        // planted until the body is nearly up.
        KeyPose down = Rest.Hips(0.02f, -0.55f, -0.34f, lean: 42, twist: -12).Back(lean: 30, twist: -14).Head(nod: 4)
            .Foot(Left, -0.24f, -0.08f, yaw: -18).Foot(Right, 0.16f, -0.68f, heel: 68)
            .Hand(Right, 0.14f, 0.14f, 0.12f).Arm(Left, -52, 42, 16).Grip(1f);
        KeyPose rising = down.Hips(-0.06f, -0.2f, -0.14f, lean: 20).Back(lean: 12).Head(nod: -18).Arms(4, 16, 34)
            .Foot(Right, 0.14f, -0.24f, heel: 35, lift: 0.05f);
        // The first key is the same pose with the hips 0.25 higher and the fist still at 0.9, so
        // the drop takes just 0.1. The step sounds at 0.08, a little before the lowest point, and
        // the pose is then held until 0.5 with only the head bowing.
        return new Timeline(down.Hips(0, -0.3f, -0.22f, lean: 20).Back(lean: 10).Hand(Right, 0.3f, 0.9f, 0.2f))
            .At(0.1f, down)
            .At(0.5f, down.Head(nod: -44))
            .At(0.8f, rising)
            .At(0.95f, Stand.Hips(0.02f, -0.07f, 0, lean: 6).Foot(Left, -0.18f, 0, yaw: -12, lift: 0.04f))
            .At(1.12f, Stand)
            .Draft("Land").Event(PersonEvents.Step, 0.08f).Bake();
    }

    private static MotionClip MakeBoost()
    {
        KeyPose arrow = Soaring.Arms(170, -4, 2).Wrists(palmDown: 80).Legs(-3, 0, 2, point: 58);
        // Starting and ending in Soaring lets the clip be laid over level flight without a jump.
        // The hips first draw back to -0.15 and then reach 0.18 by 0.3; that contrast gives the
        // burst, and the whoosh at 0.18 falls where the body starts to unfold.
        return new Timeline(Soaring)
            .At(0.16f, Soaring.Hips(0, 0.05f, -0.15f, lean: 62).Back(lean: 18).Arms(-30, 20, 120).Legs(52, 5, 104, point: 40))
            .At(0.3f, arrow.Hips(0, 0.05f, 0.18f, lean: 88))
            .At(0.75f, arrow.Hips(0, 0.05f, 0.08f, lean: 86))
            .At(1f, Soaring)
            .Draft("Boost").Event(PersonEvents.Whoosh, 0.18f).Bake();
    }
}
