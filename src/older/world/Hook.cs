/*
 * Hangs an entity from the hook by a joint and marks it indestructible until it is let go. Grab
 * picks the cargo, AddIndestructible marks it, and GrabRB makes the joint and switches the
 * collector off; Ungrab undoes all this. WhenEnabled takes the same steps for a body authored to
 * hang from the start. The two public flags are refreshed in EachFrame, so they can trail a call
 * to Grab or Ungrab until the next frame.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>A crane's hook: it takes the nearest entity with a joint, and keeps it from being destroyed while it hangs.</summary>
public sealed class Hook : Component
{
    [Authored] internal InteractableObjectCollector _interactableObjectCollector = null!;
    [Authored] internal Body _selfRigidbody = null!;
    [Authored] internal ConfigurableJointParameters _configurableJointParameters = null!;
    [Authored] internal Body? _initialGrabbedRB;

    private AxisJoint? _configurableJoint;

    /// <summary>Only a protection that the hook gave is taken away again.</summary>
    private (InteractableObject Cargo, Indestructible Marker)? _protection;

    public bool HasGrabbedObject { get; private set; }

    public bool HasObjectToGrab { get; private set; }

    public void Grab()
    {
        // Does nothing while a joint is alive, when nothing is near, or when the nearest entity
        // has no rigidbody to connect.
        if (_configurableJoint.IsAlive()
            || _interactableObjectCollector.NearestObject is not InteractableObject { Rigidbody: { } body } cargo)
            return;

        AddIndestructible(cargo);
        GrabRB(body);
    }

    public void GrabRB(Body body)
    {
        _configurableJoint = _selfRigidbody.SceneObject.Add(new AxisJoint());
        _configurableJointParameters.ApplyParametersToJoint(_configurableJoint);
        _configurableJoint.ConnectedBody = body;
        _interactableObjectCollector.SceneObject.SetActive(false);
    }

    public void AddIndestructible(InteractableObject cargo)
    {
        if (cargo.HasInteractive<IIndestructible>())
            return;

        var marker = new Indestructible();
        marker.Init(cargo);
        cargo.AddInteractive(marker);
        _protection = (cargo, marker);
    }

    public void Ungrab()
    {
        // Tests for null, not for life: a joint that broke is no longer alive but still in the
        // field, and its cargo's marker and the collector still have to be put right.
        if (_configurableJoint is null)
            return;

        if (_protection is var (cargo, marker))
            cargo.RemoveInteractive(marker);

        _configurableJoint.IfAlive()?.DestroyComponent();
        (_configurableJoint, _protection) = (null, null);
        _interactableObjectCollector.SceneObject.SetActive(true);
    }

    protected override void WhenEnabled()
    {
        // Enabling the hook again with cargo still on it must not add a second joint. After an
        // Ungrab the field is null, so enabling takes the initial body up again if it is alive.
        if (!_initialGrabbedRB.IsAlive() || _configurableJoint is not null)
            return;

        // A body without an InteractableObject is still hung, only without the protection.
        if (_initialGrabbedRB.Get<InteractableObject>() is { } cargo)
            AddIndestructible(cargo);

        GrabRB(_initialGrabbedRB);
    }

    protected override void EachFrame()
    {
        // A joint that broke must not leave the hook blind for good.
        if (_configurableJoint is not null && !_configurableJoint.IsAlive())
            Ungrab();

        HasGrabbedObject = _configurableJoint is not null;
        HasObjectToGrab = _interactableObjectCollector.NearestObject.IsAlive();
    }
}
