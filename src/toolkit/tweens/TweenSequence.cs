/*
 * Plays its entries by being a tween itself: the base class turns time into progress, Show turns
 * that into a place on the time line, and the entries are sought to their own share of it. Adding
 * entries lengthens Duration.
 */
namespace Tarnwick.Toolkit.Tweens;

/// <summary>Tweens, pauses and calls on one time line. Set each tween up before adding it.</summary>
public sealed class TweenSequence() : Tween(0f, Ease.Linear)
{
    private readonly List<(float Start, Tween Tween)> _entries = [];
    private float _lastStart;
    private float _shownTime;

    /// <summary>
    /// With tweens of 2 and 3 seconds, Append then Join starts both at 0 and makes Duration 3,
    /// where the next Append starts.
    /// </summary>
    public TweenSequence Append(Tween tween) => Insert(_lastStart = Duration, tween);

    /// <summary>Plays a tween together with the one appended last.</summary>
    public TweenSequence Join(Tween tween) => Insert(_lastStart, tween);

    public TweenSequence AppendCall(Action action) => Append(Call(action));

    public TweenSequence AppendPause(float seconds)
    {
        _lastStart = Duration;
        Duration += seconds;
        return this;
    }

    public TweenSequence Insert(float start, Tween tween)
    {
        if (float.IsInfinity(tween.TotalDuration))
            throw new ArgumentException("An endless tween cannot be part of a sequence. Loop the sequence instead.", nameof(tween));

        tween.IsInSequence = true;
        _entries.Add((start, tween));
        // The length is counted once, here, so a delay or loop set later would not lengthen the
        // sequence.
        Duration = MathF.Max(Duration, start + tween.TotalDuration);
        return this;
    }

    private protected override void BeginLoop()
    {
        // Without this the next lap's smaller time would count as playing backwards.
        _shownTime = 0f;
        _entries.ForEach(entry => entry.Tween.Rewind());
    }

    private protected override void Show(float progress)
    {
        float time = progress * Duration;
        if (time < _shownTime)
            ShowBackwards(time);
        else
            ShowForwards(time, isAtEnd: progress >= 1f);
        _shownTime = time;
    }

    private void ShowForwards(float time, bool isAtEnd)
    {
        foreach ((float start, Tween tween) in _entries)
        {
            if (IsRunning && time >= start)
                tween.Seek(isAtEnd ? tween.TotalDuration : time - start);
        }
    }

    private void ShowBackwards(float time)
    {
        // Last to first, so that where several tweens change one value, the earliest has the final
        // word.
        for (int i = _entries.Count - 1; i >= 0; i--)
        {
            (float start, Tween tween) = _entries[i];
            if (start > _shownTime || start + tween.TotalDuration <= time)
                continue;

            tween.Rewind();
            // A tween without length, such as a call, completes at any Seek, so seeking it would
            // run its action on the way back.
            if (tween.TotalDuration > 0f)
                tween.Seek(MathF.Max(time - start, 0f));
        }
    }
}
