/*
 * Defines the plain props of the build tool and how each looks, collides and breaks. Every
 * property hands Entry its texts and a delegate that makes a PieceTemplate, so no geometry is
 * modelled until the catalogue's build delegate runs. That delegate then calls
 * PieceTemplate.Build, which adds colliders, debris and sounds. BuildingContent.Register passes
 * All to the catalogue.
 */
namespace Tarnwick.Data.Building;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Props that stay where they are built until something knocks them down.</summary>
public static class Fixtures
{
    /// <summary>
    /// The six bands are 0.48 wide and centred from -1.2 to 1.2, so they cover 2.88 of the length
    /// of 3. At 0.25 deep they stand just proud of the concrete, which is about 0.22 thick at their
    /// height.
    /// </summary>
    public static BuildEntity Barrier { get; } = Entry(
        "4a8d2c6f1e7b40539d2f6b8a0c3e5d71", "Concrete barrier", "Marks the edge of a track.", () => new(
        "Concrete barrier",
        ExtrudeX([(-0.35f, 0), (0.35f, 0), (0.35f, 0.2f), (0.13f, 0.45f), (0.1f, 1), (-0.1f, 1), (-0.13f, 0.45f), (-0.35f, 0.2f)], 3)
            .Matte(Concrete)
        + Stripes(6, Red, White, i => Box(0.48f, 0.2f, 0.25f, bevel: 0.01f).At((i - 2.5f) * 0.48f, 0.78f, 0)),
        Box(3, 1, 0.45f).Grounded())
        {
            // Stone selects the Collapse crash, and makes Rubble give every third lump crumbs of
            // its own.
            Surface = Surfaces.Stone,
            Color = Concrete,
        });

    /// <summary>
    /// Row centres its copies: the slabs lie at 1.5 ± 1.4, filling 0 to 0.2 and 2.8 to 3, and the
    /// shaft of 2.6 fits exactly between them.
    /// </summary>
    public static BuildEntity Pillar { get; } = Entry(
        "b7e31d5a08c94f62a1c5d9e3f7b04a86", "Pillar", "Holds up a roof, or just looks grand.", () => new(
        "Pillar",
        (Cylinder(0.3f, 2.6f).At(0, 1.5f, 0)
            + Rod(V(0.29f, 0.3f, 0), V(0.29f, 2.7f, 0), 0.04f, 6).Around(12)
            + Torus(0.33f, 0.07f).At(0, 1.5f, 0).Row(2, 0, 2.48f, 0)).Matte(White)
        + Box(0.85f, 0.2f, 0.85f).At(0, 1.5f, 0).Row(2, 0, 2.8f, 0).Matte(Cream),
        Box(0.65f, 3, 0.65f).Grounded())
        {
            Surface = Surfaces.Stone,
            Color = White,
        });

    public static BuildEntity Fence { get; } = Entry(
        "35c9a7e0f2b14d68b6e0a4c81d5f9e27", "Picket fence", "Keeps nobody out.", () => new(
        "Picket fence",
        ExtrudeZ([(-0.08f, 0), (0.08f, 0), (0.08f, 1.05f), (0, 1.2f), (-0.08f, 1.05f)], 0.04f).Row(12, 0.25f, 0, 0).Matte(White)
        + Box(3, 0.1f, 0.05f).At(0, 0.57f, 0.04f).Row(2, 0, 0.55f, 0).Matte(Cream),
        Box(3, 1.15f, 0.12f).Grounded())
        {
            Surface = Surfaces.Wood,
            Color = White,
        });

    /// <summary>
    /// The arrows are tilted by the slope of the wedge, atan(1.4 / 5) = 15.64 degrees, and lifted
    /// 0.01 above its middle height of 0.7. Change the tilt and the lift with the wedge's size.
    /// </summary>
    public static BuildEntity Ramp { get; } = Entry(
        "f1d64b8c3a0e47259c7a2e5d6b93f0c4", "Stunt ramp", "Take it at full speed.", () => new(
        "Stunt ramp",
        Wedge(4, 1.4f, 5).Grounded().Gloss(Teal)
        + ExtrudeY([(0, 0.5f), (1.2f, -0.2f), (1.2f, -0.6f), (0, 0.1f), (-1.2f, -0.6f), (-1.2f, -0.2f)], 0.03f, bevel: 0)
            .Row(3, 0, 0, 1.4f).Rotate(-15.64f, 0, 0).At(0, 0.71f, 0).Matte(White),
        Wedge(4, 1.4f, 5, bevel: 0).Grounded())
        {
            // Rubble cuts bounding boxes, and that of the wedge would also fill the air above its
            // low end. This slab gives 4 × 1 × 3 = 12 lumps instead.
            Color = Teal,
            Breakable = Box(3.6f, 0.3f, 3).At(0, 0.6f, 0.5f),
        });

    /// <summary>
    /// The lantern reaches from 2.55 to 2.93, so it stands on the post's top and carries the roof
    /// without a gap.
    /// </summary>
    public static BuildEntity StreetLamp { get; } = Entry(
        "8e20f7c4d5b9431aa6f3c0d82b7e1c95", "Street lamp", "Every street needs one.", () => new(
        "Street lamp",
        (Lathe([(0, 0), (0.22f, 0), (0.2f, 0.35f), (0.08f, 0.6f), (0.055f, 2.5f), (0.16f, 2.55f), (0, 2.55f)])
            + Cone(0.3f, 0.22f, sides: 6).At(0, 3.04f, 0)).Gloss(Navy)
        + Cone(0.14f, 0.38f, topRadius: 0.22f, sides: 6).At(0, 2.74f, 0).Glow(Lamp),
        Box(0.2f, 3, 0.2f).Grounded())
        {
            Color = Navy,
        });

    /// <summary>
    /// Rows hold 4, 3, 4 and 3 bags. As each row is centred, the odd ones shift by half a bag and
    /// cover the joints.
    /// </summary>
    public static BuildEntity Sandbags { get; } = Entry(
        "5c3b0e9a6f8d42e7b0a9d1f47c2e6a58", "Sandbags", "Something to duck behind.", () => new(
        "Sandbags",
        Merge(Enumerable.Range(0, 4).Select(row => Box(0.72f, 0.27f, 0.5f, bevel: 0.11f).At(0, 0.13f + row * 0.24f, 0)
            .Row(4 - row % 2, 0.7f, 0, 0).Matte(Khaki.Darker(row % 2 * 0.1f)))),
        Box(2.8f, 1, 0.5f).Grounded())
        {
            Surface = Surfaces.Earth,
            Color = Khaki,
        });

    public static IEnumerable<BuildEntity> All => [Barrier, Sandbags, Fence, Pillar, StreetLamp, Ramp];

    /// <summary>
    /// The template is made inside the inner lambda, so each call builds a separate object.
    /// </summary>
    private static BuildEntity Entry(string id, string name, string description, Func<PieceTemplate> piece) => Catalogue.Entry(
        new BuildEntity { ID = id, Name = name, Description = description, ResourceTags = [ResourceTag.StaticProp] },
        () => piece().Build(),
        new Portrait { Angles = new Vector3(20f, 30f, 0f) });
}
