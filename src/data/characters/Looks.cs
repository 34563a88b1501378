/*
 * Describes each person as data and wraps it in a Mannequin, which CharactersContent passes on to
 * the person's template. A PersonLook holds the plain choices, and what is left out keeps that
 * type's default. Details takes a tailor and chains belts, boots, panels and loose shapes onto the
 * body, placed by height and, where layers overlap, by how far they stand off. Citizens is keyed
 * by position in its list, so moving an entry gives its look to another Race.
 */
namespace Tarnwick.Data.Characters;

using Tarnwick.Data.Clothes;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.People.Landmarks;

/// <summary>How the people of the catalogue look.</summary>
internal static partial class Looks
{
    /// <summary>
    /// How far out a layer lies when it has to cover something that is itself at OverOwnClothes.
    /// The extra 0.003 keeps the two surfaces apart; at equal distance they would flicker through
    /// each other.
    /// </summary>
    private const float Trim = Trimmings.OverOwnClothes + 0.003f;

    /// <summary>
    /// The people below copy these skin colours while they are being initialised, so in this file
    /// the four have to stay above them.
    /// </summary>
    private static readonly Color Fair = Color.Hex(0xF5CFB0);
    private static readonly Color Tan = Color.Hex(0xD29A68);
    private static readonly Color Brown = Color.Hex(0xA56E45);
    private static readonly Color Dark = Color.Hex(0x70472E);

    /// <summary>
    /// Sets only Details, so body, hair and clothes are the defaults of PersonLook. Changing those
    /// defaults changes the player too.
    /// </summary>
    public static Mannequin Player { get; } = new(new PersonLook
    {
        Details = tailor => tailor.Torso(1.28f, 1.33f, White, Trimmings.OverOwnClothes).Neckband(White, 0.052f).Belt(DarkWood, Silver),
    });

    /// <summary>Ordinary people, one for each skin of the citizen's template.</summary>
    public static IReadOnlyDictionary<Race, Mannequin> Citizens { get; } = new PersonLook[]
    {
        new() { HairStyle = HairStyle.Short, Top = Blue, Trousers = Khaki, Shoes = DarkWood },
        new() { Skin = Tan, Top = Green, Trousers = Blue.Darker(), Shoes = White },
        new() { Physique = Physique.Curvy, Skin = Fair, Hair = Copper, HairStyle = HairStyle.Bob, Top = Mint, Trousers = Slate },
        new() { Physique = Physique.Strong, Skin = Fair, Hair = Sand, HairStyle = HairStyle.Short, Top = Red, SleevesTo = Wrist },
        new() { Physique = Physique.Curvy, Hair = Black, HairStyle = HairStyle.Ponytail, Top = Coral, Trousers = Charcoal, Shoes = White },
        new() { Skin = Brown, Hair = Black, HairStyle = HairStyle.Short, FacialHair = FacialHair.Beard, Top = Cream, Shoes = Teal },
        new() { Physique = Physique.Slim, Skin = Dark, Hair = Black, HairStyle = HairStyle.Curly, Top = Purple, Trousers = Grey },
    }.Index().ToDictionary(citizen => (Race)citizen.Index, citizen => new Mannequin(citizen.Item));

    /// <summary>
    /// The silver band from 1.12 to 1.16 crosses the lime vest, which is at OverOwnClothes, and so
    /// needs Trim. The straps end at 1.16 to meet its upper edge. The hard hat is not part of the
    /// look but a separate piece of clothing in CharactersContent.
    /// </summary>
    public static Mannequin Builder { get; } = new(new PersonLook
    {
        Physique = Physique.Stout,
        Skin = Tan,
        HairStyle = HairStyle.Short,
        FacialHair = FacialHair.Beard,
        Top = Slate,
        SleevesTo = Elbow + 0.03f,
        Trousers = Blue.Darker(),
        Gloves = Cream,
        Details = tailor => tailor.Torso(Waist, 1.41f, Lime, Trimmings.OverOwnClothes).Torso(1.12f, 1.16f, Silver, Trim)
            .Straps(Silver, 1.16f).Boots(Wood, Charcoal, 0.2f).Belt(DarkWood, Steel),
    });

