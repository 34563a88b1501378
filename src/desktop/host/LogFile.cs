namespace Tarnwick.Desktop;

/// <summary>
/// Keeps the log in the data folder. A full file, or that of the last run, becomes the one previous file, so the two never take
/// much more than twice the limit. A log that cannot be written is given up; the game goes on.
/// </summary>
internal sealed class LogFile : IDisposable
{
    private const int CharactersInAFile = 1_000_000;

    private readonly Lock _writing = new();
    private readonly string _path;
    private StreamWriter? _writer;
    private int _written;
    private LogLine _last;
    private int _repeats;

    public LogFile(string folder)
    {
        _path = Path.Combine(folder, "log.txt");
        Attempt(StartFile);
        Log.Written += Write;
    }

    /// <summary>Lines wait in memory until this is called, or an error is logged.</summary>
    public void Flush() => Attempt(static log => log._writer?.Flush());

    public void Dispose()
    {
        Log.Written -= Write;
        Attempt(static log =>
        {
            log.ReportRepeats();
            log._writer?.Dispose();
        });
    }

    private static void StartFile(LogFile log)
    {
        log._writer?.Dispose();
        if (File.Exists(log._path))
            File.Move(log._path, Path.ChangeExtension(log._path, ".previous.txt"), overwrite: true);

        log._writer = new StreamWriter(log._path);
        log._written = 0;
    }

    private void Write(LogLine line) => Attempt(log => log.Record(line));

    private void Record(LogLine line)
    {
        // A fault in a per-frame hook would otherwise push out everything that led up to it.
        if (line == _last)
        {
            _repeats++;
            return;
        }

        ReportRepeats();
        _last = line;
        Append($"{DateTime.Now:HH:mm:ss.fff} {line.Severity}: {line.Text}");
        if (line.Severity == LogSeverity.Error)
            _writer?.Flush();
    }

    private void ReportRepeats()
    {
        if (_repeats > 0)
            Append($"(and {_repeats} more times)");

        _repeats = 0;
    }

    private void Append(string text)
    {
        if (_writer is null)
            return;

        if (_written > CharactersInAFile)
            StartFile(this);

        _writer.WriteLine(text);
        _written += text.Length + 1;
    }

    private void Attempt(Action<LogFile> work)
    {
        lock (_writing)
        {
            try
            {
                work(this);
            }
            catch (Exception error) when (error.IsDiskTrouble())
            {
                _writer = null;
                Console.Error.WriteLine($"The log cannot be written: {error.Message}");
            }
        }
    }
}
