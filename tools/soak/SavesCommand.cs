/*
 * Plays random building and saving for a run of seeds and adds up the scenes that were lost. Play
 * prints each loss and returns how many there were, and the exit code is 0 only if the sum is 0.
 */
namespace Tarnwick.Soak;

using System.CommandLine;
using Tarnwick.Scenarios.Reliability;

internal static class SavesCommand
{
    public static Command Build()
    {
        var first = new Option<int>("--seed") { Description = "The first seed.", DefaultValueFactory = _ => 1 };
        var count = new Option<int>("--seeds") { Description = "How many seeds to play.", DefaultValueFactory = _ => 10 };
        var steps = new Option<int>("--steps") { Description = "Steps for each.", DefaultValueFactory = _ => 200 };
        var command = new Command("saves", "Builds, saves and leaves at random, and looks for every scene again.") { first, count, steps };
        command.SetAction(given =>
        {
            // The sum is of scenes, not seeds: two seeds that lose 3 and 1 give 4. An exception is
            // not counted but ends the command, leaving later seeds unplayed.
            int lost = Enumerable.Range(given.GetValue(first), given.GetValue(count)).Sum(seed => Play(seed, given.GetValue(steps)));
            Console.WriteLine($"{lost} scenes lost");
            return lost == 0 ? 0 : 1;
        });
        return command;
    }

    private static int Play(int seed, int steps)
    {
        List<string> lost = RandomBuilder.Play(seed, steps);
        lost.ForEach(Console.WriteLine);
        Console.WriteLine($"seed {seed}: {steps} steps, {lost.Count} scenes lost");
        return lost.Count;
    }
}
