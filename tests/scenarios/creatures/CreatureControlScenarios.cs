/*
 * Puts the player into a creature through the sandbox controls and measures how it answers: the
 * ground covered while W is held, its heading, what its attacks do, and how control returns to the
 * human body. TakeOver spawns the creature and hands it over, and Travel measures the distance.
 * Within a test the steps share one game, so each starts from the place, heading and movement left
 * by the one before. That is why pauses and trial runs stand between the measurements.
 */
namespace Tarnwick.Scenarios.Creatures;

using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Creature.Base;
using CodeBase.Gameplay.Entities.Creatures;
using CodeBase.Gameplay.Entities.Props;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Props;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Ragdolls;
using static Tarnwick.Data.Creatures.CreaturesContent;

/// <summary>The player as a creature, with keys and mouse.</summary>
public sealed class CreatureControlScenarios
{
    private static readonly Vector3 Field = new(0f, 0f, -70f);

    [Scenario("creatures-play-walker")]
    public void ThePlayerRunsBitesAndRoarsAsThePredator()
    {
        using var game = PlayedGame.StartIn();
        Humanoid own = game.Player;
        Creature gnasher = TakeOver<Creature>(game, Gnasher);
        // While the player is in control, the graph that otherwise moves the creature has to stand
        // still, or the two would steer against each other.
        Assert.False(gnasher.Require<GraphOwner>().IsPlaying || game.Sees("Restart"));

        // A roar has to end by itself, or nothing would move afterwards.
        game.Press(MouseButton.Right);
        game.Run(1.8f);

        // The first second goes on coming round from wherever it had wandered.
        Assert.InRange(Travel(game, gnasher, seconds: 1f), 1f, 7f);

        // It runs on while it bites.
        game.KeyDown(Key.W);
        game.Press(MouseButton.Left);
        Assert.InRange(Travel(game, gnasher, seconds: 2f), 12f, 15f);

        // A wall at its side does not keep it from turning back.
        var wall = new SceneObject("Wall") { Layer = Layers.Wall };
        // The wall takes the creature's own rotation and is 60 long, so it stays alongside
        // throughout the run.
        wall.Transform.SetPose(gnasher.Transform.PointToWorld(Vector3.Left * 2f), gnasher.Transform.Rotation);
        wall.Add(new BoxCollider { Size = new Vector3(0.5f, 6f, 60f) });
        // Kept from before the turn. A dot product of -0.9 or less means that the creature ends
        // within about 26 degrees of the opposite direction.
        Vector3 ahead = gnasher.Transform.Forward;
        game.KeyDown(Key.W);
        game.Run(0.5f);
        game.Look(yaw: -170f);
        game.Run(2f);
        game.KeyUp(Key.W);
        Assert.InRange(Vector3.Dot(gnasher.Transform.Forward, ahead), -1f, -0.9f);
        wall.Destroy();

        game.Run(0.8f);
        Humanoid victim = game.Spawn<Humanoid>(CharactersContent.Chef, gnasher.Transform.PointToWorld(Vector3.Forward * 2.6f));
        game.Press(MouseButton.Left);
        game.Hold(Key.D, seconds: 1.6f);
        game.Picture("carrying");
        Assert.Same(victim, gnasher.Biter!.GrabBeing);
        // Holding the victim on paper is not enough: its body has to hang close to the part that
        // grips it, even after the creature has moved for 1.6 seconds.
        Assert.InRange(Vector3.Distance(victim.RagdollAnimator.Anchor.Body.Position, gnasher.Biter.GrabRigidbody.Position), 0f, 0.8f);
        game.Press(Key.G);
        Assert.False(gnasher.Biter.GrabIsActive);

        game.Press(Key.L);
        game.RunUntil(() => game.Controlled == own);
        // Once the player has left, the creature's own behaviour must take over again.
        Assert.True(gnasher.Require<GraphOwner>().IsPlaying);

        // The slasher runs on as well, and stays with whom it meets.
        gnasher.DestroySelf();
        victim.DestroySelf();
        Creature shardling = TakeOver<Creature>(game, Shardling);
        // The result is dropped on purpose: this second just lets the shardling come round and get
        // up to speed before it is measured.
        Travel(game, shardling, seconds: 1f);
        game.KeyDown(Key.W);
        game.Press(MouseButton.Left);
        Assert.InRange(Travel(game, shardling, seconds: 1f), 3.3f, 4.2f);

        // A slash in the air does not stop it where it lands.
        game.KeyDown(Key.W);
        game.Press(Key.Space);
        game.Run(1f);
        game.Press(MouseButton.Left);
        Assert.InRange(Travel(game, shardling, seconds: 1f), 3.3f, 4.2f);
        victim = game.Spawn<Humanoid>(CharactersContent.Chef, shardling.Transform.PointToWorld(Vector3.Forward * 3f));
        // W stays down between the clicks, so the shardling follows a victim that is thrown back
        // by a hit.
        game.KeyDown(Key.W);
        for (int click = 0; click < 4; click++)
        {
            game.Press(MouseButton.Left);
            game.Run(0.5f);
        }

        Assert.True(victim.IsDead);

        // The body does not hold it up.
        game.Press(MouseButton.Left);
        Assert.InRange(Travel(game, shardling, seconds: 1f), 3f, 4.2f);

        // Things break as well.
        game.Run(0.5f);
        DestructibleObject crate = game.Spawn<DestructibleObject>(Breakables.Crate, shardling.Transform.PointToWorld(Vector3.Forward * 1.4f));
        for (int click = 0; click < 3; click++)
        {
            game.Press(MouseButton.Left);
            game.Run(1f);
        }

        Assert.True(crate.IsDemolished);
    }

