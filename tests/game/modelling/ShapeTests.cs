/*
 * Checks the solids of the modelling library by turning them into meshes and measuring these. One
 * theory runs over the table of shapes and expected volumes and proves them closed, outward facing
 * and of the right size; the other tests cover edge length after subdividing and how finishes
 * become material slots.
 */
namespace Tarnwick.Tests.Modelling;

using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;

public class ShapeTests
{
    /// <summary>
    /// An L of area 3, listed counterclockwise, so an extrusion by 2 has a volume of 6.
    /// </summary>
    private static readonly Outline Corner = [(0, 0), (2, 0), (2, 1), (1, 1), (1, 2), (0, 2)];

    /// <summary>
    /// The volumes are worked out by hand. The tapered box shrinks from an area of 4 to 1 over a
    /// height of 3, which gives 3/3 × (4 + 1 + 2) = 7. The mirrored wedge counts 6, twice its own
    /// 3, because mirroring keeps the first half.
    /// </summary>
    private static readonly Dictionary<string, (Shape Shape, float Volume)> Solids = new()
    {
        ["sharp box"] = (Box(1, 2, 3, 0), 6),
        ["bevelled box"] = (Box(1, 2, 3, 0.1f), 5.885f),
        ["tiny cylinder"] = (Cylinder(0.002f, 0.01f, 64, 0), MathF.PI * 4e-8f),
        ["wedge"] = (Wedge(1, 2, 3, 0), 3),
        ["cone"] = (Cone(1, 3, 0, 64), MathF.PI),
        ["sphere"] = (Sphere(1, 64), MathF.PI * 4 / 3),
        ["torus"] = (Torus(2, 0.5f, 64, 48), MathF.PI * MathF.PI),
        ["concave extrusion"] = (ExtrudeX(Corner, 2, 0.01f), 6),
        ["clockwise extrusion"] = (ExtrudeZ([.. Corner.Reverse()], 2, 0.01f), 6),
        ["upright rod"] = (Rod(V(0, 0, 0), V(0, 2, 0), 1, 64), MathF.Tau),
        ["mirrored"] = (Wedge(1, 2, 3, 0).At(2, 0, 0).MirrorX(), 6),
        ["tapered"] = (Box(2, 3, 2, 0).Taper(0.5f, 0.5f), 7),
        ["subdivided"] = (ExtrudeY(Corner, 2, 0).Subdivide(0.3f), 6),
    };

    public static TheoryData<string> SolidNames => [.. Solids.Keys];

    [Theory]
    [MemberData(nameof(SolidNames))]
    public void SolidsAreClosedAndFaceOutwards(string name)
    {
        var mesh = Solids[name].Shape.ToMesh();
        float volume = 0;
        // Edges are stored with their direction. In a closed surface the neighbouring triangle
        // runs along the shared edge the other way, so the reverse of each must be in the set.
        HashSet<(Vector3, Vector3)> edges = [];
        foreach (int[] corners in mesh.Triangles.Chunk(3))
        {
            (Vector3 a, Vector3 b, Vector3 c) = (mesh.Positions[corners[0]], mesh.Positions[corners[1]], mesh.Positions[corners[2]]);
            volume += Vector3.Dot(a, Vector3.Cross(b, c)) / 6;
            edges.UnionWith([(a, b), (b, c), (c, a)]);
            // The normals must lie on the side the winding faces. A triangle without area fails
            // too, since its cross product is zero.
            Assert.All(corners, corner => Assert.True(Vector3.Dot(mesh.Normals[corner], Vector3.Cross(b - a, c - a)) > 0));
        }

        Assert.InRange(volume / Solids[name].Volume, 0.99f, 1.01f);
        Assert.All(edges, edge => Assert.Contains((edge.Item2, edge.Item1), edges));
    }

    [Fact]
    public void SubdividingLeavesNoLongEdge()
    {
        var mesh = Box(2, 1, 4).Scale(2).Subdivide(0.5f).ToMesh();

        float longest = mesh.Triangles.Chunk(3)
            .Max(t => Enumerable.Range(0, 3).Max(i => Vector3.Distance(mesh.Positions[t[i]], mesh.Positions[t[(i + 1) % 3]])));
        // The lower bound catches a subdivision that goes on splitting long after the limit is
        // met.
        Assert.InRange(longest, 0.25f, 0.5f);
    }

    [Fact]
    public void AModelHasOneSlotForEachFinish()
    {
        Shape cube = Box(1, 1, 1, 0);

        var model = (cube.Gloss(Palette.Red) + cube.Glow(Palette.Lamp) + cube.Gloss(Palette.Blue)).ToModel();

        Assert.Equal([Finishes.Gloss, Finishes.Glow], model.Materials);
        // Red and blue share the gloss slot, so their difference has to survive in the vertex
        // colours.
        Assert.Equal([Pixel.From(Palette.Red), Pixel.From(Palette.Blue)], model.Mesh.Submeshes[0].Select(i => model.Mesh.Colors[i]).Distinct());
    }
}
