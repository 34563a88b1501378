/*
 * Plays out how computer-controlled people behave: strolling, fleeing, finding a way round
 * obstacles, fighting, shooting and giving way to the player. Each scenario starts its own game,
 * places people around the arena's Middle and lets the clock run until a condition holds, so the
 * deadline given to RunUntil is often the real check. LetLoose is used for those who should act
 * and Dummy for those who only stand as targets. Victims start at 100 health, which is why falling
 * below 100 serves as the sign of a first hit.
 */
namespace Tarnwick.Scenarios.AI;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Beings.AI;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.Graphs;
using static Arena;

public sealed class PeopleScenarios
{
    [Fact]
    public void ACivilianStrollsAndRunsFromAThug()
    {
        using var game = PlayedGame.StartIn();
        Humanoid citizen = game.LetLoose(CharactersContent.Citizen, Middle);
        game.RunUntil(() => Vector3.Distance(citizen.Transform.Position, Middle) > 2f, seconds: 20f);
        // The stroll is capped at a speed of 2. Below, the gap has to grow from 4 to over 14
        // within 5 seconds, which takes more than 2 a second, so walking on at the same pace is
        // not enough.
        Assert.InRange(citizen.Rigidbody.Velocity.Length(), 0f, 2f);

        Humanoid punk = game.Spawn<Humanoid>(CharactersContent.Punk, citizen.Transform.Position + Vector3.Right * 4f);
        game.RunUntil(() => citizen.DistanceTo(punk) > 14f, seconds: 5f);
    }

    [Theory]
    [InlineData("Punk")]
    [InlineData("Hooligan")]
    [InlineData("Barbarian")]
    [InlineData("Gangster")]
    [InlineData("Outlaw")]
    [InlineData("Raider")]
    [InlineData("Giant")]
    public void AFighterGoesRoundAWallAndKills(string name)
    {
        using var game = PlayedGame.StartIn();
        // The wall lies across the straight line from z = -6 to z = 6, so the victim can only be
        // reached by a detour.
        Wall(0f, 0f, width: 12f);
        Humanoid victim = game.Dummy(At(0f, 6f));
        // Single makes a misspelt or ambiguous name fail here, before any time is played.
        game.LetLoose(CharactersContent.All.Single(kind => kind.Name == name), At(0f, -6f));

        // Every other kick of a giant goes over the victim's head, and each that lands is followed by a long run.
        game.RunUntil(() => victim.IsDead || victim.IsRagdollDead, seconds: name == "Giant" ? 90f : 45f);
    }

    [Theory]
    [InlineData("Hooligan", 0f, -8f)]
    [InlineData("Hooligan", 8f, 3f)]
    [InlineData("Outlaw", 8f, 3f)]
    public void AFighterComesUpToTheSecondLandingOfATower(string name, float x, float z)
    {
        using var game = PlayedGame.StartIn();
        Driving.TestTrack.Build(Structures.StairTower(4, Palette.Red, Palette.Silver).At(Middle));
        // The victim stands 6 up, so a fighter who merely gets close on the ground does not count;
        // the starting points differ so that the stairs are approached from different sides.
        Humanoid victim = game.Dummy(At(0f, -3.7f) + Vector3.Up * 6f);
        game.LetLoose(CharactersContent.All.Single(kind => kind.Name == name), At(x, z));

        game.RunUntil(() => victim.Health() < 100, seconds: 12f);
    }

    [Fact]
    public void AThugRunsRoundAParkedVan()
    {
        using var game = PlayedGame.StartIn();
        // Turned by 90 degrees, the van lies across the straight way between the two, and the
        // short deadline leaves little time for a wrong turn.
        game.Spawn<Vehicle>(Cars.Van, At(0f, 0f), yaw: 90f);
        Humanoid victim = game.Dummy(At(0f, 6f));
        game.LetLoose(CharactersContent.Punk, At(0f, -6f));

        game.RunUntil(() => victim.Health() < 100, seconds: 8f);
    }

