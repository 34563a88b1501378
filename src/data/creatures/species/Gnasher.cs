/*
 * Builds a heavy two-legged predator out of numbers: body figures and voice in the constructor, a
 * named skeleton, two pose adjustments and the skin. Model hangs the body parts on bones, and
 * Ornament adds a row of back plates whose colour comes from the caller. The private helpers
 * return parts already placed in the same space as the joints, so a joint and the shape around it
 * have to be moved together. Paired limbs are modelled on the right side and handed to AlongBoth
 * under their right-hand bone names.
 */
namespace Tarnwick.Data.Creatures;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.Posing;
using Tarnwick.Data.Sound;
using static Anatomy;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A three-metre predator that is mostly underbite.</summary>
internal sealed class Gnasher : Species
{
    private static readonly Color Hide = Teal;
    private static readonly Color Gums = Red.Darker(0.3f);

    public Gnasher()
        : base("Gnasher")
    {
        (Mass, Capsule, Speed) = (900f, (0.8f, 2.6f), (2f, 7f));
        (Tail, Forelimb, Accents) = (["tail", "tail_mid", "tail_tip"], ["arm_r"], [Orange, Yellow, Coral]);
        Voice = new CreatureVoice(Name, Pitch: 72f, Seconds: 0.85f, Vowel.Ah) { Rasp = 0.95f, Flutter = 27f, Body = 0.7f, Echo = 0.6f };
    }

    /// <summary>
    /// Parents come before their children, and paired bones are given by their right-hand name;
    /// Gesture relies on the matching arm_l existing. Being a property initialiser, this runs
    /// before the base constructor does. Model, Ornament, Tail and Forelimb find these bones by
    /// string, so a renamed bone must be changed there too.
    /// </summary>
    public override Skeleton Skeleton { get; } = new Skeleton()
        .Add(Hips, null, 0f, 1.6f, -0.2f).Add(Chest, Hips, 0f, 1.8f, 0.45f).Add(Head, Chest, 0f, 2.25f, 1.1f)
        .Add(Jaw, Head, 0f, 2.08f, 1.25f)
        .Add("tail", Hips, 0f, 1.55f, -0.9f).Add("tail_mid", "tail", 0f, 1.42f, -1.7f).Add("tail_tip", "tail_mid", 0f, 1.42f, -2.4f)
        .AddPair("arm_r", Chest, 0.52f, 1.7f, 0.8f)
        .AddPair("thigh_r", Hips, 0.6f, 1.45f, -0.15f).AddPair("shin_r", "thigh_r", 0.66f, 0.85f, 0.22f)
        .AddPair("foot_r", "shin_r", 0.66f, 0.24f, -0.12f).AddLimbs("foot_r", Vector3.Forward, isLeg: true);

    /// <summary>
    /// The swing grows from 8 at no effort to 28 at full effort. Doubling the phase gives the small
    /// arms two beats for each one of the incoming phase.
    /// </summary>
    public override KeyPose Flourish(KeyPose pose, float phase, float effort) =>
        pose.RipplePair(["arm_r"], V(8f + 20f * effort, 0f, 0f), 2f * phase, lag: 0f);

    /// <summary>
    /// The first angle follows the sign of rearing, -45 at 1 and 45 at -1, while the 25 is constant
    /// and mirrored, so the arms stay spread even at 0.
    /// </summary>
    public override KeyPose Gesture(KeyPose pose, float rearing) =>
        pose.Turn("arm_r", -45f * rearing, 25f).Turn("arm_l", -45f * rearing, -25f);

    protected override SkinBuilder Model(SkinBuilder skin) => skin
        .Along(Trunk(), 0.35f, Hips, Chest)
        .Along(Flesh((1.56f, -0.75f, 1f, 1.05f), (1.42f, -1.5f, 0.62f, 0.66f), (1.38f, -2.3f, 0.34f, 0.36f), (1.55f, -3f, 0.16f, 0.16f))
            .Coat(Hide, Cream, band: 0.22f), 0.3f, Tail)
        .Rigid(Club(), "tail_tip").Rigid(Skull(), Head).Rigid(LowerJaw(), Jaw)
        .AlongBoth(Arm(), 0f, "arm_r")
        .AlongBoth(Leg(), 0.2f, "thigh_r", "shin_r").AlongBoth(Foot(), 0f, "foot_r");

