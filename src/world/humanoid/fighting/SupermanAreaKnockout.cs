namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>A burst that fells everyone on foot around its owner and tosses every body upwards.</summary>
public sealed class SupermanAreaKnockout
{
    /// <summary>A puppet is tossed by its hips alone, which have to lift all the rest.</summary>
    private const float PuppetFactor = 10f;

    [Authored] internal float _forceScale = 5f;
    [Authored] internal float _radius = 5f;

    private Transform _transform = null!;
    private RigAnimator _animator = null!;

    public void Construct(Transform transform, RigAnimator animator) => (_transform, _animator) = (transform, animator);

    public void Knockout()
    {
        Humanoid? owner = _animator.GetInParents<Humanoid>();
        IEnumerable<Body> bodies = Overlap.Sphere(_animator.Transform.Position, _radius).Select(near => near.Body).OfType<Body>();
        foreach (Body body in bodies.Select(PuppetBlows.BodyToThrow).Distinct())
        {
            if (body.GetInParents<Humanoid>() is { IsDriving: false } person && person != owner)
                person.RagdollAnimator.Fall();

            float speed = PuppetBlows.TryFell(body) ? _forceScale * PuppetFactor : _forceScale;
            if (body.IsKinematic)
                continue;

            body.Velocity = body.Velocity.Horizontal;
            body.AddForce(_transform.Up * speed, ForceKind.VelocityChange);
        }
    }
}
