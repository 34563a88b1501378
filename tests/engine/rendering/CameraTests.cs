/*
 * Checks how a camera maps between world and screen, and when a visual counts as visible. Both
 * tests build their scene on a fresh engine and read the results at once, without running a frame.
 */
namespace Tarnwick.Engine.Tests;

using Tarnwick.Engine.Rendering;

public sealed class CameraTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    // Looking along +X, the camera's right is -Z. Both lenses show 10 m up and down at 10 m ahead, so a metre is 36 pixels.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ScreenPointsRunFromTheBottomLeftAndConvertBack(bool isOrthographic)
    {
        Camera camera = new SceneObject("Camera").Add(new Camera { FieldOfView = 90f, HalfHeight = 10f, IsOrthographic = isOrthographic });
        camera.Transform.SetPose(Vector3.Up, Quaternion.FromAngles(0f, 90f, 0f));
        var point = new Vector3(10f, 6f, -2f);

        Vector3 onScreen = camera.WorldToScreen(point);
        Ray ray = camera.RayThroughScreen(onScreen.AsVector2());

        // The point is 2 m to the right and 6 - 1 = 5 m above the camera: 640 + 2 * 36 = 712 and
        // 360 + 5 * 36 = 540 pixels. The third value is the depth of 10 m.
        Assert.True(Vector3.Distance(new Vector3(712f, 540f, 10f), onScreen) < 0.01f, $"{onScreen}");
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(onScreen)) < 0.001f);
        // Measured from the ray's own origin, so that the check suits both lenses.
        Assert.True(Vector3.Distance((point - ray.Origin).Normalized, ray.Direction) < 0.001f);
        Assert.True(camera.WorldToScreen(-point).Z < 0f);
    }

    [Fact]
    public void VisibilityFollowsTheViewTheLayersAndTheSwitches()
    {
        Camera camera = new SceneObject("Camera").Add(new Camera { Far = 100f });
        // The mesh has corners but no triangles, so visibility can rest only on its bounds, a cube
        // of 2 m. At height 7 its lower edge still reaches into view; at 8 it does not.
        MeshVisual visual = new SceneObject("Thing").Add(new MeshVisual { Mesh = new Mesh { Positions = [-Vector3.One, Vector3.One] } });

        (Vector3 Place, bool IsSeen)[] cases =
            [(new(0f, 0f, -5f), false), (new(0f, 0f, 102f), false), (new(0f, 8f, 10f), false), (new(0f, 7f, 10f), true)];
        foreach ((Vector3 place, bool isSeen) in cases)
        {
            visual.Transform.Position = place;
            Assert.Equal(isSeen, visual.IsVisible);
        }

        // The loop ends at a place that is seen, so only the switch can hide the visual. The
        // layers are restored before the visual is disabled, for the same reason.
        camera.VisibleLayers = LayerMask.All.Without(0);
        Assert.False(visual.IsVisible);
        (camera.VisibleLayers, visual.IsEnabled) = (LayerMask.All, false);
        Assert.False(visual.IsVisible);
    }
}
