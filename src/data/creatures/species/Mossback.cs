/*
 * Describes a four-legged ram whose back carries moss, toadstools and daisies. Model builds the
 * animal and its moss, while Ornament plants the toadstools and flowers, with the caller's accent
 * colouring the caps. Gesture slides the hips forwards only when rearing is negative, by 1.5 at
 * -1, and does nothing for positive values. Leg and Hoof serve front and back limbs alike, taking
 * just the z positions, because the joints of both pairs nearly agree in x and height.
 */
namespace Tarnwick.Data.Creatures;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.Posing;
using Tarnwick.Data.Sound;
using static Anatomy;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A stout, sleepy ram with a garden growing on its back.</summary>
internal sealed class Mossback : Species
{
    private static readonly Color Fur = Copper.Lighter(0.08f);

    public Mossback()
        : base("Mossback")
    {
        (Mass, Capsule, Speed) = (220f, (0.5f, 1.4f), (1.4f, 9f));
        (Tail, Forelimb, Accents) = (["tail"], ["arm_r", "forearm_r"], [Red]);
        Voice = new CreatureVoice(Name, Pitch: 125f, Seconds: 0.7f, Vowel.Eh) { Rasp = 0.45f, Flutter = 9f, Body = 0.5f };
    }

    /// <summary>
    /// Both paw_r and foot_r are registered as legs, which makes this a four-legged walker; the
    /// front pair is given Back as its direction and the hind pair Forward. The z values of these
    /// limb joints reappear as the arguments to Leg and Hoof in Model, so change them together.
    /// </summary>
    public override Skeleton Skeleton { get; } = new Skeleton()
        .Add(Hips, null, 0f, 0.9f, -0.45f).Add(Chest, Hips, 0f, 0.95f, 0.2f).Add(Head, Chest, 0f, 1.12f, 0.75f)
        .Add(Jaw, Head, 0f, 0.98f, 1f)
        .Add("tail", Hips, 0f, 1.05f, -0.85f)
        .AddPair("arm_r", Chest, 0.28f, 0.76f, 0.4f).AddPair("forearm_r", "arm_r", 0.29f, 0.42f, 0.3f)
        .AddPair("paw_r", "forearm_r", 0.29f, 0.1f, 0.4f).AddLimbs("paw_r", Vector3.Back, isLeg: true)
        .AddPair("thigh_r", Hips, 0.27f, 0.76f, -0.52f).AddPair("shin_r", "thigh_r", 0.29f, 0.43f, -0.4f)
        .AddPair("foot_r", "shin_r", 0.29f, 0.1f, -0.54f).AddLimbs("foot_r", Vector3.Forward, isLeg: true);

    /// <summary>It butts with all its weight.</summary>
    public override KeyPose Gesture(KeyPose pose, float rearing) => pose.Shift(Hips, 0f, 0f, MathF.Max(-1.5f * rearing, 0f));

    /// <summary>
    /// The moss is joined to the body before Along, so it bends with the skin over the same two
    /// bones. In the chest wool, Range(-2, 5) means five values, -2 to 2; Math.Abs lifts the outer
    /// tufts, from 0.74 in the middle to 0.88 at the sides.
    /// </summary>
    protected override SkinBuilder Model(SkinBuilder skin) => skin
        .Along(Flesh((0.92f, -0.52f, 0.74f, 0.72f), (0.9f, -0.1f, 0.92f, 0.86f), (1f, 0.3f, 0.95f, 1.02f), (1.06f, 0.55f, 0.66f, 0.7f))
            .Coat(Fur, Cream) + Moss(), 0.25f, Hips, Chest)
        .Rigid(Merge(Enumerable.Range(-2, 5).Select(i => Blob(0.26f, 0.42f, 0.26f, 10).At(i * 0.13f, 0.74f + Math.Abs(i) * 0.07f, 0.68f)))
            .Matte(Cream), Chest)
        .Rigid(Limb((0f, 1.05f, -0.82f, 0.05f), (0f, 1.02f, -1.02f, 0.035f), (0f, 0.8f, -1.08f, 0.03f)).Matte(Fur)
            + Blob(0.15f, 0.26f, 0.15f).At(0f, 0.72f, -1.09f).Matte(Cream), "tail")
        .Rigid(Face(), Head)
        .Rigid(Flesh((0.94f, 1.05f, 0.26f, 0.14f), (0.9f, 1.2f, 0.28f, 0.13f), (0.9f, 1.3f, 0.25f, 0.11f)).Matte(Cream)
            + Spike(V(0f, 0.9f, 1.2f), V(0f, 0.62f, 1.2f), 0.09f).Matte(White), Jaw)
        .AlongBoth(Leg(0.4f, 0.3f, 0.4f), 0.1f, "arm_r", "forearm_r").AlongBoth(Hoof(0.4f), 0f, "paw_r")
        .AlongBoth(Leg(-0.52f, -0.4f, -0.54f), 0.1f, "thigh_r", "shin_r").AlongBoth(Hoof(-0.54f), 0f, "foot_r");

