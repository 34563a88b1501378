/*
 * Each physics step averages the points that the feelers in _rays hit, springs the body towards a
 * spot _height above that mean, and eases its up axis onto the line from the mean to the body. The
 * list is authored, or gathered by FoundRays.
 */
namespace CodeBase.Gameplay.Entities.Creatures;

using Tarnwick.Engine.Physics;

/// <summary>Hovers a body over the ground that its feelers find, tilted to match. It takes no input.</summary>
public sealed class SpiderMovement : Component, IMovement
{
    private const int FewestFootholds = 2;

    [Authored] internal Body _rb = null!;
    [Authored] internal List<RaycastRay> _rays = [];
    [Authored] internal float _height;
    [Authored] internal float holdForce = 200f;
    [Authored] internal float dampingFactor = 20f;

    public Transform MoveTarget { get; set; } = null!;

    public void Move(Vector2 input)
    {
    }

    public void Stop(bool immediate)
    {
    }

    public void Jump()
    {
    }

    public void FoundRays() => _rays = GetAllInChildren<RaycastRay>(includeInactive: true);

    protected override void EachPhysicsStep()
    {
        Vector3 sum = Vector3.Zero;
        int hitCount = 0;
        foreach (RaycastRay ray in _rays)
        {
            if (ray.Hit)
                (sum, hitCount) = (sum + ray.HitPosition, hitCount + 1);
        }

        // Too few hits leave the body without spring or turn for this step, and the count below is
        // never zero.
        if (hitCount < FewestFootholds)
            return;

        // Hits at heights 0 and 1 give 0.5, so a _height of 2 aims at 2.5.
        Vector3 ground = sum / hitCount;
        _rb.SpringTo(ground + Vector3.Up * _height, holdForce, dampingFactor);
        _rb.EaseSpinTo(Quaternion.Looking(_rb.Rotation * Vector3.Forward, _rb.Position - ground));
    }
}
