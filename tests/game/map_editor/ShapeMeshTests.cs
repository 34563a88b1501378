/*
 * Checks meshes made in code, the editor's primitives and its gizmo handles, by their volume,
 * bounds and vertex or submesh counts. `VolumeOf` carries most of the weight: a hole or an
 * inverted face changes the signed sum, so one number covers closedness, winding and size.
 */
namespace Tarnwick.Gameplay.Tests;

using SceneGizmo;
using Tarnwick.Engine.Rendering;

public sealed class ShapeMeshTests
{
    private const float Pi = MathF.PI;

    // The number of sides is part of the save format.
    private static readonly (PrimitiveParams Measures, int Sides, float Volume)[] Primitives =
    [
        (new BoxParams { Width = 2f, Depth = 3f }, 6, 6f),
        (new WedgeParams { Width = 2f, Depth = 3f }, 5, 3f),
        (new StairParams { StepCount = 5.9f }, 6, 0.6f),
        (new SphereParams { Radius = 1f }, 2, 4f / 3f * Pi),
        (new SphereParams { Radius = 0.1f }, 2, 0.004f / 3f * Pi),
        (new CylinderParams { Radius = 1f }, 3, Pi),
        (new ConeParams { Radius = 1f }, 2, Pi / 3f),
        (new ConicalFrustumParams { BottomRadius = 1f, TopRadius = 2f }, 3, 7f * Pi / 3f),
        (new RingTubeParams(), 4, 0.75f * Pi),
        (new RingTubeParams { InnerRadius = 3f }, 4, 0.0396f * Pi),
        (new CylindricalArcBlockParams(), 6, 0.25f * Pi),
        (new CylindricalArcBlockParams { StartAngle = 150f, EndAngle = 30f }, 6, 0.25f * Pi),
        (new CylindricalArcBlockParams { StartAngle = 150f }, 6, 0.75f * Pi / 360f),
        (new TorusParams(), 2, 0.5f * Pi * Pi),
        (new TorusParams { InnerRadius = 4f }, 2, 2f * Pi * Pi),
    ];

    /// <summary>
    /// The table also covers limits. A step count of 5.9 gives 5 steps, so the volume is
    /// (1+2+3+4+5)/25 = 0.6. A tube with an inner radius of 3 has the volume of one with radii 1
    /// and 0.98. Arc angles of 150 and 30 give as much as the default 120 degrees.
    /// </summary>
    [Fact]
    public void PrimitivesAreClosedFaceOutwardsAndStandOnTheOrigin() => Assert.All(Primitives, shape =>
    {
        Mesh mesh = PrimitivesCreationHelper.CreatePrimitiveMesh(shape.Measures)!;
        Assert.Equal(shape.Sides, mesh.Submeshes.Count(side => side.Length > 0));
        // Compares ratios, so the tolerance is 2 percent for small and large shapes alike; flat
        // facets make round shapes miss the exact volume.
        Assert.Equal(1f, VolumeOf(mesh) / shape.Volume, 0.02f);
        // Drops the centre of the bounds to their lowest Y. The result is the origin only if the
        // shape is centred in X and Z and stands on Y = 0.
        Assert.InRange((mesh.Bounds.Center with { Y = mesh.Bounds.Min.Y }).Length(), 0f, 1e-5f);
    });

    [Fact]
    public void TheRotationOffsetTurnsAShapeAboutItsFootXFirst()
    {
        // The unturned centre is (0, 2, 0). The turn about X takes it to (0, 0, 2) and the one
        // about Y to (2, 0, 0); with Y first it would end at (0, 0, 2).
        var measures = new BoxParams { Height = 4f, RotationOffset = new Vector3(90f, 90f, 0f) };
        Assert.InRange(
            Vector3.Distance(Vector3.Right * 2f, PrimitivesCreationHelper.CreatePrimitiveMesh(measures)!.Bounds.Center), 0f, 1e-5f);
    }

    [Fact]
    public void OnlyEqualShapesShareADrawCall()
    {
        BoxParams[] boxes = [new(), new(), new() { Width = 2f }, new() { RotationOffset = Vector3.Up * 45f }, new() { Width = 2f }];
        List<long> revisions = [.. boxes.Select(measures => PrimitivesCreationHelper.CreatePrimitiveMesh(measures)!.Revision)];
        // Replaces each revision by the index where it first occurs, so equal boxes show the same
        // number: 0 and 1 share a mesh, and so do 2 and 4.
        Assert.Equal([0, 0, 2, 3, 2], revisions.Select(revision => revisions.IndexOf(revision)));
    }

    [Fact]
    public void HandleMeshesAreClosedAndFaceOutwards()
    {
        (Mesh Mesh, int Vertices, float Volume)[] meshes =
        [
            (MeshUtils.CreateCone(3f, 1f, 0f, 64), 260, Pi),
            (MeshUtils.CreateBox(1f, 2f, 3f), 24, 6f),
            (MeshUtils.CreateTorus(2f, 0.5f, 32, 32), 1089, Pi * Pi),
            (MeshUtils.CreateTube(1f, 32, 2f, 1f, 2f, 1f), 264, 4f * Pi),
            (MeshUtils.CreateSphere(1f, 32, 30), 992, 4f / 3f * Pi),
        ];
        Assert.All(meshes, made =>
        {
            Assert.Equal(made.Vertices, made.Mesh.VertexCount);
            Assert.Equal(1f, VolumeOf(made.Mesh) / made.Volume, 0.02f);
        });
        // The box's arguments are therefore its sizes along Y, Z and X, in that order.
        Assert.Equal(new Vector3(3f, 1f, 2f), meshes[1].Mesh.Bounds.Size);
        // A grid of 4 by 2 cells has 5 × 3 = 15 points, so index 14 is the last corner, at half of
        // both sizes.
        Assert.Equal(new Vector3(2f, 0f, 1f), MeshUtils.CreateGrid(4f, 2f, 4, 2).Positions[14]);
        Assert.Equal(2f, MeshUtils.CreateArc(2f, Pi / 2f, 3).Positions[3].Z, 1e-5f);
    }

    /// <summary>Measured from a point off the solid, so that any hole or inverted triangle shows.</summary>
    private static float VolumeOf(Mesh mesh)
    {
        Vector3 Corner(int vertex) => mesh.Positions[vertex] + new Vector3(1.1f, 2.3f, 0.7f);

        // Adds up signed tetrahedra between the shifted origin and the triangles. On a closed mesh
        // the shift cancels out.
        return mesh.Triangles.Chunk(3)
            .Sum(corners => Vector3.Dot(Corner(corners[0]), Vector3.Cross(Corner(corners[1]), Corner(corners[2])))) / 6f;
    }
}
