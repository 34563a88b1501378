namespace CodeBase.Gameplay.Entities.Creatures;

using Tarnwick.Engine.Physics;

// How fast the body moves while it is on its feet: nothing else sets its velocity.
public sealed partial class RootMotionMovement
{
    /// <summary>How fast somebody who runs at a wall and jumps gets over it.</summary>
    private const float LeastAirSpeed = 2f;

    /// <summary>How fast somebody goes on who is steered while a blow keeps their legs busy. Any faster, and they pass a gnome.</summary>
    private const float StrikingSpeed = 0.75f;

    /// <summary>How long a running landing keeps its speed, while the legs get going again.</summary>
    private const float RunOnSeconds = 0.3f;

    /// <summary>How fast a stagger dies away, per second.</summary>
    private const float StaggerDecay = 11f;

    /// <summary>Something is heavy from this many times the body's own mass.</summary>
    private const float HeavyMassRatio = 30f;

    private const float PushingSpeed = 0.4f;
    private const float ArmsLength = 0.8f;

    /// <summary>With how far above the feet each was met: a tail or a wing is nowhere near the knees.</summary>
    private readonly Dictionary<Collider, float> _heavyObstacles = [];

    private Vector3 _velocity;
    private Vector3 _stagger;

    /// <summary>The upward speed for the next step, in place of the body's own.</summary>
    private float? _rise;

    /// <summary>How fast the ground underfoot lifts the body.</summary>
    private float _climb;

    /// <summary>How fast the vehicle goes that the body stands on, or has jumped from.</summary>
    public Vector3 Carried { get; private set; }

    /// <summary>Drives the body back by so much. A force would not do: the clips set its velocity anew in every step.</summary>
    public void Stagger(Vector3 shift) => _stagger = shift * StaggerDecay;

    private Vector3 NextVelocity()
    {
        bool isOnGround = AirState == AirState.OnGround;

        // A light thing carries nobody: it only goes where their own feet push it.
        if (isOnGround)
            Carried = _hit.Body is { } carrier && IsHeavy(carrier) ? carrier.VelocityAt(_hit.Point).Horizontal : Vector3.Zero;

        Vector3 velocity = isOnGround ? _animator.Velocity + _stagger : _rigidbody.Velocity.Horizontal - Carried;

        float least = !isOnGround ? LeastAirSpeed
            : Clock.Time < _landedAt + RunOnSeconds ? _landingSpeed
            : IsStriking ? StrikingSpeed : 0f;
        Vector3 heading = _animator.Transform.DirectionToWorld(new Vector3(IsStrafing ? _storedInput.X : 0f, 0f, _storedInput.Y));
        if (heading.HasDirection && velocity.Length() < least)
            velocity = heading.Normalized * least;

        velocity = SlowedByObstacles(velocity);
        float rise = _rise ?? _rigidbody.Velocity.Y;
        _rise = null;

        if (isOnGround)
        {
            // The top of a slope takes back what the slope gave, or whoever runs up would fly off there.
            float climb = _hit.Normal.Y > SteepestSlope ? MathF.Max(0f, -Vector3.Dot(velocity, _hit.Normal) / _hit.Normal.Y) : 0f;
            rise -= MathF.Max(0f, MathF.Min(rise, _climb) - climb);
            _climb = climb;
        }

        if (isOnGround && _stepUpEnabled && TryStepUp(velocity) is { } lift)
            (rise, _rise) = (lift, 0f);

        return (velocity + Carried) with { Y = rise };
    }

    private bool IsHeavy(Body body) => body.Mass > _rigidbody.Mass * BodyScale * HeavyMassRatio;

    private void NoteObstacle(Contact contact)
    {
        if (contact.Body is { IsKinematic: false } other && IsHeavy(other))
            _heavyObstacles[contact.Collider] = contact.Point.Y - _rigidbody.Position.Y;
    }

    /// <summary>The clips go at their speed whatever is in the way, so without this a runner would shove a parked car along at a run.</summary>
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
