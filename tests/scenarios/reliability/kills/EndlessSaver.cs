/*
 * Saves a location, a map, a craft, a stickman and a preference in turn, each marked with the
 * number of its edition. Main needs the data folder as its one argument and prints the kind after
 * each save, so that a reader of its output can count what was finished. Title, Location, Map and
 * Craft build an edition from its number, which lets KilledSaver build the same one again and
 * compare.
 */
namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Maps;

/// <summary>
/// KilledSaver computes with these values as places in a round, so they must run from 0 without
/// gaps, in the order of saving.
/// </summary>
internal enum SaveKind { Location, Map, Craft, Stickman, Preferences }

/// <summary>This assembly run as a program: a game that saves edition after edition of everything, until it is killed.</summary>
internal static class EndlessSaver
{
    public const string PreferenceKey = "Edition";

    public static SaveKind[] Kinds { get; } = Enum.GetValues<SaveKind>();

    // The start of a stickman's name goes into that of his folder, which all editions are to share.
    public static string Title(int edition) => $"{new string('x', 60)} {edition}";

    public static LocationSaveData Location(PlayedGame game, int edition) => Marked(SoundFiles.Location(game), edition);

    public static LocationSaveData Map(int edition) => Marked(SoundFiles.Map([.. MapShapes.All]), edition);

    public static VehicleCraftSaveData Craft(int edition)
    {
        VehicleCraftSaveData craft = BuiltInCrafts.Buggy().ToRecord();
        // The mark goes into the first entity, since the save's name stays the same in all
        // editions.
        craft.EntitySaveDatas![0] = craft.EntitySaveDatas[0]! with { Parameters = [Title(edition)] };
        return craft with { SaveName = SoundFiles.Name, PreviewTexture = SoundFiles.Picture(edition) };
    }

    /// <summary>Prints a line for each save that it has finished.</summary>
    private static void Main(string[] arguments)
    {
        using var game = PlayedGame.Start(dataFolder: arguments.Single());
        game.Enter(game.Service<StaticDataService>().GetSceneByTag(SceneTag.StickmansEditor)!);
        var blank = StickmanDatabase.RegisterArgs.MakeNew("", SoundFiles.Picture(0));
        // Registered once; each edition then keeps his id under a new title and picture.
        Humanoid stickman = game.Finish(StickmanDatabase.Register(blank)).Stickman!;

        // Bounded, so that it does not run for ever if its parent dies first.
        for (int edition = 0; edition < 10_000; edition++)
        {
            foreach (SaveKind kind in Kinds)
            {
                Save(game, stickman, kind, edition);
                // Printed only once Save has returned. A kill in between leaves a finished save
                // unannounced, which the reader has to allow for.
                Console.WriteLine(kind);
            }
        }
    }

    private static void Save(PlayedGame game, Humanoid stickman, SaveKind kind, int edition)
    {
        FileManagementService files = game.Service<FileManagementService>();
        switch (kind)
        {
            case SaveKind.Location:
                files.CreateLocationSaveFile(Location(game, edition));
                break;
            case SaveKind.Map:
                files.CreateLocationSaveFile(Map(edition), SoundFiles.Picture(edition), isMapEditor: true);
                break;
            case SaveKind.Craft:
                files.CreateVehicleSaveFile(Craft(edition));
                break;
            case SaveKind.Stickman:
                stickman.SetStickmanAll(stickman.StickmanId, Title(edition), SoundFiles.Picture(edition), faceIcon: null);
                StickmanSave.MakeDirectorySave(stickman, StickmanDatabase.DirectoryPath);
                break;
            case SaveKind.Preferences:
                Preferences.SetString(PreferenceKey, Title(edition));
                Preferences.Flush();
                break;
        }
    }

    /// <summary>
    /// Changes the save that it is given, which must hold at least one object.
    /// </summary>
    private static LocationSaveData Marked(LocationSaveData save, int edition)
    {
        save.InteractableObjectsSaveDatas[0].AdditionalData = Title(edition);
        return save;
    }
}
