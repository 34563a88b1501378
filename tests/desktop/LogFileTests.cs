/*
 * Writes through the static Log while a LogFile is attached, then checks the size and last lines
 * on disk, and that an unusable folder throws nothing.
 */
namespace Tarnwick.Desktop.Tests;

public sealed class LogFileTests
{
    [Fact]
    public void TheLogStaysBoundedKeepsTheLatestLinesAndFoldsRepeats()
    {
        using var engine = TestEngine.Start();
        using (new LogFile(engine.DataFolder))
        {
            // About 5 MB goes in, far above the 2.1 MB limit checked below, so older lines must be
            // dropped.
            for (int i = 0; i < 5000; i++)
                Log.Info($"{i} {new string('x', 1000)}");

            // Fifty equal warnings become one line and a count of 49.
            for (int i = 0; i < 50; i++)
                Log.Warning("again");
        }

        Assert.InRange(Directory.GetFiles(engine.DataFolder, "log*").Sum(file => new FileInfo(file).Length), 1_000_000, 2_100_000);
        string[] lines = File.ReadAllLines(Path.Combine(engine.DataFolder, "log.txt"));
        Assert.EndsWith("Warning: again", lines[^2]);
        Assert.Equal("(and 49 more times)", lines[^1]);
    }

    [Fact]
    public void ALogThatCannotBeWrittenStopsNothing()
    {
        using var engine = TestEngine.Start();
        using var log = new LogFile(Path.Combine(engine.DataFolder, "missing"));

        Assert.Null(Record.Exception(() => Log.Info("lost")));
    }
}
