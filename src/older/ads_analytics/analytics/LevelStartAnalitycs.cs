/// <summary>Logs how many real seconds its scene lasted.</summary>
public sealed class LevelStartAnalitycs : Component
{
    [Authored] internal int _levelID;

    /// <summary>
    /// Counts completed waits, so a scene destroyed during the thirteenth logs 12, and one
    /// destroyed within the first second logs 0.
    /// </summary>
    private int _playedSeconds;

    protected override void WhenStarted() => StartRoutine(CountSeconds());

    protected override void WhenDestroyed()
    {
        Log.Info($"Level {_levelID} playtime: {_playedSeconds}");
        Log.Info($"Level {_levelID} analytics sended");
    }

    private IEnumerator<Wait> CountSeconds()
    {
        // The loop has no exit of its own; WhenDestroyed reads the total reached so far.
        while (true)
        {
            yield return Wait.RealSeconds(1f);
            _playedSeconds++;
        }
    }
}
