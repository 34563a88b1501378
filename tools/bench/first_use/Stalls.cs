namespace Tarnwick.Bench;

using Tarnwick.Engine.Input;
using Tarnwick.Testing;

/// <summary>Times what a player does, step by step, and reports the longest frames.</summary>
internal sealed class Stalls(PlayedGame game, Screen screen, Report report)
{
    private const double LongestFrame = 100;

    /// <summary>Long enough for a window to slide in and for its pictures to be taken.</summary>
    private const float SettlingSeconds = 0.6f;

    private readonly List<(string Name, double Time)> _steps = [];

    public void Time(string name, Action use) => _steps.Add((name, screen.LongestFrameOf(use)));

    /// <summary>Also times the frames in which the consequences show.</summary>
    public void Do(string name, Action use) => Time(name, () =>
    {
        use();
        game.Run(SettlingSeconds);
    });

    public void Click(params string[] controls) => Array.ForEach(controls, control => Do(control, () => game.Click(control)));

    public void Press(params Key[] keys) => Array.ForEach(keys, key => Do($"key {key}", () => game.Press(key)));

    /// <summary>Reports the worst of the steps since the last report, and any others that are over the limit.</summary>
    public void Report(string kind)
    {
        _steps.Sort((a, b) => b.Time.CompareTo(a.Time));
        report.Figure($"first use, {kind}, worst of {_steps.Count} ({_steps[0].Name})", _steps[0].Time, "ms", LongestFrame);
        foreach ((string name, double time) in _steps.Skip(1).Where(step => step.Time > LongestFrame))
            report.Figure($"first use, {kind} ({name})", time, "ms", LongestFrame);

        _steps.Clear();
    }
}
