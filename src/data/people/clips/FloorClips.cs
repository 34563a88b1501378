/*
 * Makes the clips for a body that has lost its footing or is held: two ways of getting up, and
 * loops for lying hurt, being gripped and hanging. Each get-up is a chain in which a pose derives
 * from the one before, so hands and feet that a step doesn't mention stay planted where they were.
 * Both pass through Rising, or a variant of it, and end in Stand at 1.95. The loops are computed
 * from a phase, with the left and right legs moved differently so that the body doesn't look
 * stiff.
 */
namespace Tarnwick.Data.People.Clips;

using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using static BodySide;
using static Posture;
using static Tarnwick.Data.Posing.Gait;

/// <summary>Getting up, and the poses that a limp body's muscles strive for.</summary>
public static class FloorClips
{
    /// <summary>
    /// Hips sink 0.5 and sit 0.25 behind, so the trunk leans forward and the hands reach ahead to
    /// keep the weight over the feet.
    /// </summary>
    private static readonly KeyPose Squatting =
        Stand.Hips(0, -0.5f, -0.25f, lean: 36).Back(lean: 24).Head(nod: -30).Hands(0.24f, 0.55f, 0.4f);

    /// <summary>
    /// Shared by both ways up: GetUpSupine uses it as it is, and GetUpProne changes the hips and
    /// puts the left foot behind.
    /// </summary>
    private static readonly KeyPose Rising =
        Stand.Hips(0, -0.2f, -0.18f, lean: 30).Back(lean: 16).Head(nod: -22).Hands(0.2f, 0.68f, 0.2f, flare: 25);

    /// <summary>From face down with the head forward: a push-up, a knee, a foot, and up.</summary>
    public static MotionClip GetUpProne => field ??= MakeGetUpProne();

    /// <summary>From the back with the feet forward: sitting up, drawing the feet in, and rocking onto them.</summary>
    public static MotionClip GetUpSupine => field ??= MakeGetUpSupine();

    /// <summary>Curled up and writhing, both hands on the belly.</summary>
    public static MotionClip Injured => field ??= ClipDraft.Idle("Injured", 2.4f, phase => Rest
        .Hips(0, -0.1f, 0).Back(lean: 34 + 12 * Wave(phase), twist: 14 * Wave(phase + 0.3f)).Head(nod: 14 - 18 * Wave(phase + 0.1f))
        .Leg(Left, 58 + 24 * Wave(phase), 6, 84 + 26 * Wave(phase))
        .Leg(Right, 48 - 24 * Wave(phase + 0.1f), 6, 74 - 26 * Wave(phase + 0.1f))
        .Hand(Left, -0.04f, 1f, 0.19f, flare: 40).Hand(Right, 0.06f, 1.08f, 0.22f, flare: 40).Grip(0.5f)).Bake();

    /// <summary>Held up by the neck: clutching at the grip and kicking.</summary>
    public static MotionClip Gripped => field ??= ClipDraft.Idle("Gripped", 0.9f, phase => Rest
        .Back(lean: -6, twist: 9 * Wave(phase)).Head(nod: -18, twist: -10 * Wave(phase))
        .Leg(Left, 20 + 28 * Wave(phase), 6, 48 + 32 * Wave(phase + 0.2f), point: 30)
        .Leg(Right, 20 - 28 * Wave(phase), 6, 48 - 32 * Wave(phase + 0.2f), point: 30)
        .Hands(0.08f, 1.42f, 0.17f, flare: 40).Grip(0.7f)).Bake();

    /// <summary>Hanging from a rope by both hands.</summary>
    public static MotionClip Attached => field ??= ClipDraft.Idle("Attached", 2f, phase => Rest.Back(lean: -4).Head(nod: -16)
        .Leg(Left, 34 + 10 * Wave(phase), 3, 52 - 10 * Wave(phase), point: 30).Leg(Right, 20 + 10 * Wave(phase - 0.1f), 3, 40, point: 35)
        .Hand(Left, -0.04f, 1.82f, 0.2f, flare: 25).Hand(Right, 0.04f, 1.93f, 0.16f, flare: 25).Grip(1f)).Bake();

