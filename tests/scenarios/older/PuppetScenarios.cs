/*
 * Checks how a physical puppet keeps, loses and regains its balance. The constructor builds one
 * person in a bare yard and lets it settle, and the tests then hit, drop, scale or sever it and
 * step the engine by hand. BalanceBehaviour holds the state, Puppet the muscles and CharacterMotor
 * the walking, and the tests compare the three. Throw, Film and RunUntil advance or prepare the
 * same shared engine, so the order of calls matters.
 */
namespace Tarnwick.Scenarios.Older;

using Tarnwick.Data.Older.Puppets;
using Tarnwick.Data.People;
using Tarnwick.Engine.Physics;
using Tarnwick.Scenarios.Ragdolls;
using Tarnwick.Toolkit.Puppets;

public sealed class PuppetScenarios : IDisposable
{
    /// <summary>
    /// Indexes into the puppet's Muscles, which depend on the order in which PersonPuppet builds
    /// them. If that order changes, these must change too.
    /// </summary>
    private const int Chest = 8, LeftArm = 9, LeftHand = 11, Head = 12;

    /// <summary>
    /// Initialisers run from top to bottom, so the engine is running before the yard and, later,
    /// the person are created.
    /// </summary>
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly RagdollYard _yard = new();
    private readonly Puppet _puppet;
    private readonly BalanceBehaviour _balance;
    private readonly CharacterMotor _motor;

    public PuppetScenarios()
    {
        SceneObject person = AddPerson(Vector3.Zero);
        _puppet = person.GetInChildren<Puppet>()!;
        _balance = _puppet.Balance!;
        _motor = person.GetInChildren<CharacterMotor>()!;
        _engine.Run(0.3f);
    }

    /// <summary>
    /// Reads the muscle's target, not its physical body, and measures from the puppet's own
    /// position, so it gives the height of the pose wherever the puppet stands.
    /// </summary>
    private float HeadHeight => _puppet.Muscles[Head].Target.Position.Y - _puppet.Position.Y;

    public void Dispose() => _engine.Dispose();

    [Scenario("older-puppet")]
    public void ALightBlowStaggersAndAHeavyOneFellsUntilItGetsUp()
    {
        List<BalanceState> statesAtEvents = [];
        // Both handlers note the state at the moment of the event. The expected pair is Balanced
        // twice: the loss is announced before the state changes, the recovery after it.
        _balance.LostBalance.Invoked += () => statesAtEvents.Add(_balance.State);
        _balance.RegainedBalance.Invoked += () => statesAtEvents.Add(_balance.State);

        // Momentum 80 here against 275 for the second throw. The first may only push the puppet
        // back, with no event and a return to Kinematic mode.
        Throw(mass: 10f, speed: 8f);
        Film("stagger", pictures: 5, every: 0.16f);
        _engine.Run(2.5f);
        Assert.Empty(statesAtEvents);
        Assert.InRange(_puppet.Position.Z, -2.5f, -0.25f);
        Assert.Equal(PuppetMode.Kinematic, _puppet.Mode);

        Throw(mass: 25f, speed: 11f);
        Film("fall", pictures: 5, every: 0.22f);
        Assert.Equal(BalanceState.Unpinned, _balance.State);
        RunUntil(BalanceState.GettingUp);
        Film("rise", pictures: 6, every: 0.3f);
        RunUntil(BalanceState.Balanced);
        Assert.InRange(HeadHeight, 1.4f, 1.65f);
        Assert.Equal([BalanceState.Balanced, BalanceState.Balanced], statesAtEvents);
    }

    [Theory]
    [InlineData(1f, 0.02f)]
    [InlineData(-1f, 0.02f)]
    [InlineData(1f, 1f / 30f)]
    public void ItRisesWhereItLayWithoutASnapButNotWhileItIsForbidden(float direction, float step)
    {
        // Set after the constructor has let the person settle. The last row repeats the forward
        // fall with 30 steps a second, to show that the rise does not depend on the step.
        Clock.Step = step;
        _balance.CanGetUp = false;
        _puppet.Behaviours[1].Activate();
        _puppet.Muscles[Chest].Hit(0f, Vector3.Forward * (5000f * direction), _puppet.Muscles[Chest].Body.WorldCenterOfMass);
        _engine.Run(6f);
        // Six seconds on the ground without rising proves that CanGetUp is respected. A push
        // forwards must leave it face down, a push backwards must not.
        Assert.Equal((BalanceState.Unpinned, direction > 0f), (_balance.State, _balance.LiesFaceDown));
        Assert.All(_puppet.Muscles, muscle => Assert.InRange(muscle.Body.Velocity.Length(), 0f, 0.05f));

        _balance.CanGetUp = true;
        Vector3 lay = _puppet.Hips.Target.Position;
        for (int frame = 0; frame < 300; frame++)
        {
            // Compares the head's target across a single frame. Jumping from the lying pose to the
            // start of the rise would move it further than 0.09, which at a step of 0.02 is
            // already 4.5 a second.
            Vector3 head = _puppet.Muscles[Head].Target.Position;
            _engine.RunFrames();
            Assert.InRange(Vector3.Distance(head, _puppet.Muscles[Head].Target.Position), 0f, 0.09f);
        }

        Assert.Equal(BalanceState.Balanced, _balance.State);
        // Only the horizontal part counts, since hips on the ground and a standing root differ in
        // height anyway.
        Assert.InRange((_puppet.Position - lay).Horizontal.Length(), 0f, 0.8f);
    }

