namespace Tarnwick.Scenarios.Reliability;

/// <summary>Something that the player has put into a location, and where they see it. People are anywhere.</summary>
internal readonly record struct Piece(string? Kind, Vector3 Place);

/// <summary>
/// The scenes of a location that a player counts on finding again. One with a name stays until the name is used again. One without stays
/// until the player builds on it, gives it a name, or has built or loaded two others since.
/// </summary>
internal sealed class SceneMemory
{
    private const float Noticeable = 0.5f;
    private const float Unmistakable = 1f;

    private readonly Dictionary<string, Piece[]> _named = [];
    private readonly List<Unnamed> _unnamed = [];

    /// <summary>The scene without a name that the player is building on.</summary>
    private Unnamed? _current;

    /// <summary>What the player saw when they last came, saved or left.</summary>
    private Piece[] _seen = [];
    private int _time;

    /// <summary>The player comes to a place in which they have built nothing.</summary>
    public void StartAfresh() => (_current, _seen) = (null, []);

    public void Load(string name, Piece[] scene)
    {
        (_current, _seen) = (null, scene);
        if (_named.ContainsKey(name) || scene is [])
            return;

        _current = _unnamed.Find(other => AreSame(other.Pieces, scene, Unmistakable));
        if (_current is null)
            _unnamed.Add(_current = new Unnamed { Pieces = scene });
        _current.Loaded = ++_time;
    }

    public void Save(string name, Piece[] scene)
    {
        if (_current is not null && scene is not [])
            _unnamed.Remove(_current);
        (_current, _seen, _named[name]) = (null, scene, scene);
    }

    /// <summary>The player turns away, for a while or for good.</summary>
    public void Leave(Piece[] scene)
    {
        if (scene is [] || AreSame(_seen, scene, Noticeable))
            return;

        if (_current is null)
            _unnamed.Add(_current = new Unnamed());
        (_current.Pieces, _current.Built, _seen) = (scene, ++_time, scene);
    }

    /// <summary>Names the scenes that should be among these saves, but are not. The player gives them up.</summary>
    public List<string> FindLost(Dictionary<string, Piece[]> saves)
    {
        // A scene that only a named save holds has got that name.
        List<Piece[]> nameless = [.. saves.Where(save => !_named.ContainsKey(save.Key)).Select(save => save.Value)];
        _unnamed.RemoveAll(scene => scene != _current && !IsAmong(nameless, scene) && IsAmong(_named.Values, scene));

        List<string> lost = [];
        foreach ((string name, Piece[] scene) in _named.ToList())
        {
            if (saves.TryGetValue(name, out Piece[]? saved) && AreSame(saved, scene, Unmistakable))
                continue;

            lost.Add($"\"{name}\", with {scene.Length} things");
            _named.Remove(name);
        }

        foreach (Unnamed scene in _unnamed.FindAll(scene => !IsAmong(saves.Values, scene)))
        {
            _unnamed.Remove(scene);
            if (_unnamed.Count(other => Math.Max(other.Built, other.Loaded) > scene.Built) < 2)
                lost.Add($"{(scene == _current ? "the scene just left" : "an earlier scene")}, with {scene.Pieces.Length} things");
        }

        return lost;
    }

    private static bool IsAmong(IEnumerable<Piece[]> saves, Unnamed scene) => saves.Any(save => AreSame(save, scene.Pieces, Unmistakable));

    private static bool AreSame(Piece[] scene, Piece[] other, float within)
    {
        List<Piece> left = [.. other];
        return scene.Length == other.Length && scene.All(piece =>
            left.Remove(left.Find(same => same.Kind == piece.Kind && Vector3.Distance(same.Place, piece.Place) < within)));
    }

    private sealed class Unnamed
    {
        public Piece[] Pieces { get; set; } = [];

        public int Built { get; set; }

        public int Loaded { get; set; }
    }
}
