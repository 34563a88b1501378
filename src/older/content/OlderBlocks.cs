/*
 * Defines the older building blocks and gives them points at which they snap together. An entry
 * keeps a function that describes the block, and Build runs it when the template is needed, adds
 * the name, sets the shape on the ground and spreads snap points over its six faces. Masonry and
 * Timber supply the material and decide whether a block is fixed or has a mass.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Toolkit.Impacts;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The older building blocks, on a grid of one metre. Masonry stays where it is put; timber and steel are loose.</summary>
public static class OlderBlocks
{
    /// <summary>
    /// Outward directions of the six sides; PointsOn takes one at a time.
    /// </summary>
    private static readonly Vector3[] Faces = [Vector3.Up, -Vector3.Up, Vector3.Right, -Vector3.Right, Vector3.Forward, -Vector3.Forward];

    public static ResourceEntity Bricks { get; } =
        Entry("5b81d3e7a09c4f62b7e4c1a85d3f9026", "Brick block", () => Masonry(BrickCourses()));

    /// <summary>
    /// The grey panels end at 0.505, just proud of the concrete at 0.5, so the two faces do not
    /// flicker.
    /// </summary>
    public static ResourceEntity ConcreteBlock { get; } = Entry("e94c07b2f6d1438a8b5a2e7c90d4f163", "Concrete block", () =>
        Masonry(Box(1f, 1f, 1f, bevel: 0.05f).Matte(Concrete) + Box(0.7f, 0.7f, 0.02f).At(0, 0, 0.495f).Around(4).Matte(Grey)));

    public static ResourceEntity TimberBlock { get; } =
        Entry("3a6f92c8d4b047e1a5c83f1b7e20d649", "Timber block", () => Timber(V(1f, 1f, 1f), mass: 40f));

    public static ResourceEntity Deck { get; } =
        Entry("c2d75e10b83a49f69e04a6d1f8c3b572", "Timber deck", () => Timber(V(3f, 0.2f, 3f), mass: 70f));

    public static ResourceEntity Girder { get; } = Entry("78e3b4a5c1f24d90b26d95e0a7f8c314", "Girder", () => new EntityTemplate(
        "", (Box(3f, 0.06f, 0.4f).Row(2, 0, 0.34f, 0) + Box(3f, 0.3f, 0.06f) + Box(0.05f, 0.3f, 0.36f).Row(4, 0.98f, 0, 0)).Gloss(Red))
    {
        Mass = 90f,
        Surface = Surfaces.Metal,
    });

    public static void Register() => OlderCatalogue.Register(Bricks, ConcreteBlock, TimberBlock, Deck, Girder);

    /// <summary>
    /// The templates leave their name empty, since Build fills in the one given here and the
    /// catalogue and the object then agree.
    /// </summary>
    private static ResourceEntity Entry(string id, string name, Func<EntityTemplate> block) => OlderCatalogue.Entry(
        new ResourceEntity { ID = id, ResourceName = name, EntityType = EntityType.BuildingBlock }, () => Build(name, block()));

    private static SceneObject Build(string name, EntityTemplate template)
    {
        // Grounded before anything else, because the snap points are measured from this shape's
        // bounds and must match the block as built.
        Shape shape = template.Shape.Grounded();
        InteractableObject block = (template with { Name = name, Shape = shape }).BuildOlder();
        SceneObject points = block.SceneObject.AddChild("Snap points");
        return block.With(new global::Connectable(), new PointConnectable { Points = [.. Faces.SelectMany(PointsOn)] }).SceneObject;

        // One in the middle of each square metre of the face.
        IEnumerable<Transform> PointsOn(Vector3 face)
        {
            Bounds box = shape.Bounds;
            // Zeroes the axis along the face's normal, rounds the others to whole metres and
            // allows no count below one. The deck's top, 3 by 3, gets 9 points; its 0.2 high sides
            // get 3 each. Height is not stepped through, which suits blocks up to a metre tall.
            var counts = Vector3.Max(Vector3.Round(box.Size * (Vector3.One - Vector3.Abs(face))), Vector3.One);
            // Steps back half the row so the points lie centred: three of them fall at -1, 0 and
            // 1.
            Vector3 first = box.Center + face * box.Extents - (counts - Vector3.One) / 2f;
            return from x in Enumerable.Range(0, (int)counts.X)
                   from z in Enumerable.Range(0, (int)counts.Z)
                   select points.AddChild("Point", first + V(x, 0, z), Quaternion.FromTo(Vector3.Up, face)).Transform;
        }
    }

    private static EntityTemplate Masonry(Shape shape) => new("", shape) { IsFixed = true, Surface = Surfaces.Stone };

    private static EntityTemplate Timber(Vector3 size, float mass)
    {
        const float BoardWidth = 0.25f;
        // A 3 m deck has 12 boards, centred from -1.375 to 1.375. The division truncates, so
        // widths should be multiples of 0.25.
        int boards = (int)(size.X / BoardWidth);
        Shape shape = Stripes(boards, Wood, Wood.Darker(0.1f), board =>
            Box(BoardWidth - 0.01f, size.Y - 0.02f, size.Z - 0.02f).At((board - (boards - 1) / 2f) * BoardWidth, 0, 0));
        // The straps have the full width and height, 1 cm proud of the boards on each side, and so
        // keep the block true to the grid.
        Shape straps = Box(size.X, size.Y, 0.1f).At(0, 0, size.Z / 2f - 0.2f).MirrorZ().Matte(DarkWood);
        return new EntityTemplate("", shape + straps) { Mass = mass, Surface = Surfaces.Wood };
    }

    /// <summary>Four courses of two bricks, each laid across the one below.</summary>
    private static Shape BrickCourses() => Box(0.96f, 0.98f, 0.96f).Matte(Cream) + Merge(Enumerable.Range(0, 4).Select(course =>
        (course % 2 == 0 ? Box(1f, 0.23f, 0.485f).At(0, 0, 0.2575f).MirrorZ() : Box(0.485f, 0.23f, 1f).At(0.2575f, 0, 0).MirrorX())
            .At(0, (course - 1.5f) * 0.2566f, 0).Matte(Brick.Darker(Noise.Hash(course, 0) * 0.2f))));
}
