namespace CodeBase.Gameplay.Entities.Creatures;

using Tarnwick.Engine.Physics;

// The clips set the body's speed whatever is in the way, so without this a runner would shove a parked car along at a run.
public sealed partial class RootMotionMovement
{
    /// <summary>Something is heavy from this many times the body's own mass.</summary>
    private const float HeavyMassRatio = 30f;

    private const float PushingSpeed = 0.4f;
    private const float ArmsLength = 0.8f;

    /// <summary>With how far above the feet each was met: a tail or a wing is nowhere near the knees.</summary>
    private readonly Dictionary<Collider, float> _heavyObstacles = [];

    private void NoteObstacle(Contact contact)
    {
        if (contact.Body is { IsKinematic: false } other && other.Mass > _rigidbody.Mass * BodyScale * HeavyMassRatio)
            _heavyObstacles[contact.Collider] = contact.Point.Y - _rigidbody.Position.Y;
    }

    private Vector3 SlowedByObstacles(Vector3 velocity)
    {
        foreach ((Collider obstacle, float height) in _heavyObstacles)
        {
            Vector3 pusher = _rigidbody.Position + Vector3.Up * MathF.Max(height, _maxStepHeight * BodyScale);
            Vector3 gap = obstacle.IsAlive() ? obstacle.ClosestPoint(pusher) - pusher : Vector3.PositiveInfinity;
            if (gap.Length() > ArmsLength * BodyScale)
            {
                _heavyObstacles.Remove(obstacle);
                continue;
            }

            Vector3 towards = gap.Horizontal.Normalized;
            velocity -= towards * MathF.Max(0f, Vector3.Dot(velocity, towards) - PushingSpeed);
        }

        return velocity;
    }
}
