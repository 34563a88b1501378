/*
 * Declares a descriptor for each person and pairs it with a function that builds the matching
 * template. The static initialisers run from top to bottom: each person goes through
 * Catalogue.Entry, all but the player by way of Person, which fills in the shared defaults, and
 * All then gathers the results. Register hands All to the catalogue, which looks up the recipe
 * that Entry stored for each descriptor. Looks are read and bodies built inside lambdas, so
 * declaring a person builds nothing yet.
 */
namespace Tarnwick.Data.Characters;

using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Behaviours;
using Tarnwick.Data.Clothes;
using Tarnwick.Data.People;
using Tarnwick.Data.Weapons;
using Tarnwick.Toolkit.Graphs;
using static AimTargetTag;

/// <summary>The people of the catalogue, and the player's own body.</summary>
public static class CharactersContent
{
    /// <summary>
    /// Goes into the HP of each descriptor, the player's included. It is not passed to
    /// PersonOptions, which has a Health of its own.
    /// </summary>
    private const float Health = 100f;
    /// <summary>
    /// Shared by the doctor, the runner and Granny; the others keep the default pitch of
    /// PersonOptions.
    /// </summary>
    private const float HighVoice = 1.45f;

    /// <summary>
    /// Calls Entry directly and not through Person, so no description, resource tags or AI
    /// behaviour are set here. No portrait is passed either, so the picture is taken at Portrait's
    /// own angles of 18, 215 and 0 instead of Person's 8, 200 and 0.
    /// </summary>
    public static CharacterEntity Player { get; } = Catalogue.Entry(
        new CharacterEntity
        {
            ID = PlayerManagerInstaller.DefaultEntityID,
            Name = "Player",
            HP = Health,
            TargetTags = Civilian,
            Excluded = true,
        },
        () => PersonTemplate.Build(new PersonOptions(Looks.Player) { IsPlayer = true }));

    /// <summary>
    /// Looks.Citizens casts the positions 0 to 6 of its seven looks to Race, so Race.None must be
    /// one of these numbers, or the lookup throws when the template is built. RandomRaces takes
    /// every value of Race, while Skins holds only those that have a look, so a value added to Race
    /// also needs a look at the matching position.
    /// </summary>
    public static CharacterEntity Citizen { get; } = Person("4b113ac181f049cfb888367a5f2767b0", "Citizen", "Could be anyone.",
        () => new PersonOptions(Looks.Citizens[Race.None]) { Skins = [.. Looks.Citizens.Select(skin => (skin.Key, skin.Value))] },
        races: Enum.GetValues<Race>());

    public static CharacterEntity Builder { get; } = Person("e11057f7a7a444d7b422dfcff6532502", "Builder",
        "Has seen walls fall before.", () => new PersonOptions(Looks.Builder),
        wears: [ClothesContent.HardHat]);

    /// <summary>
    /// Passes nothing beyond the options, so Person falls back on the Civilian tag and behaviour,
    /// empty hands and no separate clothes.
    /// </summary>
    public static CharacterEntity Doctor { get; } =
        Person("17dbd6bbd4fb4a05ad78df29968bbc74", "Doctor", "Will be needed.",
            () => new PersonOptions(Looks.Doctor) { VoicePitch = HighVoice });

    public static CharacterEntity Chef { get; } =
        Person("5eaabbe0df01441db5eb014c9e0dfac1", "Chef", "Far from his kitchen.", () => new PersonOptions(Looks.Chef));

    public static CharacterEntity Runner { get; } =
        Person("82e54dfc4b8149a083c95912823af28b", "Runner", "Warmed up and ready.",
            () => new PersonOptions(Looks.Runner) { VoicePitch = HighVoice });

    /// <summary>
    /// Only the behaviour differs from that of other civilians. The target tag stays Civilian, so
    /// hitting back does not mark her as an offender.
    /// </summary>
    public static CharacterEntity Granny { get; } = Person("02db75fe5a06486396ce6ec37c35e198", "Granny",
        "Tougher than she looks, and hits back.", () => new PersonOptions(Looks.Granny) { VoicePitch = HighVoice },
        behaviour: PeopleBehaviours.Touchy);

    public static CharacterEntity Officer { get; } = Person("726701200cc749f38ec16a2d58bf0b44", "Police officer",
        "Keeps the peace, with a pistol.", () => new PersonOptions(Looks.Officer),
        SecurityForce, PeopleBehaviours.Guard, carries: [Firearms.Pistol]);

    public static CharacterEntity Soldier { get; } = Person("fc42035a46394bd3b76601c6291b8933", "Soldier",
        "Shoots at villains and monsters.", () => new PersonOptions(Looks.Soldier),
        Military, PeopleBehaviours.Guard, carries: [Firearms.Rifle], wears: [ClothesContent.ArmouredVest]);

    public static CharacterEntity Burglar { get; } = Person("af792a363c404084ae43b86f1e54d10b", "Burglar",
        "Drives off in any vehicle that is left empty.", () => new PersonOptions(Looks.Burglar),
        Suspect, PeopleBehaviours.Joyrider, wears: [ClothesContent.Rucksack]);

    public static CharacterEntity Punk { get; } = Person("5ff3f6660cde404a900aef50635a96af", "Punk",
        "Looking for trouble.", () => new PersonOptions(Looks.Punk),
        Offender, PeopleBehaviours.Thug);

