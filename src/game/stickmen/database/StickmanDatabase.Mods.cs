/*
 * Keeps a StickmanMod for each installed mod that a scan has met, and follows the mod client's
 * operations. LoadSavesFromModioLocalDirectory fills ModIdToModDictionary through Scan, and
 * IsModValid and Delete rely on it. InstallationMananagerOnEvent maintains PendingOperations,
 * which IsDeleting and IsDownloading read, and sends failures that hint at a deleted mod to a
 * delayed check that may unsubscribe. ForgetMods puts all this state back to its start.
 */
using Tarnwick.Providers.Mods;

public static partial class StickmanDatabase
{
    // In real seconds. The extra cooldown differs from check to check, so that mods that failed together are not asked about
    // together again.
    private const float ModCheckBaseCooldown = 300f;
    private const float ModCheckCooldownStep = 5f;
    private const float ModCheckMaxExtraCooldown = 60f;
    private const float ModCheckGlobalCooldown = 0.5f;

    /// <summary>
    /// Keyed by mod id. Mods without a readable stickman are kept too, with an empty Saves list, so
    /// later scans do not read their folders again.
    /// </summary>
    private static readonly Dictionary<long, StickmanMod> ModIdToModDictionary = [];
    /// <summary>
    /// A list and not a set: if the same operation starts twice, it must end twice before it stops
    /// counting as pending.
    /// </summary>
    private static readonly List<(long ModId, ModOperation Operation)> PendingOperations = [];
    /// <summary>
    /// Maps a mod id to the real time before which another failure of that mod is ignored.
    /// </summary>
    private static readonly Dictionary<long, float> _modCheckCooldowns = [];
    private static float _modCheckExtraCooldown;
    /// <summary>
    /// The latest booked turn, which may lie in the future.
    /// </summary>
    private static float _lastModCheckTime = float.MinValue;

    /// <summary>One entry for every installed mod, whether or not a stickman is in it.</summary>
    public static List<StickmanMod> LoadSavesFromModioLocalDirectory()
    {
        Log.Info("Scanning installed mods.");
        int knownBefore = ModIdToModDictionary.Count;
        // Delete drops a mod's entry before the uninstall is done. Without this filter, a scan in
        // between would add the entry again.
        List<StickmanMod> mods = [.. ModClient.Current.InstalledMods.Where(mod => !IsDeleting(mod)).Select(Scan)];
        // Scan only adds entries, so a higher count means a new mod, and a scan that meets only
        // known mods raises nothing.
        if (ModIdToModDictionary.Count > knownBefore)
            Changed?.Invoke();
        return mods;
    }

    public static List<string> GetInstalledModsDirectoriesPaths() => [.. ModClient.Current.InstalledMods.Select(ModioUtility.GetPath)];

    public static bool IsDeleting(Mod mod) => PendingOperations.Contains((mod.Id, ModOperation.Uninstall));

    public static bool IsDownloading(Mod mod) => PendingOperations.Contains((mod.Id, ModOperation.Install));

    public static bool IsModDownloaded(Mod mod) => ModClient.Current.InstalledMods.Any(installed => installed.Id == mod.Id);

    /// <summary>
    /// Also false for an installed mod that no scan has met yet.
    /// </summary>
    public static bool IsModValid(Mod mod) => ModIdToModDictionary.GetValueOrDefault(mod.Id) is { Saves.Count: > 0 };

    public static void Delete(StickmanMod mod)
    {
        // Removing the entry first makes a second call for the same mod end here.
        if (!ModIdToModDictionary.Remove(mod.InstalledMod.Id))
            return;

        ModClient.Current.Unsubscribe(mod.InstalledMod).Unawaited();
        ModClient.Current.Uninstall(mod.InstalledMod);
    }

    public static void DeleteInstalledMods()
    {
        // Walks a copy, because the calls in the loop may change the client's own list.
        foreach (Mod mod in ModClient.Current.InstalledMods.ToList())
        {
            if (ModIdToModDictionary.TryGetValue(mod.Id, out StickmanMod? known))
                Delete(known);
            else
                ModClient.Current.Unsubscribe(mod).Unawaited();
        }
    }

