namespace Tarnwick.Testing;

using System.Runtime.CompilerServices;

/// <summary>
/// A running engine on a simulated clock, with a data folder of its own. Any logged error fails the test, unless expected.
/// </summary>
public partial class TestEngine : IDisposable
{
    private readonly List<LogLine> _lines = [];
    private readonly List<string> _expectedErrors = [];
    private readonly bool _ownsDataFolder;
    private int _linesChecked;
    private bool _isDisposed;

    protected TestEngine(string? dataFolder, Seed seed)
    {
        _ownsDataFolder = dataFolder is null;
        DataFolder = dataFolder ?? Directory.CreateTempSubdirectory("tarnwick-").FullName;
        Runtime.Stop();
        Log.Written += _lines.Add;
        Runtime.Start(DataFolder, seed.Number);
        Window?.EngineStarted();
    }

    public static ITestHost? Window { get; set; }

    public string DataFolder { get; }

    /// <summary>Real seconds that each frame pretends to take.</summary>
    public float FrameLength { get; set; } = 1f / 60f;

    public IReadOnlyList<LogLine> Lines => _lines;

    /// <summary>Lets errors pass that may or may not come, as in random play.</summary>
    public Predicate<string> ToleratesError { get; set; } = static _ => false;

    /// <param name="dataFolder">A folder that the test keeps, to start in again; by default a fresh one that is deleted afterwards.</param>
    /// <param name="seed">For the random numbers; by default the one that all tests share.</param>
    public static TestEngine Start(string? dataFolder = null, Seed seed = default) => new(dataFolder, seed);

    public void RunFrames(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            FrameLoop.RunFrame(FrameLength);
            Window?.FrameEnded();
            FailOnErrors();
        }
    }

    /// <summary>Lets real seconds pass.</summary>
    public void Run(float seconds) => RunFrames(Maths.RoundToInt(seconds / FrameLength));

    /// <summary>Runs frames until that many more physics steps have been made.</summary>
    public void RunSteps(int count = 1)
    {
        int last = Clock.StepCount + count;
        RunUntil(() => Clock.StepCount >= last, 1f + count);
    }

    public void RunUntil(
        Func<bool> condition, float seconds = 10f, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (float waited = 0f; !condition(); waited += FrameLength)
        {
            if (waited > seconds)
                Assert.Fail($"Still not true after {seconds} s: {what}");
            RunFrames();
        }
    }

    /// <summary>Runs frames until the task is done, and passes on its failure.</summary>
    public void Finish(Task task, float seconds = 10f)
    {
        RunUntil(() => task.IsCompleted, seconds);
        task.GetAwaiter().GetResult();
    }

    public T Finish<T>(Task<T> task, float seconds = 10f)
    {
        Finish((Task)task, seconds);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>Writes a PNG in the tour; does nothing when headless.</summary>
    public void Picture(string name) => Window?.TakePicture(name);

    /// <summary>Allows errors that contain the text, and fails the test at its end if there was none.</summary>
    public void ExpectError(string fragment) => _expectedErrors.Add(fragment);

    public int CountLines(string fragment) => _lines.Count(line => line.Text.Contains(fragment, StringComparison.Ordinal));

    public void Dispose()
    {
        if (_isDisposed)
            return;

        _isDisposed = true;
        Window?.EngineStopping();
        Runtime.Stop();
        Log.Written -= _lines.Add;
        if (_ownsDataFolder)
            Directory.Delete(DataFolder, recursive: true);

        FailOnErrors();
        foreach (string expected in _expectedErrors)
            Assert.True(_lines.Exists(line => IsError(line, expected)), $"No error was logged that contains \"{expected}\".");
    }

    private static bool IsError(LogLine line, string fragment) =>
        line.Severity == LogSeverity.Error && line.Text.Contains(fragment, StringComparison.Ordinal);

    private void FailOnErrors()
    {
        while (_linesChecked < _lines.Count)
        {
            if (_lines[_linesChecked++] is { Severity: LogSeverity.Error } error && !IsExpected(error))
            {
                // Later errors usually follow from the first, and would hide it when the test is disposed.
                Log.Written -= _lines.Add;
                _linesChecked = _lines.Count;
                _expectedErrors.Clear();
                Assert.Fail($"An error was logged: {error.Text}");
            }
        }
    }

    private bool IsExpected(LogLine error) => ToleratesError(error.Text) || _expectedErrors.Exists(expected => IsError(error, expected));
}
