/*
 * Lists the workshop's first mods and knows how to install each. WorkshopContent registers Build,
 * which reads Mods once and ranks the entries. Each entry comes from a helper for its kind, which
 * joins a listing, its pictures and a function that fills the mod's folder. Saved maps, crafts and
 * stickmen write real files there. The built-in map and the monsters are already in the game, so
 * they write only a note that marks the mod as installed.
 */
namespace Tarnwick.Data.Workshop;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Stickmen;
using Tarnwick.Providers.Mods;

/// <summary>The mods that the workshop starts with. They are the game's own, and start without any downloads or votes.</summary>
public static class SeedCatalogue
{
    /// <summary>
    /// The named IDs share one range with those written straight into Mods, such as 1003 and 1011,
    /// so check both before adding a mod. TrollKeep also refers to BogTroll by its ID.
    /// </summary>
    public const long StuntValley = 1001;
    public const long TrollKeep = 1002;
    public const long BogTroll = 1031;
    public const long EmberFiend = 1032;

    private static readonly ModUser Team = new(1, "Tarnwick");
    /// <summary>
    /// Serves as both the published and the updated time of each listing.
    /// </summary>
    private static readonly DateTime Released = new(2025, 12, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>In the order in which they are featured.</summary>
    private static IEnumerable<ModSeed> Mods =>
    [
        BuiltInMap(StuntValley, "Stunt Valley", "One enormous run-up, three rings and a half-pipe, far out in the hills.",
            "Climb the tower, or park something with wheels at the top and let go. The rings stand where a good jump should be."),
        Craft(
            1011, SeedCrafts.RocketSled(), Palette.Coral, "Four wheels and rather too many turbines.",
            "Y lights the turbines. The brakes are a suggestion."),
        Monster(
            BogTroll, SeedMonsters.BogTroll, Palette.Teal, "It is green, it has tusks, and it takes three times the beating that you do."),
        Stickman(1021, "Blinky", Palette.Purple, "One eye, and it is on you."),
        SavedMap(TrollKeep, SeedMaps.TrollKeep(), "A walled keep at sunset, with somebody at home.",
            "Four towers, a gate and stairs to the battlements. The Bog Troll comes with it, and does not care for visitors.", BogTroll),
        Stickman(1022, "Gasp", Palette.Orange, "Has just seen what you did with the rocket launcher."),
        Craft(
            1012, SeedCrafts.Centipede(), Palette.Lime, "A long, low hauler on eight wheels.",
            "It takes stairs in its stride, and corners like a barge."),
        Monster(EmberFiend, SeedMonsters.EmberFiend, Palette.Navy, "Horns, glowing eyes and a very short temper."),
        SavedMap(1003, SeedMaps.SkySpiral(), "Forty stepping stones that wind up into the cold.",
            "Every stone is one jump from the last. The way down is quicker."),
        Craft(1013, SeedCrafts.Buzzsaw(), Palette.Yellow, "A buggy with three saws where the bumper should be.", "U starts the saws."),
        Stickman(1023, "Dozy", Palette.Sky, "Will sleep through anything. Please test this."),
        SavedMap(
            1004, SeedMaps.HedgeMaze(), "One way in, and a golden tower in the middle.",
            "Find the way on foot, or fly over it like a cheat."),
        Stickman(1024, "Bolt", Palette.Pink, "Mostly harmless, slightly loose."),
        Craft(
            1014, SeedCrafts.Grasshopper(), Palette.Mint, "A buggy with a rotor at each end.",
            "I starts the rotors. Take a run at a ramp first."),
    ];

    /// <summary>
    /// The order of Mods becomes a number here, highest first: with 14 mods the first gets 14 - 0 =
    /// 14 and the last 14 - 13 = 1. Moving an entry in the list is enough to change its rank.
    /// </summary>
    internal static ModSeeds Build()
    {
        // Mods makes its entries anew whenever it is read through, so they are put in a list
        // before being counted and numbered.
        List<ModSeed> mods = [.. Mods];
        return new ModSeeds
        {
            Tags = [new TagCategory("Kind", [ModTags.Map, ModTags.Stickman, ModTags.Craft, ModTags.Monster])],
            Mods = [.. mods.Select((mod, place) => mod with { Listing = mod.Listing with { Prominence = mods.Count - place } })],
        };
    }

    /// <summary>
    /// The parts that all the seeds have in common. Dependencies and Prominence are not set here:
    /// SavedMap adds the first and Build the second.
    /// </summary>
    private static ModListing Listing(long id, string name, string tag, string summary, string description) => new(id, name, Team)
    {
        Tags = [tag],
        Summary = summary,
        Description = description,
        Version = "1.0",
        Published = Released,
        Updated = Released,
    };

    /// <summary>
    /// The pictures come from StuntValleyMap whatever the id and name, so this helper fits that map
    /// alone.
    /// </summary>
    private static ModSeed BuiltInMap(long id, string name, string summary, string description) => new(
        Listing(id, name, ModTags.Map, summary, description),
        SeedPictures.Of(StuntValleyMap.Scenery.BuildLooks, StuntValleyMap.Views),
        folder => WriteKey(folder, name));

    /// <summary>
    /// The needs are the IDs of mods that this one depends on, and may be left out. Troll Keep
    /// passes the Bog Troll's, as the troll is part of the map.
    /// </summary>
    private static ModSeed SavedMap(long id, MapPlan map, string summary, string description, params long[] needs)
    {
        // Held in a variable because it serves twice: for the listing, and for the preview that is
        // written on installing.
        SeedPicture pictures = SeedPictures.Of(map.BuildModel, map.Views);
        return new ModSeed(Listing(id, map.Name, ModTags.Map, summary, description) with { Dependencies = needs }, pictures, folder =>
        {
            // The record is made when the mod is installed, not when the catalogue is built. The
            // file is named after the map, so a map's name must be valid in a file name.
            AtomicFile.WriteText(
                Path.Combine(folder, map.Name + FileManagementService.LOCATION_SAVES_FILE_EXTENTION), FlatJson.Write(map.ToRecord()));
            WritePreview(folder, FileManagementService.SAVE_PREVIEW_IMAGE_PREFIX + ".png", pictures);
        });
    }

    /// <summary>
    /// The backdrop is the colour behind the craft in its pictures; it is not part of the save.
    /// </summary>
    private static ModSeed Craft(long id, CraftPlan plan, Color backdrop, string summary, string description)
    {
        // Made at once, unlike a map's record, because the listing takes its name from it.
        // Installing writes this same record, so the title and the file name agree.
        VehicleCraftSaveData craft = plan.ToRecord();
        SeedPicture pictures = SeedPictures.OnStage(plan.BuildModel, backdrop, isPerson: false);
        return new ModSeed(Listing(id, craft.SaveName!, ModTags.Craft, summary, description), pictures, folder =>
        {
            AtomicFile.WriteText(
                Path.Combine(folder, craft.SaveName + FileManagementService.VEHICLES_SAVES_FILE_EXTENTION), CraftJson.Write(craft));
            WritePreview(folder, VehicleCraftSaveFile.PreviewFileName, pictures);
        });
    }

    /// <summary>
    /// The name does three jobs: it is the title, it picks the face from Faces, and it goes into
    /// the entry file. Changing it therefore changes which face is looked up.
    /// </summary>
    private static ModSeed Stickman(long id, string name, Color backdrop, string summary) => new(
        Listing(id, name, ModTags.Stickman, summary, "Once it is installed, it is with the other stickmen in the sandbox catalogue."),
        SeedPictures.OnStage(() => SeedPictures.Stickman(Faces.Named(name)), backdrop, isPerson: true),
        folder =>
        {
            // Builds a steady ID of 32 hex digits from the mod's: the prefix has 4, and the number
            // is padded with zeros to 28. For 1021, which is 3fd in hex, it is 5eed, then 25
            // zeros, then 3fd. Two stickmen differ here as long as their mod IDs do.
            AtomicFile.WriteText(Path.Combine(folder, StickmanSave.EntryFileName), StickmenContent.EntryText($"5eed{id:x28}", name));
            AtomicFile.WriteBytes(Path.Combine(folder, StickmanSave.FaceTextureFileName), Faces.Named(name).EncodePng());
        });

    /// <summary>
    /// The summary is the monster's own description, and the text passed in becomes the longer one.
    /// The picture is taken of a fresh instance, so posing it leaves the loaded prefab alone.
    /// </summary>
    private static ModSeed Monster(long id, CharacterEntity monster, Color backdrop, string description) => new(
        Listing(
            id, monster.Name, ModTags.Monster, monster.Description,
            $"{description} Once it is installed, it is under Monsters in the sandbox catalogue."),
        SeedPictures.OnStage(
            () => Assets.ByAddress.Load<SceneObject>(monster.PrefabReference.Address!)!.Instantiate(), backdrop, isPerson: true),
        folder => WriteKey(folder, monster.Name));

    /// <summary>Some content is part of the game, and only waits for its mod to be installed.</summary>
    private static void WriteKey(string folder, string name) =>
        AtomicFile.WriteText(Path.Combine(folder, "About.txt"), $"{name} is in the game for as long as this mod is installed.");

    /// <summary>
    /// Takes the first picture, number 0, at the small size, so a mod that writes a preview needs
    /// at least one picture. If none comes back, installing fails here, after the save itself has
    /// been written.
    /// </summary>
    private static void WritePreview(string folder, string file, SeedPicture pictures) =>
        AtomicFile.WriteBytes(Path.Combine(folder, file), pictures(0, PictureSize.Small)!.EncodePng());
}
