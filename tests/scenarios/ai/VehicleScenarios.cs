namespace Tarnwick.Scenarios.AI;

using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Vehicles;
using static Arena;

public sealed class VehicleScenarios
{
    [Fact]
    public void ADriverSpawnedOntoACarDrivesOffUntilThePlayerTakesOver()
    {
        using var game = PlayedGame.StartIn();
        Car car = game.Spawn<Car>(Cars.Hatchback, Middle);
        game.SpawnFromCatalogue(CharactersContent.Citizen, Middle + Vector3.Up * 0.8f);
        game.RunUntil(() => Vector3.Distance(car.Transform.Position, Middle) > 25f, seconds: 12f);

        game.TakeControlOf(car);
        game.Run(0.5f);

        Assert.False(car.Require<CarPathFollower>().IsFollowing);
        Assert.Equal(0f, car.Acceleration);
    }

    [Fact]
    public void ACarThatIsNoseToAWallBacksOffAndGetsAway()
    {
        using var game = PlayedGame.StartIn();
        Wall(0f, 2.8f, width: 60f);
        Car car = game.Crewed<Car>(Cars.Taxi, Middle);

        game.RunUntil(() => car.Require<CarPathFollower>().IsReversing, seconds: 10f);
        game.RunUntil(() => Vector3.Distance(car.Transform.Position, Middle) > 20f, seconds: 30f);
    }

    [Fact]
    public void ABurglarTakesTheEmptyCarAndNotTheOneWithADriver()
    {
        using var game = PlayedGame.StartIn();
        Car taken = game.Crewed<Car>(Cars.Taxi, At(5f, 0f));
        taken.DeactivateAI();
        Car empty = game.Spawn<Car>(Cars.Van, At(-14f, 0f));
        Humanoid burglar = game.LetLoose(CharactersContent.Burglar, Middle);

        game.RunUntil(() => burglar.IsDriving, seconds: 8f);
        Assert.Same(empty, burglar.DrivingVehicle);
        game.RunUntil(() => empty.DistanceTo(taken) > 35f, seconds: 25f);
    }
}
