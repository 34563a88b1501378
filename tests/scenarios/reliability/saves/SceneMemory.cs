namespace Tarnwick.Scenarios.Reliability;

/// <summary>Something that the player has put into a location, and where they see it. People are anywhere.</summary>
internal readonly record struct Piece(string? Kind, Pose Place);

/// <summary>
/// The scenes of a location that a player counts on finding again. One with a name stays until the name is used again. One without stays
/// until the player builds on it, gives it a name, or has left five others since. What was made of a save that was then loaded again
/// stays until that happens the next time.
/// </summary>
internal sealed class SceneMemory
{
    private const string Autosave = "AUTOSAVE";
    private const string GivenUp = "Before last load";
    private const int PlacesForUnnamed = 5;

    /// <summary>Metres, of which each counts as much as a turn by 60 degrees.</summary>
    private const float Noticeable = 0.5f;
    private const float Unmistakable = 1f;

    private readonly Dictionary<string, Piece[]> _named = [];
    private readonly List<Unnamed> _unnamed = [];

    /// <summary>The scene without a name that the player is building on.</summary>
    private Unnamed? _current;

    /// <summary>What the player saw when they last came, saved or left.</summary>
    private Piece[] _seen = [];

    /// <summary>What the save held from which the scene came.</summary>
    private Piece[] _begun = [];
    private Piece[]? _givenUp;
    private bool _isAutosaved;
    private int _time;

    /// <summary>The player has changed something since they came, saved or left. What people shove about is not their work.</summary>
    public bool HasWork { get; set; }

    /// <summary>The save that the player is building on.</summary>
    public string? Source { get; private set; }

    /// <summary>The player has nothing before them that they have built.</summary>
    public void StartAfresh() => Begin(null, []);

    public void Load(string name, Piece[] scene)
    {
        Begin(name, scene);
        _isAutosaved = name == Autosave;
        if (_named.ContainsKey(name) || name == GivenUp || scene is [])
            return;

        // Of two that look the same, it is more likely the later one.
        _current = _unnamed.FindLast(other => AreSame(other.Pieces, scene, Unmistakable));
        if (_current is null)
            _unnamed.Add(_current = new Unnamed { Pieces = scene });
        _current.Loaded = ++_time;
    }

    public void Save(string name, Piece[] scene)
    {
        if (scene is not [])
            _current?.IsOver = true;
        Begin(name, scene);
        _named[name] = scene;
    }

    /// <summary>The player turns away, for a while or for good.</summary>
    /// <param name="next">The save for which they do so.</param>
    public void Leave(Piece[] scene, string? next = null)
    {
        bool startsOver = next is not (null or GivenUp) && (next == Source || (next == Autosave && _isAutosaved));
        if (scene is [] || (AreSame(_seen, scene, Noticeable) && !(startsOver && _isAutosaved && next != Autosave)))
            return;

        if (startsOver)
        {
            // What was autosaved meanwhile is given up, too.
            if (_isAutosaved && next != Autosave)
                _current?.IsOver = true;
            _givenUp = scene;
            return;
        }

        _current ??= new Unnamed();
        (_current.Pieces, _current.Built, _current.IsOver) = (scene, ++_time, false);
        if (HasWork && !_unnamed.Contains(_current))
            _unnamed.Add(_current);
        (_seen, HasWork, _isAutosaved) = (scene, false, true);
    }

    /// <summary>Names the scenes that should be among these saves, but are not. The player gives them up.</summary>
    public List<string> FindLost(Dictionary<string, Piece[]> saves)
    {
        // The place of an earlier scene goes to another as soon as that scene is carried on.
        if (Source is not null && !(saves.TryGetValue(Source, out Piece[]? source) && AreSame(source, _begun, Unmistakable)))
            Source = null;

        List<string> lost = [];
        foreach ((string name, Piece[] scene) in _named.ToList())
        {
            if (saves.TryGetValue(name, out Piece[]? saved) && AreSame(saved, scene, Unmistakable))
                continue;

            lost.Add($"\"{name}\", with {scene.Length} things");
            _named.Remove(name);
        }

        foreach (Unnamed scene in _unnamed.FindAll(scene => !scene.IsOver && !IsAmong(saves.Values, scene.Pieces)))
        {
            scene.IsOver = true;
            if (_unnamed.Count(other => Math.Max(other.Built, other.Loaded) > scene.Built) < PlacesForUnnamed)
                lost.Add($"{(scene == _current ? "the scene just left" : "an earlier scene")}, with {scene.Pieces.Length} things");
        }

        if (_givenUp is not null && !IsAmong(saves.Values, _givenUp))
        {
            lost.Add($"what was given up for its own save, with {_givenUp.Length} things");
            _givenUp = null;
        }

        return lost;
    }

    private void Begin(string? source, Piece[] scene) =>
        (_current, Source, _begun, _seen, HasWork, _isAutosaved) = (null, source, scene, scene, false, false);

    private static bool IsAmong(IEnumerable<Piece[]> saves, Piece[] scene) => saves.Any(save => AreSame(save, scene, Unmistakable));

    private static bool AreSame(Piece[] scene, Piece[] other, float within)
    {
        List<Piece> left = [.. other];
        return scene.Length == other.Length && scene.All(piece =>
            left.Remove(left.Find(same => same.Kind == piece.Kind
                && Vector3.Distance(same.Place.Position, piece.Place.Position) < within
                && Maths.Angle(same.Place.Rotation, piece.Place.Rotation) < 60f * within)));
    }

    private sealed class Unnamed
    {
        public Piece[] Pieces { get; set; } = [];

        public int Built { get; set; }

        public int Loaded { get; set; }

        /// <summary>It has got a name, or the player has given it up.</summary>
        public bool IsOver { get; set; }
    }
}
