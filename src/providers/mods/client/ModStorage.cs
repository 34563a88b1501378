namespace Tarnwick.Providers.Mods;

/// <summary>What the client keeps on this machine for one game: who is signed in, what is subscribed, and the installed files.</summary>
public sealed class ModStorage
{
    private readonly string _root;

    /// <summary>An empty one, for a client that has not started.</summary>
    internal ModStorage() => (_root, State) = (Path.Combine(Host.DataFolder, "Mods"), new Stored());

    internal ModStorage(long gameId)
    {
        _root = Path.Combine(Host.DataFolder, "Mods", $"{gameId}");
        State = ModJson.Read<Stored>(StateFile) ?? new Stored();
    }

    /// <summary>0 where the machine cannot tell.</summary>
    public long FreeBytes
    {
        get
        {
            try
            {
                return new DriveInfo(Host.DataFolder).AvailableFreeSpace;
            }
            catch (Exception error) when (error is ArgumentException || error.IsDiskTrouble())
            {
                return 0;
            }
        }
    }

    internal Stored State { get; }

    private string StateFile => Path.Combine(_root, "state.json");

    public string InstallFolder(long modId, long fileId) => Path.Combine(_root, $"{modId}_{fileId}");

    internal void Save()
    {
        try
        {
            Directory.CreateDirectory(_root);
            ModJson.Write(StateFile, State);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Log.Warning($"{ModClient.LogPrefix}The list of mods could not be saved: {error.Message}");
        }
    }

    /// <summary>The folder appears whole or not at all, and an older revision goes only after it has.</summary>
    internal void Install(ModListing mod, Stream archive)
    {
        string unpacked = Path.Combine(_root, "unpacking");
        try
        {
            Delete(unpacked);
            ModArchive.Unpack(archive, unpacked);
            Delete(InstallFolder(mod.Id, mod.FileId));
            Directory.Move(unpacked, InstallFolder(mod.Id, mod.FileId));
        }
        finally
        {
            Delete(unpacked);
        }

        ModListing? older = State.Installed.GetValueOrDefault(mod.Id);
        State.Installed[mod.Id] = mod;
        Save();
        if (older is not null && older.FileId != mod.FileId)
            Delete(InstallFolder(mod.Id, older.FileId));
    }

    internal void Uninstall(Mod mod)
    {
        Delete(InstallFolder(mod.Id, mod.File.Id));
        State.Installed.Remove(mod.Id);
        Save();
    }

    private static void Delete(string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }

    internal sealed class Stored
    {
        /// <summary>The service's record as last seen. It has no account while nobody is signed in.</summary>
        public PlayerRecord Player { get; set; } = new();

        /// <summary>Kept apart from the player's, because subscribing needs no account.</summary>
        public HashSet<long> Subscriptions { get; init; } = [];

        public HashSet<long> Disabled { get; init; } = [];

        public Dictionary<long, ModListing> Installed { get; init; } = [];
    }
}
