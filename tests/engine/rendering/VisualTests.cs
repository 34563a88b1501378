/*
 * Checks what a draw list gathers for a camera or a shadow map, and how the visuals behind it
 * behave when copied, skinned or left as a trail. Put places a one-triangle mesh on the Z axis,
 * which the camera at the origin looks along, so a thing's distance also identifies it in the
 * results. The tests then call Collect or CollectShadowCasters and read batches and instances. The
 * triangle is shared by the visuals of one test, so changing it changes them all.
 */
namespace Tarnwick.Engine.Tests;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class VisualTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly Mesh _triangle = new() { Positions = [Vector3.Zero, Vector3.UnitY, Vector3.UnitX], Triangles = [0, 1, 2] };
    private readonly Viewpoint _view = new(Vector3.Zero, Quaternion.Identity, Viewpoint.Perspective(60f, 1f, 0.1f, 100f));
    private readonly DrawList _list = new();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void EqualMeshesShareADrawCallAndHiddenOnesAreLeftOut()
    {
        // A tint does not split a batch, nor does OwnMesh while the mesh stays unchanged, so 5, 6
        // and 8 share one call. MarkChanged gives 7 its own. The others are behind the camera,
        // inactive or on the masked layer.
        Put(5f).Tint = Color.Red;
        Put(6f).OwnMesh();
        Put(7f).OwnMesh().MarkChanged();
        Put(8f);
        Put(-5f);
        Put(9f).SceneObject.SetActive(false);
        Put(10f).SceneObject.Layer = 3;

        _list.Collect(_view, LayerMask.All.Without(3));

        Assert.Equal([3, 1], _list.Batches.ToArray().Select(batch => batch.InstanceCount));
        DrawInstance[] shared = _list.Instances.Slice(_list.Batches[0].FirstInstance, 3).ToArray();
        // M43 is the Z translation of the world matrix. The distances are sorted first because the
        // order within a batch is no part of the rule.
        Assert.Equal([5f, 6f, 8f], shared.Select(one => one.ToWorld.M43).Order());
    }

    [Fact]
    public void AMaterialBeyondTheMeshesOwnPiecesCoversAllOfThem()
    {
        // Two pieces and three materials: the first two materials each draw their own piece, and
        // the third draws the whole mesh once more.
        _triangle.Submeshes = [[0, 1, 2], [2, 1, 0]];
        Put(5f).Materials = [new Material(), new Material(), new Material()];

        _list.Collect(_view, LayerMask.All);

        Assert.Equal([0, 1, DrawBatch.WholeMesh], _list.Batches.ToArray().Select(batch => batch.Submesh));
    }

    [Fact]
    public void SeeThroughThingsComeLastFromFarToNearAndCastNoShadow()
    {
        var glass = new Material { Blending = Blending.Transparent };
        Put(30f).Material = new Material { DrawsOnTop = true };
        Put(5f).Material = glass;
        Put(20f).Material = glass;
        Put(10f);
        Put(11f).CastsShadows = false;

        _list.Collect(_view, LayerMask.All);
        // The solids at 10 and 11 share a batch that carries the nearer distance. The glass pieces
        // stay apart, since 20 has to be drawn before 5, and the material that draws on top comes
        // last even though it is farthest.
        Assert.Equal([10, 20, 5, 30], _list.Batches.ToArray().Select(batch => (int)batch.Distance));

        _list.CollectShadowCasters(_view, LayerMask.All, new WantedShadows(new ViewVolume(_view)));
        // Only the solid at 10 casts: glass, the material drawn on top and the visual with
        // CastsShadows off are left out.
        Assert.Equal(10f, Assert.Single(_list.Instances.ToArray()).ToWorld.M43);
    }

    /// <summary>
    /// The light shines straight down, so a caster matters if the space beneath it can be in view.
    /// At height 60 and Z 20 its shadow falls into sight; from 60 below, it falls farther away from
    /// it.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f, 20f, true)] // in sight
    [InlineData(0f, 60f, 20f, true)] // above it
    [InlineData(0f, -60f, 20f, false)] // below it
    [InlineData(0f, 60f, -20f, false)] // above and behind
    [InlineData(0f, 0f, 5f, false)] // inside the finer map
    [InlineData(2.5f, 0f, 5f, true)] // across its edge
    public void AShadowMapHoldsOnlyTheShadowsThatMayBeSeenInIt(float x, float y, float z, bool isHeld)
    {
        // The near plane of -100 lets the map take in casters above the point it is centred on.
        static Viewpoint SunOver(Vector3 place, float radius) =>
            new(place, Quaternion.FromAngles(90f, 0f, 0f), Viewpoint.Orthographic(radius, 1f, -100f, 100f));

        Put(z).Transform.Position = new Vector3(x, y, z);
        // The finer map reaches 3 to each side. A triangle from X 0 to 1 lies wholly inside and is
        // left to it; one from 2.5 to 3.5 crosses the edge and must be held here too.
        var wanted = new WantedShadows(new ViewVolume(_view), Finer: new ViewVolume(SunOver(Vector3.Forward * 5f, radius: 3f)));
        _list.CollectShadowCasters(SunOver(Vector3.Zero, radius: 50f), LayerMask.All, wanted);

        Assert.Equal(isHeld, _list.Instances.Length > 0);
    }

    [Fact]
    public void DecalsShareOneCallBetweenTheSolidsAndTheGlass()
    {
        (Material? decal, Material? glass) =
            (new Material { Blending = Blending.Transparent, IsDecal = true }, new Material { Blending = Blending.Transparent });
        Put(5f).Material = decal;
        Put(20f).Material = glass;
        Put(30f).Material = decal;
        Put(40f);

        _list.Collect(_view, LayerMask.All);

        // The solid comes first, then both decals in one call under the nearer distance of 5, then
        // the glass. The decals are merged although the glass at 20 lies between them.
        Assert.Equal([(40, 1), (5, 2), (20, 1)], _list.Batches.ToArray().Select(batch => ((int)batch.Distance, batch.InstanceCount)));
    }

    [Theory]
    [InlineData(0, 1f, true)]
    [InlineData(0, 9f, false)]
    [InlineData(1, 1f, false)]
    public void WithoutShadowMapsABlobLiesOnTheGroundBelowWhateverIsNearIt(int quality, float height, bool hasBlob)
    {
        DrawingQuality.Level = quality;
        // The box is 1 high, so centring it half a unit lower puts its top exactly at -height.
        new SceneObject("Ground").Add(new BoxCollider { Size = new Vector3(50f, 1f, 50f), Center = Vector3.Down * (height + 0.5f) });
        Put(10f).AddBlobShadow(new Bounds(Vector3.Zero, new Vector3(4f, 1f, 1f)));

        _list.Collect(_view, LayerMask.All);

        Assert.Equal(hasBlob, !_list.QuadVertices.IsEmpty);
        if (!hasBlob)
            return;

        var blob = Bounds.Around([.. _list.QuadVertices.ToArray().Select(vertex => vertex.Position)]);
        Assert.InRange(Vector3.Distance(blob.Center, new Vector3(0f, -height, 10f)), 0f, 0.1f);
        // The bounds are 4 by 1 on the ground, so the blob should be about 3 longer along X than
        // along Z.
        Assert.InRange(blob.Size.X - blob.Size.Z, 2.9f, 3.1f);
    }

    [Fact]
    public void ACopiedObjectChangesNothingOfItsOriginal()
    {
        MeshVisual original = Put(5f);
        // The original takes its own material and mesh before it is copied, so the copy has to
        // separate from those and not just from the shared defaults.
        original.OwnMaterial().Color = Color.Red;
        original.OwnMesh();
        original.Paint.Fill = Color.Red;

        MeshVisual copy = original.Instantiate();
        copy.OwnMaterial().Color = Color.Blue;
        copy.OwnMesh().Positions[1] = Vector3.One;

        Assert.Equal(Color.Red, original.Material!.Color);
        Assert.Equal(Color.White, Material.Default.Color);
        Assert.Equal(Vector3.UnitY, original.Mesh!.Positions[1]);
        Assert.True(copy.Paint.IsEmpty);
    }

    [Fact]
    public void ASkinFollowsItsBonesFarFromItsObjectAndSurvivesLosingOne()
    {
        _triangle.Weights = [SkinWeights.Rigid(0), SkinWeights.Blend(0, 1, 0.5f), SkinWeights.Rigid(1)];
        // The hand was bound at X = 1, which its bind pose takes away again before the bone's
        // present place is applied.
        _triangle.BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(-1f, 0f, 0f)];
        var body = new SceneObject("Body");
        SceneObject hand = body.AddChild("Hand", new Vector3(1f, 0f, 40f));
        SkinnedVisual skin = body.Add(new SkinnedVisual { Mesh = _triangle, Bones = [body.Transform, hand.Transform] });

        // The middle vertex is half body, (0, 1, 0), and half hand, (0, 1, 40), which gives (0, 1,
        // 20). The last follows the hand alone: 1 - 1 + 1 = 1 along X, 40 along Z.
        Assert.Equal([Vector3.Zero, new(0f, 1f, 20f), new(1f, 0f, 40f)], skin.Snapshot().Positions);
        Assert.Equal(Bounds.Between(Vector3.Zero, new Vector3(1f, 1f, 40f)), skin.WorldBounds);

        hand.DestroyNow();
        // With a bone gone, the bounds fall back to those of the unposed mesh.
        Assert.Equal(_triangle.Bounds, skin.WorldBounds);
    }

    [Fact]
    public void ATrailLastsItsLifetime()
    {
        TrailVisual trail = new SceneObject("Trail").Add(new TrailVisual { Lifetime = 0.5f, Width = 0f });
        for (int frame = 0; frame < 120; frame++)
        {
            trail.Transform.Position += Vector3.UnitX / 60f;
            _engine.RunFrames();
        }

        // The zero width keeps the trail's thickness out of its size, so X measures length alone.
        Assert.InRange(trail.WorldBounds.Size.X, 0.38f, 0.51f);
        trail.IsEmitting = false;
        // The run outlasts the lifetime of 0.5, so the points left when emission stopped must be
        // gone.
        _engine.Run(0.6f);
        Assert.Equal(0, trail.PointCount);
    }

    private MeshVisual Put(float distance)
    {
        MeshVisual visual = new SceneObject("Thing").Add(new MeshVisual { Mesh = _triangle });
        visual.Transform.Position = Vector3.UnitZ * distance;
        return visual;
    }
}
