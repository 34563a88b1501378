namespace Tarnwick.Engine.Animation;

/// <summary>Layers of states that choose an animator's motions from its parameters. Shared: it holds nothing of any one animator.</summary>
public sealed class MotionController(params MotionLayer[] layers) : Asset
{
    private Dictionary<MotionClip, MotionClip>? _swaps;

    /// <summary>From the bottom up: a later layer covers the earlier ones.</summary>
    public IReadOnlyList<MotionLayer> Layers { get; } = layers;

    /// <summary>Parameters that do not start at 0. A flag that is on counts as 1.</summary>
    public Dictionary<MotionId, float> Defaults { get; init; } = [];

    /// <summary>The same states and rules, with some of the clips replaced.</summary>
    public MotionController WithClips(params (MotionClip Original, MotionClip Replacement)[] swaps)
    {
        var all = new Dictionary<MotionClip, MotionClip>(_swaps ?? []);
        foreach ((MotionClip original, MotionClip replacement) in swaps)
            all[original] = replacement;

        return new MotionController([.. Layers]) { AssetName = AssetName, Defaults = Defaults, _swaps = all };
    }

    internal MotionClip Resolve(MotionClip clip) =>
        _swaps is not null && _swaps.TryGetValue(clip, out MotionClip? swapped) ? swapped : clip;
}
