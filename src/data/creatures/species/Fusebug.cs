/*
 * Describes one small species by its figures, skeleton and skin, from which the base class and the
 * ragdoll derive the rest. Shapes are laid out in the same model space as the bones' rest
 * positions, so moving a bone means checking the shapes bound to it. Model gives the shared skin,
 * and Ornament is run once for each accent colour. Limbs are described for the right side only and
 * doubled for the left.
 */
namespace Tarnwick.Data.Creatures;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.Posing;
using Tarnwick.Data.Sound;
using static Anatomy;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>An eager beetle whose striped rear end is a charge, and whose tail is the burning fuse.</summary>
internal sealed class Fusebug : Species
{
    /// <summary>
    /// In model space, 0.02 above the last point of the fuse in Model, where the glowing ball sits.
    /// </summary>
    public static readonly Vector3 FuseTip = V(0f, 1.08f, -0.62f);

    /// <summary>
    /// Only the right forelimb is named, as LimbsOf derives its twin. Paws are not listed, so the
    /// ragdoll counts their skin towards the forearms. At a mass of 25 it stays under the frame's
    /// limit for heavy creatures, so it turns faster and is no route obstacle.
    /// </summary>
    public Fusebug()
        : base("Fusebug")
    {
        (Mass, Capsule, Speed) = (25f, (0.35f, 0.8f), (0.9f, 3.4f));
        (Tail, Forelimb, Accents) = (["tail"], ["arm_r", "forearm_r"], [Yellow, White, Lime]);
        // An ordinary call lasts 0.35 seconds and goes from 369 to 410 and down to 328 hertz,
        // before the random shift of up to a tenth.
        Voice = new CreatureVoice(Name, Pitch: 410f, Seconds: 0.35f, Vowel.Ee) { Rasp = 0.5f, Flutter = 42f, Body = 0.3f };
    }

    /// <summary>
    /// Positions are absolute, not relative to the parent. Paws are set up as legs just like the
    /// feet, so the arms walk too. With hips at 0.42 the step height would be 0.189, so the frame's
    /// minimum of 0.3 applies.
    /// </summary>
    public override Skeleton Skeleton { get; } = new Skeleton()
        .Add(Hips, null, 0f, 0.42f, -0.12f).Add(Chest, Hips, 0f, 0.38f, 0.14f).Add(Head, Chest, 0f, 0.4f, 0.28f)
        .Add(Jaw, Head, 0f, 0.34f, 0.42f)
        .AddPair("feeler_r", Head, 0.06f, 0.55f, 0.4f).Add("tail", Hips, 0f, 0.8f, -0.36f)
        .AddPair("arm_r", Chest, 0.13f, 0.34f, 0.18f).AddPair("forearm_r", "arm_r", 0.33f, 0.32f, 0.24f)
        .AddPair("paw_r", "forearm_r", 0.33f, 0.05f, 0.26f).AddLimbs("paw_r", V(1f, 0.6f, 0f).Normalized, isLeg: true)
        .AddPair("thigh_r", Hips, 0.2f, 0.34f, -0.14f).AddPair("shin_r", "thigh_r", 0.42f, 0.32f, -0.2f)
        .AddPair("foot_r", "shin_r", 0.42f, 0.05f, -0.22f).AddLimbs("foot_r", V(1f, 0.6f, 0f).Normalized, isLeg: true);

    /// <summary>
    /// Doubling the phase makes the feelers sway twice in each breath or stride, whatever the
    /// effort.
    /// </summary>
    public override KeyPose Flourish(KeyPose pose, float phase, float effort) =>
        pose.RipplePair(["feeler_r"], V(12f, 0f, 8f), 2f * phase, lag: 0f);

    protected override SkinBuilder Model(SkinBuilder skin) => skin
        .Rigid(OnShell(Sphere(0.33f, 22).Gloss(Red) + Cylinder(0.1f, 0.1f).At(0f, 0.34f, 0f).Metal(Brass)
            + Torus(0.245f, 0.018f, 22).At(0f, 0.215f, 0f).Glow(Orange)), Hips)
        .Rigid(Blob(0.34f, 0.3f, 0.3f).At(0f, 0.38f, 0.17f).Gloss(Charcoal), Chest)
        .Rigid(Limb((0f, 0.8f, -0.36f, 0.028f), (0f, 0.98f, -0.42f, 0.026f), (0f, 0.96f, -0.58f, 0.024f), (0f, 1.06f, -0.62f, 0.022f))
            .Matte(Sand) + Sphere(0.045f, 8).At(FuseTip).Glow(Yellow), "tail")
        .Rigid(Blob(0.36f, 0.3f, 0.3f, 16).At(0f, 0.43f, 0.39f).Gloss(Slate)
            + Eyes(V(0.09f, 0.49f, 0.48f), 0.082f, yaw: 14f, Orange, Charcoal, opening: 38f, frown: 22f), Head)
        .Rigid(Limb((0.1f, 0.34f, 0.47f, 0.035f), (0.14f, 0.32f, 0.58f, 0.028f), (0.04f, 0.32f, 0.65f, 0.006f)).MirrorX().Gloss(Cream), Jaw)
        .AlongBoth(Limb((0.05f, 0.55f, 0.39f, 0.012f), (0.08f, 0.72f, 0.4f, 0.01f), (0.17f, 0.78f, 0.5f, 0.008f)).Gloss(Charcoal)
            + Sphere(0.032f, 8).At(0.17f, 0.78f, 0.5f).Glow(Orange), 0f, "feeler_r")
        .AlongBoth(Leg("arm_r", "forearm_r", "paw_r"), 0.03f, "arm_r", "forearm_r").AlongBoth(Boot("paw_r"), 0f, "paw_r")
        .AlongBoth(Leg("thigh_r", "shin_r", "foot_r"), 0.03f, "thigh_r", "shin_r").AlongBoth(Boot("foot_r"), 0f, "foot_r");

    /// <summary>A belt of warning stripes.</summary>
    protected override SkinBuilder Ornament(SkinBuilder skin, Color accent) => skin.Rigid(
        OnShell(Stripes(16, accent, Black, i => Box(0.135f, 0.13f, 0.03f).At(0f, 0f, 0.325f).Yaw(i * 22.5f))), Hips);

    /// <summary>
    /// Shared by the shell and its stripes, so that they stay aligned. Shapes are made round the
    /// origin, tilted there and only then moved: the brass cap at height 0.34 ends up near (0, 0.8,
    /// -0.35), next to the tail bone where the fuse begins.
    /// </summary>
    private static Shape OnShell(Shape shape) => shape.Rotate(-28f, 0f, 0f).At(0f, 0.5f, -0.19f);

    /// <summary>
    /// Takes its ends from the skeleton, so it follows a moved bone. It also serves for the arms.
    /// </summary>
    private Shape Leg(string hip, string knee, string ankle) =>
        (Rod(Skeleton[hip].Position, Skeleton[knee].Position, 0.036f) + Sphere(0.05f, 10).At(Skeleton[knee].Position)
            + Rod(Skeleton[knee].Position, Skeleton[ankle].Position, 0.03f)).Gloss(Charcoal);

    private Shape Boot(string ankle) => Blob(0.12f, 0.1f, 0.17f).At(Skeleton[ankle].Position + Vector3.Forward * 0.02f).Gloss(Red);
}
