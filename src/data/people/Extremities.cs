/*
 * Models the right hand and foot in metres, where they sit on a standing person, for Tailor to
 * dye, skin and make for both sides. Hand and Thumb share Digit, while Foot and Sole loft rings
 * from the same FootSections. Thumb stays apart from Hand because Tailor ties it to the hand bone
 * alone, whereas palm and fingers blend along the finger bones.
 */
namespace Tarnwick.Data.People;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The right hand and foot of a standing person. The palm faces the thigh and the thumb points forward.</summary>
internal static class Extremities
{
    private const float HandX = 0.205f;
    private const float FootX = 0.095f;
    private const float FingerRadius = 0.0112f;
    private const float SoleHeight = 0.022f;
    private const int FootSides = 12;

    /// <summary>
    /// The top ring at 0.91 is narrower than the wrist and lies above the arm's lower end at 0.88,
    /// so the palm ends inside the arm.
    /// </summary>
    private static readonly BodyOutline Palm = new(HandX, sides: 10, squareness: 2.8f,
        new(0.783f, 0.011f, 0.038f),
        new(0.8f, 0.017f, 0.044f),
        new(0.84f, 0.02f, 0.043f),
        new(0.872f, 0.021f, 0.033f),
        new(0.895f, 0.021f, 0.026f),
        new(0.91f, 0.012f, 0.015f));

    private static readonly (float Z, float Tip)[] Fingers = [(0.032f, 0.716f), (0.011f, 0.708f), (-0.01f, 0.714f), (-0.031f, 0.728f)];

    private static readonly (float Z, float HalfWidth, float Height)[] FootSections =
    [
        (-0.066f, 0.018f, 0.06f),
        (-0.054f, 0.036f, 0.1f),
        (-0.02f, 0.044f, 0.125f),
        (0.03f, 0.046f, 0.12f),
        (0.08f, 0.05f, 0.084f),
        (0.125f, 0.053f, 0.066f),
        (0.165f, 0.047f, 0.057f),
        (0.19f, 0.032f, 0.045f),
        (0.199f, 0.014f, 0.032f),
    ];

    public static Shape Hand(float padding) =>
        Palm.Slice(Palm.Bottom, Palm.Top, padding) + Merge(Fingers.Select(finger => Digit(finger.Tip, 0.8f, padding)
            .At(HandX, 0, finger.Z)));

    /// <summary>
    /// The knuckle is modelled at the origin, so the rotation swings the tip about it before the
    /// move to the palm.
    /// </summary>
    public static Shape Thumb(float padding) => Digit(-0.066f, 0f, padding + 0.002f).Rotate(-28, 0, -26).At(HandX - 0.006f, 0.858f, 0.026f);

    public static Shape Foot(float padding) =>
        Loft([.. FootSections.Select(at => FootRing(at, at.Height + padding, padding, 2.7f))], BodyOutline.Crease);

    public static Shape Sole(float padding) => Loft([.. FootSections.Select(at => FootRing(at, SoleHeight, padding + 0.004f, 6f))], 50);

    private static Shape Digit(float tip, float knuckle, float padding)
    {
        // Two full-width rings straddle the middle: tip 0.708 and knuckle 0.8 put them at 0.746
        // and 0.766, around the finger bone at 0.755. A digit of 0.032 or less would put its rings
        // out of order.
        float middle = (tip + knuckle) / 2;
        return new BodyOutline(0f, sides: 6, squareness: 2f,
            new(tip, FingerRadius * 0.45f, FingerRadius * 0.45f),
            new(tip + 0.008f, FingerRadius * 0.9f, FingerRadius * 0.9f),
            new(middle - 0.008f, FingerRadius, FingerRadius),
            new(middle + 0.012f, FingerRadius, FingerRadius),
            new(knuckle, FingerRadius * 1.15f, FingerRadius)).Slice(tip, knuckle, padding);
    }

    /// <summary>
    /// Y starts at 0 whatever the padding, so a padded foot still stands on the ground. Along Z,
    /// padding pushes rings away from the origin: 0.004 takes the heel from -0.066 to -0.07 and the
    /// toe from 0.199 to 0.203.
    /// </summary>
    private static Vector3[] FootRing((float Z, float HalfWidth, float Height) at, float height, float padding, float squareness) =>
    [
        .. Enumerable.Range(0, FootSides).Select(side => MathF.SinCos(MathF.Tau * side / FootSides)).Select(turn => V(
            FootX + BodyOutline.Squared(turn.Cos, squareness) * (at.HalfWidth + padding),
            (1f + BodyOutline.Squared(turn.Sin, squareness)) * height / 2,
            at.Z + MathF.CopySign(padding, at.Z))),
    ];
}
