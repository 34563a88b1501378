/*
 * Checks two camera helpers: the constraint that ties a first-person view to a tumbling head, and
 * the vehicle view that takes the camera over and gives it back. The first is called directly on a
 * camera state; the second needs a main camera with a director and engine time to blend.
 */
namespace Tarnwick.Gameplay.Tests.Player;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;

public sealed class CameraHelperTests
{
    /// <summary>
    /// A view 10 degrees off the head's up axis is pulled in to the limit of 3, while one that is 2
    /// off is left alone.
    /// </summary>
    [Theory]
    [InlineData(10f, 3f)]
    [InlineData(2f, 2f)]
    public void ATumblingViewIsPinnedToTheHeadAndHeldNearItsUpAxis(float degreesOff, float expected)
    {
        using var engine = TestEngine.Start();
        Transform head = new SceneObject("Head").Transform;
        // Pitched by 90 degrees, the head's up axis points along world forward, so the yaw in
        // `state` is exactly the angle away from it.
        head.SetPose(new Vector3(1f, 2f, 3f), Quaternion.FromAngles(90f, 0f, 0f));
        VirtualCamera camera = new SceneObject("Eyes").Add<VirtualCamera>();
        FPVRagdollLookConstraint constraint = camera.SceneObject.Add<FPVRagdollLookConstraint>();
        var state = new CameraState { Rotation = Quaternion.FromAngles(0f, degreesOff, 0f) };

        constraint.Activate(head);
        constraint.Apply(camera, ref state, 0f);

        Assert.Equal(head.Position, state.Position);
        Assert.Equal(expected, Maths.Angle(head.Up, state.Rotation * Vector3.Forward), tolerance: 0.05f);
    }

    [Fact]
    public void AVehicleViewSwingsBehindRemembersTheChoiceAndSurvivesItsVehicle()
    {
        using var engine = TestEngine.Start();
        var main = new SceneObject("Main") { Tag = Camera.MainTag };
        main.Add<Camera>();
        main.Add<CameraDirector>();
        // The main camera starts a quarter turn away from the vehicle's heading, so ending within
        // 2 degrees proves that the view swung round.
        main.Transform.Rotation = Quaternion.FromAngles(0f, 90f, 0f);
        SimpleRotator vehicle = new SceneObject("Vehicle").Add(new SimpleRotator { IsEnabled = false });
        (VirtualCamera chase, VirtualCamera eyes) = (Parked("Chase"), Parked("Eyes"));
        chase.SceneObject.Add<OrbitAim>();
        var view = new VehicleView(vehicle, chase, eyes);

        view.TakeOver();
        engine.Run(3f);
        Assert.InRange(Maths.Angle(main.Transform.Forward, Vector3.Forward), 0f, 2f);

        view.Switch();
        // The choice is kept in a static field, so it outlives the view; the second `Switch` sets
        // it back.
        Assert.True(HumanoidController.IsFirstPersonStatic && VirtualCamera.Live == eyes);
        view.Switch();
        // The vehicle is gone before the view is handed back, so `HandBack` has to work without
        // it.
        vehicle.SceneObject.DestroyNow();
        view.HandBack();
        engine.RunFrames();
        Assert.False(chase.IsAlive());

        VirtualCamera Parked(string name)
        {
            VirtualCamera camera = vehicle.SceneObject.AddChild(name).Add(new VirtualCamera { Follow = vehicle.Transform });
            // Both cameras start switched off, so neither is live until the view turns it on.
            camera.SetActive(false);
            return camera;
        }
    }
}
