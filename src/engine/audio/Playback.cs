namespace Tarnwick.Engine.Audio;

/// <summary>
/// One clip being played. It keeps time twice: by the frame clock, which is all that the game sees, and by the samples that the
/// device has taken, which run a little behind on another thread.
/// </summary>
internal sealed class Playback
{
    private const float HighestRate = 8;

    // Gains move this share of the way each sample (about 4 ms in all), so that no change of volume clicks.
    private const float GainEasing = 0.006f;
    private const float Inaudible = 1e-4f;

    private float[] _samples = [];
    private float _volume;
    private float _rate;
    private bool _loops;
    private bool _isStopped;
    private double _cursor;
    private Vector2 _gain;
    private Vector2 _wantedGain;

    public SoundSource Source { get; private set; } = null!;

    public SoundClip Clip { get; private set; } = null!;

    /// <summary>Whether this is the source's own clip rather than a one-shot.</summary>
    public bool IsMain { get; private set; }

    public bool IsPaused { get; set; }

    public float Elapsed { get; private set; }

    public bool IsOver => _isStopped || Elapsed >= Clip.Length;

    /// <summary>Whether the device has nothing left to take.</summary>
    public bool IsDrained => _cursor >= _samples.Length || (_isStopped && _gain.X + _gain.Y < Inaudible);

    public void Begin(SoundSource source, SoundClip clip, float[] samples, float volume, bool isMain)
    {
        (Source, Clip, _samples, _volume, IsMain) = (source, clip, samples, volume, isMain);
        (IsPaused, _isStopped, Elapsed, _cursor) = (false, false, 0, 0);
        Advance(0);
        _gain = _wantedGain;
    }

    public void Stop() => _isStopped = true;

    /// <summary>While it waits to be used again, its source would keep a whole destroyed scene in memory.</summary>
    public void LetGo() => Source = null!;

    /// <summary>Follows the source for one frame.</summary>
    public void Advance(float seconds)
    {
        if (_isStopped || !Source.IsAlive())
        {
            _isStopped = true;
            return;
        }

        // A pitch or volume that is not a number would otherwise poison the whole mix.
        Vector2 gain = Source.GainAt(SoundListener.Current) * _volume;
        float rate = Source.Pitch * Mixer.Pitch;
        _wantedGain = float.IsFinite(gain.X + gain.Y) ? gain : Vector2.Zero;
        _rate = float.IsFinite(rate) ? Math.Clamp(rate, 0, HighestRate) : 1;
        _loops = IsMain && Source.Loops && !IsOver;
        if (!IsPaused)
            Elapsed += seconds * _rate;

        if (_loops)
            Elapsed %= Clip.Length;
    }

    public void AddTo(Span<Vector2> frames)
    {
        Vector2 wanted = _isStopped || IsPaused ? Vector2.Zero : _wantedGain;
        if (wanted.X + wanted.Y + _gain.X + _gain.Y < Inaudible)
        {
            if (!IsPaused)
                MoveCursor(_rate * frames.Length);

            return;
        }

        for (int i = 0; i < frames.Length && _cursor < _samples.Length; i++)
        {
            int index = (int)_cursor;
            float next = index + 1 < _samples.Length ? _samples[index + 1] : _loops ? _samples[0] : 0;
            _gain += (wanted - _gain) * GainEasing;
            frames[i] += _gain * float.Lerp(_samples[index], next, (float)(_cursor - index));
            MoveCursor(_rate);
        }
    }

    private void MoveCursor(double samples)
    {
        _cursor += samples;
        if (_loops && _cursor >= _samples.Length && _samples.Length > 0)
            _cursor %= _samples.Length;
    }
}