    /// <summary>
    /// The navy panel narrows from 0.055 at 1.16 to 0.025 at 1.5, which makes a tie. The shoulder
    /// piece is mirrored after it has been placed, since mirrored at the origin it would not reach
    /// the other shoulder.
    /// </summary>
    public static Mannequin Officer { get; } = new(new PersonLook
    {
        Skin = Dark,
        Hair = Black,
        HairStyle = HairStyle.Short,
        FacialHair = FacialHair.Moustache,
        Expression = Expression.Calm,
        Top = Sky,
        Shoes = Black,
        Soles = Charcoal,
        Details = tailor => tailor.OnHead(Headwear.PeakedCap(Navy)).Belt(Black, Silver).Neckband(Sky.Lighter(), 0.052f)
            .Panel((1.16f, 0.055f), (1.5f, 0.025f), Navy)
            .OnFront(Cylinder(0.026f, 0.008f, 6).AlongZ().Metal(Brass), -0.095f, 1.37f)
            .OnChest(Box(0.1f, 0.012f, 0.045f).Rotate(0, 0, -16).At(0.15f, 1.505f, -0.006f).MirrorX().Matte(Navy)),
    });

    /// <summary>
    /// The helmet belongs to the look, unlike the armoured vest, which CharactersContent adds as
    /// clothing.
    /// </summary>
    public static Mannequin Soldier { get; } = new(new PersonLook
    {
        Physique = Physique.Strong,
        Skin = Tan,
        HairStyle = HairStyle.Short,
        Expression = Expression.Stern,
        Top = Olive,
        SleevesTo = Wrist,
        Trousers = Olive.Darker(),
        Gloves = Charcoal,
        Details = tailor => tailor.OnHead(Headwear.ArmyHelmet()).Straps(Khaki, Waist).Belt(Khaki, Gunmetal).Boots(Black, Charcoal, 0.26f)
            .OnFront(Box(0.07f, 0.09f, 0.04f).Matte(Khaki), -0.1f, 1.09f).OnFront(Box(0.07f, 0.09f, 0.04f).Matte(Khaki), 0.1f, 1.09f),
    });

    /// <summary>
    /// Two black slices of the head make the mask and leave 1.702 to 1.725 free. The charcoal band
    /// starts at 1.722 and hides the upper edge, so the opening for the eyes is 0.02 high. Bald
    /// keeps hair from showing through.
    /// </summary>
    public static Mannequin Burglar { get; } = new(new PersonLook
    {
        Physique = Physique.Slim,
        Skin = Fair,
        Hair = Black,
        HairStyle = HairStyle.Bald,
        Expression = Expression.Stern,
        Top = White,
        SleevesTo = Wrist,
        Trousers = Charcoal,
        Shoes = Black,
        Gloves = Black,
        Details = tailor => tailor.Hoops(Black).OnHead(
            (Physique.Head.Slice(1.656f, 1.702f, 0.001f) + Physique.Head.Slice(1.725f, Crown, 0.014f)).Matte(Black)
            + Physique.Head.Slice(1.722f, 1.752f, 0.02f).Matte(Charcoal)),
    });

    /// <summary>
    /// The white torso piece carries the top on from the waist down to 0.93, so that it looks like
    /// a coat over the mint trousers.
    /// </summary>
    public static Mannequin Doctor { get; } = new(new PersonLook
    {
        Physique = Physique.Curvy,
        Skin = Brown,
        Hair = Black,
        HairStyle = HairStyle.Bob,
        Top = White,
        SleevesTo = Wrist,
        Trousers = Mint,
        Shoes = White,
        Soles = Teal,
        Gloves = Sky,
        Details = tailor => tailor.Torso(0.93f, Waist, White, Trimmings.OverOwnClothes)
            .Panel((1.2f, 0.01f), (1.5f, 0.13f), Mint).Neckband(Charcoal)
            .OnFront((Box(0.05f, 0.016f, 0.006f) + Box(0.016f, 0.05f, 0.006f)).Matte(Green), -0.1f, 1.37f),
    });

