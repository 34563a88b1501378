/*
 * Renews the aim position on each update and does not end by itself. If the target is null,
 * invalid, or fails the optional functional check, the last position stays in place for its
 * readers.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Keeps writing where a target is, and can be led astray by its decoys.</summary>
public sealed class AimTargetSetPosition : GraphAction
{
    internal Variable<IAimTarget?> _target = new();
    internal Variable<Vector3> _position = new();
    internal Variable<bool> _checkIsFunctionalIsEnabled = new();
    internal Variable<bool> _checkHasRedirectionIsEnabled = new();
    internal Variable<bool> _predictionIsEnabled = new();

    protected override void EachUpdate()
    {
        if (_target.Value is not { } target || !target.IsValid())
            return;

        AimTargetStatus status = target.MakeStatus(AimTargetMakeStatusArgs.MakeDefault());
        if (_checkIsFunctionalIsEnabled.Value && !status.IsFunctional)
            return;

        // The decoy overwrites the graph's target variable too, so later updates follow the decoy
        // and not the first target.
        if (_checkHasRedirectionIsEnabled.Value && status.HasRedirectionTargets)
            _target.Value = target = status.GetRandomRedirectionTarget();
        _position.Value = target.PositionToAimAt(_predictionIsEnabled.Value);
    }
}
