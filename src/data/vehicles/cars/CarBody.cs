/*
 * Turns the lines of a car design into panels, glass and simple solids, and keeps the finished
 * models by name. Shell joins what stays on the car, while the doors, bonnet, bumpers and panes
 * are made by methods of their own. Most curved panels come about in the same way: Spaced picks
 * places along the car, a local function or pointAt gives the cross-section at each, and Loft
 * joins the sections in order. Neighbouring panels share constants such as FasciaDepth and
 * ShutLine, so that their edges meet with an even gap. Kept may be called from several threads, as
 * its store is a concurrent dictionary.
 */
namespace Tarnwick.Data.Vehicles;

using System.Collections.Concurrent;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>
/// Models the panels of one design, and keeps them. All but the wheels are in the car's own space, so that a dent runs on from one
/// panel into the next.
/// </summary>
internal sealed partial class CarBody(CarDesign design)
{
    /// <summary>How far above the sill the solids at the nose and the tail begin, so that a landing does not count as a crash.</summary>
    public const float EndClearance = 0.22f;

    /// <summary>
    /// From the outer side in to the flank's inner edge. LidPoint starts from the same edge less a
    /// ShutLine, so the two must change together.
    /// </summary>
    private const float FlankThickness = 0.17f;
    /// <summary>
    /// The length at either end that belongs to the fascia. The flanks, boot lid and bonnet stop
    /// short of it.
    /// </summary>
    private const float FasciaDepth = 0.1f;
    private const float ShutLine = 0.008f;
    private const float RockerHeight = 0.09f;
    /// <summary>
    /// How far a lid rises in the middle: 0.035 there, about 0.026 halfway to the edge and nothing
    /// at the edge.
    /// </summary>
    private const float Crown = 0.035f;

    /// <summary>Between the vertices of a panel: close enough for it to crumple.</summary>
    private const float Pitch = 0.16f;

    /// <summary>
    /// Shares of the height from the bottom edge to the top. They must rise from 0 to 1, as Flank
    /// and Fascia trace their outlines in this order.
    /// </summary>
    private static readonly float[] FlankRows = [0f, 0.2f, 0.4f, 0.6f, 0.8f, 0.93f, 1f];

    private readonly CarShape _lines = design.Shape;
    private readonly ConcurrentDictionary<string, Model> _models = [];

    private bool HasRearSideWindows => _lines.DoorRear - _lines.Cabin.Rear > 0.4f;

    /// <summary>
    /// The door's rear edge leans back by 0.05 on its way up, but does not pass the rear end of the
    /// roof. The fixed side pane and the post use it too, so that they meet the door's glass.
    /// </summary>
    private float DoorTopRear => MathF.Max(_lines.DoorRear - 0.05f, _lines.RoofSpan.Rear);

    /// <summary>Models the largest pieces. Any thread may.</summary>
    public void Prepare() => _ = (Kept("Body", Shell), Kept("Wheel", Wheel));

    /// <summary>
    /// The name alone is the key, so a name has to stand for one shape: once it is stored, make is
    /// ignored. Two threads that ask at once may both run make, but both get the one model that was
    /// stored. So make must have no side effects.
    /// </summary>
    public Model Kept(string name, Func<Shape> make) => _models.GetOrAdd(name, _ => make().ToModel($"{design.Name} {name}"));

    /// <summary>All that does not come off.</summary>
    public Shape Shell()
    {
        // Behind the door, ahead of it, and the low strip that stays beneath it. The door begins
        // one ShutLine above that strip.
        Shape flank = Flank(_lines.Tail + FasciaDepth, _lines.DoorRear) + Flank(_lines.DoorFront, _lines.Nose - FasciaDepth)
                      + Flank(_lines.DoorRear, _lines.DoorFront, top: _lines.Sill + RockerHeight);
        Shape paintwork = (flank.MirrorX() + Fascia(_lines.Nose) + Fascia(_lines.Tail)).Gloss(design.Paint);
        // A lid that opens is left out here, or there would be a second one beneath it, and an
        // open back has none.
        Shape boot = _lines.HasOpenBack || design.BootOpens ? Shape.Empty : BootLid();
        return paintwork + boot + Greenhouse() + (Arch(_lines.Axles.Front) + Arch(_lines.Axles.Rear)).MirrorX()
               + Grille() + Underbody() + Interior() + design.Extras(_lines);
    }

    public Shape BootLid() => Lid(_lines.Tail + FasciaDepth, _lines.Cabin.Rear + 0.05f);

    public Shape Bonnet() => Lid(_lines.Cabin.Front, _lines.Nose - FasciaDepth - ShutLine);

