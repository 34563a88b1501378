/*
 * Asks the factory for a character by id, waits for it, and then hangs it under the scene's root
 * for entities.
 */
using Game.InteractiveSystem;

/// <summary>Has the older factory make a character at the origin.</summary>
public sealed class TestInjectSpawner : Component
{
    private EntitiesFactory _entitiesFactory = null!;
    private SceneRootsProvider _sceneRootsProvider = null!;

    /// <summary>
    /// Must run before SpawnEntity, which uses both fields without checking them for null.
    /// </summary>
    public void Construct(EntitiesFactory entitiesFactory, SceneRootsProvider sceneRootsProvider) =>
        (_entitiesFactory, _sceneRootsProvider) = (entitiesFactory, sceneRootsProvider);

    public async Task SpawnEntity(string id)
    {
        InteractableObject character =
            await _entitiesFactory.CreateCharacter(id, Vector3.Zero, Quaternion.Identity, spawnDefaultGrabObject: true);
        // The parent can be set only once the wait is over; if the creation throws, this is not
        // reached and the task carries the error.
        character.Transform.SetParent(_sceneRootsProvider.EntitiesRoot);
    }
}
