/*
 * Plays short scripted missions to test the tank kit's AI, events, spawning, controls, tracks and
 * camera. Play loads a scene with a floor, a headquarters and whatever the test's script adds
 * through Mission, then runs 0.3 s. Scripts store the spawned transforms in locals of the test,
 * which may be read only after Play has run. From there a test feeds input or damage, advances the
 * game and measures the tank through Hull and Damage. Many limits are ranges, because driving and
 * aiming are simulated and not exact.
 */
namespace Tarnwick.Tests.Vehicles;

using Pelloran.Ironrut;
using Tarnwick.Data.Demos.Tanks;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;
using Event = Pelloran.Ironrut.Event_Controller_Unit;

/// <summary>The kit's AI, events and controls, in small missions on open ground.</summary>
public sealed class TankMissionTests : IDisposable
{
    private readonly PlayedGame _game = PlayedGame.StartAt(TankDemo.TitleScene);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AnAIDrivesRoundAWallToItsPostAndFacesAsThePostDoes()
    {
        Transform tank = null!;
        Play(mission =>
        {
            // The wall spans x from -15 to 15 at z = 25, right across the straight line from the
            // tank to its post at z = 55.
            Wall(new Vector3(0f, 2f, 25f), new Vector3(30f, 4f, 2f));
            Transform post = mission.Route((0f, 55f));
            // The tank must copy this heading on arrival. It would reach the post facing roughly
            // forward, so ending up facing left shows that it turned on purpose.
            post.Children[0].Angles = new Vector3(0f, -90f, 0f);
            tank = mission.Spawn(Enemy(0f, 0f), orders => orders.WayPoint_Pack = post);
        });
        _game.Run(25f);

        Assert.InRange(Vector3.Distance(Hull(tank).Position, new Vector3(0f, 0f, 55f)), 0f, 8.5f);
        Assert.InRange(Maths.Angle(Hull(tank).Forward, Vector3.Left), 0f, 8f);
    }

    [Fact]
    public void AnAIIsBlindBehindUntilItIsHitAndThenFiresWithItsMultiplier()
    {
        Transform player = null!, enemy = null!;
        Play(mission =>
        {
            player = mission.SpawnPlayer(Player(), respawns: 0);
            // The enemy stands at z = 40 with heading 0, so the player at the origin is directly
            // behind it.
            enemy = mission.Spawn(Enemy(0f, 40f), orders => orders.Attack_Multiplier = 0.2f);
        });
        _game.Run(5f);
        Assert.Equal(AI_Unit.Patrolling, enemy.GetInChildren<AI_Unit>()!.Action_Type);

        // One hit point is enough to alert the AI and leaves it fit to fight.
        Damage(enemy).Receive_Damage(1f, Damage_Control_Center_Unit.Hull, 0);
        Damage_Control_Center_Unit target = Damage(player);
        _game.RunUntil(() => Loss() > 0f, seconds: 20f, "the AI hits back");
        // The upper limit is 0.2 * 1300 = 260 plus 1 for rounding, so a shot fired without the
        // multiplier would stand out.
        Assert.InRange(Loss(), 100f, 0.2f * 1300f + 1f);

        // Hull and turret losses are added up because the shell may strike either.
        float Loss() => target.Initial_Body_HP - target.MainBody_HP + target.Initial_Turret_HP - target.Turret_Props[0].hitPoints;
    }

    [Fact]
    public void AFollowerFollowsUntilItIsGivenARoute()
    {
        Transform ally = null!, player = null!;
        Play(mission =>
        {
            player = mission.SpawnPlayer(Player(), respawns: 0);
            // The ally spawns 0.1 s in, after the player it is told to follow.
            ally = mission.Spawn(new Place("Ally", new(0f, -50f), 0f, KitTanks.AlliedBadger), orders => orders.Follow_Target = player,
                Mission.After(0.1f));
            // The order comes at 14 s. The first check is made at about 13.3 s, while the ally
            // still follows, and the second about 13 s after the order.
            mission.Order(Mission.After(14f), [ally], mission.Route((60f, -15f)));
        });
        _game.Run(13f);
        Assert.InRange(Vector3.Distance(Hull(ally).Position, Hull(player).Position), 8f, 16f);

        _game.Run(14f);
        Assert.True(Hull(ally).Position.X > 45f);
    }

