/*
 * Plays missions through as a player would, with keys, aim and menu clicks, and checks how they
 * are lost, won and rewarded. Each test picks its own scene, directly or through Board or
 * ClearRange, and so sets _game before anything else can use it. On the courses RunTo steers the
 * player along Z while WhenItTurns times the start against moving machines. The shooting and
 * vehicle missions wait for the reward text, which shows that the win was noticed.
 */
namespace Tarnwick.Scenarios;

using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data.Older;
using Tarnwick.Engine.Input;

public sealed class MissionScenarios : IDisposable
{
    private PlayedGame _game = null!;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Looked up on each use, so it follows the new person after a retry has replaced the drowned
    /// one.
    /// </summary>
    private Vector3 Feet => _game.OlderPerson.TargetRoot.Position;

    [Scenario("older-missions")]
    public void ACourseIsLostInTheWaterAndWonAtTheGate()
    {
        _game = PlayedGame.StartAt("older-menu");
        _game.Click("PLAY");
        _game.Click("MISSIONS");
        _game.Click("HAMMER TIME");
        _game.Picture("selection");
        _game.Click("ISLAND HOPPING");
        _game.Click("START");
        _game.WaitForScene("older-course-1");
        _game.Picture("start");

        _game.Hold(Key.A, seconds: 2f);
        _game.WaitFor("Mission failed");
        _game.Picture("failed");
        Assert.Equal(50f, _game.OlderPlayer.PlayerCamera.Camera.FieldOfView);
        // The retry loads a scene of the same name, so the name alone cannot tell the old course
        // from the new. The death of the old person marks that the change has begun.
        ICharacter drowned = _game.OlderPerson;
        _game.Click("TRY AGAIN");
        _game.RunUntil(() => !drowned.IsAlive());
        _game.WaitForScene("older-course-1");

        // The values are the Z of the edges to jump from. For 4 the run goes on to 3.4, and the
        // jump is made at full pace because W stays down.
        foreach (float edge in (float[])[4f, 9.5f, 15f])
        {
            RunTo(edge - 0.6f, stops: false);
            _game.Press(Key.Space);
        }

        RunTo(21f);
        // Sorted by Z, so the first raft is the one that moves along the course and the second the
        // one that goes up and down.
        List<Transform> rafts = [.. Scene.FindAll<MovingBlock>().Select(raft => raft.Transform).OrderBy(raft => raft.Position.Z)];
        // Boards just as the raft arrives at the near end, and then rides until it is past 33.4
        // and the far side can be reached. The second raft is used the same way, by height.
        WhenItTurns(() => rafts[0].Position.Z < 24.6f);
        RunTo(24f);
        _game.RunUntil(() => rafts[0].Position.Z > 33.4f);
        RunTo(39f);
        WhenItTurns(() => rafts[1].Position.Y < Lake.Deck + 0.1f);
        RunTo(42f);
        _game.RunUntil(() => rafts[1].Position.Y > Lake.Deck + 2.9f);
        RunTo(49f);

        _game.WaitFor("Your reward");
        _game.Picture("reward");
        Assert.Equal(75f, _game.OlderPlayer.PlayerCamera.Camera.FieldOfView);
        _game.Click("TAKE 600");
        _game.WaitFor("600 COINS");
        _game.Click("OK");
        _game.Click("NEXT MISSION");
        _game.WaitForScene("older-course-2");
        _game.Picture("hammers");
    }

    [Fact]
    public void TheHammersCanBePassedAndASecondWinBringsNoCoins()
    {
        _game = PlayedGame.StartAt("older-course-2");
        // The mission is marked as won beforehand, so the win played out here counts as a repeat.
        _game.Service<LocationsService>().CurrentLocation!.SetState(LocationState.Completed);
        // Sorting by Z gives the machines in the order in which the player meets them.
        foreach (LoopingProp prop in Scene.FindAll<LoopingProp>().OrderBy(prop => prop.Transform.Position.Z))
        {
            RunTo(prop.Transform.Position.Z - 2.6f);
            // The machine must have just swung clear of the middle of the track, on either side.
            // The passage itself is made by the next RunTo, which has to follow at once.
            WhenItTurns(() => MathF.Abs(prop._rigidbody.WorldCenterOfMass.X) > (prop is MovingBlock ? 3.4f : 2.6f));
        }

        RunTo(48.5f);
        _game.WaitFor("Mission complete");
        // Gives a reward time to appear, since its absence proves nothing in the very frame of the
        // win.
        _game.Run(0.3f);
        Assert.False(_game.Sees("Your reward"));
    }

