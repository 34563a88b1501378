/*
 * Describes a small flier with a skeleton, a skin and its own flight animation. Flying makes one
 * airborne pose from a phase, a wing beat and a lean, and the take-off, landing, boost, hover and
 * soar clips are built from it. Those clips and the controller are baked on first use and then
 * kept by the Kitewing that made them. Flourish serves the opposite case and folds the wings away.
 * Bone names tie the skeleton, poses and skin together, and shapes are placed in the same space as
 * the joints.
 */
namespace Tarnwick.Data.Creatures;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.Posing;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Animation;
using static Anatomy;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A gaudy glider with a huge beak and a kite's tail.</summary>
internal sealed class Kitewing : Species
{
    private static readonly Color Down = Purple;

    public Kitewing()
        : base("Kitewing")
    {
        (Mass, Capsule, Speed) = (30f, (0.35f, 1.3f), (1.1f, 3f));
        (Tail, Forelimb, Accents) = (["tail", "tail_tip"], ["wing_r", "wing_tip_r"], [Yellow]);
        Voice = new CreatureVoice(Name, Pitch: 520f, Seconds: 0.35f, Vowel.Ah) { Rasp = 0.7f, Flutter = 33f, Body = 0.15f, Echo = 0.4f };
    }

    public override Skeleton Skeleton { get; } = new Skeleton()
        .Add(Hips, null, 0f, 0.68f, -0.1f).Add(Chest, Hips, 0f, 0.78f, 0.14f).Add(Head, Chest, 0f, 1.16f, 0.42f)
        .Add(Jaw, Head, 0f, 1.2f, 0.56f)
        .Add("tail", Hips, 0f, 0.68f, -0.42f).Add("tail_tip", "tail", 0f, 0.68f, -1f)
        .AddPair("wing_r", Chest, 0.24f, 0.92f, 0.24f).AddPair("wing_tip_r", "wing_r", 0.95f, 0.92f, 0.32f)
        .AddPair("thigh_r", Hips, 0.14f, 0.58f, -0.05f).AddPair("shin_r", "thigh_r", 0.15f, 0.32f, -0.16f)
        .AddPair("foot_r", "shin_r", 0.15f, 0.04f, -0.02f).AddLimbs("foot_r", Vector3.Back, isLeg: true);

    /// <summary>
    /// Flying is an instance method, which a property initialiser may not call, so the clip is made
    /// on first read and kept. The phases 0.25, 0.75 and 0.25 lie half a cycle apart, so successive
    /// keys swap the wing stroke while the beat weakens from 50 to 40. The cry falls at 0.1, before
    /// the first airborne key.
    /// </summary>
    public MotionClip TakeOff => field ??= new Timeline(Clips.Crouched)
        .At(0.15f, Flying(0.25f, beat: 50f)).At(0.35f, Flying(0.75f, beat: 45f)).At(0.6f, Flying(0.25f, beat: 40f))
        .Draft("Take-off").Event(CreatureClips.CryEvent, 0.1f).Bake();

    /// <summary>
    /// Starts at phase 0.25, the same phase at which TakeOff ends, then touches down in a crouch at
    /// 0.25 and stands by 0.6.
    /// </summary>
    public MotionClip Land =>
        field ??= new Timeline(Flying(0.25f, beat: 45f)).At(0.25f, Clips.Crouched).At(0.6f, Clips.Stand).Draft("Land").Bake();

    public MotionClip Boost => field ??= new ClipDraft("Boost", 0.35f, phase => Flying(phase, beat: 55f, lean: 14f)).Bake();

    /// <summary>
    /// The value named "Forward" mixes the two clips: 0 hovers, leaning back with quick strong
    /// beats, and 1 soars, leaning forwards with slower, shallower ones. Code that drives the blend
    /// must use that exact name. Later reads on the same Kitewing return the same controller.
    /// </summary>
    public MotionController Controller => field ??= Clips.Flyer(new MotionBlend(
        "Forward",
        (0f, ClipDraft.Idle("Hover", 0.55f, phase => Flying(phase, beat: 38f, lean: -18f)).Bake()),
        (1f, ClipDraft.Idle("Soar", 0.85f, phase => Flying(phase, beat: 22f, lean: 14f)).Bake())));

