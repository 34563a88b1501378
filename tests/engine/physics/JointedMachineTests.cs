/*
 * Builds machines of jointed rigid bodies and steps them, asserting limits on joint gaps, drift,
 * speed and tilt at both step lengths. Each test sets Clock.Step first, puts its parts together
 * with Block, On and Wheel, then runs the engine and checks the result, often after each step. The
 * shared list _joints holds just the joints whose gaps are checked: Wheel adds its own, On does
 * not, and tests add others by hand. Drive is the common ending of the two tests on wheels and
 * reads that list.
 */
namespace Tarnwick.Engine.Tests.Physics;

using Tarnwick.Engine.Physics;

/// <summary>The long chains and great differences in mass that players build.</summary>
public sealed class JointedMachineTests : IDisposable
{
    private const float LongStep = 1f / 30f;

    private static readonly AxisDrive Servo = new(Spring: 60_000f, Damper: 3000f) { MaxStretch = 0.2f };

    private readonly TestEngine _engine = TestEngine.Start();
    private readonly List<Joint> _joints = [];

    /// <summary>
    /// The field initializer has started the engine before this body adds the ground. The box is 2
    /// m thick with its centre at -1, so its top lies at height zero.
    /// </summary>
    public JointedMachineTests() =>
        new SceneObject("Ground").Add(new BoxCollider { Center = Vector3.Down, Size = new Vector3(400f, 2f, 400f) });

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(Clock.DefaultStep, 2)]
    [InlineData(Clock.DefaultStep, 4)]
    [InlineData(LongStep, 2)]
    [InlineData(LongStep, 4)]
    public void FortyWeldedBlocksRollSmoothlyOnFourWheels(float step, int width)
    {
        Clock.Step = step;
        // Both widths give 40 blocks: 2 by 20 or 4 by 10.
        int length = 40 / width;
        var blocks = new Body[width, length];
        for (int z = 0; z < length; z++)
        {
            for (int x = 0; x < width; x++)
            {
                // Blocks of 0.5 m at a spacing of 0.5 m touch face to face. The array is filled in
                // the order of the loops, so the neighbours at x - 1 and z - 1 already exist when
                // a block is welded to them.
                Body block = blocks[x, z] = Block(new Vector3(x * 0.5f, 0.6f, z * 0.5f), new Vector3(0.5f), mass: 15f);
                if (x > 0)
                    _joints.Add(block.SceneObject.Add(new WeldJoint { ConnectedBody = blocks[x - 1, z] }));

                if (z > 0)
                    _joints.Add(block.SceneObject.Add(new WeldJoint { ConnectedBody = blocks[x, z - 1] }));
            }
        }

        // The two left corners come first, because the wheels below take their side from i < 2.
        Body[] corners = [blocks[0, 0], blocks[0, length - 1], blocks[width - 1, 0], blocks[width - 1, length - 1]];
        Body[] wheels =
            [.. corners.Select((corner, i) => Wheel(corner, corner.Position + Vector3.Right * (i < 2 ? -0.9f : 0.9f), 0.6f, 15f))];

        Drive(blocks[1, length / 2], wheels, torque: 100f, leastDistance: 15f);
    }

    [Theory]
    [InlineData(Clock.DefaultStep)]
    [InlineData(LongStep)]
    public void AHeavyHullDrivesOnTwelveLightWheels(float step)
    {
        Clock.Step = step;
        // The underside is at 0.5 m and the sides at 1.6 - 0.4 = 1.2 m just meet the wheels, so
        // the wheels alone carry the hull.
        Body hull = Block(Vector3.Up * 0.9f, new Vector3(2.4f, 0.8f, 6f), mass: 2000f);
        Body[] wheels =
            [.. Enumerable.Range(0, 12).Select(i => Wheel(hull, new Vector3(i < 6 ? -1.6f : 1.6f, 0.4f, i % 6 - 2.5f), 0.4f, 30f))];

        Drive(hull, wheels, torque: 80f, leastDistance: 14f);
    }

    [Theory]
    [InlineData(Clock.DefaultStep)]
    [InlineData(LongStep)]
    public void AHeavyWeightSwingsOnALightChainWithoutStretchingItOrGainingHeight(float step)
    {
        Clock.Step = step;
        var hook = new Vector3(0f, 10f, 0f);
        Body? previous = null;
        for (int i = 0; i < 12; i++)
        {
            // The chain starts out level. Link i has its anchor at 0.4 * i from the hook, so the
            // first joint sits on the hook itself, with no connected body. The last link weighs
            // 200 against 1 for each of the others.
            Body link = Block(hook + Vector3.Right * (0.2f + i * 0.4f), new Vector3(0.35f, 0.1f, 0.1f), mass: i == 11 ? 200f : 1f);
            AxisJoint joint = link.SceneObject.Add(new AxisJoint(AxisFreedom.Locked)
            {
                ConnectedBody = previous,
                Anchor = Vector3.Left * 0.2f,
            });
            // Moves stay locked and turns become free, which makes a ball joint.
            joint.SetTurns(AxisFreedom.Free);
            _joints.Add(joint);
            previous = link;
        }

        for (float time = 0f; time < 8f; time += step)
        {
            _engine.RunSteps();
            // The last link's centre is 0.2 + 11 * 0.4 = 4.6 m from the hook, with 0.2 m allowed
            // for stretch. It starts at rest at the hook's height, so rising above that would mean
            // energy had been gained.
            Assert.InRange(previous!.Position.Y, hook.Y - 4.6f - 0.2f, hook.Y);
            Assert.InRange(_joints.Max(joint => joint.Gap), 0f, 0.1f);
        }
    }

    [Theory]
    [InlineData(Clock.DefaultStep)]
    [InlineData(LongStep)]
    public void ArmsOnStiffDrivesStandAsStillAsWeldedOnes(float step)
    {
        Clock.Step = step;
        // The hull's top is at 0.5 m, and each part then stands on the one before: shoulder to 1
        // m, arm to 2.5 m, tip to 3 m. The two arms together weigh 90 against the hull's 60.
        Body hull = Block(Vector3.Up * 0.25f, new Vector3(1.5f, 0.5f, 2f), mass: 60f);
        Body[] tips = [.. new[] { -0.5f, 0.5f }.Select(x =>
        {
            var hinge = new AxisJoint(AxisFreedom.Locked) { TurnX = AxisFreedom.Free, TwistDrive = Servo };
            var slider = new AxisJoint(AxisFreedom.Locked) { MoveY = AxisFreedom.Free, DriveY = Servo };
            Body shoulder = On(hull, new Vector3(x, 0.75f, 1f), height: 0.5f, hinge);
            Body arm = On(shoulder, new Vector3(x, 1.75f, 1f), height: 1.5f, new WeldJoint());
            return On(arm, new Vector3(x, 2.75f, 1f), height: 0.5f, slider);
        })];

        // The drives get a second to settle under the load before stillness is measured.
        _engine.Run(1f);
        for (float time = 0f; time < 3f; time += step)
        {
            _engine.RunSteps();
            Assert.InRange(tips.Max(tip => tip.Velocity.Length()), 0f, 0.2f);
        }
    }

    [Theory]
    [InlineData(Clock.DefaultStep)]
    [InlineData(LongStep)]
    public void AnArmThatPressesOnItsOwnHullDoesNotTurnIt(float step)
    {
        Clock.Step = step;
        // Without gravity, and 5 m above the ground, nothing outside the machine can turn the
        // hull.
        PhysicsWorld.Gravity = Vector3.Zero;
        Body hull = Block(Vector3.Up * 5f, new Vector3(0.5f, 0.5f, 3f), mass: 60f);
        On(hull, new Vector3(0f, 5.75f, -0.5f), height: 1f, new WeldJoint());
        var hinge = new AxisJoint(AxisFreedom.Locked)
        {
            TurnX = AxisFreedom.Free,
            TwistDrive = Servo,
            TargetRotation = Quaternion.FromAngles(-90f, 0f, 0f),
        };
        On(hull, new Vector3(0f, 6f, -1f), height: 1.5f, hinge);
        _engine.Run(3f);
        // This is the cosine of the hull's tilt, so 0.95 allows about 18 degrees.
        Assert.InRange((hull.Rotation * Vector3.Up).Y, 0.95f, 1f);
    }

    [Theory]
    [InlineData(Clock.DefaultStep)]
    [InlineData(LongStep)]
    public void AChainWhoseLinksAreAllHeldIsSwungAboutWithoutStraining(float step)
    {
        Clock.Step = step;
        Body fist = Block(Vector3.Up * 5f, new Vector3(0.1f), mass: 1f);
        fist.IsKinematic = true;
        // Each link is welded to the fist and also jointed to its neighbour, so the constraints
        // form closed loops that must agree with each other.
        Body[] links = [.. Enumerable.Range(0, 3).Select(i => Block(new Vector3(1f, 5f + i * 0.25f, 0f), new Vector3(0.2f), mass: 7f))];
        foreach (Body link in links)
            fist.SceneObject.Add(new WeldJoint { ConnectedBody = link });

        for (int i = 1; i < links.Length; i++)
        {
            var joint = new AxisJoint(AxisFreedom.Locked) { ConnectedBody = links[i - 1], Anchor = Vector3.Down * 0.125f };
            joint.SetTurns(AxisFreedom.Free);
            links[i].SceneObject.Add(joint);
        }

        for (float time = 0f; time < 20f; time += step)
        {
            // The peak rates are 300 and 840 degrees a second, together at most 19.9 rad/s. The
            // farthest link is 1.12 m from the fist, so true motion stays below about 22 m/s and
            // the limit of 30 catches any jolt.
            fist.MoveTo(fist.Position, Quaternion.FromAngles(60f * MathF.Sin(5f * time), 120f * MathF.Sin(7f * time), 0f));
            _engine.RunSteps();
            Assert.InRange(links.Max(link => link.Velocity.Length()), 0f, 30f);
        }
    }

    /// <summary>
    /// Stands a part on its carrier: the anchor is the middle of the part's bottom face, so middle
    /// and height must put that face where the joint belongs.
    /// </summary>
    private static Body On(Body carrier, Vector3 middle, float height, Joint joint)
    {
        Body part = Block(middle, new Vector3(0.4f, height, 0.4f), mass: 15f);
        (joint.Anchor, joint.ConnectedBody) = (Vector3.Down * height / 2f, carrier);
        part.SceneObject.Add(joint);
        return part;
    }

    private static Body Block(Vector3 position, Vector3 size, float mass)
    {
        var block = new SceneObject("Block");
        block.Transform.Position = position;
        block.Add(new BoxCollider { Size = size });
        return block.Add(new Body { Mass = mass });
    }

    private Body Wheel(Body mount, Vector3 position, float radius, float mass)
    {
        var wheel = new SceneObject("Wheel");
        wheel.Transform.Position = position;
        wheel.Add(new SphereCollider { Radius = radius });
        Body body = wheel.Add(new Body { Mass = mass, MaxSpin = 30f });
        _joints.Add(wheel.Add(new Hinge { ConnectedBody = mount }));
        return body;
    }

    /// <summary>
    /// Needs at least one entry in _joints, since Max throws on an empty list. The start is taken
    /// before the settling second, so sinking onto the wheels counts against the height limits.
    /// </summary>
    private void Drive(Body middle, Body[] wheels, float torque, float leastDistance)
    {
        Vector3 start = middle.Position;
        _engine.Run(1f);
        for (float time = 0f; time < 6f; time += Clock.Step)
        {
            Array.ForEach(wheels, wheel => wheel.AddLocalTorque(Vector3.Right * torque));
            _engine.RunSteps();
            Assert.InRange(_joints.Max(joint => joint.Gap), 0f, 0.005f);
            Assert.InRange(middle.Position.Y - start.Y, -0.04f, 0.01f);
            Assert.InRange(middle.Velocity.Y, -0.15f, 0.15f);
        }

        // For the welded blocks, 4 * 100 / 0.6 = 667 N move 600 kg and four solid spheres that
        // count as 21 kg each. That is 0.97 m/s², or about 17.5 m in 6 s, within 15 to 22.5.
        Assert.InRange(middle.Position.Z - start.Z, leastDistance, leastDistance * 1.5f);
        Assert.InRange(middle.Position.X - start.X, -0.3f, 0.3f);
    }
}
