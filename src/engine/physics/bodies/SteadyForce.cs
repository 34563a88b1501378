namespace Tarnwick.Engine.Physics;

/// <summary>Pushes its object's body in every step while it is enabled: a balloon's lift, a rocket's thrust.</summary>
public sealed class SteadyForce : Component
{
    private Body? _body;

    /// <summary>Newtons along the world's axes.</summary>
    public Vector3 Force { get; set; }

    /// <summary>Newtons along the body's own axes.</summary>
    public Vector3 LocalForce { get; set; }

    protected override void WhenEnabled() => _body = Get<Body>();

    protected override void EachPhysicsStep()
    {
        if (_body.IsAlive())
            _body.AddForce(Force + _body.Rotation * LocalForce, ForceKind.Force);
    }
}
