/*
 * Defines the wearable items as static entries and hands them to the catalogue as one list. Each
 * entry pairs an id and texts with a Garment recipe and the body parts it takes up. Entry runs
 * while the class initialises, but the modelling waits inside two lambdas: Prepare makes the
 * meshes and keeps them in the garment, and Build assembles a cloth object from them. The
 * initialisers run from top to bottom, so the order of the members matters here.
 */
namespace Tarnwick.Data.Clothes;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.App;
using Tarnwick.Data.Modelling;
using static Core.Systems.InteractableSystem.ClothPart;

/// <summary>Everything that a person can put on.</summary>
public static class ClothesContent
{
    /// <summary>
    /// Must stay above the entries that use it. An entry placed higher up would read this field
    /// before it is set and pass on its default.
    /// </summary>
    private static readonly Portrait FromAbove = new() { Angles = new Vector3(62f, 192f, 0f) };

    public static ClothEntity TopHat { get; } =
        Entry("000bfe8f14534764bb66947f4bd1bcd7", "Top hat", "For formal accidents.", Garment.OnHead(Headwear.TopHat), [Hat]);

    public static ClothEntity RanchHat { get; } =
        Entry("a76efdab6a1841eb97774740e7bf13f9", "Ranch hat", "Keeps the sun off.", Garment.OnHead(Headwear.RanchHat), [Hat]);

    public static ClothEntity HardHat { get; } =
        Entry("325d4f81d5bd427ca764ea4859913faa", "Hard hat", "Safety first.", Garment.OnHead(Headwear.HardHat), [Hat]);

    public static ClothEntity Crown { get; } =
        Entry("17637f97386e48f2a348b58a656a7435", "Crown", "Rule the sandbox.", Garment.OnHead(Headwear.Crown), [Hat]);

    /// <summary>
    /// The lambda supplies the two colours, since OnHead wants a function without parameters. It
    /// runs when the garment is cut.
    /// </summary>
    public static ClothEntity CrashHelmet { get; } = Entry("b9278213ebcf4be786b3c06924026656", "Crash helmet", "Covers the whole head.",
        Garment.OnHead(() => Headwear.CrashHelmet(Palette.Blue, Palette.White)), [Hat, Mask, Glasses]);

    public static ClothEntity GasMask { get; } =
        Entry("7f3d1ff2362a440b8a6f37ab40aeaf0c", "Gas mask", "Breathe easy.", Garment.OnHead(Headwear.GasMask), [Mask, Glasses]);

    public static ClothEntity Sunglasses { get; } =
        Entry("d4b5259032464425b22bbb1f8fa6b087", "Sunglasses", "Never look back.", Garment.OnHead(Headwear.Sunglasses), [Glasses]);

    public static ClothEntity Hoodie { get; } =
        Entry("ad365f0e537f41a08bf47edb53df07a9", "Hoodie", "Warm and roomy.", Garment.Soft(Garments.Hoodie), [Shirt], FromAbove);

    public static ClothEntity DinnerJacket { get; } =
        Entry("f101f225ef91433584fde66a13be46ec", "Dinner jacket", "With a bow tie.", Garment.Soft(Garments.DinnerJacket), [Shirt],
            FromAbove);

    public static ClothEntity CargoTrousers { get; } = Entry(
        "0d22448d01e44f4cb682e7d831acbe59", "Cargo trousers", "Pockets to spare.", Garment.Soft(Garments.CargoTrousers), [Pants],
        FromAbove);

    /// <summary>
    /// Worn, a glove hangs 0.2 out from the middle. The loose form ignores the worn shape and
    /// models a fresh pair, laid flat and only 0.085 out, so that the two lie side by side.
    /// </summary>
    public static ClothEntity BoxingGloves { get; } = Entry("e8b011a6294f4919ab3cef3f6e9d7259", "Boxing gloves", "Seconds out.",
        new Garment(Garments.BoxingGloves, _ => Garments.BoxingGlove().Rotate(-90, 0, 0).At(0.085f, 0, 0).MirrorX()), [Gloves]);

    public static ClothEntity RubberBoots { get; } =
        Entry("2c1e82ba1a0a42d3a234bb9826bd9d29", "Rubber boots", "Made for puddles.", Garment.Stiff(Garments.RubberBoots), [Boots]);

    public static ClothEntity ArmouredVest { get; } =
        Entry("25d2538dc54444d2968379b912121166", "Armoured vest", "Goes over a shirt.", Garment.Stiff(Garments.ArmouredVest), [VestArmor]);

    public static ClothEntity PlateArmour { get; } = Entry("e9132657199049e2a2eb6d83d34f8043", "Plate armour", "Steel from neck to ankle.",
        Garment.Soft(Garments.PlateArmour), [FullArmor, VestArmor, Shirt, Pants], FromAbove);

    /// <summary>
    /// Worn, the bag sits behind the back with its pocket towards negative Z. The half turn brings
    /// the pocket to the front of the loose item.
    /// </summary>
    public static ClothEntity Rucksack { get; } = Entry("0d2d62128ae04c469670948c223db038", "Rucksack", "With a bedroll.",
        new Garment(Garments.Rucksack, worn => worn.Yaw(180)), [Backpack]);

    /// <summary>
    /// Has to follow the entries, because it reads their values during initialisation. A new item
    /// must be added here too, or Register will not pass it on.
    /// </summary>
    public static IReadOnlyList<ClothEntity> All { get; } =
    [
        TopHat, RanchHat, HardHat, Crown, CrashHelmet, GasMask, Sunglasses,
        Hoodie, DinnerJacket, CargoTrousers, BoxingGloves, RubberBoots, ArmouredVest, PlateArmour, Rucksack,
    ];

    public static void Register() => Catalogue.Register(All);

    /// <summary>
    /// Both lambdas hold the same garment, so Build reuses the meshes that Prepare made, and makes
    /// them itself if Prepare has not run. The name also labels the mesh and the built object.
    /// </summary>
    private static ClothEntity Entry(string id, string name, string about, Garment garment, ClothPart[] parts, Portrait? portrait = null) =>
        Catalogue.Entry(
            new ClothEntity { ID = id, Name = name, Description = about, ResourceTags = [ResourceTag.Cloth] },
            new Groundwork(() => garment.Prepare(name)).Then(() => garment.Build(name, parts)),
            portrait);
}
