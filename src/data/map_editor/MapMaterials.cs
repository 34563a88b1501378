/*
 * Defines the paints and floors of the map editor, each as a descriptor with a recipe that draws
 * its material in code. The static properties call Paint or Floor, which pass through Add to store
 * the descriptor and a lazy recipe in Recipes. Register then offers each descriptor to the asset
 * registry and the catalogue, and Of runs a recipe the first time its material is wanted. The
 * methods at the end are patterns that more than one line of drawing calls needs or several
 * materials share.
 */
namespace Tarnwick.Data.Maps;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>What shapes are painted with, and what a map's floor can be made of. A material's pattern is also its picture.</summary>
public static class MapMaterials
{
    private const int PaintSize = 128;
    private const int FloorSize = 256;

    /// <summary>
    /// Must stay above the properties: static initialisers run in the order they are written, and
    /// each property adds itself here. Placed below them, it would still be null when the first one
    /// is added. It also keeps the order of declaration, which Register follows.
    /// </summary>
    private static readonly OrderedDictionary<MaterialEntity, Lazy<Material>> Recipes = [];

    /// <summary>
    /// Takes its name from EntityFactory instead of a literal, so the two cannot drift apart. The
    /// spawner's ghost also borrows its texture.
    /// </summary>
    public static MaterialEntity Basic { get; } =
        Paint("19ec984d77434758a9f78d3a04eff3e3", EntityFactory.BasicMaterialName, Color.Hex(0xE4E7EC), Gridded);

    /// <summary>
    /// Eight courses of four blocks on a square metre make bricks 25 cm long and 12.5 cm high,
    /// joints included. Stone uses four by two, so its blocks are twice as large each way.
    /// </summary>
    public static MaterialEntity Brick { get; } =
        Paint("807ccaa1cb1d4bfb85483a2eec38b577", "Brick", Palette.Brick, p => Bond(p.Mottle(16, 0.85f), 8, 4, Palette.Cream));

    public static MaterialEntity Planks { get; } = Paint("47c6b51e015744cbbf64def0941c1125", "Planks", Palette.Wood, p => p.Grain(5, 0.8f));

    public static MaterialEntity Concrete { get; } =
        Paint("229d69c770e243609dba4c64d0f095df", "Concrete", Palette.Concrete,
            p => p.Mottle(6, 0.9f).Patches(PaintSize, 0.93f).Grid(1, 0.016f, 0.8f));

    public static MaterialEntity Stone { get; } =
        Paint("385029f399124e5ab5e74cdccb7ff767", "Stone", Palette.Rock, p => Bond(p.Mottle(8, 0.75f), 4, 2, Palette.Slate));

    public static MaterialEntity Steel { get; } =
        Paint("a6b916500c1240e78fdfe094d566f1e9", "Steel", Palette.Steel, Riveted, gloss: 0.6f, metal: 0.6f);

    /// <summary>
    /// Patches and Grid take the same count, so the joints fall between the shades. Change both
    /// together.
    /// </summary>
    public static MaterialEntity Tiles { get; } =
        Paint("0bb91a4f2fb7448f9ed56b72a8f42ac1", "Tiles", Palette.Sky, p => p.Patches(4, 0.85f).Grid(4, 0.016f, 0.7f), gloss: 0.8f);

    public static MaterialEntity Turf { get; } =
        Paint("8c9f24c9079a4a18856aecabd9c22872", "Turf", Palette.Grass, p => p.Mottle(6, 0.88f).Mottle(48, 0.8f));

    public static MaterialEntity Hazard { get; } = Paint("ab6e95c6ec00450982fed4f36590b24c", "Hazard", Palette.Yellow, Striped);

    /// <summary>
    /// The alpha of 0.4 is what makes Paint choose transparent blending, as it does for a colour
    /// with alpha below 1.
    /// </summary>
    public static MaterialEntity Glass { get; } =
        Paint("1ea989d1b6d64929bfddeef727a3968a", "Glass", Palette.Window.Lighter().WithAlpha(0.4f), Glinting, gloss: 1f);

    public static MaterialEntity Red { get; } = Paint("15f8b2eca5c6458280295eb6675a2345", "Red", Palette.Red, Gridded);

    public static MaterialEntity Orange { get; } = Paint("1f89fde9efa14441900465e9cc9527bf", "Orange", Palette.Orange, Gridded);

    public static MaterialEntity Yellow { get; } = Paint("da2e721598e448418b55175d4cdc6f20", "Yellow", Palette.Yellow, Gridded);

    public static MaterialEntity Green { get; } = Paint("7ce7eacdece84ccab754960a049b8641", "Green", Palette.Green, Gridded);