    [Fact]
    public void ATankThatComesBackIsNotLostAndItsThrownTurretDoesNotBlockItsReturn()
    {
        Transform player = null!;
        Play(mission =>
        {
            player = mission.SpawnPlayer(Player(), respawns: 1);
            mission.Say(Mission.Destroyed([player]), "Lost for good");
        });
        // The turret is looked up before the wreck, because a later search under the player could
        // find the new tank's turret instead.
        SceneObject turret = player.GetInChildren<Turret_Horizontal_Unit>()!.SceneObject;
        Wreck(player);
        // Being kinematic keeps the thrown turret where the next line puts it, 4 units beside the
        // spawn point, for the whole wait.
        turret.Require<Body>().IsKinematic = true;
        turret.Transform.Position = new Vector3(-4f, 0f, 0f);
        _game.Run(6f);
        Assert.False(_game.Sees("Lost for good"));

        // Driving off shows that the returned tank obeys the keys, and the single camera shows
        // that the old tank's camera is gone.
        _game.Hold(Key.W, seconds: 2f);
        Assert.True(Hull(player).Position.Z > 5f);
        Assert.True(Assert.Single(Camera.All).Transform.IsWithin(player));

        // The one respawn is used up, so this loss is final and the message must come.
        Wreck(player);
        _game.WaitFor("Lost for good", seconds: 1f);
    }

    [Fact]
    public void ASpawnWaitsForALivingTankAndClearsAWreck()
    {
        Transform first = null!, second = null!;
        // The second place is 2 units from the first and due after 1 s, so a living tank occupies
        // it when its time comes.
        Play(mission => (first, second) =
            (mission.Spawn(Enemy(0f, 0f), _ => { }), mission.Spawn(Enemy(2f, 0f), _ => { }, Mission.After(1f))));
        _game.Run(3f);
        // The spawn's transform exists from the start; a Body appears beneath it once the tank has
        // really been made.
        Assert.Null(second.GetInChildren<Body>());

        Wreck(first);
        _game.Run(1.5f);
        Assert.False(first.IsAlive());
        Assert.NotNull(second.GetInChildren<Body>());
    }

    [Fact]
    public void AWayOutRemovesEachListedTankAndNoOther()
    {
        Transform[] tanks = [];
        Play(mission =>
        {
            // The spread fills the array at once, so the slice taken for the trigger below already
            // holds the spawned tanks.
            tanks = [.. new[] { -20f, 0f, 20f }
                .Select(x => mission.Spawn(Enemy(x, x), orders => orders.WayPoint_Pack = mission.Route((x, 70f))))];
            // All three routes lead through the zone at z = 40, but the first tank is left off the
            // list and must survive.
            mission.RemoveWhoeverComes(Mission.Reached(Mission.Zone("Way out", new Vector3(0f, 0f, 40f), 80f, 4f), tanks[1..]));
        });
        _game.Run(12f);
        Assert.Equal([true, false, false], tanks.Select(tank => tank.IsAlive()));
    }

    [Fact]
    public void ABarrageWaitsForTheSecondTankToArriveAndHurtsWhatItFallsOn()
    {
        Transform target = null!, late = null!;
        Play(mission =>
        {
            target = mission.Spawn(Enemy(60f, 0f), _ => { });
            Transform early = mission.Spawn(Enemy(0f, 30f), orders => orders.WayPoint_Pack = mission.Route((0f, 70f)));
            late = mission.Spawn(Enemy(20f, 0f), orders => orders.WayPoint_Pack = mission.Route((20f, 70f)));
            Trigger_Collider_Unit line = Mission.Zone("Line", new Vector3(0f, 0f, 40f), 80f, 4f);
            // The early tank starts 10 units from the line and the late one 40, so with count 2
            // the late one decides the moment. The small radius keeps the shells close to the
            // target.
            mission.Barrage(Mission.Reached(line, [early, late], count: 2), target, shells: 0).Artillery_Script!.Radius = 0.5f;
        });
        _game.RunUntil(() => Scene.Find<Bullet_Control_Unit>() is not null, seconds: 15f);
        // The zone begins at z = 38, and a tank's front touches it before its centre does, hence
        // the limit of 33.
        Assert.True(Hull(late).Position.Z > 33f);

        _game.RunUntil(() => Damage(target).Turret_Props[0].hitPoints < Damage(target).Initial_Turret_HP, seconds: 5f);
        _game.Run(1f);
        Assert.Null(Scene.Find<Bullet_Control_Unit>());
    }