    /// <summary>
    /// The plates are largest in the middle of the back, 0.68, and shrink to 0.42 at both ends.
    /// They use the same bones and the same 0.35 as the trunk in Model, so that they bend with the
    /// skin they stand in.
    /// </summary>
    protected override SkinBuilder Ornament(SkinBuilder skin, Color accent) => skin.Along(
        Merge(Plate(2.02f, -0.8f, 0.42f), Plate(2.16f, -0.42f, 0.58f), Plate(2.3f, -0.02f, 0.68f), Plate(2.46f, 0.36f, 0.6f),
            Plate(2.62f, 0.68f, 0.42f)).Gloss(accent),
        0.35f, Hips, Chest);

    /// <summary>
    /// The outline is scaled before it is moved, otherwise y and z would be scaled too. Its base
    /// lies at -0.3, so a plate of height 0.68 rises 0.68 above y and sinks about 0.2 below it,
    /// which hides the join with the back.
    /// </summary>
    private static Shape Plate(float y, float z, float height) =>
        ExtrudeX([(-0.3f, -0.3f), (0.3f, -0.3f), (0.25f, 0.4f), (-0.2f, 1f), (-0.36f, 0.4f)], 0.2f).Scale(height).At(0f, y, z);

    private static Shape Trunk() =>
        Flesh((1.56f, -0.6f, 1.1f, 1.1f), (1.55f, -0.1f, 1.5f, 1.6f), (1.8f, 0.5f, 1.35f, 1.45f), (2.22f, 1f, 0.95f, 1f))
            .Coat(Hide, Cream, band: 0.22f);

    /// <summary>
    /// MirrorX binds to the bracketed spikes alone, so two spikes become four while the ball on the
    /// centre line is not doubled.
    /// </summary>
    private static Shape Club() => Blob(0.42f, 0.4f, 0.55f).At(0f, 1.57f, -3.05f).Matte(Hide.Darker(0.38f))
        + (Spike(V(0.12f, 1.6f, -2.95f), V(0.52f, 1.72f, -2.95f), 0.1f) + Spike(V(0.08f, 1.65f, -3.15f), V(0.32f, 1.92f, -3.42f), 0.1f))
        .MirrorX().Gloss(Cream);

    /// <summary>
    /// The gum colour needs both a face pointing almost straight down and a z beyond 1.4, which
    /// keeps it to the roof of the mouth and off the back of the skull. Each nostril is put
    /// together round the origin, then moved and mirrored as one piece. The negative tooth length
    /// makes the roots at 2.22 end in points at 2.0.
    /// </summary>
    private static Shape Skull() =>
        Flesh((2.42f, 1.3f, 1.1f, 0.9f), (2.5f, 1.65f, 1.3f, 0.92f), (2.38f, 2.15f, 1.12f, 0.56f), (2.38f, 2.45f, 1.02f, 0.54f))
            .Matte(Hide).Shade((point, normal) => normal.Y < -0.8f && point.Z > 1.4f ? Gums : Hide)
        + Eyes(V(0.4f, 2.8f, 1.85f), 0.19f, yaw: 30f, Yellow, Hide.Darker(0.38f), opening: 24f, frown: 20f)
        + Limb((0.36f, 2.85f, 1.55f, 0.13f), (0.52f, 3.12f, 1.38f, 0.09f), (0.5f, 3.28f, 1.05f, 0.015f)).MirrorX().Gloss(Cream)
        + (Blob(0.24f, 0.18f, 0.26f).Matte(Hide) + Blob(0.12f, 0.09f, 0.1f).At(0.02f, 0.02f, 0.09f).Matte(Black)).At(0.22f, 2.6f, 2.5f)
            .MirrorX()
        + Teeth(y: 2.22f, halfWidth: 0.47f, front: 2.58f, length: -0.22f);

