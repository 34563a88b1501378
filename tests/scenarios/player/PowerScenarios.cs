/*
 * Plays the super-human through simulated keys and mouse and checks what dashes, laser eyes,
 * flights and landings do to walls, people and vehicles. The tests each start a PlayedGame of
 * their own, which is disposed at the end, and share nothing but the constant Site. They take
 * control of the hero first, place targets at measured distances from him, then press keys and let
 * game time run before they look at the outcome. Time passes only through the Run calls, so a
 * check right after a key press would see the old state.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Building;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Props;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;

/// <summary>The super-human among walls and things, played by keys and mouse.</summary>
public sealed class PowerScenarios
{
    /// <summary>
    /// Forward is +Z here, so a target at Site + Forward * 4.5 has a Z 4.5 m greater than Site, and
    /// Dash can measure progress on that axis alone.
    /// </summary>
    private static readonly Vector3 Site = new(0f, 0f, -60f);

    [Scenario("powers-dash")]
    public void TheDashBreaksABuiltWallStopsAtSceneryAndStrikesOnTheSpot()
    {
        using var game = PlayedGame.StartIn();
        BuildingPart wall = game.Spawn<BuildingPart>(Blocks.BrickWall, Site + Vector3.Forward * 4.5f);
        Humanoid hero = game.Become(CharactersContent.SuperHuman, Site);

        // With somebody 0.8 m ahead the hero must strike from where he stands, so the offset stays
        // near zero while the bystander goes down. The bystander is then removed, or he would
        // stand in the way of the next dash.
        Humanoid close = game.Bystander(Site + Vector3.Forward * 0.8f);
        Assert.InRange(Dash("on-the-spot"), -0.1f, 0.2f);
        Assert.True(close.IsRagdollFalling || close.IsRagdollDead);
        close.DestroySelf();
        game.RunFrames();

        // Dash measures from Site.Z and not from where the dash began, so the hero has to be put
        // back before the next reading.
        hero.RagdollAnimator.Teleport(Site, Quaternion.Identity);
        Assert.InRange(Dash("built-wall"), 3.5f, 4.3f);
        Assert.True(wall.IsDemolished && !hero.IsRagdollFalling);

        // Twenty metres to the side is clear of the broken wall, and Z is unchanged, so Dash still
        // reads correctly. The floor lies across the path and must survive, while the wall 5 m
        // ahead stops the hero at 4 m.
        hero.RagdollAnimator.Teleport(Site + Vector3.Right * 20f, Quaternion.Identity);
        BuildingPart floor = game.Spawn<BuildingPart>(Blocks.StoneFloor, Site + new Vector3(20f, 0f, 3f));
        Shooting.Wall(Site + new Vector3(20f, 0f, 5f));
        Assert.Equal(4f, Dash("scenery"), tolerance: 0.1f);
        // There is no teleport in between: the hero already stands against the scenery, so a
        // second dash must leave him at the same 4 m.
        Assert.Equal(4f, Dash("scenery-again"), tolerance: 0.1f);
        Assert.False(floor.IsDemolished);

        // Lets 1.2 s pass in all, with the picture taken 0.5 s in, and returns the hero's offset
        // from Site along Z rather than the length of this one dash.
        float Dash(string picture)
        {
            game.Press(MouseButton.Left);
            game.Run(0.5f);
            game.Picture(picture);
            game.Run(0.7f);
            return hero.Transform.Position.Z - Site.Z;
        }
    }

    [Fact]
    public void ADashFellsWhoeverRunsToMeetItAndNotTheDasher()
    {
        using var game = PlayedGame.StartIn();
        // Both the frame and the base step become 1/30 s, so two people who run at each other
        // cover more ground between updates and could more easily pass through the moment of
        // contact.
        game.FrameLength = 1f / 30f;
        game.Service<TimeService>().SetBaseStep(game.FrameLength);
        Humanoid hero = game.Become(CharactersContent.SuperHuman, Site);
        Humanoid punk = game.Spawn<Humanoid>(CharactersContent.Punk, Site + Vector3.Forward * 9f, yaw: 180f);
        punk.ActivateAI();
        // The punk starts 9 m away. Waiting until he is within 6 m makes sure that he is on the
        // run when the dash begins.
        game.RunUntil(() => Vector3.Distance(PlayedGame.PositionOf(punk), Site) < 6f);
        game.Press(MouseButton.Left);
        game.RunUntil(() => punk.IsRagdollFalling, seconds: 1f);
        game.Run(0.5f);
        Assert.False(hero.IsRagdollFalling);
    }

    [Scenario("powers-lasers")]
    public void LaserEyesBurnWhatIsInTheMiddleOfTheViewAtAnyDistance()
    {
        using var game = PlayedGame.StartIn();
        Humanoid hero = game.Become(CharactersContent.SuperHuman, Site);
        // The victims stand on one line, so each is destroyed before the next is spawned.
        // Otherwise the one at 2 m would shield the one at 5 m.
        foreach (float distance in (float[])[2f, 5f, 30f])
        {
            Humanoid victim = game.Bystander(Site + Vector3.Forward * distance);
            game.AimAt(victim.PlaceOf(HumanBone.UpperChest));
            // The key is held by hand rather than with Hold, so that the picture is taken while
            // the beams are still on.
            game.KeyDown(Key.J);
            game.Run(0.06f);
            game.Picture($"at-{distance}");
            game.KeyUp(Key.J);
            Assert.True(victim.IsDead, $"Missed at {distance} m.");
            victim.DestroySelf();
        }

        // Half a second is over eight times the 0.06 s that kills a victim, so unchanged health
        // shows that the beams spare their owner.
        game.AimAt(hero.PlaceOf(HumanBone.RightFoot));
        game.Hold(Key.J, seconds: 0.5f);
        Assert.Equal(Humanoid.ReferenceHealth, hero.Health());
    }

    [Scenario("powers-flight")]
    public void AFlightGoesOnThroughABuiltWallAndSetsOffTheBarrelThatItEndsOn()
    {
        using var game = PlayedGame.StartIn();
        Humanoid hero = game.Become(CharactersContent.SuperHuman, Site);
        InteractableObject barrel = game.Spawn(Hazards.Barrel, Site + Vector3.Right * 10f);
        game.Press(Key.E);
        game.Run(1.5f);
        // The wall is placed only after the hero has risen, because its height is taken from his:
        // 0.6 m below him and 10 m ahead.
        BuildingPart wall = game.Spawn<BuildingPart>(Blocks.BrickWall, hero.Transform.Position + new Vector3(0f, -0.6f, 10f));

        game.KeyDown(Key.W);
        game.RunUntil(() => wall.IsDemolished, seconds: 2f);
        game.Run(0.1f);
        game.Picture("through");
        game.Run(0.5f);
        Assert.Equal(MovementType.Flying, hero.MovementType);
        // W has stayed down since before the impact, so a flight that the wall had ended or slowed
        // much would not be 8 m past it by now.
        Assert.True(hero.Transform.Position.Z > wall.Transform.Position.Z + 8f);

        game.Look(pitch: 60);
        game.RunUntil(() => hero.Transform.Position.Y < 2.5f);
        (Vector3 feet, Vector3 dive) = (hero.Transform.Position, hero.Rigidbody.Velocity);
        // Follows the dive down to Y = 0 and puts the barrel there. At height 2.4 with a vertical
        // speed of -12 the quotient is -0.2, so the point is 0.2 s of flight further on. The
        // vertical speed must not be zero, which the descent below 2.5 m sees to.
        barrel.Rigidbody!.Position = feet - dive * (feet.Y / dive.Y);
        game.RunUntil(() => !barrel.IsAlive(), seconds: 1f);
    }

    [Scenario("powers-dive")]
    public void ADiveOntoACarLeavesBothWhole()
    {
        using var game = PlayedGame.StartIn();
        Humanoid hero = game.Become(CharactersContent.SuperHuman, Site);
        Vehicle taxi = game.Spawn<Vehicle>(Cars.Taxi, Site + Vector3.Forward * 9f, yaw: 90f);
        game.Press(Key.E);
        game.Run(1.5f);
        game.Look(pitch: 40f);
        // From 4 m above and 5 m behind, the line to the taxi slopes down by about 39 degrees,
        // which the pitch of 40 matches, so flying forward ends on the car.
        hero.RagdollAnimator.Teleport(taxi.Transform.Position + new Vector3(0f, 4f, -5f), Quaternion.Identity);
        game.KeyDown(Key.W);
        game.RunUntil(() => hero.IsRagdollFalling, seconds: 2f);
        game.Run(0.5f);
        Assert.False(taxi.IsExploded || hero.IsDead);
    }

    [Fact]
    public void DriversKeepTheirSeatsBesideALandingAndUnderArmour()
    {
        using var game = PlayedGame.StartIn();
        Humanoid hero = game.Become(CharactersContent.SuperHuman, Site);
        Humanoid driver = Seat(Cars.Taxi, Site + Vector3.Right * 3f);
        game.Press(Key.E);
        game.Run(0.8f);
        // Looking almost straight down brings the hero to earth near where he rose, 3 m from the
        // taxi, so the landing is beside the driver and not on him.
        game.Look(pitch: 80f);
        game.KeyDown(Key.W);
        game.RunUntil(() => hero.MovementType == MovementType.Walking);
        game.KeyUp(Key.W);
        game.Run(0.5f);
        Assert.True(driver.IsDriving);

        Humanoid gunner = Seat(ArmourContent.BattleTank, Site + Vector3.Left * 20f);
        // Drops the hero from 3 m above the gunner, then has him attack from there. Neither may
        // unseat somebody inside a tank.
        hero.RagdollAnimator.Teleport(gunner.Transform.Position + Vector3.Up * 3f, Quaternion.Identity);
        game.Run(1f);
        game.Press(MouseButton.Left);
        game.Run(1f);
        Assert.True(gunner.IsDriving);

        // Spawns a vehicle and a bystander 6 m in front of it, makes him its driver and gives him
        // 0.7 s to settle. It returns the person, since the checks ask whether he is still
        // driving.
        Humanoid Seat(VehicleEntity kind, Vector3 place)
        {
            Vehicle vehicle = game.Spawn<Vehicle>(kind, place);
            Humanoid person = game.Bystander(place + Vector3.Forward * 6f);
            vehicle.Drive(new DriverData(person));
            game.Run(0.7f);
            return person;
        }
    }
}
