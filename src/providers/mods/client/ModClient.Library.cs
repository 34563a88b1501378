namespace Tarnwick.Providers.Mods;

// Subscriptions, and the mods that are installed.
public sealed partial class ModClient
{
    private const int MostNeeded = 16;

    /// <summary>
    /// Whether the player may switch an installed mod off. A game that ignores <see cref="Mod.IsEnabled"/> leaves this unset.
    /// </summary>
    public bool OffersDisabling { get; set; }

    /// <summary>In the order of their ids.</summary>
    public IReadOnlyList<Mod> InstalledMods =>
        [.. _mods.Values.Where(mod => mod.File is { InstalledId: not null, State: not ModFileState.Uninstalling }).OrderBy(mod => mod.Id)];

    /// <param name="modId">In decimal digits, as descriptors hold it.</param>
    public bool IsInstalled(string? modId) => long.TryParse(modId, out long id) && InstalledMods.Any(mod => mod.Id == id);

    /// <summary>Of what is installed it takes the listing that came with the files, since one from a search may lack the sizes.</summary>
    public long DiskUsage(bool withQueued) => _mods.Values
        .Where(mod => mod.File.InstalledId is not null || (withQueued && mod.File.IsOnItsWay))
        .Sum(mod => (Storage.State.Installed.GetValueOrDefault(mod.Id) ?? mod.Listing).InstalledBytes);

    /// <summary>Subscribes to the mod and to all that it needs, unless that is very much. Downloading and installing follow by themselves.</summary>
    public async Task<ModError?> Subscribe(Mod mod)
    {
        List<long> wanted = [mod.Id];
        List<Mod> found = [];
        for (int next = 0; next < wanted.Count; next++)
        {
            (Mod? needed, ModError? missing) = await Fetch(wanted[next]);
            if (needed is null)
                return missing;

            found.Add(needed);
            wanted.AddRange([.. needed.Listing.Dependencies.Except(wanted)]);
            if (wanted.Count > MostNeeded + 1)
                return new ModError(ModErrorCode.NeedsTooMuch);
        }

        // What is needed comes first, so that a mod is never installed before it can be played.
        foreach (Mod needed in Enumerable.Reverse(found))
        {
            if (await SetSubscribed(needed, true) is { } error)
                return error;

            Enqueue(needed);
        }

        return null;
    }

    /// <summary>Its files are removed afterwards.</summary>
    public async Task<ModError?> Unsubscribe(Mod mod)
    {
        ModError? error = await SetSubscribed(mod, false);
        if (error is null)
            Uninstall(mod);

        return error;
    }

    /// <summary>Removes the files. A mod that is still subscribed comes back at the next start.</summary>
    public void Uninstall(Mod mod)
    {
        _unwanted.Add(mod.Id);
        if (mod.File.InstalledId is not null)
            Schedule(mod, ModFileState.Uninstalling);
        else if (BusyMod != mod)
            Withdraw(mod);
    }

    /// <summary>Tries again what failed.</summary>
    public Task<ModError?> Retry(Mod mod) => Subscribe(mod);

    public void SetEnabled(Mod mod, bool isEnabled)
    {
        Storage.State.Disabled.SetHolds(mod.Id, !isEnabled);
        Storage.Save();
        mod.AnnounceChange();
    }

    private async Task<ModError?> SetSubscribed(Mod mod, bool isSubscribed)
    {
        if (!IsStarted)
            return new ModError(ModErrorCode.NotStarted);

        if (IsSignedIn && await AskAsUser(() => server.SetSubscribed(mod.Id, isSubscribed)) is { } error)
            return error;

        Storage.State.Subscriptions.SetHolds(mod.Id, isSubscribed);
        Storage.Save();
        mod.AnnounceChange();
        return null;
    }

    private void FindInstalled()
    {
        foreach (ModListing listing in Storage.State.Installed.Values.OfType<ModListing>())
        {
            Mod mod = Adopt(listing);
            bool isWhole = Directory.Exists(Storage.InstallFolder(listing.Id, listing.FileId));
            if (isWhole)
                (mod.File.InstalledId, mod.File.State) = (listing.FileId, ModFileState.Installed);

            Announce(mod, ModOperation.Scan, isWhole ? ModOperationPhase.Completed : ModOperationPhase.Failed);
        }
    }

    private async Task FetchSubscriptions()
    {
        foreach (long id in Storage.State.Subscriptions.ToList())
        {
            if (_mods.GetValueOrDefault(id)?.File.InstalledId is null && (await Fetch(id)).Value is { IsSubscribed: true } mod)
                Enqueue(mod);
        }
    }
}
