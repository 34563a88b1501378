/*
 * Keeps a row of tag toggles and the default search in step, in both directions. When the client
 * has started, UpdateTags fetches the tags and rebuilds the row, with an extra toggle for no tag
 * at all. A toggle that goes on sends its tag to the search through ApplyFilter, while an update
 * of the search sets the toggles through FollowSearch. The toggles themselves hold the choice, so
 * they must be set before ApplyFilter reads them.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>A row of tag filters, of which exactly one is on. It narrows the browser's search, and follows it.</summary>
public sealed class ModioUICustomFilterDisplay : Component
{
    public const string AnyTagName = "All";

    [Authored] internal Toggle _toggleTemplate = null!;
    [Authored] internal Transform _contentContainer = null!;

    private readonly List<TagEntry> _tagItems = [];

    private Toggle? _anyToggle;
    /// <summary>
    /// The search whose Updated event was taken, kept so that WhenDisabled leaves the same object
    /// even if ModSearch.Default has changed since.
    /// </summary>
    private ModSearch? _search;

    public event Action? TagsUpdated;

    /// <summary>
    /// Raised before the old toggles are destroyed, while Tags still lists them.
    /// </summary>
    public event Action? TagsDestroyed;

    public IReadOnlyList<TagEntry> Tags => _tagItems;

    /// <summary>
    /// Null while the "All" toggle is on, and before there are any tags.
    /// </summary>
    private TagEntry? Chosen => _tagItems.Find(entry => entry.Toggle.IsOn);

    public void ClearFilter()
    {
        // The toggles come first. If the search lost its tags while one was still chosen,
        // UpdateActiveTags would put that tag back.
        Choose(null);
        ApplyFilter();
    }

    public SceneObject? GetDefaultSelection() => (Chosen ?? _tagItems.FirstOrDefault())?.Toggle.SceneObject;

    protected override void WhenEnabled()
    {
        _search = ModSearch.Default;
        _search?.Updated += UpdateActiveTags;
        UpdateActiveTags();
    }

    protected override void WhenStarted() => ModClient.Current.Started += OnClientStarted;

    protected override void WhenDisabled() => _search?.Updated -= UpdateActiveTags;

    protected override void WhenDestroyed() => ModClient.Current.Started -= OnClientStarted;

    private void OnClientStarted() => UpdateTags().Unawaited();

    private async Task UpdateTags()
    {
        (List<TagCategory>? categories, ModError? error) = await ModClient.Current.ListTags();
        if (error is { IsSilent: false })
            Log.Warning($"{ModClient.LogPrefix}Unable to get tags {error}");

        // With no categories the present row stays as it is. The component may also have been
        // destroyed during the wait.
        if (categories is not [_, ..] || !this.IsAlive())
            return;

        ClearToggles();
        _anyToggle = AddToggle(AnyTagName);
        foreach (string tag in categories.Where(category => !category.IsHidden).SelectMany(category => category.Tags))
            _tagItems.Add(new TagEntry(AddToggle(tag), tag));

        // New toggles take the search's tag before listeners hear of them.
        FollowSearch();
        TagsUpdated?.Invoke();
    }

    private Toggle AddToggle(string text)
    {
        Toggle toggle = SceneDirector.SceneContainer.Instantiate(_toggleTemplate, _contentContainer);
        toggle.Group = _contentContainer.SceneObject.GetOrAdd<ToggleGroup>();
        toggle.SceneObject.SetActive(true);
        toggle.GetInChildren<Label>(true)!.Text = text;
        toggle.ValueChanged += isOn =>
        {
            // Changing tags turns one toggle off and another on; reacting to the second alone
            // applies the filter once.
            if (isOn)
                ApplyFilter();
        };
        return toggle;
    }

    private void ClearToggles()
    {
        TagsDestroyed?.Invoke();
        _anyToggle?.SceneObject.Destroy();
        _tagItems.ForEach(entry => entry.Toggle.SceneObject.Destroy());
        _tagItems.Clear();
    }

    /// <summary>A search that has lost its tags gets the chosen one again.</summary>
    private void UpdateActiveTags()
    {
        if (_search is { Tags.Count: 0 } && Chosen is not null)
            ApplyFilter();
        else
            FollowSearch();
    }

    /// <summary>
    /// If the search has several tags, the first in row order wins. A tag without a toggle, or no
    /// search, selects "All".
    /// </summary>
    private void FollowSearch() => Choose(_tagItems.Find(entry => _search?.Tags.Contains(entry.TagName) == true));

    /// <summary>Sets every toggle itself, as the group does nothing while the row is hidden.</summary>
    private void Choose(TagEntry? chosen)
    {
        _tagItems.ForEach(entry => entry.Toggle.SetQuietly(entry == chosen));
        _anyToggle?.SetQuietly(chosen is null);
    }

    private void ApplyFilter() => ModSearch.Default?.ApplyTags(Chosen is { } entry ? [entry.TagName] : []);

    public sealed record TagEntry(Toggle Toggle, string TagName);
}
