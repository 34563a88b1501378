namespace Tarnwick.Desktop.Gpu;

/// <summary>
/// GPU copies of meshes or textures, made on first use and kept by revision. A copy goes as soon as its source has changed and
/// nothing else draws it, or after lying unused for a while, so nobody has to free anything.
/// </summary>
internal sealed class GpuCache<TSource, TCopy>(Func<TSource, long> revisionOf, Func<TSource, TCopy> upload) where TCopy : IDisposable
{
    private const int IdleFramesKept = 600;

    private readonly Dictionary<long, Entry> _entries = [];
    private long _frame;

    public int Count => _entries.Count;

    public TCopy Get(TSource source)
    {
        long revision = revisionOf(source);
        if (!_entries.TryGetValue(revision, out Entry? entry))
            _entries[revision] = entry = new Entry(upload(source), source);

        entry.LastUser = source;
        entry.LastFrame = _frame;
        return entry.Copy;
    }

    public void EndFrame()
    {
        foreach ((long revision, Entry entry) in _entries)
        {
            if (revisionOf(entry.LastUser) == revision && _frame - entry.LastFrame < IdleFramesKept)
                continue;

            entry.Copy.Dispose();
            _entries.Remove(revision);
        }

        _frame++;
    }

    public void Clear()
    {
        foreach (Entry entry in _entries.Values)
            entry.Copy.Dispose();

        _entries.Clear();
    }

    private sealed class Entry(TCopy copy, TSource user)
    {
        public TCopy Copy { get; } = copy;

        public TSource LastUser { get; set; } = user;

        public long LastFrame { get; set; }
    }
}