    [Fact]
    public void ItFallsWithoutFlyingOffWhenItsRootLeavesItBehind()
    {
        _puppet.Mode = PuppetMode.Active;
        // Moves just the root's body, leaving the muscles 1.5 behind. The puppet should fall
        // rather than be hurled after it.
        _puppet.TargetRoot.Require<Body>().Position += Vector3.Forward * 1.5f;
        _engine.Run(0.5f);
        Assert.Equal(BalanceState.Unpinned, _balance.State);
        Assert.InRange(_puppet.Position.Z, 0f, 2.5f);
    }

    [Fact]
    public void ItRisesFromUnderAnotherWithoutTheTwoFlyingOff()
    {
        Puppet other = AddPerson(Vector3.Right * 5f).GetInChildren<Puppet>()!;
        other.Kill();
        // Four rounds with the dead puppet at 0, 90, 180 and 270 degrees across the living one.
        for (int turn = 0; turn < 4; turn++)
        {
            _puppet.Teleport(Vector3.Zero, Quaternion.Identity);
            _balance.Unpin();
            // Gives it time to fall before the other is laid on its hips.
            _engine.Run(0.7f);
            other.Teleport(_puppet.Hips.Body.Position, Quaternion.FromAngles(0f, turn * 90f, 0f));
            // Eight seconds in steps of 0.1, so a puppet that flies off and comes back is caught
            // as well.
            for (int look = 0; look < 80; look++)
            {
                _engine.Run(0.1f);
                Assert.InRange(_puppet.Position.Length(), 0f, 4f);
            }

            Assert.Equal(BalanceState.Balanced, _balance.State);
            // Takes the weight away again, so the next round starts with free space around the
            // origin.
            other.Teleport(Vector3.Right * 5f, Quaternion.Identity);
        }
    }

    [Theory]
    [InlineData(PuppetMode.Kinematic)]
    [InlineData(PuppetMode.Active)]
    public void ItTurnsRunsUpStairsAndJumpsWithItsMusclesInTow(PuppetMode mode)
    {
        _balance.RestingMode = mode;
        // The blocks are 40 long, so their front edges start at X 4 and follow every 0.35, while
        // their tops rise by 0.2 up to 1. That is why the puppet must stand at a height of about 1
        // after the run.
        for (int stair = 0; stair < 5; stair++)
            _yard.Block(new Vector3(24f + stair * 0.35f, stair * 0.2f + 0.1f, 0f), new Vector3(40f, 0.2f, 8f));

        _motor.Controls.Move = Vector3.Right;
        _engine.Run(3f);
        Assert.InRange(_puppet.Position.X, 9.5f, 13.2f);
        Assert.InRange(_puppet.Position.Y, 0.97f, 1.03f);
        Assert.InRange(Vector3.Distance(_puppet.Hips.Body.Position, _motor.Body.Position + Vector3.Up * 0.9f), 0f, 0.2f);

        (int jumps, int landings) = (0, 0);
        _motor.Jumped += () => jumps++;
        _motor.Landed += () => landings++;
        _motor.Controls.Jump = true;
        _engine.Run(0.45f);
        // Near the top of the jump, about 1 above the highest stair. One more second must bring
        // exactly one landing, and although Jump is not cleared here, no second jump.
        Assert.InRange(_puppet.Position.Y, 1.9f, 2.15f);
        _engine.Run(1f);
        Assert.Equal((1, 1, BalanceState.Balanced), (jumps, landings, _balance.State));

        (_motor.Controls.Move, _motor.Controls.Crouch) = (Vector3.Zero, true);
        _engine.Run(1f);
        Assert.InRange(HeadHeight, 0.9f, 1.2f);
    }

    [Fact]
    public void AVehicleWakesARestingPuppetAndKeepsItsSpeed()
    {
        var cart = new SceneObject("Cart") { Transform = { Position = new Vector3(0f, 1.2f, 1.5f) } };
        // Without gravity, falling adds nothing to the cart's speed, so the last assertion shows
        // how much the collision took: at most 0.5 of 12.
        Body body = cart.Add(new Body { Mass = 200f, UsesGravity = false, Velocity = Vector3.Back * 12f });
        cart.Add<BoxCollider>();
        cart.Add(new VehiclePuppetCollision { _rigidbody = body });

        // The puppet must be at rest in Kinematic mode first, otherwise the switch to Active would
        // prove nothing.
        Assert.Equal(PuppetMode.Kinematic, _puppet.Mode);
        _engine.RunUntil(() => _puppet.Mode == PuppetMode.Active, seconds: 1f);

        Assert.InRange(body.Velocity.Length(), 11.5f, 12.5f);
    }

