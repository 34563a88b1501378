using Tarnwick.Engine.Physics;

/// <summary>Moves a body's centre of mass when it starts.</summary>
public sealed class CenterOfMass : Component
{
    /// <summary>Without it, the body on this object is meant.</summary>
    [Authored] internal Body? _selfRigidbody;
    [Authored] internal Vector3 _centerOfMass;

    protected override void WhenStarted() => (_selfRigidbody ?? Require<Body>()).CenterOfMass = _centerOfMass;
}