    public static MaterialEntity Blue { get; } = Paint("50b3e9aa442a429293e126d02ccf599a", "Blue", Palette.Blue, Gridded);

    public static MaterialEntity Purple { get; } = Paint("0f655e7382744aee9c234e7ce1fef7d2", "Purple", Palette.Purple, Gridded);

    public static MaterialEntity Charcoal { get; } =
        Paint("95baa1318b904a54bc9b71cd07004493", "Charcoal", Palette.Charcoal.Lighter(), Gridded);

    /// <summary>
    /// The pattern spans 4 metres and has 4 grid cells, so its lines lie one metre apart. It is
    /// also the floor a map starts with and the placeholder picture for saved maps.
    /// </summary>
    public static MaterialEntity GridFloor { get; } =
        Floor("49a8e9a61f3c4746b23bc8efec48d08f", "Grid", Color.Hex(0x9FB0C4), 4f, p => p.Chequer(2, 0.93f).Grid(4, 0.008f, 0.8f));

    public static MaterialEntity GrassFloor { get; } =
        Floor("873b5781de894a24bdbea154e5787024", "Grass", Palette.Grass, 12f, p => p.Chequer(2, 0.95f).Mottle(7, 0.88f).Mottle(64, 0.88f));

    public static MaterialEntity SandFloor { get; } =
        Floor("65d51e98a2e842cda82e30b6290082d1", "Sand", Palette.Sand, 10f, p => Rippled(p.Mottle(5, 0.93f)));

    public static MaterialEntity AsphaltFloor { get; } =
        Floor("3a5206d602ee4b8688e87568966f1c91", "Asphalt", Palette.Asphalt, 10f, p => p.Mottle(5, 0.85f).Patches(FloorSize, 0.85f));

    public static MaterialEntity PavingFloor { get; } =
        Floor("da3fc5b7bd1643d8941253c76c59f936", "Paving", Palette.Concrete, 6f, p => p.Patches(8, 0.86f).Grid(8, 0.008f, 0.75f));

    public static MaterialEntity SnowFloor { get; } =
        Floor("87b93d58ce604ca5a663250036e92409", "Snow", Color.Hex(0xEEF4FB), 14f, p => p.Mottle(6, 0.92f).Mottle(40, 0.95f));

    /// <summary>
    /// Draws the material on the first call and returns that same instance afterwards, so a change
    /// made to it shows wherever it is used. A descriptor that was not made through Add throws, as
    /// it has no recipe.
    /// </summary>
    internal static Material Of(MaterialEntity descriptor) => Recipes[descriptor].Value;

    /// <summary>
    /// Passes functions, not materials, so registering draws no textures. Each pass of the loop has
    /// its own descriptor variable, so each lambda keeps the right one.
    /// </summary>
    internal static void Register()
    {
        foreach (MaterialEntity descriptor in Recipes.Keys)
            Offer(descriptor, () => Of(descriptor), () => Of(descriptor).Texture!);
    }

    /// <summary>
    /// Makes a material and its picture available by address and lists the descriptor. Both
    /// addresses are built from the ID, so IDs must differ. The references have to be set first,
    /// because the registrations below read their addresses.
    /// </summary>
    internal static void Offer(ResourceEntity descriptor, Func<Material> material, Func<Texture> picture)
    {
        (descriptor.PrefabReference, descriptor.Icon) = ($"Materials/{descriptor.ID}", $"Pictures/{descriptor.ID}");
        Assets.ByAddress.Register(descriptor.PrefabReference.Address!, material);
        Assets.ByAddress.Register(descriptor.Icon.Address!, () => Sprite.From(picture()));
        Catalogue.RegisterDescriptor(descriptor);
    }

    /// <summary>The pattern covers one square metre.</summary>
    private static MaterialEntity Paint(
        string id, string name, Color color, Func<TexturePainter, TexturePainter> pattern, float gloss = 0.15f, float metal = 0f) =>
        Add(id, name, ResourceTag.PrimitiveMaterial, () => new Material
        {
            AssetName = name,
            Texture = pattern(new TexturePainter(PaintSize, color)).ToTexture(name),
            Blending = color.A < 1f ? Blending.Transparent : Blending.Opaque,
            Gloss = gloss,
            Metal = metal,
        });

    /// <summary>
    /// Makes a floor whose pattern repeats every given number of metres, measured in the world and
    /// not along the mesh. The scale is the inverse: 4 metres gives 0.25 repeats per metre. Zero
    /// metres would give an infinite scale.
    /// </summary>
    private static MaterialEntity Floor(string id, string name, Color color, float metres, Func<TexturePainter, TexturePainter> pattern) =>
        Add(id, name, ResourceTag.TerrainMaterial, () => new Material
        {
            AssetName = name,
            Texture = pattern(new TexturePainter(FloorSize, color)).ToTexture(name),
            Mapping = TextureMapping.World,
            TextureScale = new Vector2(1f / metres),
            Gloss = 0.08f,
        });

