/*
 * Defines props that break into prepared pieces. Each entry gives Prop.Entry a function that
 * models the whole prop and its pieces, then joins them with a hit count, chips and a sound in
 * Prop.Breakable. Wooden props are merged from the very pieces they fall into, so a change to a
 * piece shows in both states. The melon and the vase are modelled whole, with separate chunks and
 * shards placed about where the body was.
 */
namespace Tarnwick.Data.Props;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Props that go to pieces.</summary>
public static class Breakables
{
    public static ResourceEntity Crate { get; } = Prop.Entry(
        "3f9c6b20d7e14a85b0a2c48e5f17d963", "Crate",
        name => Wooden(name, CrateSides(0.8f), mass: 20f, hits: 3), "Stack it, then break it.");

    public static ResourceEntity BigCrate { get; } = Prop.Entry(
        "a8517e4c02bd4f69831d6e0b9c3a27f5", "Big crate",
        name => Wooden(name, CrateSides(1.4f), mass: 70f, hits: 6), "Takes twice the beating.");

    public static ResourceEntity Pallet { get; } = Prop.Entry(
        "5d0e2a97c6f84b13a7b94c1f3e68d0b2", "Pallet",
        name => Wooden(name, PalletBoards(), mass: 18f, hits: 4), "A few planks, not for long.");

    public static ResourceEntity Table { get; } = Prop.Entry(
        "e64b1d83f95a4c07b2c80d7a61f3e594", "Table",
        name => Wooden(name, TableParts(), mass: 25f, hits: 6, isOpen: true), "Not built to be landed on.");

    public static ResourceEntity Chair { get; } = Prop.Entry(
        "0c7f58a1b3e2469d95e47b2d8a0c16f3", "Chair",
        name => Wooden(name, ChairParts(), mass: 7f, hits: 3, isOpen: true), "Light enough to throw.");

    public static ResourceEntity Melon { get; } = Prop.Entry(
        "92a3c5e7184f4d60bc51f8e09d2b7a46", "Watermelon", BuildMelon, "Bursts beautifully.");

    public static ResourceEntity Vase { get; } = Prop.Entry(
        "b1e8d2460a9c47f5836fa3c7502e9d1b", "Vase", BuildVase, "Priceless, briefly.");

    /// <summary>
    /// Each element of pieces becomes one fragment, so parts that should stay together after the
    /// break must be added into one Shape first.
    /// </summary>
    private static SceneObject Wooden(string name, Shape[] pieces, float mass, int hits, bool isOpen = false)
    {
        // An open prop gets one box per piece, taken from the piece's bounds, so the space between
        // table legs stays free. A crate or pallet is solid enough for a single box.
        Solids solids = isOpen ? Solids.Of(Merge(pieces.Select(piece => Box(piece.Bounds.Size, 0).At(piece.Bounds.Center)))) : Solids.Box;
        var whole = new EntityTemplate(name, Merge(pieces)) { Mass = mass, Surface = Surfaces.Wood, Solids = solids };
        return Prop.Breakable(whole, pieces, hits, ParticleEffects.Chips(Wood, 36, 0.13f), ImpactSounds.Splinter);
    }

