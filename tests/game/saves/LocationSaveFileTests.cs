/*
 * Fixes the JSON text of a location save and the rules for the names it may have on disk. The JSON
 * tests call FlatJson directly and need no game. The last test starts a game, saves through its
 * FileManagementService and looks at the folders and files left behind.
 */
namespace Tarnwick.Gameplay.Tests;

using System.Text.Json;
using CodeBase.Infrastructure.Services;

public sealed class LocationSaveFileTests
{
    [Fact]
    public void ARecordIsWrittenByDeclaredTypeWithoutNullsAndReadsBack()
    {
        var save = new LocationSaveData { LocationResourceID = "id", MapEditorSaveData = null };
        // A derived record in a list of its base type: the expected text holds only the members of
        // the declared type.
        save.InteractableObjectsSaveDatas.Add(new CarSaveData { Position = new Vector3(0.1f, -2f, 3f), Rotation = Quaternion.Identity });

        string text = FlatJson.Write(save);
        // The text is folded for reading and joined again by ReplaceLineEndings, so lines may
        // break only where the JSON has no space. The null map editor data is expected as an
        // object with empty members.
        Assert.Equal(
            """
            {"SaveDataType":1,"IsAutosave":false,"LocationResourceID":"id","SaveName":"","CharacterSaveDatas":[],
            "InteractableObjectsSaveDatas":[{"ResourceID":"","Position":{"x":0.1,"y":-2,"z":3},"Rotation":{"x":0,"y":0,"z":0,"w":1},
            "Scale":{"x":0,"y":0,"z":0},"Freezed":false,"RigidbodyStates":[],"AdditionalData":""}],"VehicleSaveData":[],
            "PhysicalConnectionsSaveData":[],"PrimitivesSaveData":[],
            "MapEditorSaveData":{"FloorMaterial":"","SkyboxMaterial":"","MapEditorSpawnersSaveData":[]}}
            """.ReplaceLineEndings(""),
            text);
        Assert.Equal(text, FlatJson.Write(FlatJson.Read<LocationSaveData>(text)));
        // Unknown members are ignored, a null list is accepted, and a missing SaveDataType keeps
        // its default of 1.
        Assert.Equal(1, FlatJson.Read<LocationSaveData>("""{"Unknown":[1],"PrimitivesSaveData":null}""").SaveDataType);
    }

    /// <summary>
    /// Wrong shapes from the root inwards: no text, a list as root, a string for a flag, and a null
    /// inside a list, though a null in place of the list is accepted.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("""{"IsAutosave":"yes"}""")]
    [InlineData("""{"PrimitivesSaveData":[null]}""")]
    public void TextOfAnotherShapeIsRefusedAsJson(string text) =>
        Assert.ThrowsAny<JsonException>(() => FlatJson.Read<LocationSaveData>(text));

    [Fact]
    public void HostileNamesWriteNothingAndOnlyAFolderWithASaveCounts()
    {
        using var game = PlayedGame.Start();
        FileManagementService files = game.Service<FileManagementService>();
        // Covers an empty name, ways out of the folder, a separator, the autosave's name, a
        // Windows device name, a trailing dot and a name that is too long.
        foreach (string name in (string[])["", "..", "../x", @"a\b", "autosave", "NUL.txt", "dot.", new('x', 300)])
            Assert.Throws<IOException>(
                () => files.CreateLocationSaveFile(new LocationSaveData { LocationResourceID = "place", SaveName = name }));
        // Here the save's name is fine and the location's ID is what gets refused.
        Assert.Throws<IOException>(
            () => files.CreateLocationSaveFile(new LocationSaveData { LocationResourceID = "VEHICLES", SaveName = "a" }));
        // Searches all subfolders, so a file left behind by any refused attempt would be found.
        Assert.Empty(Directory.GetFiles(files.LOCATIONS_SAVES_FOLDER_ROOT_PATH, "*", SearchOption.AllDirectories));

        Directory.CreateDirectory(files.LOCATIONS_SAVES_FOLDER_ROOT_PATH + "place/empty");
        Assert.False(files.IsLocationHaveSaves("place"));

        files.CreateLocationSaveFile(new LocationSaveData { LocationResourceID = "place", SaveName = "Башня" });
        Assert.Equal("Башня", Assert.Single(files.GetLocationSaveFiles("place")).GetLocationSaveData().SaveName);
        // The name serves as both folder and file name, and its Cyrillic letters must survive in
        // each.
        Assert.True(File.Exists(Path.Combine(game.DataFolder, "SAVES/place/Башня/Башня.twsave.png")));
    }
}
