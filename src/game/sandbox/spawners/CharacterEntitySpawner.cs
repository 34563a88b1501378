/*
 * Looks the entity ID up in the static data and has the factory build a humanoid at the spawn
 * point, or gives null when the ID does not belong to a character.
 */
namespace CodeBase.Gameplay.Helpers;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

/// <summary>Puts one of a location's people in their place.</summary>
public sealed class CharacterEntitySpawner : GameplayEntitySpawner
{
    [Authored] internal bool _enableAI;

    protected override async Task<InteractableObject?> Create() =>
        StaticDataService.Instance.GetEntityById(_entityID) is CharacterEntity character
            ? await EntityFactory.CreateHumanoid(character, _spawnPoint.Position, _spawnPoint.Rotation, _spawnPoint, _enableAI)
            : null;
}
