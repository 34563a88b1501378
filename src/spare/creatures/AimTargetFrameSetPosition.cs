using Tarnwick.Toolkit.Graphs;

/// <summary>Writes where a target is. Without one, the position stays. It is in no graph.</summary>
public sealed class AimTargetFrameSetPosition : GraphAction
{
    internal Variable<AimTargetFrame?> _targetFrame = new();
    internal Variable<Vector3> _position = new();
    internal Variable<bool> _checkIsFunctionalIsEnabled = new();
    internal Variable<bool> _predictionIsEnabled = new();

    protected override void WhenStarted()
    {
        IAimTarget? target = _targetFrame.Value?.Target;
        if (target.IsValid() && (!_checkIsFunctionalIsEnabled.Value || target.IsFunctional()))
            _position.Value = target.PositionToAimAt(_predictionIsEnabled.Value);
        End();
    }
}
