/*
 * Tests explosions and the ways a target is found, locked and followed, with Ball as a plain
 * physical object and Target as something to aim at. A Target reports its state through
 * MakeStatus, so a test can change Works or destroy it midway and see whether the missile, locker,
 * finder or graph notices. Sensors and missiles work over time, so those tests run the engine
 * between changes, while the locker and the explosions are called directly.
 */
namespace Tarnwick.Gameplay.Tests;

using Game.ExplosionSystem;
using Tarnwick.Data.Explosives;
using Tarnwick.Engine.Physics;
using Tarnwick.Testing;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Sensors;
using Capabilities = Game.InteractiveSystem;

public sealed class ExplosionTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ScalingWidensTheReachAndTheDamageButNotTheRecordedRadiusAndTriggersNeverCount()
    {
        // The ball at 4 has radius 0.5, so its surface is 3.5 away. The first blast, with radius 3
        // and damage distance 2, falls short; doubled to 6 and 4, both reach it. The data still
        // reports the radius as 3.
        SphericalExplosion charge = new Blast(3f) { DamageDistance = 2f }.At(new SceneObject("Charge"));
        charge.Init(null);
        List<ExplosionData> bangs = [];
        charge.Exploded += bangs.Add;
        int hits = 0;
        Ball(Vector3.Right * 4f).Add(new DamageSender()).DamageTaken += (_, _) => hits++;
        // This ball lies well inside even the unscaled reach, so it would show up in both blasts
        // if triggers counted.
        Ball(Vector3.Left).Require<Collider>().IsTrigger = true;

        charge.Explode();
        charge.ApplyScale(ScalableApplyScaleArgs.MakeOne(2f));
        charge.Explode();

        Assert.Empty(bangs[0].ExplosionContacts);
        Assert.Equal(3.5f, Assert.Single(bangs[1].ExplosionContacts).DistanceToExplosionCenter, tolerance: 0.02f);
        Assert.Equal((3f, ExplodePositionType.Air, 1), (bangs[1].ExplosionRadius, bangs[1].ExplodePositionType, hits));
    }

    [Fact]
    public void AMissileTurnsAtItsRateFollowsADecoyAndFliesStraightOnOnceThatIsDestroyed()
    {
        Target flare = new SceneObject("Flare").Add(new Target());
        // The flare is so far to the right that its direction hardly changes as the missile flies,
        // and the missile is still turning at its full rate when the heading is checked.
        flare.Transform.Position = Vector3.Right * 500f;
        Target aircraft = new SceneObject("Aircraft").Add(new Target { Decoys = [flare] });
        SceneObject rocket = Missiles.Rocket.Instantiate();
        HomingProjectile flight = rocket.Require<Capabilities.InteractableObject>().GetInteractive<HomingProjectile>()!;

        flight.SetAimTarget(aircraft);
        _engine.RunSteps(10);
        Assert.Same(flare, flight.AimTarget);
        // Ten steps are expected to turn it by a fifth of RotationSpeed, with two degrees of
        // leeway.
        Assert.Equal(flight.RotationSpeed / 5f, flight.ForwardDirection.Yaw, tolerance: 2f);

        flare.SceneObject.Destroy();
        // Two steps let the flight notice that its target is gone before the heading is noted. The
        // 25 steps after that must not turn it further.
        _engine.RunSteps(2);
        float heading = flight.ForwardDirection.Yaw;
        _engine.RunSteps(25);
        Assert.Equal(heading, flight.ForwardDirection.Yaw, tolerance: 0.1f);

        flight.SetTargetDistance(0f);
        _engine.RunSteps();
        Assert.False(flight.IsFunctional);
    }

    [Fact]
    public void ALockerSkipsItsOwnersBodyAndReleasesATargetThatStopsWorking()
    {
        // The owner's body stands at 2, in front of the foe at 9 on the same line. Unless it is
        // ignored, the cast would meet it first.
        Body own = Ball(Vector3.Forward * 2f).Add(new Body { IsKinematic = true });
        own.SceneObject.Add(new Target());
        Target foe = Ball(Vector3.Forward * 9f).Add(new Body { IsKinematic = true }).SceneObject.Add(new Target());
        CastAimTargetLocker locker = new SceneObject("Sight")
            .Add(new CastAimTargetLocker { LayerMask = LayerMask.All, Radius = 0.2f, Distance = 20f, IgnoredRigidbodies = [own] });
        List<IAimTarget?> events = [];
        locker.Locked += frame => events.Add(frame.Target);
        // A null in the list stands for a release. The second Check finds the same target and must
        // not lock it again, so the list ends with just two entries.
        locker.Released += () => events.Add(null);

        locker.Check();
        locker.Check();
        foe.Works = false;
        locker.Check();

        Assert.Equal([foe, null], events);
    }

    [Fact]
    public void AFinderAnswersWithTheNearestTargetAndJudgesARejectedOneAgain()
    {
        // The nearer target starts out not working, so the finder has to pass over it and answer
        // with the one at 9. Both lie within the sensor's radius of 12.
        Target near = Ball(Vector3.Forward * 5f).Add(new Target { Works = false });
        Target far = Ball(Vector3.Back * 9f).Add(new Target());
        var eyes = new SceneObject("Eyes");
        AimTargetFinder finder = eyes.Add(new AimTargetFinder { Sensor = eyes.Add(new AreaSensor { Radius = 12f }) });
        _engine.Run(0.3f);

        Assert.True(finder.TryGetClosestTarget(out AimTargetFrame? frame) && frame.Target == far);
        // No engine time passes after this change, so the finder must ask the target for its
        // status again and not keep the earlier rejection.
        near.Works = true;
        Assert.True(finder.TryGetClosestTarget(out frame) && frame.Target == near);
        Assert.Equal([near, far], finder.GetDistanceSortedTargets().Select(found => found.Target));
    }

    [Fact]
    public void AGraphTakesItsTargetFromAFinderAndKeepsItsLastPlaceOnceItStopsWorking()
    {
        Target foe = Ball(Vector3.Forward * 5f).Add(new Target());
        var eyes = new SceneObject("Eyes");
        AimTargetFinder finder = eyes.Add(new AimTargetFinder { Sensor = eyes.Add(new AreaSensor { Radius = 12f }), TargetBaseScore = 1f });
        (Variable<AimTargetFrame?> frame, Variable<Vector3> place) = (new(), new());
        bool isWorthIt = false;
        // The graph waits for a detection, takes a frame once and then loops. A pass clears
        // isWorthIt and sets it again only beyond the score comparison, so the flag tells whether
        // the latest pass got that far.
        GraphNode tasks = Nodes.InOrder(
            Nodes.Until(new ObjectDetected()),
            new AimTargetFrameGetFromFinder { _finder = finder, _target = frame },
            Nodes.Forever(Nodes.InOrder(
                new AimTargetFrameSetPosition { _targetFrame = frame, _position = place, _checkIsFunctionalIsEnabled = true },
                Nodes.Do(() => isWorthIt = false),
                new AimTargetFrameCompareScore { _a = frame, _compareMethod = CompareMethod.Greater },
                Nodes.Do(() => isWorthIt = true))));
        // The foe is hidden while the graph starts, so that the wait for a detection is really
        // used; it ends after the foe is shown again.
        foe.SceneObject.SetActive(false);
        eyes.Add(new GraphOwner { Graph = new Graph(_ => tasks), PlaysWhenEnabled = true });
        _engine.Run(0.3f);
        foe.SceneObject.SetActive(true);
        _engine.Run(0.3f);
        Assert.Equal((true, Vector3.Forward * 5f), (isWorthIt, place.Value));

        (foe.Works, foe.Transform.Position) = (false, Vector3.Right * 5f);
        // The foe has stopped working and moved to the right. The stored place must stay at its
        // last working position, and the comparison must no longer let the pass through.
        _engine.Run(0.3f);
        Assert.Equal((false, Vector3.Forward * 5f), (isWorthIt, place.Value));
    }

    private static SceneObject Ball(Vector3 place)
    {
        var ball = new SceneObject("Ball") { Layer = Layers.PhysicalObject };
        ball.Transform.Position = place;
        ball.Add(new SphereCollider { Radius = 0.5f });
        return ball;
    }

    private sealed class Target : Core.Systems.InteractableSystem.InteractableObject
    {
        public bool Works { get; set; } = true;

        public List<IAimTarget> Decoys { get; init; } = [];

        /// <summary>
        /// The status is built from the current Works and Decoys whenever it is asked for, which is
        /// why a test can flip Works and expect the next query to differ.
        /// </summary>
        public override AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args) =>
            AimTargetStatus.Make(AimTargetTag.Aircraft).WithIsFunctional(Works).WithRedirectionTargets(Decoys);
    }
}
