using CodeBase.Gameplay.Entities.Creatures;
using Tarnwick.Toolkit.Graphs;

/// <summary>Allows or forbids a flying body to land on what it touches.</summary>
public sealed class FlyingMovementSet : GraphAction
{
    internal Variable<FlyingMovement> _movement = new();
    internal Variable<bool> _blockLandingIsEnabled = new();

    protected override void WhenStarted()
    {
        _movement.Value.BlockLandingIsEnabled = _blockLandingIsEnabled.Value;
        End();
    }
}
