/*
 * Declares the characters of the catalogue as static entries, each pairing an entity's data with a
 * function that builds its scene object. Entry fills in the common values and permits every
 * ability it lists. Register then adjusts individual entities in place, with minds, detect tags
 * and a held weapon, before it hands the whole list to OlderCatalogue.
 */
namespace Tarnwick.Data.Older.Characters;

using Game.Older;

/// <summary>The people of the older catalogue.</summary>
public static class OlderCharacters
{
    /// <summary>
    /// Three times the default health, and the only entry that gets the sound of rushing air.
    /// </summary>
    public static CharacterEntity Player { get; } =
        Entry(EntitiesFactory.PlayerId, "Player", SkinID.Player, health: 300, CharacterTemplate.AddWind);

    /// <summary>
    /// Register sets no AIBehaviour here, so the entity keeps whatever it starts with.
    /// </summary>
    public static CharacterEntity Dummy { get; } = Entry("1f7c3a90d5e24b68a0c94e7b2d6f8135", "Dummy", SkinID.Dummy);

    public static CharacterEntity Fighter { get; } = Entry("8a24e6d1b07f4c53962d5f8c3a1e70b9", "Fighter", SkinID.Fighter, health: 150);

    public static CharacterEntity Soldier { get; } = Entry("d39b51f8c62a47e0b4781a6e9c0d25f3", "Soldier", SkinID.Soldier);

    public static CharacterEntity Juggernaut { get; } =
        Entry("64e0a7c2f9134d8bb5a3c80d7e2f691a", "Juggernaut", SkinID.Juggernaut, health: 600);

    public static CharacterEntity Driver { get; } = Entry("b7d82f46a3c1495e8f60e2b9d4a7c013", "Driver", SkinID.Driver);

    public static CharacterEntity Zombie { get; } = Entry(SpawnerTool.ZombieID, "Zombie", SkinID.Zombie, health: 60);

    /// <summary>
    /// The wound-holding step runs on the finished character, after Build.
    /// </summary>
    public static CharacterEntity Bystander { get; } =
        Entry("0e6b92c5a7d1438fb3c84f1a6d92e750", "Bystander", SkinID.RichDummy, extra: CharacterTemplate.AddWoundHolding);

    public static CharacterEntity Gunman { get; } = Entry("91d4c7e03b6a4f25a8e17c5b2f0d6394", "Gunman", SkinID.ForestSoldier);

    public static CharacterEntity Joyrider { get; } = Entry("5f38a1d6c94e47b0927d0e3b8a6c41f5", "Joyrider", SkinID.Pilot);

    /// <summary>
    /// Register passes on only what is listed here, so a new character must be added to this list
    /// as well.
    /// </summary>
    public static IEnumerable<CharacterEntity> All =>
        [Player, Dummy, Fighter, Soldier, Juggernaut, Driver, Zombie, Bystander, Gunman, Joyrider];

    /// <summary>
    /// Overrides what Entry set: the zombie loses grabbing, driving and kicking but can still
    /// crouch.
    /// </summary>
    public static void Register()
    {
        (Zombie.CanGrab, Zombie.CanDrive, Zombie.CanKick, Zombie.CustomAnimator) = (false, false, false, CharacterMotions.Shambling);
        // The three share one Graph object. Their states stay apart because the graph makes a new
        // OlderMinds for its owner.
        Fighter.AIBehaviour = Soldier.AIBehaviour = Juggernaut.AIBehaviour = OlderMinds.Fighter;
        (Gunman.AIBehaviour, Gunman.ItemInHand) = (OlderMinds.Fighter, OlderWeapons.Rifle);
        (Zombie.AIBehaviour, Zombie.AllowedDetectTags) = (OlderMinds.Zombie, [TargetTag.Player]);
        (Bystander.AIBehaviour, Bystander.AllowedDetectTags) = (OlderMinds.Bystander, [TargetTag.RedTeam, TargetTag.BlueTeam]);
        (Joyrider.AIBehaviour, Joyrider.AllowedDetectTags) = (OlderMinds.Joyrider, [TargetTag.Vehicle]);
        // Comes after the assignments, so the catalogue receives finished entities.
        OlderCatalogue.Register(All);
        Automatons.Register();
    }

    private static CharacterEntity Entry(
        string id, string name, SkinID skin, int health = 100, Action<CharacterParts>? extra = null) => OlderCatalogue.Entry(
        new CharacterEntity
        {
            ID = id,
            ResourceName = name,
            EntityType = EntityType.Character,
            SkinID = skin,
            TargetTags = [TargetTag.Character],
            CanInteract = true,
            CanGrab = true,
            CanDrive = true,
            CanKick = true,
            CanCrouch = true,
        },
        () =>
        {
            // Each call builds a new character from the captured name, skin and health; later
            // edits to the entity's SkinID do not reach it.
            CharacterParts character = CharacterTemplate.Build(name, skin, health);
            extra?.Invoke(character);
            return character.Root;
        });
}
