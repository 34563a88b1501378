/*
 * Tests the tank kit on one battle tank spawned in the level "Plane": shell damage, gun aiming,
 * brakes, slopes, respawning and tank selection. The constructor starts a new game for each test,
 * spawns the tank at Start and runs 0.3 s so that it has settled before the test body begins.
 * Tests then act through the tank's wishes, through pressed keys or by calling a kit component
 * directly, advance the game and read the component's fields.
 */
namespace Tarnwick.Tests.Vehicles;

using Pelloran.Ironrut;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tank = CodeBase.Gameplay.Entities._Base.Tank;

public sealed class TankKitTests : IDisposable
{
    private static readonly Vector3 Start = new(0f, 0f, -60f);

    private readonly PlayedGame _game = PlayedGame.StartIn("Plane");
    private readonly Tank _tank;

    public TankKitTests()
    {
        _tank = _game.Spawn<Tank>(ArmourContent.BattleTank, Start);
        _game.Run(0.3f);
    }

    private Damage_Control_Center_Unit Damage => _tank.Require<Damage_Control_Center_Unit>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AShellHurtsByItsSpeedItsAngleAndWhereItLands()
    {
        // Each row gives the part hit, the speed as a share of full speed, the angle and the
        // expected share of Attack_Point. Half speed leaves a quarter of the damage, 22.5 degrees
        // leaves half, a grazing hit or a fifth of the speed leaves none, and the weak spot
        // doubles it.
        SceneObject weakSpot = _tank.GetInChildren<Damage_Control_09_Armor_Collider_Unit>()!.SceneObject;
        (SceneObject Part, float Speed, float Obliquity, float Share)[] hits =
        [
            (_tank.SceneObject, 1f, 90f, 1f), (_tank.SceneObject, 0.5f, 90f, 0.25f), (_tank.SceneObject, 1f, 22.5f, 0.5f),
            (_tank.SceneObject, 1f, 0f, 0f), (_tank.SceneObject, 0.2f, 90f, 0f), (weakSpot, 1f, 90f, 2f),
        ];
        foreach ((SceneObject part, float speed, float obliquity, float share) in hits)
        {
            // Hit points are restored for each row, so that the loss measured below comes from one
            // shell alone.
            Damage.MainBody_HP = Damage.Initial_Body_HP;
            Bullet_Control_Unit shell =
                Shells.ArmourPiercing.Instantiate(Start + Vector3.Up * 20f, Quaternion.Identity).Require<Bullet_Control_Unit>();
            // The shell faces forward, so an obliquity of 90 turns this vector by 180 degrees to
            // point straight back at it, and 0 sets it square to the flight path. The hit is
            // handed over directly, with no flight needed.
            shell.AP_Hit_Process(part, Shells.Speed * speed, Quaternion.FromAngles(0f, 90f + obliquity, 0f) * Vector3.Forward);
            Assert.Equal(shell.Attack_Point * share, Damage.Initial_Body_HP - Damage.MainBody_HP, tolerance: 2f);
        }
    }

    [Fact]
    public void BulletsDoNothingAndTheMainTurretTakesTheTankAndItsDriverWithIt()
    {
        _game.Board(_tank);
        _tank.GetAll<IDamageable>().ForEach(receiver => receiver.TakeDamage(new Damage(99f, DamageType.Shot, null)));
        Assert.Equal(Damage.Initial_Body_HP, Damage.MainBody_HP);

        // The key stays down while the turret is destroyed, so the tank is lost in the middle of
        // being driven.
        _game.KeyDown(Key.W);
        Assert.True(_tank.GetInChildren<Damage_Control_02_Turret_Unit>()!.Get_Damage(5000f, Bullet_Control_Unit.ArmourPiercing));
        _game.Run(1.5f);
        Assert.False(_tank.IsFunctional);
        Assert.True(_tank.DrivingBlocked);
        Assert.NotSame(_tank, _game.Controlled);
    }

    [Fact]
    public void TheGunSurvivesTargetsOverheadAndOutOfReach()
    {
        Cannon_Vertical_Unit gun = _tank.Input.CannonVertical!;
        _tank.WishAimTrackingIsEnabled = true;
        _tank.InputUpdate();
        // A target straight overhead asks for 90 degrees, more than the mount allows, so the gun
        // must stop exactly at Max_Elevation.
        _tank.AimAt(gun.Transform.Position + Vector3.Up * 50f);
        Assert.Equal(90f, gun.Auto_Elevation_Angle(), tolerance: 1f);
        _game.Run(1.5f);
        Assert.Equal(gun.Max_Elevation, gun.angleX);

        _tank.AimAt(Start + Vector3.Forward * 9000f);
        // No elevation reaches 9000 units, and the angle falls back to 45 degrees, which throws
        // farthest over level ground without drag.
        Assert.Equal(45f, gun.Auto_Elevation_Angle(), tolerance: 1f);
        // This target lies to the left and slightly behind, about 108 degrees from straight ahead,
        // so the turret has to swing round as well.
        _tank.AimAt(Start + new Vector3(-60f, 1f, -20f));
        _game.Run(3.5f);
        Assert.InRange(_tank.MakeAimToTargetAngle(), 0f, 1.5f);
    }