    [Theory]
    [InlineData(Clock.DefaultStep)]
    [InlineData(1f / 30f)]
    public void AttackersGetAtWhoeverSitsInAParkedVehicle(float step)
    {
        using var game = PlayedGame.StartIn();
        (Clock.Step, game.FrameLength) = (step, step);
        // The vehicles stand 60 apart, and each attacker below starts within about 13 of one of
        // them, so all five drivers are hurt in time only if each attacker deals with its own
        // neighbour.
        Humanoid[] drivers =
        [
            Seated(Cars.Taxi, -120f), Seated(Cars.Van, -60f), Seated(FlyingContent.Jet, 0f), Seated(FlyingContent.Jet, 60f),
            Seated(FlyingContent.Plane, 120f),
        ];
        game.Run(1f);
        game.LetLoose(CharactersContent.Punk, At(-110f, 0f));
        game.Spawn(Data.Creatures.CreaturesContent.Shardling, At(-60f, 10f));
        game.Spawn(Data.Creatures.CreaturesContent.Shardling, At(-10f, 8f));
        Humanoid hooligan = game.LetLoose(CharactersContent.Hooligan, At(60f, 12f));
        game.LetLoose(CharactersContent.Barbarian, At(130f, 0f));

        game.RunUntil(() => Array.TrueForAll(drivers, driver => driver.Health() < 100), seconds: 14f);
        Assert.True(hooligan.HasGrabbedObject, "A fighter who reaches up into a cockpit keeps hold of their bat.");

        Humanoid Seated(VehicleEntity kind, float x)
        {
            // The driver is made 20 away from the vehicle and then put in by Drive; the caller
            // needs the person, not the vehicle, to read their health.
            Humanoid driver = game.Dummy(At(x, -20f));
            game.Spawn<Vehicle>(kind, At(x, 0f)).Drive(new DriverData(driver));
            return driver;
        }
    }

    [Theory]
    [InlineData("Punk", HumanoidSize.Giant)]
    [InlineData("Hooligan", HumanoidSize.Giant)]
    [InlineData("Punk", HumanoidSize.Gnome)]
    [InlineData("Giant", HumanoidSize.Gnome)]
    [InlineData("Punk", HumanoidSize.Normal)]
    public void AFighterHurtsWhoeverIsBigSmallOrOnTheGround(string name, HumanoidSize size)
    {
        using var game = PlayedGame.StartIn();
        Humanoid victim = game.Dummy(At(0f, 8f));
        victim.SetSize(size);
        // The Normal case stands for the victim on the ground: it is knocked over and kept from
        // getting up, while the other sizes stay on their feet.
        if (size == HumanoidSize.Normal)
            victim.LoseBalance(canGetUp: false);

        // Read after the size is set and the fall has begun, so the check does not depend on a
        // size having 100 health, nor on the fall being harmless at once.
        int health = victim.Health();
        game.LetLoose(CharactersContent.All.Single(kind => kind.Name == name), Middle);
        game.RunUntil(() => victim.Health() < health, seconds: 20f);
        // The hit has to land near the place where the victim was put, so a victim shoved far away
        // does not pass.
        Assert.InRange(Vector3.Distance(victim.Transform.Position, At(0f, 8f)), 0f, 4f);
    }

    [Fact]
    public void AFighterLeavesOneWhoIsOutOfReachForAnotherWhomItLetsGetUp()
    {
        using var game = PlayedGame.StartIn();
        Wall(0f, 0f, width: 4f, length: 4f);
        // This dummy on top of the block is much nearer to the hooligan than the one at z = 20,
        // but out of reach. The fighter has to give it up before the second victim can fall.
        game.Dummy(At(0f, 0f) + Vector3.Up * 3f);
        Humanoid victim = game.Dummy(At(0f, 20f));
        game.LetLoose(CharactersContent.Hooligan, At(0f, -6f));

        game.RunUntil(() => victim.IsRagdollFalling, seconds: 40f);
        game.RunUntil(() => victim.IsGettingUp, seconds: 15f);
        // Health is taken once the victim starts to rise and compared when recovery ends, so a
        // single blow in between fails the scenario. Blows before the fall are allowed.
        int health = victim.Health();
        game.RunUntil(() => !victim.IsRecovering, seconds: 5f);
        Assert.Equal(health, victim.Health());
    }

