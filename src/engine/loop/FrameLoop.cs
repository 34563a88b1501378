namespace Tarnwick.Engine;

using System.Diagnostics;

/// <summary>Runs one frame of everything. The host decides when, and how long the frame was.</summary>
public static class FrameLoop
{
    private static readonly Action[][] Systems = [.. Enum.GetValues<FramePhase>().Select(_ => Array.Empty<Action>())];

    private static long _began;

    /// <summary>How long this frame's work has taken so far, by the wall clock. Nothing that a game's outcome depends on may ask.</summary>
    public static TimeSpan TimeSpent => Stopwatch.GetElapsedTime(_began);

    /// <summary>Adds work to every frame. It survives restarts of the engine, so call this from a static constructor.</summary>
    public static void On(FramePhase phase, Action work) => Systems[(int)phase] = [.. Systems[(int)phase], work];

    public static void Off(FramePhase phase, Action work) =>
        Systems[(int)phase] = Array.FindAll(Systems[(int)phase], other => other != work);

    public static void RunFrame(float realSeconds)
    {
        _began = Stopwatch.GetTimestamp();
        MainThread.Claim();
        Clock.BeginFrame(realSeconds);
        MainThread.RunPosted();
        Log.Guard(Input.Devices.Update);
        Run(FramePhase.Input);

        while (Clock.TryBeginStep())
        {
            Run(FramePhase.BeforeStep);
            HookSchedule.Run(Hook.PhysicsStep);
            Run(FramePhase.Simulate);
            WaitSchedule.AfterStep.Resume();
        }

        Run(FramePhase.AfterSteps);
        HookSchedule.Run(Hook.Frame);
        WaitSchedule.AfterFrameHooks.Resume();
        MainThread.RunPosted();
        Run(FramePhase.Tweens);
        HookSchedule.StartNewcomers();
        Run(FramePhase.Animation);
        HookSchedule.Run(Hook.AfterUpdates);
        Run(FramePhase.LateTweens);
        Run(FramePhase.Camera);
        Run(FramePhase.Presentation);
        Run(FramePhase.Draw);
        WaitSchedule.AtEndOfFrame.Resume();
        Scene.DestroyDoomed();
        Run(FramePhase.End);
    }

    private static void Run(FramePhase phase)
    {
        foreach (Action work in Systems[(int)phase])
            Log.Guard(work);
    }
}
