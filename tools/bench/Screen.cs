namespace Tarnwick.Bench;

using System.Diagnostics;
using Tarnwick.Desktop;
using Tarnwick.Engine.Audio;
using Tarnwick.Testing;

/// <summary>Draws every frame in a window, as the program does, and times it. Without a display it only times.</summary>
internal sealed class Screen : ITestHost, IDisposable
{
    private readonly GameWindow? _window = Exists ? new GameWindow(WindowSize.Default) : null;
    private readonly Stopwatch _sinceFrame = Stopwatch.StartNew();
    private double _longestFrame;

    public Screen()
    {
        TestEngine.Window = this;
        Mixer.IsOpen = true;
    }

    public static bool Exists => !OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"));

    public int DrawCalls => _window?.DrawCalls ?? 0;

    /// <summary>The longest frame, in milliseconds, of those that the moves run.</summary>
    public double LongestFrameOf(Action moves)
    {
        _longestFrame = 0;
        _sinceFrame.Restart();
        moves();
        return _longestFrame;
    }

    public void EngineStarted() => Host.ScreenSize = WindowSize.Default.ToVector();

    public void FrameEnded()
    {
        _window?.Draw();
        _window?.Present();
        Listen();
        _longestFrame = Math.Max(_longestFrame, _sinceFrame.Elapsed.TotalMilliseconds);
        _sinceFrame.Restart();
    }

    public void TakePicture(string name)
    {
    }

    public void EngineStopping()
    {
    }

    public void Dispose()
    {
        TestEngine.Window = null;
        Mixer.IsOpen = false;
        _window?.Dispose();
    }

    /// <summary>Takes a frame's worth of sound, as the speakers would.</summary>
    private static void Listen() => Mixer.Render(stackalloc float[(int)(Mixer.SampleRate * Math.Min(Clock.RealDeltaTime, 0.1f)) * 2]);
}
