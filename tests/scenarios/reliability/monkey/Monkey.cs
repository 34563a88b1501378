namespace Tarnwick.Scenarios.Reliability;

using Tarnwick.Engine.Input;

/// <summary>
/// Plays the game at random: keys, visible controls, the mouse. It fails on an exception and on what a player would notice: a
/// window that cannot be left, a body that does not answer, lost work, things where they cannot be. A seed always makes the same choices.
/// </summary>
public sealed partial class Monkey
{
    private const float SecondsBetweenChecks = 12f;
    private const int MovesRemembered = 20;

    private readonly PlayedGame _game;
    private readonly Generation _generation;
    private readonly WorldChecks _world;
    private readonly Random _random;
    private readonly Queue<string> _lastMoves = [];
    private readonly HashSet<string> _clicked = [];

    private Monkey(PlayedGame game, Generation generation, int seed)
    {
        (_game, _generation, _random) = (game, generation, new Random(seed));
        _world = new WorldChecks(game, generation);
        var watches = new SceneObject("Monkey") { OutlivesScenes = true };
        watches.Add(new AutosaveWatch(generation));
        watches.Add(new MapWatch());
    }

    private static float Now => (float)Clock.RealTime;

    /// <summary>Shares the time out among all scenes, and goes to each through the menus. From there it wanders as it likes.</summary>
    public static Report Play(int seed, float seconds)
    {
        using var game = PlayedGame.Start(seed: seed);
        var generation = new CurrentGeneration(game);
        return new Monkey(game, generation, seed).Tour(seed, generation.EveryPlace(), seconds);
    }

    /// <summary>Starts in a side scene, and comes back to it again and again if the older menu lists it.</summary>
    public static Report PlayAt(string scene, int seed, float seconds)
    {
        const float SecondsOfAVisit = 60f;

        using var game = PlayedGame.StartAt(scene, seed: seed);
        var generation = new OlderGeneration(game);
        Place[] visits = [.. Enumerable.Range(0, (int)MathF.Ceiling(seconds / SecondsOfAVisit)).Select(generation.VisitHere)];
        return new Monkey(game, generation, seed).Tour(seed, visits, seconds);
    }

    private Report Tour(int seed, Place[] places, float seconds)
    {
        _game.ToleratesError = static text => !text.Contains("Exception", StringComparison.Ordinal);
        _random.Shuffle(places);
        try
        {
            float start = Now;
            foreach ((int visited, Place place) in places.Index())
            {
                GoTo(place);
                Wander(until: start + seconds * (visited + 1) / places.Length);
            }
        }
        catch (Exception failure)
        {
            string? scene = SceneDirector.Current?.AssetName;
            throw new InvalidOperationException(
                $"Seed {seed} failed at {Now:F1} s in {scene}, after: {string.Join(", ", _lastMoves)}", failure);
        }

        List<string> errors = [.. _game.Lines.Where(line => line.Severity == LogSeverity.Error).Select(line => line.Text).Distinct()];
        return new Report(_clicked.Count, _checks, errors);
    }

    private void Wander(float until)
    {
        while (Now < until)
        {
            for (float check = MathF.Min(until, Now + SecondsBetweenChecks); Now < check;)
                MakeAMove();

            GetFree();
            _world.CheckAll();
            if (_generation.IsInSandbox)
                CheckThePlayer();
        }
    }

    private void Press(Key key)
    {
        Note($"press {key}");
        _game.Press(key);
    }

    private void Note(string move)
    {
        _lastMoves.Enqueue(move);
        if (_lastMoves.Count > MovesRemembered)
            _lastMoves.Dequeue();
    }

    private T Pick<T>(IReadOnlyList<T> items) => items[_random.Next(items.Count)];

    /// <param name="Controls">How many differently named controls were clicked.</param>
    /// <param name="Checks">How often the player was checked in a sandbox.</param>
    /// <param name="Complaints">The errors that the game logged on purpose, such as a refusal.</param>
    public sealed record Report(int Controls, int Checks, List<string> Complaints);
}
