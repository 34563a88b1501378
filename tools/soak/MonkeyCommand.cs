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
        var command = new Command("monkey", "Presses random keys and buttons in every scene.") { first, count, minutes };
        command.SetAction(given =>
        {
            int failed = Enumerable.Range(given.GetValue(first), given.GetValue(count))
                .Count(seed => !Passes(seed, given.GetValue(minutes)));
            Console.WriteLine($"{given.GetValue(count) - failed} passed, {failed} failed");
            return failed == 0 ? 0 : 1;
        });
        return command;
    }

    private static bool Passes(int seed, float minutes)
    {
        try
        {
            Monkey.Report report = Monkey.Play(seed, minutes * 60f);
            Console.WriteLine($"ok    seed {seed}: {report.Controls} different controls");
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
