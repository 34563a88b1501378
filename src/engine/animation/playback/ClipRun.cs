namespace Tarnwick.Engine.Animation;

/// <summary>One play of a cue. The default value is a play that is over.</summary>
public readonly struct ClipRun
{
    private readonly ClipLayer? _layer;
    private readonly Playback? _playback;
    private readonly int _serial;

    internal ClipRun(ClipLayer layer, Playback playback) => (_layer, _playback, _serial) = (layer, playback, playback.Serial);

    /// <summary>True until the clip is replaced or stopped, also while it holds its last pose.</summary>
    public bool IsPlaying => _layer is not null && _layer.Current == _playback && _playback!.Serial == _serial;
}