    /// <param name="side">1 for the right, -1 for the left.</param>
    public Shape Door(float side)
    {
        (float rear, float front) = (_lines.DoorRear + ShutLine, _lines.DoorFront - ShutLine);
        Vector3 mirror = _lines.Belt(front - 0.14f) + V(0.17f, 0.08f, 0);
        Shape door = Flank(rear, front, bottom: _lines.Sill + RockerHeight + ShutLine).Gloss(design.DoorPaint ?? design.Paint)
                     + Box(0.035f, 0.035f, 0.16f).At(_lines.Flank(_lines.DeckAt(rear) - 0.14f, rear + 0.17f)).Metal(Silver)
                     + Box(0.17f, 0.11f, 0.07f, 0.025f).At(mirror).Gloss(design.RoofPaint ?? design.Paint)
                     + Box(0.13f, 0.075f, 0.01f).At(mirror + V(0, 0, -0.034f)).Metal(Sky)
                     + Rod(mirror, mirror + V(-0.15f, -0.09f, 0.02f), 0.015f).Matte(Black);
        // Black on a door in the car's own colour, and the car's colour on a door with its own
        // paint.
        Shape writing = design.Lettering is { } text
            ? Lettering.Upright(text, 0.17f).Yaw(-90f * side).Matte(design.DoorPaint is null ? Black : design.Paint)
            : Shape.Empty;
        // The door is modelled for the right and flipped for the left. The writing is turned and
        // placed by side instead, since a flip would make it read backwards.
        return door.Scale(side, 1, 1)
               + writing.At(side * (_lines.HalfWidth + 0.004f), (_lines.Sill + _lines.DeckAt(front)) / 2f + 0.04f, (rear + front) / 2f);
    }

    /// <param name="end">The nose or the tail.</param>
    public Shape Bumper(float end)
    {
        (float way, float y, float corner) = (MathF.Sign(end), _lines.SillAt(end) + 0.11f, _lines.HalfWidthAt(end));
        // The ends wrap round the sides by up to 0.38, but stop 0.02 short of the wheel arch. With
        // the end 0.7 from its axle and an arch of 0.4, that is 0.28.
        float back = MathF.Min(0.38f, MathF.Abs(end - (end > 0f ? _lines.Axles.Front : _lines.Axles.Rear)) - _lines.ArchRadius - 0.02f);
        Vector3 wing = V(_lines.HalfWidthAt(end - way * back) - 0.045f, y, end - way * back);
        Vector3[] right = [V(corner * 0.5f, y, end + way * 0.02f), V(corner, y, end + way * 0.01f), wing];
        // The sweep needs one run from the left wing to the right, so the right half is mirrored
        // and reversed to come first, with the middle point between the two.
        Vector3[] path = [.. right.Reverse().Select(point => point with { X = -point.X }), V(0, y, end + way * 0.03f), .. right];
        return Sweep(Curved(path), _ => Outline.Rectangle(0.15f, 0.2f).Round(0.05f, 2)).Gloss(design.Bumpers)
               + Box(0.4f, 0.11f, 0.015f).At(0, y, end + way * 0.105f).Matte(end > 0f ? White : Yellow.Lighter(0.3f));
    }

    /// <summary>The panes that are not in a door.</summary>
    public IEnumerable<(string Name, Shape Pane)> FixedWindows()
    {
        yield return ("Windscreen", CrossPane(_lines.Cabin.Front, _lines.RoofSpan.Front));
        yield return ("Rear window", CrossPane(_lines.Cabin.Rear, _lines.RoofSpan.Rear));
        if (!HasRearSideWindows)
            yield break;

        Shape pane = SidePane((_lines.Cabin.Rear, _lines.DoorRear), (_lines.RoofSpan.Rear, DoorTopRear));
        yield return ("Right side window", pane);
        yield return ("Left side window", pane.Scale(-1, 1, 1));
    }

    public Shape DoorWindow(float side) =>
        SidePane((_lines.DoorRear, _lines.Cabin.Front - 0.04f), (DoorTopRear, _lines.RoofSpan.Front)).Scale(side, 1, 1);

    /// <summary>The solid below the glass. Its ends are cut away underneath, to clear the foot of a ramp.</summary>
    public Shape Hull() => Loft(
    [
        .. new[] { _lines.HullRear, _lines.Axles.Rear, 0f, _lines.Axles.Front, _lines.Nose }.Where(z => z >= _lines.HullRear).Select(z =>
        {
            float x = _lines.HalfWidthAt(z) - 0.03f;
            // The nose and the tail are raised by EndClearance and the sections between them are
            // not. The exact comparison works because z is copied from these same values. A
            // HullRear that is not the tail keeps the low bottom.
            float bottom = _lines.Sill + (z == _lines.Tail || z == _lines.Nose ? EndClearance : 0.05f);
            float top = _lines.DeckAt(z) - 0.04f;
            return new[] { V(-x, bottom, z), V(x, bottom, z), V(x, top, z), V(-x, top, z) };
        }),
    ]);

