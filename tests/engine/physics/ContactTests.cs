/*
 * Checks what listeners hear when colliders touch, overlap or part, and which pairs the world lets
 * collide. Listeners record the hooks they receive, and the tests compare these records, or the
 * bodies' positions, after a run. Many scenes place shapes so that they already overlap, because
 * the way they separate or stay put shows whether the pair counts. Gravity is switched off where
 * only the contact itself should move anything.
 */
namespace Tarnwick.Engine.Tests.Physics;

using Tarnwick.Engine.Physics;

public sealed class ContactTests : PhysicsFixture
{
    [Fact]
    public void EachSideHearsItsOwnNormalImpulseAndTheVelocityBeforeTheHit()
    {
        PhysicsWorld.Gravity = Vector3.Zero;
        (Body mover, Body target) = (Ball(Vector3.Left * 2f, mass: 2f), Ball(Vector3.Zero, mass: 6f));
        (Listener moverEars, Listener targetEars) =
            (mover.SceneObject.Add<Listener>(), target.SceneObject.Add(new Listener { IsEnabled = false }));
        mover.Velocity = Vector3.Right * 4f;
        // The gap of 1 m closes in 0.25 s, so the hit falls well within this run.
        Engine.Run(1f);

        // They go on together at 1 m/s, so 6 N s changed hands.
        foreach ((Listener ears, Body other, Vector3 push) in
                 new[] { (moverEars, target, Vector3.Left), (targetEars, mover, Vector3.Right) })
        {
            Contact contact = Assert.Single(ears.Begun);
            Assert.Same(other, contact.Body);
            Assert.Same(ears.Get<Collider>(), contact[0].OwnCollider);
            Near(push, contact.Normal, 0.01f);
            Near(push * 4f, contact.RelativeVelocity);
            Near(push * 6f, contact.Impulse, 0.1f);
            Near(Vector3.Left * 0.5f, contact.Point, 0.05f);
        }
    }

    [Fact]
    public void ALimbCountsWithTheWeightOfTheWholeBody()
    {
        PhysicsWorld.Gravity = Vector3.Zero;
        (Body trunk, Body limb, Body target) = (Ball(Vector3.Left * 3f, mass: 5f), Ball(Vector3.Left * 2f), Ball(Vector3.Zero, mass: 3f));
        limb.SceneObject.Add(new WeldJoint { ConnectedBody = trunk });
        trunk.Velocity = limb.Velocity = Vector3.Right * 4f;
        Listener ears = target.SceneObject.Add<Listener>();
        Engine.Run(1f);
        // Trunk and limb weigh 6 kg together, so all go on at 6 * 4 / 9 = 2.67 m/s and the target
        // takes 3 * 2.67 = 8 N s. The limb of 1 kg alone would give only 3.
        Assert.Equal(8f, Assert.Single(ears.Begun).HeadOnImpulse, 0.1f);
    }

    [Fact]
    public void ARestingPairIsOneContactThatCarriesTheWeightLastsThroughSleepAndEndsOnce()
    {
        Listener floor = At(Vector3.Zero).Add(new MeshCollider { Mesh = Sheet() }).SceneObject.Add<Listener>();
        Body body = At(Vector3.Up * 0.5f).Add(new Body { Mass = 10f });
        // The only collider sits on the child, so both the child's listener and the body's own
        // must be told of the same contact.
        Listener part = body.SceneObject.AddChild("Part").Add<BoxCollider>().SceneObject.Add<Listener>();
        Listener whole = body.SceneObject.Add<Listener>();
        Engine.Run(3f);

        Assert.True(body.IsSleeping);
        // A resting contact passes on the weight for one step: 10 * 9.81 * 0.02 = 1.96 N s.
        Near(Vector3.Up * (10f * Gravity * 0.02f), whole.Latest.Impulse, 0.05f);

        body.Velocity = Vector3.Up * 5f;
        Engine.Run(0.3f);
        // One beginning and one end in all: falling asleep must not count as parting, nor the
        // lift-off as a second contact.
        Assert.All([floor, part, whole], ears => Assert.Equal(["begins", "ends"], ears.Heard));
    }

