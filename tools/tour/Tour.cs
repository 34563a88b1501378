/*
 * Lists the scenarios, plays them in one shared window, or checks what earlier runs visited. Play
 * picks scenarios through Matching and gives each its own TourHost, and Passes installs that host,
 * runs the scenario and reports the outcome. CheckVisits plays nothing and relies on the lists
 * that those runs left in the folder.
 */
namespace Tarnwick.Tour;

using System.Diagnostics;
using Tarnwick.Desktop;
using Tarnwick.Testing;

/// <summary>The tour's commands. Each gives the exit code.</summary>
internal static class Tour
{
    public static int List()
    {
        foreach (Scenario scenario in Scenario.All)
            Console.WriteLine(scenario.Name);

        return 0;
    }

    public static int Play(string[] names, TourOptions options)
    {
        // Every name is checked before the window opens, so one mistyped name stops the tour
        // before anything is played.
        if (Array.Find(names, name => !Matching(name).Any()) is { } unknown)
        {
            Console.Error.WriteLine($"No scenario is called '{unknown}'. --list names them.");
            return 1;
        }

        // Names may overlap, as when one is the beginning of another; Distinct keeps a scenario
        // from being played twice.
        IReadOnlyList<Scenario> chosen = names.Length == 0 ? Scenario.All : [.. names.SelectMany(Matching).Distinct()];
        Directory.CreateDirectory(options.Folder);
        using var window = new GameWindow(options.Size);
        int failed = chosen.Count(scenario => !Passes(scenario, new TourHost(window, scenario.Name, options)));
        Console.WriteLine($"{chosen.Count - failed} passed, {failed} failed");
        return failed == 0 ? 0 : 1;
    }

    public static int CheckVisits(string folder)
    {
        // Listing a missing folder would throw; an empty one simply reports every place as missed.
        Directory.CreateDirectory(folder);
        List<string> missed = Visits.MissedIn(folder);
        missed.ForEach(place => Console.WriteLine($"FAIL  No scenario visits {place}."));
        Console.WriteLine(missed.Count == 0 ? "1 check passed" : "1 check failed");
        return missed.Count == 0 ? 0 : 1;
    }

    /// <summary>
    /// An exact name wins over beginnings: with scenarios Jump and JumpFar, "Jump" gives only the
    /// first, while "Ju" gives both.
    /// </summary>
    private static IEnumerable<Scenario> Matching(string name) => Scenario.All.Any(scenario => scenario.Name == name)
        ? Scenario.All.Where(scenario => scenario.Name == name)
        : Scenario.All.Where(scenario => scenario.Name.StartsWith(name, StringComparison.Ordinal));

    private static bool Passes(Scenario scenario, TourHost host)
    {
        var watch = Stopwatch.StartNew();
        // Set before the run, because the scenario starts the engine itself and its host must be
        // in place by then.
        TestEngine.Window = host;
        try
        {
            scenario.Run();
            Console.WriteLine($"ok    {scenario.Name} ({watch.Elapsed.TotalSeconds:F1} s)");
            return true;
        }
        catch (Exception failure)
        {
            Console.WriteLine($"FAIL  {scenario.Name}: {failure}");
            return false;
        }
        finally
        {
            // The engine is stopped after a failure too, so that the next scenario does not begin
            // with this one's still running.
            Runtime.Stop();
        }
    }
}
