/*
 * Kills one game while it saves for each seed, then checks the saves it left. Passes turns an
 * exception into a printed failure, so one bad seed does not keep the others from running, and a
 * single failure makes the exit code 1.
 */
namespace Tarnwick.Soak;

using System.CommandLine;
using Tarnwick.Scenarios.Reliability;

internal static class KillsCommand
{
    public static Command Build()
    {
        var first = new Option<int>("--seed") { Description = "The first seed. Each picks the moment of one kill." };
        var count = new Option<int>("--kills") { Description = "How many games to kill.", DefaultValueFactory = _ => 100 };
        var command = new Command("kills", "Kills the game while it saves, and checks every save.") { first, count };
        command.SetAction(given =>
        {
            // Count both runs the seeds and tallies the failures: from seed 5 with 3 kills it
            // plays 5, 6 and 7.
            int failed = Enumerable.Range(given.GetValue(first), given.GetValue(count)).Count(seed => !Passes(seed));
            Console.WriteLine($"{given.GetValue(count) - failed} passed, {failed} failed");
            return failed == 0 ? 0 : 1;
        });
        return command;
    }

    private static bool Passes(int seed)
    {
        try
        {
            using var killed = new KilledSaver(seed);
            killed.AssertSavesAreWhole();
            string remains = killed.LeftADraft ? ", and left a draft" : "";
            Console.WriteLine($"ok    seed {seed}: killed saving the {killed.Interrupted}{remains}");
            return true;
        }
        catch (Exception failure)
        {
            Console.WriteLine($"FAIL  seed {seed}: {failure}");
            return false;
        }
    }
}
