/*
 * Brings each mod's files in line with what is wanted, one mod at a time. Schedule adds a mod to
 * _queue and starts WorkThroughQueue unless BusyMod shows that the loop runs already. Settle then
 * compares _unwanted and the installed revision with the listing, and downloads, removes or does
 * nothing. Its steps run through Operate, which reports them. The loop gives frames back to the
 * game, so IsWanted is asked again along the way.
 */
namespace Tarnwick.Providers.Mods;

// Downloads, installs and removes mods, one at a time.
public sealed partial class ModClient
{
    /// <summary>A download is read in this many slices, one a frame, so that a large one does not hold up the game.</summary>
    private const int Slices = 48;

    private readonly List<Mod> _queue = [];

    /// <summary>The mods whose files are to go, or not to come.</summary>
    private readonly HashSet<long> _unwanted = [];

    public event Action<Mod, ModOperation, ModOperationPhase>? OperationReported;

    public event Action<Mod>? FileStateChanged;

    /// <summary>The mod that an operation is running on.</summary>
    public Mod? BusyMod { get; private set; }

    public int PendingOperations => _queue.Count + (BusyMod is null ? 0 : 1);

    private static ModFileState RestingState(Mod mod) => mod.File.InstalledId is null ? ModFileState.None : ModFileState.Installed;

    /// <summary>
    /// For a mod on its way, clearing the mark is enough, because the running work asks IsWanted
    /// again. One marked Uninstalling is queued even if current: Settle finds nothing to fetch and
    /// restores Installed.
    /// </summary>
    private void Enqueue(Mod mod)
    {
        _unwanted.Remove(mod.Id);
        bool isCurrent = mod.File.InstalledId == mod.Listing.FileId && mod.File.State == ModFileState.Installed;
        if (!isCurrent && !mod.File.IsOnItsWay)
            Schedule(mod, ModFileState.Queued);
    }

    private void Schedule(Mod mod, ModFileState state)
    {
        // A mod waits at most once, but the busy one has left the list and may be queued again.
        if (!_queue.Contains(mod))
            _queue.Add(mod);

        mod.File.Error = null;
        SetState(mod, state);
        if (BusyMod is null)
            WorkThroughQueue().Unawaited();
    }

    private void Withdraw(Mod mod)
    {
        _queue.Remove(mod);
        SetState(mod, RestingState(mod));
    }

    private async Task WorkThroughQueue()
    {
        while (_queue.Count > 0)
        {
            // Set before the first wait, so that a Schedule during it starts no second loop.
            Mod mod = BusyMod = _queue[0];
            _queue.RemoveAt(0);
            try
            {
                await Wait.NextFrame;
                await Settle(mod);
            }
            finally
            {
                BusyMod = null;
            }
        }
    }

    private bool IsWanted(Mod mod) => IsStarted && !_unwanted.Contains(mod.Id);

    /// <summary>Brings the files to what is wanted now, which may have changed since the mod was queued.</summary>
    private async Task Settle(Mod mod)
    {
        bool fetches = IsWanted(mod) && mod.File.InstalledId != mod.Listing.FileId;
        ModError? error = fetches ? await DownloadAndInstall(mod) : null;
        // Stop makes every mod unwanted as well, so without the IsStarted test it would delete
        // installed files.
        if (IsStarted && !IsWanted(mod) && mod.File.InstalledId is not null)
            error = await Remove(mod);

        // A mod queued again meanwhile keeps its new state, and a real failure keeps Failed.
        if (error is null or { IsSilent: true })
            SetState(mod, _queue.Contains(mod) ? mod.File.State : RestingState(mod));

        // The service has counted the download, and the subscriber who came or went.
        Fetch(mod.Id).Unawaited();
    }

    private async Task<ModError?> DownloadAndInstall(Mod mod)
    {
        using var archive = new MemoryStream();
        // Adopt may replace mod.Listing during the download, so this one names the revision for
        // both Storage.Install and InstalledId.
        ModListing listing = mod.Listing;
        if (await Operate(mod, ModOperation.Download, ModFileState.Downloading, () => Download(mod, archive)) is { } error)
            return error;

        SetState(mod, ModFileState.Downloaded);
        (ModOperation operation, ModFileState state) = mod.File.InstalledId is null
            ? (ModOperation.Install, ModFileState.Installing)
            : (ModOperation.Update, ModFileState.Updating);
        return await Operate(mod, operation, state, async () =>
        {
            await Wait.NextFrame;
            // The mod may have been dropped during that frame. Nothing waits from here until
            // InstalledId is set.
            if (!IsWanted(mod))
                return new ModError(ModErrorCode.Cancelled);

            Storage.Install(listing, archive);
            mod.File.InstalledId = listing.FileId;
            return null;
        });
    }

