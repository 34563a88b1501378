/*
 * Runs guns, a railgun, a laser, a sticking dart, a breakable vase and a curved beam on a live
 * TestEngine, and checks the ammunition, health, line points and parents they leave behind. xUnit
 * builds a new instance of the class for each test case, so the engine from the field initialiser
 * is not shared, and Dispose shuts it down. Gun and Target supply weapons and victims; the tests
 * then move time on with Run or RunFrames before they read results.
 */
namespace Tarnwick.Gameplay.Tests;

using Core.Systems.InteractableSystem;
using Game.DamageSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Capabilities = Game.InteractiveSystem;

public sealed class WeaponTests : IDisposable
{
    private static readonly Shape Block = Shapes.Box(1f, 1f, 1f);

    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ASingleShotGunWaitsOutItsPauseAndAnAutomaticOneReportsRunningDryOnce()
    {
        RangeWeapon single = Gun(new GunTemplate("Single", Block, Vector3.Forward) { ShotsAMinute = 60, Magazine = 9 });
        // Sixty shots a minute means a second between shots. The waits add up to 0, 0.5 and 1.1
        // seconds, so the middle pull is refused and the last one fires. That last pull comes just
        // 0.6 seconds after the refused one, so a refusal must not restart the pause.
        foreach ((float wait, int left) in new[] { (0f, 8), (0.5f, 8), (0.6f, 7) })
        {
            _engine.Run(wait);
            single.Shot();
            single.StopShooting();
            Assert.Equal(left, single.CurrentAmmoCount);
        }

        RangeWeapon automatic = Gun(new GunTemplate("Auto", Block, Vector3.Forward)
        {
            ShotsAMinute = 600,
            IsAutomatic = true,
            Magazine =
            2
        });
        List<string> heard = [];
        automatic.Shoted += _ => heard.Add("shot");
        automatic.ShottedWithNoAmmo += () => heard.Add("click");
        automatic.Shot();
        // At 600 shots a minute a second has room for about ten, but the magazine holds two. The
        // trigger stays held for the rest of that second, and just one click may be heard.
        _engine.Run(1f);
        automatic.Reload();
        automatic.Shot();
        Assert.Equal(["shot", "shot", "click", "shot"], heard);
    }

    [Fact]
    public void AMissDrawsItsTracerAlongTheShotAndAGunPutAwayDoesNotDoubleItsDamage()
    {
        RangeWeapon gun = Gun(new GunTemplate("Gun", Block, Vector3.Forward) { Bullet = new Bullet(Damage: 10, Punch: 1) });
        gun.Shot();
        Assert.True(gun.GetInChildren<RailgunRay>()!.Ray.Points[1].Z > 100f);

        // Switching the gun off and on must not make a hit count twice. The block takes half of
        // the 10 damage, leaving 95; a doubled hit would leave 90.
        gun.SceneObject.SetActive(false);
        gun.SceneObject.SetActive(true);
        HealthContainer target = Target(new Vector3(0f, 0f, 5f)).Require<HealthContainer>();
        gun.Shot();

        // Only a limb takes the whole of it.
        Assert.Equal(95, target.CurentHealth);
    }

    [Fact]
    public void ARailgunEndsAMissAtItsRangeAndALaserBurnsUntilItIsSwitchedOff()
    {
        var eyes = new SceneObject("Eyes");
        RailgunRay beam = Bullet.AddRay(eyes, Color.White, 0.1f, 0.1f);
        var railgun = new Railgun { ShotPosition = eyes.Transform, _rays = [beam], FirearmParameters = { ShotDistance = 30f } };
        ShotData? miss = null;
        railgun.Shoted += shot => miss = shot;
        railgun.Shot();
        // A miss draws the beam to its full range of 30, while the reported ShotPoint stays at
        // zero.
        Assert.Equal((Vector3.Forward * 30f, Vector3.Zero), (beam.Ray.Points[1], miss!.Value.ShotPoint));

        LineVisual line = eyes.Add<LineVisual>();
        Quillet_Laser laser = eyes.Add(new Quillet_Laser
        {
            FlashEffect = eyes.AddChild("Flash").Transform,
            HitEffect = eyes.AddChild("Hit").Transform,
            RaycastTarget = Target(Vector3.Right * 5f).Transform,
            LayerMask = GameLayers.Shots,
            MaxLength = 20f,
        });
        _engine.RunFrames(2);
        Assert.True(laser.RaycastTarget!.Require<HealthContainer>().IsHealthEnded);
        // The target's centre is 5 away and the block is 1 wide, so the beam stops at the near
        // face, 4.5, well short of MaxLength.
        Assert.Equal(4.5f, line.Points[1].X, tolerance: 0.01f);

        // The laser is off before the new target is set, so the same two frames that killed the
        // first target must leave this one alive.
        laser.DisablePrepare();
        laser.RaycastTarget = Target(Vector3.Up * 5f).Transform;
        _engine.RunFrames(2);
        Assert.False(laser.RaycastTarget.Require<HealthContainer>().IsHealthEnded);
    }