    /// <summary>
    /// The plants are divided by where they stand: those behind the middle go to the hips and those
    /// in front to the chest, so each moves with the back beneath it.
    /// </summary>
    protected override SkinBuilder Ornament(SkinBuilder skin, Color accent) => skin
        .Rigid(Toadstool(accent).Rotate(-8f, 0f, -14f).At(0.14f, 1.38f, -0.35f)
            + Toadstool(accent).Scale(0.65f).Rotate(-20f, 0f, 15f).At(-0.08f, 1.35f, -0.56f) + Daisy().At(-0.22f, 1.42f, -0.2f), Hips)
        .Rigid(Daisy().At(0.22f, 1.52f, 0.2f) + Daisy().At(-0.08f, 1.58f, 0.32f), Chest);

    /// <summary>
    /// Lays 30 tufts, six rows of five, over an arc of the back; lean is in radians, so across 2 is
    /// about 60 degrees from upright. In C# the remainder keeps its sign, so odd columns shift by
    /// 0.06 backwards on one side and forwards on the other. The 10 in the colour sum keeps it from
    /// going negative: row 0, across -2 gives 0 and plain Leaf, while row 0, across 1 gives 15,
    /// remainder 3 and a mix of 0.75.
    /// </summary>
    private static Shape Moss() => Merge(
        from row in Enumerable.Range(0, 6)
        from across in Enumerable.Range(-2, 5)
        let z = -0.66f + row * 0.21f + across % 2 * 0.06f
        let lean = across * 0.52f
        let reach = 0.3f + 0.02f * row
        select Blob(0.36f, 0.3f, 0.36f, 10).At(MathF.Sin(lean) * reach, 0.92f + 0.025f * row + MathF.Cos(lean) * reach, z)
            .Matte(Color.Lerp(Leaf, Lime, (row * 3 + across * 5 + 10) % 4 / 4f)));

    /// <summary>
    /// The foot of the stem is at the origin, so Ornament's rotation tilts the toadstool about its
    /// base. The flecks are placed to sit on the cap's curved top, so resizing the cap means moving
    /// them too.
    /// </summary>
    private static Shape Toadstool(Color cap) => Cylinder(0.04f, 0.22f, 8).At(0f, 0.1f, 0f).Matte(Cream)
        + Blob(0.32f, 0.16f, 0.32f).At(0f, 0.23f, 0f).Gloss(cap)
        + Blob(0.06f, 0.03f, 0.06f, 6).At(0.085f, 0.293f, 0f).Around(5).Matte(White);

    /// <summary>
    /// The petal is moved out from the centre before Around, which then spreads six copies about
    /// the origin.
    /// </summary>
    private static Shape Daisy() => Blob(0.09f, 0.02f, 0.05f, 6).At(0.06f, 0f, 0f).Around(6).Matte(White) + Sphere(0.03f, 8).Matte(Yellow);

    /// <summary>
    /// The change from fur to cream takes just 0.07 of z, from 1.17 to 1.24, which gives the muzzle
    /// a clear edge. MirrorX applies to the horn alone; the nose and woolly crown lie on the centre
    /// line and are not doubled.
    /// </summary>
    private static Shape Face() =>
        Flesh((1.2f, 0.88f, 0.52f, 0.52f), (1.16f, 1.05f, 0.5f, 0.48f), (1.05f, 1.27f, 0.36f, 0.28f))
            .Matte(Fur).Shade((point, _) => Color.Lerp(Fur, Cream, Maths.InverseLerp(1.17f, 1.24f, point.Z)))
        + Blob(0.2f, 0.11f, 0.1f).At(0f, 1.07f, 1.38f).Gloss(Charcoal)
        + Eyes(V(0.165f, 1.27f, 1.13f), 0.085f, yaw: 32f, DarkWood, Fur.Darker(), opening: 24f, frown: -10f)
        + Blob(0.3f, 0.18f, 0.3f, 10).At(0f, 1.45f, 0.95f).Matte(Cream)
        + Limb((0.14f, 1.38f, 0.9f, 0.11f), (0.3f, 1.62f, 0.78f, 0.115f), (0.46f, 1.45f, 0.55f, 0.1f), (0.5f, 1.1f, 0.66f, 0.08f),
            (0.5f, 1.05f, 0.98f, 0.055f), (0.56f, 1.3f, 1.08f, 0.015f)).MirrorX().Gloss(Sand);

    private static Shape Leg(float top, float knee, float ankle) =>
        Limb((0.27f, 0.8f, top, 0.2f), (0.29f, 0.44f, knee, 0.12f), (0.29f, 0.15f, ankle, 0.09f)).Matte(Fur);

    /// <summary>
    /// Built standing on the ground at the origin, then moved as one; x is fixed at 0.29 to match
    /// both the paw and foot joints.
    /// </summary>
    private static Shape Hoof(float z) =>
        (Cone(0.125f, 0.12f, 0.1f, 12).At(0f, 0.06f, 0f).Gloss(Charcoal) + Blob(0.25f, 0.14f, 0.25f, 10).At(0f, 0.16f, 0f).Matte(Cream))
        .At(0.29f, 0f, z);
}
