namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

// A new thing stands where it touches nothing, and not around the camera.
public sealed partial class SandboxSpawnerTool
{
    /// <summary>The gap that is left below it.</summary>
    private const float Skin = 0.01f;

    /// <summary>How much further from what is aimed at each next place is.</summary>
    private const float Step = 0.25f;

    /// <summary>How far from it the last places are. Aircraft that were spawned before may fill half of it.</summary>
    private const float Farthest = 30f;

    /// <summary>In which directions the places lie, where 0 is towards the player.</summary>
    private static readonly float[] Fan = [0f, 45f, -45f, 90f, -90f, 135f, -135f, 180f];

    private async Task<Pose> FindRoom(ResourceEntity resource, RayHit aimed, Quaternion turn)
    {
        Bounds drawn = (await resource.PrefabReference.LoadAsync<SceneObject>()).Require<InteractableObject>().Bounds;
        return new Pose(FindRoom(drawn with { Center = drawn.Center + resource.SpawnOffset }, aimed, turn), turn);
    }

    /// <summary>
    /// The nearest place in view with room for a box, around what is aimed at. A loose thing is stood on only if it is aimed at.
    /// What is drawn below the box's origin belongs in the ground. From inside a solid block none may be in view: it then stands where a
    /// person could.
    /// </summary>
    private Vector3 FindRoom(Bounds drawn, RayHit aimed, Quaternion turn)
    {
        var box = Bounds.Between(drawn.Min with { Y = 0f }, drawn.Max);
        LayerMask floors = _layerMask.Without(Layers.Ragdoll, Layers.StableRagdoll);
        float yaw = ViewRay.Current.Direction.Yaw;
        for (float way = 0f; way < Farthest; way += Step)
        {
            foreach (float angle in Fan)
            {
                RayHit spot = aimed with { Point = aimed.Point + Quaternion.Around(Vector3.Up, yaw + angle) * Vector3.Back * way };
                if (!spot.TryFindGround(Reach(spot.Normal), floors, out RayHit ground)
                    || (ground.Body is { IsKinematic: false } loose && loose != aimed.Body))
                    continue;

                Vector3 middle = ground.Point + ground.Normal * (Reach(ground.Normal) + Skin);
                Vector3 place = middle - turn * box.Center;
                if (!box.Contains(turn.Inverted * (ViewRay.Current.Origin - place))
                    && Overlap.Box(middle, box.Extents, turn, _layerMask, Triggers.Ignore).Length == 0)
                    return place;
            }
        }

        return StandingRoom.Near(aimed.Point);

        float Reach(Vector3 normal) => Vector3.Dot(box.Extents, Vector3.Abs(turn.Inverted * normal));
    }
}
