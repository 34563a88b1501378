/*
 * Makes the props of the exhibits in layers. Place creates a bare object at a pose, Fixture gives
 * it a shape with its colliders, and Loose adds what physics needs: a body, a solid collider and
 * impacts. Brick, Ball and Hurl build on Loose, Caption and Marker on Fixture. No list is kept of
 * what was made, so a caller that wants to change a piece must hold on to what is returned.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.People;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The things that exhibits are made of.</summary>
internal static class Pieces
{
    public const float FacingVisitor = 180f;

    public static LayerMask Ground { get; } = LayerMask.Of(Layers.Floor, Layers.Wall);

    public static LayerMask Flesh { get; } = LayerMask.Of(Layers.Ragdoll, Layers.StableRagdoll);

    public static SceneObject Place(string name, Vector3 at, float yaw = 0f)
    {
        var placed = new SceneObject(name);
        placed.Transform.SetPose(at, Quaternion.FromAngles(0f, yaw, 0f));
        return placed;
    }

    /// <summary>Drawn only, unless the shape has parts marked as floor or wall.</summary>
    public static SceneObject Fixture(string name, Shape shape, Vector3 at = default)
    {
        SceneObject fixture = Place(name, at);
        shape.AddTo(fixture);
        shape.AddCollidersTo(fixture);
        return fixture;
    }

    /// <summary>Writes on the ground.</summary>
    public static void Caption(string text, float x, float z = -1.1f) =>
        Fixture(text, Lettering.Flat(text, 0.17f).Scale(1f, 1f, 2.2f).Matte(Charcoal), V(x, 0.02f, z));

    public static Transform Marker(Vector3 at, Color color, float radius = 0.08f) =>
        Fixture("Marker", Sphere(radius).Glow(color), at).Transform;

    /// <summary>Keeps an object going round an ellipse, facing the way that it goes.</summary>
    public static Transform Circling(this Transform rider, Stand stand, Vector3 first, Vector3 second, float seconds)
    {
        // Read once, so the place where the rider stands at the call becomes the middle of the
        // ellipse. Moving the rider later has no lasting effect, since each frame sets its pose
        // anew.
        Vector3 centre = rider.Position;
        float phase = 0f;
        // Puts the rider on the ellipse at once; otherwise it would stand at the centre until the
        // next frame.
        Advance();
        stand.EachFrame(Advance);
        return rider;

        void Advance()
        {
            // One round takes the given seconds: with 8 seconds and a frame of 0.02, the phase
            // grows by about 0.0157.
            phase += Clock.DeltaTime * MathF.Tau / seconds;
            (float sin, float cos) = MathF.SinCos(phase);
            // The heading is the derivative of the position. At phase 0 the rider is at centre +
            // first and looks along second. The two axes must not be parallel or zero, or the
            // heading would vanish somewhere on the way.
            rider.SetPose(centre + first * cos + second * sin, Quaternion.Looking(second * cos - first * sin));
        }
    }

    public static Body Brick(string name, Vector3 size, Color color, Vector3 at, float mass = 2f)
    {
        // The band is 2 % wider and higher than the brick, so it stands out from the faces and
        // does not flicker in them. The collider keeps the plain size.
        Shape band = Box(size * V(1.02f, 1.02f, 0.25f)).Gloss(White);
        return Loose(name, Box(size).Gloss(color) + band, new BoxCollider { Size = size }, at, mass);
    }

    public static Body Ball(string name, float radius, Color color, Vector3 at, float mass = 2f) => Loose(
        name, Sphere(radius).Gloss(color) + Torus(radius * 0.93f, radius * 0.12f).Gloss(White), new SphereCollider { Radius = radius }, at,
        mass);

    /// <summary>A ball that is on its way, and that goes after a while.</summary>
    public static SceneObject Hurl(Color color, Vector3 from, Vector3 velocity, float mass)
    {
        Body ball = Ball("Hurled ball", 0.16f, color, from, mass);
        // Set directly and not as a force, so the mass changes how hard the ball strikes but not
        // how fast it leaves.
        ball.Velocity = velocity;
        ball.SceneObject.Destroy(delay: 6f);
        return ball.SceneObject;
    }

    /// <summary>
    /// The collider becomes a component of the new object, so each call needs a fresh one. It
    /// should match the shape, because nothing here compares the two.
    /// </summary>
    public static Body Loose(string name, Shape shape, Collider solid, Vector3 at, float mass)
    {
        SceneObject loose = Fixture(name, shape, at);
        loose.Layer = Layers.PhysicalObject;
        Body body = loose.Add(new Body { Mass = mass, Interpolates = true });
        loose.Add(solid);
        loose.Add(new ContactImpacts { Surface = Surfaces.Plastic });
        return body;
    }

    public static RigAnimator Figure(SceneObject root, SkinID look, MotionController motions)
    {
        RigAnimator animator = SkinKits.All[look].AddTo(root);
        animator.Controller = motions;
        return animator;
    }

    /// <summary>
    /// Works only for a figure whose meshes hang under the Mannequin names; on another the path
    /// finds nothing.
    /// </summary>
    public static SkinnedVisual SkinOf(RigAnimator figure) =>
        figure.Transform.Find($"{Mannequin.MeshesName}/{Mannequin.BodyName}")!.Require<SkinnedVisual>();

    /// <summary>Something to walk on, round and into, ahead of the origin.</summary>
    public static void Playground()
    {
        // The wall is 0.4 deep around z = 8, so its near face is at 7.8 and the target at 7.79
        // lies just before it.
        Fixture("Playground", Structures.Ramp(3, 1.2f, 5, Orange).At(-5, 0, 4) + Structures.Platform(3, 1.2f, 3, Blue).At(-5, 0, 10.5f)
            + Structures.Block(4, 2.6f, 0.4f).At(5, 0, 8).Matte(Teal).Wall() + Structures.Target(1.1f).Rotate(-90, 0, 0).At(5, 1.3f, 7.79f)
            + Structures.Block(0.8f, 3, 0.8f).At(5, 0, 0).MirrorX().Matte(White).Wall());
        // Builds a pyramid from the top down: one crate at height 1.5, two at 0.9, three at 0.3.
        // Crates of 0.6 then touch from row to row and rest on the ground. The step of 0.66 leaves
        // gaps of 0.06, and row / 2 centres each row, so the middle one sits at -0.33 and 0.33.
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column <= row; column++)
                Brick("Crate", new Vector3(0.6f), row % 2 == 0 ? Red : Yellow, V((column - row / 2f) * 0.66f, 1.5f - row * 0.6f, 9f));
        }
    }
}
