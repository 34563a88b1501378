namespace Tarnwick.Testing;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

public sealed partial class PlayedGame
{
    /// <summary>
    /// Puts an entity into the location through the factory, as the spawn tool would, and waits until it is there.
    /// A person stands still until their AI is activated.
    /// </summary>
    public InteractableObject Spawn(ResourceEntity descriptor, Vector3 position, float yaw = 0f)
    {
        InteractableObject entity = Finish(Service<EntityFactory>().CreateEntity(descriptor, position, Quaternion.FromAngles(0f, yaw, 0f)))
            ?? throw new InvalidOperationException($"\"{descriptor.Name}\" was destroyed while it was being created.");
        (entity as Humanoid)?.DeactivateAI();
        Service<GameScenesService>().UnsavedWork.NoteChange();
        return entity;
    }

    public T Spawn<T>(ResourceEntity descriptor, Vector3 position, float yaw = 0f) where T : InteractableObject =>
        (T)Spawn(descriptor, position, yaw);
}
