/*
 * Plays tanks through driving, battle, lock-on, track damage and attacks on the driver, on the
 * "Plane" level. Most scenarios go through Board, which puts a tank at the shared start position
 * with the player inside, and then steer it by keys, mouse and view. Drive holds the whole driving
 * test and runs at two clock steps, with Turned measuring the change of heading. AimAt brings the
 * gun, rather than the camera, onto a point. References to parts that may come off are taken
 * before the damage is done.
 */
namespace Tarnwick.Scenarios.Armour;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Pelloran.Ironrut;
using Tarnwick.Data;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Scenarios.Driving;
using Tarnwick.Testing;

public sealed class TankScenarios
{
    /// <summary>Far out on the floor, facing away from the playground.</summary>
    private static readonly Vector3 Start = new(0f, 0f, -30f);

    [Scenario("tank-drive")]
    public void ATankDrivesTurnsClimbsAndParks() => Drive(step: 0.02f);

    /// <summary>
    /// Runs the same drive with about 33 ms per step instead of 20 ms. The ranges asserted in Drive
    /// have to hold for both, so a tighter range must be tried at both steps.
    /// </summary>
    [Fact]
    public void ItHandlesTheSameAtTheLongStep() => Drive(step: 1f / 30f);

    [Scenario("tank-battle")]
    public void ShellsWreckAnotherTankAndBlowItsTurretOff()
    {
        using var game = PlayedGame.StartIn("Plane");
        Tank tank = Board(game, ArmourContent.BattleTank);
        Tank enemy = game.Spawn<Tank>(ArmourContent.HunterTank, Start + new Vector3(22f, 0f, -26f), yaw: -25f);
        // The turret has to be fetched while it still hangs under the hull. Once blown off it has
        // no parent, and a search through the children would no longer find it.
        Transform turret = enemy.GetInChildren<Turret_Horizontal_Unit>()!.Transform;

        AimAt(game, tank, enemy.Transform.Position + Vector3.Up * 1.4f);
        // Heights are left out of the comparison, since the turret turns sideways and the pitch
        // belongs to the gun.
        Assert.InRange(Maths.Angle(tank.Input.TurretHorizontal!.Transform.Forward, game.View.Forward.Horizontal), 0f, 2f);
        game.Press(MouseButton.Left);
        game.Run(0.08f);
        // The dot product is the speed along the view; below -0.1 means that the tank is pushed
        // backwards.
        Assert.True(Vector3.Dot(tank.Rigidbody!.Velocity, game.View.Forward) < -0.1f, "The shot did not recoil the tank.");
        game.Picture("firing");

        game.Press(MouseButton.Right);
        game.Wheel(6);
        game.Run(0.6f);
        Assert.InRange(Camera.Main!.FieldOfView, 10f, 45f);
        // One shell must not be enough, so the enemy is wrecked only by the held button that
        // follows.
        Assert.True(enemy.IsFunctional);
        game.Picture("sight");

        // Held from here to the end. The tank keeps firing into the wall below, and after the
        // driver leaves the held button shows whether the gun has really stopped listening.
        InputQueue.MouseButton(MouseButton.Left, true);
        game.RunUntil(() => !enemy.IsFunctional, seconds: 8f);
        game.Run(0.7f);
        game.Picture("wrecked");
        Assert.True(enemy.IsExploded);
        Assert.Null(turret.Parent);
        Assert.True(turret.Position.Y > 3f);

        // The next shells burst right before the muzzle. A third would wreck the tank.
        Vector3 ahead = tank.Transform.Position + game.View.Forward.Horizontal.Normalized * 6f;
        // The wall is turned to the view and stands 6 units ahead, so the shells of the still held
        // button hit it instead of flying on.
        TestTrack.Build(Shapes.Box(9f, 8f, 0.5f).Yaw(game.View.Forward.Yaw).Wall().At(ahead));
        game.Run(2f);
        Assert.Same(tank, game.Controlled);

        game.Press(Key.F);
        game.Run(2.5f);
        Assert.Same(game.Player, game.Controlled);
        // A gun that still obeyed the held button would keep emptying itself; being loaded after
        // 2.5 seconds shows that it rests.
        Assert.True(tank.Input.CannonFire!.Is_Loaded, "The tank went on firing after its driver had left.");
        Assert.True((turret.Position - enemy.Transform.Position).Horizontal.Length() > 2.5f, "The turret fell back on the hull.");
        game.Watch(enemy.Transform.Position + new Vector3(-7f, 4f, 7f), enemy.Transform.Position + Vector3.Up * 1.5f);
        game.Picture("wreck");

        enemy.DestroySelf();
        game.Run(0.1f);
        // The turret is no child of the hull any more, so destroying the hull's objects alone
        // would leave it behind. The tank has to take it along.
        Assert.False(turret.IsAlive());
    }