    /// <summary>Folds the wings along the flanks.</summary>
    public override KeyPose Flourish(KeyPose pose, float phase, float effort)
    {
        // The fold eases from 80 at rest to 60 at full effort. For the left wing the second and
        // third angles and the x shift change sign, while the first angle stays the same. The
        // shift draws the tips inwards by 0.35, about half of the 0.71 between the two wing
        // joints.
        float fold = 80f - 20f * effort;
        return pose.Turn("wing_r", -62f, fold, 8f).Turn("wing_l", -62f, -fold, -8f)
            .Shift("wing_tip_r", -0.35f, 0.02f, -0.05f).Shift("wing_tip_l", 0.35f, 0.02f, -0.05f);
    }

    /// <summary>
    /// The first bow sits at z -0.8, before the tail_tip joint at -1, and so belongs to "tail"; the
    /// second, at -1.12, lies beyond it and moves with the tip. The foot's four yaw angles give
    /// three toes forwards and one back.
    /// </summary>
    protected override SkinBuilder Model(SkinBuilder skin) => skin
        .Along(Flesh((0.66f, -0.32f, 0.26f, 0.24f), (0.68f, -0.05f, 0.52f, 0.52f), (0.8f, 0.2f, 0.52f, 0.56f), (1f, 0.36f, 0.24f, 0.26f),
            (1.16f, 0.42f, 0.2f, 0.2f)).Coat(Down, White), 0.12f, Hips, Chest)
        .Along(Limb((0f, 0.68f, -0.38f, 0.07f), (0f, 0.68f, -0.8f, 0.03f), (0f, 0.68f, -1.2f, 0.02f),
            (0f, 0.68f, -1.5f, 0.015f)).Matte(Down),
            0.2f, Tail)
        .Rigid(Bow(Orange).At(0f, 0.68f, -0.8f), "tail")
        .Rigid(Bow(Teal).At(0f, 0.68f, -1.12f)
            + ExtrudeY([(0f, 0f), (0.17f, -0.15f), (0f, -0.48f), (-0.17f, -0.15f)], 0.03f).At(0f, 0.68f, -1.36f).Matte(Yellow), "tail_tip")
        .Rigid(Face(), Head)
        .Rigid(Flesh((1.19f, 0.6f, 0.17f, 0.09f), (1.17f, 0.82f, 0.14f, 0.08f), (1.17f, 1.06f, 0.03f, 0.025f)).Gloss(Orange), Jaw)
        .AlongBoth(Wing(), 0.2f, Forelimb)
        .AlongBoth(Blob(0.18f, 0.28f, 0.2f).At(0.14f, 0.52f, -0.07f).Matte(Down)
            + Limb((0.14f, 0.5f, -0.08f, 0.035f), (0.15f, 0.32f, -0.18f, 0.03f), (0.15f, 0.04f, -0.02f, 0.025f)).Matte(Orange),
            0.05f, "thigh_r", "shin_r")
        .AlongBoth(Merge(new[] { -35f, 0f, 35f, 180f }.Select(yaw => Blob(0.055f, 0.05f, 0.2f, 8).At(0f, 0.025f, 0.08f).Yaw(yaw)))
            .At(0.15f, 0f, -0.02f).Matte(Orange), 0f, "foot_r");

    /// <summary>
    /// One feather is tilted and pushed 0.15 outwards, then copied nine times into a ring. The last
    /// rotation and move come after Around so that they tilt and lift the finished ruff to the
    /// neck.
    /// </summary>
    protected override SkinBuilder Ornament(SkinBuilder skin, Color accent) => skin.Rigid(
        Blob(0.12f, 0.04f, 0.22f, 8).Rotate(50f, 0f, 0f).At(0f, 0f, 0.15f).Around(9).Rotate(32f, 0f, 0f).At(0f, 0.97f, 0.34f)
            .Matte(accent), Chest);

