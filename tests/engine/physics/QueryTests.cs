/*
 * Checks what casts, sweeps and overlaps report, against scenes small enough to work out by hand.
 * Most tests place colliders and query them straight away, without running the engine, so they
 * also show that a query sees the scene as it stands. The last test instead lets a body fall, to
 * check the hull and centre of mass made from a mesh.
 */
namespace Tarnwick.Engine.Tests.Physics;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class QueryTests : PhysicsFixture
{
    [Fact]
    public void EveryShapeOfCastStopsAtTheWallAndAMissIsCleared()
    {
        // The near face is at z = 9, which the distances below are measured from.
        BoxCollider wall = Block(Vector3.Forward * 10f, new Vector3(10f, 10f, 2f));
        (Vector3 start, Vector3 ahead) = (Vector3.Zero, Vector3.Forward * 3f);
        var hits = new RayHit[6];
        Cast.Ray(start, ahead, out hits[0]);
        Cast.Line(start, Vector3.Forward * 9f, out hits[1]);
        Cast.Sphere(start, 1f, ahead, out hits[2]);
        Cast.Capsule(Vector3.Back, Vector3.Forward, 1f, ahead, out hits[3]);
        Cast.Box(start, new Vector3(3f, 1f, 1f), Quaternion.Around(Vector3.Up, 90f), ahead, out hits[4]);
        Crate(start).Sweep(ahead, out hits[5]);

        // Each distance is 9 less the shape's reach: 1 for the sphere, 2 for the capsule, whose
        // front centre is already at z = 1, 3 for the box, whose half length of 3 is turned
        // forward, and 0.5 for the crate. The direction is 3 long, yet distances come out in
        // metres.
        Assert.Equal([9f, 9f, 8f, 7f, 6f, 8.5f], hits.Select(hit => MathF.Round(hit.Distance, 2)));
        Assert.All(hits, hit =>
        {
            Assert.Same(wall, hit.Collider);
            Assert.Equal(9f, hit.Point.Z, 0.001f);
            Near(Vector3.Back, hit.Normal);
        });
        // The range ends just short of the wall. The crate now surrounds the start, and is not
        // reported either. The slot still holds the first hit, so the next check proves that a
        // miss overwrites it.
        Assert.False(Cast.Ray(start, ahead, out hits[0], 8.9f));
        Assert.Equal(default, hits[0]);
        Assert.False(Cast.Ray(start, Vector3.Zero, out _) || Cast.Ray(Vector3.NaN, ahead, out _));
    }

