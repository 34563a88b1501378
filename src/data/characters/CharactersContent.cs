namespace Tarnwick.Data.Characters;

using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.People;
using static AimTargetTag;

/// <summary>The people of the catalogue, and the player's own body.</summary>
public static class CharactersContent
{
    private const float Health = 100f;
    private const float HighVoice = 1.45f;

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

    public static CharacterEntity Citizen { get; } = Person("4b113ac181f049cfb888367a5f2767b0", "Citizen", "Could be anyone.",
        () => new PersonOptions(Looks.Citizens[Race.None]) { Skins = [.. Looks.Citizens.Select(skin => (skin.Key, skin.Value))] },
        races: Enum.GetValues<Race>());

    public static CharacterEntity Builder { get; } =
        Person("e11057f7a7a444d7b422dfcff6532502", "Builder", "Has seen walls fall before.", () => new PersonOptions(Looks.Builder));

    public static CharacterEntity Doctor { get; } =
        Person("17dbd6bbd4fb4a05ad78df29968bbc74", "Doctor", "Will be needed.",
            () => new PersonOptions(Looks.Doctor) { VoicePitch = HighVoice });

    public static CharacterEntity Chef { get; } =
        Person("5eaabbe0df01441db5eb014c9e0dfac1", "Chef", "Far from his kitchen.", () => new PersonOptions(Looks.Chef));

    public static CharacterEntity Runner { get; } =
        Person("82e54dfc4b8149a083c95912823af28b", "Runner", "Warmed up and ready.",
            () => new PersonOptions(Looks.Runner) { VoicePitch = HighVoice });

    public static CharacterEntity Granny { get; } =
        Person("02db75fe5a06486396ce6ec37c35e198", "Granny", "Tougher than she looks.",
            () => new PersonOptions(Looks.Granny) { VoicePitch = HighVoice });

    public static CharacterEntity Officer { get; } =
        Person("726701200cc749f38ec16a2d58bf0b44", "Police officer", "Keeps the peace.", () => new PersonOptions(Looks.Officer),
            SecurityForce);

    public static CharacterEntity Soldier { get; } =
        Person("fc42035a46394bd3b76601c6291b8933", "Soldier", "Awaits orders.", () => new PersonOptions(Looks.Soldier), Military);

    public static CharacterEntity Burglar { get; } =
        Person("af792a363c404084ae43b86f1e54d10b", "Burglar", "Was only passing by.", () => new PersonOptions(Looks.Burglar), Offender);

    public static CharacterEntity Punk { get; } =
        Person("5ff3f6660cde404a900aef50635a96af", "Punk", "Looking for trouble.", () => new PersonOptions(Looks.Punk), Offender);

    public static CharacterEntity Barbarian { get; } =
        Person("33471c33d49a46e6ad34a69ef76476ed", "Barbarian", "Best as a giant.", () => new PersonOptions(Looks.Barbarian));

    public static CharacterEntity GardenGnome { get; } =
        Person("6800e44d106943f88612a3943afab38d", "Garden gnome", "Best kept small.", () => new PersonOptions(Looks.GardenGnome));

    public static CharacterEntity SuperHuman { get; } = Person("73f7792531ca4091860e262bfd742f31", "Super-human",
        "Flies, carries people and takes over their minds.", () => new PersonOptions(Looks.SuperHuman) { IsSuperHuman = true });

    public static CharacterEntity Climber { get; } = Person("169bb227275b46e3b9af2d7447c63940", "Climber",
        "Swings on a rope.", () => new PersonOptions(Looks.Climber) { HasRope = true });

    public static IReadOnlyList<CharacterEntity> All { get; } =
    [
        Player, Citizen, SuperHuman, Climber, Builder, Doctor, Chef, Runner, Granny, Officer, Soldier, Burglar, Punk, Barbarian,
        GardenGnome,
    ];

    public static void Register() => Catalogue.Register(All);

    private static CharacterEntity Person(
        string id, string name, string about, Func<PersonOptions> options, AimTargetTag tags = Civilian, Race[]? races = null) =>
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
            },
            () => PersonTemplate.Build(options()),
            new Portrait { Angles = new Vector3(8f, 200f, 0f) });
}
