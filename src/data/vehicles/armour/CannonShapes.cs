/*
 * Models three cannons out of simple solids, as carriage, barrel and wheel apart, because those
 * move separately. Trail makes the carriage for all three; the field gun adds a shield and a
 * turned barrel, while Showpiece makes the two show cannons from colours alone. The wheel radius,
 * half track and trunnions shape the models here and also place the parts when Cannons assembles
 * them, so a change to one of these moves both together.
 */
namespace Tarnwick.Data.Vehicles.Armour;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>One cannon's models.</summary>
/// <param name="Carriage">It turns about the origin, on the ground.</param>
/// <param name="Barrel">About the trunnions, along +Z.</param>
/// <param name="Wheel">About its axle, which is Z.</param>
internal sealed record CannonShapes(Model Carriage, Model Barrel, Model Wheel)
{
    public const float WheelRadius = 0.62f;
    public const float HalfTrack = 0.78f;

    /// <summary>
    /// Barrels are modelled about their own origin and hung at this point. The bosses on the cheeks
    /// take their height and depth from it too.
    /// </summary>
    public static readonly Vector3 Trunnions = V(0, 1.2f, 0.1f);

    /// <summary>The gunner rides on the trail, behind the breech.</summary>
    public static readonly Seating Seating = new(V(0, 0.92f, -1.5f), V(0.24f, 1.2f, -1.1f), V(0.33f, 0.42f, -1.05f), V(-2.3f, 0.1f, -0.5f));

    /// <summary>
    /// Made on first request and then shared by every cannon of the kind, so a change to a model
    /// would show on all of them.
    /// </summary>
    public static CannonShapes Field => field ??= new(
        (Trail(Olive, Gunmetal) + Shield()).ToModel("Field carriage"), FieldBarrel().ToModel("Field gun"), Spoked(Wood, Gunmetal, Olive));

    public static CannonShapes Circus => field ??= Showpiece(Red, Cream, Navy);

    public static CannonShapes Daredevil => field ??= Showpiece(Blue, Yellow, Purple);

    /// <summary>The plate that it turns on.</summary>
    public static Model Turntable => field ??= (Cone(0.62f, 0.14f, 0.5f, 20).At(0, 0.07f, 0).Matte(Slate)
        + Cylinder(0.035f, 0.04f, 6).At(0, 0.15f, 0.4f).Around(8).Metal(Steel) + Cylinder(0.16f, 0.5f).At(0, 0.35f, 0).Metal(Gunmetal))
        .ToModel("Turntable");

    private static CannonShapes Showpiece(Color first, Color second, Color frame)
    {
        // Six rings, each 0.34 long and set 0.34 apart, so they meet without a gap from -0.27 to
        // 1.77. Each starts at the radius where the one before ends, and the last ends at 0.45,
        // the radius of the brass mouth.
        Shape tube = Stripes(6, first, second, i => Cone(0.36f + i * 0.015f, 0.34f, 0.375f + i * 0.015f, 24).At(0, i * 0.34f - 0.1f, 0));
        Shape breech = Dome(0.36f, 24).Rotate(180, 0, 0).At(0, -0.27f, 0).Gloss(first) + Sphere(0.1f).At(0, -0.68f, 0).Metal(Brass);
        Shape mouth = (Torus(0.45f, 0.07f, 24).Metal(Brass) + Cylinder(0.42f, 0.02f, 24).Matte(Black)
            + Sphere(0.035f, 8).At(0, 0.04f, 0.5f).Around(12).Glow(Lamp)).At(0, 1.78f, 0);
        // The tube is built upright and laid along Z as a whole. The crossbar joins after that, or
        // it would be turned along with it.
        Shape barrel = (tube + breech + mouth + Torus(0.36f, 0.04f, 24).At(0, -0.27f, 0).Metal(Brass)).AlongZ()
            + Cylinder(0.09f, 1.1f).AlongX().Metal(Brass);
        Shape stars = ExtrudeX(Star(0.17f), 0.03f, 0).At(0.51f, 0.8f, -0.35f).MirrorX().Gloss(Yellow);
        return new((Trail(frame, Brass) + stars).ToModel("Show carriage"), barrel.ToModel("Show cannon"), Spoked(Yellow, first, first));
    }

    /// <summary>
    /// Ten corners, 36 degrees apart from the top, alternate between the tips and the notches: a
    /// radius of 0.17 gives notches at 0.0765.
    /// </summary>
    private static Outline Star(float radius) => new(Enumerable.Range(0, 10)
        .Select(i => new Vector2(MathF.Sin(i * MathF.PI / 5f), MathF.Cos(i * MathF.PI / 5f)) * (i % 2 == 0 ? radius : radius * 0.45f)));

