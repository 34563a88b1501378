namespace Tarnwick.Toolkit.Impacts;

/// <summary>Hands out an idle component if it has one, a new one while it has room, and otherwise the one handed out longest ago.</summary>
internal sealed class Recycler<T>(int capacity, Func<T> create, Predicate<T> isIdle) where T : Component
{
    private readonly List<T> _oldestFirst = [];

    /// <summary>Those that have not gone with their scene.</summary>
    public List<T> Living
    {
        get
        {
            _oldestFirst.RemoveAll(static item => !item.IsAlive());
            return _oldestFirst;
        }
    }

    public T Take()
    {
        int idle = Living.FindIndex(isIdle);
        T taken;
        if (idle < 0 && _oldestFirst.Count < capacity)
        {
            taken = create();
        }
        else
        {
            taken = _oldestFirst[Math.Max(idle, 0)];
            _oldestFirst.Remove(taken);
        }

        _oldestFirst.Add(taken);
        taken.SceneObject.SetActive(true);
        return taken;
    }

    public void PutAllAway()
    {
        foreach (T item in Living)
            item.SceneObject.SetActive(false);
    }
}
