/*
 * Covers the low-level helpers for vectors, angles, textures, streams, ring buffers, hierarchies,
 * skeletons and component copying, plus a smoothing function and a trigger relay. The tests are
 * independent of each other and keep no shared fields. Those that need scene objects start an
 * engine of their own in a using declaration, which ends it when the test returns; the others call
 * the helpers directly.
 */
namespace Tarnwick.Gameplay.Tests;

using System.IO.Compression;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class FoundationTests
{
    [Theory]
    [InlineData(0f, 0f, 20f)]
    [InlineData(-8f, 3f, 11f)]
    [InlineData(0f, 5f, 0f)]
    [InlineData(0f, -5f, 0f)]
    public void TheFlatArcPassesThroughItsTarget(float x, float y, float z)
    {
        const float Speed = 18f;
        var target = new Vector3(x, y, z);
        // The last two cases lie straight above and below the origin, where there is no horizontal
        // distance to derive an angle from, and must still give a usable direction.
        Vector3 launch = VectorUtility.MakeBallistics(Vector3.Zero, target, Speed).LowOrFallbackDirection * Speed;

        // Samples the flight each millisecond for 3 seconds and keeps the closest approach. At
        // about 18 to 20 units per second one sample is some 0.02 from the next, so an exact hit
        // may be missed by half of that, within the tolerance of 0.02.
        float nearest = Enumerable.Range(0, 3000)
            .Select(ms => ms / 1000f)
            .Min(t => Vector3.Distance(target, launch * t + PhysicsWorld.Gravity * t * t / 2f));
        Assert.InRange(nearest, 0f, 0.02f);
    }

    [Fact]
    public void AnglesWrapAndAChordLongerThanTheDiameterGivesTheOppositePoint()
    {
        // The range includes -180 and excludes 180: 180 and 540 both become -180, and 190 becomes
        // 190 - 360 = -170.
        Assert.Equal([-180f, -180f, -170f], new[] { 180f, 540f, 190f }.Select(VectorUtility.NormalizeAngle));
        // From yaw 170 to -170 the short way leads across 180 and is 20 degrees, not 340.
        Assert.Equal(
            20f, VectorUtility.MakeYawAngle(VectorUtility.MakeDirectionFromYaw(170f), VectorUtility.MakeDirectionFromYaw(-170f)), 2);
        // A chord on a circle of radius 5 can be 10 long at most; 99 is cut to that, which leads
        // from Z = 5 to Z = -5.
        Assert.Equal(-5f, CircleUtility.MakeNextCirclePointWithDistanceOffset(Vector3.Zero, 5f, 99f, Vector3.Forward).Z, 3);
        // Both bounds belong to the range: in 1 to 3 the value 7 wraps to 1, and in 0 to 9 the
        // value -1 wraps to 9.
        Assert.Equal((1, 9), (MathExtentions.Repeat(7, 1, 3), MathExtentions.Repeat(-1, 0, 9)));
    }

    [Theory]
    [InlineData(2048, 1152, 1024, 576)]
    [InlineData(400, 400, 512, 512)]
    [InlineData(3000, 100, 1024, 288)]
    [InlineData(100, 3000, 512, 1024)]
    public void ALogoIsBroughtWithinTheLimits(int width, int height, int fittedWidth, int fittedHeight)
    {
        // Sides are held to at most 1024 and at least 512 by 288, keeping the proportions where
        // possible. 2048 x 1152 is halved and 400 x 400 enlarged to 512 x 512. 3000 x 100 would
        // shrink to 1024 x 34, so its height is raised to 288 and the proportions are given up.
        Texture logo = TextureUtility.ResizeLogoForModio(new Texture(width, height));
        Assert.Equal((fittedWidth, fittedHeight), (logo.Width, logo.Height));
    }

    [Fact]
    public void AStreamThatDeliversInPiecesIsReadToTheEnd()
    {
        byte[] data = new byte[300_000];
        new Random(1).NextBytes(data);
        var packed = new MemoryStream();
        // Disposing the packer writes out its last block, and leaveOpen keeps the memory stream
        // usable for reading afterwards.
        using (var packer = new DeflateStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            packer.Write(data);

        packed.Position = 0;
        // A decompressing stream may return fewer bytes than were asked for, so a single Read
        // would not do; the data is random and large enough to need several.
        Assert.Equal(data, StreamUtility.ToArray(new DeflateStream(packed, CompressionMode.Decompress), data.Length));
    }

    [Fact]
    public void AFullRingForgetsItsOldest()
    {
        // The initializer calls Add four times on a ring of three, so the 1 is pushed out.
        CircularBuffer<int> ring = new(3) { 1, 2, 3, 4 };
        Assert.Equal([2, 3, 4], ring.ToArray());
        Assert.Equal((2, 4), (ring.GetFirst(), ring.GetLast()));
        ring.Clear();
        Assert.False(ring.TryGetLast(out _));
    }

    [Fact]
    public void TreesAreWalkedLevelByLevelAndAComponentsPathLeadsBackToIt()
    {
        using var engine = TestEngine.Start();
        var root = new SceneObject("A");
        SimpleRotator rotator = root.AddChild("B").AddChild("B1").Add<SimpleRotator>();
        root.AddChild("C").AddChild("C1");

        // Both children come before any grandchild, and paths are relative to the root, which is
        // not listed itself.
        Assert.Equal(["B", "C", "B/B1", "C/C1"], root.Transform.GetChildrenWithPaths().Select(found => found.Path));
        Assert.True(TransformUtility.TryGetComponent(root.Transform, rotator.GetComponentHierarchyPath(), out Component? found));
        Assert.Same(rotator, found);
        // An index beyond the components of B gives false instead of an exception.
        Assert.False(TransformUtility.TryGetComponent(root.Transform, "/B/ComponentIndex99", out _));
    }

    [Fact]
    public void ASkeletonGoesBackToItsBindPoseAndThenToASnapshotOfItsOwn()
    {
        using var engine = TestEngine.Start();
        var figure = new SceneObject("Figure");
        Transform hip = figure.AddChild("Hip", Vector3.Up).Transform;
        Transform knee = hip.SceneObject.AddChild("Knee", Vector3.Down * 0.5f).Transform;
        (hip.Angles, knee.Angles) = (new Vector3(10f, 70f, 0f), new Vector3(40f, 0f, 20f));
        // Taken while the bones stand as they do when the bind poses are computed, so this is
        // where the reset has to bring the knee.
        Pose rest = knee.Pose;
        figure.Add(new SkinnedVisual { Bones = [hip, knee], RootBone = hip, Mesh = new Mesh { BindPoses = [Bound(hip), Bound(knee)] } });
        (hip.Position, hip.Angles, knee.LocalRotation) = (Vector3.One, Vector3.Right * 90f, Quaternion.Identity);
        (Pose bent, VirtualTransform snapshot) = (knee.Pose, VirtualTransform.FromDeep(figure.Transform));

        Assert.True(SkinnedMeshUtility.ResetMeshRestPose(figure.Transform).Success);
        // Comparing a point off the knee's origin tests position and rotation together; a wrong
        // rotation would move it.
        Near(rest.Position + rest.Rotation * Vector3.One, knee.PointToWorld(Vector3.One));
        // The snapshot was taken after bending and before the reset, so applying it must undo the
        // reset for the bones below the figure too.
        snapshot.ApplyDeep(figure.Transform);
        Near(bent.Position + bent.Rotation * Vector3.One, knee.PointToWorld(Vector3.One));

        // The inverse of the bone's world matrix without scale: with row vectors, the translation
        // back to the origin comes first and the inverse rotation second.
        static Matrix4x4 Bound(Transform bone) =>
            Matrix4x4.CreateTranslation(-bone.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(bone.Rotation));
    }

    [Fact]
    public void ACopiedComponentHasTheValuesOfItsSourceAndALifeOfItsOwn()
    {
        using var engine = TestEngine.Start();
        var original = new SceneObject("Original");
        Body source = original.Add(new Body { Mass = 7f, UsesGravity = false });
        engine.RunSteps();
        var twin = new SceneObject("Twin");
        // Copies the values of a body that is already in the simulation. Only the copy is given a
        // velocity, so the original staying at zero shows that the two don't share a physics body.
        Body copy = twin.AddComponent(source)!;
        copy.Velocity = Vector3.Right;
        engine.Run(1f);
        Assert.Equal((7f, Vector3.Zero), (copy.Mass, original.Transform.Position));
        Near(Vector3.Right, twin.Transform.Position, within: 0.1f);

        var timer = new TransformParentSetter { DestroyIsEnabled = true, DestroyDelay = 0.5f };
        var other = new TransformParentSetter();
        // The delay of 0.5 s and its switch go over to the other component, whose owner alone is
        // gone 0.1 s after the delay, because SetNull is called on that one only.
        ObjectUtility.CopySerializedMembersTo(original.Add(timer), twin.Add(other));
        ObjectUtility.SetIndex(other, 0);
        Assert.Same(other, twin.Components[0]);
        other.SetNull();
        engine.Run(0.6f);
        Assert.Equal((true, false), (original.IsAlive(), twin.IsAlive()));
    }

    [Fact]
    public void ASmoothFollowerEndsInTheSamePlaceHoweverTheTimeIsDivided()
    {
        // The target moves at 4 units per second: 1 unit in the first quarter second, 3 in the
        // rest. Going in these two parts must end where a single step of one second does, so the
        // result does not depend on the frame rate.
        Vector3 halfway = VectorExtentions.SuperSmoothLerp(Vector3.Up, Vector3.Zero, Vector3.Right, 0.25f, 3f);
        Near(
            VectorExtentions.SuperSmoothLerp(Vector3.Up, Vector3.Zero, Vector3.Right * 4f, 1f, 3f),
            VectorExtentions.SuperSmoothLerp(halfway, Vector3.Right, Vector3.Right * 4f, 0.75f, 3f));
    }

    [Fact]
    public void ARelayFiltersByLayerRestsAfterACatchAndIsNotLeftDeafByBeingSwitchedOff()
    {
        using var engine = TestEngine.Start();
        var zone = new SceneObject("zone");
        zone.Add(new BoxCollider { Size = new Vector3(10f), IsTrigger = true });
        TriggerObserver relay = zone.Add(
            new TriggerObserver { collidingLayerMask = LayerUtility.PhysicalObjectLayerMask, _cooldown = 0.5f });
        List<string> caught = [];
        relay.TriggerEnter += other => caught.Add(other.SceneObject.Name);

        // Wrong layer, so it is neither caught nor allowed to start the rest period; otherwise
        // "first" would be missed.
        Drop("other layer", Layers.Default).Destroy();
        Drop("first", Layers.PhysicalObject).Destroy();
        Drop("too soon", Layers.PhysicalObject).Destroy();
        // Switched off during the rest period, which must still be over when the zone comes back
        // 0.6 s later.
        zone.SetActive(false);
        engine.Run(0.6f);
        zone.SetActive(true);
        SceneObject last = Drop("after the rest", Layers.PhysicalObject);

        Assert.Equal(["first", "after the rest"], caught);
        Assert.True(relay.IsCollidingNow);
        // Destroyed inside the zone and checked without another step: the relay must notice that
        // its last visitor no longer exists.
        last.DestroyNow();
        Assert.False(relay.IsCollidingNow);

        // Balls appear at the origin, inside the zone, and three steps run before the return so
        // that the contact has been reported when the caller goes on.
        SceneObject Drop(string name, int layer)
        {
            var ball = new SceneObject(name) { Layer = layer };
            ball.Add<Body>();
            ball.Add<SphereCollider>();
            engine.RunSteps(3);
            return ball;
        }
    }
}
