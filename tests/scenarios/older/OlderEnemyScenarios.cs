/*
 * Stages fights with enemies, creatures, waves and a cannon, and plays the flat older-2d scene, to
 * check who is hurt, who dies and who is in control. Each test opens its own game and disposes of
 * it at the end, so nothing is kept in fields. Most waits poll IsHurt or a similar state while the
 * game runs, and events are counted by handlers attached before the action. Team supplies the side
 * and temper of those who are to fight.
 */
namespace Tarnwick.Scenarios.Older;

using Game.DamageSystem;
using Game.InteractiveSystem;
using Tarnwick.Data.Older;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using ResourceEntity = Game.Older.ResourceEntity;

public sealed class OlderEnemyScenarios
{
    private static readonly Vector3 Spot = new(8f, 0f, -20f);

    [Scenario("older-teams")]
    public void TeamsFightEachOtherWhileABystanderRuns()
    {
        using var game = PlayedGame.StartAt("older-plane");
        // The gunman looks along X at the victim 8 units away, who looks back. The brawler is of
        // the victim's team and comes from behind, so the gunman has two enemies.
        RagdollCharacterController gunman = game.SpawnCharacter(OlderCharacters.Gunman, Spot + Vector3.Left * 5f, 90f, Team(SpawnTeam.Red));
        RagdollCharacterController victim =
            game.SpawnCharacter(OlderCharacters.Dummy, Spot + Vector3.Right * 3f, 270f, Team(SpawnTeam.Blue));
        RagdollCharacterController brawler =
            game.SpawnCharacter(OlderCharacters.Fighter, Spot + new Vector3(-9f, 0f, -14f), 0f, Team(SpawnTeam.Blue));
        RagdollCharacterController bystander = game.SpawnCharacter(OlderCharacters.Bystander, Spot + Vector3.Forward * 2f);
        game.Watch(Spot + new Vector3(0f, 3f, -8f), Spot + Vector3.Up);
        game.RunUntil(() => IsHurt(victim), seconds: 8f);
        game.Picture("gunman");
        // Either one hurt will do, as it shows that the two teams fight whoever shoots or strikes
        // first.
        game.RunUntil(() => IsHurt(gunman) || IsHurt(brawler), seconds: 10f);
        // The bystander started 2 from Spot, so more than 5 means that it ran.
        Assert.True(Vector3.Distance(bystander.TargetRoot.Position, Spot) > 5f);
    }

    [Fact]
    public void AHurtBystanderBoltsAndAJoyriderTakesACarUntilItIsPutOut()
    {
        using var game = PlayedGame.StartAt("older-plane");
        RagdollCharacterController bystander = game.SpawnCharacter(OlderCharacters.Bystander, Spot + Vector3.Left * 14f);
        game.Run(0.5f);
        (Vector3 start, Vector3 facing) = (bystander.TargetRoot.Position, bystander.TargetRoot.Forward);
        bystander._characterHealth.DecreaseHealthCount(1);
        game.Run(3f);
        // The dot product counts only the way made along the first facing. A run of 10 ahead and 4
        // aside gives 10, and one back the other way gives a negative number.
        Assert.InRange(Vector3.Dot(bystander.TargetRoot.Position - start, facing), 6f, 30f);

        IVehicle car = game.SpawnVehicle(OlderVehicles.Taxi, Spot).GetInteractive<IVehicle>()!;
        RagdollCharacterController joyrider = game.SpawnCharacter(OlderCharacters.Joyrider, Spot + Vector3.Right * 6f, 270f);
        game.RunUntil(() => joyrider.CurrentVehicle == car, seconds: 12f);
        // The car was spawned at Spot, so this distance shows that the joyrider drives it and does
        // not just sit in it.
        game.RunUntil(() => Vector3.Distance(car.Rigidbody.Position, Spot) > 4f, seconds: 8f);
        car.OutDriver(car.CurrentDriver!);
        game.RunFrames(2);
        Assert.Null(joyrider.CurrentVehicle);
        // The driving must end with the driver, or the empty car would go on by itself.
        Assert.False(Scene.FindAll<RandomDriving>().Exists(driving => driving.IsEnabled));
    }