    [Fact]
    public void AHookThatDestroysItsObjectDoesNotRobTheOtherSideOfItsReport()
    {
        (Listener one, Listener other) =
            (Ball(Vector3.Zero).SceneObject.Add<Listener>(), Ball(Vector3.Right * 0.9f).SceneObject.Add<Listener>());
        (one.OnBegin, other.OnBegin) = (one.SceneObject.DestroyNow, other.SceneObject.DestroyNow);
        Engine.RunSteps(3);
        Assert.All([one, other], ears => Assert.Equal(["begins"], ears.Heard));
    }

    [Fact]
    public void ATriggerTellsBothSidesOfBodiesAsleepOrKinematicButNotOfScenery()
    {
        Ground();
        Listener zone = At(Vector3.Zero).Add(new SphereCollider { Radius = 3f, IsTrigger = true }).SceneObject.Add<Listener>();
        Body crate = Crate(Vector3.Up * 5f);
        Engine.Run(4f);
        Near(Vector3.Up * 0.5f, crate.Position, 0.03f);
        // The ground also reaches into the zone but is not reported, and the crate lies at 0.5
        // because the trigger does not hold it.
        Assert.Equal(["entered"], zone.Heard);

        Listener visitor = Crate(Vector3.Right * 2f).SceneObject.Add<Listener>();
        visitor.Get<Body>()!.IsKinematic = true;
        Engine.RunSteps(2);
        // Only the zone moves here, so both exits must be noticed although neither the resting
        // crate nor the kinematic visitor stirs.
        zone.Transform.Position = Vector3.Up * 20f;
        Engine.RunSteps();
        Assert.Equal(["entered", "entered", "left", "left"], zone.Heard);
        Assert.Equal(["entered", "left"], visitor.Heard);
    }

    [Theory]
    [InlineData("pair")]
    [InlineData("layer")]
    [InlineData("matrix")]
    [InlineData("detection")]
    [InlineData("trigger")]
    [InlineData("disable")]
    [InlineData("move")]
    public void ASleepingCrateFallsAsSoonAsItsFloorNoLongerCounts(string change)
    {
        (BoxCollider ground, Body crate) = (Ground(), Crate(Vector3.Up * 0.5f));
        Engine.Run(2f);
        Assert.True(crate.IsSleeping);
        switch (change)
        {
            case "pair": PhysicsWorld.IgnorePair(ground, crate.Get<Collider>()!); break;
            case "layer": crate.SceneObject.Layer = Layers.Intangible; break;
            case "matrix": PhysicsWorld.SetLayersMeet(Layers.Default, Layers.Default, meet: false); break;
            case "detection": crate.DetectsCollisions = false; break;
            case "trigger": ground.IsTrigger = true; break;
            case "disable": ground.IsEnabled = false; break;
            case "move": ground.Transform.Position += Vector3.Down * 50f; break;
        }

        Engine.Run(1f);
        // Free fall for 1 s covers about 4.9 m, from 0.5 to about -4.4. A crate that woke only 0.1
        // s late would reach about -3.5, so the range also checks that every change wakes it
        // promptly.
        Assert.InRange(crate.Position.Y, -4.6f, -4.2f);
    }

