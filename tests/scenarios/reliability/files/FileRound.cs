namespace Tarnwick.Scenarios.Reliability;

/// <summary>One start of the game, and the spoilt files that it is fed by one route. The seed decides the route and every file.</summary>
public sealed class FileRound(int seed)
{
    private static readonly Type[] Routes =
    [
        typeof(LocationRoute), typeof(LocationArchiveRoute), typeof(MapRoute), typeof(MapArchiveRoute), typeof(PlayedMapRoute),
        typeof(CraftRoute), typeof(CraftArchiveRoute), typeof(SpawnedCraftRoute), typeof(SpawnedStickmanRoute), typeof(FaceRoute),
        typeof(StickmanArchiveRoute), typeof(PreferencesRoute), typeof(WorkshopRoute),
    ];

    public static int RouteCount => Routes.Length;

    public string RouteName => Routes[seed % RouteCount].Name;

    /// <summary>Files that the game loaded, wholly or as far as they were sound.</summary>
    public int Taken { get; private set; }

    public int Refused { get; private set; }

    /// <param name="afterEach">Told what was done to each file that the game has survived.</param>
    public void Play(int mostFiles = int.MaxValue, Action<string>? afterEach = null)
    {
        using var route = (FileRoute)Activator.CreateInstance(Routes[seed % RouteCount])!;
        try
        {
            route.Begin(seed);
            while (Taken + Refused < Math.Min(mostFiles, route.FilesPerRound))
            {
                _ = route.FeedNext() ? Taken++ : Refused++;
                string notes = route.TakeNotes();
                afterEach?.Invoke(notes);
            }
        }
        catch (Exception fault)
        {
            throw new InvalidOperationException($"Seed {seed} ({RouteName}), file {Taken + Refused + 1}: {route.TakeNotes()}", fault);
        }
    }
}
