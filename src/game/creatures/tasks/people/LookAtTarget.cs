/*
 * Squares the humanoid up and starts full aim once, then aims again at the end of every frame in a
 * loop that never finishes by itself.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Faces a target and aims at it.</summary>
public sealed class LookAtTarget : RoutineAction
{
    internal Variable<Humanoid> _humanoid = new();
    internal Variable<IAimTarget?> _target = new();

    protected override IEnumerator<Wait> Run()
    {
        _humanoid.Value.SquareUp();
        _humanoid.Value.SetAimingMode(AimingMode.FullAim, immediate: false);
        while (true)
        {
            yield return Wait.EndOfFrame;
            // Read anew each frame, so the target may change or vanish; without a live one no new
            // aim is given.
            if (_target.Value.IfAlive() is { } target)
                _humanoid.Value.LookAtPoint(target.PositionToAimAt());
        }
    }
}
