/*
 * Builds the catalogue entries of the map editor's primitive shapes. Each static property calls
 * Entry once, when the class is initialised. Entry fills a descriptor and hands it to
 * Catalogue.Entry with a function that makes the model and the angles of its portrait. The model
 * is one mesh from PrimitivesCreationHelper, which Visual wraps and tints. All lists the entries,
 * so a new shape needs both a property and a place in that list.
 */
namespace Tarnwick.Data.Maps;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;

/// <summary>The primitives of the map editor. They are generated, so their templates serve only for their pictures.</summary>
public static class MapShapes
{
    public static PrimitiveEntity Box { get; } =
        Entry("a31342473ee849ec92f6919661f59b0e", "Box", "Box", "Walls, floors, platforms and pillars.", Palette.Orange);

    public static PrimitiveEntity Wedge { get; } =
        Entry("1000915d0c0d4fa9a8ecf95bf7dd347e", "Wedge", "Wedge", "A ramp, or half a roof.", Palette.Yellow);

    public static PrimitiveEntity Stair { get; } =
        Entry("f888858c4714406fa3afa17a63d22cee", "Stair", "Stair", "Up to twenty steps.", Palette.Lime);

    public static PrimitiveEntity Sphere { get; } =
        Entry("10f4ee13d12e402390d8c835e9dce48d", "Sphere", "Sphere", "A ball that stays where it is put.", Palette.Coral);

    public static PrimitiveEntity Cylinder { get; } =
        Entry("0b4fda8d21244aac99488f7741f86f82", "Cylinder", "Cylinder", "A column, or a round stage.", Palette.Sky);

    public static PrimitiveEntity Cone { get; } =
        Entry("d73fa2b0bd594944a6ac825581e4f1ef", "Cone", "Cone", "A spike, or the roof of a tower.", Palette.Red);

    /// <summary>
    /// The only shape here with measures of its own: TopRadius is 0.28 and the rest stays as
    /// ConicalFrustumParams sets it. They shape the model alone and are not written to the
    /// descriptor.
    /// </summary>
    public static PrimitiveEntity Frustum { get; } = Entry(
        "172d754a68bb40c5a5eca41a0714a8c8", "Frustum", "ConicalFrustum", "A cone without its tip.", Palette.Purple,
            new ConicalFrustumParams { TopRadius = 0.28f });

    public static PrimitiveEntity Tube { get; } =
        Entry("2c30a5278ce64204aaa5ecd8cc0ef681", "Tube", "RingTube", "A well. Tip it over for a tunnel.", Palette.Teal);

    public static PrimitiveEntity Arc { get; } =
        Entry("29b8755fb8504360bc14a15b64c7b4b6", "Arc", "CylindricalArcBlock", "A curved wall. Tip it over for an arch.", Palette.Mint);

    public static PrimitiveEntity Torus { get; } =
        Entry("78ff0af2454d453a9f38f36665f23484", "Torus", "Torus", "A hoop to jump through.", Palette.Pink);

    public static IReadOnlyList<PrimitiveEntity> All => [Box, Wedge, Stair, Sphere, Cylinder, Cone, Frustum, Tube, Arc, Torus];

    /// <summary>
    /// The kind fills PrimitiveName and selects the default measures, so it must be one that
    /// PrimitivesCreationHelper knows. The name is a label and may differ, as Tube does from
    /// RingTube.
    /// </summary>
    private static PrimitiveEntity Entry(
        string id, string name, string kind, string description, Color color, PrimitiveParams? pictured = null)
    {
        var descriptor = new PrimitiveEntity
        {
            ID = id,
            Name = name,
            PrimitiveName = kind,
            Description = description,
            ResourceTags = [ResourceTag.Primitives],
        };
        return Catalogue.Entry(descriptor, Model, new Portrait { Angles = new Vector3(28f, -35f, 0f) });

        SceneObject Model() =>
            new SceneObject(name).Add(Visual(pictured ?? PrimitivesCreationHelper.CreateParams(kind)!, color)).SceneObject;
    }

    private static MeshVisual Visual(PrimitiveParams measures, Color color)
    {
        Mesh mesh = PrimitivesCreationHelper.CreatePrimitiveMesh(measures)!;
        // A mesh needs one material for each submesh, so one with three gets Finishes.Matte three
        // times. The colour comes from Tint alone.
        return new MeshVisual { Mesh = mesh, Materials = [.. mesh.Submeshes.Select(_ => Finishes.Matte)], Tint = color };
    }
}
