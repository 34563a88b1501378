namespace CodeBase.Gameplay.Crafts;

using Tarnwick.Engine.Physics;

/// <summary>Holds a body above the ground on a few springs of air.</summary>
public sealed class HoverGrid : Component
{
    [Authored] internal Body _body = null!;
    [Authored] internal Vector3[] _points = [];
    [Authored] internal LayerMask _groundMask;
    [Authored] internal float _targetHeight = 1f;

    // These four are for the whole grid, in newtons for each metre, metre a second or radian a second.
    [Authored] internal float _spring;
    [Authored] internal float _damper;
    [Authored] internal float _drag;
    [Authored] internal float _turnDrag;

    protected override void EachPhysicsStep()
    {
        foreach (Vector3 local in _points)
        {
            Vector3 point = _body.Position + _body.Rotation * local;
            if (!Cast.Ray(new Ray(point, Vector3.Down), out RayHit ground, _targetHeight, _groundMask, Triggers.Ignore))
                continue;

            float lift = (_targetHeight - ground.Distance) * _spring - _body.Velocity.Y * _damper;
            _body.AddForceAt(Vector3.Up * MathF.Max(lift, 0f) / _points.Length, point);
            _body.AddForce(-(_body.Velocity with { Y = 0f }) * _drag / _points.Length);
            _body.AddTorque(Vector3.Down * _body.AngularVelocity.Y * _turnDrag / _points.Length);
        }
    }
}