    [Scenario("older-creatures")]
    public void EachCreatureHarmsItsPreyAndDiesOnce()
    {
        using var game = PlayedGame.StartAt("older-plane");
        game.Watch(Spot + new Vector3(5.5f, 2.2f, -2f), Spot + new Vector3(0f, 1f, 2f));
        ResourceEntity[] kinds =
            [OlderCreatures.SudsGunner, OlderCreatures.SudsSawyer, OlderCreatures.Hen, OlderCreatures.Slammer, OlderCreatures.Stomper];
        foreach (ResourceEntity kind in kinds)
        {
            RagdollCharacterController prey = game.SpawnCharacter(OlderCharacters.Dummy, Spot);
            Task<InteractableObject> made = game.Service<EntitiesFactory>()
                .CreateSkibidi(kind.ID, Spot + Vector3.Forward * 4f, Quaternion.FromAngles(0f, 180f, 0f), Team(SpawnTeam.Red));
            // The creature is made by a task, so frames are run until it is done. The search for
            // its body below needs it to exist.
            game.RunUntil(() => made.IsCompleted);
            game.RunUntil(() => IsHurt(prey), seconds: 6f, what: $"{kind.ResourceName} hurts");
            game.Picture(kind.ResourceName.Replace(' ', '-'));

            int deaths = 0;
            // Also proves that the creature of the round before has left the scene.
            SkibidiBody creature = Assert.Single(Scene.FindAll<SkibidiBody>());
            // A creature without a skinned visual or bones gives an empty list, and the check is
            // passed over.
            foreach (Transform? bone in creature.GetInChildren<SkinnedVisual>()?.Bones ?? [])
            {
                Collider[] near = Overlap.Sphere(bone!.Position, 0.3f, LayerMask.All, Triggers.Ignore);
                // Only these bones are checked. Each must have a collider of the creature's own
                // body within 0.3, so that a shot at the visible part finds something to hit.
                if (bone.Name is "head" or "jaw" or "hips" or "tail")
                    Assert.Contains(near, solid => solid.Body == creature._rigidbody);
            }

            creature.HealthEnded += _ => deaths++;
            creature.DamageSender.TakeDamage(new Damage(5000f));
            // The damage has already killed it. This second end must not raise the event again,
            // which the count of 1 confirms.
            creature.EndHealth();
            game.Run(0.2f);
            Assert.Equal((1, false), (deaths, creature.Detectable));
            creature.Require<InteractableObject>().Destroy();
            prey.Require<InteractableObject>().Destroy();
            // Lets the removals take effect, so the next round finds one creature and its own
            // prey.
            game.RunFrames(2);
        }
    }

    /// <summary>
    /// The same run is tried at 50 and at 30 steps a second, since the force of a collision can
    /// depend on the length of a step.
    /// </summary>
    [Theory]
    [InlineData(0.02f)]
    [InlineData(1f / 30f)]
    public void WhoeverRunsIntoAChargingZombieIsHurtButBothStayOnTheirFeet(float step)
    {
        using var game = PlayedGame.StartAt("older-plane");
        Clock.Step = step;
        RagdollCharacterController player = game.OlderPerson.RagdollCharacterController;
        // The height is taken out before normalizing, so the zombie stands a full 5 away even if
        // the view is tilted.
        Vector3 ahead = game.View.Forward.Horizontal.Normalized * 5f;
        RagdollCharacterController zombie = game.SpawnCharacter(OlderCharacters.Zombie, player.Puppet.Position + ahead, yaw: 180f);
        game.KeyDown(Key.W);
        // The wait ends on a wound or on a fall, and the assertion after it tells which: only a
        // wound with both still standing passes.
        game.RunUntil(() => IsHurt(player) || !player.IsBalanced || !zombie.IsBalanced, seconds: 6f);
        Assert.True(player.IsBalanced && zombie.IsBalanced);
    }

    [Fact]
    public void WhoeverAGnasherFellsGetsUpAgain()
    {
        using var game = PlayedGame.StartAt("older-plane");
        RagdollCharacterController prey = game.SpawnCharacter(OlderCharacters.Dummy, Spot);
        game.Finish(game.Service<EntitiesFactory>()
            .CreateSkibidi(OlderCreatures.Stomper.ID, Spot + Vector3.Forward * 4f, Quaternion.Identity, Team(SpawnTeam.Red)));
        // Three rounds show that the prey recovers each time, and is not left lying after a second
        // blow.
        for (int fall = 0; fall < 3; fall++)
        {
            game.RunUntil(() => !prey.IsBalanced);
            game.RunUntil(() => prey.IsBalanced, seconds: 6f);
        }
    }

