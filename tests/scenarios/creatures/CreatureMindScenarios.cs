/*
 * Lets creatures act on their own graphs against bystanders, giants, cars and each other, and
 * checks how each encounter ends. Scenes are laid out as offsets from Field, mostly along Z, so a
 * creature's progress can be read from its Z position. Bystander supplies victims with their AI
 * off, who stay where they are put. Most steps wait for a state with RunUntil instead of a fixed
 * time, and the next step builds on that state. Where a scenario ends in such a wait, the wait is
 * its final check.
 */
namespace Tarnwick.Scenarios.Creatures;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Creature.Base;
using CodeBase.Gameplay.Entities.Creatures;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;
using static Tarnwick.Data.Creatures.CreaturesContent;

/// <summary>What creatures do when they are left to themselves, out of the player's sight.</summary>
public sealed class CreatureMindScenarios
{
    private static readonly Vector3 Field = new(0f, 0f, -70f);

    [Scenario("creatures-predator")]
    public void ThePredatorSeizesChewsSpitsOutAndTakesTheNext()
    {
        using var game = PlayedGame.StartIn();
        (Humanoid first, Humanoid second) = (Bystander(game, 0f, 12f), Bystander(game, -14f, 10f));
        Creature gnasher = game.Spawn<Creature>(Gnasher, Field);
        CreatureBiter jaws = gnasher.Biter!;
        game.Watch(Field + new Vector3(5f, 2f, 16f), Field + new Vector3(0f, 1.6f, 9.5f));
        // The first bystander stands 12 m away, so the picture shows the predator with at least 5
        // m behind it and its victim still ahead.
        game.RunUntil(() => gnasher.Transform.Position.Z > Field.Z + 5f);
        game.Picture("chasing");

        game.RunUntil(() => jaws.GrabBeing == first);
        // GrabBeing names the victim before the joint is sure to exist, hence a second wait. The
        // loop below reads GrabMainJoint without a null check.
        game.RunUntil(() => jaws.GrabMainJoint is not null);
        // The distance is checked after each of 45 frames, so a grip that slips for a moment and
        // closes again fails as well.
        for (int frame = 0; frame < 45; frame++)
        {
            game.RunFrames();
            Assert.InRange(Vector3.Distance(jaws.GrabMainJoint!.ConnectedBody!.Position, jaws.GrabRigidbody.Position), 0f, 0.1f);
        }

        game.Picture("seized");
        game.RunUntil(() => !jaws.GrabIsActive);
        game.Run(0.7f);
        game.Picture("spat-out");
        Assert.True(first.IsDead && first.IsRagdollDead);
        Assert.Equal(3, first.InjuryLimbs.Count(limb => limb.Detached));
        // After the release the pair must be able to collide again. If it stayed ignored, the
        // predator would pass through this body from then on.
        Assert.False(PhysicsWorld.IsPairIgnored(gnasher.Require<Collider>(), first.RagdollColliders[0]));

        game.RunUntil(() => jaws.GrabBeing == second);
        game.Run(0.5f);
        // The victim vanishes while it is still held. The jaws must notice within a tenth of a
        // second that they hold nothing.
        second.DestroySelf();
        game.Run(0.1f);
        Assert.False(jaws.GrabIsActive);
    }

    [Fact]
    public void ThePredatorGoesRoundAWallAndWhoeverItHasBittenBleedsOutAfterIt()
    {
        using var game = PlayedGame.StartIn();
        var wall = new SceneObject("Wall") { Layer = Layers.Wall };
        // The wall stands halfway between the two and reaches 6 m to either side of the straight
        // line, from the ground to a height of 4 m, so the predator has to go round an end.
        wall.Add(new BoxCollider { Center = Field + new Vector3(0f, 2f, 6f), Size = new Vector3(12f, 4f, 0.5f) });
        Humanoid person = Bystander(game, 0f, 12f);
        Creature gnasher = game.Spawn<Creature>(Gnasher, Field);
        game.RunUntil(() => gnasher.Biter!.GrabMainJoint is not null);

        // It may have bitten off an arm, from which nobody dies.
        person.DetachLeftLeg();
        gnasher.ForceKill();
        game.Run(2f);
        // With its captor dead the person must have dropped: the anchor is no higher than 1.5 m
        // and no joint is left in the jaws.
        Assert.InRange(person.RagdollAnimator.Anchor.Body.Position.Y, 0f, 1.5f);
        Assert.Empty(gnasher.Biter!.GrabJoints);
        game.RunUntil(() => person.IsRagdollDead, seconds: 12f);
    }