    [Fact]
    public void AThugRunsDownSomeoneWhoFlees()
    {
        using var game = PlayedGame.StartIn();
        // The two start 12 apart and both act, so the thug has to close the gap on a moving
        // target.
        Humanoid victim = game.LetLoose(CharactersContent.Citizen, At(0f, -6f));
        game.LetLoose(CharactersContent.Punk, At(0f, 6f));

        game.RunUntil(() => victim.Health() < 100, seconds: 25f);
    }

    [Fact]
    public void AnOfficerReloadsAndSparesCivilians()
    {
        using var game = PlayedGame.StartIn();
        // The bystander stands at z = 4, right between the officer at 0 and the punk at 14, so
        // careless fire would go through them.
        Humanoid bystander = game.Dummy(At(0f, 4f));
        Humanoid officer = game.LetLoose(CharactersContent.Officer, Middle);
        var pistol = (RangeWeapon)officer.CurrentGrabbedObject!;
        game.Run(0.2f);
        // With an empty magazine the punk can be shot dead only after a reload.
        pistol._currentAmmoCount = 0;
        Humanoid punk = game.Spawn<Humanoid>(CharactersContent.Punk, At(0f, 14f));

        game.RunUntil(() => punk.IsDead, seconds: 25f);
        game.RunUntil(() => officer.CombatMode == CombatMode.Relax, seconds: 2f);
        Assert.Equal(100, bystander.Health());
    }

    [Fact]
    public void GrannyHitsBackOnlyWhenHurt()
    {
        using var game = PlayedGame.StartIn();
        Humanoid granny = game.LetLoose(CharactersContent.Granny, Middle);
        Humanoid neighbour = game.Dummy(At(0f, 3f));
        game.Run(6f);
        Assert.Equal(100, neighbour.Health());

        // Nothing but the amount of damage is filled in, so the blow names no attacker. Granny is
        // still expected to turn on the neighbour, whom she left alone for the 6 seconds before.
        granny.RagdollAnimator.Anchor.Body.Require<LimbPart>().TakeDamage(default(Damage) with { DamageCount = 5f });
        game.RunUntil(() => neighbour.Health() < 100, seconds: 10f);
    }

    [Fact]
    public void TheSpawnPanelsToggleDecidesWhetherAThugComesForThePlayer()
    {
        using var game = PlayedGame.StartIn();
        game.WaitForPlayer();
        Humanoid player = game.Player;
        game.PickFromCatalogue(CharactersContent.Punk);
        // The first press turns attacks on the player off for the punk spawned next, and the
        // second press turns them on again. The order matters, since the scenario relies on the
        // setting the game starts with.
        game.Press(Key.R);
        InteractableObject idler = game.SpawnFromCatalogue(CharactersContent.Punk, new Vector3(3f, 0f, -8f));
        game.Run(4f);
        // The offset (3, -8) is about 8.54 long, so an idler who stays put is found between 8 and
        // 9, while one who takes a few steps towards the player falls outside.
        Assert.InRange(idler.DistanceTo(player), 8f, 9f);

        game.Press(Key.R);
        game.SpawnFromCatalogue(CharactersContent.Punk, new Vector3(-3f, 0f, -8f));
        game.RunUntil(() => player.Health() < 100, seconds: 8f);
    }

    [Fact]
    public void AShooterWhoIsTakenOverStopsAndCarriesOnWhenLetGo()
    {
        using var game = PlayedGame.StartIn();
        game.WaitForPlayer();
        // The player's own person is kept here so that control can be handed back to it after the
        // raider has been taken over.
        Humanoid self = game.Player;
        Humanoid victim = game.Dummy(At(0f, 12f));
        Humanoid raider = game.LetLoose(CharactersContent.Raider, Middle);
        // The takeover has to come when the raider has already turned to the fight but has not yet
        // hit; the check below wants the victim at exactly 100.
        game.RunUntil(() => raider.CombatMode == CombatMode.Concentrated, seconds: 5f);

        game.TakeControlOf(raider);
        game.Run(3f);
        // Both values are compared as one pair, so a failure shows health and movement mode
        // together.
        Assert.Equal((100, MovementMode.Directional), (victim.Health(), raider.MovementMode));

        game.TakeControlOf(self);
        game.RunUntil(() => victim.IsDead, seconds: 10f);
    }