    /// <summary>
    /// Creates the descriptor and stores its recipe unrun. The tag is what tells paints from floors
    /// in the catalogue.
    /// </summary>
    private static MaterialEntity Add(string id, string name, ResourceTag tag, Func<Material> make)
    {
        var descriptor = new MaterialEntity { ID = id, Name = name, ResourceTags = [tag] };
        Recipes.Add(descriptor, new Lazy<Material>(make));
        return descriptor;
    }

    /// <summary>
    /// The look of the plain colours: a faint chequer, and one grid cell per texture, so on a paint
    /// the lines mark whole metres.
    /// </summary>
    private static TexturePainter Gridded(TexturePainter painter) => painter.Chequer(2, 0.95f).Grid(1, 0.02f, 0.8f);

    /// <summary>Courses of blocks, each shifted by half a block against the one below.</summary>
    private static TexturePainter Bond(TexturePainter painter, int courses, int blocks, Color mortar)
    {
        // The joint's width as a share of the whole texture, which is 1.6 cm on a paint.
        const float Joint = 0.016f;

        // Converts a place on the texture to block units and moves odd courses by half a block.
        // With Brick's 8 courses of 4, (0.5, 0.2) lies in course 1 and becomes (2.5, 1.6). The
        // number of courses should be even, or two unshifted courses meet where the texture
        // repeats.
        Vector2 InBlocks(Vector2 place) => new(place.X * blocks + (int)(place.Y * courses) % 2 / 2f, place.Y * courses);

        // Darkens each block by its own amount, then lays the mortar on top. The remainder by
        // blocks gives a brick cut by the edge one shade on both sides: in an odd course of Brick,
        // block 4 counts as block 0. Multiplying Joint by blocks and by courses turns it into
        // block units, so upright and level joints come out equally wide.
        return painter
            .Cover(Color.Black, place => 0.22f * Noise.Hash((int)InBlocks(place).X % blocks, (int)InBlocks(place).Y))
            .Cover(mortar, place => InBlocks(place).X % 1f < Joint * blocks || InBlocks(place).Y % 1f < Joint * courses ? 0.8f : 0f);
    }

    /// <summary>
    /// Puts a rivet near each corner, then weathers the plate, rivets included.
    /// </summary>
    private static TexturePainter Riveted(TexturePainter painter)
    {
        // The silver disc is smaller and drawn second, which leaves a dark rim round it. The loop
        // drops what Disc returns and so relies on the painter being changed in place.
        foreach (Vector2 corner in (Vector2[])[new(0.1f, 0.1f), new(0.9f, 0.1f), new(0.1f, 0.9f), new(0.9f, 0.9f)])
            painter.Disc(corner, 0.032f, Palette.Gunmetal).Disc(corner, 0.02f, Palette.Silver);

        return painter.Mottle(4, 0.92f).Grid(1, 0.03f, 0.6f);
    }

    /// <summary>
    /// Draws diagonal stripes, two per texture along each axis; a whole number lets them meet at
    /// the edges. The factor of 8 makes a steep wave with crisp sides: the result is 0.5 where x +
    /// y is 0, 8.5 at 0.125 and -7.5 at 0.375.
    /// </summary>
    private static TexturePainter Striped(TexturePainter painter) =>
        painter.Cover(Palette.Charcoal, place => MathF.Sin((place.X + place.Y) * 2f * MathF.Tau) * 8f + 0.5f);

    /// <summary>
    /// Two parallel streaks at 45 degrees, one broad and one thin, that both end at height 0.8 and
    /// stay clear of the edges.
    /// </summary>
    private static TexturePainter Glinting(TexturePainter painter) => painter
        .Line(new Vector2(0.2f, 0.5f), new Vector2(0.5f, 0.8f), 0.06f, Color.White.WithAlpha(0.35f))
        .Line(new Vector2(0.3f, 0.42f), new Vector2(0.68f, 0.8f), 0.02f, Color.White.WithAlpha(0.35f));

    /// <summary>
    /// Fourteen ripples up the texture, bent by three slower waves across it. Both counts are
    /// whole, so the edges join. The soil's share runs from 0 to 0.12, and on the 10 metre sand
    /// floor the ripples lie about 0.7 metres apart.
    /// </summary>
    private static TexturePainter Rippled(TexturePainter painter) =>
        painter.Cover(
            Palette.Soil, place => 0.06f * (1f + MathF.Sin(place.Y * 14f * MathF.Tau + 2f * MathF.Sin(place.X * 3f * MathF.Tau))));
}
