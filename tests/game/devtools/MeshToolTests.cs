/*
 * Checks mesh reduction and the making of second texture coordinates. Reduction goes in two steps:
 * the meshes under a root are prepared once, then Optimize can be called repeatedly with different
 * percentages, and its returned triangle count is compared with the mesh on show.
 */
namespace Tarnwick.Gameplay.Tests;

using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Simplifying;

public sealed class MeshToolTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ABallKeepsItsShapeOnAThirdOfItsTrianglesAndGetsThemAllBack()
    {
        var root = new SceneObject("Root");
        MeshVisual ball = Shapes.Sphere(1f).AddAsChild(root, "Ball");
        (Mesh shared, float volume) = (ball.Mesh!, VolumeOf(ball.Mesh!));
        ReducibleMesh[] meshes = MeshOptimizer.GetAllMeshesAndPrepare(new MeshOptimizerOptimizeArgs(root));
        int all = MeshOptimizer.Optimize(meshes, 100f);

        int third = MeshOptimizer.Optimize(meshes, 33f);

        Assert.InRange(third, all * 0.3f, all * 0.33f);
        Assert.Equal(third * 3, ball.Mesh!.Triangles.Length);
        Assert.InRange(VolumeOf(ball.Mesh) / volume, 0.85f, 1f);
        // The mesh the ball began with may be used elsewhere, so the reduction must leave it
        // untouched.
        Assert.Equal(volume, VolumeOf(shared));
        // More than 100 percent gives the full count again, even after a reduction, while the log
        // line keeps the 150 that was asked for.
        Assert.Equal(all, MeshOptimizer.Optimize(meshes, 150f));
        Assert.Equal(1, _engine.CountLines("Quality: 150."));
    }

    [Fact]
    public void AnOpenSheetLosesItsInsideButNotItsBorder()
    {
        var sheet = new Mesh
        {
            Positions = [new(0f, 0f, 0f), new(0f, 0f, 2f), new(2f, 0f, 2f), new(2f, 0f, 0f), new(1f, 0f, 0.8f)],
            Triangles = [0, 1, 4, 1, 2, 4, 2, 3, 4, 3, 0, 4],
        };

        // Asking for nothing still leaves two triangles, because the four border corners must stay
        // and just the inner vertex can go.
        Assert.Equal(2, new ReducibleMesh(sheet).Keep(0f));
        Assert.Equal(4, sheet.Triangles.Select(vertex => sheet.Positions[vertex]).Distinct().Count());
    }

    [Fact]
    public void SecondTextureCoordinatesFollowTheNormalAndSurviveAFlatMesh()
    {
        var mesh = new Mesh
        {
            Positions = [new(0f, 0f, 0f), new(2f, 0f, 1f), new(4f, 0f, 4f)],
            Normals = [Vector3.Forward, new(0.7f, 0.7f, 0f), Vector3.Up],
        };

        new SceneObject("Flat").Add(new MeshVisual { Mesh = mesh }).SceneObject.Add(new TestUV2 { uvScale = 2f });

        // Positions are divided by the scale of 2 after dropping the axis the normal favours. The
        // second normal is a tie between X and Y; X wins, so (2, 0, 1) gives (z, y) / 2 = (0.5,
        // 0).
        Assert.Equal([new Vector2(0f, 0f), new Vector2(0.5f, 0f), new Vector2(2f, 2f)], mesh.SecondUvs);
    }

    /// <summary>
    /// Adds up signed tetrahedra from the origin to each triangle, which gives the volume for a
    /// closed mesh only.
    /// </summary>
    private static float VolumeOf(Mesh mesh) => mesh.Triangles.Select(vertex => mesh.Positions[vertex]).Chunk(3)
        .Sum(corners => Vector3.Dot(corners[0], Vector3.Cross(corners[1], corners[2])) / 6f);
}
