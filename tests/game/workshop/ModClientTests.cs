/*
 * Tests the mod client against a mod server that is a plain folder on disk. StartWithUpload starts
 * a game, signs in and publishes one small mod; the tests then change the server's files through
 * FileOf to play a broken, changed or slow server. Client calls are completed with game.Finish,
 * but a subscription only starts the download, so tests go on running the game until the mod's
 * file reaches the state they need.
 */
namespace Tarnwick.Gameplay.Tests;

using System.IO.Compression;
using CodeBase.Infrastructure.Services;
using CodeBase.UI;
using Tarnwick.Providers;
using Tarnwick.Providers.Mods;

public sealed class ModClientTests
{
    /// <summary>
    /// Looked up anew at each use, so a test never holds on to an old client across a stop and
    /// start.
    /// </summary>
    private static ModClient Client => ModClient.Current;

    private static FolderModServer Server => (FolderModServer)OutsideServices.Current.Mods;

    [Theory]
    [InlineData("../escaped.txt", 10)]
    [InlineData("deep/../../escaped.txt", 10)]
    [InlineData("..\\escaped.txt", 10)]
    [InlineData("/tmp/escaped.txt", 10)]
    [InlineData("bomb.bin", 257 * 1024 * 1024)]
    public void AnArchiveThatEscapesOrSwellsIsNotInstalled(string entry, int bytes)
    {
        using PlayedGame game = StartWithUpload(out Mod mod);
        // Opening a zip in Create mode fails if the file exists, so the published archive has to
        // go first.
        File.Delete(FileOf(mod, "files.zip"));
        using (ZipArchive archive = ZipFile.Open(FileOf(mod, "files.zip"), ZipArchiveMode.Create))
        using (Stream stream = archive.CreateEntry(entry, CompressionLevel.Fastest).Open())
            stream.Write(new byte[bytes]);

        game.Finish(Client.Subscribe(mod));
        game.RunUntil(() => mod.File.State == ModFileState.Failed);
        Assert.Equal(ModErrorCode.BadArchive, mod.File.Error!.Code);
        Assert.Empty(Client.InstalledMods);
        // The search covers all subfolders, so a partly unpacked file or a leftover download would
        // fail the test too.
        Assert.Equal(
            ["state.json"],
            Directory.GetFiles(Path.Combine(game.DataFolder, "Mods"), "*", SearchOption.AllDirectories).Select(Path.GetFileName));
    }

    [Fact]
    public void ADownloadIsReportedCancelledRetriedAndUpdated()
    {
        using PlayedGame game = StartWithUpload(out Mod mod);
        (List<string> reports, List<string> analytics) = ([], []);
        Client.OperationReported += (_, operation, phase) => reports.Add($"{operation} {phase}");
        game.Service<AnalyticsService>().OnEventSended += (line, _) => analytics.Add(line);

        game.Finish(Client.Subscribe(mod));
        // Waiting for some progress makes sure that the cancellation hits a running download and
        // not a queued one.
        game.RunUntil(() => mod.File.Progress > 0f);
        game.Finish(Client.Unsubscribe(mod));
        game.RunUntil(() => mod.File.State == ModFileState.None);
        Assert.Equal(["Download Checking", "Download Started", "Download Cancelled"], reports);

        game.Finish(Client.Subscribe(mod));
        game.RunUntil(() => mod.File.State == ModFileState.Installed);
        Assert.Equal(3, analytics.Count(line => line.Contains("mod_download")));
        string firstRevision = ModioUtility.GetPath(mod);

        string listing = File.ReadAllText(FileOf(mod, "mod.json"));
        // Renaming the key hides the installed size from the client, and the usage must still come
        // to the 19 bytes of notes.txt.
        File.WriteAllText(FileOf(mod, "mod.json"), listing.Replace("\"InstalledBytes\"", "\"Unknown\""));
        game.Finish(Client.Fetch(mod.Id));
        Assert.Equal("Some text to share.".Length, Client.DiskUsage(withQueued: true));

        // This starts again from the untouched listing, and the new file number alone must trigger
        // the update. Replace does nothing if its text is not found, so these strings have to
        // match the server's JSON exactly, spaces included.
        File.WriteAllText(FileOf(mod, "mod.json"), listing.Replace("\"FileId\": 1", "\"FileId\": 2"));
        game.Finish(Client.Fetch(mod.Id));
        game.RunUntil(() => reports.Contains("Update Completed"));
        Assert.False(Directory.Exists(firstRevision));
        Assert.Equal("Some text to share.", File.ReadAllText(Path.Combine(ModioUtility.GetPath(mod), "notes.txt")));
    }

    [Fact]
    public void AStrangersBrokenListingIsSkipped()
    {
        using PlayedGame game = StartWithUpload(out Mod mod);
        // Derived from the good listing before the loop overwrites it: valid JSON whose only
        // oddity is a name of 65,536 letters.
        string endless = File.ReadAllText(FileOf(mod, "mod.json")).Replace("Notes", new string('N', 65_536));
        foreach (string listing in (string[])["", "null", "{}", """{ "Id": 1, "Name": null, "Creator": null }""", "[[[", endless])
        {
            File.WriteAllText(FileOf(mod, "mod.json"), listing);
            Assert.DoesNotContain(mod, game.Finish(Client.Search(new ModQuery { PageSize = 100 })).Value!.Mods);
            Assert.Equal(ModErrorCode.ModNotFound, game.Finish(Client.Subscribe(mod))?.Code);
        }
    }

