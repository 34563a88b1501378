/*
 * Stages a street in the town around one fixed point, sets off a barrel and takes a picture in the
 * middle of the blast. The order is strict: creatures are stilled, everything settles, the
 * predator taunts, the barrel explodes, the interface is hidden, and only then is the picture
 * taken. The closing assertion makes sure that the blast really threw the people over.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities.Creature.Base;
using Core.Systems.InteractableSystem;
using Game.ExplosionSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Props;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Graphs;

/// <summary>The picture at the top of the README.</summary>
public sealed class CoverScenario
{
    /// <summary>
    /// The camera and all spawned things are placed relative to this point, so changing it shifts
    /// the whole composition together.
    /// </summary>
    private static readonly Vector3 Crossing = new(0f, 0.2f, -25f);

    [Scenario("cover")]
    public void ABarrelGoesOffInABusyStreet()
    {
        using var game = PlayedGame.StartIn("Town");
        game.Player.Hide();
        game.Player.InteractSensor.Deactivate();
        game.Spawn(Cars.Police, Crossing + new Vector3(-5.2f, 0f, -2f), yaw: 140f);
        game.Spawn(ArmourContent.BattleTank, Crossing + new Vector3(-9f, 0f, 6f), yaw: 120f);
        game.Watch(Crossing + new Vector3(0f, 1.5f, -9.5f), Crossing + Vector3.Up * 2.7f);

        Creature predator = game.Spawn<Creature>(CreaturesContent.Gnasher, Crossing + new Vector3(5.6f, 0f, -2f), yaw: 235f);
        // Without its graph the predator keeps its place and does nothing before the taunt that is
        // asked of it.
        predator.Require<GraphOwner>().Stop();
        Humanoid[] people =
        [
            game.Spawn<Humanoid>(CharactersContent.Chef, Crossing + new Vector3(-1.3f, 0f, 1f), yaw: 170f),
            game.Spawn<Humanoid>(CharactersContent.Builder, Crossing + new Vector3(1.2f, 0f, 1f), yaw: 200f),
            game.Spawn<Humanoid>(CharactersContent.Officer, Crossing + new Vector3(0.2f, 0f, 0.4f), yaw: 180f),
        ];
        Array.ForEach(people, person => person.DeactivateAI());
        // Stands 3.2 to 3.6 units from the three people and beyond them as the camera sees it, so
        // they are caught between the lens and the blast.
        InteractableObject barrel = game.Spawn(Hazards.Barrel, Crossing + new Vector3(0f, 0f, 4f));
        game.Run(0.6f);
        predator.Taunt();
        game.Run(0.3f);
        barrel.Require<Game.InteractiveSystem.IInteractable>().GetInteractive<IExplodeable>()!.Explode();
        foreach (Canvas screen in Scene.FindAll<Canvas>())
            screen.SceneObject.SetActive(false);

        // Long enough for the people to be falling, which is asserted below, and short enough to
        // show them in the middle of it.
        game.Run(0.33f);
        game.Picture("town");
        Assert.All(people, person => Assert.True(person.IsRagdollFalling));
    }
}