    [Fact]
    public void MasksTriggersAndStartingInsideDecideWhatIsFound()
    {
        CapsuleCollider around = At(Vector3.Zero).Add<CapsuleCollider>();
        BoxCollider hidden = Block(Vector3.Right * 2f, Vector3.One);
        BoxCollider trigger = Block(Vector3.Right * 4f, Vector3.One);
        BoxCollider wall = Block(Vector3.Right * 6f, Vector3.One);
        (hidden.SceneObject.Layer, trigger.IsTrigger, wall.SceneObject.Layer) = (Layers.NoRay, true, Layers.Wall);

        // Casts a ray and a thin sphere with the same filter and requires the same answer. Both
        // start inside the capsule, which neither may report.
        Collider First(LayerMask? mask, Triggers triggers)
        {
            Cast.Ray(Vector3.Zero, Vector3.Right, out RayHit ray, 50f, mask, triggers);
            Cast.Sphere(Vector3.Zero, 0.2f, Vector3.Right, out RayHit sweep, 50f, mask, triggers);
            Assert.Same(ray.Collider, sweep.Collider);
            return ray.Collider;
        }

        Assert.Same(trigger, First(null, Triggers.Include));
        Assert.Same(wall, First(null, Triggers.Ignore));
        Assert.Same(hidden, First(LayerMask.All, Triggers.Ignore));

        // Three colliders match but the buffer has room for two, so the count stops at two and the
        // nearest are kept. Unlike a single cast, this one lists the capsule around its start, at
        // distance zero.
        var buffer = new RayHit[2];
        Assert.Equal(2, Cast.SphereAll(Vector3.Zero, 0.2f, Vector3.Right, buffer));
        Assert.Equal((around, 0f, trigger), (buffer[0].Collider, buffer[0].Distance, buffer[1].Collider));
        Assert.Equal([around, trigger, wall], Cast.RayAll(Vector3.Zero, Vector3.Right).Select(hit => hit.Collider));
        Assert.Equal([wall], Overlap.Sphere(Vector3.Zero, 9f, LayerMask.Of(Layers.Wall)));
        // The wall's nearest corner is (6.5, 0.5, 0.5), 0.87 m away. The sphere's bounding box
        // does overlap the wall, so only a test of the true shape finds nothing.
        Assert.Empty(Overlap.Sphere(new Vector3(7f, 1f, 1f), 0.8f));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhilePausedQueriesSeeSpawnsMovesAndRemovalsAtOnce(bool isKinematic)
    {
        // Gives the height of the topmost surface on the vertical axis, or NaN when nothing is
        // there.
        float Below() => Cast.Ray(Vector3.Up * 10f, Vector3.Down, out RayHit hit) ? hit.Point.Y : float.NaN;

        Pause(true, 0.02f);
        Engine.RunFrames(3);
        Body crate = Crate(Vector3.Zero);
        crate.IsKinematic = isKinematic;
        Assert.Equal(0.5f, Below(), 0.001f);

        crate.Transform.Position = Vector3.Up * 3f;
        Assert.Equal(3.5f, Below(), 0.001f);

        crate.Transform.LocalScale = Vector3.One * 4f;
        Engine.RunFrames(3);
        Assert.Equal(5f, Below(), 0.001f);

        crate.SceneObject.SetActive(false);
        // Assert.Equal treats two NaN values as equal, so this passes only on a miss.
        Assert.Equal(float.NaN, Below());
    }

    [Theory]
    [InlineData(false, 2f, 1, 2)]
    [InlineData(false, -2f, 2, 1)]
    [InlineData(true, 2f, 1, 2)]
    public void ARayOnAScaledMeshNamesTheDrawnTriangle(bool isConvex, float scale, int leftTriangle, int rightTriangle)
    {
        // Triangle 0 of the sheet has no area; 1 covers the half where local x < z, and 2 the
        // other. At scale 2 the left ray lands at local x = -9, on triangle 1. At scale -2 it
        // lands at +9, on triangle 2.
        MeshCollider sheet = At(Vector3.Up).Add(new MeshCollider { Mesh = Sheet(), IsConvex = isConvex });
        sheet.Transform.LocalScale = new Vector3(scale, 1f, 1f);

        Assert.True(Cast.Ray(new Vector3(-18f, 5f, 0f), Vector3.Down, out RayHit left));
        Assert.True(Cast.Ray(new Vector3(18f, 5f, 0f), Vector3.Down, out RayHit right));
        Assert.Equal((leftTriangle, rightTriangle), (left.TriangleIndex, right.TriangleIndex));
        Near(new Vector3(18f, 1f, 0f), right.Point);
        Near(Vector3.Up, right.Normal);
        // Local (3, 3) lies exactly on the diagonal that both triangles share.
        Assert.True(Cast.Ray(new Vector3(3f * scale, 5f, 3f), Vector3.Down, out _), "It passed between the triangles.");
        Near(new Vector3(20f, 1f, 0f), sheet.ClosestPoint(new Vector3(30f, 5f, 0f)));
        Assert.Single(Overlap.Box(Vector3.Up, Vector3.One, Quaternion.Identity));
    }

    [Fact]
    public void AMeshOnADynamicBodyIsItsHullWithTheRightCentreOfMass()
    {
        Ground();
        var pyramid = new Mesh { Positions = [new(-1f, 0f, -1f), new(-1f, 0f, 1f), new(1f, 0f, 1f), new(1f, 0f, -1f), new(0f, 2f, 0f)] };
        Body body = At(Vector3.Up).Add(new MeshCollider { Mesh = pyramid }).SceneObject.Add<Body>();
        Engine.Run(2f);

        // A solid pyramid has its centre at a quarter of its height, 0.5 of 2 m. The mean of the
        // five corners would be 0.4, which the tolerance rules out.
        Near(Vector3.Up * 0.5f, body.CenterOfMass, 0.02f);
        Near(Vector3.Zero, body.Position, 0.03f);
    }
}
