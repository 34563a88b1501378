namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

// A new thing stands where it touches nothing, and not around the camera.
public sealed partial class SandboxSpawnerTool
{
    private async Task<Pose> FindRoom(ResourceEntity resource, RayHit aimed, Quaternion turn)
    {
        if (resource is WeaponEntity)
            turn *= Humanoid.WeaponRoll;

        Bounds drawn = (await resource.PrefabReference.LoadAsync<SceneObject>()).Require<InteractableObject>().Bounds;
        return new Pose(FindRoom(drawn with { Center = drawn.Center + turn.Inverted * resource.SpawnOffset }, aimed, turn), turn);
    }

    /// <summary>What is drawn below the box's origin belongs in the ground.</summary>
    private Vector3 FindRoom(Bounds drawn, RayHit aimed, Quaternion turn) =>
        SpawnRoom.Find(Bounds.Between(drawn.Min with { Y = 0f }, drawn.Max), aimed, turn, _layerMask);
}
