/*
 * Feeds spoilt files to the game in rounds, one seed each, until enough files are counted, and
 * turns any failed round into exit code 1. Run keeps the totals, and Passes plays a round, in
 * which Judge is handed each file as it ends. Meanwhile a timer calls EndIfHung on another thread;
 * the two share the time of the last file, and too long a gap ends the whole process.
 */
namespace Tarnwick.Soak;

using System.CommandLine;
using Tarnwick.Scenarios.Reliability;

internal static class FilesCommand
{
    // Of processor time, so that a busy machine does not look like a hang.
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    public static Command Build()
    {
        var first = new Option<int>("--seed") { Description = "The first seed. Each is a round of files by one route." };
        var count = new Option<int>("--files") { Description = "At least this many.", DefaultValueFactory = _ => 10_000 };
        var command = new Command("files", "Feeds spoilt files of every format to the running game.") { first, count };
        command.SetAction(given => Run(given.GetValue(first), given.GetValue(count)));
        return command;
    }

    /// <summary>
    /// The limit is checked between rounds, so with 10 wanted and rounds of 6 files, two rounds run
    /// and 12 are counted. A failed round adds one to the sum besides its files, so rounds that
    /// fail before their first file still bring the loop to its end.
    /// </summary>
    private static int Run(int firstSeed, int wanted)
    {
        int files = 0, failed = 0;
        for (int seed = firstSeed; files + failed < wanted; seed++)
        {
            var round = new FileRound(seed);
            failed += Passes(round, seed) ? 0 : 1;
            files += round.Taken + round.Refused;
        }

        Console.WriteLine($"{files} files passed, {failed} failed");
        return failed == 0 ? 0 : 1;
    }

    private static bool Passes(FileRound round, int seed)
    {
        // Starting lastFile at the beginning of the round lets the watchdog time the first file
        // too.
        TimeSpan began = Environment.CpuUsage.TotalTime, lastFile = began;
        FedFile slowest = new("", WasTaken: false, default);
        FrameCost worst = default;
        using var watchdog = new Timer(_ => EndIfHung(), null, 1000, 1000);
        try
        {
            round.Play(afterEach: Judge);
            Console.WriteLine($"ok    seed {seed} {round.RouteName}: {round.Taken} taken, {round.Refused} refused "
                + $"in {(lastFile - began).TotalSeconds:0.0} s; at most {worst} a frame ({slowest.Notes})");
            return true;
        }
        catch (Exception failure)
        {
            Console.WriteLine($"FAIL  {failure.Message}\n{failure.InnerException}");
            return false;
        }

        void Judge(FedFile file)
        {
            (lastFile, worst) = (Environment.CpuUsage.TotalTime, worst.Max(file.WorstFrame));
            // The starting value has no time, so the first file with a measurable frame replaces
            // it; on a tie the earlier file stays.
            if (file.WorstFrame.Time > slowest.WorstFrame.Time)
                slowest = file;

            // The frames of a file that is taken also load scenes and make things for the first time.
            if (file.WorstFrame.Bytes > FrameCost.Limit.Bytes || (!file.WasTaken && file.WorstFrame.Time > FrameCost.Limit.Time))
                throw new InvalidOperationException($"A frame took {file.WorstFrame}: {file.Notes}");
        }

        void EndIfHung()
        {
            if (Environment.CpuUsage.TotalTime - lastFile < Patience)
                return;

            // The counts cover finished files, so after 3 taken and 4 refused the one in progress
            // is file 8.
            Console.WriteLine($"HANG  Seed {seed} ({round.RouteName}), file {round.Taken + round.Refused + 1}");
            Environment.Exit(1);
        }
    }
}