    [Scenario("older-waves")]
    public void WavesComeInTurnAndThePlayerCanBorrowAnEnemy()
    {
        using var game = PlayedGame.StartAt("older-waves");
        Spawner spawner = Scene.Find<Spawner>()!;
        game.Hold(Key.W, seconds: 3f);
        game.Run(2.6f);
        game.Picture("first-wave");
        // The wave has three enemies, of which two are out and one waits in the queue.
        Assert.Equal((2, 1), (spawner.CurentWave!.AliveEnemies.Count, spawner.CurentWave.QueuePoolEnemies.Count));

        Scene.FindAll<Skibidi>().ForEach(enemy => enemy.EndHealth());
        game.Run(1.1f);
        // The two that were out are dead, so the first in the list is now the one that came from
        // the queue.
        Skibidi gunner = spawner.CurentWave.AliveEnemies[0].Require<Skibidi>();
        ICharacter person = game.OlderPerson;
        int shots = 0;
        // The person becomes the mind of the gunner before the player is bound to it, and is kept
        // in a variable to check that it comes back after L.
        gunner.SetMindController(person);
        game.OlderPlayer.BindInteractable(gunner.Interactable);
        game.Run(0.3f);
        gunner.CurentShootable!.Shoted += _ => shots++;
        game.Hold(MouseButton.Left, seconds: 0.55f);
        game.Picture("borrowed");
        game.Press(Key.L);
        game.Run(0.1f);
        // A range and not one number, as the shots that fit into 0.55 seconds depend on when the
        // first one falls.
        Assert.InRange(shots, 4, 7);
        Assert.Same(person, game.OlderPerson);

        // Deleted, and not killed.
        gunner.SceneObject.Destroy();
        game.Run(0.1f);
        // An enemy that is removed must leave the wave just as a dead one does. It was the last,
        // so the wave is over and two remain.
        Assert.Equal((null, 2), (spawner.CurentWave, spawner.WavesLeft));
        game.RunUntil(() => spawner.CurentWave is not null, seconds: 5.2f);
    }

    [Fact]
    public void ACannonFiresInBurstsAndStopsHoweverOftenItWasStarted()
    {
        using var game = PlayedGame.StartAt("older-plane");
        EnemyFirearm gun = game.SpawnProp(OlderCreatures.Cannon, Spot).Require<EnemyFirearm>();
        int shots = 0;
        gun.OnShot.Invoked += () => shots++;
        // Started twice on purpose: a second burst running beside the first would bring more than
        // the 3 shots expected. The 1.5 seconds after the stop would show any that still come.
        gun.StartShooting();
        gun.StartShooting();
        game.Run(3f);
        gun.StopShooting();
        game.Run(1.5f);
        Assert.Equal(3, shots);
    }

