/*
 * Throws the missile as a free body: its own velocity updating is off and gravity on while the
 * action runs, and WhenStopped reverses both.
 */
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;

/// <summary>Lobs the missile out of its tube. It falls freely, nose rising, until the graph moves on.</summary>
public sealed class JavelinProjectileLaunch : GraphAction
{
    internal Variable<JavelinProjectile> _projectile = new();
    internal Variable<float> _forwardVelocity = new();
    internal Variable<float> _upVelocity = new();
    internal Variable<float> _pitchTorque = new();

    protected override void WhenStarted()
    {
        JavelinProjectile missile = _projectile.Value;
        missile.VelocityUpdatingIsEnabled = false;
        missile.Rigidbody.UsesGravity = true;
        // Replaces any earlier velocity. A level missile with 10 forward and 3 up leaves at 10
        // ahead and 3 upwards.
        missile.Rigidbody.Velocity = missile.ForwardDirection * _forwardVelocity.Value + Vector3.Up * _upVelocity.Value;
        missile.Rigidbody.AddLocalTorque(Vector3.Left * _pitchTorque.Value, ForceKind.VelocityChange);
    }

    protected override void WhenStopped()
    {
        JavelinProjectile missile = _projectile.Value;
        // The spin given at launch would otherwise carry on into guided flight.
        missile.Rigidbody.AngularVelocity = Vector3.Zero;
        missile.Rigidbody.UsesGravity = false;
        missile.VelocityUpdatingIsEnabled = true;
    }
}
