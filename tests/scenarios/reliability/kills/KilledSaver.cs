/*
 * Kills a running EndlessSaver and checks what it left on disk. The constructor counts the lines
 * that the child printed, and from that count follow both the kind being saved at the kill and the
 * last finished edition of each kind. AssertSavesAreWhole then loads the folder in a new game and
 * compares each save with editions that EndlessSaver builds anew. Both sides of a comparison are
 * turned into text in the same way, so equal strings mean equal saves.
 */
namespace Tarnwick.Scenarios.Reliability;

using System.Diagnostics;
using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using Tarnwick.Data.Maps;
using Tarnwick.Engine.Rendering;

/// <summary>What is left of a game that was killed at a random moment while it saved.</summary>
public sealed class KilledSaver : IDisposable
{
    private const int MostMilliseconds = 150;

    private readonly Yard _yard = new();
    private readonly int _savesFinished;

    /// <summary>Starts the game in a process of its own, lets it save everything once, and kills it some time after.</summary>
    public KilledSaver(int seed)
    {
        string[] arguments = [typeof(EndlessSaver).Assembly.Location, _yard.DataFolder];
        using Process child = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        try
        {
            // Waits for one line of each kind, so edition 0 of everything is finished before the
            // kill, and no edition computed later is negative.
            foreach (SaveKind kind in EndlessSaver.Kinds)
                Assert.Equal($"{kind}", child.StandardOutput.ReadLine());
            Assert.False(child.WaitForExit(new Random(seed).Next(MostMilliseconds)), "The saver ended by itself.");
        }
        finally
        {
            // Done even when an assertion failed, so that the child does not outlive the
            // constructor. Its exit is awaited before the folder is looked at.
            child.Kill();
            child.WaitForExit();
        }

        // The lines read above and those printed since; one cut off by the kill has no line end
        // and does not count.
        _savesFinished = EndlessSaver.Kinds.Length + child.StandardOutput.ReadToEnd().Count('\n');
        LeftADraft = Directory.EnumerateFileSystemEntries(_yard.DataFolder, "*", SearchOption.AllDirectories)
            .Any(path => AtomicFile.IsDraft(path) || Path.GetFileName(path) == "Unpacked");
    }

    /// <summary>The kind of save that was being made.</summary>
    public string Interrupted => $"{EndlessSaver.Kinds[_savesFinished % EndlessSaver.Kinds.Length]}";

    public bool LeftADraft { get; }

    /// <summary>Starts the game again: each save must be the last that was finished, or the one being made.</summary>
    public void AssertSavesAreWhole()
    {
        using var game = PlayedGame.Start(dataFolder: _yard.DataFolder);
        FileManagementService files = game.Service<FileManagementService>();

        LocationSaveData location = Assert.Single(files.GetAllSandboxSaveFiles()).GetLocationSaveData();
        AssertOldOrNew(SaveKind.Location, FlatJson.Write(location), edition => FlatJson.Write(EndlessSaver.Location(game, edition)));

        LocationSaveFile map = Assert.Single(files.GetAllMapEditorSaveFiles(MapScenes.Editor.ID), file => !file.HasAutosaveName);
        AssertOldOrNew(
            SaveKind.Map,
            FlatJson.Write(map.GetLocationSaveData()) + Print(map.GetLocationPreviewTexture()!),
            edition => FlatJson.Write(EndlessSaver.Map(edition)) + Print(SoundFiles.Picture(edition)));

        VehicleCraftSaveFile craft = Assert.Single(files.GetAllVehicleSaveFiles());
        AssertOldOrNew(
            SaveKind.Craft,
            CraftJson.Write(craft.GetSaveData()) + Print(game.Finish(craft.LoadIconTextureAsync())!),
            edition => CraftJson.Write(EndlessSaver.Craft(edition)) + Print(SoundFiles.Picture(edition)));

        StickmanSave stickman = Assert.Single(StickmanDatabase.LoadSavesFromLocalDirectory());
        AssertOldOrNew(
            SaveKind.Stickman,
            stickman.Name + Print(stickman.FaceTexture!),
            edition => EndlessSaver.Title(edition) + Print(SoundFiles.Picture(edition)));

        AssertOldOrNew(SaveKind.Preferences, Preferences.GetString(EndlessSaver.PreferenceKey), EndlessSaver.Title);
    }

    public void Dispose() => _yard.Dispose();

    private static string Print(Texture picture) => Convert.ToBase64String(picture.EncodePng());

    private void AssertOldOrNew(SaveKind kind, string found, Func<int, string> editionOf)
    {
        // With 7 saves finished, the craft is interrupted (7 % 5 = 2). The location's last edition
        // is then (7 - 1 - 0) / 5 = 1, and the craft's (7 - 1 - 2) / 5 = 0.
        int last = (_savesFinished - 1 - (int)kind) / EndlessSaver.Kinds.Length;
        // Only the interrupted kind may be one edition ahead, as it may have been written before
        // its line was printed.
        bool isWhole = found == editionOf(last) || (Interrupted == $"{kind}" && found == editionOf(last + 1));
        Assert.True(isWhole, $"After a kill while saving the {Interrupted}, the {kind} is neither edition {last} nor the next.");
    }
}
