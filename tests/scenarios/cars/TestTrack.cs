namespace Tarnwick.Scenarios.Driving;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;

/// <summary>The open ground behind the start of the Plane, with the moves of a test driver.</summary>
public static class TestTrack
{
    /// <summary>With 400 m of clear ground ahead along +X.</summary>
    public static readonly Vector3 Start = new(-200f, 0f, -150f);

    extension(PlayedGame game)
    {
        public T Park<T>(VehicleEntity kind, Vector3 offset = default) where T : Vehicle
        {
            T vehicle = game.Spawn<T>(kind, Start + offset, yaw: 90f);
            game.Run(0.5f);
            return vehicle;
        }

        /// <summary>Parks a vehicle, stands the player at its door and presses G.</summary>
        public T GetInto<T>(VehicleEntity kind) where T : Vehicle
        {
            game.WaitForPlayer();
            T vehicle = game.Park<T>(kind);
            game.Player.RagdollAnimator.Teleport(vehicle.DriverSetup.ExitPoint.Position, vehicle.Transform.Rotation);
            game.Run(0.7f);
            game.Press(Key.G);
            game.RunUntil(() => game.Controlled == vehicle, seconds: 2f);
            game.Run(0.5f);
            return vehicle;
        }

        /// <summary>A picture from a place in the subject's own space, without the HUD's view being lost.</summary>
        public void Photograph(string name, Component subject, Vector3 from, Vector3 at = default)
        {
            Vector3 eye = subject.Transform.PointToWorld(from);
            var tripod = new SceneObject("Tripod");
            tripod.Transform.SetPose(eye, Quaternion.Looking(subject.Transform.PointToWorld(at) + Vector3.Up * 0.6f - eye));
            tripod.Add(new VirtualCamera { Priority = 1000, FieldOfView = 38f });
            Camera.Main!.Require<CameraDirector>().BlendTime = 0f;
            game.RunFrames(2);
            game.Picture(name);
            tripod.DestroyNow();
        }
    }

    public static void Build(Shape scenery)
    {
        var root = new SceneObject("Obstacle");
        scenery.AddAsChild(root, "Model");
        scenery.AddCollidersTo(root);
    }

    public static void WallAt(float metres) =>
        Build(Shapes.Box(2f, 4f, 20f).Matte(Palette.Concrete).Wall().At(Start + new Vector3(metres + 1f, 2f, 0f)));
}