    private static Shape Bow(Color color) => ExtrudeY([(0f, 0f), (0.13f, 0.07f), (0.13f, -0.07f)], 0.03f).MirrorX().Matte(color);

    /// <summary>
    /// The beak runs from yellow at z 0.85 to red at 1.1. Each plume is pushed backwards before it
    /// is pitched, so the three fan out from a shared point on the head instead of turning about
    /// their own middles.
    /// </summary>
    private static Shape Face() => Blob(0.32f, 0.32f, 0.36f, 16).At(0f, 1.28f, 0.46f).Matte(Down)
        + Flesh((1.29f, 0.62f, 0.19f, 0.2f), (1.3f, 0.85f, 0.16f, 0.21f), (1.25f, 1.06f, 0.08f, 0.11f), (1.17f, 1.14f, 0.02f, 0.025f))
            .Gloss(Yellow).Shade((point, _) => Color.Lerp(Yellow, Red, Maths.InverseLerp(0.85f, 1.1f, point.Z)))
        + Eyes(V(0.115f, 1.34f, 0.52f), 0.07f, yaw: 48f, Teal, Down.Darker(), opening: 55f)
        + Merge(new[] { (20f, Orange), (45f, Yellow), (70f, Teal) }.Select(plume => Blob(0.04f, 0.1f, 0.42f, 10).At(0f, 0f, -0.26f)
            .Rotate(plume.Item1, 0f, 0f).At(0f, 1.34f, 0.42f).Matte(plume.Item2)));

    /// <summary>Feathers fan out from trailing at the shoulder to pointing outwards at the tip.</summary>
    private static Shape Wing()
    {
        // Must be at least 2, because the spacing below divides by one less than this.
        const int Feathers = 11;
        return Limb((0.22f, 0.92f, 0.24f, 0.07f), (0.6f, 0.92f, 0.28f, 0.055f), (0.95f, 0.92f, 0.36f, 0.05f), (1.35f, 0.92f, 0.28f, 0.03f))
            .Matte(Down)
            + Merge(Enumerable.Range(0, Feathers).Select(i =>
            {
                // Runs from 0 at the shoulder to exactly 1 at the last feather; the 1f keeps the
                // division from being cut down to a whole number. Feather 5 of 0 to 10 gives 0.5
                // and a length of 0.65.
                float outwards = i / (Feathers - 1f), length = 0.55f + 0.2f * outwards;
                // Moving the blob back by half its length leaves its front end at the origin,
                // which becomes the pivot for the yaw.
                Shape feather = Blob(0.2f, 0.025f, length, 10).At(0f, 0f, -length / 2f).Matte(Color.Lerp(Yellow, Red, outwards))
                    + Blob(0.2f, 0.05f, length * 0.6f, 10).At(0f, 0f, -length * 0.27f).Matte(Down);
                // Squaring keeps the inner feathers trailing and saves most of the turn for the
                // tip: halfway out the yaw is -18.75, not -37.5, and the feather sits at x 0.79.
                return feather.Yaw(-75f * outwards * outwards).At(0.28f + 1.02f * outwards, 0.92f, 0.3f);
            }));
    }

    /// <summary>
    /// The hips move against the wave, in proportion to the beat: 0.075 at a beat of 50. The lean
    /// is applied at the hips and taken off again at the head and tail, which would otherwise tip
    /// with the body. The lags make the wing tips and tail end follow their roots.
    /// </summary>
    private KeyPose Flying(float phase, float beat, float lean = 0f) => Skeleton.Rest
        .Shift(Hips, 0f, -0.0015f * beat * Gait.Wave(phase), 0f).Turn(Hips, lean).Turn(Head, -lean).Turn("tail", -lean)
        .Turn("thigh_r", 45f + lean).Turn("thigh_l", 45f + lean).Turn("foot_r", 60f).Turn("foot_l", 60f)
        .RipplePair(Forelimb, V(0f, 0f, beat), phase, lag: 0.14f).Ripple(Tail, V(8f, 0f, 0f), phase, lag: 0.25f);
}
