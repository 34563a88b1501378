/*
 * Adds the looks of boxers, gangsters, giants and other brawlers to Looks. Each pairs plain
 * settings for body and clothes with a Details function, through which a tailor adds the
 * trimmings. CharactersContent reads them inside its template functions. Separate clothes, such as
 * the outlaw's hat, the raider's gas mask and the gangster's sunglasses, are listed there and not
 * modelled here.
 */
namespace Tarnwick.Data.Characters;

using Tarnwick.Data.Clothes;
using Tarnwick.Data.People;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.People.Landmarks;

internal static partial class Looks
{
    /// <summary>
    /// Top is null explicitly, because leaving it out would keep the default of PersonLook, as the
    /// player's look does.
    /// </summary>
    public static Mannequin Boxer { get; } = new(new PersonLook
    {
        Physique = Physique.Strong,
        Skin = Dark,
        Hair = Black,
        HairStyle = HairStyle.Bald,
        Expression = Expression.Stern,
        Top = null,
        Trousers = Yellow,
        TrousersTo = Thigh,
        Gloves = Red,
        Details = tailor => tailor.Belt(White, Brass).Boots(White, Red, Shin),
    });

    public static Mannequin Hooligan { get; } = new(new PersonLook
    {
        Physique = Physique.Stout,
        Skin = Fair,
        Hair = Copper,
        HairStyle = HairStyle.Short,
        Expression = Expression.Stern,
        Top = Red,
        SleevesTo = Wrist,
        Trousers = Slate,
        Shoes = White,
        Details = tailor => tailor.Hoops(White).Neckband(Red, 0.07f),
    });

    /// <summary>
    /// The red strip lies within the white panel, 1.2 to 1.5 against 1.15 to 1.5, and gets Trim so
    /// that it shows on top.
    /// </summary>
    public static Mannequin Gangster { get; } = new(new PersonLook
    {
        Skin = Tan,
        Hair = Black,
        FacialHair = FacialHair.Moustache,
        Expression = Expression.Stern,
        Top = Black,
        SleevesTo = Wrist,
        Trousers = Black,
        Shoes = White,
        Soles = Black,
        Details = tailor => tailor.Panel((1.15f, 0.02f), (1.5f, 0.12f), White).Panel((1.2f, 0.03f), (1.5f, 0.02f), Red, Trim),
    });

    public static Mannequin Outlaw { get; } = new(new PersonLook
    {
        Physique = Physique.Slim,
        Hair = Sand,
        HairStyle = HairStyle.Short,
        FacialHair = FacialHair.Beard,
        Expression = Expression.Stern,
        Top = Wood,
        SleevesTo = Wrist,
        Trousers = Blue.Darker(0.35f),
        Details = tailor => tailor.Panel((1.03f, 0.08f), (1.5f, 0.12f), Cream).Neckband(Red, 0.07f).Belt(DarkWood, Brass)
            .Boots(DarkWood, Black, Shin),
    });

    /// <summary>
    /// SleevesTo is the height at which a sleeve ends, so Collar leaves the arms bare where Wrist
    /// would cover them.
    /// </summary>
    public static Mannequin Raider { get; } = new(new PersonLook
    {
        Physique = Physique.Strong,
        Skin = Fair,
        HairStyle = HairStyle.Crest,
        Hair = Orange,
        Expression = Expression.Stern,
        Top = Charcoal,
        SleevesTo = Collar,
        Trousers = Khaki.Darker(),
        Gloves = Black,
        Details = tailor => tailor.Straps(Brass, Waist).Belt(Black, Steel).Boots(Black, Charcoal, Shin),
    });

    /// <summary>
    /// The horn is tilted and moved out to 0.1 before MirrorX, which needs that distance from the
    /// middle to put its mirror image on the other side.
    /// </summary>
    public static Mannequin Giant { get; } = new(new PersonLook
    {
        Physique = Physique.Stout,
        Skin = Mint.Darker(0.25f),
        Hair = Slate,
        HairStyle = HairStyle.Bald,
        FacialHair = FacialHair.Beard,
        Eyes = Red.Darker(),
        Expression = Expression.Stern,
        Top = null,
        Trousers = Soil,
        TrousersTo = Knee,
        Details = tailor => tailor.Belt(DarkWood, Rock).Straps(DarkWood, Waist, 0.003f).Boots(DarkWood, Black, 0.2f)
            .Arms(Wrist, Wrist + 0.08f, Rock, 0.012f)
            .OnHead(Cone(0.028f, 0.13f, sides: 8).Rotate(0, 0, -35).At(0.1f, 1.8f, 0f).MirrorX().Matte(Cream)),
    });
}
