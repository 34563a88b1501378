/*
 * Checks where spawned people, animals and vehicles end up when the aimed point is awkward: on a
 * vehicle, at a wall, a roof edge, a ceiling, a slope or the camera's own feet. Choose puts the
 * entity into the spawn tool and moves the camera to a standard view, so a test that needs another
 * angle calls FlyTo after it. PressAndSpawn then waits for the spawn to end, and the tests measure
 * position, tilt or the driver. Two further tests deal with a wreck and with a vehicle cleared
 * while the player's body sits in it.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Input;
using Tarnwick.Scenarios.Reliability;
using static SandboxMoves;

public sealed class VehicleSpawnScenario
{
    [Scenario("sandbox-drivers")]
    public void APersonSpawnedOntoAVehicleTakesTheWheelAndIsDeletedWithIt()
    {
        using var game = PlayedGame.StartIn();
        Vehicle vehicle = game.Spawn<Vehicle>(game.FirstTagged(ResourceTag.Vehicle), Spot);
        game.Run(1f);

        Humanoid first = SpawnOnto(game, vehicle, CharactersContent.Citizen);
        Assert.Same(first, vehicle.DriverData?.Humanoid);
        // The newcomer takes over the seat, and the first driver is put out but stays alive, as
        // the end of the test confirms.
        Humanoid second = SpawnOnto(game, vehicle, CharactersContent.Chef);
        Assert.Same(second, vehicle.DriverData?.Humanoid);
        Assert.False(first.IsDriving);

        // Shrunk while waiting for the seat, which is too large for a gnome.
        game.Choose(CharactersContent.GardenGnome, Bonnet(vehicle));
        // The key is held down instead of pressed, so that the test can step in between the start
        // of the spawn and the seating.
        game.KeyDown(Key.F);
        // A new person is first kept far above the world, so a height over 900 singles out the one
        // still waiting.
        game.RunUntil(() => Scene.FindAll<Humanoid>().Exists(person => person.Root.Position.Y > 900f && person.IsInitialized));
        var gnome = (Humanoid)Assert.Single(PlayedGame.EntitiesOf(CharactersContent.GardenGnome.ID));
        gnome.SetSize(HumanoidSize.Gnome);
        game.KeyUp(Key.F);
        game.Run(0.5f);
        // The gnome doesn't fit, so the driver keeps the seat and the gnome is set down within 5
        // units of Spot.
        Assert.Same(second, vehicle.DriverData?.Humanoid);
        Assert.InRange(Vector3.Distance(gnome.Root.Position, Spot), 0f, 5f);
        game.Picture("seated");

        // The gnome goes first, so that X can only concern the vehicle. The seated driver is
        // deleted with it, while the one put out earlier survives.
        gnome.DestroySelf();
        game.Overview(Bonnet(vehicle));
        game.Press(Key.X);
        game.RunFrames();
        Assert.Equal((false, false, true), (vehicle.IsAlive(), second.IsAlive(), first.IsAlive()));
    }

    [Fact]
    public void VehiclesAndAnimalsStandOnTheGroundBesideTheWallAndTheOthersAimedAt()
    {
        // The heights are the points on the wall that the camera aims at, one high for the taxi
        // and one low for the animal.
        foreach ((ResourceEntity kind, float height) in new[] { (Cars.Taxi, 2.5f), (CreaturesContent.Gnasher, 0.3f) })
        {
            using var game = PlayedGame.StartIn();
            game.Spawn(Blocks.BrickWall, Spot);
            game.Choose(kind, Spot);
            game.FlyTo(Spot + new Vector3(0f, 2.5f, -12f), Spot + Vector3.Up * height);
            // The aim stays the same, so the second and third have to find room beside those
            // already there.
            for (int press = 0; press < 3; press++)
            {
                game.PressAndSpawn();
                // Earlier ones are checked again after each spawn, so one that was lifted or
                // tipped over by a later one is noticed. An upward axis with Y near 1 means
                // standing upright.
                Assert.All(PlayedGame.EntitiesOf(kind.ID), entity =>
                {
                    Assert.InRange(entity.Root.Position.Y, -0.1f, 0.1f);
                    Assert.InRange(entity.Root.Up.Y, 0.99f, 1.01f);
                });
                game.Run(1f);
            }
        }
    }

    [Fact]
    public void AnAircraftAimedAtOnesFeetStandsBesideTheCameraAndNotAroundIt()
    {
        using var game = PlayedGame.StartIn();
        game.Choose(FlyingContent.Plane, Spot);
        game.FlyTo(Spot + new Vector3(0f, 1.5f, -2f), Spot);
        game.PressAndSpawn();
        InteractableObject plane = Assert.Single(PlayedGame.EntitiesOf(FlyingContent.Plane.ID));
        // The bounds are in the plane's own space, so the camera's position is converted before
        // the test.
        Assert.False(plane.Bounds.Contains(plane.Root.PointToLocal(game.View.Position)));
    }

    [Fact]
    public void SeenFromUphillTheSecondPersonStandsOnTheHillNotInIt()
    {
        using var game = PlayedGame.StartIn("Airfield");
        Vector3 hillside = new(196.8f, 3.6f, 122.5f);
        game.Choose(CharactersContent.Citizen, hillside);
        game.FlyTo(hillside + new Vector3(5.3f, 3.7f, 0.9f), hillside);
        game.PressAndSpawn();
        InteractableObject first = Assert.Single(PlayedGame.EntitiesOf(CharactersContent.Citizen.ID));
        Assert.InRange(Vector3.Distance(first.Root.Position, hillside), 0f, 0.4f);

        // Aimed along the same line, the view now meets the first person. A point beyond them
        // could lie inside the slope, so the heights of both are checked.
        game.PressAndSpawn();
        Assert.All(PlayedGame.EntitiesOf(CharactersContent.Citizen.ID), person => Assert.InRange(person.Root.Position.Y, 3f, 7f));
    }

    [Fact]
    public void WhoIsAimedAtTheFarEdgeOfARoofStandsOnItNotBelow()
    {
        using var game = PlayedGame.StartIn();
        InteractableObject roof = game.Spawn(Blocks.StoneFloor, Spot + Vector3.Up * 3f);
        // Half the size added to the centre gives the far upper edge, with X set to 0 to stay in
        // its middle. The point is then drawn back by 0.02 so that it still lies on the roof.
        Vector3 edge = roof.Root.PointToWorld(roof.Bounds.Center + roof.Bounds.Extents with { X = 0f }) + Vector3.Back * 0.02f;
        game.Choose(CharactersContent.Citizen, edge);
        game.PressAndSpawn();
        InteractableObject person = Assert.Single(PlayedGame.EntitiesOf(CharactersContent.Citizen.ID));
        Assert.InRange(Vector3.Distance(person.Root.Position, edge), 0f, 0.4f);
    }

    [Fact]
    public void WithTheCameraInsideABlockAPersonStandsBesideIt()
    {
        using var game = PlayedGame.StartIn();
        Vector3 insideTheGrandStairs = new(3.6f, 0f, 40.9f);
        game.Choose(CharactersContent.Citizen, insideTheGrandStairs);
        // The camera stands only 0.4 above and behind the target, inside the stairs, so the view
        // starts within the block.
        game.FlyTo(insideTheGrandStairs + new Vector3(0f, 0.4f, -0.4f), insideTheGrandStairs);
        game.PressAndSpawn();
        var person = (Humanoid)Assert.Single(PlayedGame.EntitiesOf(CharactersContent.Citizen.ID));
        WorldChecks.CheckThatThereIsRoomAt(person.Root.Position + Vector3.Up, person);
    }

    [Fact]
    public void WhatIsAimedAtACeilingStandsOnTheFloorBelowIt()
    {
        using var game = PlayedGame.StartIn();
        // Small steps in height shift the ceiling against the camera, which stays 0.6 below it and
        // looks up.
        foreach (float height in new[] { 3f, 3.05f, 3.1f })
        {
            InteractableObject ceiling = game.Spawn(Blocks.StoneFloor, Spot + Vector3.Up * height);
            game.Choose(Ball, Spot);
            game.FlyTo(Spot + new Vector3(0f, height - 0.6f, -1f), Spot + Vector3.Up * height);
            game.PressAndSpawn();
            InteractableObject ball = Assert.Single(Balls);
            Assert.InRange(Vector3.Distance(ball.Root.Position, Spot), 0f, 1f);
            // Both must go before the next round, which expects a single ball and builds its own
            // ceiling.
            EntityRemoval.Remove(ball);
            EntityRemoval.Remove(ceiling);
            game.RunFrames();
        }
    }

    [Fact]
    public void NobodyIsSeatedInAWreck()
    {
        using var game = PlayedGame.StartIn();
        ResourceEntity kind = game.FirstTagged(ResourceTag.Vehicle);
        Vehicle wreck = game.Spawn<Vehicle>(kind, Spot);
        wreck.Explode();
        game.Run(3f);
        // Places the player at the wreck's exit point, near enough for its name to appear, and
        // then tries G. The final check thus covers both boarding and spawning onto the wreck.
        game.Player.RagdollAnimator.Teleport(wreck.DriverSetup.ExitPoint.Position, Quaternion.Identity);
        game.WaitFor(kind.Name.ToUpperInvariant());
        game.Press(Key.G);
        game.Choose(CharactersContent.Citizen, Bonnet(wreck));
        game.PressAndSpawn();
        game.Run(0.5f);
        Assert.False(wreck.HasDriver);
    }

    [Fact]
    public void ClearingAVehicleLetsOutTheBodyThatThePlayerLeftInIt()
    {
        using var game = PlayedGame.StartIn();
        Humanoid player = game.Player;
        game.Board(game.Spawn<Vehicle>(game.FirstTagged(ResourceTag.Vehicle), Spot));
        // Taking control of the ball leaves the player's body behind in the vehicle, which is the
        // state that clearing has to cope with.
        game.TakeControlOf(game.Spawn(Ball, Spot + Vector3.Right * 8f));

        game.Service<SceneHandler>().ClearLocation();
        game.Run(0.5f);

        Assert.Null(Scene.Find<Vehicle>());
        Assert.True(player.IsAlive() && !player.IsDriving);
    }

    /// <summary>
    /// A point 0.5 above and 1.2 ahead of the vehicle's root, turned and moved along with it.
    /// </summary>
    private static Vector3 Bonnet(Vehicle vehicle) => vehicle.Root.PointToWorld(new Vector3(0f, 0.5f, 1.2f));

    /// <summary>
    /// Works once per kind of person in a game, since it expects to find a single entity with that
    /// ID. The check of CanSpawnToVehicle before the key shows that the aim really meets the
    /// vehicle.
    /// </summary>
    private static Humanoid SpawnOnto(PlayedGame game, Vehicle vehicle, CharacterEntity person)
    {
        SandboxSpawnerTool tool = game.Choose(person, Bonnet(vehicle));
        tool.SpawnWithAI = false;
        Assert.True(tool.CanSpawnToVehicle);
        game.PressAndSpawn();
        game.Run(0.5f);
        return (Humanoid)Assert.Single(PlayedGame.EntitiesOf(person.ID));
    }
}