    /// <summary>
    /// Upward faces are tested first, then downward ones, and what lies between keeps the hide
    /// colour; a normal.Y of 0.5 gives Hide. The teeth stand wider and further forward than the
    /// skull's, 0.56 against 0.47 and 2.74 against 2.58, so the two rows pass each other and form
    /// the underbite. The first tooth is rooted at x 0.112 and rises from 2.03 to 2.27.
    /// </summary>
    private static Shape LowerJaw() =>
        Flesh((1.98f, 1.35f, 1f, 0.55f), (1.88f, 1.9f, 1.36f, 0.5f), (1.9f, 2.4f, 1.3f, 0.42f), (1.96f, 2.66f, 1.1f, 0.36f))
            .Matte(Hide).Shade((_, normal) => normal.Y > 0.9f ? Gums : normal.Y < -0.45f ? Cream : Hide)
        + Blob(0.5f, 0.16f, 1f).At(0f, 2.11f, 2.05f).Gloss(Pink)
        + Teeth(y: 2.03f, halfWidth: 0.56f, front: 2.74f, length: 0.24f)
        + Limb((0.52f, 2f, 2.6f, 0.1f), (0.62f, 2.28f, 2.7f, 0.085f), (0.56f, 2.55f, 2.68f, 0.012f)).MirrorX().Gloss(White);

    /// <summary>A row along the sides of a jaw and round its front. A negative length hangs them downwards.</summary>
    private static Shape Teeth(float y, float halfWidth, float front, float length) =>
        Merge(new (float Across, float Back)[] { (0.2f, 0f), (0.6f, 0.05f), (0.95f, 0.24f), (1.02f, 0.46f), (1.04f, 0.68f), (1.04f, 0.9f) }
            .Select(spot => V(spot.Across * halfWidth, y, front - spot.Back))
            .Select(root => Spike(root, root + Vector3.Up * length, 0.075f))).MirrorX().Gloss(White);

    private static Shape Arm() => Limb((0.5f, 1.72f, 0.8f, 0.16f), (0.72f, 1.42f, 0.92f, 0.11f), (0.62f, 1.42f, 1.25f, 0.1f)).Matte(Hide)
        + Spike(V(0.56f, 1.42f, 1.3f), V(0.55f, 1.27f, 1.48f), 0.045f).Row(2, 0.11f, 0f, 0f).Gloss(Cream);

    /// <summary>
    /// The colour darkens down the leg: full hide at height 1, an even mix at 0.7 and the dark
    /// shade at 0.4. Foot uses that same dark shade, so the ankle shows no seam.
    /// </summary>
    private static Shape Leg() =>
        Limb((0.56f, 1.5f, -0.2f, 0.42f), (0.68f, 1.15f, 0.05f, 0.4f), (0.66f, 0.82f, 0.26f, 0.25f), (0.66f, 0.26f, -0.12f, 0.17f))
            .Matte(Hide).Shade((point, _) => Color.Lerp(Hide.Darker(0.38f), Hide, Maths.InverseLerp(0.4f, 1f, point.Y)));

    private static Shape Foot()
    {
        Shape toe = Limb((0f, 0.16f, 0f, 0.15f), (0f, 0.14f, 0.25f, 0.14f), (0f, 0.12f, 0.42f, 0.12f)).Matte(Hide.Darker(0.38f))
            + Spike(V(0f, 0.13f, 0.47f), V(0f, 0.02f, 0.74f), 0.09f).Gloss(Cream);
        // The toe is built pointing forwards from the origin so that the yaw fans the copies about
        // the ankle. The move to the foot joint's x and z must therefore come last.
        return (toe + toe.Yaw(30f) + toe.Yaw(-30f)).At(0.66f, 0f, -0.12f);
    }
}
