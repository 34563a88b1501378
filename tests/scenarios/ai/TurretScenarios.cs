/*
 * Checks turrets from sweep to wreck: whom they see, how their rockets follow a target, when
 * firing stops and how the barrel is brought to bear. The firing scenarios leave the turret's own
 * graph in charge and watch its state or count its shots, while the aiming one stops the graph and
 * steers by hand.
 */
namespace Tarnwick.Scenarios.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Turrets;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Weapons;
using Tarnwick.Engine.Input;
using static Arena;

public sealed class TurretScenarios
{
    [Scenario("ai-gun-turret")]
    public void AGunTurretSweepsAndKillsWhomItCanSee()
    {
        using var game = PlayedGame.StartIn();
        // The wall at z = 6 hides the dummy at z = 8 from the turret in the middle, so its full
        // health at the end shows that it was never hit.
        Wall(0f, 6f, width: 4f);
        Humanoid hidden = game.Dummy(At(0f, 8f));
        var turret = (Turret)game.SpawnFromCatalogue(TurretsContent.GunTurret, Middle);
        game.Run(2f);
        float bearing = turret.AimHorizontalTransform.Forward.Yaw;
        game.Run(1f);
        // One second of sweeping has to turn the head by 35 degrees, give or take 3, with the sign
        // giving the direction.
        Assert.Equal(35f, Maths.DeltaAngle(bearing, turret.AimHorizontalTransform.Forward.Yaw), 3f);

        Humanoid exposed = game.Dummy(At(-10f, -3f));
        game.RunUntil(() => turret.IsAttacking, seconds: 4f);
        game.Snap("firing", turret, new Vector3(-2f, 0.8f, -3.8f), height: 0.8f);
        game.RunUntil(() => exposed.IsDead, seconds: 10f);
        game.Run(2f);

        Assert.False(turret.IsAttacking);
        Assert.Equal(100, hidden.Health());
    }

    [Scenario("ai-rocket-turret")]
    public void ARocketTurretsRocketsFollowAMovingCar()
    {
        using var game = PlayedGame.StartIn();
        Turret turret = game.Spawn<Turret>(TurretsContent.RocketTurret, Middle);
        Car car = game.Crewed<Car>(Cars.Taxi, At(20f, -30f), yaw: 270f);
        game.RunUntil(() => turret.IsAttacking, seconds: 8f);
        game.Snap("launch", turret, new Vector3(4f, 0.8f, -2f), height: 0.9f);

        game.RunUntil(() => car.IsExploded, seconds: 20f);
    }

    [Scenario("ai-turret-wrecked")]
    public void ATurretFiresUntilThePlayerShootsItToPieces()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(Firearms.MachineGun);
        Turret turret = game.Spawn<Turret>(TurretsContent.GunTurret, game.Ahead(34f));
        Humanoid victim = game.Dummy(game.Ahead(40f, right: 8f));
        // The victim cannot die, so the turret does not run out of targets and falls silent only
        // through being wrecked.
        victim.HealthContainer.Immortal = true;
        int shots = 0;
        turret.AttackWeapon.Shoted += _ => shots++;
        game.RunUntil(() => shots > 0, seconds: 5f);

        // The limit of 50 bursts keeps a turret that will not break from looping for ever; the
        // assertion after the loop then reports it.
        for (int burst = 0; burst < 50 && !turret.IsExploded; burst++)
            game.FireAt(turret.AimHorizontalTransform.Position);

        Assert.True(turret.IsExploded);
        // Two frames pass before the count is taken, so a shot from the moment of the explosion is
        // not held against the wreck.
        game.RunFrames(2);
        int shotsWhenWrecked = shots;
        game.Run(3f);
        game.Snap("wreck", turret, new Vector3(3f, 1f, 3f));
        Assert.Equal(shotsWhenWrecked, shots);
    }

    [Theory]
    [InlineData(TurretAimStrategyType.AimBothAtSameTime, 22.5f)]
    [InlineData(TurretAimStrategyType.AimHorizontalThenVertical, 0f)]
    public void TheStrategyDecidesWhetherTheBarrelRisesDuringALongSwing(TurretAimStrategyType strategy, float elevation)
    {
        using var game = PlayedGame.StartIn();
        Turret turret = game.Spawn<Turret>(TurretsContent.RocketTurret, Middle);
        // With the graph running, the turret's own aiming would compete with the point set below.
        turret.Require<Toolkit.Graphs.GraphOwner>().Stop();
        turret.AimStrategyType = strategy;

        turret.AimAt(turret.AimVerticalTransform.Position + VectorUtility.MakeDirectionFromPitchYaw(30f, 120f) * 50f);
        game.Run(0.3f);
        // The target is 30 degrees up. After 0.3 seconds a barrel that rises during the swing is
        // at about 22.5, or 75 degrees a second, while one that waits for the horizontal turn is
        // still level.
        Assert.Equal(elevation, VectorUtility.MakePitchAngle(turret.AimVerticalTransform.Forward), 2f);

        game.Run(2f);
        Assert.InRange(turret.MakeAimToTargetAngle(), 0f, 0.5f);
    }
}