    /// <summary>
    /// Models one side facing forward and turns it into all six. For size 0.8, half is 0.4, board
    /// 0.032 and batten 0.104.
    /// </summary>
    internal static Shape[] CrateSides(float size)
    {
        (float half, float board, float batten) = (size / 2f, size * 0.04f, size * 0.13f);
        // The centre line of a batten whose outer edge lies on the crate's edge: 0.4 - 0.052 =
        // 0.348 for size 0.8.
        float inner = half - batten / 2f;
        // Planks are 0.22 of the size high at steps of 0.225, which leaves a thin gap; i - 1.5
        // centres the four.
        Shape planks = Stripes(4, Wood, Wood.Lighter(0.14f), i =>
            Box(size * 0.9f, size * 0.22f, board).At(0, (i - 1.5f) * size * 0.225f, 0));
        Shape rail = Box(size * 0.99f, batten, board).At(0, inner, 0);
        // The uprights are shortened by two battens so that they fit between the top and bottom
        // rails.
        Shape frame = rail + rail.Rotate(0, 0, 180) + Box(batten, size - 2 * batten, board).At(inner * 0.99f, 0, 0).MirrorX();
        Shape brace = Box(size * 1.1f, batten, board * 0.8f).Rotate(0, 0, 45);
        Shape nails = Sphere(size * 0.016f, 6).At(inner, inner, board / 2f).MirrorX();
        // The planks sit back behind the frame, and the whole side moves out until the frame's
        // outer face is at half: 0.384 + 0.016 = 0.4.
        Shape side = (planks.At(0, 0, -board * 0.8f) + (frame + brace).Matte(Wood.Darker(0.22f))
            + (nails + nails.Rotate(0, 0, 180)).Metal(Gunmetal))
            .At(0, 0, half - board / 2f);
        // The four yaws make the walls and the two pitches the top and bottom. They turn about the
        // crate's centre, so lifting it onto the ground has to come afterwards.
        Shape[] sides = [side, side.Yaw(90), side.Yaw(180), side.Yaw(270), side.Rotate(90, 0, 0), side.Rotate(-90, 0, 0)];
        return [.. sides.Select(turned => turned.At(0, half, 0))];
    }

    /// <summary>
    /// Heights stack without gaps: bottom boards from 0 to 0.03, blocks to 0.13, slats to 0.16.
    /// Each bottom board and its three blocks form one piece, so the pallet breaks into five slats
    /// and three runners.
    /// </summary>
    private static Shape[] PalletBoards() =>
    [
        .. Enumerable.Range(-2, 5)
            .Select(i => Box(0.17f, 0.03f, 1.2f).At(i * 0.23f, 0.145f, 0).Matte(Wood.Lighter(i % 2 == 0 ? 0.25f : 0.1f))),
        .. Enumerable.Range(-1, 3).Select(i =>
            (Box(1.09f, 0.03f, 0.13f).At(0, 0.015f, 0).Matte(Wood)
                + Box(0.13f, 0.1f, 0.13f).At(0, 0.08f, 0).Row(3, 0.48f, 0, 0).Matte(DarkWood))
            .At(0, 0, i * 0.53f)),
    ];

    /// <summary>
    /// Yields four separate legs, each its own fragment, standing on the ground with their tops at
    /// height.
    /// </summary>
    private static IEnumerable<Shape> Legs(float x, float z, float height, float width) =>
        from across in (float[])[-x, x]
        from along in (float[])[-z, z]
        select Box(width * 0.7f, height, width * 0.7f).Taper(1.4f, 1.4f).At(across, height / 2f, along).Matte(DarkWood);

    /// <summary>
    /// The top is three loose boards resting on the legs, from 0.7 to 0.76.
    /// </summary>
    private static Shape[] TableParts() =>
    [
        .. Legs(0.65f, 0.35f, 0.7f, 0.08f),
        .. Enumerable.Range(-1, 3).Select(i => Box(1.5f, 0.06f, 0.295f).At(0, 0.73f, i * 0.3f).Gloss(Wood.Lighter(i == 0 ? 0.12f : 0f))),
    ];

    private static Shape[] ChairParts() =>
    [
        .. Legs(0.19f, 0.19f, 0.42f, 0.05f),
        Box(0.46f, 0.04f, 0.46f).At(0, 0.44f, 0).Gloss(Wood) + Box(0.38f, 0.04f, 0.36f, 0.018f).At(0, 0.475f, 0.02f).Matte(Teal),
        Box(0.045f, 0.48f, 0.04f).At(0.19f, 0.7f, -0.21f).MirrorX().Matte(DarkWood)
        + Box(0.42f, 0.08f, 0.025f).At(0, 0.765f, -0.205f).Row(3, 0, 0.125f, 0).Gloss(Wood),
    ];

