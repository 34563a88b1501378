using Tarnwick.Engine.Physics;

/// <summary>Impales what can be pierced, and holds it with a joint for good.</summary>
public sealed class Spike : Component, IPiercer
{
    [Authored] internal Body _selfRigidbody = null!;
    [Authored] internal ICollisionEventsProvider _collisionProvider = null!;
    [Authored] internal ConfigurableJointParameters _configurableJointParameters = null!;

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

    protected override void WhenEnabled() => _collisionProvider.CollisionEnter += Impale;

    protected override void WhenDisabled() => _collisionProvider.CollisionEnter -= Impale;

    private void Impale(Contact contact, ICollisionEnter source)
    {
        if (contact.Body is not { } body)
            return;

        // Whoever stands is shielded by their capsule, and has to fall before the points can reach a limb.
        if (Havoc.BehindCapsule(body) is var hips && hips != body)
            Havoc.KnockLoose(hips);

        if ((contact.Collider.Get<IPirceable>() ?? body.Get<IPirceable>()) is not { } victim)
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
