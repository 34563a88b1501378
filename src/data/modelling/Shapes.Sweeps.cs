namespace Tarnwick.Data.Modelling;

public static partial class Shapes
{
    /// <summary>A skin over cross-sections with equally many points, closed at both ends: hulls, fuselages, wings, car bodies.</summary>
    /// <param name="crease">Folds sharper than this many degrees stay sharp; 0 gives a faceted look.</param>
    public static Shape Loft(IReadOnlyList<Vector3[]> sections, float crease = DefaultCrease) => Skin(sections, capped: true, crease);

    /// <summary>Turns a profile of (radius, height) about Y and closes both ends: bottles, barrels, bullets, rims.</summary>
    public static Shape Lathe(Outline profile, int sides = 16, float crease = DefaultCrease) =>
        Skin(Turn(profile, sides), capped: true, crease);

    /// <summary>Turns a closed outline of (radius, height) about Y, which leaves a hole: tyres, pipes, hoops.</summary>
    public static Shape Ring(Outline section, int sides = 16, float crease = DefaultCrease) =>
        Skin(Turn([.. section, section.First()], sides), capped: false, crease);

    /// <summary>Gives thickness to a side view, whose points are (forward, up).</summary>
    public static Shape ExtrudeX(Outline side, float width, float? bevel = null) => Extrude(side, width, bevel, (o, x) => o.AtX(x));

    /// <summary>Gives thickness to a plan, whose points are (right, forward).</summary>
    public static Shape ExtrudeY(Outline plan, float height, float? bevel = null) => Extrude(plan, height, bevel, (o, y) => o.AtY(y));

    /// <summary>Gives thickness to a front view, whose points are (right, up).</summary>
    public static Shape ExtrudeZ(Outline front, float length, float? bevel = null) => Extrude(front, length, bevel, (o, z) => o.AtZ(z));

    /// <summary>A round tube along a path, narrowing to <paramref name="endRadius"/> if that is given: rails, pipes, tails.</summary>
    public static Shape Tube(IReadOnlyList<Vector3> path, float radius, int sides = 8, float? endRadius = null) =>
        Sweep(path, along => Outline.Circle(float.Lerp(radius, endRadius ?? radius, along), sides), crease: 75);

    /// <summary>Carries a cross-section along a path without twisting it. The section may change as the way goes from 0 to 1.</summary>
    public static Shape Sweep(IReadOnlyList<Vector3> path, Func<float, Outline> sectionAt, float crease = DefaultCrease)
    {
        var sections = new Vector3[path.Count][];
        var facing = Quaternion.Looking(path[1] - path[0]);
        for (int i = 0; i < path.Count; i++)
        {
            Vector3 centre = path[i];
            Vector3 heading = (centre - path[Math.Max(i - 1, 0)]).Normalized + (path[Math.Min(i + 1, path.Count - 1)] - centre).Normalized;
            facing = Quaternion.FromTo(facing * Vector3.UnitZ, heading) * facing;
            sections[i] = [.. sectionAt((float)i / (path.Count - 1)).AtZ(0).Select(point => centre + facing * point)];
        }

        return Loft(sections, crease);
    }

    /// <summary>A path for a tube with its corners cut, again and again; the ends stay where they are.</summary>
    public static Vector3[] Curved(IReadOnlyList<Vector3> path, int passes = 2)
    {
        if (passes <= 0)
            return [.. path];

        IEnumerable<Vector3> cut = path.Zip(path.Skip(1)).SelectMany(leg =>
            new[] { (leg.First * 3 + leg.Second) / 4, (leg.First + leg.Second * 3) / 4 });
        return Curved([path[0], .. cut.Skip(1).SkipLast(1), path[^1]], passes - 1);
    }

    private static Shape Extrude(Outline outline, float depth, float? bevel, Func<Outline, float, Vector3[]> place)
    {
        Vector2 size = outline.Points.Aggregate(Vector2.Max) - outline.Points.Aggregate(Vector2.Min);
        float cut = BevelFor(MathF.Min(depth, MathF.Min(size.X, size.Y)), bevel);
        float end = depth / 2;
        if (cut == 0)
            return Loft([place(outline, -end), place(outline, end)], crease: 35);

        Outline inner = outline.Inset(cut);
        return Loft([place(inner, -end), place(outline, cut - end), place(outline, end - cut), place(inner, end)], crease: 35);
    }

    private static Vector3[][] Turn(Outline profile, int sides) =>
        [.. profile.Points.Select(point => Outline.Circle(point.X, sides).AtY(point.Y))];

    private static Shape Skin(IReadOnlyList<Vector3[]> sections, bool capped, float crease)
    {
        if (sections.Count < 2 || sections.Any(section => section.Length != sections[0].Length || section.Length < 3))
            throw new ArgumentException("A loft needs two or more sections, all with the same number of points (three or more).");

        int around = sections[0].Length;
        int last = (sections.Count - 1) * around;
        var facets = new Facets([.. sections.SelectMany(section => section)]);
        for (int point = 0; point < last; point++)
        {
            int next = point - point % around + (point + 1) % around;
            facets.AddQuad(point, next, next + around, point + around);
        }

        if (capped)
        {
            facets.AddPolygon(0, around, reversed: true);
            facets.AddPolygon(last, around, reversed: false);
        }

        facets.FaceOutwards();
        return new Shape(facets.ToGeometry(crease));
    }
}