    [Scenario("older-2d")]
    public void TheFlatPlayerWalksAlongItsPlaneAndIsAlwaysSeenFromTheSide()
    {
        using var game = PlayedGame.StartAt("older-2d");
        // W is held along with D to try to leave the plane. X must grow while Z stays between 0.35
        // and 0.65.
        game.Hold([Key.W, Key.D], seconds: 1f);
        game.Picture("flat");
        Vector3 place = game.OlderPerson.TargetRoot.Position;
        Assert.IsType<Sandbox2DPlayer>(game.OlderPlayer);
        Assert.InRange(place.X, 1f, 5f);
        Assert.InRange(place.Z, 0.35f, 0.65f);

        // Each key is pressed twice, to enter another state and to leave it. The view is turned in
        // between, and must be back at the side afterwards.
        foreach (Key detour in (Key[])[Key.X, Key.Tab, Key.Equals])
        {
            game.Press(detour);
            game.Run(0.7f);
            Assert.InRange(game.OlderPlayer.PlayerCamera.Camera.WorldToViewport(game.OlderPlayer.OwnBody!.Place.Position).Z, 5f, 15f);
            game.Look(yaw: 50f, pitch: 20f);
            game.Press(detour);
            game.Run(0.7f);
            game.Hold(Key.D, seconds: 2.5f);
            // Compared as an angle difference, so that 359.95 counts as 0.05 off and not as nearly
            // a full turn.
            Assert.Equal(0f, Maths.DeltaAngle(0f, game.View.Angles.Y), 0.1f);
            // After 2.5 seconds of walking the person is still near the middle of the picture, so
            // the camera has followed.
            Assert.InRange(game.OlderPlayer.PlayerCamera.Camera.WorldToViewport(game.OlderPerson.TargetRoot.Position).X, 0.45f, 0.55f);
        }

        game.Picture("followed");

        // The view lies across the plane, and so says nothing of whom a blow is for or what is in reach.
        game.Press(Key.A);
        game.Run(0.5f);
        place = game.OlderPerson.TargetRoot.Position;
        // The dummy stands to the left, where A has just turned the player, and the bat is later
        // laid on the other side, within reach but behind.
        RagdollCharacterController dummy = game.SpawnCharacter(OlderCharacters.Dummy, place + Vector3.Left);
        game.Press(MouseButton.Left);
        game.RunUntil(() => IsHurt(dummy), seconds: 2f);
        InteractableObject bat = game.SpawnProp(OlderWeapons.Bat, place + new Vector3(0.6f, 0.3f, 0f));
        game.Run(0.5f);
        game.Press(Key.G);
        game.RunUntil(() => game.OlderPerson.HasGrabbable, seconds: 2f);
        // Clears the way to the left, where the bat is to fly more than 4 units.
        dummy.Require<InteractableObject>().Destroy();
        game.Press(Key.P);
        game.RunUntil(() => bat.Root.Position.X < place.X - 4f, seconds: 2f);

        // There is no room beside a car in the plane.
        game.OlderPerson.RagdollCharacterController.Puppet.Teleport(place with { X = 12f, Y = 0f }, Quaternion.Identity);
        InteractableObject taxi = game.SpawnVehicle(OlderVehicles.Taxi, place with { X = 18f, Y = 0.1f }, yaw: 90f);
        game.KeyDown(Key.D);
        game.RunUntil(() => game.OlderPlayer.PlayerDetector.NearestObject == taxi, seconds: 4f);
        game.KeyUp(Key.D);
        game.Press(Key.F);
        game.RunUntil(() => game.OlderPlayer.BindedInteractable == taxi, seconds: 1f);
        game.Press(Key.F);
        game.Run(1f);
        // Getting out must leave the person upright, even though the plane offers no place beside
        // the car.
        Assert.True(game.OlderPerson.IsBalanced);
    }

    /// <summary>
    /// The key turns the player towards the side on which the dummy will stand: A for 2 to the
    /// left, D for 7 to the right.
    /// </summary>
    [Theory]
    [InlineData(Key.A, -2f)]
    [InlineData(Key.D, 7f)]
    public void InTheFlatSandboxEvenAThinRayHitsWhoeverStandsLevel(Key way, float distance)
    {
        using var game = PlayedGame.StartAt("older-2d");
        game.OlderPerson.RagdollCharacterController.Puppet.Teleport(new Vector3(14f, 0f, Sandbox2DRigidbodyFixer.Depth), Quaternion.Identity);
        game.OlderPerson.Grab(game.SpawnProp(OlderWeapons.Railgun, new Vector3(14f, 2f, 0f)).GetInteractive<IGrabbable>());
        game.Press(way);
        game.Run(0.5f);
        // Placed from the person's own position, so the dummy has the same depth and a thin ray
        // cannot pass beside it.
        RagdollCharacterController dummy = game.SpawnCharacter(
            OlderCharacters.Dummy, game.OlderPerson.TargetRoot.Position + Vector3.Right * distance, yaw: 90f);
        game.Press(MouseButton.Left);
        game.Run(0.7f);
        game.Press(MouseButton.Left);
        game.RunUntil(() => IsHurt(dummy), seconds: 0.5f);
    }

    private static CharacterParameters Team(SpawnTeam team) =>
        new SpawnParameters { SpawnTeam = team, SpawnBehaviour = SpawnBehaviour.Angry }.ToCharacterParameters();

    /// <summary>
    /// Compared with the character's own maximum, so it holds for those whose full health is not
    /// 100. Without a health container the answer is false.
    /// </summary>
    private static bool IsHurt(RagdollCharacterController person) =>
        person.GetInChildren<HealthContainer>() is { } health && health.CurentHealth < health.MaxHealth;
}