    [Fact]
    public void WhatOthersPutIntoTheFolderHoldsNothingUp()
    {
        using PlayedGame game = StartWithUpload(out Mod mod);
        string victim = Path.Combine(game.DataFolder, "diary.txt");
        File.WriteAllText(victim, "Dear diary");
        string records = Path.Combine(Server.Folder, $"{ModioDebugHelper.ReleaseGameId}", "players");
        // The link sits where the temporary file for the user's record would go. Writing through
        // it would overwrite the diary.
        File.CreateSymbolicLink(Path.Combine(records, $"{Client.User!.Id}.json.tmp"), victim);
        Assert.Null(game.Finish(Client.Rate(mod, ModRating.Positive)));
        Assert.Equal("Dear diary", File.ReadAllText(victim));

        Directory.CreateDirectory(Path.Combine(Path.GetDirectoryName(FileOf(mod, ""))!, "..", $"{int.MaxValue}"));
        Mod next = Publish("More notes");
        Assert.Equal(mod.Id + 1, next.Id);

        File.Delete(FileOf(mod, "files.zip"));
        // Reading /dev/zero never ends, so the copy must be given up. The second mod waits behind
        // it in the queue and must still be installed.
        File.CreateSymbolicLink(FileOf(mod, "files.zip"), "/dev/zero");
        game.Finish(Client.Subscribe(mod));
        game.Finish(Client.Subscribe(next));
        game.RunUntil(() => next.File.State == ModFileState.Installed);
        Assert.Equal(ModFileState.Failed, mod.File.State);

        // Seventeen needs are more than the client accepts, and it must refuse before downloading
        // anything for them.
        string needs = string.Join(',', Enumerable.Range(1, 17)), listing = File.ReadAllText(FileOf(next, "mod.json"));
        AtomicFile.WriteText(FileOf(next, "mod.json"), listing.Replace("\"Dependencies\": []", $"\"Dependencies\": [{needs}]"));
        Assert.Equal(ModErrorCode.NeedsTooMuch, game.Finish(Client.Subscribe(next))?.Code);

        // Whoever has the second one must not take the third for it.
        Directory.Delete(FileOf(next, ""), recursive: true);
        Assert.Equal(next.Id + 1, Publish("Other notes").Id);

        Mod Publish(string name) => game.Finish(Client.Publish(new ModDraft(name, Path.Combine(game.DataFolder, "Staged")))).Value!;
    }

    [Fact]
    public void InstalledModsAndTheUserOutliveARestartButNotAChangeOfEnvironment()
    {
        using PlayedGame game = StartWithUpload(out Mod mod);
        game.Finish(Client.Subscribe(mod));
        game.RunUntil(() => mod.File.State == ModFileState.Installed);

        game.Finish(Client.Stop());
        Assert.Empty(Client.InstalledMods);
        // The server stops answering, so the user and the installed mod can only come from what
        // was saved locally.
        Server.Misbehaviour = Misbehaviour.Stalls;
        game.Finish(Client.Start());
        Assert.True(Client is { IsSignedIn: true, InstalledMods: [{ Name: "Notes", IsSubscribed: true }] });

        // Released and test environments keep separate state, so the same start now finds neither
        // a user nor mods.
        game.Finish(ModioDebugHelper.SetTestSpace(null));
        game.Finish(Client.Start());
        Assert.True(ModioDebugHelper.IsTestSpace && Client is { IsSignedIn: false, InstalledMods: [] });
    }

    [Fact]
    public void SigningInAgainSubscribesToWhatIsInstalled()
    {
        using PlayedGame game = StartWithUpload(out Mod mod);
        game.Finish(Client.Subscribe(mod));
        game.RunUntil(() => mod.File.State == ModFileState.Installed);
        game.Service<ModIOService>().LogoutUser();
        Assert.False(mod.IsSubscribed);

        // Nothing calls Subscribe here; signing in has to restore the subscription from the
        // installed files.
        game.SignInToWorkshop();
        game.RunUntil(() => mod.IsSubscribed);
    }

    /// <summary>
    /// Counts up to 10,000 are written out and shortened from 10,001 on, in steps of 1,000. Sizes
    /// divide by 1,024 and start at KB: 1,536,000 / 1,024 / 1,024 = 1.46 MB. Half a trillion
    /// already counts as 0.5T.
    /// </summary>
    [Theory]
    [InlineData(10_000, "10,000", "9.77 KB")]
    [InlineData(10_001, "10k", "9.77 KB")]
    [InlineData(512, "512", "0.50 KB")]
    [InlineData(123_456, "123.5k", "120.56 KB")]
    [InlineData(1_536_000, "1.54M", "1.46 MB")]
    [InlineData(500_000_000_000, "0.5T", "465.66 GB")]
    [InlineData(0, "0", "0.00 KB")]
    public void CountsAndSizesAreAbbreviated(long value, string count, string size) =>
        Assert.Equal((count, size), (WorkshopFormats.Number(value, NumberStyle.Abbreviated), WorkshopFormats.WithUnit(value)));

    /// <summary>
    /// Points at the server's copy, not the installed one. An empty name gives the mod's own
    /// folder.
    /// </summary>
    private static string FileOf(Mod mod, string name) =>
        Path.Combine(Server.Folder, $"{ModioDebugHelper.ReleaseGameId}", "mods", $"{mod.Id}", name);

    /// <summary>
    /// The caller owns the returned game and must dispose it. The staged folder stays in place, so
    /// further mods can be published from it.
    /// </summary>
    private static PlayedGame StartWithUpload(out Mod mod)
    {
        var game = PlayedGame.Start();
        game.SignInToWorkshop();
        string folder = Path.Combine(game.DataFolder, "Staged");
        AtomicFile.WriteText(Path.Combine(folder, "notes.txt"), "Some text to share.");
        mod = game.Finish(Client.Publish(new ModDraft("Notes", folder))).Value!;
        return game;
    }
}
