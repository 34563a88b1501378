/*
 * Checks that the mod client copes with a damaged file among its own. Prepare publishes, rates and
 * installs a mod, then keeps the bytes of the files that this left. Feed relies on what Prepare
 * stored: it stops the client, puts the kept files back with one of them spoilt, starts the
 * client, and goes through search, picture, reinstallation and the listings. Its result tells
 * whether the mod was found and ended up installed.
 */
namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Providers.Mods;

/// <summary>The workshop's folder and the list of installed mods: a mod is searched for, pictured, installed and listed.</summary>
internal sealed class WorkshopRoute : FileRoute
{
    /// <summary>
    /// Contents by full path, read only after the mod was installed, so that its files are among
    /// them.
    /// </summary>
    private Dictionary<string, byte[]> _sound = [];
    private long _modId;

    private static ModClient Client => ModClient.Current;

    protected override void Prepare()
    {
        string folder = Path.Combine(Game.DataFolder, "Upload");
        Put(Path.Combine(folder, SoundFiles.CraftName), SoundFiles.Utf8(SoundFiles.Craft(Mutator)));
        Game.SignInToWorkshop();
        var draft = new ModDraft(SoundFiles.Name, folder) { Tags = [ModTags.Craft], LogoPng = SoundFiles.Png };
        Mod mod = Game.Finish(Client.Publish(draft)).Value!;
        _modId = mod.Id;
        Game.Finish(Client.Rate(mod, ModRating.Positive));
        Install(mod);
        _sound = ((string[])["Workshop", "Mods"])
            .SelectMany(name => Directory.GetFiles(Path.Combine(Game.DataFolder, name), "*", SearchOption.AllDirectories))
            .ToDictionary(path => path, File.ReadAllBytes);
    }

    protected override bool Feed()
    {
        Game.Finish(Client.Stop());
        foreach ((string path, byte[] bytes) in _sound)
            Put(path, bytes);
        // Sorted, since neither the file system nor a dictionary promises an order, and the same
        // draw should pick the same file.
        string spoilt = Mutator.Any([.. _sound.Keys.Where(path => Path.GetFileName(path) != SoundFiles.CraftName).Order()]);
        Put(spoilt, Spoil(spoilt));

        // One bad file must not keep the client from starting.
        Assert.Null(Game.Finish(Client.Start()));
        ModPage<Mod>? found = Game.Finish(Client.Search(new ModQuery { Text = SoundFiles.Name })).Value;
        Assert.NotNull(found);
        Client.SearchLibrary(new ModQuery { Text = "a" });
        Client.DiskUsage(withQueued: true);
        if (Mutator.OneIn(8))
            VisitTheStore();
        if (found.Mods.FirstOrDefault(mod => mod.Id == _modId) is not { } mod)
            return false;

        Game.Finish(Client.FetchPicture(mod, PictureSize.Small));
        Game.Finish(Client.Unsubscribe(mod));
        Game.RunUntil(() => Client.PendingOperations == 0);
        // Kept until the end, so that the listings below run whether or not the mod could be
        // installed again.
        bool isInstalled = Install(mod);
        Files.GetModioVehicleSaveFiles().ForEach(craft => Game.Finish(craft.LoadIcon()));
        Files.GetAllMapEditorInstalledSaveFiles();
        StickmanDatabase.LoadSavesFromModioLocalDirectory();
        return isInstalled;
    }

    private byte[] Spoil(string path) => Path.GetExtension(path) switch
    {
        ".png" => Mutator.Picture(_sound[path]),
        ".zip" => Mutator.Archive(
            (SoundFiles.CraftName, SoundFiles.Utf8(SoundFiles.Craft(Mutator))), (VehicleCraftSaveFile.PreviewFileName, SoundFiles.Png)),
        _ => Mutator.Json(System.Text.Encoding.UTF8.GetString(_sound[path])),
    };

    /// <summary>
    /// Reads the state only when no operation is pending. A failed installation is allowed, but
    /// only with an error from the subscription or from the mod's file.
    /// </summary>
    private bool Install(Mod mod)
    {
        ModError? error = Game.Finish(Client.Subscribe(mod));
        Game.RunUntil(() => Client.PendingOperations == 0);
        bool isInstalled = mod.File.State == ModFileState.Installed;
        Assert.True(isInstalled || (error ?? mod.File.Error) is not null, "The mod is not installed, and nothing says why.");
        return isInstalled;
    }

    private void VisitTheStore()
    {
        Game.OpenStore();
        Game.TypeInto("Search", "sam");
        Game.RunFrames(6);
        if (Game.Sees(SoundFiles.Name))
            Game.Click(SoundFiles.Name);
        Game.RunFrames(6);
        Enter(SceneTag.MainMenu);
    }
}
