/*
 * Defines balls, pins, dominoes and a dummy for shooting at. Both balls go through Ball, which
 * sets the contact material and then the damping and spin limit on the finished body. The pin and
 * domino are plain templates, while BuildTarget adds an aim point and a lowered centre of mass
 * after building. The shape functions model balls around the origin, and Ball sets them on the
 * ground.
 */
namespace Tarnwick.Data.Props;

using CodeBase.Gameplay.Entities.Other.AimTarget;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Props to roll, topple and aim at.</summary>
public static class Playthings
{
    public static ResourceEntity BeachBall { get; } = Prop.Entry(
        "71c0e5d9b2a6483fa8d31f6c4e97b025", "Beach ball",
        name => Ball(name, BeachBallShape(), mass: 1f, bounce: 0.8f, drag: 0.5f, Surfaces.Rubber), "Light and very bouncy.");

    public static ResourceEntity BowlingBall { get; } = Prop.Entry(
        "ac5d13f8796e40b2b4f7e2a0c83d5916", "Bowling ball",
        name => Ball(name, BowlingBallShape(), mass: 35f, bounce: 0.1f, drag: 0.02f, Surfaces.Stone, friction: 0.1f),
        "Heavy, and keeps on rolling.");

    public static ResourceEntity BowlingPin { get; } = Prop.Entry(
        "2e96a7b40c1f4d53879b5d3e6a2f08c1", "Bowling pin",
        name => new EntityTemplate(name, Pin()) { Mass = 3f, Surface = Surfaces.Wood, Solids = Solids.Hull }.Build(), "Better in tens.");

    /// <summary>
    /// Names no surface or solids, so the template's defaults apply; the low friction lets falling
    /// dominoes slide over each other.
    /// </summary>
    public static ResourceEntity Domino { get; } = Prop.Entry(
        "f80b4c62d5a94e17a63c09e8b7d1524f", "Domino",
        name => new EntityTemplate(name, DominoShape()) { Mass = 12f, Material = new PhysicsMaterial { Friction = 0.3f } }.Build(),
        "Line them up, and push the first.");

    public static ResourceEntity Target { get; } = Prop.Entry(
        "87e1f3a5064c4b9db52a6c8d0f4e3b79", "Dummy target", BuildTarget, "Turrets and guided weapons take aim at it.");

    /// <summary>
    /// Friction takes the lower of the two touching values and bounce the higher, so the ball's own
    /// character wins: a bowling ball at 0.1 on a floor at 0.6 gets 0.1. Drag slows its travel
    /// alone; the spin damping of 0.3 is the same for both balls.
    /// </summary>
    private static SceneObject Ball(string name, Shape shape, float mass, float bounce, float drag, Surface surface, float friction = 0.6f)
    {
        var material = new PhysicsMaterial
        {
            Friction = friction,
            FrictionMix = MixRule.Minimum,
            Bounce = bounce,
            BounceMix = MixRule.Maximum,
        };
        var template = new EntityTemplate(name, shape.Grounded()) { Mass = mass, Surface = surface, Solids = Solids.Ball };
        SceneObject ball = (template with { Material = material }).Build();
        // These settings live on the Body, which can be fetched once Build has run.
        Body body = ball.Require<Body>();
        (body.LinearDamping, body.AngularDamping, body.MaxSpin) = (drag, 0.3f, 60f);
        return ball;
    }

    internal static Shape BeachBallShape()
    {
        const float Radius = 0.45f;
        Color[] colors = [Red, White, Yellow, White, Blue, White];
        // Thirteen rings run from latitude -87 to -87 + 12 * 14.5 = 87. They stop short of the
        // poles, and the white caps cover what is left there.
        Shape gore = Loft([.. Enumerable.Range(0, 13).Select(ring => GoreSection(Radius, -87f + ring * 14.5f))]);
        Shape cap = Cylinder(0.09f, 0.02f).At(0, Radius - 0.009f, 0).Gloss(White);
        return (Merge(colors.Select((color, i) => gore.Yaw(i * 60).Gloss(color))) + cap + cap.Rotate(180, 0, 0)).Rotate(30, 0, 20);
    }

    /// <summary>A level slice through a sixth of a ball.</summary>
    private static Vector3[] GoreSection(float radius, float latitude)
    {
        // Five points at 15 degree steps span 60 degrees, one of the six colours. The extra point
        // on the axis at the same height closes the slice into a wedge, and each ring has the same
        // six points for Loft to join.
        Vector3[] rim = [.. Enumerable.Range(0, 5).Select(i => Quaternion.FromAngles(-latitude, i * 15f, 0f) * Vector3.Forward * radius)];
        return [Vector3.Up * rim[0].Y, .. rim];
    }

