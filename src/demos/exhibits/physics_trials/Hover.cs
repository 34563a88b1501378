/*
 * Each physics step measures the distance down from hoverPosition, then sets lift, spin and
 * damping from it and from the body's speed. The weight is worked out once at the start, so a
 * later change of mass does not reach the lift.
 */
using Tarnwick.Engine.Physics;

/// <summary>Floats its body, spinning, at a height above whatever is tagged as ground.</summary>
public sealed class Hover : Component
{
    public const string GroundTag = "ground";

    private const float Range = 100f;

    [Authored] internal float hoverHeight = 3f;
    [Authored] internal Transform hoverPosition = null!;
    [Authored] internal float dragFactor = 0.05f;
    [Authored] internal float torqueSpeed = 4f;

    private float _weight;
    private float _groundDistance;

    private Body Body => field ??= Require<Body>();

    protected override void WhenStarted() => _weight = Body.Mass * PhysicsWorld.Gravity.Length();

    protected override void EachPhysicsStep()
    {
        // A miss, or a hit on something without the tag, leaves the last distance in use.
        if (Cast.Ray(hoverPosition.Position, Vector3.Down, out RayHit hit, Range) && hit.Collider.SceneObject.Tag == GroundTag)
            _groundDistance = hit.Distance;

        // At hoverHeight the factor is 1 and the force just carries the weight. With a height of
        // 3, a distance of 2 gives twice the weight, 4 gives none and 5 pushes down.
        Body.AddForce(Vector3.Up * ((hoverHeight - _groundDistance + 1f) * _weight));
        Body.AddTorque(Vector3.Up * torqueSpeed);
        Body.LinearDamping = Body.Velocity.Length() * dragFactor;
    }

    protected override void AfterUpdates() =>
        DebugMarks.Line(hoverPosition.Position, hoverPosition.Position + Vector3.Down * _groundDistance, Color.Red);
}