    [Fact]
    public void AHammerThrowsOffWhoeverStandsUnderIt()
    {
        _game = PlayedGame.StartAt("older-course-2");
        // The player is put under a hammer and no key is pressed, so walking cannot be what loses
        // the mission.
        _game.OlderPerson.RagdollCharacterController.Puppet.Teleport(new Vector3(0f, Lake.Deck, 33f), Quaternion.Identity);
        _game.WaitFor("Mission failed", seconds: 15f);
    }

    [Scenario("older-spin-cycle")]
    public void TheLastCourseEndsItsSeriesWithATrophy()
    {
        _game = PlayedGame.StartAt("older-course-3");
        _game.Picture("start");
        foreach (Transform bar in Machines("Sweeper"))
        {
            // Following an arm round on the side where it moves away needs no jump.
            float lane = bar.Position.Z < 15f ? -1.3f : 1.3f;
            RunTo(bar.Position.Z - 5.3f);
            // The bar must stand about 27 to 37 degrees off the track, and on the side that suits
            // the lane. For lane -1.3 a Right of (0.5, 0, 0.87) gives 0.5 * 0.87 * -1.3, which is
            // below zero and fits. Both factors change sign after half a turn, so either end of
            // the bar will do.
            WhenItTurns(() => MathF.Abs(bar.Right.X) is > 0.45f and < 0.6f && bar.Right.X * bar.Right.Z * lane < 0f);
            RunTo(bar.Position.Z + 0.5f, stops: false, lane);
        }

        RunTo(29f);
        Transform bridge = Machines("Turntable").Single();
        // Below 0.25 the bridge lies within about 14 degrees of the track, whichever way round.
        // The player boards, waits on it for the next such moment, and leaves.
        WhenItTurns(() => MathF.Abs(bridge.Forward.X) < 0.25f);
        RunTo(35f);
        WhenItTurns(() => MathF.Abs(bridge.Forward.X) < 0.3f);
        RunTo(45.5f);

        _game.Click("TAKE 200");
        _game.Click("OK");
        _game.Click("SEE THE TROPHY");
        _game.Click("TAKE IT");
        _game.Picture("trophy");
        _game.Click("DONE");
        _game.Click("MAIN MENU");
        _game.WaitForScene("older-menu");
    }

    [Scenario("older-range")]
    public void TheRangeIsWonByShootingEveryTarget() => ClearRange("older-weapons-1", OlderWeapons.Pistol);

    [Scenario("older-moving-targets")]
    public void MovingTargetsFallToo() => ClearRange("older-weapons-2", OlderWeapons.Rifle);

    [Scenario("older-brawl")]
    public void TheBrawlIsWonWhenTheLastZombieIsDeadOrDrowned()
    {
        _game = PlayedGame.StartAt("older-weapons-3");
        _game.Run(1.2f);
        _game.Picture("start");
        List<RagdollCharacterController> zombies = Scene.FindAll<RagdollCharacterController>().FindAll(other => other != _game.OlderPerson);
        zombies[..2].ForEach(zombie => zombie._characterHealth.EndHealth());
        _game.Run(0.2f);
        // Two zombies are dead and one is left, so the mission must still be open.
        Assert.True(_game.Sees("Restart"));

        // The third is not killed but set down beside the deck, which tests the drowning.
        zombies[2].Puppet.Teleport(new Vector3(12f, Lake.Deck, 16f), Quaternion.Identity);
        _game.WaitFor("Your reward");
    }

    [Fact]
    public void AMissionLendsNoMindsAndIsLeftWithoutASave()
    {
        _game = PlayedGame.StartAt("older-weapons-3");
        string mission = _game.Service<LocationsService>().CurrentLocation!.ID;
        _game.Hold(Key.W, seconds: 1f);
        // A character must be the nearest object when P is pressed, or the failure to take it over
        // would prove nothing.
        _game.RunUntil(() => _game.OlderPlayer.PlayerDetector.NearestObject?.HasInteractive<ICharacter>() == true, seconds: 20f);
        _game.Press(Key.P);
        Assert.Same(_game.OlderPlayer.OwnBody, _game.OlderPlayer.BindedInteractable);

        _game.Press(Key.Escape);
        _game.Click("MAIN MENU");
        _game.Click("LEAVE");
        _game.WaitForScene("older-menu");
        Assert.Empty(_game.Service<IFileManagementService>().GetLocationSaveFiles(mission));
    }

    [Scenario("older-leap")]
    public void TheTaxiClearsTheGap()
    {
        Transform taxi = Board("older-driving-1").Root;
        // W stays down to the end, so the taxi keeps its speed across the gap.
        _game.KeyDown(Key.W);
        _game.RunUntil(() => taxi.Position.Z > 72f, seconds: 15f);
        _game.Picture("leap");
        _game.WaitFor("Your reward");
    }

