/*
 * Plays the game with random input, one run for each seed, and exits with 1 if any run threw. The
 * command's action counts the seeds for which Passes gives false, and Passes catches what a run
 * throws so that the later seeds still get their turn.
 */
namespace Tarnwick.Soak;

using System.CommandLine;
using Tarnwick.Scenarios.Reliability;

internal static class MonkeyCommand
{
    public static Command Build()
    {
        var first = new Option<int>("--seed") { Description = "The first seed.", DefaultValueFactory = _ => 1 };
        var count = new Option<int>("--seeds") { Description = "How many seeds to play.", DefaultValueFactory = _ => 20 };
        var minutes = new Option<float>("--minutes") { Description = "Simulated minutes for each.", DefaultValueFactory = _ => 10f };
        var scene = new Option<string?>("--scene") { Description = "Start in this scene of the older game or of a demo instead." };
        var command = new Command("monkey", "Presses random keys and buttons in every scene.") { first, count, minutes, scene };
        command.SetAction(given =>
        {
            // Seeds follow one another from the first, so a failing one can be played alone by
            // giving it as --seed with --seeds 1.
            int failed = Enumerable.Range(given.GetValue(first), given.GetValue(count))
                .Count(seed => !Passes(seed, given.GetValue(minutes), given.GetValue(scene)));
            Console.WriteLine($"{given.GetValue(count) - failed} passed, {failed} failed");
            return failed == 0 ? 0 : 1;
        });
        return command;
    }

    private static bool Passes(int seed, float minutes, string? scene)
    {
        try
        {
            // Monkey counts in seconds, so the default 10 minutes become 600. A missing --scene
            // arrives as null and picks the ordinary start.
            Monkey.Report report = scene is null ? Monkey.Play(seed, minutes * 60f) : Monkey.PlayAt(scene, seed, minutes * 60f);
            Console.WriteLine($"ok    seed {seed}: {report.Controls} different controls, {report.Checks} checks of the player");
            // Logged complaints are printed only; a run that has them still passes.
            report.Complaints.ForEach(complaint => Console.WriteLine($"      logged: {complaint}"));
            return true;
        }
        catch (Exception failure)
        {
            Console.WriteLine($"FAIL  {failure.Message}\n{failure.InnerException}");
            return false;
        }
    }
}
