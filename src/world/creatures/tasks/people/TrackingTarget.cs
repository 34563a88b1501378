/*
 * Spends two seconds on the move and two standing, in turn, until stopped. A new place is chosen
 * only at the start of a round, from where both stand then. The person is squared up to the look
 * point, but this action does not set that point.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Keeps a distance from the target, and shifts ground every few seconds.</summary>
public sealed class TrackingTarget : RoutineAction
{
    private const float SecondsOfEachPhase = 2f;

    internal Variable<HumanoidPathFollower> _pathFollower = new();
    internal Variable<Humanoid> _humanoid = new();
    internal Variable<IAimTarget?> _target = new();

    /// <summary>X is the least distance, and Y the greatest.</summary>
    internal Variable<Vector2> _minMaxDistance = new();
    internal Variable<MovementSpeed> _trackingSpeed = new();

    protected override IEnumerator<Wait> Run()
    {
        _humanoid.Value.SquareUp();
        _humanoid.Value.SetMovementSpeed(_trackingSpeed.Value);
        while (true)
        {
            if (_target.Value.IfAlive() is { } target)
                _pathFollower.Value.SeekPathTo(ChoosePlace(target.PositionToAimAt()));

            yield return Wait.Seconds(SecondsOfEachPhase);
            // Ends the trip even if the place has not been reached.
            _pathFollower.Value.StopFollowing();
            yield return Wait.Seconds(SecondsOfEachPhase);
        }
    }

    protected override void WhenStopped()
    {
        _pathFollower.Value.StopFollowing();
        base.WhenStopped();
    }

    /// <summary>
    /// Distances of 4 and 10 give a middle point 7 from the target, on the person's side, and then
    /// a shift of 3 in a random direction. On level ground the place is thus between 4 and 10 from
    /// the target. Its height is the person's own.
    /// </summary>
    private Vector3 ChoosePlace(Vector3 target)
    {
        (float least, float greatest) = (_minMaxDistance.Value.X, _minMaxDistance.Value.Y);
        Vector3 here = _pathFollower.Value.BodyTransform.Position;
        Vector3 middle = target + (here - target).Normalized * ((least + greatest) / 2f);
        return (middle + VectorUtility.MapXYToXZ3(Chance.OnUnitCircle) * ((greatest - least) / 2f)) with { Y = here.Y };
    }
}