    [Scenario("creatures-play-animal")]
    public void ThePlayerRunsLiesDownAndFlopsAsTheAnimal()
    {
        using var game = PlayedGame.StartIn();
        Animal ram = TakeOver<Animal>(game, Mossback);
        Assert.InRange(Travel(game, ram, seconds: 2f), 15f, 19f);
        game.Picture("running");

        game.Press(Key.C);
        game.Run(0.5f);
        // W is held here too, but a creature that is lying down may hardly move. The second C gets
        // it up again.
        Assert.InRange(Travel(game, ram, seconds: 0.5f), 0f, 0.1f);
        game.Press(Key.C);

        foreach (ResourceEntity kind in new[] { CharactersContent.Chef, Nibbet })
        {
            Being victim = game.Spawn<Being>(kind, ram.Transform.PointToWorld(new Vector3(1f, 0f, 1.6f)));
            // Without its graph the victim stays where it was put, so a miss cannot be blamed on
            // its walking away.
            victim.Require<GraphOwner>().Stop();
            game.Run(0.3f);
            game.LookAt(victim.RagdollAnimator.Anchor.Body.Position);
            game.Press(MouseButton.Left);
            // The short limit ties the fall to this attack.
            game.RunUntil(() => victim.RagdollAnimator.IsDown, seconds: 0.5f);
            game.Run(1f);
        }

        // Knocked over in mid-attack, it must still be able to move once it is up.
        game.Press(MouseButton.Left);
        game.Run(0.1f);
        // Makes sure that the attack is still running when N knocks the animal over, since
        // otherwise the case would not be tested.
        Assert.True(ram.IsPerformingAction);
        game.Press(Key.N);
        // It must first be seen to go down. Waiting just for it to be up would succeed at once,
        // before the fall had begun.
        game.RunUntil(() => ram._ragdollAnimator.IsDown);
        game.RunUntil(() => !ram._ragdollAnimator.IsDown);
        Assert.InRange(Travel(game, ram, seconds: 2f), 14f, 19f);

        game.Press(Key.Equals);
        game.RunUntil(() => game.Controlled is Humanoid);
    }

    [Scenario("creatures-play-flyer")]
    public void ThePlayerTakesOffClimbsAndLandsAsTheFlyer()
    {
        using var game = PlayedGame.StartIn();
        FlyingCreature bird = TakeOver<FlyingCreature>(game, Kitewing);
        game.Look(yaw: 180f);
        game.Press(Key.E);
        game.Run(1f);
        // This view rises 60 for every 90 along the ground, so a bird that follows it gains 6 in
        // height for 9 forward.
        game.LookAt(game.View.Position + new Vector3(0f, 60f, -90f));

        // It has wandered to any heading, and first has to come round.
        game.KeyDown(Key.W);
        game.Run(1.5f);
        float height = bird.Transform.Position.Y;
        game.Run(1f);
        game.KeyUp(Key.W);
        Assert.Equal(6f, bird.Transform.Position.Y - height, 0.5f);
        game.LookAt(game.View.Position + new Vector3(0f, -5f, -10f));
        game.KeyDown(Key.W);
        game.Run(0.5f);
        game.Picture("flying");

        // The change of movement marks the landing; W is held until then, so that the bird flies
        // down along the view.
        game.RunUntil(() => bird.Movement is RootMotionMovement);
        game.KeyUp(Key.W);
        game.Press(Key.L);
        game.RunUntil(() => game.Controlled is Humanoid);
    }

