/*
 * Heights in metres that match PersonSkeleton's rest pose; Tailor's cuts take them as a lower and
 * an upper end.
 */
namespace Tarnwick.Data.People;

/// <summary>Heights on a standing person, for saying where a garment begins and ends.</summary>
public static class Landmarks
{
    public const float Ground = 0f;
    public const float Ankle = 0.11f;
    public const float Shin = 0.3f;
    /// <summary>
    /// Equals the calf bone's height. Tailor fills a joint only strictly between a garment's ends,
    /// so one that stops here gets no ball.
    /// </summary>
    public const float Knee = 0.5f;
    public const float Thigh = 0.6f;
    public const float Wrist = 0.91f;
    public const float Hem = 0.99f;
    public const float Waist = 1.03f;
    public const float Elbow = 1.15f;
    public const float Biceps = 1.27f;
    public const float Chest = 1.33f;
    public const float Collar = 1.53f;
    public const float Mouth = 1.607f;
    public const float Eyes = 1.678f;
    public const float Brow = 1.712f;
    public const float Crown = 1.8f;
}