    public Shape RoofSolid() => Box(_lines.Eaves(0).X * 2f, 0.06f, _lines.RoofSpan.Front - _lines.RoofSpan.Rear)
        .At(0, _lines.Roof - 0.03f, (_lines.RoofSpan.Front + _lines.RoofSpan.Rear) / 2f);

    private static IEnumerable<float> Spaced(float from, float to, int? steps = null)
    {
        // Rounded up, so that no gap is wider than Pitch, with at least one step for a very short
        // length. A length of 1 gives 6.25, so 7 steps and 8 values, both ends among them.
        int count = steps ?? Math.Max(Maths.CeilingToInt((to - from) / Pitch), 1);
        return Enumerable.Range(0, count + 1).Select(step => float.Lerp(from, to, (float)step / count));
    }

    /// <summary>Its inner side is nearly clear, so that the tint does not dull the driver's view.</summary>
    private Shape Pane(params Vector3[] corners)
    {
        // The first three corners set the pane's direction, so they must not lie on one line. The
        // glass is 0.012 thick, half to either side of the corners.
        Vector3 half = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]).Normalized * 0.006f;
        Vector3 cabin = V(0, corners.Average(corner => corner.Y), (_lines.Cabin.Rear + _lines.Cabin.Front) / 2f);
        Color tint = Window.Lighter(0.3f);
        // A face whose normal points towards the middle of the cabin is an inner one and gets the
        // faint tint. This does not depend on the order in which the corners were given.
        return Loft([[.. corners.Select(corner => corner - half)], [.. corners.Select(corner => corner + half)]])
            .Paint(tint, CarGlass.Whole)
            .Shade((place, normal) => Vector3.Dot(normal, place - cabin) < 0f ? tint.WithAlpha(0.15f) : tint);
    }

    private static Shape Slab(
        float rear, float front, (float Left, float Right) span, int columns, Func<float, float, Vector3> pointAt, float thickness) => Loft(
    [
        .. Spaced(rear, front).Select(z =>
        {
            // A section goes across the top and back along the same points lowered by the
            // thickness, which makes a closed outline. Eight columns give 9 + 9 = 18 points.
            Vector3[] top = [.. Spaced(span.Left, span.Right, columns).Select(across => pointAt(across, z))];
            return (Vector3[])[.. top, .. top.Reverse().Select(point => point + Vector3.Down * thickness)];
        }),
    ]);

    private Shape CrossPane(float foot, float top) =>
        Pane(_lines.Belt(foot), _lines.Eaves(top), _lines.Eaves(top) * V(-1, 1, 1), _lines.Belt(foot) * V(-1, 1, 1));

    private Shape SidePane((float Rear, float Front) foot, (float Rear, float Front) top) =>
        Pane(_lines.Belt(foot.Rear), _lines.Belt(foot.Front), _lines.Eaves(top.Front), _lines.Eaves(top.Rear));

    /// <summary>A length of the right side, with the arches cut out of it.</summary>
    private Shape Flank(float rear, float front, float? bottom = null, float? top = null)
    {
        // Extra sections where the hem curves over a wheel. The cosine crowds them towards the
        // arch's ends, where it is steepest, and the last pair lies 0.002 outside, so that the
        // step down to the sill is 0.004 long and looks upright.
        IEnumerable<float> round = Spaced(0f, 1f, steps: 12).Select(share => float.CosPi(share) * (_lines.ArchRadius - 0.002f))
            .Concat([-_lines.ArchRadius - 0.002f, _lines.ArchRadius + 0.002f])
            .SelectMany(offset => new[] { _lines.Axles.Front + offset, _lines.Axles.Rear + offset });
        // The places must be sorted, as the loft follows them in turn. Those of an arch outside
        // this length, or on its very ends, are dropped.
        return Loft([.. Spaced(rear, front).Concat(round.Where(z => z > rear && z < front)).Order().Select(Section)]);

        Vector3[] Section(float z)
        {
            (float low, float high) = (bottom ?? _lines.HemAt(z), top ?? _lines.DeckAt(z));
            float inner = _lines.HalfWidthAt(z) - FlankThickness;
            // Up the outer side, then down the inner. The inner top is raised by 0.012, as the
            // edge of a lid is in LidPoint, so the two lie level.
            return [.. FlankRows.Select(row => _lines.Flank(float.Lerp(low, high, row), z)), V(inner, high + 0.012f, z), V(inner, low, z)];
        }
    }

    /// <summary>The rounded panel that closes an end.</summary>
    private Shape Fascia(float end)
    {
        // From the flank's edge, at full size, out to the very end at 0.93 of it. The small step
        // in the middle gives the rounded rim.
        return Loft([Section(FasciaDepth, 1f), Section(0.035f, 0.985f), Section(0f, 0.93f)]).Subdivide(Pitch * 1.5f);

        Vector3[] Section(float depth, float size)
        {
            float z = end - MathF.Sign(end) * depth;
            (float bottom, float top) = (_lines.SillAt(z), _lines.DeckAt(z));
            float middle = (bottom + top) / 2f;
            Vector3[] right =
                [.. FlankRows.Select(row => _lines.Flank(float.Lerp(bottom, top, row), z)), LidPoint(1f, z), LidPoint(0.5f, z)];
            // Up the right side, across the top and down the left. The middle point is put in by
            // itself, so that the mirroring does not double it.
            Vector3[] ring = [.. right, LidPoint(0f, z), .. right.Reverse().Select(point => point with { X = -point.X })];
            return [.. ring.Select(point => V(point.X * size, middle + (point.Y - middle) * size, z))];
        }
    }

    /// <param name="across">From -1 at the left edge to 1 at the right.</param>
    /// <param name="z">The place along the car.</param>
    private Vector3 LidPoint(float across, float z) =>
        V(across * (_lines.HalfWidthAt(z) - FlankThickness - ShutLine), _lines.DeckAt(z) + 0.012f + Crown * (1f - across * across), z);

    private Shape Lid(float rear, float front) => StripedSlab(rear, front, LidPoint, 0.03f, design.Paint);

    private Shape StripedSlab(float rear, float front, Func<float, float, Vector3> pointAt, float thickness, Color paint)
    {
        Shape slab = Slab(rear, front, (-1f, 1f), columns: 8, pointAt, thickness).Gloss(paint);
        // The stripe covers 0.06 to 0.3 of the half width and is mirrored into a pair with a gap
        // between. It is raised by 0.01 to show above the paint.
        return design.Stripes is { } stripes
            ? slab + Slab(rear, front, (0.06f, 0.3f), columns: 2, pointAt, thickness).At(0, 0.01f, 0).MirrorX().Gloss(stripes)
            : slab;
    }

    private Shape Greenhouse()
    {
        (float rear, float front) = (_lines.RoofSpan.Rear - 0.05f, _lines.RoofSpan.Front + 0.04f);
        Color paint = design.RoofPaint ?? design.Paint;
        Shape pillars = Pillar(_lines.Cabin.Front, _lines.RoofSpan.Front, 0.06f) + Pillar(_lines.Cabin.Rear, _lines.RoofSpan.Rear, 0.1f)
                        + Tube([.. Spaced(rear, front).Select(_lines.Eaves)], 0.04f);
        Shape post = Pillar(_lines.DoorRear - 0.03f, DoorTopRear, 0.08f).Gloss(HasRearSideWindows ? Black : paint);
        // The roof is 0.04 thick and the lining covers 0.036 to 0.046 below its top, so it hides
        // the paint from inside and sinks slightly into it.
        Shape lining = Slab(rear + 0.005f, front - 0.005f, (-0.99f, 0.99f), columns: 8, RoofPoint, 0.01f).At(0, -0.036f, 0).Matte(Silver);
        return StripedSlab(rear, front, RoofPoint, 0.04f, paint) + lining + (pillars.Gloss(paint) + post).MirrorX();

        Vector3 RoofPoint(float across, float z)
        {
            float along = Maths.InverseLerp(rear, front, z) * 2f - 1f;
            // Falls by 0.04 towards the sides and 0.03 towards either end. The fourth power keeps
            // the middle flat: halfway to an end the drop is about 0.002.
            return V(across * _lines.Eaves(z).X, _lines.Roof + 0.02f - 0.04f * across * across - 0.03f * MathF.Pow(along, 4f), z);
        }

        // The shares run past 0 and 1 to sink the ends into the body and the roof, which is why
        // the interpolation must not be clamped.
        Shape Pillar(float foot, float top, float depth) => Sweep(
            [.. Spaced(-0.05f, 1.02f, steps: 4).Select(share => Maths.LerpUnclamped(_lines.Belt(foot), _lines.Eaves(top), share))],
            _ => Outline.Rectangle(0.06f, depth).Round(0.02f, 2));
    }

    private Shape Arch(float axle)
    {
        // A half circle about the wheel's centre height, carried on a little below it at both
        // ends. Flank gives the points, so that the trim follows the curve of the side.
        IEnumerable<Vector3> path = Spaced(-0.04f, 1.04f, steps: 14).Select(share =>
            _lines.Flank(_lines.WheelRadius + float.SinPi(share) * _lines.ArchRadius, axle + float.CosPi(share) * _lines.ArchRadius));
        return Tube([.. path], design.HasKnobblyTyres ? 0.06f : 0.028f, sides: 6)
            .Gloss(design.Bumpers == Charcoal ? Charcoal : design.Paint);
    }
}
