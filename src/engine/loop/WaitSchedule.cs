/*
 * Keeps the pending waits for a moment of the frame and goes through them on Resume, dropping
 * those that are done. Two lists swap roles for each pass. A wait added by something that was just
 * resumed therefore lands in the other list and is first looked at on the next Resume.
 */
namespace Tarnwick.Engine;

/// <summary>The routines and tasks that wait for one moment of the frame. They resume in the order in which they began to wait.</summary>
internal sealed class WaitSchedule(bool needsLaterFrame)
{
    private List<Entry> _waiting = [];
    private List<Entry> _spare = [];

    public static WaitSchedule AfterStep { get; } = new(needsLaterFrame: false);

    public static WaitSchedule AfterFrameHooks { get; } = new(needsLaterFrame: true);

    public static WaitSchedule AtEndOfFrame { get; } = new(needsLaterFrame: false);

    public static void ClearAll()
    {
        AfterStep._waiting.Clear();
        AfterFrameHooks._waiting.Clear();
        AtEndOfFrame._waiting.Clear();
    }

    public void Add(Wait wait, Action resume, Routine? routine) => _waiting.Add(new Entry(wait, resume, routine, Clock.Frame));

    public void Resume()
    {
        (List<Entry> due, _waiting) = (_waiting, _spare);
        // Survivors move forward over finished entries: with A, B, C and B finished, C goes to
        // slot 1 and one entry is cut off the end.
        int kept = 0;
        for (int i = 0; i < due.Count; i++)
        {
            if (!TryFinish(due[i]))
                due[kept++] = due[i];
        }

        due.RemoveRange(kept, due.Count - kept);
        due.AddRange(_waiting);
        _waiting.Clear();
        (_waiting, _spare) = (due, _waiting);
    }

    private bool TryFinish(Entry entry)
    {
        try
        {
            if (entry.Routine is { IsRunning: false })
                return true;
            // Wait.NextFrame is due at frame 0 and so counts as over already; only the frame
            // comparison holds it back.
            if ((needsLaterFrame && entry.Frame == Clock.Frame) || !entry.Wait.IsOver)
                return false;

            entry.Resume();
        }
        catch (Exception exception)
        {
            entry.Routine?.Stop();
            Log.Exception(exception, "A wait failed");
        }

        return true;
    }

    private readonly record struct Entry(Wait Wait, Action Resume, Routine? Routine, int Frame);
}