    private static Shape Trail(Color paint, Color fittings)
    {
        // The side plate in profile, as depth and height. Its flat top at 1.32 lies just over the
        // trunnions at 1.2.
        Shape cheek = ExtrudeX([(-0.85f, 0.45f), (0.42f, 0.45f), (0.42f, 1f), (0.25f, 1.32f), (-0.08f, 1.32f), (-0.3f, 1.05f),
            (-0.85f, 0.72f)], 0.09f)
            .At(0.46f, 0, 0);
        Shape trail = Beam(V(0, 0.56f, -0.4f), V(0, 0.2f, -2f), 0.3f, 0.2f) + Box(0.95f, 0.14f, 1.2f).At(0, 0.52f, -0.2f);
        // The axle is twice the half track long, so its ends reach the middles of the wheels.
        Shape ironwork = Cylinder(0.06f, 2f * HalfTrack).AlongX().At(0, WheelRadius, 0)
            + Rod(V(0, 0.3f, -1.52f), V(0, 0.78f, -1.52f), 0.04f)
            + Rod(V(-0.45f, 0.34f, -1f), V(0.45f, 0.34f, -1f), 0.03f) + Torus(0.1f, 0.025f, 12, 6).At(0, 0.2f, -2.1f)
            + Tube([V(0.3f, 0.55f, -0.7f), V(0.26f, 1.1f, -0.92f), V(0.24f, 1.2f, -1.02f)], 0.022f).MirrorX()
            + Cylinder(0.13f, 0.05f).AlongX().At(0.52f, Trunnions.Y, Trunnions.Z).MirrorX();
        // The saddle, the foot bar and the levers fit the points in Seating: the levers end at
        // 0.24, 1.2, -1.02, close to its second point. Move them together.
        Shape saddle = Box(0.4f, 0.08f, 0.38f, 0.035f).At(0, 0.79f, -1.5f) + Box(0.38f, 0.22f, 0.06f, 0.025f).At(0, 0.96f, -1.7f);
        return (cheek.MirrorX() + trail).Matte(paint) + ironwork.Metal(fittings) + saddle.Matte(DarkWood);
    }

    private static Shape Shield()
    {
        // Half of the shield. It starts 0.2 from the middle, so mirroring it leaves a slot 0.4
        // wide in which the barrel can rise.
        Shape plate =
            ExtrudeZ([(0.2f, 0.55f), (0.66f, 0.55f), (0.66f, 1.28f), (0.92f, 1.34f), (0.86f, 1.62f), (0.2f, 1.74f)], 0.04f).Matte(Olive)
            + Sphere(0.022f, 6).At(0.28f, 1.13f, 0.02f).Row(6, 0, 0.19f, 0).Metal(Steel)
            + Box(0.22f, 0.05f, 0.05f).At(0.58f, 1.48f, 0).Matte(Black);
        Shape rounds = (Cylinder(0.055f, 0.26f).Metal(Brass) + Cone(0.055f, 0.14f).At(0, 0.2f, 0).Gloss(Red)).At(0.58f, 0.72f, -0.75f);
        return plate.MirrorX().Rotate(-7, 0, 0).At(0, 0, 0.62f) + rounds.Row(3, 0, 0.02f, 0.13f).MirrorX();
    }

    private static Shape FieldBarrel() =>
        (Lathe([(0, -0.35f), (0.16f, -0.35f), (0.16f, 0.6f), (0.125f, 0.66f), (0.095f, 2.05f), (0.135f, 2.14f), (0.135f, 2.25f),
            (0, 2.25f)])
            .Metal(Gunmetal) + Cylinder(0.08f, 0.02f).At(0, 2.25f, 0).Matte(Black) + Torus(0.16f, 0.02f).At(0, 0.55f, 0).Metal(Brass))
            .AlongZ()
        + Box(0.36f, 0.36f, 0.36f, 0.05f).At(0, 0, -0.48f).Metal(Steel.Darker(0.3f))
        + Rod(V(0.18f, 0.08f, -0.55f), V(0.34f, 0.16f, -0.62f), 0.02f).Metal(Brass)
        + Box(0.26f, 0.16f, 1.5f, 0.05f).At(0, -0.2f, 0.45f).Matte(Olive) + Cylinder(0.07f, 0.95f).AlongX().Metal(Gunmetal);

    /// <summary>
    /// The tyre is 0.03 thick about a radius of 0.605, so its outer edge is exactly WheelRadius and
    /// the wheel touches the ground when its axle is that high.
    /// </summary>
    private static Model Spoked(Color spokes, Color tyre, Color hub) =>
        (Ring(Outline.Rectangle(0.08f, 0.1f).Move(WheelRadius - 0.065f, 0), 24).Matte(spokes)
            + Ring(Outline.Rectangle(0.03f, 0.12f).Move(WheelRadius - 0.015f, 0), 24).Gloss(tyre)
            + Rod(Vector3.Zero, V(0, 0, WheelRadius - 0.07f), 0.028f).Around(12).Matte(spokes)
            + Cylinder(0.12f, 0.2f).Gloss(hub) + Cylinder(0.06f, 0.28f).Metal(Brass)).AlongZ().ToModel("Cannon wheel");
}
