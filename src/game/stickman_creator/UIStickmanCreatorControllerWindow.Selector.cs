/*
 * Fills the side list and acts on what is chosen there. A routine lists the items every few
 * seconds or on request, hands them to the panel only when they differ from those shown, and now
 * and then starts a search of the workshop, which asks for a refresh when it succeeds. Choices
 * arrive in SelectorOnChanged, which loads, downloads, deletes or explains, depending on what the
 * item carries. Deleting also asks for a refresh, so the list is read anew rather than edited in
 * place.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Providers.Mods;

// The list at the side: the player's own stickmen, those of installed mods, and recent ones from the workshop.
public sealed partial class UIStickmanCreatorControllerWindow
{
    private const float RefreshSeconds = 4.2f;
    private const float FetchSeconds = 60f;
    private const int FetchedMods = 100;

    private static readonly DateTime OldestListedMod = new(2025, 11, 11, 0, 0, 0, DateTimeKind.Utc);

    private bool _saveSelectorPanelForceUpdateIsRequested;
    private IReadOnlyList<Mod> _workshopMods = [];

    public static ModQuery MakeModioSearchFilter() => new() { PageSize = FetchedMods, Sort = ModSort.Downloads };

    public void BeginSaveSelectorPanelUpdateLoop() => StartRoutine(RefreshingSelector());

    private static bool IsStickman(Mod mod) => mod.Tags.Contains(ModTags.Stickman);

    private static async Task Subscribe(Mod mod)
    {
        if (await ModClient.Current.Subscribe(mod) is { } error)
            Log.Warning($"Failed to subscribe to mod \"{mod.Name}\": {error}");
        else
            Log.Info($"Mod \"{mod.Name}\" is subscribed and downloading.");
    }

    private void RequestSelectorRefresh() => _saveSelectorPanelForceUpdateIsRequested = true;

    private IEnumerator<Wait> RefreshingSelector()
    {
        // The fetch is due at once on the first pass and then at the first pass at least 60
        // seconds later. With unforced passes about 4.2 seconds apart and both clocks running
        // alike, that is the fifteenth, after some 63 seconds.
        for (float fetchDue = Clock.RealTime; ;)
        {
            // Cleared before the work, not after it: a search that finishes at once can set it
            // further down, and clearing it later would lose that request.
            _saveSelectorPanelForceUpdateIsRequested = false;
            List<UIStickmanSaveSelectorItem> items = ListItems();

            // Buttons are made anew only when something has changed: one replaced under the pointer would lose its click.
            if (!items.SequenceEqual(
                _saveSelectorPanel.Items, EqualityComparer<UIStickmanSaveSelectorItem>.Create((a, b) => a!.ShowsSameAs(b!))))
                _saveSelectorPanel.SetItems(items);

            if (Clock.RealTime >= fetchDue)
            {
                fetchDue = Clock.RealTime + FetchSeconds;
                FetchModPage().Unawaited();
            }

            float refreshDue = Clock.Time + RefreshSeconds;
            // One frame always passes, even when a refresh is already requested, so requests
            // cannot keep the loop turning within a single frame.
            yield return Wait.NextFrame;
            yield return Wait.Until(() => _saveSelectorPanelForceUpdateIsRequested || Clock.Time >= refreshDue);
        }
    }

    private List<UIStickmanSaveSelectorItem> ListItems()
    {
        List<StickmanMod> installed = StickmanDatabase.LoadSavesFromModioLocalDirectory();
        // A mod that is installed is no longer offered, which keeps it from being listed twice.
        // The check runs over all installed mods, including those without the stickman tag, which
        // are left out of the list below.
        IEnumerable<Mod> offered = _workshopMods.Where(mod =>
            IsStickman(mod) && !mod.IsOwn && mod.Listing.Published > OldestListedMod
            && !installed.Exists(known => known.InstalledMod.Id == mod.Id));
        // Order counts: RefreshingSelector compares position by position, so the same items in
        // another order make the buttons anew.
        return
        [
            .. StickmanDatabase.LoadSavesFromLocalDirectory().Select(UIStickmanSaveSelectorItem.From),
            .. installed.Where(mod => IsStickman(mod.InstalledMod)).Select(UIStickmanSaveSelectorItem.From),
            .. offered.Select(UIStickmanSaveSelectorItem.From),
        ];
    }

    private async Task FetchModPage()
    {
        // A search without a result keeps the mods of the last successful one.
        if ((await ModClient.Current.Search(MakeModioSearchFilter())).Value is not { } page)
            return;

        _workshopMods = page.Mods;
        RequestSelectorRefresh();
    }

    /// <summary>
    /// The order of the cases matters. A requested deletion comes first, because such an item may
    /// well have a save that would otherwise be loaded. A save is loaded whether or not it came
    /// with a mod, so a mod that reaches the next case has none. Only workshop mods that have
    /// neither failed with an error nor started loading are downloaded.
    /// </summary>
    private void SelectorOnChanged(ItemSelectorChangedEventArgs<UIStickmanSaveSelectorItem> choice)
    {
        UIStickmanSaveSelectorItem item = choice.Item;
        if (!choice.IsConfirmed || item.Status == StickmanModStatus.Deleting)
            return;

        if (item.IsDeletionRequested)
            AskToDelete(item);
        else if (item.Save is { } save)
            _unsavedWork.AskBefore(() => _controller.Load(save));
        else if (item.Mod is { } empty)
            Log.Info($"Mod \"{empty.InstalledMod.Name}\" doesn't have any stickmans in it.");
        else if (item.ModioMod?.File is { State: ModFileState.Failed, Error: { } error })
            ShowMessage(error.Message);
        else if (item is { ModioMod: { } mod, Status: not StickmanModStatus.Loading })
            Download(item, mod);
    }

    /// <summary>What came from the workshop can be had again, and goes at once.</summary>
    private void AskToDelete(UIStickmanSaveSelectorItem item)
    {
        // Lowered before asking, so that after a refusal the next click on the item loads it
        // instead of asking again.
        item.IsDeletionRequested = false;
        if (item is { ModioMod: null, Save: { } own })
            Show<UIBinaryOptionWindow>((Action)(() => Delete(item)), $"Delete \"{own.Name}\" for good?");
        else
            Delete(item);
    }

    private void Delete(UIStickmanSaveSelectorItem item)
    {
        // Set first, because SelectorOnChanged ignores clicks on an item that is being deleted.
        // The mod is tried before the save, since an item can carry both. An item with neither has
        // only its workshop subscription to end.
        item.SetStatus(StickmanModStatus.Deleting);
        if (item.Mod is { } mod)
            StickmanDatabase.Delete(mod);
        else if (item.Save is { } save)
            StickmanDatabase.Delete(save);
        else if (item.ModioMod is { } failed)
            ModClient.Current.Unsubscribe(failed).Unawaited();
        RequestSelectorRefresh();
    }

    private static void Download(UIStickmanSaveSelectorItem item, Mod mod)
    {
        // This status keeps a second click from subscribing again.
        item.SetStatus(StickmanModStatus.Loading);
        Log.Info($"Mod \"{mod.Name}\" is put in download queue.");
        Subscribe(mod).Unawaited();
    }
}
