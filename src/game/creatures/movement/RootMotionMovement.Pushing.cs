namespace CodeBase.Gameplay.Entities.Creatures;

using Tarnwick.Engine.Physics;

// The clips set the body's speed whatever is in the way, so without this a runner would shove a parked car along at a run.
public sealed partial class RootMotionMovement
{
    /// <summary>Something is heavy from this many times the body's own mass.</summary>
    private const float HeavyMassRatio = 30f;

    private const float PushingSpeed = 0.4f;
    private const float ArmsLength = 0.8f;

    private Collider? _heavyObstacle;

    /// <summary>How far above the feet it was met: a tail or a wing is nowhere near the knees.</summary>
    private float _obstacleHeight;

    private void NoteObstacle(Contact contact)
    {
        if (contact.Body is { IsKinematic: false } other && other.Mass > _rigidbody.Mass * BodyScale * HeavyMassRatio)
            (_heavyObstacle, _obstacleHeight) = (contact.Collider, contact.Point.Y - _rigidbody.Position.Y);
    }

    private Vector3 SlowedByObstacle(Vector3 velocity)
    {
        if (!_heavyObstacle.IsAlive())
            return velocity;

        Vector3 pusher = _rigidbody.Position + Vector3.Up * MathF.Max(_obstacleHeight, _maxStepHeight * BodyScale);
        Vector3 gap = _heavyObstacle.ClosestPoint(pusher) - pusher;
        if (gap.Length() > ArmsLength * BodyScale)
        {
            _heavyObstacle = null;
            return velocity;
        }

        Vector3 towards = gap.Horizontal.Normalized;
        return velocity - towards * MathF.Max(0f, Vector3.Dot(velocity, towards) - PushingSpeed);
    }
}
