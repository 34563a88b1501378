/*
 * Defines two monster characters and how their bodies are made. The public properties are set
 * once, when the class is initialised, by Monster, which gives the catalogue an entity, a delegate
 * that builds the body, and a portrait. The look is passed as a function, so a mannequin is not
 * made until that delegate runs. The private properties then keep it for later bodies of the same
 * monster.
 */
namespace Tarnwick.Data.Workshop;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Behaviours;
using Tarnwick.Data.Clothes;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.People.Landmarks;

/// <summary>The monsters that the catalogue offers once their mods are installed.</summary>
public static class SeedMonsters
{
    /// <summary>
    /// SeedMaps.TrollKeep puts this ID in its spawner. The map follows a changed ID when it is
    /// built again, but data already saved would still hold the old one.
    /// </summary>
    public static CharacterEntity BogTroll { get; } = Monster(
        "4e7b19d2c6a84f03b5d8e1a7c3f92b60", SeedCatalogue.BogTroll, "Bog Troll", "Large, damp and in no mood to talk.", 300, () => Troll);

    public static CharacterEntity EmberFiend { get; } = Monster(
        "a8d35f60e1b74c29936c0b4e7d2a5f18",
        SeedCatalogue.EmberFiend,
        "Ember Fiend",
        "Picks a fight with whatever moves.",
        150,
        () => Fiend);

    /// <summary>
    /// The first read makes the mannequin and later reads return the same one, so a change to it
    /// would show in later bodies too. Skin, shoes and the cones at the sides of the head repeat
    /// one green, which makes the feet look bare, so change the three together.
    /// </summary>
    private static Mannequin Troll => field ??= new Mannequin(new PersonLook
    {
        Physique = new Physique(Chest: 1.25f, Waist: 1.3f, Hips: 1.12f, Limbs: 1.3f),
        Skin = Color.Hex(0x7FA650),
        Hair = Pine,
        HairStyle = HairStyle.Crest,
        Expression = Expression.Stern,
        Top = null,
        Trousers = DarkWood,
        TrousersTo = Knee - 0.08f,
        Shoes = Color.Hex(0x7FA650),
        Soles = Pine,
        Details = tailor => tailor.Belt(Black, Brass).Arms(Wrist, 1.03f, DarkWood, 0.012f)
            .OnHead(Cone(0.014f, 0.075f).Rotate(20f, 0f, -12f).At(0.04f, 1.61f, 0.118f).MirrorX().Matte(Cream))
            .OnHead(Cone(0.035f, 0.14f).Rotate(0f, 0f, -70f).At(0.16f, 1.69f, 0f).MirrorX().Matte(Color.Hex(0x7FA650))),
    });

    /// <summary>
    /// OnHead and OnChest choose the part of the body that carries a piece, but the heights count
    /// from the feet: 1.85 for the cones on the head and 1.53 for those on the chest.
    /// </summary>
    private static Mannequin Fiend => field ??= new Mannequin(new PersonLook
    {
        Physique = Physique.Strong,
        Skin = Color.Hex(0xD2402F),
        HairStyle = HairStyle.Bald,
        Hair = Black,
        FacialHair = FacialHair.Beard,
        Expression = Expression.Stern,
        Eyes = Yellow,
        Top = null,
        Trousers = Charcoal,
        Shoes = Black,
        Soles = Orange,
        Gloves = Black,
        Details = tailor => tailor.Belt(Black, Orange)
            .OnHead(Cone(0.032f, 0.2f).Rotate(0f, 0f, -28f).At(0.105f, 1.85f, 0.02f).MirrorX().Gloss(Black))
            .OnChest(Cone(0.04f, 0.15f).Rotate(0f, 0f, -25f).At(0.19f, 1.53f, 0f).MirrorX().Glow(Orange)),
    });

    /// <summary>
    /// Name and health go both to the entity and to the body's options, so what the catalogue lists
    /// agrees with what is built. The one mod number is written as text into both ID fields, so the
    /// monster has the same number in either space.
    /// </summary>
    private static CharacterEntity Monster(string id, long modId, string name, string about, int health, Func<Mannequin> figure) =>
        Catalogue.Entry(
            new CharacterEntity
            {
                ID = id,
                Name = name,
                Description = about,
                ResourceTags = [ResourceTag.Creature, ResourceTag.Monster],
                IsFromModIo = true,
                ModIdReleaseSpace = $"{modId}",
                ModIdTestSpace = $"{modId}",
                HP = health,
                TargetTags = AimTargetTag.Monster,
                AIBehaviour = PeopleBehaviours.Berserk,
            },
            () => PersonTemplate.Build(new PersonOptions(figure()) { Name = name, VoicePitch = 0.6f, Health = health }),
            new Portrait { Angles = new Vector3(8f, 200f, 0f) });
}
