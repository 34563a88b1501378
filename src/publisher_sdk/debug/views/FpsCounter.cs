/*
 * Averages over a sliding window by dividing the number of frames by their summed real durations,
 * so five frames of 0.02 s give 5 / 0.1 = 50.
 */
namespace OstrelSDK.Module.Debug.DebugPanel;

using Tarnwick.Engine.UI;

/// <summary>Shows the frame rate over the last few frames.</summary>
public sealed class FpsCounter : Component
{
    [Authored] internal int _framesBufferShort = 5;
    [Authored] internal int _updateEvery = 3;
    [Authored] internal Label _counter = null!;

    private readonly Queue<float> _framesShort = [];
    private int _updatesLeft;

    protected override void EachFrame()
    {
        _framesShort.Enqueue(Clock.RealDeltaTime);
        while (_framesShort.Count > _framesBufferShort)
            _framesShort.Dequeue();

        // With _updateEvery at 3 the count restarts at 2, so two frames are skipped and the third
        // redraws; the very first frame draws at once.
        if (_updatesLeft-- > 0)
            return;

        _counter.Text = $"{_framesShort.Count / _framesShort.Sum():##}";
        _updatesLeft = _updateEvery - 1;
    }
}
