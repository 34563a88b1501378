/*
 * Paints a one-triangle skin that hangs on a single bone, and checks which marks its surface
 * keeps. Hits are given in world space but stored in the skin's resting space, so the tests pose
 * or scale _bone and then read Marks.
 */
namespace Tarnwick.Toolkit.Tests.Painting;

using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;

public sealed class PaintingTests : IDisposable
{
    /// <summary>
    /// Without variation the radius is exact, which the check for 0.05 relies on.
    /// </summary>
    private static readonly PaintBrush Brush = new(Color.Red, radius: 0.1f) { Variation = 0f };

    private readonly TestEngine _engine = TestEngine.Start();
    private readonly Transform _bone = new SceneObject("Bone").Transform;
    private readonly PaintSurface _surface;

    public PaintingTests()
    {
        // All three corners follow bone 0 rigidly and the bind pose is the identity, so resting
        // coordinates equal the bone's local ones.
        var sheet = new Mesh
        {
            Positions = [new(0, 0, 0), new(0, 1, 0), new(1, 0, 0)],
            Triangles = [0, 1, 2],
            Weights = [.. Enumerable.Repeat(SkinWeights.Rigid(0), 3)],
            BindPoses = [Matrix4x4.Identity],
        };
        _surface = new SceneObject("Skin").Add(new SkinnedVisual { Mesh = sheet, Bones = [_bone] }).SceneObject.Add(new PaintSurface());
    }

    private Span<PaintMark> Marks => _surface.Visual!.Paint.Marks;

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void AHitJustOffAPosedSkinLandsOnItsRestingPlace()
    {
        _bone.SetPose(new Vector3(5, 2, 1), Quaternion.FromAngles(30, 70, 10));
        _bone.LocalScale = new Vector3(2f);
        var spot = new Vector3(0.2f, 0.3f, 0f);

        // The hit starts 0.2 off the skin and is carried onto it along the brush's direction. A
        // world radius of 0.1 on a bone scaled by 2 is stored as 0.05.
        Assert.True(Brush.Paint(_surface, _bone.PointToWorld(spot) - _bone.Forward * 0.2f, _bone.Rotation));
        Assert.InRange(Vector3.Distance(spot, Marks[0].Center), 0f, 1e-3f);
        Assert.Equal(0.05f, Marks[0].Radius, 3);
    }

    [Fact]
    public void AMissAndALostLimbTakeNoPaint()
    {
        // At x = -0.2 the hit passes 0.2 outside the triangle's edge, beyond the brush's radius. A
        // bone scaled to zero leaves no skin to hit.
        Assert.False(Brush.Paint(_surface, new Vector3(-0.2f, 0.3f, 0f), Quaternion.Identity));
        _bone.LocalScale = Vector3.Zero;
        Assert.False(Brush.Paint(_surface, Vector3.Zero, Quaternion.Identity));
        Assert.Equal(0, Marks.Length);
    }

    [Fact]
    public void APatternOutlastsAnyNumberOfMarksUntilTheSurfaceIsWiped()
    {
        var wound = new PaintMark(Vector3.One, 0.5f, Color.Blue);
        for (int hit = 0; hit < 3 * SurfacePaint.Capacity; hit++)
        {
            Brush.Paint(_surface, new Vector3(0.2f, 0.2f, 0f), Quaternion.Identity);
            // The pattern arrives when the surface has already taken more hits than its capacity,
            // and nearly twice the capacity follows. Only the wound may remain: filling drops the
            // earlier marks, and later ones neither join nor displace it.
            if (hit == SurfacePaint.Capacity)
                _surface.Fill(new PaintPattern(wound));
        }

        Assert.Single(Marks.ToArray(), wound);
        _surface.Deactivate();
        Assert.True(_surface.Visual!.Paint.IsEmpty);
    }
}
