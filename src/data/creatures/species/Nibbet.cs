/*
 * Describes a small hopping animal whose long ears carry much of its movement. The constructor
 * sets Hops along with the usual body figures and voice. Ear names the two right-hand ear bones
 * once, for Flourish to sway and for Model to skin. Face gathers the features that move with the
 * head, including the berry, while Ornament adds a collar in the caller's colour to the chest.
 */
namespace Tarnwick.Data.Creatures;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.Posing;
using Tarnwick.Data.Sound;
using static Anatomy;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A knee-high hopper, all ears and eyes, with a berry growing on its head.</summary>
internal sealed class Nibbet : Species
{
    private static readonly Color Fur = Pink;
    /// <summary>
    /// Listed from root to tip, the order in which the ripple's lag passes along the ear. Both
    /// names must match bones in the skeleton.
    /// </summary>
    private static readonly string[] Ear = ["ear_r", "ear_tip_r"];

    public Nibbet()
        : base("Nibbet")
    {
        (Mass, Capsule, Speed, Hops) = (8f, (0.22f, 0.65f), (1.1f, 4.2f), true);
        (Tail, Forelimb, Accents) = (["tail"], ["arm_r"], [Teal, Yellow, Purple]);
        Voice = new CreatureVoice(Name, Pitch: 880f, Seconds: 0.16f, Vowel.Ee) { Rasp = 0.05f, Flutter = 16f, Body = 0.9f };
    }

    /// <summary>
    /// The ears hang from the head and the arms from the chest, so they follow those bones before
    /// their own turns are added. Model repeats these positions in its shapes; a moved joint needs
    /// its shape moved as well.
    /// </summary>
    public override Skeleton Skeleton { get; } = new Skeleton()
        .Add(Hips, null, 0f, 0.26f, -0.05f).Add(Chest, Hips, 0f, 0.35f, 0.02f).Add(Head, Chest, 0f, 0.45f, 0.06f)
        .Add(Jaw, Head, 0f, 0.48f, 0.16f)
        .AddPair("ear_r", Head, 0.11f, 0.67f, 0.05f).AddPair("ear_tip_r", "ear_r", 0.22f, 0.82f, 0.02f)
        .Add("tail", Hips, 0f, 0.22f, -0.2f).AddPair("arm_r", Chest, 0.11f, 0.37f, 0.1f)
        .AddPair("thigh_r", Hips, 0.14f, 0.24f, -0.07f).AddPair("shin_r", "thigh_r", 0.16f, 0.16f, 0.04f)
        .AddPair("foot_r", "shin_r", 0.16f, 0.04f, -0.07f).AddLimbs("foot_r", Vector3.Forward, isLeg: true);

    /// <summary>
    /// Effort first tips both ears by up to -25, with the same sign on each side. The ripple then
    /// sways them about that new position, its first angle growing from 4 to 26 while the third
    /// stays at 6.
    /// </summary>
    public override KeyPose Flourish(KeyPose pose, float phase, float effort) => pose
        .Turn("ear_r", -25f * effort).Turn("ear_l", -25f * effort)
        .RipplePair(Ear, V(4f + 22f * effort, 0f, 6f), phase, lag: 0.15f);

    /// <summary>
    /// The ear is made flat at the origin and turned as one piece. Its coral lining is set 0.018
    /// forwards, which brings it 0.008 clear of the pink front; with less it would sink out of
    /// sight.
    /// </summary>
    protected override SkinBuilder Model(SkinBuilder skin) => skin
        .Along(Blob(0.36f, 0.4f, 0.38f, 18).At(0f, 0.28f, -0.02f).Matte(Fur) + Blob(0.25f, 0.3f, 0.2f).At(0f, 0.27f, 0.09f).Matte(White),
            0.08f, Hips, Chest)
        .Rigid(Limb((0f, 0.2f, -0.18f, 0.03f), (0f, 0.2f, -0.34f, 0.02f), (0f, 0.38f, -0.42f, 0.02f)).Matte(Fur)
            + Sphere(0.085f, 12).At(0f, 0.44f, -0.43f).Matte(White), "tail")
        .Rigid(Face(), Head)
        .Rigid(Blob(0.09f, 0.05f, 0.08f).At(0f, 0.465f, 0.2f).Matte(White), Jaw)
        .AlongBoth((Blob(0.19f, 0.42f, 0.05f).Matte(Fur) + Blob(0.12f, 0.31f, 0.03f).At(0f, 0f, 0.018f).Matte(Coral))
            .Rotate(0f, 12f, -35f).At(0.22f, 0.82f, 0.03f), 0.1f, Ear)
        .AlongBoth(Limb((0.11f, 0.37f, 0.1f, 0.04f), (0.12f, 0.32f, 0.18f, 0.033f), (0.07f, 0.33f, 0.22f, 0.033f)).Matte(Fur), 0f, "arm_r")
        .AlongBoth(Limb((0.13f, 0.23f, -0.06f, 0.1f), (0.17f, 0.16f, 0.04f, 0.06f), (0.16f, 0.05f, -0.07f, 0.03f)).Matte(Fur),
            0.04f, "thigh_r", "shin_r")
        .AlongBoth(Blob(0.11f, 0.07f, 0.26f).At(0.16f, 0.035f, 0.02f).Matte(White), 0f, "foot_r");

    /// <summary>
    /// The petal is tilted and placed before Around copies it eight times about the vertical axis.
    /// The final move comes afterwards, so it shifts the whole collar forwards by 0.02.
    /// </summary>
    protected override SkinBuilder Ornament(SkinBuilder skin, Color accent) => skin.Rigid(
        Blob(0.12f, 0.03f, 0.17f, 8).Rotate(30f, 0f, 0f).At(0f, 0.415f, 0.13f).Around(8).At(0f, 0f, 0.02f).Matte(accent), Chest);

    /// <summary>
    /// The cheeks and front teeth are modelled on one side and mirrored. A tooth 0.02 wide centred
    /// at x 0.011 leaves a gap of 0.002 between the pair. The berry hangs just past the end of the
    /// bent stalk, so the two must move together.
    /// </summary>
    private static Shape Face() => Blob(0.4f, 0.33f, 0.34f, 18).At(0f, 0.57f, 0.07f).Matte(Fur)
        + Eyes(V(0.088f, 0.6f, 0.175f), 0.068f, yaw: 16f, Navy, Fur, opening: 75f)
        + Blob(0.1f, 0.075f, 0.08f).At(0.04f, 0.505f, 0.205f).MirrorX().Matte(White)
        + Blob(0.045f, 0.032f, 0.03f, 8).At(0f, 0.535f, 0.245f).Gloss(Red)
        + Box(0.02f, 0.04f, 0.01f).At(0.011f, 0.465f, 0.24f).MirrorX().Gloss(White)
        + Limb((0f, 0.72f, 0.08f, 0.012f), (0f, 0.83f, 0.08f, 0.009f), (0f, 0.85f, 0.16f, 0.007f)).Matte(Leaf)
        + Sphere(0.035f, 10).At(0f, 0.83f, 0.18f).Gloss(Red);
}
