/*
 * Maps each SkinID to the Mannequin that CharacterTemplate dresses a character in. Some kits come
 * straight from Looks, while the others use the recipes Bare, Dummy, Helmeted and Armoured, varied
 * by colour and by a callback that adds details through a Tailor. The dictionary is filled once
 * and its mannequins are shared between characters, so a change to a recipe shows on everyone who
 * wears it.
 */
namespace Tarnwick.Data.Older.Characters;

using Tarnwick.Data.Characters;
using Tarnwick.Data.Clothes;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.People.Landmarks;

/// <summary>The looks that a puppet character can wear.</summary>
public static class SkinKits
{
    /// <summary>
    /// Lifts trimmings 0.003 beyond the usual clearance over clothes, so their surfaces do not
    /// coincide with the cloth.
    /// </summary>
    private const float Trim = Trimmings.OverOwnClothes + 0.003f;
    /// <summary>
    /// Full thickness for torso and legs; the arms take 0.7 of it, about 0.017.
    /// </summary>
    private const float Plating = 0.024f;

    /// <summary>
    /// A SkinID needs an entry here before Build can use it. AddSkins walks the whole dictionary,
    /// so each new kit also adds a mesh to every character built.
    /// </summary>
    public static IReadOnlyDictionary<SkinID, Mannequin> All { get; } = new Dictionary<SkinID, Mannequin>
    {
        [SkinID.Dummy] = Dummy(Yellow),
        [SkinID.Player] = Looks.Player,
        [SkinID.Juggernaut] = Armoured(Charcoal, Gunmetal),
        [SkinID.Soldier] = Looks.Soldier,
        [SkinID.Driver] = Helmeted(Red, White),
        [SkinID.Fighter] = Looks.Boxer,
        [SkinID.ForestSoldier] = new(Looks.Soldier.Look with { Top = Pine, Trousers = Pine.Darker(), FacialHair = FacialHair.Beard }),
        [SkinID.SandJuggernaut] = Armoured(Khaki, Sand),
        [SkinID.Meatbody] = Bare(Coral.Darker(0.2f), tailor => tailor.Hoops(Cream, 0.003f)),
        [SkinID.Zombie] = new(new PersonLook
        {
            Physique = Physique.Slim,
            Skin = Color.Hex(0x8FB07A),
            Hair = Slate,
            HairStyle = HairStyle.Short,
            Eyes = Red,
            Expression = Expression.Stern,
            Top = Purple.Darker(0.3f),
            Trousers = Soil,
            TrousersTo = Shin,
            Shoes = Charcoal,
            Soles = Black,
            Details = tailor => tailor.Panel((1.08f, 0.1f), (1.42f, 0.03f), Blood),
        }),
        [SkinID.GoldenBoy] = Bare(Brass, tailor => tailor.OnHead(Headwear.Crown())),
        [SkinID.RichDummy] = Dummy(Cream, tailor => tailor.OnHead(Headwear.TopHat()).Torso(Hem, Collar, Black, Trim)
            .Arms(Wrist, Collar, Black, Trim).Panel((1.15f, 0.02f), (1.5f, 0.12f), White, Trim + 0.003f)),
        [SkinID.Guardian] = Looks.Officer,
        [SkinID.Pilot] = Helmeted(Olive, Orange),
    };

    /// <summary>
    /// With no top, and trousers and shoes in the skin's colour, the figure looks like one
    /// unclothed piece.
    /// </summary>
    private static Mannequin Bare(Color color, Action<Tailor> details, Expression expression = Expression.Calm) => new(new PersonLook
    {
        Skin = color,
        Hair = color.Darker(),
        HairStyle = HairStyle.Bald,
        Expression = expression,
        Top = null,
        Trousers = color,
        Shoes = color,
        Soles = color.Darker(),
        Details = details,
    });

    /// <summary>A crash-test dummy: dark joints, and a target on the chest and on each temple.</summary>
    internal static Mannequin Dummy(Color color, Action<Tailor>? clothes = null) => Bare(color, tailor =>
    {
        // Joint bands straddle their landmark: the elbow's reaches 0.02 to either side. Bare arms
        // need only 0.004 of clearance, but the legs wear trousers and take Trim. The temple mark
        // is turned to face sideways, then mirrored to the other side.
        tailor.Arms(Elbow - 0.02f, Elbow + 0.02f, Charcoal, 0.004f).Arms(Wrist, Wrist + 0.025f, Charcoal, 0.004f)
            .Legs(Knee - 0.025f, Knee + 0.025f, Charcoal, Trim).Torso(Waist - 0.02f, Waist + 0.03f, Charcoal, 0.006f)
            .Neckband(Charcoal, 0.05f).OnFront(TargetMark(0.05f), 0f, Chest, 0.002f)
            .OnHead(TargetMark(0.03f).Yaw(90).At(0.106f, 1.73f, 0.02f).MirrorX());
        // Runs last on the same tailor, so a dressed dummy keeps its joints and marks underneath.
        clothes?.Invoke(tailor);
    });

    /// <summary>
    /// Three discs on one centre, each smaller one 0.002 longer so that its face stands proud of
    /// the ring around it. A radius of 0.05 gives discs of 0.05, 0.031 and 0.014.
    /// </summary>
    private static Shape TargetMark(float radius) =>
        Cylinder(radius, 0.006f, 16).AlongZ().Matte(Black) + Cylinder(radius * 0.62f, 0.008f, 16).AlongZ().Matte(White)
        + Cylinder(radius * 0.28f, 0.01f, 12).AlongZ().Matte(Black);

    /// <summary>
    /// The helmet's shell is white, so a white stripe would vanish on it and the suit's colour
    /// steps in. Red with White gives a red stripe on the helmet; Olive with Orange keeps orange.
    /// The panel on the suit uses the given stripe in both cases.
    /// </summary>
    private static Mannequin Helmeted(Color suit, Color stripe) => new(new PersonLook
    {
        HairStyle = HairStyle.Bald,
        Top = suit,
        SleevesTo = Wrist,
        Trousers = suit,
        Gloves = Black,
        Details = tailor => tailor.OnHead(Headwear.CrashHelmet(White, stripe == White ? suit : stripe))
            .Panel((Waist, 0.05f), (1.5f, 0.05f), stripe).Belt(Black, Silver).Boots(Black, Charcoal, 0.24f),
    });

    /// <summary>
    /// Both juggernauts share this recipe and differ only in cloth and plate colours. The boots
    /// reach 0.1 above Shin, so they follow that landmark if it moves.
    /// </summary>
    private static Mannequin Armoured(Color cloth, Color plate) => new(new PersonLook
    {
        Physique = Physique.Strong,
        HairStyle = HairStyle.Bald,
        Expression = Expression.Stern,
        Top = cloth,
        SleevesTo = Wrist,
        Trousers = cloth,
        Gloves = Black,
        Details = tailor => tailor.OnHead(Headwear.ArmyHelmet() + Headwear.GasMask())
            .Torso(1.1f, 1.46f, plate, Plating).Legs(0.6f, 0.82f, plate, Plating).Arms(0.96f, 1.1f, plate, Plating * 0.7f)
            .OnArms(Dome(0.095f, 12).Rotate(0, 0, -20).At(0.215f, 1.41f, 0).Matte(plate))
            .Neckband(plate, 0.085f).Belt(Black, Steel).Boots(Black, Charcoal, Shin + 0.1f),
    });
}
