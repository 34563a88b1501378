using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.Sensors;

/// <summary>Impales what can be pierced, and holds it with a joint for good.</summary>
public sealed class Spike : Component, IPiercer
{
    [Authored] internal Body _selfRigidbody = null!;
    [Authored] internal ICollisionEventsProvider _collisionProvider = null!;
    [Authored] internal ConfigurableJointParameters _configurableJointParameters = null!;

    /// <summary>Finds the feet of whoever stands on the points, which reach no limb until their owner has fallen.</summary>
    [Authored] internal Sensor _treadSensor = null!;

    private readonly Dictionary<AxisJoint, PierceData> _pierceConnections = [];

    public event Action<PierceData>? Pierce;

    /// <summary>Never raised: nothing comes off a spike.</summary>
    public event Action<IPiercer, IPirceable>? Unpierce { add { } remove { } }

    public IPirceable? PiercedObject { get; private set; }

    public void PierceTo(IPirceable pirceable)
    {
        PiercedObject = pirceable;
        pirceable.AddPiercer(this);
    }

    void IPiercer.UnpierceFrom(IPirceable pirceable)
    {
    }

    protected override void WhenCreated() => _collisionProvider.CollisionEnter += Impale;

    protected override void EachPhysicsStep() => _treadSensor.ForEachBody(this, static (_, body) =>
    {
        if (Havoc.FrailMuscleOf(body) is { Puppet.Balance.State: BalanceState.Balanced })
            Havoc.KnockLoose(body);
    });

    private void Impale(Contact contact, ICollisionEnter source)
    {
        if (contact.Body is not { } body || (contact.Collider.Get<IPirceable>() ?? body.Get<IPirceable>()) is not { } victim)
            return;

        // A bed of points meets one body many times in a step, and joints upon joints would only fight each other.
        if (_pierceConnections.Keys.Any(held => held.IsAlive() && held.ConnectedBody == body))
            return;

        AxisJoint joint = _selfRigidbody.SceneObject.Add(new AxisJoint { Anchor = _selfRigidbody.Transform.PointToLocal(contact.Point) });
        _configurableJointParameters.ApplyParametersToJoint(joint);
        joint.ConnectedBody = body;
        PierceTo(victim);
        _pierceConnections[joint] = new PierceData(contact.Point, Transform.Up, contact.Collider, this, victim);
        Pierce?.Invoke(_pierceConnections[joint]);
    }
}
