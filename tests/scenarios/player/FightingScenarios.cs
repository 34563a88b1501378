/*
 * Plays out fights and special abilities in the running game through key presses, mouse clicks and
 * turns of the view, then checks health, ragdolls and cameras. Each test starts its own game,
 * spawns its opponents at a measured distance and runs time until an effect shows or a limit is
 * passed. Loops that wait for a hit are bounded, as a single blow may miss. Positions of fallen
 * people are read from ragdoll bodies, which stay true while someone lies on the ground.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Props;
using Tarnwick.Data.Weapons;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;

public sealed class FightingScenarios
{
    [Scenario("player-fights")]
    public void PunchesAndKicksMakeSomeoneReactBruiseFallAndDie()
    {
        using var game = PlayedGame.StartIn("Plane");
        game.WalkTo(game.Ahead(-4f));
        Humanoid victim = game.Spawn<Humanoid>(CharactersContent.Burglar, InFrontOf(game.Player, 0.95f));
        game.Run(0.5f);

        game.Press(MouseButton.Left);
        // Ends as soon as the punch has cost health, so that the reaction is caught while it is
        // still playing.
        game.RunUntil(() => victim.HealthContainer.CurentHealth < Humanoid.ReferenceHealth, seconds: 1f);
        Assert.True(victim.IsAnyHitReactActionPlaying() || victim.IsRagdollFalling);
        game.Picture("punch");

        bool hasFallenAlive = false;
        // Notes a fall that happened before death. The flag is kept with |=, so the final, deadly
        // fall cannot clear it.
        victim.RagdollLoseBalance += () => hasFallenAlive |= !victim.IsDead;
        for (int blow = 0; blow < 40 && !victim.IsDead; blow++)
        {
            game.Run(0.9f);
            // Someone lying down is given time to rise, so that the next blow meets them standing.
            if (victim.IsRagdollFalling && !victim.IsDead)
                WalkingScenarios.WaitUntilUp(game, victim);

            game.WalkTo(PlayedGame.PositionOf(victim), within: 1.3f);
            // Look turns by a difference and not to an absolute angle, hence the shortest turn
            // from the present yaw to the direction between the two heads.
            game.Look(Maths.DeltaAngle(game.View.Angles.Y, Quaternion.Looking(HeadOf(victim) - HeadOf(game.Player)).Angles.Y));
            game.Hold(Key.W, seconds: 0.15f);
            // Two blows with F are followed by one with Z: blows 0 and 1 use F, blow 2 uses Z, and
            // so on.
            game.Press(blow % 3 == 2 ? Key.Z : Key.F);
        }

        Assert.True(victim.IsDead && hasFallenAlive);
        Assert.False(victim._skinMeshRenderer!.Paint.IsEmpty);
        // The victim never costs the player any health, not even by falling against them.
        Assert.Equal(Humanoid.ReferenceHealth, game.Player.HealthContainer.CurentHealth);
        game.Run(6f);
        game.LookAt(HeadOf(victim));
        game.Picture("dead");
        Assert.InRange(HeadOf(victim).Y, 0f, 0.5f);
    }

    [Theory]
    [InlineData(Key.F)]
    [InlineData(Key.Z)]
    public void SteadyBlowsOnTheRunReachSomeone(Key blow)
    {
        using var game = PlayedGame.StartIn("Plane");
        Humanoid victim = game.Spawn<Humanoid>(CharactersContent.Burglar, game.Ahead(3f));
        game.LookAt(victim.PositionToAimAt());
        // The key stays down through the whole loop, so the blows are struck on the move.
        game.KeyDown(Key.W);
        for (int tap = 0; victim.HealthContainer.CurentHealth == Humanoid.ReferenceHealth; tap++)
        {
            // Serves as the time limit: 16 taps, 0.15 s apart, must be enough to land one.
            Assert.InRange(tap, 0, 15);
            game.Press(blow);
            game.Run(0.15f);
        }
    }

    /// <summary>
    /// Tries a key in both combat modes, with and without a bat, and once at 10 frames a second,
    /// where a frame lasts 0.1 s and a quick swing spans few of them. Victims stand, are tiny or
    /// lie down, and each state comes up twice.
    /// </summary>
    [Theory]
    [InlineData(Key.F, false)]
    [InlineData(Key.F, true)]
    [InlineData(Key.Z, false)]
    [InlineData(Key.F, true, true)]
    [InlineData(Key.F, true, true, 10)]
    public void BlowsReachEveryoneAheadAndFlingNobodyFar(Key blow, bool aims, bool isArmed = false, int framesASecond = 60)
    {
        using var game = PlayedGame.StartIn("Plane");
        game.FrameLength = 1f / framesASecond;
        if (isArmed)
            game.PickUp(MeleeWeapons.Bat);

        foreach (string foe in (string[])["stands", "is a gnome", "lies", "stands", "is a gnome", "lies"])
        {
            // Moves on and turns by a quarter between victims, so the blows are struck from new
            // places and in new directions.
            game.Hold(Key.W, seconds: 0.3f);
            game.Run(0.4f);
            game.Look(yaw: 90f);
            // The bat reaches further, so its victim is put 1.6 away instead of 0.9.
            Humanoid victim = game.Spawn<Humanoid>(CharactersContent.Burglar, game.Ahead(isArmed ? 1.6f : 0.9f), yaw: 90f);
            if (foe == "is a gnome")
                victim.SetSize(HumanoidSize.Gnome);
            else if (foe == "lies")
                victim.LoseBalance(canGetUp: false);

            game.Run(2f);
            // The key toggles the mode, so it is pressed only if the present mode is not the
            // wanted one.
            if (aims != (game.Player.CombatMode == CombatMode.Concentrated))
                game.Press(Key.V);

            // Taken from the ragdoll's anchor after it has settled, so the distance below is what
            // the blow alone has added.
            Vector3 place = victim.RagdollAnimator.Anchor.Body.Position;
            game.Press(blow);
            game.Run(2.5f);
            Assert.True(victim.HealthContainer.CurentHealth < Humanoid.ReferenceHealth, $"The blow missed someone who {foe}.");
            Assert.InRange(Vector3.Distance(victim.RagdollAnimator.Anchor.Body.Position, place), 0f, 12f);
            victim.DestroySelf();
        }
    }

    [Fact]
    public void AKickMeetsWhateverSmallThingIsLookedAt()
    {
        using var game = PlayedGame.StartIn("Plane");
        game.Look(yaw: 180f);
        for (int kick = 0; kick < 6; kick++)
        {
            InteractableObject cone = game.Spawn(Clutter.TrafficCone, game.Ahead(0.9f));
            Vector3 place = cone.Transform.Position;
            // The view is turned down onto the cone's centre of mass, since a kick straight ahead
            // is not what this test is about.
            game.LookAt(cone.Rigidbody!.WorldCenterOfMass);
            game.Press(Key.Z);
            game.Run(1.2f);
            Assert.True(Vector3.Distance(cone.Transform.Position, place) > 1f);
            cone.DestroySelf();
        }
    }

    [Scenario("player-bleeds")]
    public void LosingAnArmLeavesAWoundThatDripsUntilItsOwnerDies()
    {
        using var game = PlayedGame.StartIn("Plane");
        Humanoid player = game.Player;
        game.Look(yaw: 130, pitch: 10);
        player.DetachLeftArm();
        game.Run(1.5f);
        game.Picture("wound");
        Assert.False(player._skinMeshRenderer!.Paint.IsEmpty);
        Assert.Contains(player.GetAllInChildren<ParticleEmitter>(), emitter => emitter.IsPlaying);
        Assert.True(player.InjuryLimbs[0].SkinnedMeshRenderer!.IsRunning);

        // Nothing strikes the player here, so within these 40 seconds the wound itself must be
        // fatal.
        game.RunUntil(() => player.IsRagdollDead, seconds: 40f);
        game.Run(2f);
        game.Picture("bled-out");
        Assert.True(player.RagdollCamera.IsRunning);
        Assert.InRange(HeadOf(player).Y, 0f, 0.5f);
    }

    [Scenario("player-giant")]
    public void AGiantWalksFightsAndFalls() => WalkFightAndFall(HumanoidSize.Giant);

    [Scenario("player-gnome")]
    public void AGnomeWalksFightsAndFalls() => WalkFightAndFall(HumanoidSize.Gnome);

    /// <summary>
    /// Goes through the hero's abilities in turn. The flight comes first and must end on the
    /// ground, since the dash, the carrying and the possession start from there.
    /// </summary>
    [Scenario("player-super-human")]
    public void TheSuperHumanFliesDashesCarriesAndPossesses()
    {
        using var game = PlayedGame.StartIn("Plane");
        Humanoid hero = game.Spawn<Humanoid>(CharactersContent.SuperHuman, game.Ahead(-5f), yaw: 180f);
        game.TakeControlOf(hero);
        Assert.True(game.Sees("Fly") && game.Sees("Boost") && game.Sees("My body"));
        Fly(game, hero);

        Humanoid struck = game.Spawn<Humanoid>(CharactersContent.Punk, game.Ahead(0f, right: 5f));
        game.LookAt(PlayedGame.PositionOf(struck) + Vector3.Up);
        // A distance of 0 gives the place of whoever is controlled, here the hero, so the later
        // comparison measures the dash.
        Vector3 start = game.Ahead(0f);
        game.Press(MouseButton.Left);
        game.RunUntil(() => struck.IsRagdollFalling, seconds: 1.5f);
        game.Run(0.1f);
        game.Picture("dash");
        Assert.True(Vector3.Distance(start, game.Ahead(0f)) > 2.5f);
        game.Run(1f);

        Humanoid carried = Approach(game, hero, "GRANNY", CharactersContent.Granny);
        game.Picture("actions");
        // Approach has left the list of actions open, and this key chooses from it.
        game.Press(Key.G);
        Assert.True(WalkingScenarios.Travel(game, Key.W, seconds: 1f).Length() > 2f);
        game.Picture("carrying");
        Assert.InRange(Vector3.Distance(HeadOf(carried), HeadOf(hero)), 0f, 1.8f);
        game.Press(Key.P);
        // Being thrown shows as a growing distance between the two heads, which was at most 1.8
        // while carrying.
        game.RunUntil(() => Vector3.Distance(HeadOf(carried), HeadOf(hero)) > 6f, seconds: 2.5f);
        game.Run(0.5f);

        Humanoid possessed = Approach(game, hero, "CHEF", CharactersContent.Chef);
        game.Look(pitch: -40);
        // The key is held on purpose while control passes to the other body. The hero gets no
        // release of it, so the lasers have to go out with the change itself.
        game.KeyDown(Key.J);
        game.Run(0.05f);
        Assert.True(hero._lasersRoot!.IsActive);
        game.Press(Key.H);
        Assert.Same(possessed, game.Controlled);
        Assert.False(hero._lasersRoot!.IsActive, "The lasers stayed on.");
        game.KeyUp(Key.J);

        game.Press(Key.L);
        Assert.Same(game.Player, game.Controlled);
    }

    [Scenario("player-rope")]
    public void TheClimberHangsFromARopeAndLetsGo()
    {
        using var game = PlayedGame.StartIn("Plane");
        Humanoid climber = game.Spawn<Humanoid>(CharactersContent.Climber, game.Ahead(3f));
        new SceneObject("Beam") { Layer = Layers.Wall, Transform = { Position = game.Ahead(8f) + Vector3.Up * 8f } }
            .Add(new Engine.Physics.BoxCollider { Size = new Vector3(10f, 3f, 3f) });
        game.TakeControlOf(climber);
        Assert.True(game.Sees("Rope"));

        // The climber stands 3 ahead of the player and the beam 8, so 5 ahead of the climber, at a
        // height of 8, is the beam's middle.
        game.LookAt(game.Ahead(5f) + Vector3.Up * 8f);
        game.Press(Key.RightBracket);
        game.Run(1.5f);
        game.Picture("swinging");
        Assert.True(climber.Require<RopeSwingTest>().IsAttached);

        // The same key lets go again; the climber may then drop and has to end on their feet.
        game.Press(Key.RightBracket);
        WalkingScenarios.WaitUntilUp(game, climber);
    }

    /// <summary>
    /// Runs one course for both sizes, with limits that follow the body's scale. Heights grow in
    /// proportion to it, while the distance walked grows with its square root. At a scale of 4 the
    /// walk must cover 6 to 28 and the head must be 5.4 to 6.8 up.
    /// </summary>
    private static void WalkFightAndFall(HumanoidSize size)
    {
        using var game = PlayedGame.StartIn("Plane");
        Humanoid body = game.Spawn<Humanoid>(
            size == HumanoidSize.Giant ? CharactersContent.Barbarian : CharactersContent.GardenGnome, game.Ahead(-8f), yaw: 180f);
        body.SetSize(size);
        game.TakeControlOf(body);
        game.Look(yaw: 180);
        float scale = body.Scale;
        Assert.InRange(WalkingScenarios.Travel(game, Key.W, seconds: 2f).Length(), 3f * MathF.Sqrt(scale), 14f * MathF.Sqrt(scale));
        Assert.InRange(HeadOf(body).Y / scale, 1.35f, 1.7f);
        game.Run(0.5f);

        // The gap grows with the attacker's reach: 0.9 at a scale of 1, and 2.85 at a scale of 4.
        Humanoid victim = game.Spawn<Humanoid>(CharactersContent.Soldier, InFrontOf(body, 0.25f + 0.65f * scale));

        // Which kick comes is a matter of chance, and a giant's round one passes overhead.
        for (int tap = 0; victim.HealthContainer.CurentHealth == Humanoid.ReferenceHealth && !victim.IsRagdollFalling; tap++)
        {
            // Stops the test after 101 taps, about ten seconds, if no kick has landed.
            Assert.InRange(tap, 0, 100);
            game.Press(Key.Z);
            game.Run(0.1f);
        }

        game.Picture("kick");
        game.Run(1.5f);

        // Or the body might come to rest on whom it has felled.
        victim.DestroySelf();
        // Makes the body fall by itself, so that getting up is tested without an opponent's help.
        game.Press(Key.N);
        game.RunUntil(() => HeadOf(body).Y < 0.4f * scale, seconds: 3f);
        game.Picture("down");
        WalkingScenarios.WaitUntilUp(game, body);
        Assert.InRange(HeadOf(body).Y / scale, 1.35f, 1.7f);
    }

    /// <summary>
    /// Takes the hero up, along and down again, and leaves them standing. The pitches are
    /// differences: from a level view they lead to -25, 0, 50 and at last 10, where negative means
    /// upwards.
    /// </summary>
    private static void Fly(PlayedGame game, Humanoid hero)
    {
        game.Look(yaw: 180, pitch: -25);
        game.Press(Key.E);
        Assert.True(hero.FlyMovementCamera.IsRunning);
        game.KeyDown(Key.W);
        game.Run(1.5f);
        // Measured before boosting, as the boost is judged against it and not against a fixed
        // speed.
        float cruise = hero.Rigidbody.Velocity.Length();
        Assert.True(game.Ahead(0f).Y > 3f);

        game.Look(pitch: 25);
        game.KeyDown(Key.LeftShift);
        game.Run(1f);
        game.Picture("boosting");
        Assert.True(hero.Rigidbody.Velocity.Length() > cruise * 1.5f);
        game.KeyUp(Key.LeftShift);

        game.Look(pitch: 50);
        // Flying steeply down with the key still held must end in walking once the ground is met.
        game.RunUntil(() => hero.MovementType == MovementType.Walking);
        game.KeyUp(Key.W);
        game.Look(pitch: -40);
        game.Picture("landed");
        game.Run(1.5f);
        Assert.True(hero.FreeLookCamera.IsRunning && !hero.IsRagdollFalling);
        Assert.InRange(game.Ahead(0f).Y, -0.1f, 0.1f);
    }

    /// <summary>Puts someone within reach and opens what can be done with them.</summary>
    private static Humanoid Approach(PlayedGame game, Humanoid hero, string entry, CharacterEntity who)
    {
        // Stands them slightly to the right of the hero and not straight ahead. The list of
        // actions is still open on return, and callers rely on that.
        Humanoid other = game.Spawn<Humanoid>(who, InFrontOf(hero, 1.1f) + hero.Animator.Transform.Right * 0.6f);
        game.WaitFor(entry);
        game.Press(Key.G);
        game.WaitFor("Take control");
        return other;
    }

    /// <summary>
    /// Uses the animated figure's facing, which may differ from the direction in which the camera
    /// looks.
    /// </summary>
    private static Vector3 InFrontOf(Humanoid person, float metres) =>
        PlayedGame.PositionOf(person) + person.Animator.Transform.Forward * metres;

    /// <summary>
    /// Reads the physical body of the head, so the height is right for someone standing, falling or
    /// lying.
    /// </summary>
    private static Vector3 HeadOf(Humanoid person) => person.RagdollAnimator.Bone(HumanBone.Head)!.Body.Position;
}
