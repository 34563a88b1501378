/*
 * Cross-fades the motions of a layer through the weight of each playback. Start puts a playback
 * last in the list, and each Advance raises its weight along the fade, scales the older ones down
 * and moves them all in time. AddTo and CollectEvents then use those weights. Playbacks that have
 * faded to nothing wait in a spare stack for the next Start.
 */
namespace Tarnwick.Engine.Animation;

/// <summary>The playbacks of one layer: the newest fades in while all the others fade out.</summary>
internal sealed class PlaybackStack
{
    private const int MostAtOnce = 4;

    private readonly List<Playback> _playing = new(MostAtOnce);
    private readonly Stack<Playback> _spare = new(MostAtOnce);
    private float _fadeSeconds;
    private float _faded;

    public bool IsEmpty => _playing.Count == 0;

    /// <summary>A null motion fades the layer out.</summary>
    public Playback Start(Motion? motion, float fadeSeconds, float progress)
    {
        if (_playing.Count == MostAtOnce)
            DropFaintest();

        // This may be the very playback just dropped, which is why Begin raises its serial.
        Playback playback = _spare.Count > 0 ? _spare.Pop() : new Playback();
        playback.Begin(motion, progress);
        _playing.Add(playback);
        (_fadeSeconds, _faded) = (fadeSeconds, 0f);
        // Without a fade time this gives the newest full weight at once and drops the others.
        Fade(0f);
        return playback;
    }

    public void Advance(RigAnimator animator, float seconds)
    {
        if (IsEmpty)
            return;

        Fade(seconds);
        foreach (Playback playback in _playing)
            playback.Advance(animator, seconds);
    }

    public void AddTo(PoseMixer mixer)
    {
        foreach (Playback playback in _playing)
            playback.AddTo(mixer, playback.Weight);
    }

    /// <summary>Only the newest playback speaks: a blow that was cut short must not land.</summary>
    public void CollectEvents(float weight, List<ClipEvent> events)
    {
        if (!IsEmpty && weight > 0f)
            _playing[^1].CollectEvents(weight * _playing[^1].Weight, events);
    }

    private void Fade(float seconds)
    {
        Playback newest = _playing[^1];
        // Past this point the divisor below cannot be zero.
        if (newest.Weight >= 1f)
            return;

        _faded += seconds;
        float share = _faded < _fadeSeconds ? _faded / _fadeSeconds : 1f;
        float weight = MathF.Min(share * share * (3f - 2f * share), 1f);
        // The older ones shrink together and keep their proportions: when the newest goes from 0.5
        // to 0.75, kept is 0.5.
        float kept = (1f - weight) / (1f - newest.Weight);
        newest.Weight = weight;
        // Backwards, as Drop shifts the later entries down.
        for (int i = _playing.Count - 2; i >= 0; i--)
        {
            _playing[i].Weight *= kept;
            if (_playing[i].Weight <= 0f)
                Drop(i);
        }
    }

    private void DropFaintest()
    {
        int faintest = 0;
        for (int i = 1; i < _playing.Count; i++)
        {
            if (_playing[i].Weight < _playing[faintest].Weight)
                faintest = i;
        }

        // The others grow to fill the gap: if 0.1 is dropped, 0.45 becomes 0.5.
        float rest = 1f - _playing[faintest].Weight;
        Drop(faintest);
        foreach (Playback playback in _playing)
            playback.Weight /= rest;
    }

    private void Drop(int index)
    {
        _spare.Push(_playing[index]);
        _playing.RemoveAt(index);
    }
}
