/*
 * Runs the engine frame by frame and samples a heel and a ball point on both feet after each
 * frame. Measure is the way in: it drives Sample, which compares the new points with those kept
 * from the previous frame and updates the totals.
 */
namespace Tarnwick.Scenarios.People;

using Tarnwick.Engine.Animation;

/// <summary>Watches a person's soles, and adds up how far whatever touches the ground moves along it.</summary>
internal sealed class FootSlip(RigAnimator person)
{
    private const float TouchHeight = 0.008f;

    private static readonly Vector3 Heel = new(0, -0.085f, -0.056f);
    private static readonly Vector3 Ball = new(0, -0.02f, 0);

    /// <summary>
    /// Empty until the first sample, which therefore only records positions and adds nothing to the
    /// totals.
    /// </summary>
    private Vector3[] _before = [];

    public float Metres { get; private set; }

    public int Contacts { get; private set; }

    /// <summary>
    /// Starts at zero and can only fall, so it tells how deep a sole sank below height zero, not
    /// how high it stayed.
    /// </summary>
    public float Lowest { get; private set; }

    public static FootSlip Measure(TestEngine engine, RigAnimator person, float seconds)
    {
        var slip = new FootSlip(person);
        for (int frame = 0; frame < seconds / engine.FrameLength; frame++)
        {
            engine.RunFrames();
            slip.Sample();
        }

        return slip;
    }

    private void Sample()
    {
        Vector3[] now =
            [At(HumanBone.LeftFoot, Heel), At(HumanBone.LeftToes, Ball), At(HumanBone.RightFoot, Heel), At(HumanBone.RightToes, Ball)];
        // Points come in pairs, heel then ball, so steps of two visit one foot at a time, and only
        // its lower point is judged.
        for (int heel = 0; heel < _before.Length; heel += 2)
        {
            int lower = now[heel].Y < now[heel + 1].Y ? heel : heel + 1;
            Lowest = MathF.Min(Lowest, now[lower].Y);
            // The point must be within 8 mm of the ground, or below it, in both frames; landing
            // and lifting off are thus not taken for slipping.
            if (MathF.Max(now[lower].Y, _before[lower].Y) > TouchHeight)
                continue;

            Contacts++;
            Metres += (now[lower] - _before[lower]).Horizontal.Length();
        }

        _before = now;
    }

    private Vector3 At(HumanBone bone, Vector3 offset) => person.Bone(bone)!.PointToWorld(offset);
}