    [Fact]
    public void AnIgnoreSurvivesSwitchingOffAndLimbsPassThroughOnlyTheirOwnBeing()
    {
        PhysicsWorld.Gravity = Vector3.Zero;
        (Body being, Body limb, Body stranger) = (Ball(Vector3.Zero), Ball(Vector3.Right * 0.6f), Ball(Vector3.Right * 1.3f));
        (limb.IsKinematic, limb.SceneObject.Layer) = (true, Layers.Ragdoll);
        // The limb overlaps both the being (0.6 m apart) and the stranger (0.7 m apart), while
        // those two are 1.3 m apart and do not touch. Only the limb can therefore push the
        // stranger, and it must spare its own parent.
        limb.Transform.SetParent(being.Transform);
        Body friend = Ball(Vector3.Left * 0.6f);
        PhysicsWorld.IgnorePair(being.Get<Collider>()!, friend.Get<Collider>()!);
        // Switching the object off and on must not lose the ignore; if it did, the overlapping
        // friend would push the being from its place.
        friend.SceneObject.SetActive(false);
        friend.SceneObject.SetActive(true);
        Engine.Run(0.5f);

        Near(Vector3.Zero, being.Position);
        // The limb is kinematic and stays at 0.6, so the stranger has to move out to about 0.6 + 1
        // = 1.6.
        Assert.True(stranger.Position.X > 1.55f);
    }

    [Fact]
    public void ASeededRunReportsTheContactsOfOneStepInAFixedOrder()
    {
        Listener ground = Ground().SceneObject.Add<Listener>();
        // Sunk 1 cm into the ground, so all contacts begin in the first step, and 2 m apart, so
        // that no crates touch each other. The expected order is that of creation.
        var crates = Enumerable.Range(0, 20).Select(index => Crate(new Vector3(index * 2f, 0.49f, 0f))).ToList();
        Engine.RunSteps();

        Assert.Equal(crates, ground.Begun.Select(contact => contact.Body));
    }

    [Fact]
    public void BodiesThatOverlapPartOnlyOnceEveryIgnoreIsTakenBack()
    {
        PhysicsWorld.Gravity = Vector3.Zero;
        (Body one, Body other) = (Ball(Vector3.Zero), Ball(Vector3.Right * 0.6f));
        // Ignores are counted: two are set and one taken back, so in the third pass one is left
        // and the balls still overlap in peace.
        foreach (bool ignore in new[] { true, true, false })
        {
            PhysicsWorld.IgnorePair(one, other, ignore);
            Engine.Run(0.2f);
            Near(Vector3.Zero, one.Position);
        }

        // Takes back the last ignore with the bodies swapped, as the order within a pair must not
        // matter.
        PhysicsWorld.IgnorePair(other, one, ignore: false);
        Engine.Run(0.5f);
        Assert.True(Vector3.Distance(one.Position, other.Position) > 0.98f);
    }

    [Fact]
    public void MaterialsSetHowFarThingsSlideAndHowFastTheyComeBack()
    {
        Ground().Material = new PhysicsMaterial { Friction = 0.2f };
        (Body crate, Body ball) = (Crate(Vector3.Up * 0.499f), Ball(new Vector3(0f, 0.499f, 5f)));
        ball.Get<Collider>()!.Material = new PhysicsMaterial { Bounce = 0.8f, BounceMix = MixRule.Maximum };
        (crate.Velocity, ball.Velocity) = (Vector3.Right * 5f, Vector3.Down * 5f);
        Engine.RunSteps();
        // The maximum of the two bounces counts, so 5 m/s down comes back as 5 * 0.8 = 4.
        Assert.Equal(4f, ball.Velocity.Y, 0.2f);

        Engine.Run(12f);
        // The sliding distance is v² / (2 * friction * g), where 0.4 is the mixed friction of both
        // materials and not the ground's own 0.2: about 3.19 m.
        Assert.Equal(25f / (2f * 0.4f * Gravity), crate.Position.X, 0.1f);
        // The first hop lasts about 0.82 s and each later one 0.8 times as long, about 4.1 s in
        // all, so 12 s leave time to fall asleep.
        Assert.True(ball.IsSleeping);
    }

    [Fact]
    public void ABuriedBodyComesOutNoFasterThanItsCap()
    {
        Ground();
        Body crate = Crate(Vector3.Up * 0.1f);
        crate.MaxDepenetrationSpeed = 0.5f;
        Engine.Run(0.4f);
        // From 0.1 at 0.5 m/s for 0.4 s makes 0.3; without the cap the crate could already stand
        // at 0.5.
        Assert.Equal(0.3f, crate.Position.Y, 0.03f);
    }
}
