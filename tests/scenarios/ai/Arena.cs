namespace Tarnwick.Scenarios.AI;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Modelling;
using Tarnwick.Scenarios.Driving;
using Tarnwick.Toolkit.Cameras;

/// <summary>The empty half of the Plane, too far from the player for anyone there to take an interest in them.</summary>
public static class Arena
{
    public static readonly Vector3 Middle = new(0f, 0f, -150f);

    public static Vector3 At(float x, float z) => Middle + new Vector3(x, 0f, z);

    public static void Wall(float x, float z, float width, float length = 1f) =>
        TestTrack.Build(Shapes.Box(width, 3f, length).Matte(Palette.Concrete).Wall().At(At(x, z) + Vector3.Up * 1.5f));

    public static float DistanceTo(this Component a, Component b) => Vector3.Distance(a.Transform.Position, b.Transform.Position);

    extension(PlayedGame game)
    {
        /// <summary>Someone who acts by themselves.</summary>
        public Humanoid LetLoose(CharacterEntity kind, Vector3 place, float yaw = 0f)
        {
            Humanoid person = game.Spawn<Humanoid>(kind, place, yaw);
            person.ActivateAI();
            return person;
        }

        public Humanoid Dummy(Vector3 place) => game.Spawn<Humanoid>(CharactersContent.Chef, place);

        /// <summary>A vehicle with someone at the controls, and its AI on.</summary>
        public T Crewed<T>(VehicleEntity kind, Vector3 place, float yaw = 0f) where T : Vehicle
        {
            T vehicle = game.Spawn<T>(kind, place, yaw);
            Humanoid driver = game.LetLoose(CharactersContent.Citizen, place + Vector3.Right * 12f);
            game.Run(0.5f);
            vehicle.Drive(new DriverData(driver));
            vehicle.ActivateAI();
            return vehicle;
        }

        /// <summary>A picture of a thing, from an offset along the world's axes.</summary>
        public void Snap(string name, Component subject, Vector3 offset, float height = 1f)
        {
            Vector3 focus = subject.Transform.Position + Vector3.Up * height;
            var tripod = new SceneObject("Tripod");
            tripod.Transform.SetPose(focus + offset, Quaternion.Looking(-offset));
            tripod.Add(new VirtualCamera { Priority = 1000, FieldOfView = 40f });
            Scene.Find<CameraDirector>()!.BlendTime = 0f;
            game.RunFrames(2);
            game.Picture(name);
            tripod.DestroyNow();
        }
    }
}
