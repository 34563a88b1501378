/*
 * Defines loose props that have no break or explosion of their own. Most entries hand Prop.Entry a
 * shape function, a mass and a surface function, and leave the assembly to it. The sofa instead
 * builds its own template, because its collision shape is made by hand from some of the parts that
 * are drawn.
 */
namespace Tarnwick.Data.Props;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Everyday things that can be thrown about, and survive it.</summary>
public static class Clutter
{
    /// <summary>
    /// The low centre of mass is what makes the cone hard to tip.
    /// </summary>
    public static ResourceEntity TrafficCone { get; } = Prop.Entry(
        "c47e09a2f6b1453d8e92b5a7d30c6f18", "Traffic cone", "Hard to tip over.",
        ConeShape, 4f, () => Surfaces.Plastic, lowCentre: 0.15f);

    public static ResourceEntity OilDrum { get; } = Prop.Entry(
        "1b5a8f3d92e74c06a1d8e64f7b20c9a5", "Steel drum", "The kind that does not explode.",
        () => Hazards.Drum(Blue), 35f, () => Surfaces.Metal);

    public static ResourceEntity Tyre { get; } = Prop.Entry(
        "69f2d7c1e83a4b50974c0a5b2e1d8f63", "Tyre", "Rolls a long way downhill.",
        TyreShape, 14f, () => Surfaces.Rubber);

    public static ResourceEntity Dustbin { get; } = Prop.Entry(
        "d5830b6e4a1f49c7bf27c9e3065a4d82", "Dustbin", "Makes a fine clatter.",
        BinShape, 10f, () => Surfaces.Metal);

    public static ResourceEntity Anvil { get; } = Prop.Entry(
        "3a6c9e12b7d0485f80e5f4a8c21b7d39", "Anvil", "400 kg. Best dropped from a height.",
        AnvilShape, 400f, () => Surfaces.Metal);

    public static ResourceEntity Sofa { get; } = Prop.Entry(
        "8c14a0f7d6394e2bb9a36d1e5f08c742", "Sofa", BuildSofa, "Somewhere to land.");

    /// <summary>
    /// Each stripe's top radius is the next one's bottom radius, as 0.16 - 0.026 = 0.134, so the
    /// slope has no steps. Change the two radii and the factor of i together.
    /// </summary>
    internal static Shape ConeShape() =>
        Box(0.42f, 0.04f, 0.42f).At(0, 0.02f, 0).Matte(Charcoal)
        + Stripes(5, Orange, White, i => Cone(0.16f - i * 0.026f, 0.135f, 0.134f - i * 0.026f).At(0, 0.105f + i * 0.135f, 0));

    /// <summary>
    /// The tyre is modelled lying flat. Its 18 treads are 20 degrees apart, so the yaw of 10 sets
    /// the second row halfway between those of the first.
    /// </summary>
    internal static Shape TyreShape() =>
        (Ring([(0.2f, 0.03f), (0.24f, 0), (0.36f, 0), (0.4f, 0.05f), (0.4f, 0.21f), (0.36f, 0.26f), (0.24f, 0.26f), (0.2f, 0.23f)], 20)
         + Box(0.07f, 0.08f, 0.03f).At(0, 0.08f, 0.4f).Around(18) + Box(0.07f, 0.08f, 0.03f).At(0, 0.18f, 0.4f).Around(18).Yaw(10))
             .Matte(Rubber)
        + Torus(0.28f, 0.008f, 20, 4).At(0, 0.26f, 0).Matte(Cream);

    /// <summary>
    /// The ribs lean outwards with the tapering wall and lie about 0.003 inside its surface, so
    /// roughly half of each shows.
    /// </summary>
    internal static Shape BinShape() =>
        (Cone(0.23f, 0.72f, 0.28f).At(0, 0.36f, 0) + Rod(V(0, 0.08f, 0.232f), V(0, 0.62f, 0.27f), 0.012f, 6).Around(16)).Metal(Silver)
        + (Cylinder(0.3f, 0.05f).At(0, 0.73f, 0) + Dome(0.28f).Scale(1, 0.25f, 1).At(0, 0.75f, 0)).Metal(Steel)
        + (Torus(0.06f, 0.012f, 12).AlongZ().At(0, 0.82f, 0) + Torus(0.06f, 0.011f, 12).At(0.28f, 0.62f, 0).MirrorX()).Matte(Charcoal);

    /// <summary>
    /// The horn starts at z 0.25, just inside the body's end at 0.26, and the steel face rises
    /// slightly above the body's top at 0.5 so that it shows.
    /// </summary>
    internal static Shape AnvilShape() =>
        (ExtrudeX([(-0.3f, 0), (0.3f, 0), (0.3f, 0.08f), (0.14f, 0.16f), (0.12f, 0.28f), (0.26f, 0.36f), (0.26f, 0.5f), (-0.44f, 0.5f),
            (-0.44f, 0.43f), (-0.14f, 0.3f), (-0.15f, 0.16f), (-0.3f, 0.08f)], 0.26f)
         + Cone(0.085f, 0.34f, 0.012f).AlongZ().At(0, 0.41f, 0.42f) + Box(0.4f, 0.06f, 0.6f).At(0, 0.03f, 0)).Metal(Gunmetal)
        + Box(0.25f, 0.012f, 0.68f).At(0, 0.503f, -0.09f).Metal(Steel);

    private static SceneObject BuildSofa(string name)
    {
        // The back and arms are kept apart because they serve both the drawn shape and the solids.
        Shape back = Box(1.9f, 0.62f, 0.24f, 0.08f).At(0, 0.6f, -0.32f);
        Shape arms = Box(0.22f, 0.52f, 0.88f, 0.08f).At(0.9f, 0.38f, 0).MirrorX();
        Shape shape = (back + arms + Box(1.8f, 0.22f, 0.84f, 0.04f).At(0, 0.22f, 0)).Matte(Teal)
            + (Box(0.78f, 0.16f, 0.66f, 0.06f).At(0.395f, 0.4f, 0.11f)
                + Box(0.76f, 0.44f, 0.16f, 0.07f).Rotate(-12, 0, 0).At(0.395f, 0.69f, -0.15f))
            .MirrorX().Matte(Teal.Lighter(0.2f))
            + Box(0.32f, 0.32f, 0.11f, 0.05f).Rotate(-22, -25, 0).At(0.58f, 0.62f, 0.04f).Matte(Yellow)
            + Cone(0.03f, 0.12f, 0.05f, 8).At(0.88f, 0.06f, 0.34f).MirrorX().MirrorZ().Matte(DarkWood);
        // One plain box replaces base, legs and seat cushions. It reaches from the ground to 0.48,
        // the top of the seat cushions at 0.4 + 0.08, so things rest where the seat is seen. The
        // back cushions and the yellow pillow do not collide.
        var solids = Solids.Of(back + arms + Box(1.9f, 0.48f, 0.86f).At(0, 0.24f, 0));
        return new EntityTemplate(name, shape) { Mass = 50f, Surface = Surfaces.Rubber, Solids = solids }.Build();
    }
}