    [Scenario("older-rooftop")]
    public void TheHelicopterWinsOnTheTower()
    {
        Transform helicopter = Board("older-flying-1").Root;
        _game.Picture("pad");
        // Height comes first, then distance, then the descent onto the tower. Each key is let go
        // before the next is pressed, except Q, which is held until the win.
        _game.KeyDown(Key.E);
        _game.RunUntil(() => helicopter.Position.Y > 30f, seconds: 20f);
        _game.KeyUp(Key.E);
        _game.KeyDown(Key.W);
        _game.RunUntil(() => helicopter.Position.Z > 85f, seconds: 30f);
        _game.KeyUp(Key.W);
        _game.KeyDown(Key.Q);
        _game.WaitFor("Your reward", seconds: 20f);
    }

    private static IEnumerable<Transform> Machines(string name) => Scene.FindAll<InteractableObject>()
        .Where(machine => machine.SceneObject.Name == name).Select(machine => machine.Transform).OrderBy(machine => machine.Position.Z);

    /// <summary>
    /// Starts the scene and walks ahead until the vehicle is what the player can reach, then enters
    /// it. The scene must hold exactly one vehicle, since Single throws otherwise.
    /// </summary>
    private InteractableObject Board(string scene)
    {
        _game = PlayedGame.StartAt(scene);
        InteractableObject vehicle = Scene.FindAll<InteractableObject>().Single(thing => thing.HasInteractive<IVehicle>());
        _game.KeyDown(Key.W);
        _game.RunUntil(() => _game.OlderPlayer.PlayerDetector.NearestObject == vehicle);
        _game.KeyUp(Key.W);
        _game.Press(Key.F);
        _game.RunUntil(() => _game.OlderPlayer.BindedInteractable == vehicle);
        _game.Run(1f);
        return vehicle;
    }

    private void ClearRange(string scene, ResourceEntity weapon)
    {
        _game = PlayedGame.StartAt(scene);
        // Only the start of the name is compared, and exactly one object may match it.
        InteractableObject gun =
            Scene.FindAll<InteractableObject>().Single(thing => thing.SceneObject.Name.StartsWith(weapon.ResourceName));
        _game.LookAt(gun.Root.Position);
        _game.Hold(Key.W, seconds: 0.4f);
        // The walk has changed the angle to the gun, so the aim is taken again before it is picked
        // up.
        _game.LookAt(gun.Root.Position);
        _game.Run(0.4f);
        _game.Press(Key.G);
        _game.RunUntil(() => _game.OlderPerson.HasGrabbable);

        foreach ((int index, TargetTrap target) in Scene.FindAll<TargetTrap>().Index())
        {
            Assert.True(_game.Sees("Restart"));
            // The aim is renewed before each shot because targets may move. After 25 misses the
            // test fails and names the target instead of looping for ever.
            for (int shot = 0; !target.IsDown; shot++)
            {
                Assert.True(shot < 25, $"The target at {target.Transform.Position} cannot be hit.");
                _game.Run(0.25f);
                _game.LookAt(target.Transform.Position + Vector3.Up * MovingProps.TargetHeight);
                _game.Press(MouseButton.Left);
            }

            if (index == 2)
                _game.Picture("shooting");
        }

        _game.WaitFor("Your reward");
    }

    /// <summary>
    /// Waits for the unsafe state first, so that it returns at the start of a safe spell and not
    /// near its end. With a limit of 24.6, a raft already at 24 must first leave and come back.
    /// </summary>
    private void WhenItTurns(Func<bool> isSafe)
    {
        _game.RunUntil(() => !isSafe(), seconds: 15f);
        _game.RunUntil(isSafe, seconds: 15f);
    }

    /// <summary>
    /// Runs ahead to the given Z and steers towards the lane. With stops, W is released 0.5 early
    /// to allow for the run-out, so 21 means letting go at 20.5. Without it W stays down, and the
    /// caller must go on with another run or a jump.
    /// </summary>
    private void RunTo(float distance, bool stops = true, float lane = 0f)
    {
        _game.KeyDown(Key.W);
        for (int frame = 0; Feet.Z < distance - (stops ? 0.5f : 0f) && Feet.Y > 1f; frame++)
        {
            Assert.True(frame < 600, $"Stuck at {Feet}.");
            // The heading aims at a point 2 ahead on the lane. At X 0.5 and lane 0 that is (-0.5,
            // 0, 2), about 14 degrees back towards the middle.
            _game.Look(Maths.DeltaAngle(_game.View.Angles.Y, new Vector3(lane - Feet.X, 0f, 2f).Yaw));
        }

        // A fall also ends the loop, so it has to be told apart from an arrival here.
        Assert.True(Feet.Y > 1f, $"Fell at {Feet} on the way to {distance}.");
        if (stops)
            _game.KeyUp(Key.W);
    }
}
