using Tarnwick.Toolkit.Graphs;

/// <summary>Whether a frame holds a functional target.</summary>
public sealed class AimTargetFrameCheck : GraphCondition
{
    internal Variable<AimTargetFrame?> _targetFrame = new();

    protected override bool Check() => (_targetFrame.Value?.Target).IsFunctional();
}