    private static StickmanMod Scan(Mod mod)
    {
        string folder = ModioUtility.GetPath(mod);
        Log.Info($"Scanning mod at {folder}");
        if (ModIdToModDictionary.TryGetValue(mod.Id, out StickmanMod? known))
            return known;

        // Stored before the folder is read, so a mod whose stickman fails to load still gets an
        // entry. The selector shows it as LoadingError.
        StickmanMod found = ModIdToModDictionary[mod.Id] = new StickmanMod(mod);
        if (StickmanSave.IsValidSaveDirectory(folder) && StickmanSave.LoadFromDirectory(folder).Save is { } save)
        {
            save.Mod = mod;
            found.Saves.Add(save);
            Log.Info($"Successfully loaded new stickman save from {mod.Name}.");
        }

        return found;
    }

    private static void InstallationMananagerOnEvent(Mod mod, ModOperation operation, ModOperationPhase phase)
    {
        if (operation == ModOperation.Download)
            Log.Info($"Mod Installation Manager Event: Mod \"{mod.Name}\", Type: {operation}, Phase: {phase}");

        if (phase == ModOperationPhase.Started)
            PendingOperations.Add((mod.Id, operation));
        else if (phase != ModOperationPhase.Checking)
            PendingOperations.Remove((mod.Id, operation));

        // Without an error the code is null and matches none of these.
        bool mayBeGone = mod.File.Error?.Code
            is ModErrorCode.ResourceNotFound or ModErrorCode.FileNotFound or ModErrorCode.ModNotFound or ModErrorCode.ModDeleted;
        if (phase == ModOperationPhase.Failed && mayBeGone)
            HandleFailedModOperationDelayed(mod).Unawaited();
    }

    private static async Task HandleFailedModOperationDelayed(Mod mod)
    {
        float now = Clock.RealTime;
        // A mod with no entry reads as 0, so its first failure goes through.
        if (now < _modCheckCooldowns.GetValueOrDefault(mod.Id))
            return;

        // With an extra of 5, a failure at 1000 blocks the mod until 1305.
        _modCheckCooldowns[mod.Id] = now + ModCheckBaseCooldown + _modCheckExtraCooldown;
        // The extra runs 0, 5, 10 and so on up to 60, then starts again at 0.
        _modCheckExtraCooldown = _modCheckExtraCooldown < ModCheckMaxExtraCooldown ? _modCheckExtraCooldown + ModCheckCooldownStep : 0f;

        // The turn is booked before the wait, so that failures which arrive together queue up.
        _lastModCheckTime = MathF.Max(now, _lastModCheckTime + ModCheckGlobalCooldown);
        // Three mods that fail at 100 after a quiet time get the turns 100, 100.5 and 101, and so
        // wait 0, 0.5 and 1 second.
        await Wait.RealSeconds(_lastModCheckTime - now);
        await CheckIfModDeletedAndUnsubscribe(mod);
    }

    /// <summary>
    /// Asks the client about the mod itself, since a failed file operation does not prove it is
    /// gone. Only ModNotFound or ModDeleted ends the subscription; any other error, such as a lost
    /// connection, keeps it.
    /// </summary>
    private static async Task CheckIfModDeletedAndUnsubscribe(Mod mod)
    {
        string subject = $"Mod \"{mod.Name}\" (ID: {mod.Id})";
        switch ((await ModClient.Current.Fetch(mod.Id)).Error)
        {
            case null:
                Log.Info($"{subject} download failed with 404 but the mod still exists on mod.io. It may be temporarily unavailable.");
                break;
            case { Code: ModErrorCode.ModNotFound or ModErrorCode.ModDeleted }:
                Log.Warning($"{subject} has been deleted from mod.io. Auto-unsubscribing.");
                await ModClient.Current.Unsubscribe(mod);
                break;
            case var error:
                Log.Info($"{subject} download failed but mod status check returned: {error}. Keeping subscription.");
                break;
        }
    }

    private static void ForgetMods()
    {
        ModIdToModDictionary.Clear();
        PendingOperations.Clear();
        _modCheckCooldowns.Clear();
        (_modCheckExtraCooldown, _lastModCheckTime) = (0f, float.MinValue);
    }
}
