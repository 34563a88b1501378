namespace Tarnwick.Scenarios.Reliability;

/// <param name="Notes">What was done to the file.</param>
public sealed record FedFile(string Notes, bool WasTaken, FrameCost WorstFrame);

/// <summary>One start of the game, and the spoilt files that it is fed by one route. The seed decides the route and every file.</summary>
public sealed class FileRound(int seed)
{
    /// <summary>One turn through the routes in so many, beginning with the second, feeds files that are made to be costly.</summary>
    private const int TurnsPerBloatedTurn = 10;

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

    /// <param name="afterEach">Told of each file that the game has survived.</param>
    public void Play(int mostFiles = int.MaxValue, Action<FedFile>? afterEach = null)
    {
        using var route = (FileRoute)Activator.CreateInstance(Routes[seed % RouteCount])!;
        try
        {
            route.Begin(seed, bloats: seed / RouteCount % TurnsPerBloatedTurn == 1);
            while (Taken + Refused < Math.Min(mostFiles, route.FilesPerRound))
            {
                bool wasTaken = route.FeedNext();
                var fed = new FedFile(route.TakeNotes(), wasTaken, route.WorstFrame);
                afterEach?.Invoke(fed);
                _ = wasTaken ? Taken++ : Refused++;
            }
        }
        catch (Exception fault)
        {
            throw new InvalidOperationException($"Seed {seed} ({RouteName}), file {Taken + Refused + 1}: {route.TakeNotes()}", fault);
        }
    }
}
