namespace Tarnwick.Engine;

using System.Runtime.CompilerServices;

/// <summary>
/// Content by name, each made on first use. Objects that a maker creates are dormant templates.
/// A template can be loaded as its object or as any component of its root.
/// </summary>
public sealed class AssetCatalogue
{
    private readonly OrderedDictionary<string, Entry> _entries = [];

    /// <summary>In the order of registration.</summary>
    public IEnumerable<string> Keys => _entries.Keys;

    /// <summary>The keys of the object trees among the assets, which is known without making any.</summary>
    public IEnumerable<string> TemplateKeys => _entries.Where(entry => entry.Value.IsTemplate).Select(entry => entry.Key);

    public void Register(string key, Func<object> make)
    {
        if (!_entries.TryAdd(key, new Entry(make)))
            throw new ArgumentException($"There already is an asset at \"{key}\".", nameof(key));
    }

    public void Register(string key, Func<SceneObject> buildTemplate)
    {
        Register(key, (Func<object>)buildTemplate);
        _entries[key].IsTemplate = true;
    }

    public void Unregister(string key) => _entries.Remove(key);

    public bool Contains(string key) => _entries.ContainsKey(key);

    /// <summary>The asset, or null when there is none of that type at the key.</summary>
    public T? Load<T>(string key) where T : class
    {
        if (!_entries.TryGetValue(key, out Entry? entry))
            return null;

        if (!entry.Made.IsAlive())
        {
            entry.Made = Template.Build(entry.Make);
            if (entry.Made is Asset { AssetName: "" } nameless)
                nameless.AssetName = key[(key.LastIndexOf('/') + 1)..];
        }

        return entry.Made as T ?? (entry.Made is SceneElement template ? template.SceneObject as T ?? template.Get<T>() : null);
    }

    /// <summary>
    /// Completes at once for an asset that has been made, else on the next frame. Fails when there is no such asset.
    /// A template never waits, so that building it ahead of time changes nothing in the order of events.
    /// </summary>
    public async Task<T> LoadAsync<T>(string key) where T : class
    {
        if (_entries.GetValueOrDefault(key) is { Made: null, IsTemplate: false })
            await Wait.NextFrame;

        return Load<T>(key) ?? throw new KeyNotFoundException($"There is no {typeof(T).Name} at \"{key}\".");
    }

    /// <summary>Every asset of a type in a folder and the folders below it, in the order of registration.</summary>
    public List<T> LoadAll<T>(string folder) where T : class
    {
        string prefix = folder.Length == 0 || folder.EndsWith('/') ? folder : folder + "/";
        List<string> inside = [.. Keys.Where(key => key == folder || key.StartsWith(prefix, StringComparison.Ordinal))];
        return [.. inside.Select(Load<T>).OfType<T>()];
    }

    /// <summary>Lets go of a made asset. The next load makes it again.</summary>
    public void Release(string key) => _entries.GetValueOrDefault(key)?.Made = null;

    /// <summary>Lets go of every made asset that nothing else refers to. Templates stay. It collects garbage, so it is slow.</summary>
    public void ReleaseUnused()
    {
        List<(Entry Entry, WeakReference Asset)> loosened = Loosen();
        GC.Collect();
        foreach ((Entry entry, WeakReference asset) in loosened)
            entry.Made = asset.Target;
    }

    // Apart, so that no local of the caller still holds an asset during the collection.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private List<(Entry, WeakReference)> Loosen()
    {
        List<(Entry, WeakReference)> loosened = [];
        foreach (Entry entry in _entries.Values.Where(entry => entry.Made is Asset))
        {
            loosened.Add((entry, new WeakReference(entry.Made)));
            entry.Made = null;
        }

        return loosened;
    }

    private sealed class Entry(Func<object> make)
    {
        public Func<object> Make { get; } = make;

        public bool IsTemplate { get; set; }

        public object? Made { get; set; }
    }
}