    private static MotionClip MakeGetUpProne()
    {
        // Lying on the front, the hips drop 0.85 and lean a full 90, and the feet lie 1.18 behind
        // on their toes. The palms are set at shoulder width here and stay there through the
        // push-up.
        KeyPose flat = Rest.Hips(0, -0.85f, -0.1f, lean: 90).Head(nod: -16, twist: 35)
            .Foot(Left, -0.13f, -1.18f, heel: 88).Foot(Right, 0.13f, -1.18f, heel: 88)
            .Hands(0.35f, 0.05f, 0.26f, flare: -25).Wrists(palmDown: 60, back: 50);
        // Only hips, back and head change, so with hands and feet fixed the arms straighten by
        // themselves as the hips rise from -0.85 to -0.69.
        KeyPose pushed = flat.Hips(0, -0.69f, -0.14f, lean: 70).Back(lean: -12).Head(nod: -14);
        // The hips go back to -0.32 over the knees while the palms still hold their place; the
        // right foot is already drawn further in than the left.
        KeyPose kneeling = pushed.Hips(0, -0.48f, -0.32f, lean: 80).Back(lean: 4).Head(nod: -30)
            .Foot(Left, -0.13f, -1.02f, heel: 82).Foot(Right, 0.13f, -0.84f, heel: 70, lift: 0.03f);
        KeyPose lunging = kneeling.Hips(0.02f, -0.46f, -0.3f, lean: 56).Back(lean: 22).RaiseHeel(Right, 0)
            .Hand(Right, 0.2f, 0.56f, 0.16f, flare: 30).Hand(Left, -0.31f, 0.17f, 0.26f).Wrists(palmDown: 40, back: 20);
        // The left foot is off the ground at 1.45, still behind, and comes forward to its standing
        // place by 1.7, so the step sounds at 1.68. If that key moves, the event has to move with
        // it.
        return new Timeline(flat)
            .At(0.36f, pushed)
            .At(0.72f, kneeling)
            .At(0.9f, kneeling.Hips(-0.02f, -0.44f, -0.3f, lean: 76).Back(lean: 16).Foot(Right, 0.17f, -0.34f, heel: 45, lift: 0.06f)
                .Hand(Right, 0.3f, 0.24f, 0.23f, flare: 0))
            .At(1.1f, lunging)
            .At(1.45f, Rising.Hips(0.05f, -0.22f, -0.12f, lean: 34).Foot(Left, -0.13f, -0.42f, heel: 45, lift: 0.07f))
            .At(1.7f, Stand.Hips(0.02f, -0.06f, -0.03f, lean: 10).Back(lean: 6).Arms(6, 10, 28))
            .At(1.95f, Stand)
            .Draft("GetUpProne").Event(PersonEvents.Step, 1.68f).Bake();
    }

    private static MotionClip MakeGetUpSupine()
    {
        // The reverse of lying prone: the lean is -90 and the feet point forward at 0.58. The hips
        // lie at -0.42, behind the spot where the body will stand, so that the later steps can
        // bring the weight forward over the feet.
        KeyPose flat = Rest.Hips(0, -0.85f, -0.42f, lean: -90).Head(nod: 4)
            .Foot(Left, -0.16f, 0.58f, yaw: -10, heel: -70).Foot(Right, 0.16f, 0.58f, yaw: 10, heel: -70)
            .Hands(0.34f, 0.05f, -0.36f).Wrists(palmDown: 70);
        // The hands move back to -0.52 as props, and the feet come in unevenly, to 0.36 and 0.2,
        // so that the two legs don't move as one.
        KeyPose propped =
            flat.Hips(0, -0.84f, -0.42f, lean: -62).Back(lean: 30).Head(nod: 22).Hands(0.33f, 0.05f, -0.52f).Wrists(70, back: 30)
            .Foot(Left, -0.15f, 0.36f, yaw: -8, heel: -40).Foot(Right, 0.14f, 0.2f, yaw: 8, heel: -20);
        // Both soles go flat where propped left the feet. The left hand comes forward while the
        // right stays behind as the last support.
        KeyPose sitting = propped.Hips(0, -0.82f, -0.42f, lean: -24).Back(lean: 36).Head(nod: -4).RaiseHeel(Left, 0).RaiseHeel(Right, 0)
            .Hand(Left, -0.22f, 0.58f, 0.1f).Hand(Right, 0.3f, 0.08f, -0.5f).Wrist(Left).Wrist(Right, 60, back: 60);
        // The hips move forward before they rise much: from -0.42 to -0.32 by 0.95, then to -0.25
        // in the squat. Lifting them sooner would leave the weight behind the feet.
        return new Timeline(flat)
            .At(0.38f, propped)
            .At(0.72f, sitting)
            .At(0.95f, sitting.Hips(0.03f, -0.7f, -0.32f, lean: 8, tilt: -8).Back(lean: 38, tilt: -10).Head(nod: -20)
                .Hand(Left, -0.2f, 0.62f, 0.36f).Hand(Right, 0.32f, 0.16f, -0.36f))
            .At(1.2f, Squatting)
            .At(1.52f, Rising)
            .At(1.95f, Stand)
            .Draft("GetUpSupine").Bake();
    }
}
