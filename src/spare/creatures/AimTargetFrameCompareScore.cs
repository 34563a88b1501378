/*
 * Reads both frames' scores through ScoreOf and lets the chosen compare method decide between
 * them.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Compares the scores of two frames. A missing one scores 0. It is in no graph.</summary>
public sealed class AimTargetFrameCompareScore : GraphCondition
{
    internal Variable<AimTargetFrame?> _a = new();
    internal Variable<AimTargetFrame?> _b = new();
    internal Variable<bool> _checkIsFunctionIsEnabled = true;
    internal CompareMethod _compareMethod;

    /// <summary>
    /// Shows Score.Total, while the check uses GetScore with the functional flag, so the two
    /// numbers may differ. An invalid frame reads None here.
    /// </summary>
    public override string Description => $"{Describe(_a.Value)} {_compareMethod.Sign()} {Describe(_b.Value)}";

    protected override bool Check() => _compareMethod.Holds(ScoreOf(_a.Value), ScoreOf(_b.Value), float.Epsilon);

    private static string Describe(AimTargetFrame? frame) =>
        AimTargetUtility.IsValid(frame) ? FormattableString.Invariant($"{frame.Score.Total}") : "None";

    private float ScoreOf(AimTargetFrame? frame) => frame?.GetScore(_checkIsFunctionIsEnabled.Value) ?? 0f;
}
