using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Notes the nearest thing that a helicopter could attack. Without one, the variable stays as it was.</summary>
public sealed class HelicopterFindAttackTarget : GraphAction
{
    internal Variable<Helicopter> _helicopter = new();
    internal Variable<AimTargetFrame?> _attackTargetFrame = new();

    protected override void WhenStarted()
    {
        if (_helicopter.Value.MakeVisibleAndAliveTargetSet().FirstOrDefault() is { } nearest)
            _attackTargetFrame.Value = nearest;

        End();
    }
}