    [Fact]
    public void AReadyMadeWreckLosesItsTurretWithoutABlast()
    {
        using var game = PlayedGame.StartIn("Plane");
        VehicleEntity entry = Catalogue.Entry(new VehicleEntity { ID = "wreck", Name = "Wreck" }, static () =>
        {
            SceneObject template = new TankBuilder(TankDesigns.Battle).Build();
            // The flag is set on the template, so a tank spawned from this entry comes into the
            // game as a wreck.
            template.Require<Tank>()._explodeOnInitedIsEnabled = true;
            return template;
        });
        Catalogue.Register(entry);
        Humanoid bystander = game.Spawn<Humanoid>(CharactersContent.Citizen, Start + Vector3.Right * 4f);
        Tank wreck = game.Spawn<Tank>(entry, Start);
        game.Run(0.5f);

        Assert.True(wreck is { IsExploded: true, IsFunctional: false });
        Assert.Null(wreck.GetInChildren<Turret_Horizontal_Unit>());
        // The bystander stands 4 units away; still being on their feet is the sign that no blast
        // went off.
        Assert.False(bystander.IsRagdollFalling);
    }

    [Scenario("tank-lock-on")]
    public void AGuidedShellFindsTheLockedCar()
    {
        using var game = PlayedGame.StartIn("Plane");
        Tank tank = Board(game, ArmourContent.HunterTank);
        Vehicle car = game.Spawn<Vehicle>(Cars.Pickup, Start + new Vector3(-10f, 0f, -60f));
        game.Run(0.5f);
        // The view goes 2.5 units above the car's position, and the lock has to settle on the car
        // during the next second.
        game.LookAt(car.Transform.Position + new Vector3(0f, 2.5f, 0f));
        game.Run(1f);
        Assert.Same(car, tank.AttackTargetFrame?.Target);
        game.Press(MouseButton.Left);
        game.Run(0.3f);
        game.Picture("locked");

        // The car is shifted sideways while the shell is under way. A shell flying straight on
        // would pass it, so the hit proves that it follows its target.
        car.Transform.Position += Vector3.Right * 9f;
        game.RunUntil(() => car.IsExploded, seconds: 3f);
        Assert.True(tank.IsFunctional);

        // The tank is removed with the player inside, who must be handed back control.
        tank.DestroySelf();
        game.Run(0.5f);
        Assert.Same(game.Player, game.Controlled);
    }

    [Scenario("tank-looks")]
    public void ABrokenTrackFallsOffAndIsMended()
    {
        using var game = PlayedGame.StartIn("Plane");
        Tank tank = Board(game, ArmourContent.BattleTank);
        Tank hunter = game.Spawn<Tank>(ArmourContent.HunterTank, Start + Vector3.Right * 5.5f, yaw: 180f);
        game.Run(1f);
        game.Watch(Start + new Vector3(-5f, 3.6f, -7.5f), Start + new Vector3(2f, 1.2f, 0f));
        game.Picture("front");
        game.Watch(Start + new Vector3(11f, 3.6f, 6f), Start + new Vector3(3f, 1.2f, 0f));

        Damage_Control_Center_Unit damage = hunter.Require<Damage_Control_Center_Unit>();
        Assert.True(hunter.GetInChildren<Damage_Control_04_Track_Collider_Unit>()!.Get_Damage(1000f, Bullet_Control_Unit.ArmourPiercing));
        game.Run(1.5f);
        game.Picture("broken-track");
        // The wheels that go with the broken track are switched off until it is mended. That makes
        // their state the signal for the repair awaited below.
        Assert.Equal(5, hunter.GetAllInChildren<Drive_Wheel_Unit>().Count(wheel => !wheel.IsEnabled));

        game.RunUntil(() => hunter.GetAllInChildren<Drive_Wheel_Unit>().All(wheel => wheel.IsEnabled), seconds: 9f);
        Assert.Equal(damage.Initial_Left_Track_HP, damage.Left_Track_HP);
        Assert.All(hunter.GetAllInChildren<Static_Track_Piece_Unit>(), piece => Assert.True(piece.Require<MeshVisual>().IsEnabled));

        game.Watch(Start + new Vector3(-34f, 4f, -10f), Start + Vector3.Up);
        game.Run(0.1f);
        // From about 35 units away the tank shows one scrolling track in place of the separate
        // pieces, which the close view in Drive does find. The short run before this gives the
        // tank time to swap them.
        Assert.NotNull(tank.GetInChildren<Track_Scroll_Unit>());
        Assert.Null(tank.GetInChildren<Static_Track_Piece_Unit>());
        game.Picture("far");
    }