    [Fact]
    public void ALongDropCostsItsBalanceAndTheDeadStayDownAndSleep()
    {
        _puppet.Teleport(new Vector3(5f, 12f, 0f), Quaternion.Identity);
        _engine.Run(1.4f);
        Assert.Equal(BalanceState.Unpinned, _balance.State);

        _puppet.Kill();
        _engine.Run(7f);
        Assert.Equal((BalanceState.Unpinned, true), (_balance.State, _puppet.Hips.Body.IsSleeping));
        // The puppet's own position has to follow the fallen body, so that Revive starts from
        // where it lies.
        Assert.InRange(Vector3.Distance(_puppet.Position, _puppet.Hips.Body.Position), 0f, 0.3f);

        _puppet.Revive();
        RunUntil(BalanceState.Balanced);
    }

    [Fact]
    public void ASeveredArmStaysBehindUntilItIsPutBack()
    {
        _puppet.Sever(LeftArm);
        _engine.Run(1f);
        _puppet.Teleport(Vector3.Right * 10f, Quaternion.Identity);
        _engine.Run(1f);
        // The hand was not severed by name, but it hangs on the arm. It must remain near the
        // origin while the puppet has moved 10 away.
        Assert.InRange(_puppet.Muscles[LeftHand].Target.Position.Length(), 0f, 1.5f);

        // Called with the hand although the arm was severed, so joining any part below the cut has
        // to restore the whole limb. The hand then belongs 0.25 to the left of the puppet's new
        // place.
        _puppet.Reconnect(LeftHand);
        _engine.Run(1f);
        Assert.InRange(Vector3.Distance(_puppet.Muscles[LeftHand].Body.Position, new Vector3(9.75f, 0.9f, 0f)), 0f, 0.2f);
        Assert.Equal(BalanceState.Balanced, _balance.State);
    }

    [Fact]
    public void ItGrowsWhereItStandsWithItsSpringInProportion()
    {
        // Stands away from the origin, because scaling about the world's centre would shift it
        // there and go unnoticed at zero.
        _puppet.Teleport(Vector3.Right * 20f, Quaternion.Identity);
        _balance.RestingMode = PuppetMode.Active;
        PuppetScaling scaling = _motor.SceneObject.Add(
            new PuppetScaling { puppet = _puppet, animator = _puppet.Animator!, rb = _motor.Body, masterScale = 2f });
        scaling.AddMuscleOverrideScale(new MuscleOverrideScale(Head, 4f));
        // A second override for the same muscle replaces the first. The head ends at 3 times 1.5,
        // the 4.5 checked below; with the factor 4 it would be 12.
        scaling.AddMuscleOverrideScale(new MuscleOverrideScale(Head, 1.5f));
        scaling.Apply();
        _engine.Run(0.5f);
        scaling.masterScale = 3f;
        // Apply took effect at once, whereas this change is spread over time, so two seconds are
        // run before the result is read.
        scaling.ApplyByTime();
        _engine.Run(2f);

        Assert.Equal((900f, 4.5f, BalanceState.Balanced), (_puppet.MuscleSpring, _puppet.Muscles[Head].Target.LocalScale.X, _balance.State));
        Assert.InRange(Vector3.Distance(_puppet.Position, Vector3.Right * 20f), 0f, 0.2f);
        Assert.InRange(HeadHeight, 4.5f, 4.85f);
    }

    private static SceneObject AddPerson(Vector3 position) => Template.Build(() =>
    {
        var root = new SceneObject("Person");
        PersonPuppet.AddTo(root, Mannequin.Plain);
        return root;
    }).Instantiate(position, Quaternion.Identity);

    /// <summary>
    /// Starts the crate 1 ahead of the puppet and 1.4 up, wherever it stands now, and sends it
    /// backwards into it. Mass and speed together decide whether the blow staggers or fells.
    /// </summary>
    private void Throw(float mass, float speed)
    {
        SceneObject crate = _yard.Block(_puppet.Position + new Vector3(0f, 1.4f, 1f), new Vector3(0.3f), Color.Hex(0xB5733C));
        crate.Layer = Layers.PhysicalObject;
        crate.Add(new Body { Mass = mass }).Velocity = Vector3.Back * speed;
    }

    /// <summary>
    /// Filming also moves the world on by pictures times every, so 5 at 0.22 are 1.1 seconds of
    /// falling that the calling test counts on. The camera's height is fixed, so a fall shows as a
    /// fall.
    /// </summary>
    private void Film(string name, int pictures, float every)
    {
        for (int picture = 0; picture < pictures; picture++)
        {
            _engine.Run(every);
            Vector3 at = _puppet.Position with { Y = 0.8f };
            _yard.Look(at + new Vector3(3.6f, 0.6f, 0.8f), at);
            _engine.Picture($"{name}-{picture}");
        }
    }

    /// <summary>
    /// Gives up after 600 frames. The closing assertion then turns a state that never came into a
    /// failure naming the state it was stuck in.
    /// </summary>
    private void RunUntil(BalanceState state)
    {
        for (int frame = 0; frame < 600 && _balance.State != state; frame++)
            _engine.RunFrames();

        Assert.Equal(state, _balance.State);
    }
}