    [Fact]
    public void JawsHoldACarcassByTheBodyWhereverItsHeadLies()
    {
        using var game = PlayedGame.StartIn();
        Creature carcass = game.Spawn<Creature>(Shardling, Field);
        carcass.DetachAll();
        CreatureBiter jaws = game.Spawn<Creature>(Gnasher, Field + Vector3.Back * 9f).Biter!;
        // The head has come off with DetachAll, so it can be laid right in the jaws while the body
        // stays 9 m away. This separates holding the head from holding the body.
        carcass.RagdollAnimator.Core.Bones.Single(bone => bone.SceneObject.Name == "head body").Body.Position = jaws.GrabRigidbody.Position;
        game.RunSteps();
        Assert.False(jaws.TryBite());

        jaws.TryGrab(carcass);
        game.RunUntil(() => jaws.GrabMainJoint is not null);
        // The anchor has to be brought to the jaws from 9 m off. Had they taken hold of the loose
        // head beside them, this distance would still be large.
        Assert.InRange(Vector3.Distance(carcass.RagdollAnimator.Anchor.Body.Position, jaws.GrabRigidbody.Position), 0f, 1f);
    }

    [Scenario("creatures-prey")]
    public void PreyRunsFromWhoeverComesCloseAndCanStillBeCaught()
    {
        using var game = PlayedGame.StartIn();
        Humanoid person = Bystander(game, 0f, 2f);
        Creature nibbet = game.Spawn<Creature>(Nibbet, Field);
        // From 2 m to beyond 11 m within 5 seconds takes an average of at least 1.8 m a second, so
        // a slow drift away is not enough.
        game.RunUntil(() => Vector3.Distance(nibbet.Transform.Position, person.Transform.Position) > 11f, seconds: 5f);

        person.DestroySelf();
        game.Spawn(Gnasher, nibbet.Transform.Position + Vector3.Right * 9f);
        game.RunUntil(() => nibbet.IsHealthEnded && nibbet.IsRagdollDead, seconds: 20f);
    }

    [Scenario("creatures-bomb")]
    public void TheBombWalksUpToSomeoneAndGoesOff()
    {
        using var game = PlayedGame.StartIn();
        Humanoid person = Bystander(game, 0f, 7f);
        Creature bug = game.Spawn<Creature>(Fusebug, Field);
        game.Watch(Field + new Vector3(4f, 1.3f, 8f), Field + new Vector3(0f, 0.8f, 5.5f));
        game.RunUntil(() => bug.Transform.Position.Z > Field.Z + 5f);
        game.Picture("closing-in");

        // The bystander is checked as soon as the bug is gone, with no further time run, so the
        // blast must have killed him by then.
        game.RunUntil(() => !bug.IsAlive());
        Assert.True(person.IsDead);
    }

    [Scenario("creatures-fragile")]
    public void TheFragileMonsterCutsPeopleDownAndShattersWhenItIsThrown()
    {
        using var game = PlayedGame.StartIn();
        Humanoid person = Bystander(game, 0f, 6f);
        Creature shardling = game.Spawn<Creature>(Shardling, Field);
        game.Watch(Field + new Vector3(4f, 1.6f, 7f), Field + new Vector3(0f, 1f, 5f));
        game.RunUntil(() => person.HealthContainer.CurentHealth < 100);
        game.Run(0.2f);
        game.Picture("slashing");
        Assert.False(shardling.IsHealthEnded);

        // Its victim would cushion the fall.
        person.DestroySelf();
        shardling.TryRagdoll();
        game.Run(1f);
        // A plain collapse from standing is the counterpart to the throw below: falling over must
        // be survived, so what shatters the monster later is the height.
        Assert.False(shardling.IsHealthEnded);

        // From 20 m one in a hundred comes down limb by limb, each too lightly.
        shardling.RagdollAnimator.PushAll(new Vector3(0f, 27f, 4f));
        game.RunUntil(() => shardling.IsHealthEnded, seconds: 6f);
        Assert.All(shardling.InjuryLimbs, limb => Assert.True(limb.Detached));
        game.Run(0.4f);
        game.Picture("shattered");
    }

