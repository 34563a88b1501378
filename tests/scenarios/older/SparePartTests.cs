/*
 * Puts single components into hand-built scenes or a played game, sets their fields directly, and
 * checks what becomes of bones, bodies and events. The tests share no state: each starts its own
 * Gym, TestEngine or PlayedGame and disposes of it at the end. Objects and handlers are put in
 * place before the step that is meant to affect them. Where an effect takes time, RunUntil polls
 * for it within a limit, or Run lets a fixed time pass before the check.
 */
namespace Tarnwick.Scenarios.Older;

using Core.Systems.InteractableSystem.AI.Conditions;
using Game.Older;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Older;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Scenarios.Humanoids;
using Tarnwick.Toolkit.Graphs;
using Current = Core.Systems.InteractableSystem;

/// <summary>The main paths of components and settings for bodies and weapons that no template has.</summary>
public sealed class SparePartTests
{
    [Fact]
    public void AFootIsPinnedAWristTwistsAndAnApproachingTargetIsNoticed()
    {
        using var gym = new Gym();
        Current.Humanoid person = gym.Person(), stranger = gym.Person(Vector3.Forward * 4f);
        var step = new SceneObject("Step") { Transform = { Position = new Vector3(0.15f, 0.4f, 0.3f) } };
        // Full weight should bring the right foot all the way to the step, which is why the bone
        // is later expected within 5 cm of it.
        person.SceneObject.Add(
            new Current.FootIK { _animator = person.Animator, _ikTarget = step.Transform, _ikGoal = IkGoal.RightFoot, _weight = 1f });

        var forearm = new SceneObject("Forearm");
        Transform twist = forearm.AddChild("Twist").Transform;
        Transform hand = forearm.AddChild("Hand", Vector3.Right, Quaternion.FromAngles(60f, 0f, 0f)).Transform;
        // The hand is turned 60 degrees about X, and a lerp value of 0.5 should give the twist
        // bone half of that, the 30 degrees checked below.
        forearm.Add(new Current.LowerArmTwistRotationFixer { _twist = twist, _offsetInsideHand = hand, _lerpValue = 0.5f });

        bool isNoticed = false;
        var inReach = new CanOverlapTarget { Humanoid = person, Target = new Variable<IAimTarget?> { Value = stranger } };
        // Forever keeps repeating the While node, so a graph that finds the stranger out of reach
        // at 4 m can still notice the same stranger at 1.5 m.
        var watch = new Graph(_ => Nodes.Forever(Nodes.While(inReach, Nodes.Do(() => isNoticed = true))));
        new SceneObject("Watcher").Add(new GraphOwner { Graph = watch, PlaysWhenEnabled = true });

        gym.Engine.Run(1.2f);
        VectorAssert.Near(step.Transform.Position, person.Animator.Bone(HumanBone.RightFoot)!.Position, within: 0.05f);
        Assert.Equal(30f, twist.Angles.X, tolerance: 1f);
        Assert.False(isNoticed);
        stranger.Rigidbody.Position = Vector3.Forward * 1.5f;
        gym.Engine.RunUntil(() => isNoticed, seconds: 1.2f);
    }

    [Fact]
    public void AStrikeThatIsBeingTunedShowsItsReachForAWhile()
    {
        using var gym = new Gym();
        Current.Humanoid person = gym.Person();
        // The flag goes on every simple strike the person has, so it does not matter which of them
        // Strike uses.
        person._hits.OfType<Current.SimpleStrike>().ToList().ForEach(strike => strike._debug = true);
        person.Strike();
        SceneObject? mark = null;
        gym.Engine.RunUntil(() => (mark = Scene.FindNamed("Reach")) is not null, seconds: 1f);
        Assert.InRange(Vector3.Distance(mark!.Transform.Position, person.Animator.Bone(HumanBone.UpperChest)!.Position), 0.2f, 1.2f);
        gym.Engine.Run(3f);
        Assert.Null(Scene.FindNamed("Reach"));
    }

