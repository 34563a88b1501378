namespace Tarnwick.Tour;

using System.Diagnostics;
using Tarnwick.Desktop;
using Tarnwick.Engine.Rendering;
using Tarnwick.Testing;
using Xunit;

/// <summary>
/// Shows one scenario in the window. Drawing takes far longer than simulating where there is no GPU, so it draws only the
/// pictures, and a frame now and then to catch faults between them.
/// </summary>
internal sealed class TourHost(GameWindow window, string scenario, TourOptions options) : ITestHost
{
    private const int FramesBetweenSamples = 300;
    private const int FramesBetweenLooks = 5;
    private const double BlankShare = 0.999;

    private readonly Stopwatch _sinceFrame = Stopwatch.StartNew();
    private readonly List<double> _drawingTimes = [];
    private readonly Visits _visits = new();

    public void EngineStarted() => Host.ScreenSize = options.Size.ToVector();

    public void FrameEnded()
    {
        if (Clock.Frame % FramesBetweenLooks == 0)
            _visits.LookAround();

        if (!options.DrawsEveryFrame && Clock.Frame % FramesBetweenSamples != 0)
            return;

        var drawing = Stopwatch.StartNew();
        Draw();
        window.Present();
        _drawingTimes.Add(drawing.Elapsed.TotalMilliseconds);
        if (options.DrawsEveryFrame)
            KeepToRealTime();
    }

    public void TakePicture(string name)
    {
        _visits.LookAround();
        Draw();
        Texture picture = window.ReadPicture();
        window.Present();

        string path = Path.Combine(options.Folder, $"{scenario}.{name}.png");
        File.WriteAllBytes(path, picture.EncodePng());
        Console.WriteLine($"      {path}");
        Assert.False(IsBlank(picture), $"The picture '{name}' is blank.");
    }

    public void EngineStopping()
    {
        _visits.Keep(options.Folder, scenario);
        if (options.DrawsEveryFrame && _drawingTimes.Count > 0)
            Console.WriteLine($"      the median frame took {_drawingTimes.Order().ElementAt(_drawingTimes.Count / 2):F1} ms to draw");
    }

    private static bool IsBlank(Texture picture) =>
        picture.Pixels.AsSpan().Count(picture.Pixels[0]) > picture.Pixels.Length * BlankShare;

    private void Draw()
    {
        // A scenario tries another screen by setting the size that the game sees; the window follows.
        var wanted = new WindowSize((int)Host.ScreenSize.X, (int)Host.ScreenSize.Y);
        if (window.Size != wanted)
            window.Resize(wanted);

        int gameQuality = DrawingQuality.Level;
        DrawingQuality.Level = options.Quality ?? gameQuality;
        window.Draw();
        DrawingQuality.Level = gameQuality;
    }

    private void KeepToRealTime()
    {
        TimeSpan early = TimeSpan.FromSeconds(Clock.RealDeltaTime) - _sinceFrame.Elapsed;
        if (early > TimeSpan.Zero)
            Thread.Sleep(early);

        _sinceFrame.Restart();
    }
}