    [Fact]
    public void FragileMonstersSurviveEachOtherOnTheWayAndCutSomeoneWhoLies()
    {
        using var game = PlayedGame.StartIn();
        Humanoid person = Bystander(game, 0f, 15f);
        person.LoseBalance(canGetUp: false);
        // Range(-2, 5) yields -2 to 2, which places five monsters 2 m apart from x -4 to 4, close
        // enough to get in each other's way as they converge.
        Creature[] pack = [.. Enumerable.Range(-2, 5).Select(i => game.Spawn<Creature>(Shardling, Field + Vector3.Right * (2f * i)))];
        // The pack is examined when the first blow starts, after the shared run of about 15 m. The
        // wound itself may come up to 3 seconds later.
        game.RunUntil(() => pack.Any(shardling => shardling.HitAction!.IsPlaying));
        Assert.DoesNotContain(pack, shardling => shardling.IsHealthEnded);
        game.RunUntil(() => person.Health() < Humanoid.ReferenceHealth, seconds: 3f);
    }

    [Fact]
    public void AFragileMonsterMayRunIntoACarButACarThatDrivesIntoItShattersIt()
    {
        using var game = PlayedGame.StartIn();
        Creature shardling = game.Spawn<Creature>(Shardling, Field);
        Vehicle taxi = game.Spawn<Vehicle>(Cars.Taxi, Field + new Vector3(0f, 0.3f, 8f), yaw: 180f);
        shardling.Require<GraphOwner>().Stop();
        // With the graph stopped nothing steers the monster, so the scenario drives its movement
        // directly, straight at the taxi 8 m away.
        shardling.Movement.Move(Vector2.UnitY);
        game.Run(3f);
        // The monster has to be halted by the front of the car. Less than 4 m would mean it hardly
        // ran, and more than 6 m that it went through or over the taxi.
        Assert.InRange(shardling.Transform.Position.Z, Field.Z + 4f, Field.Z + 6f);
        Assert.False(shardling.IsHealthEnded);

        shardling.Stop();
        // The taxi is first sent away to gain a run-up: 8 m a second for half a second opens about
        // 4 m. Coming back at 10 it covers up to 5 m in the half second allowed.
        taxi.Require<Body>().Velocity = Vector3.Forward * 8f;
        game.Run(0.5f);
        taxi.Require<Body>().Velocity = Vector3.Forward * -10f;
        game.RunUntil(() => shardling.IsHealthEnded, seconds: 0.5f);
    }

    [Fact]
    public void ThePredatorBitesAGiantWhereHeStands()
    {
        using var game = PlayedGame.StartIn();
        Vector3 place = Field + Vector3.Forward * 14f;
        Humanoid giant = game.Spawn<Humanoid>(CharactersContent.Giant, place);
        Creature gnasher = game.Spawn<Creature>(Gnasher, Field);
        game.RunUntil(() => gnasher.Biter!.GrabBeing == giant);
        // The distance is taken to where the giant was spawned, not to where he is now, so the
        // predator must have come to him from 14 m away.
        Assert.InRange(Vector3.Distance(gnasher.Transform.Position, place), 0f, 4f);
    }

    [Fact]
    public void ThePredatorRisesFromAGiantsKickAndBitesBack()
    {
        using var game = PlayedGame.StartIn();
        Humanoid giant = game.Spawn<Humanoid>(CharactersContent.Giant, Field + Vector3.Forward * 9f, yaw: 180f);
        giant.ActivateAI();
        Creature gnasher = game.Spawn<Creature>(Gnasher, Field);
        game.RunUntil(() => gnasher.IsRagdollFalling);

        // He would go on kicking, and may win.
        giant.DeactivateAI();
        game.RunUntil(() => gnasher.Biter!.GrabBeing == giant, seconds: 20f);
    }