    [Fact]
    public void AFrameOfNoLengthLeavesTheBrakesSound()
    {
        Drive_Control_Unit drive = _tank.Require<Drive_Control_Unit>();
        (_tank.WishThrottle, _tank.WishTurn, Clock.Scale) = (1f, -1f, 0f);
        _tank.InputUpdate();
        _game.RunFrames(3);
        Assert.Equal(0f, drive.Turn_Brake_Rate);

        Clock.Scale = 1f;
        _game.RunFrames(2);
        // A turn wish of -1 is a left turn, so the left brake carries the whole turning drag and
        // the right one none.
        Assert.Equal((drive.Turn_Brake_Drag, 0f), (drive.L_Brake_Drag, drive.R_Brake_Drag));
    }

    [Fact]
    public void AShellThatBurstsAtTheMuzzleIsNotLaunched()
    {
        Bullet_Generator_Unit muzzle = _tank.GetInChildren<Bullet_Generator_Unit>()!;
        var wall = new SceneObject("Wall") { Layer = Layers.Wall };
        // The wall stands half a unit in front of the point where shells are made, leaving no room
        // for a flight.
        wall.Add(new BoxCollider { Center = muzzle.MakeGenerationPosition() + Vector3.Forward * 0.5f });
        muzzle.Switch_Bullet_Type();
        _tank.TryAttack();
        _game.Run(0.5f);
        Assert.Null(Scene.Find<Bullet_Control_Unit>());
        // The burst costs the firing tank hit points, which proves that the shot did go off.
        Assert.True(Damage.MainBody_HP < Damage.Initial_Body_HP);
    }

    [Fact]
    public void ItClimbsASlopeAndParksOnIt()
    {
        var slope = new SceneObject("Slope") { Layer = Layers.Floor };
        slope.Transform.SetPose(Start + Vector3.Forward * 5f, Quaternion.FromAngles(-22f, 0f, 0f));
        // The box's top passes through the slope's origin, so the ramp rises out of the floor 5
        // units ahead of the tank.
        slope.Add(new BoxCollider { Center = new Vector3(0f, -0.5f, 20f), Size = new Vector3(12f, 1f, 40f) });
        _game.Board(_tank);
        _game.Hold(Key.W, seconds: 3.5f);
        // The key is released by now; the tank gets 2.5 s to stop before its position is taken,
        // and may then creep at most 0.05 in 2 s.
        _game.Run(2.5f);
        Vector3 parked = _tank.Transform.Position;
        _game.Run(2f);
        Assert.True(parked.Y > 4f);
        Assert.InRange(Vector3.Distance(parked, _tank.Transform.Position), 0f, 0.05f);
    }

    [Fact]
    public void AWreckThatCannotRespawnDoesNotBlockOneThatCan()
    {
        _tank.ForceExplode();
        _tank.Dispose();
        _game.RunFrames();
        // AddChild returns the child, so the chain climbs back to the root to make the whole tree
        // the template.
        SceneObject template = Template.Build(() => new SceneObject("Template").AddChild("New hull").Transform.Root.SceneObject);
        var respawning = new SceneObject("Respawning") { Tag = Wrecks.Tag };
        // The new hull is due only 4 units from the wreck, which must neither hold it up nor be
        // removed.
        respawning.Transform.Position = Start + Vector3.Right * 4f;
        Respawn_Controller_Unit controller = respawning.Add(new Respawn_Controller_Unit { This_Prefab = template, Respawn_Times = 1 });
        controller.Respawn();
        _game.RunFrames(3);
        Assert.Equal("New hull", Assert.Single(respawning.Transform.Children).Name);
        Assert.Equal((0, SceneObject.Untagged), (controller.Respawn_Times, respawning.Tag));
        Assert.True(_tank.IsAlive());
    }

    [Fact]
    public void TheManagerRenumbersDuplicatesAndStepsThroughTheTakenIds()
    {
        new SceneObject("Manager").Add(new ID_Manager_Unit());
        ID_Settings_Unit[] tanks =
            [.. new[] { 1, 5, 1, 0 }.Select(id => new SceneObject("Tank").Add(new ID_Settings_Unit { Tank_ID = id }))];
        _game.RunFrames();
        // The second 1 takes 2, the lowest number not in use, while 0 is left alone.
        Assert.Equal([1, 5, 2, 0], tanks.Select(tank => tank.Tank_ID));
        // Selection steps from 1 to 2, skips the unused 3 and 4 to reach 5, then wraps to 1. The
        // tank with 0 is passed over.
        foreach (int expected in new[] { 2, 5, 1 })
        {
            _game.Press(Key.NumpadPlus);
            Assert.Equal(expected, tanks.Single(tank => tank.Is_Selected).Tank_ID);
        }
    }
}