    [Fact]
    public void TheTriggersSteerTyresAndAPadWorksTheFieldCamera()
    {
        Transform player = null!;
        RC_Camera_Unit remote = null!;
        // The layout is chosen before Play, so it is in force when the tank and its controls are
        // created.
        General_Settings_Unit.Input_Type = InputTypes.Triggers;
        Play(mission =>
        {
            player = mission.SpawnPlayer(Player() with { Tanks = [KitTanks.Hare] }, respawns: 0);
            SceneObject view = new SceneObject("Field").Add<ID_Manager_Unit>().SceneObject.AddChild("Camera", new Vector3(0f, 5f, -30f));
            remote = view.Add(new RC_Camera_Unit { RC_Camera = view.Add(new Camera { IsEnabled = false }), Use_Analog_Stick = true });
        });
        // The left trigger is pulled harder than the right, which drives the left side faster and
        // turns the tank to the right.
        InputQueue.PadButton(PadButton.LeftTrigger, 1f);
        InputQueue.PadButton(PadButton.RightTrigger, 0.4f);
        InputQueue.PadButton(PadButton.DpadLeft, 1f);
        _game.Run(2.5f);
        Assert.InRange(Hull(player).Forward.Yaw, 10f, 170f);
        // The field camera was added disabled, so being the only one listed means that it has
        // taken over from the tank's own.
        Assert.Same(remote.RC_Camera, Assert.Single(Camera.All));

        InputQueue.PadStick(PadStick.RightStick, Vector2.UnitX);
        _game.Run(0.5f);
        // The angle is taken relative to the direction of the tank, which keeps moving, so only
        // the swing made by the stick is measured.
        Assert.InRange(remote.Transform.Forward.Yaw - (Hull(player).Position - remote.Transform.Position).Yaw, 20f, 60f);
    }

    [Fact]
    public void WideAndNarrowTrackPiecesChangePlacesAsTheTankDrives()
    {
        Transform tank = null!;
        Play(mission =>
        {
            mission.SpawnPlayer(Player(), respawns: 0);
            tank = mission.Spawn(new Place("Ally", new(8f, 0f), 0f, KitTanks.Brute),
                orders => orders.WayPoint_Pack = mission.Route((8f, 60f)));
        });
        Static_Track_Switch_Mesh_Unit piece = tank.GetInChildren<Static_Track_Switch_Mesh_Unit>()!;
        // Each wait must see the mesh change within 4 s, and going A, B, A proves that the swap
        // repeats.
        foreach (Mesh? mesh in new[] { piece.Mesh_A, piece.Mesh_B, piece.Mesh_A })
            _game.RunUntil(() => piece.This_MeshFilter.Mesh == mesh, seconds: 4f);
    }

    [Fact]
    public void AnEventThatLacksSomethingWarnsAndLeavesTheRestRunning()
    {
        Play(mission =>
        {
            // These four events lack what their type needs, and each should log one warning. The
            // null target in "Gap" must be passed over silently, which is why the count below
            // stays at 4.
            foreach (int type in new[] { Event.SpawnTank, Event.ShowMessage, Event.ArtilleryFire, Event.ShowResult })
                new SceneObject("Broken").Add(new Event { Event_Type = type });

            new SceneObject("Gap").Add(new Event { Event_Type = Event.DestroyTank, Target_Tanks = [null] });
            mission.Say(Mission.After(0.2f), "Still here");
        });
        _game.WaitFor("Still here");
        Assert.Equal(4, _game.CountLines("cannot be executed"));
    }

    [Fact]
    public void AMessageThatComesDuringAFadeOutIsShownInFull()
    {
        Label label = Ui.Text().With(new UI_Text_Control_Unit(), out UI_Text_Control_Unit messages);
        messages.Receive_Text("First", Color.White, 0f);
        // The first text has no display time, so after 1.5 s its fade is under way. A fade that
        // kept running would drag the second text's alpha below 1.
        _game.Run(1.5f);
        messages.Receive_Text("Second", Color.White, 5f);
        _game.Run(5f);
        Assert.Equal(("Second", 1f), (label.Text, label.Color.A));
    }

    [Theory]
    [InlineData(InputTypes.KeyboardStepwise)]
    [InlineData(InputTypes.SingleStick)]
    [InlineData(InputTypes.TwinSticks)]
    [InlineData(InputTypes.Triggers)]
    public void EachLayoutDrivesAheadAndToTheRight(int inputType)
    {
        Transform player = null!;
        General_Settings_Unit.Input_Type = inputType;
        Play(mission => player = mission.SpawnPlayer(Player(), respawns: 0));
        // Input for all the layouts is sent together, and each layout reads its own part. The
        // stepwise keyboard counts presses, so W is pressed twice to gain speed.
        _game.Press(Key.W);
        _game.Press(Key.W);
        InputQueue.PadStick(PadStick.LeftStick, Vector2.UnitY);
        InputQueue.PadButton(PadButton.LeftTrigger, 1f);
        InputQueue.PadButton(PadButton.RightTrigger, 1f);
        _game.Run(2f);
        Assert.True(Hull(player).Position.Z > 4f);

        _game.KeyDown(Key.D);
        // With twin sticks the right stick steers while the left still pushes ahead; the other
        // layouts take both from the left. Vector2(0.7f) sets both axes, so forward drive goes on
        // during the turn.
        InputQueue.PadStick(inputType == InputTypes.TwinSticks ? PadStick.RightStick : PadStick.LeftStick, new Vector2(0.7f));
        // Letting go of the right trigger alone leaves the left side driving, which turns the tank
        // to the right.
        InputQueue.PadButton(PadButton.RightTrigger, 0f);
        _game.Run(2f);
        Assert.InRange(Hull(player).Forward.Yaw, 15f, 150f);
    }