    [Fact]
    public void ABatHurtsThePredatorAndDoesNotFellIt()
    {
        using var game = PlayedGame.StartIn();
        Creature gnasher = game.Spawn<Creature>(Gnasher, Field);
        gnasher.Require<GraphOwner>().Stop();
        game.Spawn<Humanoid>(CharactersContent.Hooligan, Field + Vector3.Back * 7f).ActivateAI();
        game.RunUntil(() => gnasher._healthContainer.CurentHealth < 900);
        // A fall caused by the blow gets a moment to show before it is ruled out.
        game.Run(0.3f);
        Assert.False(gnasher.IsRagdollFalling);
    }

    [Scenario("creatures-flyer")]
    public void TheFlyerTakesOffCirclesLandsAndCanBeShotDown()
    {
        using var game = PlayedGame.StartIn();
        FlyingCreature bird = game.Spawn<FlyingCreature>(Kitewing, Field);
        game.RunUntil(() => bird.Transform.Position.Y > 9f, seconds: 20f);
        // Changing back to RootMotionMovement marks the landing. The second after it lets the bird
        // settle before its height is checked.
        game.RunUntil(() => bird.Movement is RootMotionMovement, seconds: 25f);
        game.Run(1f);
        Assert.InRange(bird.Transform.Position.Y, -0.05f, 0.1f);

        // Having been switched off must not leave it invulnerable.
        bird.Deactivate();
        bird.Activate();
        game.RunUntil(() => bird.Transform.Position.Y > 9f, seconds: 20f);
        // This knock-out happens in the air and must not be lasting: the bird has to come to rest
        // on the ground and then take off once more.
        bird.RagdollKnockout();
        game.RunUntil(() => !bird.IsRagdollFalling);
        Assert.InRange(bird.Transform.Position.Y, -0.05f, 0.1f);

        game.RunUntil(() => bird.Transform.Position.Y > 9f, seconds: 20f);
        bird.RagdollAnimator.Anchor.Require<DamageSender>().TakeDamage(new Damage(60f));
        // The fall is watched through the bones and not the Transform, since it is the ragdoll
        // that drops. Any one bone near the ground is enough.
        game.RunUntil(() => bird.RagdollAnimator.Bones.Any(bone => bone.Body.Position.Y < 0.5f), seconds: 4f);
        Assert.False(bird.IsFunctional());
    }

    [Fact]
    public void AMeleeOfEverythingWithRandomDeletionsLogsNoError()
    {
        using var game = PlayedGame.StartIn();
        ResourceEntity[] kinds =
            [Gnasher, Shardling, Fusebug, Mossback, Nibbet, Kitewing, CharactersContent.Citizen, CharactersContent.Chef];
        List<InteractableObject> crowd = [];
        // Eight kinds over 32 arrivals make four of each, spread over about 19 seconds. After
        // every second arrival one of the crowd is deleted at random, whatever it is doing.
        for (int arrival = 0; arrival < 32; arrival++)
        {
            Vector2 spot = Chance.InUnitCircle * 10f;
            crowd.Add(game.Spawn(kinds[arrival % kinds.Length], Field + new Vector3(spot.X, 0f, spot.Y)));
            game.Run(0.6f);
            // Those already gone are dropped first, so that Pick chooses among entities that still
            // exist.
            crowd.RemoveAll(entity => !entity.IsAlive());
            if (arrival % 2 == 1)
                Chance.Pick(crowd).DestroySelf();
        }

        // The last arrival has an odd index and is followed by a deletion, so the list can still
        // hold a destroyed entity and is filtered again.
        Assert.All(crowd.Where(entity => entity.IsAlive()), entity => Assert.InRange(entity.Transform.Position.Y, -0.5f, 30f));
    }

    /// <summary>
    /// Puts a citizen at an offset from Field, facing back towards it, and switches off his AI so
    /// that he neither flees nor fights.
    /// </summary>
    private static Humanoid Bystander(PlayedGame game, float x, float z)
    {
        Humanoid person = game.Spawn<Humanoid>(CharactersContent.Citizen, Field + new Vector3(x, 0f, z), yaw: 180f);
        person.DeactivateAI();
        return person;
    }
}
