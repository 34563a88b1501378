/*
 * Builds a yard of physics exhibits: a crate wall with a ball to hit it, a ramp with a cart in
 * front, a rope with a weight, a hinged door and a motorised arm. The constructor makes them all,
 * and the bodies that a test pushes or measures are exposed as properties. Nothing is driven from
 * here except the arm, whose motor runs by itself; the rope swings because it starts out of
 * balance. A single camera serves all views.
 */
namespace Tarnwick.Scenarios.Physics;

using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A yard with one of each thing that the simulation can do.</summary>
internal sealed class ProvingGround
{
    /// <summary>
    /// In degrees per second, unlike the angular velocity of a body, which has to be converted
    /// before the two are compared.
    /// </summary>
    public const float ArmSpeed = 120f;
    public const float RampHeight = 1.6f;
    /// <summary>
    /// The z at which the slope ends and the level platform begins.
    /// </summary>
    public const float RampTop = 5f;

    public static readonly Vector3 RopeTop = V(-7.5f, 4.5f, 4f);

    private readonly SceneObject _yard = new("Proving ground");
    private readonly List<(Body Crate, Vector3 Start)> _crates = [];
    private readonly Camera _camera;

    public ProvingGround()
    {
        _camera = _yard.AddChild("Camera").Add(new Camera { FieldOfView = 48f });
        _yard.AddChild("Sun", default, Quaternion.FromAngles(48f, 40f, 0f)).Add(new Light());
        // Needs the camera, so it comes after that has been made.
        LookAtEverything();
        // The lawn's top is at -0.52 + 0.5 = -0.02, just under the paving at 0, so that the two
        // surfaces do not coincide where they overlap.
        Put(Box(1500f, 1f, 1500f, bevel: 0f).Paint(Grass, Finishes.Lawn), V(0f, -0.52f, 0f))
            .Add(new BoxCollider { Size = V(1500f, 1f, 1500f) });
        Put(Box(26f, 1f, 26f).Paint(Concrete, Finishes.Paved), V(0f, -0.5f, 4f)).Add(new BoxCollider { Size = V(26f, 1f, 26f) });
        AddCrateWall();
        AddRamp();
        // The collider's radius equals the height of its centre, so the ball starts resting on the
        // paving. Its x of 0 puts it opposite the middle of the wall.
        Ball = Put(Sphere(0.69f).Gloss(Blue) + Cylinder(0.72f, 0.16f, sides: 32).AlongX().Gloss(White), V(0f, 0.7f, -4f))
            .Add(new SphereCollider { Radius = 0.7f }).SceneObject
            .Add(new Body { Mass = 150f, MaxSpin = 30f, AngularDamping = 2f, Interpolates = true });
        RopeWeight = AddRope();
        Door = AddDoor(V(-3.6f, 0f, -1f));
        Arm = AddArm(V(-7f, 0f, -2f));
        Cart = _yard.AddChild("Cart", V(6.5f, 0.56f, -4f)).Add<Cart>();
    }

    public Body Ball { get; }

    public Body RopeWeight { get; }

    public Hinge Door { get; }

    public Body Arm { get; }

    public Cart Cart { get; }

    /// <summary>
    /// A crate counts as fallen once it is more than 0.5 from where it was built, whether it
    /// toppled or was merely pushed aside.
    /// </summary>
    public int FallenCrates => _crates.Count(entry => Vector3.Distance(entry.Crate.Position, entry.Start) > 0.5f);

    public void LookAtEverything() => Look(from: V(3f, 5.5f, -13.5f), at: V(-0.3f, 1.4f, 2f));

    public void Look(Vector3 from, Vector3 at) => _camera.Transform.SetPose(from, Quaternion.Looking(at - from));

    private SceneObject Put(Shape looks, Vector3 position) => looks.AddAsChild(_yard, "Exhibit", position).SceneObject;

    private void AddCrateWall()
    {
        Shape slat = Box(1f, 0.14f, 1f).Matte(DarkWood);
        var crate = (Box(0.94f, 0.94f, 0.94f).Paint(Wood, Finishes.Planks) + slat.At(0f, 0.43f, 0f) + slat.At(0f, -0.43f, 0f))
            .ToModel("Crate");
        for (int row = 0; row < 5; row++)
        {
            for (int column = 0; column < 6 - row; column++)
            {
                // Centres the row and shifts it by half a crate against the one below. Row 0 has
                // six crates from -2.5 * 1.05 to 2.5 * 1.05, row 4 has two at -0.525 and 0.525.
                // Crates are 1 high with their slats, so row + 0.5 stacks them without a gap.
                Vector3 place = V((column - (5 - row) / 2f) * 1.05f, row + 0.5f, 4f);
                SceneObject thing = crate.AddTo(_yard.AddChild("Crate", place)).SceneObject;
                thing.Add<BoxCollider>();
                _crates.Add((thing.Add(new Body { Mass = 10f, Interpolates = true }), place));
            }
        }
    }

