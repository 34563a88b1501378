namespace Tarnwick.Testing;

using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Engine.Input;

public sealed partial class PlayedGame
{
    /// <summary>Puts an older vehicle into the location through its factory, with a driver if one is given.</summary>
    public InteractableObject SpawnVehicle(ResourceEntity descriptor, Vector3 position, float yaw = 0f, CharacterEntity? driver = null) =>
        Finish(Service<EntitiesFactory>().CreateVehicle(descriptor.ID, position, Quaternion.FromAngles(0f, yaw, 0f), driver?.ID ?? ""));

    /// <summary>Looks at an older vehicle, and walks on until it is in reach.</summary>
    public void Approach(InteractableObject vehicle)
    {
        for (int step = 0; step < 40 && OlderPlayer.PlayerDetector.NearestObject != vehicle; step++)
        {
            LookAt(vehicle.GetInteractive<IVehicle>()?.DriverData.BodyIK.Position ?? vehicle.Root.Position + Vector3.Up * 0.5f);
            Hold(Key.W, seconds: 0.15f);
        }

        // One step more, since at the very edge of reach the least sway loses it again.
        Hold(Key.W, seconds: 0.15f);
        RunUntil(() => OlderPlayer.PlayerDetector.NearestObject == vehicle);
    }

    public void GetInto(InteractableObject vehicle)
    {
        Approach(vehicle);
        Hold(Key.F, seconds: 0.1f);
        RunFrames(3);
        RunUntil(() => OlderPlayer.BindedInteractable == vehicle, seconds: 0.5f);
    }
}
