namespace Tarnwick.Data.Vehicles;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>
/// A streamlined body, smoothed through cross-sections that are given from tail to nose. Each is an oval around a waist line, which
/// reaches a distance below it and another above it.
/// </summary>
internal sealed class Fuselage(params (float Z, float HalfWidth, float Waist, float Below, float Above)[] stations)
{
    private const int StepsPerHalf = 10;
    private const int Sections = 20;

    /// <summary>Less than 1 fills out the oval's corners.</summary>
    private const float Fullness = 0.8f;

    private const float LiningShare = 0.94f;

    private readonly Curve _halfWidth = Curve.Smooth([.. stations.Select(station => (station.Z, station.HalfWidth))]);
    private readonly Curve _waist = Curve.Smooth([.. stations.Select(station => (station.Z, station.Waist))]);
    private readonly Curve _below = Curve.Smooth([.. stations.Select(station => (station.Z, station.Below))]);
    private readonly Curve _above = Curve.Smooth([.. stations.Select(station => (station.Z, station.Above))]);

    public Shape Whole(float? from = null, float? to = null) => Skin(from, to, firstStep: 0, 2 * StepsPerHalf);

    public Shape Upper(float? from = null, float? to = null) => Skin(from, to, firstStep: 0, StepsPerHalf + 1);

    /// <summary>Hollow, with a level deck to put one's feet on.</summary>
    public Shape Lower(float deck) => Loft([.. Spread(stations[0].Z, stations[^1].Z).Select(z =>
    {
        Vector3[] skin = Section(z, StepsPerHalf, StepsPerHalf + 1);
        Vector3 middle = V(0, _waist.Evaluate(z), z);
        float floor = MathF.Min(deck, middle.Y);
        IEnumerable<Vector3> lining = skin.Select(point => Maths.Lerp(middle, point, LiningShare))
            .Select(point => point with { Y = MathF.Max(point.Y, floor) });
        return skin.Concat(lining.Reverse()).ToArray();
    })]);

    /// <summary>A bar over the top, from waist to waist.</summary>
    public Shape Hoop(float z, float radius) => Tube(Curved(Section(z, 0, StepsPerHalf + 1), passes: 1), radius, sides: 6);

    /// <summary>A bar along the skin, at an angle from the right waist towards the top.</summary>
    public Shape Rail(float degrees, float from, float to, float radius) =>
        Tube([.. Spread(from, to).Select(z => PointAt(z, degrees))], radius, sides: 6);

    /// <summary>A wing or a fin between two points of its leading edge. Its thickness is a share of the chord.</summary>
    public static Shape Wing(Vector3 root, float rootChord, Vector3 tip, float tipChord, float thickness = 0.1f)
    {
        (float Back, float Out)[] profile =
            [(0, 0), (0.05f, 0.35f), (0.28f, 0.6f), (0.65f, 0.42f), (1, 0.08f), (1, -0.08f), (0.3f, -0.4f), (0.05f, -0.25f)];
        Vector3 up = Vector3.Cross(Vector3.Forward, tip - root).Normalized;
        return Loft([Rib(root, rootChord), Rib(tip, tipChord)]);

        Vector3[] Rib(Vector3 nose, float chord) =>
            [.. profile.Select(point => nose + (Vector3.Back * point.Back + up * (point.Out * thickness)) * chord)];
    }

    // Closer together towards the ends, where a body curves most.
    private static IEnumerable<float> Spread(float from, float to) =>
        Enumerable.Range(0, Sections + 1).Select(i => Maths.SmoothStep(from, to, (float)i / Sections));

    private static float Filled(float value) => MathF.CopySign(MathF.Pow(MathF.Abs(value), Fullness), value);

    private Shape Skin(float? from, float? to, int firstStep, int count) =>
        Loft([.. Spread(from ?? stations[0].Z, to ?? stations[^1].Z).Select(z => Section(z, firstStep, count))]);

    private Vector3[] Section(float z, int firstStep, int count) =>
        [.. Enumerable.Range(firstStep, count).Select(step => PointAt(z, step * 180f / StepsPerHalf))];

    private Vector3 PointAt(float z, float degrees)
    {
        (float sin, float cos) = float.SinCosPi(degrees / 180f);
        return V(Filled(cos) * _halfWidth.Evaluate(z), _waist.Evaluate(z) + Filled(sin) * (sin > 0f ? _above : _below).Evaluate(z), z);
    }
}
