/*
 * Turns a few build factors into outlines of the torso, right arm and right leg, which Tailor
 * slices into skin and clothes. Each outline is a stack of sections from the bottom up, giving
 * height, half-width, half-depth and an optional shift along Z. The factors scale girth, never
 * height or the limbs' X, because all builds share one skeleton. Torso, Arm and Leg are worked out
 * afresh on each read, while Head is made once and ignores the factors.
 */
namespace Tarnwick.Data.People;

/// <summary>How a person is built, as factors on the average. All builds stand on the same skeleton.</summary>
public sealed record Physique(float Chest, float Waist, float Hips, float Limbs, float Bust = 0f)
{
    /// <summary>
    /// Must agree with the arm bones in PersonSkeleton and with HandX in Extremities, or the arm
    /// would part from its hand.
    /// </summary>
    private const float ArmX = 0.205f;
    private const float LegX = 0.095f;
    /// <summary>
    /// Added to both half-depth and forward shift, so the back stays put and the front moves by
    /// twice as much: 0.026 for a Bust of 1.
    /// </summary>
    private const float BustDepth = 0.013f;

    public static Physique Average { get; } = new(Chest: 1f, Waist: 1f, Hips: 1f, Limbs: 1f);

    public static Physique Slim { get; } = new(Chest: 0.93f, Waist: 0.9f, Hips: 0.95f, Limbs: 0.9f);

    public static Physique Curvy { get; } = new(Chest: 0.9f, Waist: 0.84f, Hips: 1.04f, Limbs: 0.9f, Bust: 1f);

    public static Physique Strong { get; } = new(Chest: 1.1f, Waist: 1f, Hips: 1f, Limbs: 1.1f);

    /// <summary>
    /// Roomy takes its waist and hips from here. A new build with a larger factor than Roomy's
    /// needs Roomy raised as well, or shared garments would no longer enclose it.
    /// </summary>
    public static Physique Stout { get; } = new(Chest: 1.04f, Waist: 1.18f, Hips: 1.06f, Limbs: 1.05f);

    /// <summary>Encloses all the builds above: cut for this a garment that anyone may put on.</summary>
    public static Physique Roomy { get; } = new(Chest: 1.1f, Waist: 1.18f, Hips: 1.06f, Limbs: 1.1f, Bust: 0.15f);

    /// <summary>The same on everyone, so that any hat fits.</summary>
    public static BodyOutline Head { get; } = new(0f, sides: 20, squareness: 2.15f,
        new(1.546f, 0.016f, 0.016f, 0.045f),
        new(1.554f, 0.044f, 0.05f, 0.032f),
        new(1.576f, 0.069f, 0.078f, 0.018f),
        new(1.61f, 0.085f, 0.095f, 0.009f),
        new(1.65f, 0.093f, 0.104f, 0.004f),
        new(1.69f, 0.096f, 0.107f),
        new(1.728f, 0.092f, 0.104f),
        new(1.76f, 0.079f, 0.09f, -0.002f),
        new(1.784f, 0.055f, 0.064f, -0.004f),
        new(1.798f, 0.018f, 0.022f, -0.004f));

    /// <summary>
    /// Sections between two regions use half the sum of both factors: 0.079 * (Hips + Waist) is
    /// 0.158 on the average build. From 1.44 up the widths are fixed, so shoulders and neck meet
    /// the same skeleton and head on everyone.
    /// </summary>
    public BodyOutline Torso => new(0f, sides: 16, squareness: 2.35f,
        new(0.84f, 0.04f, 0.04f),
        new(0.855f, 0.11f * Hips, 0.072f * Hips, -0.01f),
        new(0.895f, 0.168f * Hips, 0.1f * Hips, -0.012f),
        new(0.95f, 0.173f * Hips, 0.108f * Hips, -0.012f),
        new(1.02f, 0.079f * (Hips + Waist), 0.052f * (Hips + Waist), -0.004f),
        new(1.09f, 0.144f * Waist, 0.099f * Waist, 0.003f),
        new(1.17f, 0.146f * Waist, 0.101f * Waist, 0.007f),
        new(1.25f, 0.079f * (Waist + Chest), 0.055f * (Waist + Chest) + Bust * BustDepth, 0.01f + Bust * BustDepth),
        new(1.32f, 0.168f * Chest, 0.116f * Chest + Bust * BustDepth, 0.01f + Bust * BustDepth),
        new(1.39f, 0.178f * Chest, 0.108f * Chest, 0.003f),
        new(1.44f, 0.208f, 0.09f * Chest, -0.003f),
        new(1.474f, 0.204f, 0.07f * Chest, -0.005f),
        new(1.494f, 0.165f, 0.06f, -0.007f),
        new(1.512f, 0.088f, 0.055f, -0.008f),
        new(1.522f, 0.046f, 0.046f, -0.006f));

    /// <summary>The right arm, from the wrist up.</summary>
    public BodyOutline Arm => new(ArmX, sides: 10, squareness: 2f,
        new(0.88f, 0.022f, 0.027f),
        Round(0.92f, 0.028f),
        Round(0.98f, 0.035f),
        Round(1.06f, 0.044f),
        Round(1.115f, 0.043f),
        Round(1.15f, 0.042f),
        Round(1.185f, 0.043f),
        Round(1.25f, 0.049f),
        Round(1.33f, 0.052f),
        Round(1.4f, 0.057f),
        Round(1.44f, 0.055f),
        Round(1.468f, 0.041f),
        Round(1.483f, 0.016f));

    /// <summary>The right leg, from the ankle up.</summary>
    public BodyOutline Leg => new(LegX, sides: 12, squareness: 2f,
        new(0.07f, 0.031f, 0.034f),
        Round(0.13f, 0.034f),
        Round(0.2f, 0.04f),
        Round(0.29f, 0.052f, -0.006f),
        Round(0.38f, 0.059f, -0.008f),
        Round(0.455f, 0.055f),
        Round(0.5f, 0.056f),
        Round(0.545f, 0.059f),
        Round(0.62f, 0.068f, 0.003f),
        Round(0.73f, 0.08f, 0.004f),
        new(0.84f, 0.084f * Hips, 0.092f * Hips),
        new(0.92f, 0.072f * Hips, 0.084f * Hips, -0.004f),
        new(0.965f, 0.05f, 0.06f, -0.004f),
        new(0.99f, 0.022f, 0.026f));

    /// <summary>
    /// Limbs scales the girth but not the shift: a radius of 0.05 at 1.1 gives 0.055 wide and
    /// 0.0572 deep. Wrist and ankle sections bypass this method, so the same hands and feet fit
    /// every build.
    /// </summary>
    private BodyOutline.Section Round(float y, float radius, float z = 0f) => new(y, radius * Limbs, radius * Limbs * 1.04f, z);
}