    /// <summary>
    /// Two tags are joined, so he counts as an offender and as a monster. The 200 goes to the
    /// template's options, while HP on the descriptor is 100 as for everyone else.
    /// </summary>
    public static CharacterEntity Boxer { get; } = Person("3a7d90c4e15b4f28b6c2d8e07f419a53", "Boxer",
        "Takes on anyone but another boxer.", () => new PersonOptions(Looks.Boxer) { Health = 200, FlinchSpeed = 4f },
        Offender | Monster, PeopleBehaviours.Berserk, wears: [ClothesContent.BoxingGloves]);

    public static CharacterEntity Hooligan { get; } = Person("d6e18b25709c4a3f81f4c5a92b0e7d66", "Hooligan",
        "Did not bring the bat to play.", () => new PersonOptions(Looks.Hooligan),
        Offender, PeopleBehaviours.Thug, carries: [MeleeWeapons.Bat]);

    public static CharacterEntity Gangster { get; } = Person("70b3c9f1a4d84e52a9e6018d3c5f2b97", "Gangster",
        "Well dressed and quick to shoot.", () => new PersonOptions(Looks.Gangster),
        Offender, PeopleBehaviours.Thug, carries: [Firearms.Pistol, Firearms.Rifle], wears: [ClothesContent.Sunglasses]);

    public static CharacterEntity Outlaw { get; } = Person("b95a2e07c3f6481d8d70e4b16a9c35f2", "Outlaw",
        "Wanted, and carries a shotgun.", () => new PersonOptions(Looks.Outlaw),
        Offender, PeopleBehaviours.Thug, carries: [Firearms.Shotgun], wears: [ClothesContent.RanchHat]);

    public static CharacterEntity Raider { get; } = Person("1e4c7f68b0a2439db5d39f72c8e60a41", "Raider",
        "Has a machine gun and no manners.", () => new PersonOptions(Looks.Raider),
        Offender, PeopleBehaviours.Thug, carries: [Firearms.MachineGun], wears: [ClothesContent.GasMask]);

    /// <summary>
    /// Looks.Giant uses the same heights as the other looks, with its horns at 1.8, so the seven
    /// metres depend on IsGiant and not on the look.
    /// </summary>
    public static CharacterEntity Giant { get; } = Person("a28f63d5917e40cbbe05c7a4d1f3982e", "Giant",
        "Seven metres of bad temper.", () => new PersonOptions(Looks.Giant) { IsGiant = true },
        Monster, PeopleBehaviours.Berserk);

    public static CharacterEntity Barbarian { get; } = Person("33471c33d49a46e6ad34a69ef76476ed", "Barbarian",
        "Lets his sword do the talking.", () => new PersonOptions(Looks.Barbarian),
        Offender, PeopleBehaviours.Thug, carries: [MeleeWeapons.Sword]);

    public static CharacterEntity GardenGnome { get; } =
        Person("6800e44d106943f88612a3943afab38d", "Garden gnome", "Best kept small.", () => new PersonOptions(Looks.GardenGnome));

    /// <summary>
    /// The flag is what sets this person apart: tags, behaviour and hands are those of a plain
    /// civilian.
    /// </summary>
    public static CharacterEntity SuperHuman { get; } = Person("73f7792531ca4091860e262bfd742f31", "Super-human",
        "Flies, carries people and takes over their minds.", () => new PersonOptions(Looks.SuperHuman) { IsSuperHuman = true });

    public static CharacterEntity Climber { get; } = Person("169bb227275b46e3b9af2d7447c63940", "Climber",
        "Swings on a rope.", () => new PersonOptions(Looks.Climber) { HasRope = true });

    /// <summary>
    /// Has to stay below the people, since initialisers run in textual order and one placed above
    /// them would collect nulls. The order here is that of the cards, not of the declarations. A
    /// person missing from this list still has a recipe, but Register does not offer it to the
    /// game.
    /// </summary>
    public static IReadOnlyList<CharacterEntity> All { get; } =
    [
        Player, Citizen, SuperHuman, Climber, Builder, Doctor, Chef, Runner, Granny, GardenGnome, Officer, Soldier, Burglar,
        Punk, Boxer, Hooligan, Barbarian, Gangster, Outlaw, Raider, Giant,
    ];

    /// <summary>
    /// Only the functions are registered at this point; templates and pictures are made when
    /// something loads them.
    /// </summary>
    public static void Register() => Catalogue.Register(All);

    /// <param name="carries">One of these, chosen anew for each person.</param>
    private static CharacterEntity Person(
        string id, string name, string about, Func<PersonOptions> options, AimTargetTag tags = Civilian, Graph? behaviour = null,
        ResourceEntity[]? carries = null, ClothEntity[]? wears = null, Race[]? races = null) =>
        Catalogue.Entry(
            new CharacterEntity
            {
                ID = id,
                Name = name,
                Description = about,
                ResourceTags = [ResourceTag.Creature, ResourceTag.Human],
                HP = Health,
                TargetTags = tags,
                RandomRaces = races ?? [],
                AIBehaviour = behaviour ?? PeopleBehaviours.Civilian,
                RandomWeaponInHand = carries ?? [],
                Clothes = wears ?? [],
            },
            () => PersonTemplate.Build(options()),
            new Portrait { Angles = new Vector3(8f, 200f, 0f) });
}