    [Theory]
    [InlineData("Hare")]
    [InlineData("Mole")]
    public void TyresAndRealChainsDriveTurnAndStop(string name)
    {
        Transform player = null!;
        Play(mission => player =
            mission.SpawnPlayer(Player() with { Tanks = [name == "Hare" ? KitTanks.Hare : KitTanks.Mole] }, respawns: 0));
        _game.Hold(Key.W, seconds: 4f);
        Assert.True(Hull(player).Position.Z > 12f);
        Assert.InRange(Hull(player).Forward.Yaw, -10f, 10f);

        _game.Hold([Key.W, Key.D], seconds: 2f);
        Assert.InRange(Hull(player).Forward.Yaw, 20f, 179f);

        _game.Run(3f);
        Assert.True(Hull(player).Require<Drive_Control_Unit>().Parking_Brake);
        // The up vector's Y is the cosine of the tilt, so 0.98 allows about 11 degrees; the 0.001
        // above 1 is for rounding.
        Assert.InRange(Hull(player).Up.Y, 0.98f, 1.001f);
    }

    [Fact]
    public void AChainThatIsShotThroughComesOffAndStaysOff()
    {
        Transform player = null!;
        Play(mission => player = mission.SpawnPlayer(Player() with { Tanks = [KitTanks.Mole] }, respawns: 0));
        Damage_Control_03_Physics_Track_Piece_Unit link = player.GetInChildren<Damage_Control_03_Physics_Track_Piece_Unit>()!;
        Assert.True(link.Get_Damage(5000f, Bullet_Control_Unit.ArmourPiercing));
        _game.Run(21f);

        Assert.False(link.IsAlive());
        // The link found first belongs to the left chain. Its hit points are still 0 after 21 s,
        // and the right chain has lost nothing.
        Assert.Equal((0f, 1000f), (Damage(player).Left_Track_HP, Damage(player).Right_Track_HP));
        Assert.InRange(Hull(player).Position.Length(), 0.5f, 2f);
    }

    [Fact]
    public void TheCameraComesInBeforeAWallAndGoesBackOutWhenTurnedAway()
    {
        Play(mission =>
        {
            Wall(new Vector3(0f, 5f, -7f), new Vector3(10f, 10f, 1f));
            mission.SpawnPlayer(Player(), respawns: 0);
        });
        _game.Run(0.5f);
        // The wall's near face is at z = -6.5, so the camera has to stop at about that depth
        // instead of passing through.
        Assert.InRange(Camera.Main!.Transform.Position.Z, -6.6f, -5f);

        // At 0.4 degrees per unit of mouse movement, 225 units turn the view by 90 degrees, away
        // from the wall, and the camera can return to its full distance of 11.
        InputQueue.MouseMovedBy(new Vector2(225f, 0f));
        _game.Run(0.6f);
        Assert.Equal(90f, Camera.Main.Transform.Forward.Yaw, tolerance: 1f);
        Assert.Equal(11f, Camera.Main.Transform.LocalPosition.X, tolerance: 0.01f);
    }

    private static Place Player() => new("You", Vector2.Zero, 0f, KitTanks.Badger);

    private static Place Enemy(float x, float z) => new("Enemy", new Vector2(x, z), 0f, KitTanks.Raider) { IsHostile = true };

    /// <summary>
    /// A mission hands out the spawn's outer transform, while the tank below it is what moves. The
    /// search is made anew on each call, so after a respawn it finds the new tank.
    /// </summary>
    private static Transform Hull(Transform tank) => Damage(tank).Transform;

    private static Damage_Control_Center_Unit Damage(Transform tank) => tank.GetInChildren<Damage_Control_Center_Unit>()!;

    private static void Wreck(Transform tank) => Damage(tank).Receive_Damage(1e6f, Damage_Control_Center_Unit.Hull, 0);

    private static void Wall(Vector3 middle, Vector3 size) =>
        new SceneObject("Wall") { Layer = Layers.Wall }.Add(new BoxCollider { Center = middle, Size = size });

    private void Play(Action<Mission> script)
    {
        SceneDirector.Load(new SceneAsset(() =>
        {
            // This wall serves as the floor: 2 high and centred at y = -1, so its top is at 0.
            Wall(Vector3.Down, new Vector3(400f, 2f, 400f));
            new SceneObject("Headquarters").Add(new AI_Headquaters_Unit());
            script(new Mission(new BattleHud()));
        }));
        _game.Run(0.3f);
    }
}