    [Fact]
    public void ADartSticksInWhatItFallsOnHurtsItOnceAndComesFree()
    {
        InteractableObject board = Target(Vector3.Zero);
        Board face = board.GetInChildren<Collider>()!.SceneObject.Add<Board>();
        InteractableObject dart = Template.Build(() =>
        {
            InteractableObject entity = new EntityTemplate("Dart", Block.Scale(0.2f)).Build(new InteractableObject());
            EntityTemplate.CapabilitiesOf(entity).Interactives.Add(new SimplePiercer
            {
                _selfRigidbody = entity.Rigidbody!,
                _collisionObserver = entity.SceneObject.Add(new CollisionObserver { collidingLayerMask = LayerMask.All }),
                _collidersContainer = entity.CollidersContainers[0],
                Reactors = [new DealDamage { _damageParameters = new DamageParameters { _damageCount = 30 } }],
            });
            return entity;
        }).Instantiate(Vector3.Up, Quaternion.Identity);

        // The dart falls about 0.4 onto the top of the board and rests there for most of the
        // second. One hit of 30 leaves 70; damage repeated during contact would leave less.
        _engine.Run(1f);
        Assert.Same(face.Transform, dart.Transform.Parent);
        Assert.Equal(70, board.Require<HealthContainer>().CurentHealth);

        ((Capabilities.Capability)Assert.Single(face.AttachedPiercers)).StopInteract();
        // Both halves matter: a dart without a parent that was still kinematic would hang in the
        // air.
        Assert.True(dart.Transform.Parent is null && !dart.Rigidbody!.IsKinematic);
    }

    [Theory]
    [InlineData(DestroyAfterType.Immediate, false)]
    [InlineData(DestroyAfterType.PhysicsStep, false)]
    [InlineData(DestroyAfterType.EndOfFrame, false)]
    [InlineData(DestroyAfterType.CustomTime, true)]
    public void AFragileThingBreaksOnceWhenItLands(DestroyAfterType when, bool lingers)
    {
        Target(Vector3.Zero);
        SceneObject vase = new EntityTemplate("Vase", Block.At(0f, 1.2f, 0f)).Build();
        var fragile = new DestroySelfWhenCollided
        {
            _collisionObserver = vase.Add(new CollisionObserver { collidingLayerMask = LayerMask.All }),
            _destroyAfterType = when,
            _timeToDestroyAfterCollided = 2f,
        };
        int breaks = 0;
        vase.Add(fragile)._doWhenStartDestroying.Invoked += () => breaks++;

        _engine.Run(1f);
        // The vase starts 0.2 above the block and lands early in the first second. CustomTime then
        // gives it 2 more seconds, so it is still there after 1 second and gone after 2.5.
        Assert.Equal((1, lingers), (breaks, vase.IsAlive()));
        _engine.Run(1.5f);
        Assert.False(vase.IsAlive());
    }

    /// <summary>
    /// The first curve takes four control points and a further one takes three more, starting where
    /// the last ended. So 4 points give one curve, 6 still give one and 7 give two. At 50 drawn
    /// points a curve, the line ends at height 3 or 6.
    /// </summary>
    [Theory]
    [InlineData(4, 50)]
    [InlineData(6, 50)]
    [InlineData(7, 100)]
    public void ABeamDrawsOnlyItsCompleteCurves(int controlPoints, int drawn)
    {
        var beam = new SceneObject("Beam");
        LineVisual line = beam.Add<LineVisual>();
        Transform[] points = [.. Enumerable.Range(0, controlPoints).Select(i => beam.AddChild("Point", Vector3.Up * i).Transform)];
        beam.Add(new BezierLine { _controlPoints = points, _lineRenderer = line });
        _engine.RunFrames(2);
        Assert.Equal((drawn, drawn / 50 * 3f), (line.PointCount, line.Points[^1].Y));
    }

    private static InteractableObject Target(Vector3 place) =>
        Template.Build(() => new EntityTemplate("Target", Block) { IsFixed = true, Health = 100 }.Build(new InteractableObject()))
            .Instantiate(place, Quaternion.Identity);

    private RangeWeapon Gun(GunTemplate template)
    {
        RangeWeapon gun = Template.Build(() => template.Build(new RangeWeapon())).Instantiate();
        gun.Grab(null);
        _engine.RunFrames();
        return gun;
    }

    /// <summary>
    /// PierceParent is the board's own transform, so a stuck dart becomes its child, which the dart
    /// test compares.
    /// </summary>
    private sealed class Board : Component, IPirceable
    {
        private readonly List<IPiercer> _darts = [];

        public Transform PierceParent => Transform;

        public IReadOnlyList<IPiercer> AttachedPiercers => _darts;

        public void AddPiercer(IPiercer piercer) => _darts.Add(piercer);

        public void UnpierceAll() => _darts.Clear();
    }
}
