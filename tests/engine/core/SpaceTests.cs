/*
 * Fixes the conventions and edge cases of rotations, vectors, curves and transforms with worked
 * values. Rotated or transformed vectors are compared through Near, which allows for rounding, and
 * simpler results are compared directly.
 */
namespace Tarnwick.Engine.Tests;

public sealed class SpaceTests
{
    [Fact]
    public void YawTurnsRightPitchTurnsDownAndAnglesReadBackFrom0To360()
    {
        Near(Vector3.Right, Quaternion.FromAngles(0f, 90f, 0f) * Vector3.Forward);
        Near(Vector3.Down, Quaternion.FromAngles(90f, 0f, 0f) * Vector3.Forward);
        // Negative angles come back with 360 added: -20 as 340 and -160 as 200.
        Near(new Vector3(340f, 200f, 35f), Quaternion.FromAngles(-20f, -160f, 35f).Angles);
        // At a pitch of 90 yaw and roll turn about the same axis, so the expected reading puts the
        // whole turn into yaw.
        Near(new Vector3(90f, 40f, 0f), Quaternion.FromAngles(90f, 40f, 0f).Angles);
        Assert.Equal(-90f, Maths.SignedAngle(Vector3.Forward, Vector3.Left, Vector3.Up), 3);
    }

    [Fact]
    public void DegenerateDirectionsGiveUsableAnswers()
    {
        Assert.Equal(Vector3.Zero, new Vector3(1e-6f).Normalized);
        Assert.Equal(Quaternion.Identity, Quaternion.Looking(Vector3.Zero));
        Assert.Equal(0f, Maths.Angle(Vector3.Zero, -Vector3.One));
        // Looking straight up runs along the usual up axis, and opposite directions have no single
        // turning axis; both still need a valid rotation.
        Near(Vector3.Up, Quaternion.Looking(Vector3.Up) * Vector3.Forward);
        Near(Vector3.Left, Quaternion.FromTo(Vector3.Right, Vector3.Left) * Vector3.Right);
    }

    [Fact]
    public void CurvesFollowTheirSlopesAndAreLevelBeyondTheirEnds()
    {
        var line = Curve.Linear((0f, 0f), (2f, 4f), (4f, 0f));
        // The slopes are 2 and -2, so 0.5 gives 1 and 2.5 gives 4 - 1 = 3.
        Assert.Equal([0f, 1f, 3f, 0f], new[] { -1f, 0.5f, 2.5f, 9f }.Select(line.Evaluate));
        // The curve is level at both ends: 3 * 0.25² - 2 * 0.25³ = 0.15625.
        Assert.Equal(0.15625f, Curve.Eased(0f, 0f, 1f, 1f).Evaluate(0.25f));
        Assert.Equal(0f, Curve.Empty.Evaluate(1f));
    }

    [Fact]
    public void ChildrenFollowScaledParentsAndKeepTheirWorldPoseWhenReparented()
    {
        using var engine = TestEngine.Start();
        Transform parent = new SceneObject("parent").Transform;
        Transform child = parent.SceneObject.AddChild("child", Vector3.Forward).Transform;
        parent.SetPose(Vector3.Up, Quaternion.FromAngles(0f, 90f, 0f));
        parent.LocalScale = new Vector3(1f, 2f, 3f);
        // The local (0, 0, 1) is scaled to (0, 0, 3), turned to (3, 0, 0) and moved up by 1.
        Near(new Vector3(3f, 1f, 0f), child.Position);
        Near(Vector3.One, child.PointToLocal(child.PointToWorld(Vector3.One)));

        child.SetParent(null);
        Near(new Vector3(3f, 1f, 0f), child.LocalPosition);
        Near(new Vector3(1f, 2f, 3f), child.LocalScale);

        // A zero scale cannot be inverted, and it draws the child onto the parent's origin. The
        // NaN position is refused with an error, so the child remains there.
        parent.LocalScale = Vector3.Zero;
        child.SetParent(parent);
        engine.ExpectError("not finite");
        child.LocalPosition = new Vector3(float.NaN);
        Near(Vector3.Up, child.Position);
    }

    private static void Near(Vector3 expected, Vector3 actual) => VectorAssert.Near(expected, actual, within: 0.01f);
}