    private static SceneObject BuildMelon(string name)
    {
        const float Radius = 0.19f;
        // Eight sine waves around the yaw give sixteen stripes of 22.5 degrees, laid on before
        // AlongX so that they run lengthwise. The stem is added after Grounded, at the height of
        // the melon's axis, and starts at 0.23, just inside the end at 0.19 * 1.25 = 0.2375.
        Shape melon = Sphere(Radius, 32)
            .Gloss(Green).Shade((point, _) => MathF.Sin(point.Yaw * Maths.DegreesToRadians * 8f + 0.3f) > 0f ? Lime : Pine)
            .AlongX().Scale(1.25f, 1, 1).Grounded() + Rod(V(0.23f, Radius, 0), V(0.27f, Radius + 0.03f, 0), 0.008f).Matte(DarkWood);
        Shape chunk = Dome(0.1f, 8).Scale(1, 0.5f, 1).Gloss(Pine)
            + Cone(0.09f, 0.09f, 0.02f, 6).Rotate(180, 0, 0).At(0, -0.045f, 0).Gloss(Coral);
        // Each chunk is moved off the origin before it is turned, so the turn also swings it
        // outwards; the lift to the melon's centre comes last.
        Shape[] chunks =
            [.. Enumerable.Range(0, 6).Select(i => chunk.At(0, 0.13f, 0).Rotate(i % 2 == 0 ? 55 : 120, i * 60, 0).At(0, Radius, 0))];
        var whole = new EntityTemplate(name, melon) { Mass = 6f, Surface = Surfaces.Rubber, Solids = Solids.Hull };
        return Prop.Breakable(whole, chunks, hits: 1, ParticleEffects.Chips(Coral, 60, 0.08f), BodySounds.Splats);
    }

    private static SceneObject BuildVase(string name)
    {
        // The profile climbs the outside to the lip at 0.78, then dips inside to 0.6 on the axis,
        // which gives the vase a mouth. The blue rings have nearly the wall's radius at their
        // height, so they are half sunk into it.
        Shape vase = Lathe([(0, 0), (0.13f, 0), (0.12f, 0.05f), (0.21f, 0.22f), (0.24f, 0.38f), (0.2f, 0.52f), (0.1f, 0.62f), (0.09f, 0.7f),
            (0.14f, 0.78f), (0.11f, 0.78f), (0, 0.6f)], 20, crease: 50).Gloss(White)
            + (Torus(0.235f, 0.014f).At(0, 0.38f, 0) + Torus(0.205f, 0.01f).At(0, 0.22f, 0) + Torus(0.13f, 0.016f).At(0, 0.78f, 0))
                .Gloss(Blue)
            + Sphere(0.03f, 8).Scale(1, 1.3f, 0.3f).At(0, 0.3f, 0.222f).Around(10).Gloss(Blue)
            + Tube(Curved([V(0.09f, 0.69f, 0), V(0.24f, 0.7f, 0), V(0.19f, 0.52f, 0)]), 0.015f).MirrorX().Gloss(Blue);
        Shape shard = ExtrudeZ([(-0.1f, -0.1f), (0.11f, -0.06f), (0.05f, 0.13f), (-0.06f, 0.07f)], 0.03f);
        // Shards stand 45 degrees apart, alternating between heights 0.2 and 0.48; numbers 0, 3
        // and 6 are blue.
        Shape[] shards =
            [.. Enumerable.Range(0, 8).Select(i => shard.At(0, 0.2f + i % 2 * 0.28f, 0.18f).Yaw(i * 45).Gloss(i % 3 == 0 ? Blue : White))];
        var whole = new EntityTemplate(name, vase) { Mass = 5f, Surface = Surfaces.Glass, Solids = Solids.Hull };
        return Prop.Breakable(whole, shards, hits: 1, ParticleEffects.Chips(White, 40, 0.07f), ImpactSounds.Shatter);
    }
}