    private Task<ModError?> Remove(Mod mod) => Operate(mod, ModOperation.Uninstall, ModFileState.Uninstalling, () =>
    {
        // Must come before InstalledId is cleared: the folder is found through File.Id, which then
        // falls back to the revision on offer.
        Storage.Uninstall(mod);
        mod.File.InstalledId = null;
        return Task.FromResult<ModError?>(null);
    });

    private async Task<ModError?> Download(Mod mod, MemoryStream archive)
    {
        if (Storage.FreeBytes is > 0 and var free && free < mod.Listing.InstalledBytes)
            return new ModError(ModErrorCode.NoSpace);

        (Stream? source, ModError? error) = await Ask(() => server.OpenArchive(mod.Id));
        using Stream? stream = source;
        if (stream is null)
            return error;

        (byte[] slice, float began) = (new byte[stream.Length / Slices + 1], Clock.RealTime);
        // The 1 added to the slice keeps it from being empty, when Read would return 0 as at the
        // end. For 4800 bytes the slice is 101, so full reads give 47 of 101 and one of 53.
        while (IsWanted(mod) && stream.Read(slice) is > 0 and var count)
        {
            archive.Write(slice, 0, count);
            await Wait.NextFrame;
            mod.File.Progress = (float)archive.Length / stream.Length;
            mod.File.BytesPerSecond = (long)(archive.Length / Math.Max(Clock.RealTime - began, 1e-3f));
            mod.AnnounceChange();
        }

        // The loop also ends when the mod is dropped, and part of an archive must not be
        // installed.
        return IsWanted(mod) ? null : new ModError(ModErrorCode.Cancelled);
    }

    /// <summary>Runs one operation between its reports.</summary>
    private async Task<ModError?> Operate(Mod mod, ModOperation operation, ModFileState state, Func<Task<ModError?>> work)
    {
        Announce(mod, operation, ModOperationPhase.Checking);
        SetState(mod, state);
        Announce(mod, operation, ModOperationPhase.Started);
        ModError? error = await Attempt(work);
        // Only a failure sets a state here. After success or cancelling, DownloadAndInstall or
        // Settle sets the next one.
        if (error is { IsSilent: false })
        {
            Log.Warning($"{LogPrefix}{operation} of \"{mod.Name}\" failed: {error}");
            mod.File.Error = error;
            SetState(mod, ModFileState.Failed);
        }

        ModOperationPhase phase = error is null ? ModOperationPhase.Completed
            : error.IsSilent ? ModOperationPhase.Cancelled
            : ModOperationPhase.Failed;
        Announce(mod, operation, phase);
        return error;
    }

    /// <summary>
    /// Exceptions other than these pass through to WorkThroughQueue, whose finally block still
    /// clears BusyMod.
    /// </summary>
    private static async Task<ModError?> Attempt(Func<Task<ModError?>> work)
    {
        try
        {
            return await work();
        }
        catch (Exception error) when (error is InvalidDataException or NotSupportedException || error.IsDiskTrouble())
        {
            return new ModError(error.IsDiskTrouble() ? ModErrorCode.Storage : ModErrorCode.BadArchive, error.Message);
        }
    }

    private void Announce(Mod mod, ModOperation operation, ModOperationPhase phase) =>
        Log.Guard(() => OperationReported?.Invoke(mod, operation, phase));

    private void SetState(Mod mod, ModFileState state)
    {
        if (mod.File.State == state)
            return;

        (mod.File.State, mod.File.BytesPerSecond) = (state, 0);
        mod.File.Progress = state is ModFileState.Queued or ModFileState.Downloading ? 0f : 1f;
        Log.Guard(() => FileStateChanged?.Invoke(mod));
        mod.AnnounceChange();
    }
}
