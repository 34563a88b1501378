/*
 * Describes a crystal humanoid made of stiff pieces, each fixed to a bone or a pair of bones, with
 * no skin stretched across a joint. Gem makes the long shards and Rock the dark lumps that cover
 * the joints between them. Flourish swings the arms with movement and Gesture poses them for a
 * threat or a lunge. Ornament adds shoulder and back crystals in the caller's colour.
 */
namespace Tarnwick.Data.Creatures;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.Posing;
using Tarnwick.Data.Sound;
using static Anatomy;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A gaunt figure of crystal with blades for arms. It cuts deep, and one good knock breaks it.</summary>
internal sealed class Shardling : Species
{
    /// <summary>
    /// Tail is left unset, as the skeleton has no tail bones. The glass surface and sky-coloured
    /// wounds match the body's material.
    /// </summary>
    public Shardling()
        : base("Shardling")
    {
        (Mass, Capsule, Speed) = (45f, (0.36f, 2f), (1.2f, 3.8f));
        (Forelimb, Accents) = (["arm_r", "forearm_r"], [Pink, Mint, Yellow]);
        (Surface, WoundColor) = (Effects.Surfaces.Glass, Sky);
        Voice = new CreatureVoice(Name, Pitch: 620f, Seconds: 0.5f, Vowel.Oo) { Rasp = 0.1f, Flutter = 70f, Body = 1f, Echo = 0.9f };
    }

    public override Skeleton Skeleton { get; } = new Skeleton()
        .Add(Hips, null, 0f, 1.02f, 0f).Add(Chest, Hips, 0f, 1.25f, 0f).Add(Head, Chest, 0f, 1.72f, 0.1f).Add(Jaw, Head, 0f, 1.78f, 0.16f)
        .AddPair("arm_r", Chest, 0.38f, 1.6f, 0.04f).AddPair("forearm_r", "arm_r", 0.5f, 1.2f, 0f)
        .AddPair("thigh_r", Hips, 0.15f, 0.98f, 0f).AddPair("shin_r", "thigh_r", 0.19f, 0.56f, 0.12f)
        .AddPair("foot_r", "shin_r", 0.2f, 0.09f, -0.03f).AddLimbs("foot_r", Vector3.Forward, isLeg: true);

    public override KeyPose Flourish(KeyPose pose, float phase, float effort)
    {
        // The swing reaches 4 at no effort and 39 at full effort. Adding 0.5 puts the arms half a
        // cycle away from the incoming phase, and the two arms take opposite signs.
        float swing = (4f + 35f * effort) * Gait.Wave(phase + 0.5f);
        // The chest pitches forwards by 8 to 18 and the head takes back the same amount, so the
        // gaze stays level however hard it moves.
        return pose.Nudge(Chest, 8f + 10f * effort).Nudge(Head, -8f - 10f * effort)
            .Turn("arm_r", -swing).Turn("arm_l", swing).Turn("forearm_r", -25f - 35f * effort).Turn("forearm_l", -25f - 35f * effort);
    }

    /// <summary>The blades go up and out in a threat, and cross in front in a lunge.</summary>
    public override KeyPose Gesture(KeyPose pose, float rearing)
    {
        // Abs lifts the arms equally for both signs, to -85 at either 1 or -1. The spread keeps
        // its sign, so 40 opens the blades in a threat and -40 crosses them in a lunge. The
        // forearms fold to -65 in the first case and reach almost straight, -5, in the second.
        float raise = -25f - 60f * MathF.Abs(rearing), spread = 40f * rearing;
        return pose.Turn("arm_r", raise, spread, 15f).Turn("arm_l", raise, -spread, -15f)
            .Turn("forearm_r", -35f - 30f * rearing).Turn("forearm_l", -35f - 30f * rearing);
    }