    [Fact]
    public void ABumperPushesAwayWhatLandsOnItAndAnObserverHearsEverySenderBelowIt()
    {
        using var engine = TestEngine.Start();
        var bumper = new SceneObject("Bumper");
        bumper.Add<BoxCollider>();
        bumper.Add(new Body { IsKinematic = true });
        bumper.Add(new HitForceCollisionApplyer
        {
            _collisionObserver = bumper.Add(new CollisionObserver { collidingLayerMask = LayerMask.All }),
            _forceParameters = new ForceParameters { _force = 8f, _forceMode = ForceKind.VelocityChange },
        });
        var ball = new SceneObject("Ball") { Transform = { Position = Vector3.Up * 1.5f } };
        ball.Add(new SphereCollider { Radius = 0.2f });
        Body body = ball.Add<Body>();
        // The ball is let go at 1.5 m, so falling and bouncing alone could not take it above 2.5
        // m; the bumper has to push it.
        engine.RunUntil(() => body.Position.Y > 2.5f, seconds: 1.5f);

        DamageSender sender = ball.AddChild("Skin").Add<DamageSender>();
        // The observer is added switched off, gathers its senders through the explicit call and is
        // switched on before any damage is dealt. The sender sits on a child, and comparing the
        // whole list also rules out hearing it twice.
        DamageablesObserver observer = ball.Add(new DamageablesObserver { IsEnabled = false });
        List<DamageSender> heard = [];
        observer.OnDamageTaked += (_, from) => heard.Add(from);
        observer.FindDamageSenders();
        observer.IsEnabled = true;
        sender.TakeDamage(new Damage(1f));
        Assert.Equal([sender], heard);
    }

    [Fact]
    public void ACreatureFiresAlongItsGunAPooledFlashShowsAndARackKeepsAGun()
    {
        using var game = PlayedGame.StartAt("older-plane");
        Skibidi gunner = game.SpawnProp(OlderCreatures.SudsGunner, new Vector3(0f, 0f, -60f)).Require<Skibidi>();
        game.Run(0.2f);
        Transform muzzle = gunner.CurentShootable!.ShotPosition;
        // Turning the muzzle by hand ties the expected direction to ShotPosition: a shot to the
        // right can then be told from one along the gunner's own heading.
        muzzle.Rotation = Quaternion.Looking(Vector3.Right);
        // The zero vector stands for no shot yet, so the wait below ends with the first direction
        // that differs from it.
        Vector3 fired = default;
        gunner.CurentShootable.Shoted += shot => fired = shot.Direction;
        gunner.ShotFromGuns = true;
        gunner.Shot();
        game.RunUntil(() => fired != default, seconds: 0.5f);
        VectorAssert.Near(Vector3.Right, fired, within: 0.05f);

        Vector3 place = new(0f, 30f, 0f);
        ParticleEmitter flash = Template.Build(() => new SceneObject("Flash").Add(ParticleEffects.Flash(0.5f)));
        new PlayMuzzleFlashAfterShot { _muzzleEffect = flash }
            .ReactOnShot(new ShotData { InitialPosition = place, Direction = Vector3.Up });
        Assert.Contains(Scene.FindAll<ParticleEmitter>(), emitter => emitter.IsPlaying && emitter.Transform.Position == place);

        var rack = new SceneObject("Rack") { Transform = { Position = place } };
        // The rack is its own snap point, so the gun, spawned 9 m aside, has to end exactly at the
        // rack's place.
        InventorySlot slot = rack.Add(new Game.Older.InventorySlot { _objectSnapPosition = rack.Transform });
        RaycastFirearm gun = game.SpawnProp(OlderWeapons.Shredder, Vector3.Right * 9f).Require<RaycastFirearm>();
        slot.SetObjectToSlot(gun);
        Assert.Equal((false, place), (slot.IsEmpty(), gun.Transform.Position));
        Assert.Same(gun, slot.GetObjectFromSlot(game.OlderPerson.RagdollCharacterController.Puppet.Hips));
        Assert.True(slot.IsEmpty() && gun.Transform.Parent is null);
    }

    [Fact]
    public void TheOldestRigCanTurnWithWhatItSitsOn()
    {
        using var game = PlayedGame.StartAt("oldest-player");
        game.Run(0.5f);
        PlayerCamera rig = Scene.Find<OldPlayer>()!._camera;
        var carrier = new SceneObject("Carrier") { Transform = { Rotation = Quaternion.FromAngles(0f, 70f, 0f) } };
        Transform seat = carrier.AddChild("Seat").Transform;
        rig.Init(seat, seat);
        // The seat inherits the carrier's yaw of 70 degrees, and the rig gets 1.5 s to turn to it.
        rig._lookAtObservePoint = true;
        game.Run(1.5f);
        Assert.Equal(70f, rig.Transform.Angles.Y, tolerance: 1f);
    }
}