    /// <summary>
    /// Buttons is called twice, at 0.05 to either side of the middle, for a double row. The red
    /// apron hangs from the waist to 0.88 and lies at Trim.
    /// </summary>
    public static Mannequin Chef { get; } = new(new PersonLook
    {
        Physique = Physique.Stout,
        Skin = Fair,
        Hair = Black,
        HairStyle = HairStyle.Short,
        FacialHair = FacialHair.Moustache,
        Top = White,
        SleevesTo = Elbow - 0.08f,
        Trousers = Charcoal,
        Shoes = DarkWood,
        Soles = Black,
        Details = tailor => tailor.OnHead(Headwear.ChefsHat()).Neckband(Red).Buttons(Black, -0.05f).Buttons(Black, 0.05f)
            .Torso(0.88f, Waist, Red, Trim),
    });

    /// <summary>
    /// The number is moved out by 0.004, as much as the card is thick, so that it is not buried in
    /// the white. A larger height means shorter trousers: Thigh + 0.06 ends above the thigh mark.
    /// </summary>
    public static Mannequin Runner { get; } = new(new PersonLook
    {
        Physique = Physique.Curvy,
        Skin = Fair,
        Hair = Yellow,
        HairStyle = HairStyle.Ponytail,
        Eyes = Blue.Darker(),
        Top = Pink,
        SleevesTo = Collar,
        Trousers = Purple,
        TrousersTo = Thigh + 0.06f,
        Shoes = Lime,
        Details = tailor => tailor.OnHead(Physique.Head.Slice(1.728f, 1.75f, 0.015f).Matte(Purple))
            .Legs(Ankle, 0.22f, White, 0.004f).Arms(Wrist, Wrist + 0.05f, White, 0.006f)
            .OnFront(Box(0.11f, 0.09f, 0.004f).Matte(White) + Lettering.Upright("7", 0.06f).Yaw(180).At(0, -0.03f, 0.004f).Matte(Black),
                0f, 1.15f),
    });

    /// <summary>
    /// The bead is moved out by 0.078 before Around repeats it, which makes that the radius of the
    /// necklace: 18 beads, one every 20 degrees. Tilting comes afterwards, so the ring leans as a
    /// whole.
    /// </summary>
    public static Mannequin Granny { get; } = new(new PersonLook
    {
        Physique = Physique.Stout,
        Skin = Fair,
        Hair = Silver,
        HairStyle = HairStyle.Bun,
        Top = Purple,
        SleevesTo = Wrist,
        Trousers = Pine,
        TrousersTo = Shin,
        Shoes = Pink,
        Soles = Cream,
        Details = tailor => tailor.OnHead(Headwear.ReadingGlasses()).Panel((1f, 0.05f), (1.5f, 0.11f), Cream).Buttons(Brass)
            .OnChest(Sphere(0.011f, 6).At(0, 0, 0.078f).Around(18).Rotate(26, 0, 0).At(0, 1.51f, 0.008f).Gloss(White)),
    });

    /// <summary>
    /// Row sets three studs, each 0.035 further out and 0.008 lower than the last, to follow the
    /// slope of the shoulder; MirrorX then serves the other side.
    /// </summary>
    public static Mannequin Punk { get; } = new(new PersonLook
    {
        Physique = Physique.Slim,
        Hair = Lime,
        HairStyle = HairStyle.Crest,
        Expression = Expression.Stern,
        Top = Black,
        SleevesTo = Collar,
        Trousers = Red.Darker(),
        Details = tailor => tailor.Panel((1.03f, 0.09f), (1.5f, 0.12f), Pink).Belt(Black, Silver).Boots(Black, Yellow, Shin)
            .Arms(Wrist, Wrist + 0.06f, Black, 0.006f)
            .OnChest(Cone(0.014f, 0.04f, sides: 6).Row(3, 0.035f, -0.008f, 0).At(0.15f, 1.522f, -0.006f).MirrorX().Metal(Silver)),
    });

