/*
 * Compares a measure supplied by a subclass through Apart with a set distance. The check and the
 * description both read Apart afresh, so a subclass decides only what is measured, not how it is
 * compared.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Compares some measure of how far two points are apart with a distance.</summary>
public abstract class DistanceCheck : GraphCondition
{
    internal Variable<Vector3> _a = new();
    internal Variable<Vector3> _b = new();
    internal Variable<float> _distance = new();
    internal CompareMethod _compareMethod = CompareMethod.LessOrEqual;
    internal float _threshold = 0.1f;

    public override string Description =>
        FormattableString.Invariant($"{Apart:F2} {_compareMethod.Sign()} {_distance.Value:F2} +-{_threshold:F2}");

    protected abstract float Apart { get; }

    protected override bool Check() => _compareMethod.Holds(Apart, _distance.Value, _threshold);
}