    [Fact]
    public void NoSwordFistOrJawReachesTheDriver()
    {
        using var game = PlayedGame.StartIn("Plane");
        Tank tank = Board(game, ArmourContent.BattleTank);
        // The point is given in the tank's own axes. With the hull at (0, 0, -30) and turned by
        // 180 degrees, (-7, 0, 1.3) lands near (7, 0, -31.3), and an attacker with a yaw of -90
        // faces the hull.
        Vector3 besideTheHatch = tank.Transform.PointToWorld(new Vector3(-7f, 0f, 1.3f));
        foreach (ResourceEntity kind in (ResourceEntity[])[CharactersContent.Barbarian, CharactersContent.Giant, CreaturesContent.Gnasher])
        {
            InteractableObject attacker = game.Spawn(kind, besideTheHatch, yaw: -90f);
            (attacker as Humanoid)?.ActivateAI();
            game.Run(5f);
            Assert.True(tank.HasDriver, $"{kind.Name} got the driver out.");
            // Removing the attacker leaves the next kind to try alone.
            attacker.DestroySelf();
        }
    }

    private static Tank Board(PlayedGame game, ResourceEntity entry)
    {
        Tank tank = game.Spawn<Tank>(entry, Start, yaw: 180f);
        game.Board(tank);
        return tank;
    }

    /// <summary>Turns the view until the mark of the gun lies on a point, as a player does.</summary>
    private static void AimAt(PlayedGame game, Tank tank, Vector3 point)
    {
        game.LookAt(point);
        // Gun and camera sit in different places, so looking at the point does not yet aim the gun
        // at it. Each round lets the gun catch up for 0.8 seconds, measures its remaining pitch
        // error and turns the view by the opposite amount. The yaw is not corrected.
        for (int correction = 0; correction < 3; correction++)
        {
            game.Run(0.8f);
            Transform gun = tank.Input.CannonVertical!.Transform;
            game.Look(yaw: 0f, pitch: -VectorUtility.MakePitchAngle(gun.Forward, point - gun.Position));
        }

        game.Run(0.3f);
    }

    private static void Drive(float step)
    {
        using var game = PlayedGame.StartIn("Plane");
        // Set before the tank is spawned, so that its whole drive runs at the requested step.
        Clock.Step = step;
        // A box 0.3 high centred at 0.15 has its top at 0.3. It lies 7 to 13 units in front of the
        // tank's start, and the hull rising above 0.22 shows that the tank has climbed it.
        Shapes.Box(12f, 0.3f, 6f).At(Start + new Vector3(0f, 0.15f, -10f)).Floor().AddCollidersTo(new SceneObject("Kerb"));
        Tank tank = Board(game, ArmourContent.BattleTank);
        Drive_Control_Unit drive = tank.Require<Drive_Control_Unit>();
        Transform hull = tank.Transform;
        Assert.InRange(hull.Position.Y, -0.06f, 0.06f);
        Transform piece = tank.GetInChildren<Static_Track_Piece_Unit>()!.Transform;
        Vector3 pieceAtRest = piece.LocalPosition;

        game.KeyDown(Key.W);
        game.RunUntil(() => hull.Position.Y > 0.22f, seconds: 4f);
        game.Run(3f);
        Assert.InRange(drive.Current_Velocity, 7.3f, 8.5f);
        Assert.InRange(hull.Position.X, -1f, 1f);
        Assert.NotEqual(pieceAtRest.Z, piece.LocalPosition.Z);
        game.Picture("driving");

        // W is still down, so this measures a turn on the move; the later one with A starts from
        // rest.
        float right = Turned(game, hull, Key.D, seconds: 2f);
        Assert.InRange(right, 50f, 140f);
        game.KeyUp(Key.W);
        // The pivot must begin at a standstill, otherwise leftover speed would count towards the
        // distance limit of 1 unit.
        game.RunUntil(() => drive.Parking_Brake, seconds: 3f);

        Vector3 parked = hull.Position;
        float pivot = Turned(game, hull, Key.A, seconds: 2f);
        Assert.InRange(pivot, -170f, -60f);
        Assert.InRange(Vector3.Distance(parked, hull.Position), 0f, 1f);

        game.Hold(Key.S, seconds: 1.5f);
        Assert.True(Vector3.Dot(tank.Rigidbody!.Velocity, hull.Forward) < -3f);
    }

    private static float Turned(PlayedGame game, Transform hull, Key key, float seconds)
    {
        float before = hull.Forward.Yaw;
        game.Hold(key, seconds);
        // A heading wraps round at the full circle, so the signed difference is taken with
        // DeltaAngle instead of a subtraction. Right comes out positive and left negative. Keep
        // the turns under half a circle, or the sign would flip.
        return Maths.DeltaAngle(before, hull.Forward.Yaw);
    }
}
