namespace Tarnwick.Data.Vehicles.Armour;

using Tarnwick.Engine.Rendering;

/// <summary>
/// Where a tank's wheels are, seen from the side, and the way that a track takes round them. X is forwards here, and Y up.
/// </summary>
internal static class TrackLayout
{
    /// <summary>From the middle of the tank to the middle of a track.</summary>
    public const float Gauge = 1.3f;

    public const float TrackWidth = 0.56f;
    public const float TrackThickness = 0.07f;
    public const float WheelRadius = 0.38f;
    public const float RollingRadius = WheelRadius + TrackThickness;
    public const float EndWheelRadius = 0.33f;
    public const int PieceCount = 44;

    private const float WheelSpacing = 0.84f;
    private const int PointsAnArc = 12;

    public static readonly Vector2 Idler = new(2.38f, 0.84f);
    public static readonly Vector2 Sprocket = new(-2.34f, 0.84f);

    /// <summary>From the rear to the front.</summary>
    public static readonly Vector2[] RoadWheels = [.. Enumerable.Range(-2, 5).Select(i => new Vector2(i * WheelSpacing, RollingRadius))];

    private static readonly Vector2[] Loop = [.. Wrap()];

    public static float PieceLength { get; } = Loop.Zip(Loop.Skip(1), Vector2.Distance).Sum() / PieceCount;

    /// <summary>The track as one band about x = 0, with a texture length for each piece.</summary>
    public static Mesh Belt => field ??= BuildBelt();

    /// <summary>The place of a piece, and how many degrees it points upwards. They are counted forwards along the ground.</summary>
    public static (Vector2 Place, float Angle) Station(int piece)
    {
        Vector2 way = PointAt(piece + 0.5f) - PointAt(piece - 0.5f);
        return (PointAt(piece), MathF.Atan2(way.Y, way.X) * Maths.RadiansToDegrees);
    }

    /// <summary>The index of the road wheel that stands on a place of the track, or -1.</summary>
    public static int WheelOver(Vector2 place, float within) =>
        place.Y < RollingRadius ? Array.FindIndex(RoadWheels, wheel => MathF.Abs(wheel.X - place.X) <= within) : -1;

    /// <summary>The vertices of the <see cref="Belt"/> that rise and fall with a road wheel.</summary>
    public static int[] VerticesUnder(int wheel) =>
    [
        .. Belt.Positions.Index().Where(vertex => WheelOver(new Vector2(vertex.Item.Z, vertex.Item.Y), WheelSpacing / 2f) == wheel)
            .Select(vertex => vertex.Index),
    ];

    private static Vector2 PointAt(float pieces)
    {
        float distance = Maths.Repeat(pieces, PieceCount) * PieceLength;
        foreach ((Vector2 from, Vector2 to) in Loop.Zip(Loop.Skip(1)))
        {
            if (distance <= Vector2.Distance(from, to))
                return Maths.MoveTowards(from, to, distance);

            distance -= Vector2.Distance(from, to);
        }

        return Loop[^1];
    }

    /// <summary>The middle line of a band pulled tight round the four corner wheels. It ends where it began.</summary>
    private static List<Vector2> Wrap()
    {
        (Vector2 Centre, float Radius)[] corners =
            [(RoadWheels[^1], WheelRadius), (Idler, EndWheelRadius), (Sprocket, EndWheelRadius), (RoadWheels[0], WheelRadius)];
        List<Vector2> points = [];
        for (int i = 0; i < corners.Length; i++)
        {
            float arrives = Tangent(corners[(i + corners.Length - 1) % corners.Length], corners[i]);
            float sweep = Maths.Repeat(Tangent(corners[i], corners[(i + 1) % corners.Length]) - arrives, MathF.Tau);
            for (int step = 0; step <= PointsAnArc; step++)
            {
                (float sin, float cos) = MathF.SinCos(arrives + sweep * step / PointsAnArc);
                points.Add(corners[i].Centre + new Vector2(cos, sin) * (corners[i].Radius + TrackThickness / 2f));
            }
        }

        return [.. points, points[0]];

        // The bearing, from either centre, of the point where the straight run between two wheels touches.
        static float Tangent((Vector2 Centre, float Radius) from, (Vector2 Centre, float Radius) to)
        {
            Vector2 way = to.Centre - from.Centre;
            return MathF.Atan2(way.Y, way.X) - MathF.Acos((from.Radius - to.Radius) / way.Length());
        }
    }

    private static Mesh BuildBelt()
    {
        Vector2[] section = [new(-1f, -1f), new(1f, -1f), new(1f, 1f), new(-1f, 1f)];
        List<Vector3> positions = [];
        List<Vector2> uvs = [];
        List<int> triangles = [];
        for (int piece = 0; piece <= PieceCount; piece++)
        {
            (Vector2 place, float angle) = Station(piece);
            var pose = new Pose(new Vector3(0f, place.Y, place.X), Quaternion.FromAngles(-angle, 0f, 0f));
            int first = positions.Count;
            positions.AddRange(section.Select(corner =>
                pose * new Vector3(corner.X * TrackWidth / 2f, corner.Y * TrackThickness / 2f, 0f)));
            uvs.AddRange(section.Select(corner => new Vector2(piece, corner.X)));
            for (int side = 0; side < section.Length && piece < PieceCount; side++)
            {
                (int here, int beside) = (first + side, first + (side + 1) % section.Length);
                triangles.AddRange(here, beside, beside + section.Length, here, beside + section.Length, here + section.Length);
            }
        }

        var belt = new Mesh { AssetName = "Track belt", Positions = [.. positions], Uvs = [.. uvs], Triangles = [.. triangles] };
        belt.ComputeNormals();
        return belt;
    }
}