    /// <summary>
    /// Each joint is hidden by a rock centred on the bone's own position, such as the elbow at
    /// (0.5, 1.2, 0) and the knee at (0.19, 0.56, 0.12). Since the pieces do not bend, the rock
    /// covers the gap as the limb turns; keep it on the joint if that moves.
    /// </summary>
    protected override SkinBuilder Model(SkinBuilder skin) => skin
        .Rigid(Rock(0.4f, 0.3f, 0.3f).At(0f, 1.02f, 0f) + Gem(V(0f, 0.95f, 0f), V(0f, 1.35f, 0f), 0.11f), Hips)
        .Rigid(Gem(V(0f, 1.1f, 0f), V(0f, 1.78f, 0f), 0.33f).Scale(1.1f, 1f, 0.75f)
            + Rock(0.3f, 0.28f, 0.3f).At(0.33f, 1.63f, 0.03f).MirrorX()
            + Crystal(V(0f, 1.33f, 0.2f), V(0f, 1.62f, 0.23f), 0.085f).Glow(White), Chest)
        .Rigid(Rock(0.34f, 0.32f, 0.36f).At(0f, 1.9f, 0.12f)
            + Blob(0.12f, 0.05f, 0.06f, 8).Rotate(0f, 22f, 20f).At(0.075f, 1.92f, 0.26f).MirrorX().Glow(Yellow)
            + Gem(V(0f, 1.95f, 0.14f), V(0f, 2.4f, 0.06f), 0.075f)
            + Gem(V(0.08f, 1.94f, 0.1f), V(0.27f, 2.26f, 0.02f), 0.06f).MirrorX(), Head)
        .Rigid(Gem(V(0f, 1.8f, 0.14f), V(0f, 1.68f, 0.36f), 0.075f), Jaw)
        .AlongBoth(Gem(V(0.37f, 1.64f, 0.04f), V(0.51f, 1.16f, 0f), 0.085f), 0f, "arm_r")
        .AlongBoth(Rock(0.17f, 0.17f, 0.17f).At(0.5f, 1.2f, 0f) + Gem(V(0.54f, 0.36f, 0.06f), V(0.5f, 1.3f, -0.02f), 0.12f), 0f,
            "forearm_r")
        .AlongBoth(Gem(V(0.195f, 0.5f, 0.13f), V(0.14f, 1.06f, 0f), 0.115f), 0f, "thigh_r")
        .AlongBoth(Rock(0.18f, 0.18f, 0.18f).At(0.19f, 0.56f, 0.12f) + Gem(V(0.19f, 0.6f, 0.13f), V(0.2f, 0.04f, -0.04f), 0.1f), 0f,
            "shin_r")
        .AlongBoth(Rock(0.2f, 0.15f, 0.38f).At(0.2f, 0.075f, 0.04f), 0f, "foot_r");

    /// <summary>
    /// The outer brackets make MirrorX and Gloss cover the four crystals together, giving eight.
    /// They come from Crystal and not Gem, whose shading sets fixed colours in place of the accent.
    /// </summary>
    protected override SkinBuilder Ornament(SkinBuilder skin, Color accent) => skin.Rigid(
        (Crystal(V(0.33f, 1.66f, 0.02f), V(0.52f, 2.1f, -0.04f), 0.075f) + Crystal(V(0.38f, 1.64f, 0.02f), V(0.72f, 1.86f, 0.02f), 0.06f)
            + Crystal(V(0.1f, 1.5f, -0.12f), V(0.28f, 1.98f, -0.5f), 0.09f)
            + Crystal(V(0.06f, 1.38f, -0.1f), V(0.16f, 1.5f, -0.52f), 0.06f))
        .MirrorX().Gloss(accent), Chest);

    /// <summary>
    /// The colour depends on the direction a face points, so neighbouring facets differ without a
    /// texture. The mix stays between 0.1 and 1; a face pointing straight up gives 0.55.
    /// </summary>
    private static Shape Gem(Vector3 from, Vector3 to, float radius) => Crystal(from, to, radius).Gloss(Sky)
        .Shade((_, normal) => Color.Lerp(Purple.Lighter(), Sky.Lighter(0.3f), 0.55f + 0.45f * MathF.Sin(5f * normal.X + 3f * normal.Z)));

    private static Shape Rock(float width, float height, float length) => Blob(width, height, length, sides: 7).Faceted().Gloss(Navy);
}