    /// <summary>
    /// The chest is built in layers: the teal panel at Trim + 0.006 and the glowing emblem at Trim
    /// + 0.01, so the emblem stays 0.004 in front. Changing one distance means checking the other.
    /// </summary>
    public static Mannequin SuperHuman { get; } = new(new PersonLook
    {
        Physique = Physique.Strong,
        Skin = Brown,
        Hair = Black,
        Eyes = Teal,
        Expression = Expression.Calm,
        Top = White,
        SleevesTo = Wrist,
        Trousers = Teal.Darker(),
        Gloves = Orange,
        Details = tailor => tailor.Boots(Orange, Charcoal, 0.4f).Arms(Wrist, 1.06f, Orange, Trim).Belt(Orange, Silver).Neckband(Orange)
            .Panel((1.03f, 0.04f), (1.47f, 0.3f), Teal.Darker(), Trim + 0.006f)
            .OnFront((Torus(0.045f, 0.008f, 16, 5).AlongZ() + Cylinder(0.026f, 0.012f, 4).AlongZ()).Glow(Yellow), 0f, 1.34f, Trim + 0.01f)
            .OnArms(Dome(0.082f, 12).Rotate(0, 0, -20).At(0.212f, 1.425f, 0).Gloss(Teal))
            .OnChest(Wedge(0.02f, 0.26f, 0.1f).Rotate(0, 0, -14).At(0.07f, 1.33f, -0.16f).MirrorX().Gloss(Orange)),
    });

    /// <summary>
    /// The rings are stacked 0.024 apart, less than their thickness of 0.028, so the coil has no
    /// gaps. They are stacked before AlongZ turns them, and a negative Z puts them on the back. The
    /// coil is only for show; HasRope in CharactersContent is what gives the climber a rope.
    /// </summary>
    public static Mannequin Climber { get; } = new(new PersonLook
    {
        Physique = Physique.Slim,
        Skin = Dark,
        Hair = Black,
        HairStyle = HairStyle.Curly,
        Top = Yellow,
        SleevesTo = Elbow - 0.06f,
        Trousers = Teal,
        TrousersTo = Shin + 0.06f,
        Shoes = Orange,
        Soles = Charcoal,
        Gloves = Charcoal,
        Details = tailor => tailor.Straps(Charcoal, Waist).Belt(Charcoal, Steel).Legs(0.76f, 0.8f, Charcoal, Trimmings.OverOwnClothes)
            .OnChest(Torus(0.11f, 0.014f, 16, 6).Row(3, 0, 0.024f, 0).AlongZ().At(0, 1.3f, -0.145f).Matte(Red)),
    });

    /// <summary>
    /// There is no top under the straps, so they are given a small distance of 0.003, as on the
    /// giant.
    /// </summary>
    public static Mannequin Barbarian { get; } = new(new PersonLook
    {
        Physique = Physique.Strong,
        Skin = Tan,
        Hair = Red.Darker(0.3f),
        HairStyle = HairStyle.Bun,
        FacialHair = FacialHair.Beard,
        Expression = Expression.Stern,
        Top = null,
        Trousers = Pine,
        TrousersTo = Knee - 0.08f,
        Details = tailor => tailor.Belt(Black, Brass).Straps(Black, Waist, 0.003f).Boots(DarkWood, Black, Shin)
            .Arms(Wrist, 1.03f, DarkWood, 0.008f),
    });

    /// <summary>
    /// Each cone gets its colour before the two are added, which lets one shape on the head be both
    /// red hat and white beard. The beard is flattened to 0.6 before it is turned by 160 degrees,
    /// so it stays flat along its own length with the tip pointing down.
    /// </summary>
    public static Mannequin GardenGnome { get; } = new(new PersonLook
    {
        Physique = Physique.Stout,
        Skin = Fair,
        Hair = White,
        HairStyle = HairStyle.Short,
        FacialHair = FacialHair.Beard,
        Top = Green,
        SleevesTo = Wrist,
        Trousers = DarkWood,
        Details = tailor => tailor.Belt(Black, Brass).Boots(Black, Charcoal, 0.24f).OnHead(
            Cone(0.122f, 0.36f).Rotate(-10, 0, 0).At(0, 1.905f, -0.03f).Matte(Red)
            + Cone(0.07f, 0.17f, sides: 10).Scale(1, 1, 0.6f).Rotate(160, 0, 0).At(0, 1.505f, 0.115f).Matte(White)),
    });
}
