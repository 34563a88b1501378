/*
 * Builds three stands about physics: things that float, drive and fall, a cannon with its targets,
 * and bodies moved by driven joints. Each Build method takes a Stand, places fixtures and loose
 * bodies, adds the trial components to them, and sets the view. After that the components and the
 * EachFrame callbacks do the moving. AddCart and AddScarecrow join several bodies into one
 * machine, and there the body that others hang on has to be made first. Limb makes the jointed
 * rods for both the lone arm and the scarecrow.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Puppets;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Demos.Exhibits.Pieces;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

internal static partial class Trials
{
    private static void BuildForces(Stand stand)
    {
        SceneObject pad = Fixture("Pad", Box(1.8f, 0.1f, 1.8f).Matte(Slate), V(-3.2f, 0.05f, 0f));
        // The tag comes from Hover itself and is not spelt out here, so the pad and the saucer
        // cannot come to disagree about it.
        pad.Tag = Hover.GroundTag;
        pad.Add(new BoxCollider { Size = V(1.8f, 0.1f, 1.8f) });
        Shape hull = Sphere(0.6f).Scale(1f, 0.25f, 1f).Metal(Silver) + Dome(0.27f).At(0, 0.08f, 0).Gloss(Sky)
            + Sphere(0.05f).At(0.55f, 0.03f, 0).Around(6).Glow(Yellow);
        Body saucer = Loose("Saucer", hull, new SphereCollider { Radius = 0.3f }, V(-3.2f, 0.9f, 0f), mass: 5f);
        saucer.SceneObject.Add(new Hover { hoverPosition = saucer.Transform, hoverHeight = 1.4f, dragFactor = 1.5f, torqueSpeed = 0.1f });

        AddCart(V(-1.4f, 0.25f, 1.5f));
        // Both balls have the same radius and starting height, so a difference in their fall comes
        // from the Weight on one and the Drag on the other.
        Body[] balls = [Ball("Plain ball", 0.25f, Red, V(2.8f, 3f, 0f)), Ball("Dragged ball", 0.25f, Sky, V(3.8f, 3f, 0f))];
        balls[0].SceneObject.Add(new Weight { weightInLbs = 16f });
        balls[1].SceneObject.Add(new Drag { DragFactor = 3f });
        Caption("Hover", -3.2f, z: -1.5f);
        Caption("Weight  Drag", 3.2f);
        stand.View(V(0f, 3f, -6.5f), V(0f, 1.2f, 0f));
        // Only Y is changed. X and Z are kept, so a ball that has rolled away drops again from
        // above the place it rolled to.
        stand.Offer("Drop the balls", () => Array.ForEach(balls, ball => ball.Position = ball.Position with { Y = 3.5f }));
    }

    private static void AddCart(Vector3 at)
    {
        const float Radius = 0.2f, Steering = 32f;
        Shape shell = Box(0.6f, 0.16f, 1.1f).Gloss(Orange) + Box(0.5f, 0.24f, 0.45f).Taper(0.85f, 0.7f).At(0, 0.19f, -0.12f).Gloss(Window)
            + Sphere(0.05f).At(0.2f, 0, 0.55f).MirrorX().Glow(Lamp);
        Body cart = Loose("Cart", shell, new BoxCollider { Size = V(0.6f, 0.16f, 1.1f) }, at, mass: 10f);
        Shape tyre = (Torus(0.14f, 0.06f).Matte(Rubber) + Box(0.24f, 0.07f, 0.05f).Around(4).Metal(Steel)).AlongX();
        // Each corner holds only signs, which the half-spacing scales: corner (1, 0, 1) of a cart
        // at (-1.4, 0.25, 1.5) puts its wheel at (-1, 0.25, 1.92). The spread runs the query once,
        // so the array holds the very wheels that were made.
        Body[] wheels = [.. new[] { V(-1, 0, -1), V(1, 0, -1), V(-1, 0, 1), V(1, 0, 1) }.Select(corner =>
        {
            Body wheel = Loose("Wheel", tyre, new SphereCollider { Radius = Radius }, at + corner * V(0.4f, 0f, 0.42f), mass: 2f);
            // Only the wheels at +Z, the end with the lamps, are turned. This comes before the
            // Hinge is added, so that the joint is made on a wheel already at its steering angle.
            wheel.Transform.Angles = Vector3.Up * (corner.Z > 0f ? Steering : 0f);
            wheel.SceneObject.Add(new Hinge { ConnectedBody = cart });
            return wheel;
        })];
        cart.SceneObject.Add(new TestCAr { _wheels = wheels, _speed = 60f });
    }

    private static void BuildCannon(Stand stand)
    {
        Shape carriage = Structures.Block(1.1f, 0.45f, 0.6f).At(0, 0.2f, 0).Matte(Wood)
            + Cylinder(0.35f, 0.1f).AlongZ().At(0, 0.35f, 0.38f).MirrorZ().Matte(DarkWood);
        Fixture("Carriage", carriage, V(-3.8f, 0f, 0f));
        Fixture("Wall", Structures.Block(0.4f, 3f, 4f).Matte(Palette.Brick).Wall(), V(4f, 0f, 0f));
        // The centres rise by the height of a crate, from 0.225 to 2.025, so the five start as a
        // touching stack from 0 to 2.25 with no overlap to push them apart.
        for (int i = 0; i < 5; i++)
            Pieces.Brick("Crate", new Vector3(0.45f), i % 2 == 0 ? Yellow : Blue, V(2f, 0.225f + i * 0.45f, 0f), mass: 1f);

        Shape barrel =
            Lathe([(0, -1.3f), (0.22f, -1.2f), (0.15f, -0.2f), (0.19f, -0.2f), (0.19f, -0.1f), (0, -0.1f)]).AlongZ().Metal(Gunmetal);
        SceneObject muzzle = Fixture("Cannon", barrel, V(-2.9f, 1.1f, 0f));
        // The barrel is modelled along Z. The yaw of 90 turns it along X towards the crates and
        // the wall, and the pitch of -20 raises the muzzle.
        muzzle.Transform.Angles = V(-20f, 90f, 0f);
        muzzle.Add(new ProjectileTester
        {
            _projectile = Template.Build(() =>
            {
                Body ball = Ball("Cannon ball", 0.1f, Red, Vector3.Zero, mass: 1f);
                // Added inside the template, so that each ball made from it carries its own delay
                // of 20 seconds.
                ball.SceneObject.Add(new DestroyAfterDelay { Delay = 20f });
                return ball;
            }),
            _shootAudioSource = muzzle.Add<SoundSource>(),
            _audioClip = GadgetSounds.Puffs[0],
            _muzzleEffect = Template.Build(() =>
            {
                var smoke = new SceneObject("Smoke");
                smoke.Add(ParticleEffects.Puffs(White, 6, 0.3f, spread: 20)).PlaysWhenEnabled = true;
                return smoke;
            }),
            _shotPeriod = 0.25f,
            _burstTime = new Vector2(0.8f, 1.4f),
            _waitingAfterBurstTime = new Vector2(1f, 2f),
            _randomAngle = new Vector2(7f, 20f),
            _force = 11f,
            _forceMode = ForceKind.VelocityChange,
        });

        muzzle.Add<ScreenshotMaker>();
        stand.Overlay(Ui.Heading("Live firing").Colored(Red).With(new activateOnPlay()).As(out Label warning).At(Spot.Top, Hud.Margin));
        // The node is already handed to the stand, but the label taken out of it is the same
        // widget, so the words start switched off.
        warning.IsEnabled = false;
        stand.View(V(0f, 2.6f, -6.8f), V(0f, 1.4f, 0f));
        // Offer numbers its buttons from key 1 upwards, so key 0 does not clash with the one
        // below.
        stand.Help(("0", "Save scr.png in the data folder"));
        // ResetScene is added now, while the stand is built; a click only calls its method.
        stand.Offer("Start again", muzzle.Add<ResetScene>().ResettScene);
    }

    private static void BuildJoints(Stand stand)
    {
        Fixture("Gallows", Structures.Block(0.1f, 1.7f, 0.1f).At(0, 0, 0.9f).Matte(Slate)
            + Rod(V(0, 1.65f, -0.3f), V(0, 1.65f, 0.9f), 0.04f).Metal(Steel), V(-2.4f, 0f, 0f));
        Transform model = Fixture("Model", Capsule(0.05f, 0.9f).At(0, -0.4f, 0).Glow(Yellow), V(-2.4f, 1.65f, 0.4f)).Transform;
        // Swings the model 70 degrees to either side about Z. The sine of 2t repeats every π, or
        // about 3.1 seconds.
        stand.EachFrame(() => model.LocalAngles = Vector3.Forward * (70f * MathF.Sin(2f * Clock.Time)));
        // The arm has no parent body. Its socket merely lies on the drawn rod of the gallows, at
        // height 1.65 and z 0, so moving the gallows means moving this too.
        AxisJoint arm = Limb("Arm", V(-2.4f, 1.65f, 0f), Vector3.Down * 0.85f, Red, parent: null);
        (arm.RotationDrive, arm.SlerpDrive) = (RotationDriveKind.Slerp, new AxisDrive(80f, 4f));
        arm.SceneObject.Add(new MuscleTest { _target = model });

        AddScarecrow(Marker(V(0f, 1f, 0f), Yellow).Circling(stand, V(1.2f, 0f, 0f), V(0f, 0f, 1.2f), seconds: 6f));

        SceneObject root = Place("Sufferer", V(2.4f, 0f, 0f), FacingVisitor);
        RigAnimator figure = Figure(root, SkinID.Dummy, ExhibitMotions.Writhing);
        // The muscles are built from the figure and the rotation trial needs the hips of the
        // finished puppet, so these steps cannot change places.
        Puppet puppet = PersonPuppet.AddMuscles(root, figure.Transform, figure);
        root.Add(new TestPuppetRotation { _rb = puppet.Hips.Body, _puppet = puppet, _animator = figure, _force = 60f });
        stand.View(V(0f, 2.3f, -5.2f), V(0f, 1f, 0f));
    }

    private static void AddScarecrow(Transform light)
    {
        // The post reaches from 0.1 to 1.35, which is the height of the head's socket. It comes
        // first because the head and both arms are joined to its body.
        AxisJoint post = Limb("Scarecrow", V(0f, 0.1f, 0f), Vector3.Up * 1.25f, Wood, parent: null);
        AxisJoint head = Limb("Head", V(0f, 1.35f, 0f), Vector3.Up * 0.3f, Cream, post.Body);
        (Sphere(0.18f).Matte(Cream) + Cone(0.04f, 0.2f).AlongZ().At(0, 0, 0.25f).Matte(Orange)
            + Sphere(0.03f).At(0.07f, 0.05f, 0.155f).MirrorX().Matte(Black) + Cone(0.3f, 0.2f).At(0, 0.22f, 0).Matte(Olive))
            .AddAsChild(head.SceneObject, "Face", Vector3.Up * 0.18f);
        AxisJoint[] arms = [Arm(Vector3.Left), Arm(Vector3.Right)];
        // The post serves as both _joint and _pelvis and is left out of _muscles, which holds the
        // head, the left arm and the right arm. It has its own, far stiffer numbers: a spring of
        // 900 against 40.
        post.SceneObject.Add(new RagdollBodyTest
        {
            _target = light,
            _joint = post,
            _pelvis = post,
            _pelvisTransform = post.Transform,
            _muscles = [head, .. arms],
            spring = 40f,
            damper = 2f,
            maxForce = 200f,
            pelvisSpring = 900f,
            pelvisDamper = 60f,
            pelvisMaxForce = 5000f,
        });

        AxisJoint Arm(Vector3 side) => Limb("Arm", V(0f, 1.15f, 0f), side * 0.7f, Blue, post.Body);
    }

    /// <summary>A rod on a ball joint at its one end.</summary>
    private static AxisJoint Limb(string name, Vector3 socket, Vector3 reach, Color color, Body? parent)
    {
        Shape rod = Rod(Vector3.Zero, reach, 0.06f).Gloss(color) + (Sphere(0.09f) + Sphere(0.08f).At(reach)).Gloss(White);
        // The rod starts at the object's origin, which is the socket. The collider is one ball
        // around the middle: on the arm of 0.85 it covers only 0.305 to 0.545, leaving the jointed
        // end clear.
        Body body = Loose(name, rod, new SphereCollider { Center = reach / 2f, Radius = 0.12f }, socket, mass: 1.5f);
        var joint = new AxisJoint { ConnectedBody = parent };
        // With its moves locked the rod can turn about the socket but not slide away from it.
        joint.SetMoves(AxisFreedom.Locked);
        return body.SceneObject.Add(joint);
    }
}
