/*
 * Starts an engine for each test and supplies the scenery, bodies and contact recorder that the
 * derived test classes share. The constructor starts the engine before any prop can be made, and
 * sets frame and step to the same length, so that running a frame runs a step. Props are built up
 * from At, which places an empty object, through Block, which adds a collider, to Crate, which
 * adds a body to that.
 */
namespace Tarnwick.Engine.Tests.Physics;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>A running engine, and the few props that the physics tests are built from.</summary>
public abstract class PhysicsFixture : IDisposable
{
    protected const float Gravity = 9.81f;

    protected PhysicsFixture(Seed seed = default)
    {
        Engine = TestEngine.Start(seed: seed);
        UseStep(0.02f);
    }

    public static TheoryData<float> StepLengths => [0.02f, 1f / 30f];

    protected TestEngine Engine { get; }

    public void Dispose() => Engine.Dispose();

    /// <summary>
    /// The position is set after the parent is attached, so it is a place in the world and not an
    /// offset from the parent.
    /// </summary>
    protected static SceneObject At(Vector3 position, Transform? parent = null)
    {
        var thing = new SceneObject("Thing", parent);
        thing.Transform.Position = position;
        return thing;
    }

    protected static BoxCollider Block(Vector3 position, Vector3 size) => At(position).Add(new BoxCollider { Size = size });

    /// <summary>Scenery whose top is at height zero.</summary>
    protected static BoxCollider Ground() => Block(new Vector3(0f, -0.5f, 0f), new Vector3(600f, 1f, 600f));

    /// <summary>
    /// Damping of spin is off, so that a crate loses rotation only through contacts.
    /// </summary>
    protected static Body Crate(Vector3 position, float mass = 1f) =>
        Block(position, Vector3.One).SceneObject.Add(new Body { Mass = mass, AngularDamping = 0f });

    protected static Body Ball(Vector3 position, float radius = 0.5f, float mass = 1f) =>
        At(position).Add(new SphereCollider { Radius = radius }).SceneObject.Add(new Body { Mass = mass, AngularDamping = 0f });

    /// <summary>A square of 20 m facing up, as two triangles, after a first one without area.</summary>
    protected static Mesh Sheet() => new()
    {
        Positions = [new(-10f, 0f, -10f), new(-10f, 0f, 10f), new(10f, 0f, 10f), new(10f, 0f, -10f)],
        Triangles = [0, 0, 1, 0, 1, 2, 0, 2, 3],
    };

    /// <summary>Makes each frame exactly one step.</summary>
    protected void UseStep(float step) => Engine.FrameLength = Clock.Step = step;

    /// <summary>
    /// A pause is a scale of 0.001 and not zero, with a step of 0.02 * 0.001 s. It overwrites
    /// Clock.Step, so resuming must pass the step the test began with; FrameLength stays as it was.
    /// </summary>
    protected void Pause(bool isPaused, float step) => (Clock.Scale, Clock.Step) = isPaused ? (0.001f, 0.00002f) : (1f, step);

    /// <summary>Writes down what the simulation reports.</summary>
    protected sealed class Listener : Component
    {
        public List<string> Heard { get; } = [];

        public List<Contact> Begun { get; } = [];

        /// <summary>
        /// Holds the default value until the first contact, and keeps the last one after the
        /// contact has ended.
        /// </summary>
        public Contact Latest { get; private set; }

        public Action? OnBegin { get; set; }

        protected override void WhenContactBegins(Contact contact)
        {
            Heard.Add("begins");
            Begun.Add(Latest = contact);
            // Runs after the lists are filled, so the callback already finds this contact in Begun
            // and Latest.
            OnBegin?.Invoke();
        }

        protected override void WhileInContact(Contact contact) => Latest = contact;

        protected override void WhenContactEnds(Contact contact) => Heard.Add("ends");

        protected override void WhenTriggerEntered(Collider other) => Heard.Add("entered");

        protected override void WhenTriggerLeft(Collider other) => Heard.Add("left");
    }
}
