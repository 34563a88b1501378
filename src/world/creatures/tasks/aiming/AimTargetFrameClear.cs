/*
 * Writes null to the frame variable, dropping the target held there, and ends.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Forgets a target.</summary>
public sealed class AimTargetFrameClear : GraphAction
{
    internal Variable<AimTargetFrame?> _targetFrame = new();

    protected override void WhenStarted()
    {
        _targetFrame.Value = null;
        End();
    }
}
