namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Faces a target and aims at it.</summary>
public sealed class LookAtTarget : RoutineAction
{
    internal Variable<Humanoid> _humanoid = new();
    internal Variable<IAimTarget?> _target = new();

    /// <summary>Never looks up, as a blow at someone bigger would be swung at the sky.</summary>
    internal bool _strikes;

    protected override IEnumerator<Wait> Run()
    {
        _humanoid.Value.SquareUp();
        _humanoid.Value.SetAimingMode(AimingMode.FullAim, immediate: false);
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (_target.Value.IfAlive()?.PositionToAimAt() is { } aim)
                _humanoid.Value.LookAtPoint(_strikes ? aim with { Y = MathF.Min(aim.Y, _humanoid.Value.PositionToAimAt().Y) } : aim);
        }
    }
}