    [Fact]
    public void WhoeverIsLetGoAtAWallStaysOnThisSideOfIt()
    {
        using var game = PlayedGame.StartIn();
        Creature gnasher = TakeOver<Creature>(game, Gnasher);
        // Uses the heading of the view and not the creature's, because W and the attack go where
        // the player looks, and the creature may have wandered to another heading.
        var ahead = new Pose(gnasher.Transform.Position, Quaternion.FromAngles(0f, game.View.Angles.Y, 0f));
        Humanoid victim = game.Spawn<Humanoid>(CharactersContent.Chef, ahead * (Vector3.Forward * 2.6f));
        game.Press(MouseButton.Left);
        // The wall is added after the grip is complete, so the victim is carried up to it and does
        // not start behind it.
        game.RunUntil(() => gnasher.Biter!.GrabMainJoint is not null);

        var wall = new SceneObject("Wall") { Layer = Layers.Wall };
        wall.Transform.SetPose(ahead * (Vector3.Forward * 7f), ahead.Rotation);
        wall.Add(new BoxCollider { Size = new Vector3(30f, 8f, 0.3f) });
        game.Hold(Key.W, seconds: 2f);
        game.Press(Key.G);
        game.Run(1f);
        // The wall faces the way the creature ran, so negative Z in its space is the near side. A
        // victim pushed through it would come out positive.
        Assert.InRange(wall.Transform.PointToLocal(victim.RagdollAnimator.Anchor.Body.Position).Z, -2f, -0.2f);
    }

    [Fact]
    public void UnderALowCeilingTheViewStaysClearOfIt()
    {
        using var game = PlayedGame.StartIn();
        TakeOver<Creature>(game, Gnasher);
        var ceiling = new SceneObject("Ceiling") { Layer = Layers.Wall };
        // At a centre of 3.1 and a thickness of 0.2, the underside is at 3. The view may rise to
        // 2.8 at most, which keeps it clear of the slab.
        ceiling.Add(new BoxCollider { Center = Field + Vector3.Up * 3.1f, Size = new Vector3(60f, 0.2f, 60f) });
        // Look turns by an amount, so the present pitch is taken off first. DeltaAngle makes it
        // signed: at 350 it gives -10, the turn is 15, and the view ends at 5.
        game.Look(pitch: 5f - Maths.DeltaAngle(0f, game.View.Angles.X));
        game.Hold(Key.W, seconds: 1f);
        Assert.InRange(game.View.Position.Y, 2f, 2.8f);
    }

    [Fact]
    public void LosingTheBodyGivesThePlayerTheirOwnBackAndLeavesNoCamera()
    {
        using var game = PlayedGame.StartIn();
        foreach (ResourceEntity kind in new[] { Mossback, Kitewing, Fusebug })
        {
            InteractableObject body = game.Spawn(kind, Field);
            // Fetched before the body is lost, when it can still be found through it. Inactive
            // ones are included, since the player is not in control yet.
            VirtualCamera camera = body.GetInChildren<VirtualCamera>(includeInactive: true)!;
            game.TakeControlOf(body);
            game.Run(0.2f);
            // The fusebug loses its body through its own action on F, the other two by being
            // destroyed from outside.
            if (kind == Fusebug)
                game.Press(Key.F);
            else
                body.SceneObject.Destroy();

            game.RunUntil(() => game.Controlled is Humanoid);
            game.RunFrames(2);
            Assert.False(camera.IsAlive() || body.IsAlive());
        }
    }

    private static T TakeOver<T>(PlayedGame game, ResourceEntity kind) where T : InteractableObject
    {
        T body = game.Spawn<T>(kind, Field);
        game.EnterSandboxMode();
        game.Press(Key.V);
        // Looks at the centre of the creature's body as it is now, so that G finds it even if it
        // has moved since it was spawned.
        game.FlyTo(Field + new Vector3(0f, 2f, -5f), body.Require<RagdollRig>().Anchor.Body.WorldCenterOfMass);
        game.Press(Key.G);
        game.Run(0.5f);
        Assert.Same(body, game.Controlled);
        return body;
    }

    private static float Travel(PlayedGame game, InteractableObject body, float seconds)
    {
        // Measures the straight line from start to end, so a curve or a turn on the way gives less
        // than the path covered. Tests let a creature come round first for that reason.
        Vector3 start = body.Transform.Position;
        game.Hold(Key.W, seconds);
        return Vector3.Distance(start, body.Transform.Position);
    }
}