    private void AddRamp()
    {
        // The profile is given as z and y: it climbs from z -1 to 5 up to 1.6, about 15 degrees,
        // and stays level until 11. At x 6.5 it lies straight ahead of the cart.
        Shape ramp = ExtrudeX([(RampTop - 6f, 0f), (RampTop + 6f, 0f), (RampTop + 6f, RampHeight), (RampTop, RampHeight)], 3.2f, bevel: 0f);
        Put(ramp.Paint(Teal, Finishes.Chequered), V(6.5f, 0f, 0f)).Add(new MeshCollider { Mesh = ramp.ToMesh() });
    }

    /// <summary>Held out to one side, so that it swings as soon as time runs.</summary>
    private Body AddRope()
    {
        const int Links = 10;
        const float LinkLength = 0.28f;
        Vector3 post = V(0f, -RopeTop.Y, 1.6f);
        Put((Rod(post, Vector3.Zero, 0.1f).MirrorZ() + Sphere(0.2f)).Gloss(Yellow), RopeTop);

        Vector3 along = V(0.94f, -0.34f, 0f).Normalized;
        Body? above = null;
        // Runs once more than there are links, because the last round makes the weight.
        for (int index = 0; index <= Links; index++)
        {
            bool isWeight = index == Links;
            Vector3 top = RopeTop + along * (index * LinkLength);
            float radius = isWeight ? 0.35f : 0.05f;
            // Leads from a piece's upper end to its centre. For the weight that is its radius, so
            // the last link is attached to the sphere's surface.
            Vector3 reach = along * (isWeight ? radius : LinkLength / 2f);
            SceneObject link = Put(isWeight ? Sphere(radius).Metal(Gunmetal) : Rod(-reach, reach, radius).Matte(Khaki), top + reach);
            link.Add(new SphereCollider { Radius = radius });
            Body body =
                link.Add(new Body { Mass = isWeight ? 20f : 1f, Inertia = Vector3.One * 0.05f, MaxSpin = 30f, Interpolates = true });
            // The anchor is the piece's upper end, which is also the lower end of the one above.
            // The first piece has no body above it and stays fixed at RopeTop.
            AxisJoint joint = link.Add(new AxisJoint { Anchor = -reach, ConnectedBody = above });
            // Locked moves with free turns make a ball joint: the ends stay together while the
            // links may swing in all directions.
            joint.SetMoves(AxisFreedom.Locked);
            joint.SetTurns(AxisFreedom.Free);
            above = body;
        }

        // The last body made is the weight; the loop runs at least once, so there is one.
        return above!;
    }

    private Hinge AddDoor(Vector3 foot)
    {
        // The posts' inner faces are at 0.72 - 0.1 = 0.62 and the door is 0.6 wide to either side,
        // which leaves 0.02 for it to swing past.
        Put((Box(0.2f, 2.4f, 0.3f).At(0.72f, 1.2f, 0f).MirrorX() + Box(1.8f, 0.22f, 0.36f).At(0f, 2.45f, 0f)).Matte(Cream), foot);
        Vector3 size = V(1.2f, 2.25f, 0.08f);
        SceneObject door = Put(Box(size).Gloss(Coral) + Sphere(0.06f).At(0.45f, 0f, 0.08f).MirrorZ().Metal(Brass), foot + V(0f, 1.18f, 0f));
        door.Add(new BoxCollider { Size = size });
        door.Add(new Body { Mass = 25f, AngularDamping = 1f, Interpolates = true });
        // The anchor lies on the door's left edge, half its width of 1.2 from the middle, so it
        // opens like a door and does not spin about its centre.
        return door.Add(new Hinge { Anchor = Vector3.Left * 0.6f, Axis = Vector3.Up, Limits = new HingeLimits(-110f, 110f) });
    }

    private Body AddArm(Vector3 foot)
    {
        Put(Cone(0.5f, 1.2f, 0.2f).At(0f, 0.6f, 0f).Gloss(Slate), foot);
        Vector3 size = V(2.6f, 0.18f, 0.25f);
        SceneObject arm = Put(Box(size).Gloss(Orange) + Cylinder(0.24f, 0.3f).Metal(Steel), foot + V(0f, 1.3f, 0f));
        arm.Add(new BoxCollider { Size = size });
        Body body = arm.Add(new Body { Mass = 20f, Interpolates = true });
        // Without an anchor of its own the arm turns about its middle, above the cone.
        arm.Add(new Hinge { Axis = Vector3.Up, Motor = new HingeMotor(ArmSpeed, MaxTorque: 200f) });
        foreach (float side in (float[])[-1f, 1f])
        {
            // At 1.3 to either side, half the arm's length of 2.6, the emitters sit on its tips
            // and are carried round with it.
            arm.AddChild("Sparkler", V(side * 1.3f, 0.1f, 0f), Quaternion.FromAngles(-90f, 0f, 0f)).Add(new ParticleEmitter
            {
                Material = ParticleMaterials.Spark,
                Loops = true,
                PerSecond = 140f,
                Speed = (3f, 5f),
                Size = 0.06f,
                Streak = 0.05f,
                Gravity = 1f,
                Color = Orange,
                OtherColor = Yellow,
            });
        }

        return body;
    }
}
