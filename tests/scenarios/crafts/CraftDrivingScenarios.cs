/*
 * Builds crafts from plans, drives them with simulated key presses and checks how the seat moves,
 * turns and leans. Two routes lead to a driven craft: Driving puts a plan into the editor and
 * starts a test drive there, while ParkAhead saves the plan, spawns it from that save near a
 * player on foot and leaves it to the test to take the seat. Results come from simulated physics,
 * so most checks use ranges. In tests that drive several crafts, the previous one has to be ended
 * or cleared before the next is built, because lookups such as Scene.Find search the scene rather
 * than one craft.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Workshop;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Scenarios.Driving;
using static BuilderMoves;
using Humanoid = Core.Systems.InteractableSystem.Humanoid;
using LimbPart = Core.Systems.InteractableSystem.LimbPart;

public sealed class CraftDrivingScenarios
{
    [Scenario("craft-hovering")]
    public void HoversFloatAndSteerAndTurbinesPush()
    {
        using PlayedGame game = Driving(BuiltInCrafts.Hovercraft());
        // The rise is measured from this height, so the check does not depend on where the editor
        // sets the craft down.
        float resting = Seat.Transform.Position.Y;
        game.Press(Key.T);
        game.Run(2f);
        Assert.InRange(Seat.Transform.Position.Y - resting, 0.3f, 1f);

        game.Press(Key.Y);
        game.Run(1.5f);
        game.Picture("turbines");
        Assert.InRange(Seat.Rigidbody!.Velocity.Z, 6f, 30f);
        // Y toggles the turbines, so this second press takes their push away before the steering
        // alone is judged.
        game.Press(Key.Y);
        game.Hold(Key.D, 1f);
        Assert.InRange(Seat.Transform.Angles.Y, 15f, 120f);
        // The Y of a unit up vector is the cosine of the lean: 0.9 allows about 26 degrees, 0.8
        // about 37 and 0.6 about 53.
        Assert.True(Seat.Transform.Up.Y > 0.9f);
    }

    [Scenario("craft-saw-arm")]
    public void BothChainsMoveTheSawAndItSpins()
    {
        using PlayedGame game = Driving(BuiltInCrafts.Lumberjack());
        CircularSaw saw = Scene.Find<CircularSaw>()!;
        // Evaluated anew at each call and in the seat's own space, so any movement of the craft as
        // a whole drops out and just the arm's movement is left.
        Vector3 Reach() => Seat.Transform.PointToLocal(saw.Transform.Position);

        game.Press(Key.G);
        game.Run(1.6f);
        Assert.True(Vector3.Distance(new Vector3(0f, 0.5f, 2f), Reach()) < 0.15f, $"Swung to {Reach()}");
        // The swing has brought the saw to z = 2 in seat space; J must push it one further, to z =
        // 3, without changing its height, while U sets the blade turning.
        game.Press(Key.J);
        game.Press(Key.U);
        game.Run(1.6f);
        game.Look(yaw: -70f);
        game.Picture("reaching");
        Assert.True(Vector3.Distance(new Vector3(0f, 0.5f, 3f), Reach()) < 0.15f, $"Reached {Reach()}");
        Assert.True(saw.IsActive);

        // The seat must not trip over a module that is gone.
        saw.DestroySelf();
        game.RunFrames(2);
        // These keys reach a seat whose saw no longer exists. The turn chain gets the same 1.6
        // seconds as the first swing and must be inactive by then.
        game.Press(Key.U);
        game.Press(Key.H);
        game.Run(1.6f);
        Assert.False(Scene.Find<TurnChain>()!.IsActive);
    }

    [Scenario("craft-flying")]
    public void BalloonsLiftAndAPropellerFlies()
    {
        var floating = new CraftPlan("Floating");
        // Add returns the new part, so the crossbar is made inside the call and serves at once as
        // the mount for both balloons. The plan has no wheels, so the balloons have to carry it.
        floating.AddPair(CraftModules.Balloon, floating.Add(CraftParts.Crossbar, floating.Seat, new(0f, 0.25f, 0.75f), Vector3.Forward),
            new(0.75f, 0.5f, 1f), Vector3.Up);
        floating.AddPair(CraftModules.Turbine, floating.Seat, new(0.25f, 0.25f, -0.5f), Vector3.Right);
        using PlayedGame game = Driving(floating);
        game.Run(1f);
        game.Picture("balloons");
        // No key has been pressed yet, so this height is the work of the balloons alone.
        Assert.True(Seat.Transform.Position.Y > 2f);
        game.Press(Key.Y);
        game.Run(4f);
        Assert.True(Seat.Transform.Up.Y > 0.9f, $"Leaning: {Seat.Transform.Angles}");
        Assert.InRange(Seat.Rigidbody!.Velocity.Z, 4f, 30f);
        // The same game goes on with another plan, and the drive has to end before PutInPlace can
        // change the craft in the editor.
        game.EndDrive();

        // A saw at one corner puts it out of balance.
        CraftPlan flyer = SeedCrafts.Grasshopper();
        flyer.Add(CraftModules.Saw, flyer.Seat, new(0.25f, 0.25f, 0f), Vector3.Right);
        game.PutInPlace(flyer);
        game.StartDrive();
        game.Press(Key.I);
        game.Hold(Key.D, 2f);
        game.Picture("propellers");
        Assert.True(Seat.Transform.Position.Y > 2f);
        Assert.InRange(Seat.Transform.Angles.Y, 10f, 170f);
        game.Hold(Key.W, 4f);
        // The craft has been turned by D, so world Z no longer tells its forward speed. In the
        // seat's own space Z is the speed along the nose, whatever the heading.
        Assert.InRange(Seat.Transform.DirectionToLocal(Seat.Rigidbody!.Velocity).Z, 4f, 30f);
        // With no key held for 15 seconds it has to level out by itself, to within about 18
        // degrees.
        game.Run(15f);
        Assert.True(Seat.Transform.Up.Y > 0.95f, $"Leaning: {Seat.Transform.Angles}");
        game.EndDrive();

        // A single rotor lifts only the nose of a car, and must not throw it on its back.
        var car = new CraftPlan("Car");
        (CraftPlan.Part front, CraftPlan.Part rear) = BuiltInCrafts.AddAxles(car);
        BuiltInCrafts.AddWheels(car, front, rear);
        car.Add(CraftModules.Propeller, front, new(0f, 0.5f, 1f), Vector3.Up);
        game.PutInPlace(car);
        game.StartDrive();
        game.Press(Key.I);
        game.Run(4f);
        Assert.True(Seat.Transform.Up.Y > 0.6f, $"Leaning: {Seat.Transform.Angles}");
    }

    [Scenario("craft-sixty-parts")]
    public void SixtyPartsHoldTogetherOverARamp()
    {
        // The count of 60 is the seat, 13 crossbars, 13 pairs of blocks (26), wheel pairs on the 7
        // even rows (14) and single blocks on the 6 odd rows. Changing the loop changes the number
        // asserted below.
        var plan = new CraftPlan("Lorry");
        CraftPlan.Part row = plan.Seat;
        for (int i = 0; i < 13; i++)
        {
            // Rows run backwards from z = -1 to z = -7 in steps of 0.5. The crossbar sits 0.25
            // ahead of its row and hangs on the crossbar before it, so all rows trail from the
            // seat in a single chain, where a weak weld shows most.
            float z = -1f - i * 0.5f;
            row = plan.Add(CraftParts.Crossbar, row, new(0f, 0.25f, z + 0.25f), Vector3.Back);
            plan.AddPair(CraftParts.Block, row, new(0.5f, 0.5f, z), Vector3.Up);
            if (i % 2 == 0)
                plan.AddPair(CraftModules.Wheel, row, new(0.75f, 0.25f, z), Vector3.Right);
            else
                plan.Add(CraftParts.Block, row, new(0f, 0.5f, z), Vector3.Up);
        }

        using PlayedGame game = Driving(plan);
        Assert.Equal(60, Parts.Count);
        float widestGap = 0f;
        // Joints that may move along Y are left out, since a gap there can be ordinary travel and
        // not a weld giving way.
        List<AxisJoint> joints = Scene.FindAll<AxisJoint>().FindAll(joint => joint.MoveY == AxisFreedom.Locked);
        game.KeyDown(Key.W);
        // Watch is the stop condition and the measurement in one: it samples the joints whenever
        // RunUntil asks whether the goal has been reached.
        game.RunUntil(() => Watch(62f), seconds: 25f);
        game.Picture("on-the-ramp");
        // Proves that the lorry is up on the ramp at this point and has not driven past beside it.
        Assert.True(Seat.Transform.Position.Y > 1f);
        game.RunUntil(() => Watch(85f));
        Assert.True(widestGap < 0.05f, $"A weld opened by {widestGap} m.");

        // Keeps the largest gap seen over both runs, so a weld that opens for a moment and closes
        // again still fails the check at the end.
        bool Watch(float goal)
        {
            widestGap = MathF.Max(widestGap, joints.Max(joint => joint.Gap));
            return Seat.Transform.Position.Z > goal;
        }
    }

    [Fact]
    public void ABuggyAtFullSpeedStaysOnItsWheelsOverAKerb()
    {
        using PlayedGame game = Driving(BuiltInCrafts.Buggy());
        // Centred at y = 0.06 with a height of 0.12, the kerb rises from the ground to 0.12. Along
        // Z it covers 34 to 42, so driving on to 48 takes in the step up and the step down.
        TestTrack.Build(Shapes.Box(12f, 0.12f, 8f).Floor().At(0f, 0.06f, 38f));
        game.KeyDown(Key.W);
        while (Seat.Transform.Position.Z < 48f)
        {
            // The lean is checked after each advance rather than once at the end, because a buggy
            // that tips and falls back would otherwise pass.
            game.RunFrames();
            Assert.True(Seat.Transform.Up.Y > 0.8f, $"Leaning at {Seat.Transform.Position}: {Seat.Transform.Angles}");
        }
    }

    [Fact]
    public void ACarWithTurbinesTurnsAtSpeedWithoutSpinningRound()
    {
        using PlayedGame game = Driving(SeedCrafts.RocketSled());
        game.Press(Key.Y);
        game.Hold(Key.W, 1.5f);
        game.Hold([Key.W, Key.D], 0.5f);
        game.Hold(Key.W, 1f);
        // The two checks belong together: the heading shows that it turned but did not spin, and
        // the speed along its own nose shows that it is not sliding sideways or backwards.
        Assert.InRange(Seat.Transform.Angles.Y, 15f, 90f);
        Assert.InRange(Seat.Transform.DirectionToLocal(Seat.Rigidbody!.Velocity).Z, 12f, 40f);
    }

    [Fact]
    public void PropellersThatStandStillHardlySlowACar()
    {
        using PlayedGame game = OpenEditor();
        foreach ((float height, float z, Vector3 up) in new[] { (0.5f, 1f, Vector3.Up), (0.25f, 1.25f, Vector3.Forward) })
        {
            var plan = new CraftPlan("Car");
            (CraftPlan.Part front, CraftPlan.Part rear) = BuiltInCrafts.AddAxles(plan);
            BuiltInCrafts.AddWheels(plan, front, rear);
            plan.Add(CraftModules.Propeller, front, new(0f, height, z), up);
            game.PutInPlace(plan);
            game.StartDrive();
            game.Hold(Key.W, 2f);
            Assert.InRange(Seat.Rigidbody!.Velocity.Z, 6f, 15f);
            game.EndDrive();
        }
    }

    [Theory]
    [InlineData(Clock.DefaultStep)]
    [InlineData(1f / 30f)]
    public void AnArmThatMeetsTheSeatLeavesItsDriverThere(float step)
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        (Clock.Step, game.FrameLength) = (step, step);
        var plan = new CraftPlan("Masher");
        (CraftPlan.Part front, CraftPlan.Part rear) = BuiltInCrafts.AddAxles(plan);
        BuiltInCrafts.AddWheels(plan, front, rear);
        // The inner Add runs first: a hinge on the rear axle, then a block half a metre above it.
        // G swings that block against the seat.
        plan.Add(CraftParts.Block, plan.Add(CraftModules.Hinge, rear, new(0f, 0.5f, -1f), Vector3.Up), new(0f, 1f, -1f), Vector3.Up);
        Chair seat = ParkAhead(game, plan);
        game.TakeSeat(seat);
        game.Press(Key.G);
        game.Run(3f);
        Assert.True(seat.HasDriver && seat.Transform.Up.Y > 0.95f, $"Leaning: {seat.Transform.Angles}");
    }

    [Fact]
    public void EveryReadyMadeCraftIsEnteredOnFootAndRollsIfItHasWheels()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        CraftPlan[] plans =
        [
            BuiltInCrafts.Buggy(), BuiltInCrafts.Hovercraft(), BuiltInCrafts.Lumberjack(), BuiltInCrafts.Skyhopper(),
            SeedCrafts.RocketSled(), SeedCrafts.Centipede(), SeedCrafts.Buzzsaw(), SeedCrafts.Grasshopper(), Armchair(),
        ];
        // One game serves all the plans, so each pass has to leave the scene empty for the next.
        foreach (CraftPlan plan in plans)
        {
            Chair seat = ParkAhead(game, plan);
            Vector3 parked = seat.Transform.Position;
            game.TakeSeat(seat);
            // Getting in must not shove the craft, even where its parts reach into the driver, as
            // the armchair's do.
            Assert.InRange(Vector3.Distance(parked, seat.Transform.Position), 0f, 0.2f);
            game.Hold(Key.W, 1f);
            float speed = seat.Rigidbody!.Velocity.Length();
            // Crafts without wheels are let off the speed check. Scene.Find looks through the
            // whole scene, so wheels left from an earlier pass would wrongly hold a wheelless
            // craft to it.
            Assert.True(speed > 2f || Scene.Find<MovingWheel>() is null, $"{plan.ToRecord().SaveName} crawls at {speed} m/s.");
            game.Run(1.5f);
            Assert.InRange(seat.Rigidbody.Velocity.Length(), 0f, 0.1f);
            // It is set rolling again so that F lets the player out while it moves, which is when
            // it could run them over.
            game.Hold(Key.W, 1f);
            game.Press(Key.F);
            game.Run(0.7f);
            Assert.Same(game.Player, game.Controlled);
            Assert.False(game.Player.RagdollAnimator.IsDown, $"{plan.ToRecord().SaveName} runs over whoever gets out while it rolls.");
            game.Service<SceneHandler>().ClearLocation();
            game.RunFrames(3);
        }
    }

    [Theory]
    [InlineData(Key.U, 0f, true)]
    [InlineData(Key.I, 0.8f, true)]
    [InlineData(Key.Y, 0f, false)]
    public void BladesMaimWhomTheyAreDrivenIntoOnlyWhileTheyTurn(Key toggle, float aside, bool maims)
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        var plan = new CraftPlan("Mower");
        (CraftPlan.Part front, CraftPlan.Part rear) = BuiltInCrafts.AddAxles(plan);
        BuiltInCrafts.AddWheels(plan, front, rear);
        plan.Add(toggle == Key.I ? CraftModules.Propeller : CraftModules.Saw, front, new(0f, 0.25f, 1.25f), Vector3.Forward);
        Chair seat = ParkAhead(game, plan);
        game.TakeSeat(seat);
        // The point is taken in the seat's space, so it lies ahead whichever way the craft faces;
        // its height is then set to the ground.
        Humanoid victim = game.Bystander(seat.Transform.PointToWorld(new Vector3(aside, 0f, 4f)) with { Y = 0f });

        // Which parts of a tumbling body the blade meets is luck, and a limb comes off only when it is cut at its root.
        List<HumanBone?> cut = [];
        // Listens before the blade starts, so that no cut is missed, and notes the bone of each
        // part that comes off.
        victim.RagdollAnimator.Bones.ForEach(bone => bone.Require<LimbPart>().DetachSignal += (_, _) => cut.Add(bone.Id));
        game.Press(toggle);
        game.Hold(Key.W, 1.5f);

        Assert.Equal(maims, cut.Count > 0);
        // Comparing the two sides lets the test hold whatever was hit: a limb may count as
        // detached exactly when the first of its bones is among those cut.
        Assert.Equal(victim.InjuryLimbs.Any(limb => cut.Contains(limb.BoneIdS[0])), victim.InjuryLimbs.Any(limb => limb.Detached));
        Assert.True(!maims || victim.Health() < Humanoid.ReferenceHealth);
        Assert.Equal(Humanoid.ReferenceHealth, game.Player.Health());
    }

    [Fact]
    public void PropellersLeaveRoomForWhoeverStandsBetweenTheirBladesUntilTheyTurn()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        Chair seat = ParkAhead(game, BuiltInCrafts.Skyhopper());
        game.TakeSeat(seat);
        // One metre to the side of the seat and slightly ahead, in the space between the resting
        // blades. For a second the bystander must be neither pushed away nor hurt.
        Vector3 place = seat.Transform.PointToWorld(new Vector3(1f, 0f, 0.45f)) with { Y = 0f };
        Humanoid attacker = game.Bystander(place);
        game.Run(1f);
        Assert.InRange(Vector3.Distance(place, attacker.Transform.Position), 0f, 0.1f);
        Assert.Equal(Humanoid.ReferenceHealth, attacker.Health());

        game.Press(Key.I);
        game.Run(0.5f);
        Assert.True(attacker.Health() < Humanoid.ReferenceHealth);
        Assert.Equal(Humanoid.ReferenceHealth, game.Player.Health());
    }

    [Fact]
    public void ACraftDrivesOnThroughThoseWhoStandInItsWay()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        var plan = new CraftPlan("Sweeper");
        (CraftPlan.Part front, CraftPlan.Part rear) = BuiltInCrafts.AddAxles(plan);
        BuiltInCrafts.AddWheels(plan, front, rear);
        CraftPlan.Part neck = plan.Add(CraftParts.Block, front, new(0f, 0.25f, 1.25f), Vector3.Forward);
        plan.AddPair(CraftParts.Strut, neck, new(0.25f, 0.25f, 1.5f), Vector3.Right);
        Chair seat = ParkAhead(game, plan);
        game.TakeSeat(seat);
        // The places step through -1, 0 and 1 to the side while the distance grows by 3, from 12
        // to 30. For i = 4 that is straight ahead at 24.
        for (int i = 0; i < 7; i++)
            game.Bystander(seat.Transform.PointToWorld(new(i % 3 - 1f, 0f, 12f + 3f * i)) with { Y = 0f });

        // Its speed at any one moment says more about how long ago it struck somebody.
        Vector3 start = seat.Transform.Position;
        game.Hold(Key.W, 5.5f);
        // The last bystander stands 30 ahead, so the lower bound of 34.5 means that all seven have
        // been passed.
        Assert.InRange(Vector3.Distance(start, seat.Transform.Position), 34.5f, 50f);
    }

    [Fact]
    public void EndingATestDriveLeavesAnotherCraftsSeatAlone()
    {
        using PlayedGame game = OpenEditor();
        FileManagementService files = game.Service<FileManagementService>();
        files.CreateVehicleSaveFile(new CraftPlan("Other").ToRecord());
        game.StartDrive();
        // Kept before the second craft is spawned, since from then on the scene holds two seats.
        Chair driven = Seat;
        Chair other = game.Finish(game.Service<EntityFactory>()
            .CreateVehicleCraft(files.GetAllVehicleSaveFiles()[0], new Vector3(8f, 0.2f, 0f), Quaternion.Identity));
        // The other seat is made to show its figure, so that ending the drive could be seen to
        // hide it by mistake.
        other.ShowCharacterModel();

        game.EndDrive();

        Assert.False(driven.IsAlive());
        Assert.True(other.IsAlive() && other._characterModel.SceneObject.IsActive);
    }

    /// <summary>Its arms reach into the driver's.</summary>
    private static CraftPlan Armchair()
    {
        var plan = new CraftPlan("Armchair");
        (CraftPlan.Part front, CraftPlan.Part rear) = BuiltInCrafts.AddAxles(plan);
        BuiltInCrafts.AddWheels(plan, front, rear);
        // The factor mirrors one arm to the other side. For -1 the first block sits at x = -0.25
        // facing left, and the second stands on it at x = -0.5.
        foreach (float side in new[] { 1f, -1f })
        {
            CraftPlan.Part arm = plan.Add(CraftParts.Block, plan.Seat, new(0.25f * side, 0.25f, 0f), Vector3.Right * side);
            plan.Add(CraftParts.Block, arm, new(0.5f * side, 0.5f, 0f), Vector3.Up);
        }

        return plan;
    }

    /// <summary>Spawns a craft across the player's way.</summary>
    private static Chair ParkAhead(PlayedGame game, CraftPlan plan)
    {
        FileManagementService files = game.Service<FileManagementService>();
        VehicleCraftSaveData record = plan.ToRecord();
        files.CreateVehicleSaveFile(record);
        // The save is picked by the plan's name because others may lie beside it. Single throws
        // unless exactly one matches, so plans parked in one game need different names.
        Chair seat = game.Finish(game.Service<EntityFactory>().CreateVehicleCraft(
            files.GetAllVehicleSaveFiles().Single(craft => craft.Name == record.SaveName),
            game.Ahead(5f) + Vector3.Up * 0.2f,
            Quaternion.FromAngles(0f, game.View.Angles.Y + 90f, 0f)));
        // The craft is spawned 0.2 above the ground and needs this time to drop and settle before
        // a test measures its position.
        game.Run(0.7f);
        return seat;
    }

    /// <summary>
    /// Returns the game with the drive already running. The caller has to dispose of it, which the
    /// tests do with a using declaration.
    /// </summary>
    private static PlayedGame Driving(CraftPlan plan)
    {
        PlayedGame game = OpenEditor();
        game.PutInPlace(plan);
        game.RunFrames(2);
        game.Picture("built");
        game.StartDrive();
        return game;
    }
}
