/*
 * Enters each sandbox location in turn, photographs it, and compares what every spawner has made
 * with the spawner's own position after a second of play. A thing that has died, come loose or
 * strayed too far fails the test.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Helpers;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

public sealed class FurnishedLocations
{
    [Scenario("sandbox-locations")]
    public void EveryLocationHasItsThingsStandingWhereTheyWerePut()
    {
        using var game = PlayedGame.Start();
        foreach (SceneEntity location in game.Service<StaticDataService>().GetAllSandboxScenesData())
        {
            game.Enter(location);
            game.WaitUntilPlayable();
            game.Run(1f);
            game.Picture(location.Name);

            List<GameplayEntitySpawner> spawners = Scene.FindAll<GameplayEntitySpawner>();
            // Without this a location that has no spawners would pass, as the loop would have
            // nothing to check.
            Assert.NotEmpty(spawners);
            foreach (GameplayEntitySpawner spawner in spawners)
            {
                IInteractable thing = Assert.Single(spawner.SpawnedEntities);
                // Beings may wander in the second that has passed and get 20 units, while things
                // may only settle and get 2.
                float reach = thing is Being ? 20f : 2f;
                Assert.True(
                    thing.IsAlive() && thing is not BuildingPart { IsDynamic: true }
                    && Vector3.Distance(thing.Root.Position, spawner.Transform.Position) < reach,
                    $"{spawner} in {location.Name} has lost its entity.");
            }
        }
    }
}