    internal static Shape BowlingBallShape()
    {
        // The holes are not cut. Each is a black disc whose face, at 0.302, lies just above the
        // ball's surface at 0.3, and is then turned about the ball's centre into place.
        Shape hole = Cylinder(0.035f, 0.02f, 10).At(0, 0.292f, 0).Matte(Black);
        return Sphere(0.3f, 24).Gloss(Purple) + hole.Rotate(25, 0, 10) + hole.Rotate(25, 0, -10) + hole.Rotate(52, 0, 0);
    }

    /// <summary>
    /// The red bands taper with the neck and are about 0.002 wider than it, so they show. If the
    /// profile changes between 0.55 and 0.64, their radii must follow.
    /// </summary>
    internal static Shape Pin() =>
        Lathe([(0, 0), (0.08f, 0), (0.125f, 0.14f), (0.14f, 0.27f), (0.12f, 0.41f), (0.065f, 0.55f), (0.052f, 0.64f), (0.074f, 0.75f),
            (0.072f, 0.81f), (0.042f, 0.86f), (0, 0.87f)], crease: 50).Gloss(White)
        + (Cone(0.067f, 0.03f, 0.062f).At(0, 0.567f, 0) + Cone(0.059f, 0.03f, 0.055f).At(0, 0.622f, 0)).Gloss(Red);

    private static Shape DominoShape()
    {
        // Pips are 0.186 long and the domino is 0.18 thick, so each one runs through and shows on
        // both faces.
        Shape pip = Cylinder(0.055f, 0.186f, 12, 0).AlongZ();
        // One pip in the middle, plus one at x 0.18 doubled to heights of -0.18 and 0.18 and then
        // mirrored, makes five.
        Shape five = pip + pip.At(0.18f, 0, 0).Row(2, 0, 0.36f, 0).MirrorX();
        return Box(0.7f, 1.4f, 0.18f, 0.03f).At(0, 0.7f, 0).Gloss(Cream) + Box(0.56f, 0.02f, 0.186f, 0).At(0, 0.7f, 0).Matte(Charcoal)
            + five.At(0, 1.05f, 0).Gloss(Red) + pip.At(0, 0.35f, 0).Row(3, 0.18f, 0.18f, 0).Gloss(Navy);
    }

    private static SceneObject BuildTarget(string name)
    {
        Vector3 bullseye = V(0, 1.25f, 0);
        Shape foot = Box(0.8f, 0.12f, 0.7f).At(0, 0.06f, 0);
        Shape post = Box(0.09f, 1.6f, 0.06f).At(0, 0.9f, 0);
        // Each smaller disc is 0.008 thicker than the one around it, so every ring stands 0.004
        // proud on both faces instead of being buried.
        Shape shape = foot.Metal(Gunmetal) + post.Matte(DarkWood) + Sphere(0.16f).Scale(1, 1.15f, 0.7f).At(0, 1.85f, 0).Matte(Sand)
            + Box(1.3f, 0.08f, 0.05f).At(0, 1.45f, 0).Matte(DarkWood) + Sphere(0.022f, 8).At(0.06f, 1.88f, 0.1f).MirrorX().Matte(Black)
            + Stripes(5, Red, White, i => Cylinder(0.42f - i * 0.085f, 0.1f + i * 0.008f, 24).AlongZ().At(bullseye));
        // Three boxes do for collision: the foot, a column up to 2.02 that takes in post and head,
        // and a square for the discs. The crossbar's ends do not collide.
        var solids = Solids.Of(foot + Box(0.2f, 1.9f, 0.12f).At(0, 1.07f, 0) + Box(0.8f, 0.8f, 0.13f).At(bullseye));

        // Starts from all tags and clears Prop and RangeWeapon.
        DummyTarget target = new EntityTemplate(name, shape) { Mass = 40f, Surface = Surfaces.Wood, Solids = solids }
            .Build(new DummyTarget { _aimTargetTag = AimTargetTag.All & ~(AimTargetTag.Prop | AimTargetTag.RangeWeapon) });
        // Gives aim a point at the bullseye, 1.25 up, as the prop's own origin is on the ground.
        target._targetRoot = target.SceneObject.AddChild("Bullseye", bullseye).Transform;
        // Set far below the middle of the post, so the tall dummy is harder to topple.
        target.Require<Body>().CenterOfMass = Vector3.Up * 0.3f;
        return target.SceneObject;
    }
}