    [Fact]
    public void OnAHighTerraceAShooterKeepsToItsOwnLevel()
    {
        const float Height = 20f;
        using var game = PlayedGame.StartIn();
        // The slab is 1 thick and centred half a unit below Height, which puts its upper face at
        // exactly 20, where both people stand.
        Driving.TestTrack.Build(Data.Modelling.Shapes.Box(40f, 1f, 40f).Floor().At(Middle + Vector3.Up * (Height - 0.5f)));
        Humanoid target = game.Dummy(At(-6f, 0f) + Vector3.Up * Height);
        Humanoid shooter = game.Dummy(At(6f, 0f) + Vector3.Up * Height);
        HumanoidPathFollower legs = shooter.Require<HumanoidPathFollower>();
        // The behaviour is put together by hand so that only ranged fighting and keeping a
        // distance run, with this target and a band of 4 to 8. It does nothing until ActivateAI is
        // called.
        shooter.InjectAIBehaviour(new Graph(_ => Nodes.Together(
            new RangeFighting { _humanoid = shooter, _pathFollower = legs },
            new TrackingTarget { _humanoid = shooter, _pathFollower = legs, _target = target, _minMaxDistance = new Vector2(4f, 8f) })));

        shooter.ActivateAI();
        game.RunUntil(() => legs.Path is not null);

        Assert.Equal(Height, legs.Path!.End.Y, 0.2f);
        // Shooter and target start 12 apart, beyond the limit of 8. The nearest spot within it is
        // 8 from the target at x = -6, so x = 2, which is 2 from Middle. The height check above
        // rules out a path that ends on the ground below.
        Assert.Equal(2f, Vector2.Distance(legs.Path.End.XZ, Middle.XZ), 0.15f);
    }

    [Scenario("ai-people")]
    public void EveryoneArrivesDressedAndArmed()
    {
        using var game = PlayedGame.StartIn();
        // Adding the two counts keeps a kind that has clothes, a weapon to draw from, or both. The
        // people are spawned in the same order, so the sequences below can be compared place by
        // place.
        CharacterEntity[] kinds = [.. CharactersContent.All.Where(kind => kind.Clothes.Count + kind.RandomWeaponInHand.Count > 0)];
        Humanoid[] people = [.. kinds.Select((kind, i) => game.Spawn<Humanoid>(kind, At(i * 1.2f, 0f), yaw: 160f))];
        Humanoid giant = game.Spawn<Humanoid>(CharactersContent.Giant, At(5f, 16f), yaw: 180f);
        game.Run(1f);
        game.Snap("line-up", people[people.Length / 2], new Vector3(-0.6f, 0.3f, -11f), height: 2f);

        Assert.Equal(kinds.Select(kind => kind.RandomWeaponInHand.Count > 0), people.Select(person => person.HasGrabbedObject));
        Assert.Equal(kinds.Select(kind => kind.Clothes.Count), people.Select(person => person.EquippedClothes.Count()));
        Assert.Equal(HumanoidSize.Giant, giant.Size);
    }

    [Scenario("ai-battle")]
    public void AShortBattleWithDeletionsLogsNothing()
    {
        using var game = PlayedGame.StartIn();
        var battle = new Battle(game, fighters: 20);
        battle.Fight(seconds: 5f);
        game.Watch(At(0f, -24f) + Vector3.Up * 7f, Middle);
        game.Picture("battle");
        battle.Fight(seconds: 9f);

        // Only people add to Deaths, not turrets or creatures, and the count spans both calls of
        // Fight, about 14 seconds in all.
        Assert.InRange(battle.Deaths, 3, int.MaxValue);
    }
}
